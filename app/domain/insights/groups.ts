import { dayOf, weekdayOf, weekdaysInOrder } from '../basics/dates';
import type { LogEntry } from '../records/records';

/** What was noted at a time: its day, and the hour from 0 to 23. */
export interface Moment {
  day: string;
  hour: number;
}

export const momentOf = (time: string, log: Pick<LogEntry, 'date_time'>): Moment => ({
  // As charts have it: what began before midnight may have been logged with the next day.
  day: dayOf(log.date_time),
  hour: Number(time.slice(11, 13)),
});

/** Days, or hours of them, that are looked at together. */
export interface Group {
  /** The weekday, the month or the first hour: "1" for Monday, "2026-12", "18". */
  key: string;
  /** How many such days are in sight. */
  days: number;
  has: (moment: Moment) => boolean;
}

export type Grouping = 'weekday' | 'month' | 'part' | 'hour';

/** From when on it is morning, afternoon, evening and night. */
export const partsOfDay = [6, 12, 18, 22] as const;

const partOf = (hour: number): number => partsOfDay.findLast((from) => hour >= from) ?? 22;

const byDay = (keys: readonly string[], keyOf: (day: string) => string) => (days: readonly string[]) =>
  keys.map((key) => ({
    key,
    days: days.filter((day) => keyOf(day) === key).length,
    has: ({ day }: Moment) => keyOf(day) === key,
  }));

const byHour = (froms: readonly number[], fromOf: (hour: number) => number) => (days: readonly string[]) =>
  froms.map((from) => ({
    key: String(from),
    days: days.length,
    has: ({ hour }: Moment) => fromOf(hour) === from,
  }));

const monthOf = (day: string): string => day.slice(0, 7);

const groupings: Record<Grouping, (days: readonly string[], moments: readonly Moment[]) => Group[]> = {
  weekday: (days) => byDay(weekdaysInOrder().map(String), (day) => String(weekdayOf(day)))(days),
  // On its first day, a month has moments and no day that counts.
  month: (days, moments) =>
    byDay([...new Set([...days, ...moments.map(({ day }) => day)].map(monthOf))].sort(), monthOf)(days),
  part: byHour(partsOfDay, partOf),
  hour: byHour(
    Array.from({ length: 24 }, (_, hour) => hour),
    (hour) => hour,
  ),
};

export const groupsBy = (
  grouping: Grouping,
  days: readonly string[],
  moments: readonly Moment[] = [],
): Group[] => groupings[grouping](days, moments);

/** What comes once or twice is no habit: only what was seen on so many dates is named. */
export const fewestDates = 3;

/** On how many dates they were. */
export const datesOf = (moments: readonly Moment[]): number => new Set(moments.map(({ day }) => day)).size;

/** Nobody can say yet which of them stands out. */
export const isTooEarly = (dates: readonly number[]): boolean =>
  dates.filter((count) => count >= fewestDates).length < 2;

/**
 * The place of the one that stands above all others, if it was seen often enough. None where two are alike, nor beside a
 * rare one that is higher: whoever looks at the bars would call that wrong.
 */
export function highestOf(
  groups: readonly { value: number | undefined; dates: number }[],
): number | undefined {
  if (isTooEarly(groups.map(({ dates }) => dates))) return undefined;
  const [first, second] = groups
    .map(({ value = 0, dates }, place) => ({ value, dates, place }))
    .sort((one, other) => other.value - one.value);
  return first.value > second.value && first.dates >= fewestDates ? first.place : undefined;
}
