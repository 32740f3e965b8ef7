import { addDays, dayOf, daysBetween } from '../basics/dates';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import type { ReadValue } from '../catalogues/healthValues';
import { readingId } from '../records/localIds';
import type { Id, LogEntry, SleepRecord } from '../records/records';
import type { ReadingName } from './logChanges';
import type { Tap } from './tap';

/** What one log stands for, as a health source tells it, in the wall time of where it was. */
export type ReadLog = { kind: HealthKind } & (
  | { day: string; total: number }
  | { day: string; average: number; count: number }
  | { night: SleepRecord; beganAt: Date }
  | { at: Date; time: string; value: ReadValue }
  | { at: Date; time: string; end: string; exercise: string; distance: number; calories: number }
);

/** Where it goes, and whose it is. */
export interface Importing {
  planId: Id;
  userId: Id | '';
  /** In which a new measurement of the weight is made. */
  weightUnit: string;
  now: Date;
}

const fourHours = 4 * 3_600_000;
const firstDay = '2000-01-01';

/** What tells it from the others of its kind. Two nights are at least four hours apart. */
function momentOf(read: ReadLog): number {
  if ('night' in read) return Math.floor(read.beganAt.getTime() / fourHours);
  return 'day' in read ? daysBetween(firstDay, read.day) : Math.floor(read.at.getTime() / 1000);
}

export function nameOf(read: ReadLog, { planId, userId }: Importing): ReadingName {
  const { number } = healthKinds[read.kind];
  const moment = momentOf(read);
  return { id: readingId(number, moment), key: ['reading', userId, planId, number, moment].join('-') };
}

export function dayOfReading(read: ReadLog): string {
  if ('night' in read) return dayOf(read.night.end_time);
  return 'day' in read ? read.day : dayOf(read.time);
}

/** The log of a reading, under whatever number the service has given it. Somebody may have moved it a little. */
export function logOfReading(tap: Tap, id: Id, day: string): LogEntry | undefined {
  const near = [0, -1, 1].map((days) => addDays(day, days)).flatMap((one) => tap.logs.on(one));
  return near.find(({ cache_log_id }) => cache_log_id === id) ?? tap.logs.find(id);
}
