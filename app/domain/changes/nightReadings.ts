import { timeOf } from '../basics/dates';
import { isShortSleep, minutesBetween } from '../basics/nights';
import { asRead, nightAsTold } from '../logKinds/asRead';
import type { LogEntry, SleepRecord } from '../records/records';
import { addFilledLog, changeLogIn, removeEntries, type ReadingName } from './logChanges';
import {
  hasHeld,
  isOfKind,
  logNamed,
  logOfReading,
  logsNear,
  namesOf,
  type Importing,
  type ReadLog,
  type ReadNight,
} from './readings';
import type { Tap } from './tap';

type Times = Pick<SleepRecord, 'start_time' | 'end_time'>;

const isNight = (one: ReadLog): one is ReadNight => 'night' in one;
const isLogged = ({ sleep_data }: LogEntry): boolean => sleep_data?.value > 0;
const isRead = ({ sleep_data }: LogEntry): boolean => sleep_data.source_total !== undefined;
/** The person has noted or corrected it. */
const isTheirs = ({ sleep_data }: LogEntry): boolean => sleep_data.logged_as !== asRead(sleep_data);

const overlap = (one: Times, other: Times): boolean =>
  one.start_time < other.end_time && one.end_time > other.start_time;

/** What the person has corrected tells of the time that the source had told, too. */
const tellsOf = (log: LogEntry, night: Times): boolean =>
  isLogged(log) &&
  [log.sleep_data, nightAsTold(log.sleep_data)].some((times) => times && overlap(times, night));

/** The same night by the clocks of another place: they are ahead or behind by whole quarters of an hour. */
function isByOtherClocks({ sleep_data }: LogEntry, { start_time, end_time }: Times): boolean {
  const told = nightAsTold(sleep_data) ?? sleep_data;
  const ahead = minutesBetween(timeOf(told.start_time), timeOf(start_time));
  return ahead % 15 === 0 && ahead === minutesBetween(timeOf(told.end_time), timeOf(end_time));
}

/** Sleeps that begin within the same four hours are numbered in their order. */
const mostInFourHours = 5;

/** The number of the log that this sleep has, or gets: never that of another one. */
function nameOf(tap: Tap, read: ReadNight, importing: Importing): ReadingName {
  const { night } = read;
  const others = importing.told.filter((one): one is ReadNight => isNight(one) && one !== read);
  const isFree = (log: LogEntry | undefined): boolean => {
    if (!log) return true;
    if (isLogged(log)) return tellsOf(log, night) || isByOtherClocks(log, night);
    return hasHeld(log, night) || !others.some((one) => hasHeld(log, one.night));
  };
  const names = Array.from({ length: mostInFourHours }, (_, place) => namesOf(read, importing, place)[0]);
  return names.find((name) => isFree(logNamed(tap, read, name))) ?? names[0];
}

/** What tells of the same night. After a flight, the clocks of here also lead to the logs of its neighbours. */
function logsOf(tap: Tap, read: ReadNight, importing: Importing): LogEntry[] {
  const isOfNeighbour = (log: LogEntry) =>
    importing.told.some(
      (one) =>
        isNight(one) &&
        one !== read &&
        namesOf(one, importing)[0].id === log.cache_log_id &&
        !tellsOf(log, one.night) &&
        isByOtherClocks(log, one.night),
    );
  return logsNear(tap, read).filter((log) => tellsOf(log, read.night) && !isOfNeighbour(log));
}

const isShort = ({ sleep_data }: LogEntry): boolean => isShortSleep(sleep_data.value);

/**
 * What tells of the same night, without the naps that somebody has typed beside one that the journal has from a source: the
 * watch may take dozing for a part of the night.
 */
function rivalsIn(same: readonly LogEntry[]): readonly LogEntry[] {
  const hasNight = same.some((log) => isRead(log) && !isShort(log));
  return same.filter((log) => !hasNight || isRead(log) || !isShort(log));
}

