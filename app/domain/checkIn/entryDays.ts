import { dayIn, dayOf } from '../basics/dates';
import { isSame } from '../basics/same';
import { logKindOf } from '../logKinds';
import type { TrackerKind } from '../catalogues/trackers';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';

/**
 * Returns the time of an entry. Foods, activities and therapies get theirs when they are logged; until then,
 * it is the time at which they began.
 */
export function timeOfEntry(kind: TrackerKind, entry: object): string {
  const { start, time } = logKindOf(kind);
  const begun = start?.(entry);
  return begun && begun.length > 8 ? begun : time(entry);
}

/** True if the entry is saved in the check-in's main log, and not in a log for another day. */
export function goesIntoMainLog(checkIn: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const day = dayIn(timeOfEntry(kind, entry));
  const isAlways = logKindOf(kind).step!.followsCheckInDay === 'always';
  if (!day || day === dayOf(checkIn.time) || isAlways) return true;
  // Entries of an opened log stay in it.
  return Boolean(checkIn.opened && entriesOf(checkIn.opened, kind).some((known) => isSame(known, entry)));
}
