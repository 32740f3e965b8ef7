import { dayIn, dayOf } from '../basics/dates';
import { isSame } from '../basics/same';
import { logKindOf } from '../logKinds';
import type { TrackerKind } from '../catalogues/trackers';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';

/** Foods, activities and therapies are dated when they are logged; until then they have a start. */
export function timeOfEntry(kind: TrackerKind, entry: object): string {
  const { start, time } = logKindOf(kind);
  const begun = start?.(entry);
  return begun && begun.length > 8 ? begun : time(entry);
}

/** Whether the entry goes into the log of the check-in's own day. */
export function isOfOwnDay(checkIn: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const day = dayIn(timeOfEntry(kind, entry));
  const isAlways = logKindOf(kind).step!.isOfCheckInDay === 'always';
  if (!day || day === dayOf(checkIn.time) || isAlways) return true;
  // What came with a saved log stays in it.
  return Boolean(checkIn.opened && entriesOf(checkIn.opened, kind).some((known) => isSame(known, entry)));
}
