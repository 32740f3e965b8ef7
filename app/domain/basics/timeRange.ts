import dayjs from 'dayjs';
import { dayOf, dayText, parseTime } from './dates';
import { atTime } from './timePicker';

export type RangeMode = 'time' | 'date';

export interface TimeRangeResult {
  startTime: Date;
  /** Never before `startTime`, unless `isNull`. */
  endTime: Date;
  /** True if there is no end. `endTime` is then the present time. */
  isNull: boolean;
}

/**
 * Creates a range from stored texts: times, "HH:mm:ss", on the day of `now`, or dates, "YYYY-MM-DD", at
 * midnight.
 */
export function toTimeRange(
  mode: RangeMode,
  start: string | null | undefined,
  end: string | null | undefined,
  now: Date = new Date(),
): TimeRangeResult {
  const read = (text: string) => (mode === 'time' ? atTime(now, text) : parseTime(dayOf(text)));
  return { startTime: start ? read(start) : now, endTime: end ? read(end) : now, isNull: !end };
}

/** True if the range doesn't end before it begins, or has no end. */
export function isInOrder(mode: RangeMode, { startTime, endTime, isNull }: TimeRangeResult): boolean {
  if (isNull) return true;
  return mode === 'date' ? dayText(endTime) >= dayText(startTime) : endTime >= startTime;
}

/** Gives a range without an end one: the present time, or the start if that is later. */
export function withEnd(range: TimeRangeResult, now: Date = new Date()): TimeRangeResult {
  if (!range.isNull) return range;
  return { ...range, endTime: range.startTime > now ? range.startTime : now, isNull: false };
}

/**
 * Moves the end by `count` minutes. Without an end, begins at the start. May pass midnight: ten minutes after
 * 23:55 is 00:05 of the next day.
 */
export function addMinutes(range: TimeRangeResult, count: number): TimeRangeResult {
  const end = range.isNull ? range.startTime : range.endTime;
  return { ...range, endTime: dayjs(end).add(count, 'minute').toDate(), isNull: false };
}
