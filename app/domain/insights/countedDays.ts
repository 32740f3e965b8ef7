import { addDays } from '../basics/dates';
import { daysIn, type DateRange } from '../basics/dateRange';
import { hasUserEntries } from '../logs/logIndex';
import { isReadingId } from '../records/localIds';
import type { LogEntry } from '../records/records';

/** Of fewer days in a row without an entry, nobody can say that the person was away. */
const shortestPause = 7;
/** So many other days tell whether somebody writes on most of them. */
const fewestOthers = 14;

/** So far before the days that are compared, each pause that reaches into them is seen whole. */
export const daysForPauses = shortestPause;

/** Whether the person has written something themselves: what a watch brings in goes on without them. */
export const isWritten = (log: LogEntry): boolean => hasUserEntries(log) && !isReadingId(log.cache_log_id);

interface Kept {
  /** Whether anything was written on a day, whatever it was. */
  wroteOn(day: string): boolean;
  /** Before this day, nobody was counting. */
  begin: string;
  /** The day that isn't over. */
  today: string;
}

/** Days in a row without an entry, each row newest first. */
function rowsWithout(days: readonly string[], wroteOn: Kept['wroteOn']): string[][] {
  const rows: string[][] = [[]];
  for (const day of days) {
    if (wroteOn(day)) rows.push([]);
    else rows.at(-1)!.push(day);
  }
  return rows;
}

/** For whoever writes on most other days, a week without any entry is a pause: nobody knows how it was. */
function pausesIn(days: readonly string[], wroteOn: Kept['wroteOn']): ReadonlySet<string> {
  const rows = rowsWithout(days, wroteOn);
  const others = days.length - Math.max(...rows.map(({ length }) => length));
  const written = days.length - rows.flat().length;
  if (others < fewestOthers || written <= others / 2) return new Set();
  return new Set(rows.filter(({ length }) => length >= shortestPause).flat());
}

/**
 * The days of which the logs tell how often something came, newest first: thirty days have five Mondays and four Thursdays.
 * On one without an entry it didn't come, unless it lies in a pause. Today may still bring it.
 */
export function countedDays(range: DateRange, { wroteOn, begin, today }: Kept): string[] {
  const last = addDays(today, -1);
  const days = daysIn({ ...range, to: range.to < last ? range.to : last }).filter((day) => day >= begin);
  const pauses = pausesIn(days, wroteOn);
  return days.filter((day) => !pauses.has(day));
}
