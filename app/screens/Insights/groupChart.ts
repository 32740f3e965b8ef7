import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, Period, Series } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { partsOfDay, type Grouping } from '@/domain/insights/groups';
import { clockText, shortClockText } from '@/i18n/clock';
import { narrowWeekdayName, monthName, shortMonthName, shortWeekdayName, weekdayName } from '@/i18n/dates';
import translations, { type TextKey } from '@/i18n/translations';

interface GroupBars {
  title: TextKey;
  tracker: TrackerKind;
  unit: UnitName;
  labels: readonly Period[];
  /** Several series are stacked. */
  bars: readonly Bars[];
  /** The index of the bar that the heading is about. */
  highlighted?: number;
}

interface Bars {
  name: string;
  color: string;
  /** One value for each label; undefined if there is none. */
  values: readonly (number | undefined)[];
}

const toSeries = ({ name, color, values }: Bars): Series => ({
  name,
  color,
  valuesByDay: values.map((value) => (value === undefined ? [] : [value])),
});

/** Creates a bar chart by weekday, month, part of the day or hour. */
export const createGroupChart = (chart: GroupBars): { kind: ChartKind; data: ChartData } => {
  const { title, tracker, unit, labels, bars, highlighted } = chart;
  return {
    kind: {
      id: 0,
      chartId: 0,
      entryKinds: [],
      aggregation: 'average',
      draw: 'bars',
      title,
      view: title,
      tracker,
      unit,
      // An empty list of parts makes the chart stack its bars.
      parts: [],
    },
    data: {
      days: labels.map((_, place) => String(place)),
      periods: labels,
      highlightedDay: highlighted,
      series: bars.map(toSeries),
      goals: [],
    },
  };
};

/** The name of each part of the day, by its first hour. */
const partNames: Record<(typeof partsOfDay)[number], TextKey> = {
  6: 'days_morning',
  12: 'days_afternoon',
  18: 'evening_hours',
  22: 'night_hours',
};

const toPeriod = (name: string): Period => ({ name, short: name });
const timeAt = (hour: number): string => `${String(hour % 24).padStart(2, '0')}:00:00`;
export const hourText = (hour: number): string => clockText(timeAt(hour));

const createLabel: Record<Grouping, (key: string) => Period> = {
  weekday: (key) => ({
    name: weekdayName(Number(key)),
    short: shortWeekdayName(Number(key)),
    shortest: narrowWeekdayName(Number(key)),
  }),
  month: (key) => ({ name: monthName(`${key}-01`), short: shortMonthName(`${key}-01`) }),
  part: (key) => toPeriod(translations[partNames[Number(key) as keyof typeof partNames]]),
  hour: (key) => ({ name: hourText(Number(key)), short: shortClockText(timeAt(Number(key))) }),
};

export const createGroupLabels = (grouping: Grouping, keys: readonly (string | number)[]): Period[] =>
  keys.map((key) => createLabel[grouping](String(key)));
