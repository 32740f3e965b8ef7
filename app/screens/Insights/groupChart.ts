import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData, ChartWord, Series } from '@/domain/charts/types';
import type { UnitName } from '@/domain/charts/units';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { partsOfDay, type Grouping } from '@/domain/insights/groups';
import { clockText, shortClockText } from '@/i18n/clock';
import { briefestWeekdayName, monthName, shortMonthName, shortWeekdayName, weekdayName } from '@/i18n/dates';
import translations, { type TextKey } from '@/i18n/translations';

interface GroupBars {
  title: TextKey;
  tracker: TrackerKind;
  unit: UnitName;
  words: readonly ChartWord[];
  /** Several stand on top of each other. */
  bars: readonly Bars[];
  /** Drawn over them, on a scale of its own. */
  over?: Bars & { unit: UnitName };
  /** The place that the heading tells of. */
  named?: number;
}

interface Bars {
  name: string;
  color: string;
  /** One for every word; nothing where there is none. */
  values: readonly (number | undefined)[];
}

const seriesFrom = ({ name, color, values }: Bars): Series => ({
  name,
  color,
  days: values.map((value) => (value === undefined ? [] : [value])),
});

/** What weekdays, months, parts of the day or hours come to. */
export const groupChart = (all: GroupBars): { kind: ChartKind; data: ChartData } => {
  const { title, tracker, unit, words, bars, over, named } = all;
  return {
    kind: {
      id: 0,
      under: 0,
      of: [],
      join: 'average',
      draw: 'bars',
      title,
      view: title,
      tracker,
      unit,
      // However many there are, they stand on top of each other.
      parts: [],
    },
    data: {
      days: words.map((_, place) => String(place)),
      words,
      named,
      series: bars.map(seriesFrom),
      over: over && [{ ...seriesFrom(over), as: { draw: 'dots', join: 'count', unit: over.unit } }],
      goals: [],
    },
  };
};

/** Under which text each part of the day stands, by the hour with which it begins. */
const partNames: Record<(typeof partsOfDay)[number], TextKey> = {
  6: 'days_morning',
  12: 'days_afternoon',
  18: 'evening_hours',
  22: 'night_hours',
};

const twice = (name: string): ChartWord => ({ name, short: name });
const timeAt = (hour: number): string => `${String(hour % 24).padStart(2, '0')}:00:00`;
export const hourText = (hour: number): string => clockText(timeAt(hour));

const wordOf: Record<Grouping, (key: string) => ChartWord> = {
  weekday: (key) => ({
    name: weekdayName(Number(key)),
    short: shortWeekdayName(Number(key)),
    briefest: briefestWeekdayName(Number(key)),
  }),
  month: (key) => ({ name: monthName(`${key}-01`), short: shortMonthName(`${key}-01`) }),
  part: (key) => twice(translations[partNames[Number(key) as keyof typeof partNames]]),
  hour: (key) => ({ name: hourText(Number(key)), short: shortClockText(timeAt(Number(key))) }),
};

export const groupWords = (grouping: Grouping, keys: readonly (string | number)[]): ChartWord[] =>
  keys.map((key) => wordOf[grouping](String(key)));
