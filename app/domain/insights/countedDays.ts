import { addDays } from '../basics/dates';
import { daysIn, type DateRange } from '../basics/dateRange';
import { hasActualEntries } from '../logs/logIndex';
import { isReadingId } from '../records/localIds';
import type { LogEntry } from '../records/records';

/** A gap of at least this many days without an entry may be a pause. */
const minPauseDays = 7;
/** The number of other days that are needed to tell whether the user logs on most days. */
const minOtherDays = 14;

/** How many days around a range have to be read as well, to find pauses that reach into it. */
export const daysForPauses = minPauseDays;

/** True if the user has entered something in the log. A watch goes on recording during a pause. */
export const isWrittenByUser = (log: LogEntry): boolean =>
  hasActualEntries(log) && !isReadingId(log.cache_log_id);

interface JournalDays {
  /** True if the user has logged anything on that day. */
  wroteOn(day: string): boolean;
  /** The first day of the journal. */
  begin: string;
  /** The current day, which isn't over yet. */
  today: string;
}

/** Returns each series of days without an entry. The newest day comes first. */
function findGaps(days: readonly string[], wroteOn: JournalDays['wroteOn']): string[][] {
  const gaps: string[][] = [[]];
  for (const day of days) {
    if (wroteOn(day)) gaps.push([]);
    else gaps.at(-1)!.push(day);
  }
  return gaps;
}

/**
 * Returns the days of pauses: gaps of a week or more, if the user logs on most other days. What happened on
 * them isn't known.
 */
function findPauses(days: readonly string[], wroteOn: JournalDays['wroteOn']): ReadonlySet<string> {
  const gaps = findGaps(days, wroteOn);
  const otherDays = days.length - Math.max(...gaps.map(({ length }) => length));
  const written = days.length - gaps.flat().length;
  if (otherDays < minOtherDays || written <= otherDays / 2) return new Set();
  return new Set(gaps.filter(({ length }) => length >= minPauseDays).flat());
}

/**
 * Returns the days by which frequencies are computed, such as headaches per Monday. The newest comes first. A
 * day without an entry counts as a day without the symptom, unless it is in a pause. Today doesn't count, as
 * it isn't over.
 */
export function findCountedDays(range: DateRange, { wroteOn, begin, today }: JournalDays): string[] {
  const last = addDays(today, -1);
  const days = daysIn({ ...range, to: range.to < last ? range.to : last }).filter((day) => day >= begin);
  const pauses = findPauses(days, wroteOn);
  return days.filter((day) => !pauses.has(day));
}
