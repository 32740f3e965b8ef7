import { addDays, dayOf, daysBetween, parseTime, timeText } from '../basics/dates';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import type { LogEntry } from '../records/records';

/** Texts that the user writes. Dates in them don't move. */
export const typedFields = ['diaryTitle', 'msg', 'notes', 'moodNotes', 'picture_caption'];

/** Matches texts that are only a date or time, as a diary text may begin with a date. */
const dateOrTime = /^\d{4}-\d\d-\d\d([ T][\d:.Z+-]*)?$/;

/** Matches a date at the start, or a time of day. */
export const timeAtStart = /^(\d{4}-\d\d-\d\d|\d\d:\d\d:\d\d$)/;

/** The time at which a dose was due doesn't change with the time at which it was taken. */
const fixedFields = [...typedFields, 'reminder_time'];

/**
 * Returns an entry with its dates moved by a number of days. `reminder_time` stays, and so do dates in
 * texts that the user has written.
 */
export function shiftDates<Entry extends object>(entry: Entry, days: number): Entry {
  // Changes texts that are only a date, or a date and a time. Looks into lists and objects.
  const shiftDatesInValue = (value: unknown, field = ''): unknown => {
    if (Array.isArray(value)) return value.map((element) => shiftDatesInValue(element));
    if (value !== null && typeof value === 'object') return shiftDates(value, days);
    if (typeof value !== 'string' || fixedFields.includes(field) || !dateOrTime.test(value)) return value;
    return addDays(dayOf(value), days) + value.slice(10);
  };
  return Object.fromEntries(
    Object.entries(entry).map(([field, value]) => [field, shiftDatesInValue(value, field)]),
  ) as Entry;
}

/**
 * Moves a log to another time. If the day changes, the dates in its entries move, too. Their hours stay, and
 * so do `log_date` and `created_on`.
 */
export function moveLog(log: LogEntry, time: string): LogEntry {
  const days = daysBetween(dayOf(log.date_time), dayOf(time));
  if (days === 0) return { ...log, date_time: time };
  const { log_date, created_on } = log;
  return { ...shiftDates(log, days), log_date, created_on, date_time: time };
}

/** True for "2024-05-22 09:41:00", a date with its time. */
const isFullTimeText = (value: unknown): value is string =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(value);

/** In milliseconds. Entries this close to the log's time were made together with it. */
const maxDistanceToLog = 600_000;

/**
 * Moves an entry to the new hour of its log if all of its times lie within ten minutes of the log's.
 * Others, such as a long exercise, stay where they are.
 */
export function moveEntryWithLog<Entry extends object>(
  kind: TrackerKind,
  entry: Entry,
  formerLogTime: string,
  newLogTime: string,
): Entry {
  const from = parseTime(formerLogTime).getTime();
  const isMovableTime = ([field, value]: [string, unknown]) =>
    !fixedFields.includes(field) && isFullTimeText(value);
  const times = Object.entries(entry).filter(isMovableTime) as [string, string][];
  const isNearLogTime = ([, at]: [string, string]) =>
    Math.abs(parseTime(at).getTime() - from) < maxDistanceToLog;
  if (times.length === 0 || !times.every(isNearLogTime)) return entry;
  // Keeps the distance between an entry's time and that of its log.
  const moveTimeWithLog = (at: string) => {
    const moved = timeText(new Date(parseTime(at).getTime() - from + parseTime(newLogTime).getTime()));
    // Around midnight, the entry stays on the log's day.
    return dayOf(moved) === dayOf(newLogTime) ? moved : newLogTime;
  };
  const moved: Record<string, unknown> = Object.fromEntries(
    times.map(([field, at]) => [field, moveTimeWithLog(at)]),
  );
  const { timeFields, startField, endField } = logKindOf(kind);
  return { ...entry, ...moved, ...timeFields?.(String(moved[startField!]), String(moved[endField!])) };
}
