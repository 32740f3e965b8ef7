import { knownDaysKey } from './storedRecords';
import type { CachedRecords, ReadonlyRecords } from './cachedRecords';
import { isInRange, type DateRange } from '../basics/dateRange';
import { addDays } from '../basics/dates';

const firstDayEver = '1900-01-01';
const lastDayEver = '9000-01-01';

const knownRanges = (records: ReadonlyRecords): readonly DateRange[] => records.get(knownDaysKey) ?? [];

/** Returns the ranges with another one, oldest first. Ranges that overlap or touch are merged. */
export function withRange(ranges: readonly DateRange[], range: DateRange): DateRange[] {
  const merged: DateRange[] = [];
  for (const { from, to } of [...ranges, range].sort((a, b) => (a.from < b.from ? -1 : 1))) {
    const last = merged.at(-1);
    if (!last || from > addDays(last.to, 1)) merged.push({ from, to });
    else if (to > last.to) last.to = to;
  }
  return merged;
}

/**
 * Marks days as complete, once the service has sent all of their logs. Later changes arrive by themselves.
 */
export function markDaysKnown(records: CachedRecords, range: DateRange): void {
  records.set(knownDaysKey, withRange(knownRanges(records), range));
}

/**
 * Marks all days from the first log of a full answer on as complete, future ones too. Older logs may
 * have to be requested. Without plans, there can be no older logs, so all days are marked. Does nothing
 * if there are plans, but no log.
 */
export const markDaysKnownSince = (
  records: CachedRecords,
  firstDay: string | undefined,
  hasPlans: boolean,
): void => {
  const from = hasPlans ? firstDay : firstDayEver;
  if (from) markDaysKnown(records, { from, to: lastDayEver });
};

/**
 * Returns a range from the first to the last day that the other ranges don't cover; they may cover days
 * in between. Returns undefined if they cover all.
 */
export function findUncovered(ranges: readonly DateRange[], { from, to }: DateRange): DateRange | undefined {
  const rangeWith = (day: string) => ranges.find((range) => isInRange(day, range));
  const [before, after] = [rangeWith(from), rangeWith(to)];
  const outside = {
    from: before ? addDays(before.to, 1) : from,
    to: after ? addDays(after.from, -1) : to,
  };
  return outside.from <= outside.to ? outside : undefined;
}

/** Returns the part of a range of which this phone may lack logs, or undefined if it has them all. */
export const findMissingDays = (records: ReadonlyRecords, range: DateRange): DateRange | undefined =>
  findUncovered(knownRanges(records), range);
