import dayjs from 'dayjs';
import { addDays, dayOf, daysBetween, timeFormat } from '../basics/dates';
import { md5 } from '../basics/md5';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import type { ReadValue } from '../catalogues/healthValues';
import type { listedIcon } from '../catalogues/listedIcons';
import { logsOfPerson } from '../logs/logsOfPerson';
import { isReadingId, kindInReadingId, readingId } from '../records/localIds';
import type { Id, LogEntry, SleepRecord } from '../records/records';
import type { ReadingName } from './logChanges';
import type { Tap } from './tap';

interface Read {
  kind: HealthKind;
  /** The source tells the time on the clock alone: the moment is what the phone's clocks make of it. */
  isByClock?: boolean;
}

export interface ReadNight extends Read {
  night: SleepRecord;
  beganAt: Date;
  /** Each time that somebody went to sleep again after hours, where that was more than once. */
  sleeps?: ReadNight[];
}

export interface ReadMeasured extends Read {
  at: Date;
  time: string;
  /** The source knows the day alone: the time is one that nobody has told. */
  isOfDay?: boolean;
  value: ReadValue;
}

export interface ReadExercise extends Read {
  at: Date;
  time: string;
  end: string;
  exercise: string;
  distance: number;
  calories: number;
}

/** What one log stands for, as a health source tells it, in the wall time of where it was. */
export type ReadLog =
  | (Read & { day: string; total: number })
  | (Read & { day: string; average: number; count: number })
  | ReadNight
  | ReadMeasured
  | ReadExercise;

/** Where it goes, and whose it is. */
export interface Importing {
  planId: Id;
  userId: Id | '';
  /** In which a new measurement of the weight is made. */
  weightUnit: string;
  /** In which degrees one of the temperature is. */
  isCelsius: boolean;
  /** Where sugar is told in moles, one of it is made so. */
  country?: string;
  /** The pictures of what is listed, which come when something is read. */
  iconOf: typeof listedIcon;
  now: Date;
  /** All of the kind that the source tells now. */
  told: readonly ReadLog[];
  /** Of a day's total: the workouts that the source tells, which are in it, too. */
  workouts?: readonly ReadExercise[];
  /** A day's total as this phone has told it last. */
  toldBefore?: Readonly<Record<string, number>>;
  /** The source tells it for the first time since it was switched on: another may have told it before. */
  isFirst?: boolean;
  /** When the person has switched it on once more, see `ReadHere`. */
  againAt?: string;
}

/** Most sleeps begin at least four hours apart. */
const fourHours = 4 * 3_600_000;
/** Those that don't are numbered in rows of their own, each with room for a century. */
const rowOfNights = 300_000;
const firstDay = '2000-01-01';

const inUtc = (time: string): number => Date.parse(`${time.replace(' ', 'T')}Z`);

/**
 * What the reading is known by, its own name first. Phones tell the moment, which stays the same wherever the phone is
 * now, and Fitbit the time on the clock: the other name is that of the same reading from the other source. `place` tells
 * sleeps apart that begin within the same hours.
 */
export function namesOf(
  read: ReadLog,
  { planId, userId }: Importing,
  place = 0,
): [ReadingName, ...ReadingName[]] {
  const { number, clockNumber } = healthKinds[read.kind];
  const name = (kind: number, moment: number): ReadingName => ({
    id: readingId(kind, moment),
    key: ['reading', userId, planId, kind, moment].join('-'),
  });
  if ('day' in read) return [name(number, daysBetween(firstDay, read.day))];
  const [at, time, unit] =
    'night' in read ? [read.beganAt, read.night.start_time, fourHours] : [read.at, read.time, 1000];
  const row = place * rowOfNights;
  const byMoment = name(number, row + Math.floor(at.getTime() / unit));
  if (clockNumber === undefined) return [byMoment];
  const byClock = name(clockNumber, row + Math.floor(inUtc(time) / unit));
  return read.isByClock ? [byClock, byMoment] : [byMoment, byClock];
}

