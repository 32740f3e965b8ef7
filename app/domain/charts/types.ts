import type { ChartKind } from './chartKinds';
import type { RecordedCycle } from '../logs/cycles';
import type { DateRange } from '../basics/dateRange';
import type { FixedGoal } from '../plans/goals';
import type { LogsByDay } from '../logHistory/types';
import type { HistoryUnits } from '../logKinds/entryDescription';
import type { LogKindName } from '../logKinds';
import type { MedicationReminder } from '../records/records';
import type { DueDose } from '../reminders/dosesOfDay';

/** Which days, and how the person reads what is logged. */
export interface ChartScope extends DateRange {
  units: HistoryUnits;
  /** The first day of which more may come: today where the logs are made, or when a phone without a connection last sent some. */
  openDay?: string;
  /** What somebody wants to reach. */
  goals?: Readonly<Partial<Record<FixedGoal, number>>>;
  /** What is taken, with its colours. */
  medications?: readonly MedicationReminder[];
  /** What was to be taken of it on a day. */
  dosesDue?(day: string): readonly DueDose[];
  /** Of all plans that are looked at. */
  cycles?: readonly RecordedCycle[];
}

/** A `ReportScope`, or the logs of somebody else. */
export interface ChartLogs extends LogsByDay {
  /** All that was ever logged of a kind, in small letters, what was logged first at the head. */
  namesOf(kind: LogKindName): readonly string[];
}

/** What a chart shows of one name. */
export interface Series {
  name: string;
  /** Behind its values, where that isn't the chart's unit. */
  unit?: string;
  /** The lowest and the highest that there is, where the scale is always seen whole. */
  range?: readonly [number, number];
  color: string;
  /** Drawn over the chart's own values, on a scale of its own. */
  overlayStyle?: Pick<ChartKind, 'draw' | 'aggregation' | 'unit'>;
  /**
   * For each of the chart's days what it comes to: one value, none where there is nothing to show, and several only where
   * every entry has a dot of its own, or a bar goes from one to another.
   */
  days: readonly (readonly number[])[];
  /** How many doses or entries each day's value is made of: the average of all days goes by that. */
  counts?: readonly number[];
  /** For each day ">", where its value is one like ">90", and '' otherwise. */
  signs?: readonly string[];
  /** Where a day's value is an average: what was entered on each day. */
  entered?: readonly (readonly number[])[];
}

/** A line that the values are to reach, or lie around. */
export interface ChartGoal {
  name: string;
  color: string;
  value: number;
  /** It is no goal: its value stands beside the chart, with this word below. */
  sideLabel?: string;
  /** It is no goal: from one place among the days to another, the line rises or falls to `to`, and has its name on it. */
  slope?: { first: number; last: number; to: number };
}

/** What stands in the place of a day: a weekday, a month, an hour, a part of the day. */
export interface Period {
  /** "Monday" */
  name: string;
  /** "Mon", where there is little room. */
  short: string;
  /** Where even that is too long for all to stand beside each other. */
  shortest?: string;
}

export interface ChartData {
  /** "YYYY-MM-DD"; for a single day its hours, "YYYY-MM-DD HH". With `words`, what tells them apart. */
  days: readonly string[];
  periods?: readonly Period[];
  /** The place that the heading tells of: the others step back. */
  highlightedDay?: number;
  series: readonly Series[];
  /** What the heading tells of, where that isn't what is drawn. */
  summarySeries?: readonly Series[];
  /** The day that isn't over yet: what is added up on it may still grow. */
  openDay?: string;
  /** Of the same days, drawn over them. */
  overlays?: readonly Series[];
  goals: readonly ChartGoal[];
}
