import dayjs from 'dayjs';
import type { TextKey } from '@/i18n/translations';
import { addDays, dayText, daysBetween } from './dates';

/** The first and the last day, "YYYY-MM-DD", both included. */
export interface DateRange {
  from: string;
  to: string;
}

const defaultDays = 7;
/** The longest range that can be chosen: July and August. */
const maxDays = 62;
/** An open range that grows beyond this is cut to the last two months. */
const maxListDays = 60;

/** Returns the number of days. A range of only today has one. */
export const rangeLength = ({ from, to }: DateRange): number => daysBetween(from, to) + 1;

/** Returns the range of that many days that ends on `to`. */
export const rangeOf = (days: number, to: string): DateRange => ({ from: addDays(to, 1 - days), to });

const monthsBefore = (day: string, months: number): string =>
  dayText(dayjs(day).subtract(months, 'month').toDate());

/** Returns the range from the same day of the previous month. */
export const monthUpTo = (to: string): DateRange => ({ from: monthsBefore(to, 1), to });

const twoMonthsUpTo = (to: string): DateRange => ({ from: addDays(monthsBefore(to, 2), 1), to });

/** Returns all days of the range, newest first. */
export const daysIn = (range: DateRange): string[] =>
  Array.from({ length: rangeLength(range) }, (_, daysBefore) => addDays(range.to, -daysBefore));

export const isInRange = (day: string, { from, to }: DateRange): boolean => from <= day && day <= to;

/** Returns the range that a report opens with. `chartDays` is the user's setting, 0 if there is none. */
export const defaultRange = (to: string, chartDays: number): DateRange =>
  rangeOf(chartDays > 0 ? chartDays : defaultDays, to);

/** Moves the range back (-1) or forward (1) by its own length. A single day stays where it is. */
export function shiftRange(range: DateRange, direction: 1 | -1): DateRange {
  const days = rangeLength(range);
  return days === 1 ? range : rangeOf(days, addDays(range.to, direction * days));
}

/**
 * Extends the range to today. If it gets too long, returns the last two months. Returns the default range if
 * it begins today or later.
 */
export function extendRange(today: string, { from }: DateRange, chartDays: number): DateRange {
  if (from >= today) return defaultRange(today, chartDays);
  const range = { from, to: today };
  return rangeLength(range) <= maxListDays ? range : twoMonthsUpTo(today);
}

/** Doubles the range into the past, up to two months. Returns undefined if it is that long already. */
export function doubleRange(range: DateRange): DateRange | undefined {
  const doubled = 2 * rangeLength(range);
  const longer = doubled > maxListDays ? twoMonthsUpTo(range.to) : rangeOf(doubled, range.to);
  return rangeLength(range) < maxListDays && longer.from < range.from ? longer : undefined;
}

/** Returns the text that says why a range can't be shown: it ends before it begins, or is too long. */
export function rangeProblem(range: DateRange): TextKey | undefined {
  const days = rangeLength(range);
  if (days < 1) return 'range_order';
  return days > maxDays ? 'toast_syminsight' : undefined;
}
