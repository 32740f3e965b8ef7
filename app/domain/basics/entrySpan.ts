import dayjs from 'dayjs';

/** From when to when something was. A moment begins and ends at once. */
export interface EntrySpan {
  start: Date;
  end: Date;
}

/** Something that began in the evening may have ended after midnight; more than that is a slip. */
const longestNight = 12;

/** The same as records have it: "YYYY-MM-DD HH:mm:ss". */
interface WrittenSpan {
  start: string;
  end: string;
}

/**
 * Watch and phone may both have seen what somebody did, one of them a minute later: of the same name, what overlaps or
 * begins in the same minute is one.
 */
export const isAtSameTime = (one: WrittenSpan, other: WrittenSpan): boolean =>
  one.start.slice(0, 16) === other.start.slice(0, 16) || (one.start < other.end && one.end > other.start);

export const isMoment = ({ start, end }: EntrySpan): boolean => start.getTime() === end.getTime();

/** How long it took, in whole minutes. */
export const minutesOf = ({ start, end }: EntrySpan): number =>
  Math.round((end.getTime() - start.getTime()) / 60_000);

const minutesOfDay = 24 * 60;

/**
 * With another start. A moment stays one, and nothing ends before it began. What is moved to another day takes as long there,
 * unless it went on for days.
 */
export function withStart(span: EntrySpan, start: Date, now: Date): EntrySpan {
  const minutes = minutesOf(span);
  const isMoved = !dayjs(start).isSame(span.start, 'day') && minutes < minutesOfDay;
  if (isMoved) return lengthened({ start, end: start }, minutes, now);
  return { start, end: isMoment(span) || span.end < start ? start : span.end };
}

/** So much longer. Whoever logs what they have just done means that it began earlier, not that it ends later. */
export function lengthened({ start, end }: EntrySpan, minutes: number, now: Date): EntrySpan {
  const later = dayjs(end).add(minutes, 'minute');
  const ahead = Math.max(0, later.diff(now));
  return { start: dayjs(start).subtract(ahead).toDate(), end: later.subtract(ahead).toDate() };
}

/**
 * The span as it was meant; nothing when it ends before it began. Whoever names one day for 23:50 and for 0:05 means
 * the night between two.
 */
export function meantSpan({ start, end }: EntrySpan, now: Date): EntrySpan | undefined {
  if (end >= start) return { start, end };
  const nextDay = dayjs(end).add(1, 'day').toDate();
  const isNight = dayjs(nextDay).diff(start, 'hour', true) <= longestNight && nextDay <= now;
  return isNight ? { start, end: nextDay } : undefined;
}
