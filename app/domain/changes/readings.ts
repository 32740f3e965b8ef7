import dayjs from 'dayjs';
import { addDays, dayOf, daysBetween, timeFormat } from '../basics/dates';
import { md5 } from '../basics/md5';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import type { HealthValue } from '../catalogues/healthValues';
import type { findListedIcon } from '../catalogues/findListedIcon';
import { createPersonLogs } from '../logs/createPersonLogs';
import { isReadingId, kindOfReadingId, readingId } from '../records/localIds';
import type { Id, LogEntry, SleepRecord } from '../records/records';
import type { ReadingIdentity } from './logChanges';
import type { Transaction } from './transaction';

interface BaseReading {
  kind: HealthKind;
  /** The source reports wall time only. `at` and `beganAt` follow from the phone's time zone. */
  isByClock?: boolean;
}

export interface NightReading extends BaseReading {
  night: SleepRecord;
  beganAt: Date;
  /** The separate sleeps, if the user was awake for hours in between. */
  sleeps?: NightReading[];
}

export interface MeasuredReading extends BaseReading {
  at: Date;
  time: string;
  /** The source reports only the day: the time of day means nothing. */
  isOfDay?: boolean;
  value: HealthValue;
}

export interface ExerciseReading extends BaseReading {
  at: Date;
  time: string;
  end: string;
  exercise: string;
  distance: number;
  calories: number;
}

/** What a health source reports for one log, in the wall time of the place. */
export type HealthReading =
  | (BaseReading & { day: string; total: number })
  | (BaseReading & { day: string; average: number; count: number })
  | NightReading
  | MeasuredReading
  | ExerciseReading;

/** What an import needs to know about its target and its source. */
export interface ImportContext {
  planId: Id;
  userId: Id | '';
  /** The unit for a new measurement of the weight. */
  weightUnit: string;
  /** The unit for a new measurement of the temperature. */
  isCelsius: boolean;
  /** Decides whether a new measurement of blood sugar is in mmol/l. */
  country?: string;
  /** Passed in, because the icons are loaded only when something is imported. */
  iconOf: typeof findListedIcon;
  now: Date;
  /** All readings of the kind that the source reports now. */
  readings: readonly HealthReading[];
  /** For daily totals: the source's workouts, which the totals contain. */
  workoutReadings?: readonly ExerciseReading[];
  /** The daily totals at this phone's last import. */
  previousTotals?: Readonly<Record<string, number>>;
  /**
   * The first import from this source since it was switched on: another source may have reported the same
   * before.
   */
  isFirstImport?: boolean;
  /** When the user switched the import on again, see `ImportedKind`. */
  againAt?: string;
}

/** Most sleeps begin at least four hours apart, so each gets a slot of its own. */
const nightSlot = 4 * 3_600_000;
/** Further sleeps in one slot are numbered in separate rows. Each row has slots for a century. */
const slotsPerRow = 300_000;
const epoch = '2000-01-01';

export const inUtc = (time: string): number => Date.parse(`${time.replace(' ', 'T')}Z`);

/**
 * Returns the identities of a reading, its own first. The phone's sources report the moment, which is the
 * same in every time zone, and Fitbit the wall time. If both can report the kind, the second identity is
 * that of the same reading from the other source. `place` tells sleeps apart that begin in the same slot.
 */
export function findIdentities(
  reading: HealthReading,
  { planId, userId }: ImportContext,
  place = 0,
): [ReadingIdentity, ...ReadingIdentity[]] {
  const { number, clockNumber } = healthKinds[reading.kind];
  /** `moment` counts days, seconds, or slots of four hours. */
  const createIdentity = (kindNumber: number, moment: number): ReadingIdentity => ({
    id: readingId(kindNumber, moment),
    key: ['reading', userId, planId, kindNumber, moment].join('-'),
  });
  if ('day' in reading) return [createIdentity(number, daysBetween(epoch, reading.day))];
  const [at, time, unit] =
    'night' in reading
      ? [reading.beganAt, reading.night.start_time, nightSlot]
      : [reading.at, reading.time, 1000];
  const row = place * slotsPerRow;
  const byMoment = createIdentity(number, row + Math.floor(at.getTime() / unit));
  if (clockNumber === undefined) return [byMoment];
  const byClock = createIdentity(clockNumber, row + Math.floor(inUtc(time) / unit));
  return reading.isByClock ? [byClock, byMoment] : [byMoment, byClock];
}

