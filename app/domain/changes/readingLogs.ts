import { activityList } from '@/i18n/lists/activities';
import { addDays, dayOf, dayText, daysBetween } from '../basics/dates';
import { doseAmount } from '../basics/doses';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import { readsAs } from '../catalogues/displayName';
import { asRead } from '../logKinds/asRead';
import { logKindOf } from '../logKinds';
import { itemsOf } from '../planItems/itemViews';
import { readingId } from '../records/localIds';
import type { ActivityLogItem, Id, LogEntry, SleepRecord } from '../records/records';
import { addItems } from './itemChanges';
import { addFilledLog, changeLogIn, removeEntries, type ReadingName } from './logChanges';
import type { Tap } from './tap';

/** A day's total, or a night, as a health source tells it, in the wall time of where it was. */
export type ReadLog =
  { kind: HealthKind; day: string; total: number } | { kind: 'sleep'; night: SleepRecord; beganAt: Date };

export interface Importing {
  planId: Id;
  userId: Id | '';
  now: Date;
}

const fourHours = 4 * 3_600_000;
const firstDay = '2000-01-01';

/** What tells it from the others of its kind. Two nights are at least four hours apart. */
const momentOf = (read: ReadLog): number =>
  'night' in read ? Math.floor(read.beganAt.getTime() / fourHours) : daysBetween(firstDay, read.day);

function nameOf(read: ReadLog, { planId, userId }: Importing): ReadingName {
  const { number } = healthKinds[read.kind];
  const moment = momentOf(read);
  return { id: readingId(number, moment), key: ['reading', userId, planId, number, moment].join('-') };
}

const dayIn = (read: ReadLog): string => ('night' in read ? dayOf(read.night.end_time) : read.day);

/** The log of a reading, under whatever number the service has given it. Somebody may have moved it a little. */
function logOf(tap: Tap, id: Id, day: string): LogEntry | undefined {
  const near = [0, -1, 1].map((days) => addDays(day, days)).flatMap((one) => tap.logs.on(one));
  return near.find(({ cache_log_id }) => cache_log_id === id) ?? tap.logs.find(id);
}

/**
 * Takes what a source tells into the journal, as often as it is told: once it is there, only what the source has told
 * since changes it. What the person has corrected or deleted stays so.
 */
export function takeReading(tap: Tap, read: ReadLog, importing: Importing): void {
  const name = nameOf(read, importing);
  const known = logOf(tap, name.id, dayIn(read));
  if ('night' in read) takeNight(tap, read.night, known, name, importing);
  else takeTotal(tap, read, known, name, importing);
}

// ---------------------------------------------------------------- a day's total

const activitiesIn = (log: LogEntry): ActivityLogItem[] => log.exercise_data ?? [];

const activityOf = (kind: HealthKind) => {
  const { log } = healthKinds[kind];
  if (log.kind !== 'activity') throw new Error(`${kind} is no activity`);
  return log;
};

function takeTotal(
  tap: Tap,
  { kind, day, total }: Extract<ReadLog, { day: string }>,
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now }: Importing,
): void {
  const { name: exercise, unit } = activityOf(kind);
  const isIt = (entry: ActivityLogItem) => readsAs(entry.exercise, exercise) && entry.distance_unit === unit;
  const own = known && activitiesIn(known).find(isIt);
  if (known && own?.logged_as === undefined) return;
  const byHand = tap.logs
    .on(day)
    .filter((log) => log.log_id !== known?.log_id)
    .flatMap(activitiesIn)
    .filter(isIt)
    .reduce((sum, { quantity }) => sum + doseAmount(quantity), 0);
  // Where two phones have counted, the one that was carried more is right.
  const source_total = Math.max(total, own?.source_total ?? 0);
  const quantity = Math.max(0, source_total - byHand);
  const logged_as = asRead({ quantity });
  if (!known || !own) {
    if (quantity === 0) return;
    const entry = {
      ...logKindOf('activity').empty(`${day} 00:00:00`),
      ...{ exercise, quantity, distance_unit: unit ?? null, source_total, logged_as },
      ...iconOf(exercise),
    };
    const fill = (log: LogEntry) => logKindOf('activity').add(log, entry as ActivityLogItem);
    addFilledLog(tap, { planId, time: `${day} 00:00:00` }, fill, now, name);
  } else if (own.logged_as !== logged_as || own.source_total !== source_total) {
    // A correction stays: only what came since is added to it.
    const since = quantity - Number(own.logged_as);
    const next = { quantity: Math.max(0, doseAmount(own.quantity) + since), source_total, logged_as };
    const exercise_data = activitiesIn(known).map((one) => (one === own ? { ...one, ...next } : one));
    changeLogIn(tap, known.log_id, (log) => ({ ...log, exercise_data }));
  }
}

function iconOf(activity: string) {
  const icon_unicode = activityList('en').find(({ name }) => name === activity)?.icon_unicode;
  return { icon_unicode: icon_unicode ?? '', icon_type: icon_unicode ? 1 : 0 };
}

/** The item of the plan under which the kind is logged. One that the plan has already stays as it is. */
export function addReadItem(tap: Tap, kind: HealthKind, { planId, userId, now }: Importing): void {
  const { log } = healthKinds[kind];
  if (log.kind !== 'activity') return;
  if (itemsOf(tap, 'activity', planId).some(({ type_name }) => readsAs(type_name, log.name))) return;
  const key = ['item', userId, planId, kind, dayText(now)].join('-');
  addItems(tap, 'activity', [{ stack_id: planId, type_name: log.name, ...iconOf(log.name) }], now, key);
}

// ---------------------------------------------------------------- a night

function takeNight(
  tap: Tap,
  night: SleepRecord,
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now }: Importing,
): void {
  const isSame = ({ sleep_data }: LogEntry) =>
    sleep_data?.value > 0 && sleep_data.start_time < night.end_time && sleep_data.end_time > night.start_time;
  const days = [-1, 0, 1].map((count) => addDays(dayOf(night.end_time), count));
  const same = days.flatMap((day) => tap.logs.on(day)).filter(isSame);
  const isRead = ({ sleep_data }: LogEntry) => sleep_data.source_total !== undefined;
  const isTheirs = ({ sleep_data }: LogEntry) => sleep_data.logged_as !== asRead(sleep_data);
  // What the person has noted or corrected holds. Two phones may have read the night differently.
  const held = same.find(isTheirs) ?? [...same].sort(byLength)[0];
  for (const log of same)
    if (log !== held && isRead(log)) removeEntries(tap, log.log_id, 'sleep', () => true);
  const read = { ...night, source_total: night.value, logged_as: asRead(night) };
  if (!held) {
    if (known) return;
    const fill = (log: LogEntry) => ({ ...log, sleep_data: read });
    addFilledLog(tap, { planId, time: night.end_time }, fill, now, name);
    return;
  }
  const { feeling, notes, sleepFactors, source_total = 0 } = held.sleep_data;
  if (isTheirs(held) || night.value <= source_total) return;
  const sleep_data = { ...read, feeling, sleepFactors, ...(notes && { notes }) };
  changeLogIn(tap, held.log_id, (log) => ({ ...log, sleep_data, date_time: night.end_time }));
}

/** The longest first; of equal ones the same on every phone. */
const byLength = (one: LogEntry, other: LogEntry): number =>
  (other.sleep_data.source_total ?? 0) - (one.sleep_data.source_total ?? 0) ||
  (one.cache_log_id ?? 0) - (other.cache_log_id ?? 0);
