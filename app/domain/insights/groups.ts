import { dayOf, weekdayOf, weekdaysInOrder } from '../basics/dates';
import type { LogEntry } from '../records/records';

/** When something was logged: the day, and the hour from 0 to 23. */
export interface Moment {
  day: string;
  hour: number;
}

/** Returns the day of the log, and the hour of the entry's time. */
export const momentOf = (time: string, log: Pick<LogEntry, 'date_time'>): Moment => ({
  // The log's day, as in charts: a night that began before midnight counts for the next day.
  day: dayOf(log.date_time),
  hour: Number(time.slice(11, 13)),
});

/** Days or hours that are evaluated together, such as all Mondays. */
export interface Group {
  /** The weekday, the month or the first hour: "1" for Monday, "2026-12", "18". */
  key: string;
  /** The number of such days in the range. */
  days: number;
  has: (moment: Moment) => boolean;
}

export type Grouping = 'weekday' | 'month' | 'part' | 'hour';

/** The hours at which morning, afternoon, evening and night begin. */
export const partsOfDay = [6, 12, 18, 22] as const;

const partStartOf = (hour: number): number => partsOfDay.findLast((from) => hour >= from) ?? 22;

const createDayGroups =
  (keys: readonly string[], keyOf: (day: string) => string) => (days: readonly string[]) =>
    keys.map((key) => ({
      key,
      days: days.filter((day) => keyOf(day) === key).length,
      has: ({ day }: Moment) => keyOf(day) === key,
    }));

const createHourGroups =
  (hours: readonly number[], groupOf: (hour: number) => number) => (days: readonly string[]) =>
    hours.map((start) => ({
      key: String(start),
      days: days.length,
      has: ({ hour }: Moment) => groupOf(hour) === start,
    }));

const monthOf = (day: string): string => day.slice(0, 7);

const groupings: Record<Grouping, (days: readonly string[], moments: readonly Moment[]) => Group[]> = {
  weekday: (days) => createDayGroups(weekdaysInOrder().map(String), (day) => String(weekdayOf(day)))(days),
  // On the first day of a month, the month has entries, but no completed day yet.
  month: (days, moments) =>
    createDayGroups(
      [...new Set([...days, ...moments.map(({ day }) => day)].map(monthOf))].sort(),
      monthOf,
    )(days),
  part: createHourGroups(partsOfDay, partStartOf),
  hour: createHourGroups(
    Array.from({ length: 24 }, (_, hour) => hour),
    (hour) => hour,
  ),
};

/**
 * Creates the groups by which entries are evaluated, such as the seven weekdays. `days` are those that count
 * for frequencies, `moments` the entries.
 */
export const createGroups = (
  grouping: Grouping,
  days: readonly string[],
  moments: readonly Moment[] = [],
): Group[] => groupings[grouping](days, moments);

/** An insight names a group only if it has entries on at least this many dates. */
export const minDates = 3;

/** Counts the different dates. */
export const countDates = (moments: readonly Moment[]): number => new Set(moments.map(({ day }) => day)).size;

/** True if fewer than two groups have enough dates: they can't be compared yet. */
export const hasTooFewDates = (dateCounts: readonly number[]): boolean =>
  dateCounts.filter((count) => count >= minDates).length < 2;

/**
 * Returns the index of the group with the highest value, if it has enough dates. Returns undefined if another
 * group has the same value, or if a group with too few dates has a higher one: on the chart, that one would
 * look highest.
 */
export function findHighest(
  groups: readonly { value: number | undefined; dates: number }[],
): number | undefined {
  if (hasTooFewDates(groups.map(({ dates }) => dates))) return undefined;
  const [first, second] = groups
    .map(({ value = 0, dates }, place) => ({ value, dates, place }))
    .sort((a, b) => b.value - a.value);
  return first.value > second.value && first.dates >= minDates ? first.place : undefined;
}
