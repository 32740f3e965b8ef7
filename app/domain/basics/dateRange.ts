import dayjs from 'dayjs';
import type { TextKey } from '@/i18n/translations';
import { addDays, dayText, daysBetween } from './dates';

/** Days, "YYYY-MM-DD", both included. */
export interface DateRange {
  from: string;
  to: string;
}

const usualDays = 7;
/** More can't be chosen at a time: July and August. */
const mostDays = 62;
/** A list that has grown so long begins anew with other dates. */
const longList = 60;

/** Today alone is one day. */
export const rangeLength = ({ from, to }: DateRange): number => daysBetween(from, to) + 1;

/** So many days, the last of them included. */
export const rangeOf = (days: number, to: string): DateRange => ({ from: addDays(to, 1 - days), to });

const monthsBefore = (day: string, months: number): string =>
  dayText(dayjs(day).subtract(months, 'month').toDate());

/** Since the same day of the month before. */
export const monthUpTo = (to: string): DateRange => ({ from: monthsBefore(to, 1), to });

const twoMonths = (to: string): DateRange => ({ from: addDays(monthsBefore(to, 2), 1), to });

/** Each of the days, newest first. */
export const daysIn = (range: DateRange): string[] =>
  Array.from({ length: rangeLength(range) }, (_, back) => addDays(range.to, -back));

export const isIn = (day: string, { from, to }: DateRange): boolean => from <= day && day <= to;

/** The range that a report opens with; `duration` is the person's own number of days, 0 for none. */
export const usualRange = (to: string, duration: number): DateRange =>
  rangeOf(duration > 0 ? duration : usualDays, to);

/** The days before (-1) or after (1), as many as now. A single day stays where it is. */
export function movedRange(range: DateRange, direction: 1 | -1): DateRange {
  const days = rangeLength(range);
  return days === 1 ? range : rangeOf(days, addDays(range.to, direction * days));
}

/** The same beginning and all days since, as far as they fit. */
export function rangeUpTo(today: string, { from }: DateRange, duration: number): DateRange {
  if (from >= today) return usualRange(today, duration);
  const range = { from, to: today };
  return rangeLength(range) <= longList ? range : twoMonths(today);
}

/** Twice as far back, two months at most. Nothing when it reaches that far already. */
export function longerRange(range: DateRange): DateRange | undefined {
  const doubled = 2 * rangeLength(range);
  const longer = doubled > longList ? twoMonths(range.to) : rangeOf(doubled, range.to);
  return rangeLength(range) < longList && longer.from < range.from ? longer : undefined;
}

/** Why a range can't be shown. */
export function problemOf(range: DateRange): TextKey | undefined {
  const days = rangeLength(range);
  if (days < 1) return 'range_order';
  return days > mostDays ? 'toast_syminsight' : undefined;
}