/** How it was, only the person knows. */
const isRated = ({ sleep_data: { feeling, notes } }: LogEntry): boolean => Boolean(feeling || notes?.trim());

/** What the person has said something of comes first, then the longest; of equal ones the same on every phone. */
const byWorth = (one: LogEntry, other: LogEntry): number =>
  Number(isRated(other)) - Number(isRated(one)) ||
  (other.sleep_data.source_total ?? 0) - (one.sleep_data.source_total ?? 0) ||
  (one.cache_log_id ?? 0) - (other.cache_log_id ?? 0);

/**
 * Whether the journal has this night sleep by sleep: as several logs, or with one that the person has corrected or
 * deleted, which says nothing of the others.
 */
function isInParts(tap: Tap, read: ReadNight, same: readonly LogEntry[], { id }: ReadingName): boolean {
  const { night, sleeps } = read;
  if (!sleeps) return false;
  if (same.length > 1 || same.some(isTheirs)) return true;
  const isOfAll = ({ cache_log_id, date_time }: LogEntry) =>
    cache_log_id === id && date_time > sleeps.at(-1)!.night.start_time;
  return logsNear(tap, read)
    .filter((log) => isOfKind(log, read) && hasHeld(log, night) && !isOfAll(log))
    .some((log) => !same.some(({ sleep_data }) => hasHeld(log, sleep_data)));
}

/** What was one night for the source and has turned out to be several. */
function partsOf({ sleep_data }: LogEntry, { told }: Importing): ReadNight[] {
  const parts = told.filter((one): one is ReadNight => isNight(one) && overlap(one.night, sleep_data));
  const minutes = parts.reduce((sum, { night }) => sum + night.value, 0);
  const isWhole = parts[0]?.night.start_time === sleep_data.start_time && minutes >= sleep_data.source_total!;
  return isWhole && parts.length > 1 ? parts : [];
}

/** What the person has noted or corrected holds. Of what several phones have read, the longest does. */
export function takeNight(tap: Tap, read: ReadNight, importing: Importing): void {
  const { night, sleeps = [] } = read;
  const name = nameOf(tap, read, importing);
  const known = logOfReading(tap, read, [name]);
  // As it was read by other clocks.
  if (known && isLogged(known) && !tellsOf(known, night)) return;
  const same = rivalsIn(logsOf(tap, read, importing));
  if (isInParts(tap, read, same, name)) {
    const told = [...importing.told.filter((one) => one !== read), ...sleeps];
    for (const sleep of sleeps) takeNight(tap, sleep, { ...importing, told });
    return;
  }
  const held = same.find(isTheirs) ?? [...same].sort(byWorth)[0];
  for (const log of same)
    if (log !== held && isRead(log)) removeEntries(tap, log.log_id, 'sleep', () => true);
  if (!held) {
    if (!known) add(tap, night, name, importing);
    return;
  }
  if (isTheirs(held)) return;
  const [first] = partsOf(held, importing);
  if (first) {
    change(tap, held, first.night);
    if (first !== read) takeNight(tap, read, importing);
  } else if (night.value > (held.sleep_data.source_total ?? 0)) change(tap, held, night);
}

const asTold = (night: SleepRecord): SleepRecord => ({
  ...night,
  source_total: night.value,
  logged_as: asRead(night),
});

function add(tap: Tap, night: SleepRecord, name: ReadingName, { planId, now }: Importing): void {
  const fill = (log: LogEntry) => ({ ...log, sleep_data: asTold(night) });
  addFilledLog(tap, { planId, time: night.end_time }, fill, now, name);
}

function change(tap: Tap, { log_id, sleep_data }: LogEntry, night: SleepRecord): void {
  const { feeling, notes, sleepFactors } = sleep_data;
  const next = { ...asTold(night), feeling, sleepFactors, ...(notes && { notes }) };
  changeLogIn(tap, log_id, (log) => ({ ...log, sleep_data: next, date_time: night.end_time }));
}
