import { addDays, dayOf, daysBetween, timeOf, timeText } from '../basics/dates';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import type { LogEntry } from '../records/records';

/** What people type: a date in it stays as it is. */
export const typedFields = ['diaryTitle', 'msg', 'notes', 'moodNotes', 'picture_caption'];

/** A diary may begin with a date: only what is nothing but a time is one. */
const date = /^\d{4}-\d\d-\d\d([ T][\d:.Z+-]*)?$/;

/** A date, or the time of day beside one. */
export const timeAtStart = /^(\d{4}-\d\d-\d\d|\d\d:\d\d:\d\d$)/;

/** What a dose was for stays what it was for, whenever it was taken. */
const fixedFields = [...typedFields, 'reminder_time'];

/** The entry with all its dates moved by so many days. */
export function movedBy<Entry extends object>(entry: Entry, days: number): Entry {
  const move = (value: unknown, field = ''): unknown => {
    if (Array.isArray(value)) return value.map((one) => move(one));
    if (value !== null && typeof value === 'object') return movedBy(value, days);
    if (typeof value !== 'string' || fixedFields.includes(field) || !date.test(value)) return value;
    return addDays(dayOf(value), days) + value.slice(10);
  };
  return Object.fromEntries(
    Object.entries(entry).map(([field, value]) => [field, move(value, field)]),
  ) as Entry;
}

/** The log at another time. On another day, all that it holds moves along and is otherwise as it was. */
export function movedTo(log: LogEntry, time: string): LogEntry {
  const days = daysBetween(dayOf(log.date_time), dayOf(time));
  if (days === 0) return { ...log, date_time: time };
  const { log_date, created_on } = log;
  return { ...movedBy(log, days), log_date, created_on, date_time: time };
}

const isMoment = (value: unknown): value is string =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(value);

/** So near to the time of a log, an entry was made with it, in milliseconds. */
const sameMoment = 600_000;

/** An entry of that moment, when its log is given another time of the day. One that took longer stays where it was. */
export function withClockOf<Entry extends object>(
  kind: TrackerKind,
  entry: Entry,
  before: string,
  time: string,
): Entry {
  const from = timeOf(before).getTime();
  const isFullTime = ([field, value]: [string, unknown]) => !fixedFields.includes(field) && isMoment(value);
  const times = Object.entries(entry).filter(isFullTime) as [string, string][];
  const isNear = ([, at]: [string, string]) => Math.abs(timeOf(at).getTime() - from) < sameMoment;
  if (times.length === 0 || !times.every(isNear)) return entry;
  const move = (at: string) => {
    const moved = timeText(new Date(timeOf(at).getTime() - from + timeOf(time).getTime()));
    // Around midnight it stays on the log's day.
    return dayOf(moved) === dayOf(time) ? moved : time;
  };
  const moved: Record<string, unknown> = Object.fromEntries(times.map(([field, at]) => [field, move(at)]));
  const { lasting, startIn, endIn } = logKindOf(kind);
  return { ...entry, ...moved, ...lasting?.(String(moved[startIn!]), String(moved[endIn!])) };
}
