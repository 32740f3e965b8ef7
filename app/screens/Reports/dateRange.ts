import dayjs from 'dayjs';
import { addDays, dayText, daysBetween } from '@/domain/dates';
import type { TextKey } from '@/i18n/translations';

/** Days, "YYYY-MM-DD", both included. */
export interface DateRange {
  from: string;
  to: string;
}

const usualDays = 7;
/** More can't be chosen at a time. */
const mostDays = 62;
/** A list that has grown so long begins anew with other dates. */
const longList = 60;

const lengthOf = ({ from, to }: DateRange): number => daysBetween(from, to);
const twoMonthsBefore = (day: string): string => dayText(dayjs(day).subtract(2, 'month').toDate());

/** The range that a report opens with; `duration` is the person's own number of days, 0 for none. */
export const usualRange = (to: string, duration: number): DateRange => ({
  from: addDays(to, -(duration > 0 ? duration : usualDays)),
  to,
});

export const quickRange = (days: number, today: string): DateRange => ({
  from: addDays(today, 1 - days),
  to: today,
});

/** The days before (-1) or after (1), as many as now. A single day stays where it is. */
export function movedRange(range: DateRange, direction: 1 | -1): DateRange {
  const { from, to } = range;
  const days = lengthOf(range);
  return direction < 0 ? { from: addDays(from, -days), to: from } : { from: to, to: addDays(to, days) };
}

/** The same beginning and all days since, as far as they fit. */
export function rangeUpTo(today: string, { from }: DateRange, duration: number): DateRange {
  if (from >= today) return usualRange(today, duration);
  return { from: daysBetween(from, today) < longList ? from : twoMonthsBefore(today), to: today };
}

/** Twice as far back, two months at most. Nothing when it reaches that far already. */
export function longerRange(range: DateRange): DateRange | undefined {
  const days = lengthOf(range);
  const { from, to } = range;
  const doubled = 2 * Math.max(days, 1);
  const longer = { from: doubled > longList ? twoMonthsBefore(to) : addDays(to, -doubled), to };
  return days < longList && longer.from < from ? longer : undefined;
}

/** Why a range can't be shown. */
export function problemOf(range: DateRange): TextKey | undefined {
  const days = lengthOf(range);
  if (days < 0) return 'range_order';
  return days > mostDays ? 'toast_syminsight' : undefined;
}
