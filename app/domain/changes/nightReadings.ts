import { parseTime } from '../basics/dates';
import { isShortSleep, minutesBetween } from '../basics/nights';
import { formatReading, getImportedNightTimes } from '../logKinds/importedEntries';
import type { LogEntry, SleepRecord } from '../records/records';
import { createLog, updateLog, removeEntries, type ReadingIdentity } from './logChanges';
import {
  wasLogOfNight,
  isImportedAs,
  findLogByIdentity,
  findLogOfReading,
  findNearbyLogs,
  findIdentities,
  inUtc,
  type ImportContext,
  type HealthReading,
  type NightReading,
} from './readings';
import type { Transaction } from './transaction';

type Times = Pick<SleepRecord, 'start_time' | 'end_time'>;

const isNight = (reading: HealthReading): reading is NightReading => 'night' in reading;
const hasSleep = ({ sleep_data }: LogEntry): boolean => sleep_data?.value > 0;
const isImported = ({ sleep_data }: LogEntry): boolean => sleep_data.source_total !== undefined;
/** True if the user has entered or corrected the night. */
const isEditedByUser = ({ sleep_data }: LogEntry): boolean =>
  sleep_data.logged_as !== formatReading(sleep_data);

const overlaps = (a: Times, b: Times): boolean => a.start_time < b.end_time && a.end_time > b.start_time;

/**
 * True if the log covers a part of this night. A corrected log also covers the times that the source had
 * reported.
 */
const coversNight = (log: LogEntry, night: Times): boolean =>
  hasSleep(log) &&
  [log.sleep_data, getImportedNightTimes(log.sleep_data)].some((times) => times && overlaps(times, night));

/**
 * True if the log is the same night in another time zone: both ends differ by the same multiple of 15
 * minutes. If the clock changed that night in only one of the zones, they do so either as moments or as texts.
 */
function isSameInOtherTimeZone({ sleep_data }: LogEntry, { start_time, end_time }: Times): boolean {
  const imported = getImportedNightTimes(sleep_data) ?? sleep_data;
  return [parseTime, (time: string) => new Date(inUtc(time))].some((parse) => {
    const ahead = minutesBetween(parse(imported.start_time), parse(start_time));
    return ahead % 15 === 0 && ahead === minutesBetween(parse(imported.end_time), parse(end_time));
  });
}

/** Sleeps that begin in the same slot of four hours are numbered in their order. */
const maxSleepsPerSlot = 5;

/**
 * Returns the identity of this sleep's log, or an unused one. Sleeps that begin in the same four hours are
 * numbered, so that each has its own. If all five numbers are in use, returns the first.
 */
function chooseIdentity(
  tx: Transaction,
  sourceReading: NightReading,
  context: ImportContext,
): ReadingIdentity {
  const { night } = sourceReading;
  const others = context.readings.filter(
    (reading): reading is NightReading => isNight(reading) && reading !== sourceReading,
  );
  /**
   * True if this sleep can have the log's identity: there is no log yet, it is that of this sleep, or it
   * is empty now and held none of the other sleeps.
   */
  const isFreeForSleep = (log: LogEntry | undefined): boolean => {
    if (!log) return true;
    if (hasSleep(log)) return coversNight(log, night) || isSameInOtherTimeZone(log, night);
    return wasLogOfNight(log, night) || !others.some((other) => wasLogOfNight(log, other.night));
  };
  const identities = Array.from(
    { length: maxSleepsPerSlot },
    (_, place) => findIdentities(sourceReading, context, place)[0],
  );
  return (
    identities.find((identity) => isFreeForSleep(findLogByIdentity(tx, sourceReading, identity))) ??
    identities[0]
  );
}

/**
 * Finds the logs that cover this night. Leaves out the log of a neighbouring night that only overlaps
 * because it was read in another time zone.
 */
function findLogsOfNight(tx: Transaction, sourceReading: NightReading, context: ImportContext): LogEntry[] {
  const isLogOfNeighbouringNight = (log: LogEntry) =>
    context.readings.some(
      (reading) =>
        isNight(reading) &&
        reading !== sourceReading &&
        findIdentities(reading, context)[0].id === log.cache_log_id &&
        !coversNight(log, reading.night) &&
        isSameInOtherTimeZone(log, reading.night),
    );
  return findNearbyLogs(tx, sourceReading).filter(
    (log) => coversNight(log, sourceReading.night) && !isLogOfNeighbouringNight(log),
  );
}

const isShort = ({ sleep_data }: LogEntry): boolean => isShortSleep(sleep_data.value);

/**
 * Leaves out naps that the user has entered during a night that was imported: the watch may count dozing as
 * sleep.
 */
function withoutTypedNaps(sameNight: readonly LogEntry[]): readonly LogEntry[] {
  const hasNight = sameNight.some((log) => isImported(log) && !isShort(log));
  return sameNight.filter((log) => !hasNight || isImported(log) || !isShort(log));
}

