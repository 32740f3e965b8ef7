import { knownDaysKey } from './storedRecords';
import type { CachedRecords, ReadRecords } from './cachedRecords';
import { isIn, type DateRange } from '../basics/dateRange';
import { addDays } from '../basics/dates';
const everBefore = '1900-01-01';
const everAfter = '9000-01-01';

const known = (records: ReadRecords): readonly DateRange[] => records.get(knownDaysKey) ?? [];

/** With the days of one more range. Those that overlap or follow at once become one. */
export function withDays(ranges: readonly DateRange[], range: DateRange): DateRange[] {
  const found: DateRange[] = [];
  for (const { from, to } of [...ranges, range].sort((a, b) => (a.from < b.from ? -1 : 1))) {
    const last = found.at(-1);
    if (!last || from > addDays(last.to, 1)) found.push({ from, to });
    else if (to > last.to) last.to = to;
  }
  return found;
}

/** The service has said what was logged on these days. All that changes there comes by itself from then on. */
export function knowDays(records: CachedRecords, range: DateRange): void {
  records.set(knownDaysKey, withDays(known(records), range));
}

/**
 * An answer with everything holds all logs since its first one; there may be older ones, which have to be asked for.
 * Who has no plan has never logged anything.
 */
export const knowDaysSince = (
  records: CachedRecords,
  firstDay: string | undefined,
  hasPlans: boolean,
): void => {
  const from = hasPlans ? firstDay : everBefore;
  if (from) knowDays(records, { from, to: everAfter });
};

/** From the first to the last of the days that are in none of the ranges; nothing when all are. */
export function daysOutside(ranges: readonly DateRange[], { from, to }: DateRange): DateRange | undefined {
  const rangeWith = (day: string) => ranges.find((range) => isIn(day, range));
  const [before, after] = [rangeWith(from), rangeWith(to)];
  const outside = {
    from: before ? addDays(before.to, 1) : from,
    to: after ? addDays(after.from, -1) : to,
  };
  return outside.from <= outside.to ? outside : undefined;
}

/** From the first to the last of the days of which logs may be missing on this phone; nothing when it has them all. */
export const missingDays = (records: ReadRecords, range: DateRange): DateRange | undefined =>
  daysOutside(known(records), range);
