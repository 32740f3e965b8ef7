import type { ChartKind } from './chartKinds';
import type { RecordedCycle } from '../logs/cycles';
import type { DateRange } from '../basics/dateRange';
import type { FixedGoal } from '../plans/goals';
import type { LogsByDay } from '../logHistory/types';
import type { HistoryUnits } from '../logKinds/entryDescription';
import type { LogKindName } from '../logKinds';
import type { MedicationReminder } from '../records/records';
import type { DueDose } from '../reminders/dosesOfDay';

/** The days that a chart shows, the user's units, and data that isn't in the logs. */
export interface ChartScope extends DateRange {
  units: HistoryUnits;
  /**
   * The first day for which entries may still be missing: today, or, in a shared journal, the last day
   * that its phone has sent.
   */
  openDay?: string;
  /** The user's goals. */
  goals?: Readonly<Partial<Record<FixedGoal, number>>>;
  /** For the colors of medications. */
  medications?: readonly MedicationReminder[];
  /** Returns the doses that were due on a day. */
  dosesDue?(day: string): readonly DueDose[];
  /** The cycles of all plans in the report. */
  cycles?: readonly RecordedCycle[];
}

/** The logs that a chart reads. */
export interface ChartLogs extends LogsByDay {
  /** Returns the names of all entries ever logged of a kind, in lower case, oldest first. */
  namesOf(kind: LogKindName): readonly string[];
}

/** A line, or the bars or dots of one color. */
export interface Series {
  name: string;
  /** The unit, if it differs from the chart's. */
  unit?: string;
  /** The ends of the scale, if the chart always shows all of it, as for questionnaire scores. */
  range?: readonly [number, number];
  color: string;
  /** If set, the series is drawn over the others, with a scale of its own. */
  overlayStyle?: Pick<ChartKind, 'draw' | 'aggregation' | 'unit'>;
  /**
   * The values of each day of the chart: usually one, or none if nothing was logged. Days have several
   * if each entry is a dot of its own, or two for a bar from one to the other.
   */
  valuesByDay: readonly (readonly number[])[];
  /** The part of each day's value that isn't only expected, if any is. The rest of its bar is pale. */
  reachedByDay?: readonly (readonly number[])[];
  /** True if all values are only expected. */
  isExpected?: boolean;
  /** The number of doses or entries behind each day's value. The average of all days is weighted by them. */
  counts?: readonly number[];
  /** For each day, the sign of values such as ">90", or ''. */
  signs?: readonly string[];
  /** If the values are averages: the entered values of each day. */
  entered?: readonly (readonly number[])[];
}

/** A line across the chart, such as a goal. */
export interface ChartGoal {
  name: string;
  color: string;
  value: number;
  /** If set, the line isn't a goal. Its value is shown beside the chart, with this label below. */
  sideLabel?: string;
  /**
   * If set, the line isn't a goal, but a trend: it goes from `value` on the day with the index `first`
   * to `to` on the day with the index `last`.
   */
  slope?: { first: number; last: number; to: number };
}

/** The label of a column that isn't a day, but a weekday, a month, an hour or a part of the day. */
export interface Period {
  /** "Monday" */
  name: string;
  /** "Mon" */
  short: string;
  /** "M", if even the short labels don't fit. */
  shortest?: string;
}

export interface ChartData {
  /** "YYYY-MM-DD", or "YYYY-MM-DD HH" for the hours of a single day. With `periods`, any distinct keys. */
  days: readonly string[];
  periods?: readonly Period[];
  /** The index of the column that the heading describes. The others are dimmed. */
  highlightedDay?: number;
  series: readonly Series[];
  /** The series that the heading sums up, if they aren't those that are drawn. */
  summarySeries?: readonly Series[];
  /** The first day for which entries may still be missing. Its sums may still grow. */
  openDay?: string;
  /** Series of another chart for the same days, drawn over this one. */
  overlays?: readonly Series[];
  goals: readonly ChartGoal[];
}