/** As `findIdentities`, for one of several values of the same second: the identities include the value. */
export function findIdentitiesByValue(
  reading: MeasuredReading,
  { planId, userId }: ImportContext,
): ReadingIdentity[] {
  const { number, clockNumber } = healthKinds[reading.kind];
  const { value } = reading;
  const numbers = 'systolic' in value ? [value.systolic, value.diastolic] : [value.value * 10];
  const createIdentity = (kindNumber: number, unixSecond: number): ReadingIdentity => {
    const text = [unixSecond, ...numbers.map(Math.round)].join(' ');
    const key = ['reading', userId, planId, kindNumber, text.replaceAll(' ', '-')].join('-');
    return { id: readingId(kindNumber, parseInt(md5(text).slice(0, 8), 16)), key };
  };
  const byMoment = createIdentity(number, Math.floor(reading.at.getTime() / 1000));
  if (clockNumber === undefined) return [byMoment];
  const byClock = createIdentity(clockNumber, Math.floor(inUtc(reading.time) / 1000));
  return reading.isByClock ? [byClock, byMoment] : [byMoment, byClock];
}

/** Returns the day of a reading. A night counts to the day on which it ended. */
export function dayOfReading(reading: HealthReading): string {
  if ('night' in reading) return dayOf(reading.night.end_time);
  return 'day' in reading ? reading.day : dayOf(reading.time);
}

/** Sources differ on when the user woke up. */
const wakingToleranceHours = 2;

/**
 * True if the log of an imported night is empty now, but once held this night: its time lies in that night,
 * or up to two hours after it. False for logs that still hold a night. The caller checks that the log is
 * imported (`isImportedAs`).
 */
export function wasLogOfNight(
  { date_time, sleep_data }: LogEntry,
  { start_time, end_time }: Pick<SleepRecord, 'start_time' | 'end_time'>,
): boolean {
  const latest = dayjs(end_time).add(wakingToleranceHours, 'hour').format(timeFormat);
  return !(sleep_data?.value > 0) && date_time > start_time && date_time <= latest;
}

/** True if the log was imported as a reading of this kind. */
export function isImportedAs({ cache_log_id }: LogEntry, { kind }: Pick<HealthReading, 'kind'>): boolean {
  const { number, clockNumber } = healthKinds[kind];
  return isReadingId(cache_log_id) && [number, clockNumber].includes(kindOfReadingId(cache_log_id!));
}

/**
 * True if the log was made from this reading, judged by its time: another source may have reported it in
 * another time zone. For nights, this finds only emptied logs, as others still hold their times. False for
 * values of a whole day.
 */
function wasMadeFromReading(log: LogEntry, reading: HealthReading): boolean {
  if ('day' in reading || !isImportedAs(log, reading)) return false;
  return 'night' in reading ? wasLogOfNight(log, reading.night) : log.date_time === reading.time;
}

/** Returns the user's own logs of a day: phone and watch report about nobody else. */
export const findUserLogsOn = (tx: Transaction, day: string): readonly LogEntry[] =>
  createPersonLogs(tx, (loggedDay) => tx.logs.on(loggedDay))(day);

/** Returns the user's own logs of the reading's day and of the days before and after it. */
export const findNearbyLogs = (tx: Transaction, reading: HealthReading): LogEntry[] =>
  [0, -1, 1].flatMap((days) => findUserLogsOn(tx, addDays(dayOfReading(reading), days)));

/** Finds the log by its identity, even if the service has given it another id. */
export const findLogByIdentity = (
  tx: Transaction,
  reading: HealthReading,
  { id }: ReadingIdentity,
): LogEntry | undefined =>
  findNearbyLogs(tx, reading).find(({ cache_log_id }) => cache_log_id === id) ?? tx.logs.find(id);

/**
 * Finds the log of a reading, also if the user has moved it by a day. Logs from the other source are found
 * by their second identity, except for nights, where it isn't precise enough.
 */
export function findLogOfReading(
  tx: Transaction,
  reading: HealthReading,
  [ownIdentity, ...otherIdentities]: readonly ReadingIdentity[],
): LogEntry | undefined {
  const near = findNearbyLogs(tx, reading);
  return (
    findLogByIdentity(tx, reading, ownIdentity) ??
    near.find((log) => wasMadeFromReading(log, reading)) ??
    near.find(
      ({ cache_log_id }) => !('night' in reading) && otherIdentities.some(({ id }) => id === cache_log_id),
    )
  );
}

/**
 * Finds all logs that may come from the readings of one second, by several phones or with several values.
 * Uses `otherIdentities` only if nothing else is found.
 */
export function findLogsOfSecond(
  tx: Transaction,
  reading: MeasuredReading,
  ownIdentities: readonly ReadingIdentity[],
  otherIdentities: readonly ReadingIdentity[],
): LogEntry[] {
  const near = findNearbyLogs(tx, reading);
  const isNamed = (identities: readonly ReadingIdentity[], { cache_log_id }: LogEntry) =>
    identities.some(({ id }) => id === cache_log_id);
  const logs = near.filter((log) => isNamed(ownIdentities, log) || wasMadeFromReading(log, reading));
  const moved = logs.length === 0 && tx.logs.find(ownIdentities[0].id);
  if (logs.length > 0 || moved) return moved ? [moved] : logs;
  return near.filter((log) => isNamed(otherIdentities, log));
}
