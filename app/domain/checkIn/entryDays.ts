import { dayIn, dayOf } from '../basics/dates';
import { isSame } from '../basics/same';
import { logKindOf } from '../logKinds';
import type { TrackerKind } from '../catalogues/trackers';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';

/**
 * Returns the time of an entry, or '' if it has none. Foods, activities and therapies get theirs when
 * they are logged; until then, it is the time at which they began.
 */
export function timeOfEntry(kind: TrackerKind, entry: object): string {
  const { start, time } = logKindOf(kind);
  const begun = start?.(entry);
  return begun && begun.length > 8 ? begun : time(entry);
}

/**
 * True if the entry's day lets it go into the check-in's main log: it has no other day, its kind always
 * follows the check-in, or the opened log already had it. It may still need another log: see
 * `splitIntoLogs`.
 */
export function fitsMainLogDay(checkIn: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const day = dayIn(timeOfEntry(kind, entry));
  const isAlways = logKindOf(kind).step!.followsCheckInDay === 'always';
  if (!day || day === dayOf(checkIn.time) || isAlways) return true;
  // Entries of an opened log stay in it.
  return Boolean(checkIn.opened && entriesOf(checkIn.opened, kind).some((known) => isSame(known, entry)));
}
