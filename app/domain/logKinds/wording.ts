import { commaText } from '@/i18n/punctuation';
import { dayIn } from '../basics/dates';
import { factorName } from '../catalogues/factors/names';
import { shownAmount } from '../basics/doses';
import { emoji } from '../basics/emoji';
import type { HistoryWords } from './entryWords';
import type { ActivityLogItem, Factor, LogEntry, TherapyLogItem } from '../records/records';

export const namesOf = (factors?: readonly Factor[] | null): string =>
  commaText((factors ?? []).map(factorName));

/** The first of these that names a time. Records say "0000-00-00 00:00:00" where there is none. */
export const firstTime = (...times: unknown[]): string => String(times.find((time) => dayIn(time)) ?? '');

/** From when to when; the end only when it is another minute. */
export function span(start: string, end: unknown): Pick<HistoryWords, 'time' | 'endTime'> {
  const isOther = dayIn(end) && String(end).slice(0, 16) !== start.slice(0, 16);
  return isOther ? { time: start, endTime: String(end) } : { time: start };
}

export function notesOf(notes: unknown): Pick<HistoryWords, 'notes'> {
  const text = String(notes ?? '').trim();
  return text ? { notes: text } : {};
}

export function emojiOf({ icon_unicode }: { icon_unicode?: string | null }): Pick<HistoryWords, 'emoji'> {
  const picture = emoji(icon_unicode);
  return picture ? { emoji: picture } : {};
}

export const tick = { mark: 'tick' } as const;
export const cross = { mark: 'cross' } as const;

export const amountOrWord = (value: unknown): string =>
  Number.isFinite(Number(value)) ? shownAmount(String(value)) : String(value);

/** What activities and therapies have in common: they begin and end, each with a day and a time of day. */
export function beginAndEnd(start_time: string, end_time = start_time) {
  const [date, timefrom] = start_time.split(' ');
  const [date_end, timeto] = end_time.split(' ');
  return { date, date_end, timefrom, timeto, start_time, end_time };
}

export function spanOf(entry: ActivityLogItem | TherapyLogItem, log: LogEntry) {
  const { date, date_end, timefrom, timeto, date_time } = entry;
  const start = timefrom && `${date} ${timefrom}`;
  return span(firstTime(start, date_time, log.date_time), timeto && `${date_end || date} ${timeto}`);
}

/** The start of an entry that is dated when it is logged. */
export const begun = (start: string | null | undefined, time: string | null | undefined): string =>
  (start && start.length > 8 ? start : time) ?? '';
