import { joinWithCommas } from '@/i18n/punctuation';
import { dayIn } from '../basics/dates';
import { factorName } from '../catalogues/factors/names';
import { shownAmount } from '../basics/doses';
import { emoji } from '../basics/emoji';
import type { EntryDescription } from './entryDescription';
import type { ActivityLogItem, Factor, LogEntry, TherapyLogItem } from '../records/records';

export const joinFactorNames = (factors?: readonly Factor[] | null): string =>
  joinWithCommas((factors ?? []).map(factorName));

/** Returns the first valid time, or ''. Records have "0000-00-00 00:00:00" if there is none. */
export const firstValidTime = (...times: unknown[]): string =>
  String(times.find((time) => dayIn(time)) ?? '');

/** Returns the start and, unless it is the same minute, the end. */
export function describeSpan(start: string, end: unknown): Pick<EntryDescription, 'time' | 'endTime'> {
  const isOther = dayIn(end) && String(end).slice(0, 16) !== start.slice(0, 16);
  return isOther ? { time: start, endTime: String(end) } : { time: start };
}

export function describeNotes(notes: unknown): Pick<EntryDescription, 'notes'> {
  const text = String(notes ?? '').trim();
  return text ? { notes: text } : {};
}

export function describeEmoji({
  icon_unicode,
}: {
  icon_unicode?: string | null;
}): Pick<EntryDescription, 'emoji'> {
  const picture = emoji(icon_unicode);
  return picture ? { emoji: picture } : {};
}

export const tickMark = { mark: 'tick' } as const;
export const crossMark = { mark: 'cross' } as const;

/** Formats a number as an amount, and returns other texts unchanged. */
export const amountOrText = (value: unknown): string =>
  Number.isFinite(Number(value)) ? shownAmount(String(value)) : String(value);

/** Returns the time fields of an activity or a therapy. Without an end, it has no duration. */
export function createExerciseTimes(start_time: string, end_time = start_time) {
  const [date, timefrom] = start_time.split(' ');
  const [date_end, timeto] = end_time.split(' ');
  return { date, date_end, timefrom, timeto, start_time, end_time };
}

/** Returns the start and end of an activity or a therapy. */
export function describeExerciseSpan(entry: ActivityLogItem | TherapyLogItem, log: LogEntry) {
  const { date, date_end, timefrom, timeto, date_time } = entry;
  const start = timefrom && `${date} ${timefrom}`;
  return describeSpan(
    firstValidTime(start, date_time, log.date_time),
    timeto && `${date_end || date} ${timeto}`,
  );
}
