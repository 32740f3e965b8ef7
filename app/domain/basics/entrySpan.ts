import dayjs from 'dayjs';

/** When an entry began and ended. A moment has the same start and end. */
export interface EntrySpan {
  start: Date;
  end: Date;
}

/** An entry may last over midnight for this many hours. A longer one is a typing error. */
const maxHoursOverMidnight = 12;

/** A span as records store it: "YYYY-MM-DD HH:mm:ss". */
interface StoredSpan {
  start: string;
  end: string;
}

/**
 * True if two entries of the same name are the same event: they overlap, or begin in the same minute. A watch
 * and a phone may both record it, one of them a minute later.
 */
export const isSameEvent = (a: StoredSpan, b: StoredSpan): boolean =>
  a.start.slice(0, 16) === b.start.slice(0, 16) || (a.start < b.end && a.end > b.start);

export const isMoment = ({ start, end }: EntrySpan): boolean => start.getTime() === end.getTime();

/** Returns the length in whole minutes. */
export const minutesOf = ({ start, end }: EntrySpan): number =>
  Math.round((end.getTime() - start.getTime()) / 60_000);

const minutesPerDay = 24 * 60;

/**
 * Returns the span with another start. A moment stays a moment, and the end is never before the start.
 * On another day, a span of less than a day keeps its length; it moves back if it would end in the
 * future.
 */
export function withStart(span: EntrySpan, start: Date, now: Date): EntrySpan {
  const minutes = minutesOf(span);
  const isMoved = !dayjs(start).isSame(span.start, 'day') && minutes < minutesPerDay;
  if (isMoved) return lengthenSpan({ start, end: start }, minutes, now);
  return { start, end: isMoment(span) || span.end < start ? start : span.end };
}

/**
 * Lengthens the span at its end. If the end would be in the future, moves the whole span back: the user logs
 * what they have just done.
 */
export function lengthenSpan({ start, end }: EntrySpan, minutes: number, now: Date): EntrySpan {
  const newEnd = dayjs(end).add(minutes, 'minute');
  const msInFuture = Math.max(0, newEnd.diff(now));
  return { start: dayjs(start).subtract(msInFuture).toDate(), end: newEnd.subtract(msInFuture).toDate() };
}

/**
 * Corrects a span that ends before it begins: 23:50 to 0:05 on one day means the night between two. Returns
 * undefined if that is impossible.
 */
export function correctSpan({ start, end }: EntrySpan, now: Date): EntrySpan | undefined {
  if (end >= start) return { start, end };
  const nextDay = dayjs(end).add(1, 'day').toDate();
  const hours = dayjs(nextDay).diff(start, 'hour', true);
  // An end that is days before the start isn't on the next morning.
  const isNight = hours > 0 && hours <= maxHoursOverMidnight && nextDay <= now;
  return isNight ? { start, end: nextDay } : undefined;
}
