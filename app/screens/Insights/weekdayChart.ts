/*
 * Turns one value per weekday into the description and the data of a bar chart. A single order of
 * weekdays sets both the days and their names, and the bars are matched to these by place.
 */
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { shortWeekdayName, weekdayName } from '@/i18n/dates';
import type { TextKey } from '@/i18n/translations';

interface WeekdayBars {
  title: TextKey;
  tracker: TrackerKind;
  unit: UnitName;
  name: string;
  color: string;
  /** Monday first; nothing for a weekday without entries. */
  values: readonly (number | undefined)[];
  /** The place that the heading tells of. */
  named?: number;
}

/**
 * Weekday numbers with Sunday as 0. `values` has to follow the same order, so `values[0]` belongs
 * to Monday and `values[6]` to Sunday.
 */
const mondayFirst = [1, 2, 3, 4, 5, 6, 0];

/** What each weekday comes to. */
export function weekdayChart({ title, tracker, unit, name, color, values, named }: WeekdayBars): {
  kind: ChartKind;
  data: ChartData;
} {
  // A weekday without a value gets an empty list, while 0 stays a value: `[4, undefined, 0]`
  // becomes `[[4], [], [0]]`.
  return {
    kind: { id: 0, title, tracker, unit, under: 0, view: title, of: [], join: 'average', draw: 'bars' },
    data: {
      days: mondayFirst.map(String),
      words: mondayFirst.map((weekday) => ({ name: weekdayName(weekday), short: shortWeekdayName(weekday) })),
      named,
      series: [{ name, color, days: values.map((value) => (value === undefined ? [] : [value])) }],
      goals: [],
    },
  };
}
