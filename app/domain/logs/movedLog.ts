import { addDays, dayOf, daysBetween } from '../basics/dates';
import type { LogEntry } from '../records/records';

/** What people type: a date in it stays as it is. */
export const typedFields = ['diaryTitle', 'msg', 'notes', 'moodNotes', 'picture_caption'];

/** A diary may begin with a date: only what is nothing but a time is one. */
const date = /^\d{4}-\d\d-\d\d([ T][\d:.Z+-]*)?$/;

/** A date, or the time of day beside one. */
export const timeAtStart = /^(\d{4}-\d\d-\d\d|\d\d:\d\d:\d\d$)/;

/** What a dose was for stays what it was for, whenever it was taken. */
export const fixedFields = [...typedFields, 'reminder_time'];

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