/** The same for one of several values that a source tells for one second: these names follow from the value, too. */
export function namesByValue(read: ReadMeasured, { planId, userId }: Importing): ReadingName[] {
  const { number, clockNumber } = healthKinds[read.kind];
  const { value } = read;
  const numbers = 'systolic' in value ? [value.systolic, value.diastolic] : [value.value * 10];
  const name = (kind: number, second: number): ReadingName => {
    const text = [second, ...numbers.map(Math.round)].join(' ');
    const key = ['reading', userId, planId, kind, text.replaceAll(' ', '-')].join('-');
    return { id: readingId(kind, parseInt(md5(text).slice(0, 8), 16)), key };
  };
  const byMoment = name(number, Math.floor(read.at.getTime() / 1000));
  if (clockNumber === undefined) return [byMoment];
  const byClock = name(clockNumber, Math.floor(inUtc(read.time) / 1000));
  return read.isByClock ? [byClock, byMoment] : [byMoment, byClock];
}

export function dayOfReading(read: ReadLog): string {
  if ('night' in read) return dayOf(read.night.end_time);
  return 'day' in read ? read.day : dayOf(read.time);
}

/** Sources don't agree on when somebody woke up. */
const hoursOfWaking = 2;

/** Whether an emptied log was once made of this night: it still tells when that had ended. */
export function hasHeld(
  { date_time, sleep_data }: LogEntry,
  { start_time, end_time }: Pick<SleepRecord, 'start_time' | 'end_time'>,
): boolean {
  const latest = dayjs(end_time).add(hoursOfWaking, 'hour').format(timeFormat);
  return !(sleep_data?.value > 0) && date_time > start_time && date_time <= latest;
}

/** Whether the log came in by itself as one of this kind. */
export function isOfKind({ cache_log_id }: LogEntry, { kind }: Pick<ReadLog, 'kind'>): boolean {
  const { number, clockNumber } = healthKinds[kind];
  return isReadingId(cache_log_id) && [number, clockNumber].includes(kindInReadingId(cache_log_id!));
}

/**
 * Whether the log was once made of this reading, by where it stands: another source may have told it, in another country.
 * A night is looked for among the emptied ones, as those that are there still tell when they were.
 */
function isAtItsTime(log: LogEntry, read: ReadLog): boolean {
  if ('day' in read || !isOfKind(log, read)) return false;
  return 'night' in read ? hasHeld(log, read.night) : log.date_time === read.time;
}

/** What may be the same as a reading: phone and watch tell of nobody else. */
export const ownLogsOn = (tap: Tap, day: string): readonly LogEntry[] =>
  logsOfPerson(tap, (one) => tap.logs.on(one))(day);

/** The logs of the reading's day, and of those beside it. */
export const logsNear = (tap: Tap, read: ReadLog): LogEntry[] =>
  [0, -1, 1].flatMap((days) => ownLogsOn(tap, addDays(dayOfReading(read), days)));

/** The log of this number, under whatever number the service has given it. */
export const logNamed = (tap: Tap, read: ReadLog, { id }: ReadingName): LogEntry | undefined =>
  logsNear(tap, read).find(({ cache_log_id }) => cache_log_id === id) ?? tap.logs.find(id);

/**
 * The log of a reading. Somebody may have moved it a little: one of another source is then found by its other name, which
 * says too little of a night.
 */
export function logOfReading(
  tap: Tap,
  read: ReadLog,
  [own, ...others]: readonly ReadingName[],
): LogEntry | undefined {
  const near = logsNear(tap, read);
  return (
    logNamed(tap, read, own) ??
    near.find((log) => isAtItsTime(log, read)) ??
    near.find(({ cache_log_id }) => !('night' in read) && others.some(({ id }) => id === cache_log_id))
  );
}

/**
 * All that may have been made of what was measured in one second, by several phones or of several values. What has one of
 * the `others` names is that only where nothing else is.
 */
export function logsOfSecond(
  tap: Tap,
  read: ReadMeasured,
  own: readonly ReadingName[],
  others: readonly ReadingName[],
): LogEntry[] {
  const near = logsNear(tap, read);
  const isNamed = (names: readonly ReadingName[], { cache_log_id }: LogEntry) =>
    names.some(({ id }) => id === cache_log_id);
  const logs = near.filter((log) => isNamed(own, log) || isAtItsTime(log, read));
  const moved = logs.length === 0 && tap.logs.find(own[0].id);
  if (logs.length > 0 || moved) return moved ? [moved] : logs;
  return near.filter((log) => isNamed(others, log));
}
