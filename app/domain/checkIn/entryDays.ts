import { dayOf } from '../dates';
import { logKindOf } from '../logKinds';
import type { TrackerKind } from '../trackers';
import { entriesOf, type CheckIn, type CheckInEntry } from './checkIn';

/** Foods, activities and therapies are dated when they are logged; until then they have a start. */
const startFields: Partial<Record<TrackerKind, string>> = {
  nutrition: 'start_date',
  activity: 'start_time',
  therapy: 'start_time',
};

export function timeOfEntry(kind: TrackerKind, entry: object): string {
  const start = (entry as Record<string, unknown>)[startFields[kind] ?? ''];
  return typeof start === 'string' && start.length > 8 ? start : logKindOf(kind).time(entry);
}

export const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** These tell of the day of the check-in, whatever date they name. */
const neverLeaves: readonly TrackerKind[] = ['diary', 'cycle'];

/** Whether the entry goes into the log of the check-in's own day. */
export function isOfOwnDay(checkIn: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const time = timeOfEntry(kind, entry);
  if (!time || dayOf(time) === dayOf(checkIn.time) || neverLeaves.includes(kind)) return true;
  // What came with a saved log stays in it.
  return Boolean(checkIn.opened && entriesOf(checkIn.opened, kind).some((known) => isSame(known, entry)));
}
