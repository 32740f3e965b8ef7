import dayjs from 'dayjs';
import { dayOf, dayText, timeOf } from './dates';
import { atTime } from './pickedTime';

export type RangeMode = 'time' | 'date';

export interface TimeRangeResult {
  startTime: Date;
  /** Never before `startTime`, unless `isNull`. */
  endTime: Date;
  /** No end was given or chosen; `endTime` is then the present. */
  isNull: boolean;
}

/** Times of day, "HH:mm:ss", fall on the day of `now`; dates, "YYYY-MM-DD", begin at midnight. */
export function rangeFrom(
  mode: RangeMode,
  start: string | null | undefined,
  end: string | null | undefined,
  now: Date = new Date(),
): TimeRangeResult {
  const read = (text: string) => (mode === 'time' ? atTime(now, text) : timeOf(dayOf(text)));
  return { startTime: start ? read(start) : now, endTime: end ? read(end) : now, isNull: !end };
}

export function isInOrder(mode: RangeMode, { startTime, endTime, isNull }: TimeRangeResult): boolean {
  if (isNull) return true;
  return mode === 'date' ? dayText(endTime) >= dayText(startTime) : endTime >= startTime;
}

/** The range with an end to go on from: one that is still missing begins with the present, or with a later start. */
export function withEnd(range: TimeRangeResult, now: Date = new Date()): TimeRangeResult {
  if (!range.isNull) return range;
  return { ...range, endTime: range.startTime > now ? range.startTime : now, isNull: false };
}

/**
 * Lengthens the range; one without an end by so much from its start. May pass midnight: ten minutes after 23:55 it is
 * 00:05 of the next day.
 */
export function addMinutes(range: TimeRangeResult, count: number): TimeRangeResult {
  const end = range.isNull ? range.startTime : range.endTime;
  return { ...range, endTime: dayjs(end).add(count, 'minute').toDate(), isNull: false };
}
