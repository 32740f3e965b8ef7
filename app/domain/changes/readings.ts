import dayjs from 'dayjs';
import { addDays, dayOf, daysBetween, timeFormat } from '../basics/dates';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import type { ReadValue } from '../catalogues/healthValues';
import { isReadingId, kindInReadingId, readingId } from '../records/localIds';
import type { Id, LogEntry, SleepRecord } from '../records/records';
import type { ReadingName } from './logChanges';
import type { Tap } from './tap';

/** What one log stands for, as a health source tells it, in the wall time of where it was. */
export type ReadLog = {
  kind: HealthKind;
  /** The source tells the time on the clock alone: the moment is what the phone's clocks make of it. */
  isByClock?: boolean;
} & (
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
  /** In which degrees one of the temperature is. */
  isCelsius: boolean;
  now: Date;
  /** The source tells it for the first time since it was switched on: another may have told it before. */
  isFirst?: boolean;
  /** When the person has switched it on once more, see `ReadHere`. */
  againAt?: string;
}

/** Two nights are at least four hours apart. */
const fourHours = 4 * 3_600_000;
const firstDay = '2000-01-01';

const inUtc = (time: string): number => Date.parse(`${time.replace(' ', 'T')}Z`);

/**
 * What the reading is known by, its own name first. Phones tell the moment, which stays the same wherever the phone is
 * now, and Fitbit the time on the clock: the other name is that of the same reading from the other source.
 */
export function namesOf(read: ReadLog, { planId, userId }: Importing): [ReadingName, ...ReadingName[]] {
  const { number, clockNumber } = healthKinds[read.kind];
  const name = (kind: number, moment: number): ReadingName => ({
    id: readingId(kind, moment),
    key: ['reading', userId, planId, kind, moment].join('-'),
  });
  if ('day' in read) return [name(number, daysBetween(firstDay, read.day))];
  const [at, time, unit] =
    'night' in read ? [read.beganAt, read.night.start_time, fourHours] : [read.at, read.time, 1000];
  const byMoment = name(number, Math.floor(at.getTime() / unit));
  if (clockNumber === undefined) return [byMoment];
  const byClock = name(clockNumber, Math.floor(inUtc(time) / unit));
  return read.isByClock ? [byClock, byMoment] : [byMoment, byClock];
}

export function dayOfReading(read: ReadLog): string {
  if ('night' in read) return dayOf(read.night.end_time);
  return 'day' in read ? read.day : dayOf(read.time);
}

/** Sources don't agree on when somebody woke up. */
const hoursOfWaking = 2;

/**
 * Whether the log was once made of this reading, by where it stands: another source may have told it, in another country.
 * A night is looked for among the emptied ones, as those that are there still tell when they were.
 */
function isAtItsTime({ cache_log_id, date_time, sleep_data }: LogEntry, read: ReadLog): boolean {
  const { number, clockNumber } = healthKinds[read.kind];
  if ('day' in read || !isReadingId(cache_log_id)) return false;
  if (![number, clockNumber].includes(kindInReadingId(cache_log_id!))) return false;
  if (!('night' in read)) return date_time === read.time;
  const { start_time, end_time } = read.night;
  const latest = dayjs(end_time).add(hoursOfWaking, 'hour').format(timeFormat);
  return !(sleep_data?.value > 0) && date_time > start_time && date_time <= latest;
}

/** What several phones have made of one reading, unaware of each other, each from another source. */
export const logsAtItsTime = (tap: Tap, read: ReadLog): LogEntry[] =>
  tap.logs.on(dayOfReading(read)).filter((log) => isAtItsTime(log, read));

/**
 * The log of a reading, under whatever number the service has given it. Somebody may have moved it a little: one of
 * another source is then found by its other name, which says too little of a night.
 */
export function logOfReading(
  tap: Tap,
  read: ReadLog,
  [own, ...others]: readonly ReadingName[],
): LogEntry | undefined {
  const day = dayOfReading(read);
  const near = [0, -1, 1].map((days) => addDays(day, days)).flatMap((one) => tap.logs.on(one));
  return (
    near.find(({ cache_log_id }) => cache_log_id === own.id) ??
    tap.logs.find(own.id) ??
    near.find((log) => isAtItsTime(log, read)) ??
    near.find(({ cache_log_id }) => !('night' in read) && others.some(({ id }) => id === cache_log_id))
  );
}