const isRated = ({ sleep_data: { feeling, notes } }: LogEntry): boolean => Boolean(feeling || notes?.trim());

/**
 * Puts nights first that the user has rated, then the longest. The id decides between equal ones, so that all
 * phones choose the same.
 */
const compareByPriority = (a: LogEntry, b: LogEntry): number =>
  Number(isRated(b)) - Number(isRated(a)) ||
  (b.sleep_data.source_total ?? 0) - (a.sleep_data.source_total ?? 0) ||
  (a.cache_log_id ?? 0) - (b.cache_log_id ?? 0);

/**
 * True if the source reports separate sleeps, and the journal has them so. That is so if several logs cover
 * the night, or if the user has corrected or deleted the log of one sleep: the other sleeps are then
 * imported on their own.
 */
function isSplitInJournal(
  tx: Transaction,
  reading: NightReading,
  sameNight: readonly LogEntry[],
  { id }: ReadingIdentity,
): boolean {
  const { night, sleeps } = reading;
  if (!sleeps) return false;
  if (sameNight.length > 1 || sameNight.some(isEditedByUser)) return true;
  // True if the log, which is empty now, held the whole night and not one of its sleeps: its time, the end of what
  // it held, lies after the start of the last sleep.
  const heldWholeNight = ({ cache_log_id, date_time }: LogEntry) =>
    cache_log_id === id && date_time > sleeps.at(-1)!.night.start_time;
  return findNearbyLogs(tx, reading)
    .filter((log) => isImportedAs(log, reading) && wasLogOfNight(log, night) && !heldWholeNight(log))
    .some((log) => !sameNight.some(({ sleep_data }) => wasLogOfNight(log, sleep_data)));
}

/**
 * Finds the sleeps into which the source has split a night that was imported as one. Returns an empty list
 * if it wasn't split.
 */
function findParts({ sleep_data }: LogEntry, { readings }: ImportContext): NightReading[] {
  const parts = readings.filter(
    (reading): reading is NightReading => isNight(reading) && overlaps(reading.night, sleep_data),
  );
  const minutes = parts.reduce((sum, { night }) => sum + night.value, 0);
  const isWhole = parts[0]?.night.start_time === sleep_data.start_time && minutes >= sleep_data.source_total!;
  return isWhole && parts.length > 1 ? parts : [];
}

/**
 * Imports a night. The user's entries and corrections take precedence, then the longest night that a phone
 * has read; other imported logs of that night are emptied. A night that the user has deleted stays deleted.
 */
export function importNight(tx: Transaction, sourceReading: NightReading, context: ImportContext): void {
  const { night, sleeps = [] } = sourceReading;
  const identity = chooseIdentity(tx, sourceReading, context);
  const existingLog = findLogOfReading(tx, sourceReading, [identity]);
  // The log has the night as it was read in another time zone.
  if (existingLog && hasSleep(existingLog) && !coversNight(existingLog, night)) return;
  const sameNight = withoutTypedNaps(findLogsOfNight(tx, sourceReading, context));
  if (isSplitInJournal(tx, sourceReading, sameNight, identity)) {
    const readings = [...context.readings.filter((reading) => reading !== sourceReading), ...sleeps];
    for (const sleep of sleeps) importNight(tx, sleep, { ...context, readings: readings });
    return;
  }
  const kept = sameNight.find(isEditedByUser) ?? [...sameNight].sort(compareByPriority)[0];
  for (const log of sameNight)
    if (log !== kept && isImported(log)) removeEntries(tx, log.log_id, 'sleep', () => true);
  if (!kept) {
    if (!existingLog) createNightLog(tx, night, identity, context);
    return;
  }
  if (isEditedByUser(kept)) return;
  const [first] = findParts(kept, context);
  if (first) {
    updateNight(tx, kept, first.night);
    if (first !== sourceReading) importNight(tx, sourceReading, context);
  } else if (night.value > (kept.sleep_data.source_total ?? 0)) updateNight(tx, kept, night);
}

/** Returns the night with a copy of its source's values. It shows later whether the user has edited the night. */
const withSourceValues = (night: SleepRecord): SleepRecord => ({
  ...night,
  source_total: night.value,
  logged_as: formatReading(night),
});

function createNightLog(
  tx: Transaction,
  night: SleepRecord,
  identity: ReadingIdentity,
  { planId, now }: ImportContext,
): void {
  const fill = (log: LogEntry) => ({ ...log, sleep_data: withSourceValues(night) });
  createLog(tx, { planId, time: night.end_time }, fill, now, identity);
}

/**
 * Replaces the times of a logged night by those of another reading, and moves its log to the new end of the
 * night. What the user has entered stays, such as the rating.
 */
function updateNight(tx: Transaction, { log_id, sleep_data }: LogEntry, night: SleepRecord): void {
  const { value, start_time, end_time, sleep_type } = night;
  const next = withSourceValues({ ...sleep_data, value, start_time, end_time, sleep_type });
  updateLog(tx, log_id, (log) => ({ ...log, sleep_data: next, date_time: end_time }));
}
