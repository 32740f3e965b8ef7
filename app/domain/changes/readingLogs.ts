import { byTime, dayOf, dayText } from '../basics/dates';
import { isAtSameTime } from '../basics/entrySpan';
import { doseAmount } from '../basics/doses';
import { readsAs } from '../catalogues/displayName';
import { healthKindNames, healthKinds, type HealthKind } from '../catalogues/healthKinds';
import { logKindOf } from '../logKinds';
import { own } from '../basics/own';
import { isWater } from '../logKinds/fluid';
import { tellsOf, type ToldExercise } from '../logKinds/sameExercise';
import { metres } from '../logKinds/ways';
import { beginAndEnd } from '../logKinds/wording';
import { waterIn } from '../logs/water';
import { itemsOf } from '../planItems/itemViews';
import { isPutAway } from '../planItems/listedItems';
import type {
  ActivityLogItem,
  FluidLogItem,
  FromSource,
  LogEntry,
  PlanItem,
  TherapyLogItem,
} from '../records/records';
import { addItems } from './itemChanges';
import { addFilledLog, changeLogIn, removeEntries, type ReadingName } from './logChanges';
import { addMeasurement, takeAverage, takeMeasured } from './measuredReadings';
import { takeNight } from './nightReadings';
import {
  isOfKind,
  logOfReading,
  logsNear,
  namesOf,
  ownLogsOn,
  type Importing,
  type ReadExercise,
  type ReadLog,
} from './readings';
import type { Tap } from './tap';

/**
 * Takes what a source tells into the journal, as often as it is told: once it is there, only what the source has told
 * since changes it. What the person has corrected or deleted stays so.
 */
export function takeReading(tap: Tap, read: ReadLog, importing: Importing): void {
  if ('night' in read) return takeNight(tap, read, importing);
  if ('value' in read) return takeMeasured(tap, read, importing);
  if ('exercise' in read) return takeExercise(tap, read, importing);
  const names = namesOf(read, importing);
  const given = [logOfReading(tap, read, names), names[0], importing] as const;
  if ('total' in read) takeTotal(tap, read, ...given);
  else takeAverage(tap, read, ...given);
}

/**
 * What the plan needs to have the kind logged. What it has already stays as it is. Of workouts, each that the person has
 * chosen is an activity of its own.
 */
export function addReadItems(
  tap: Tap,
  kind: HealthKind,
  importing: Importing,
  workouts: readonly string[] = [],
): void {
  const { planId, userId, now, againAt = dayText(now) } = importing;
  const { log } = healthKinds[kind];
  // The service makes it once for each key, also when it was deleted since.
  const keyOf = (what: string) => ['item', userId, planId, what, againAt].join('-');
  if (log.kind === 'measurement' || log.kind === 'pressure') return addMeasurement(tap, kind, importing);
  const add = (tracker: Moves, type_name: string, key: string) => {
    const isIt = (one: PlanItem) => !isPutAway(one) && readsAs(one.type_name, type_name);
    if ((itemsOf(tap, tracker, planId) as PlanItem[]).some(isIt)) return;
    const icon = importing.iconOf(tracker, type_name);
    addItems(tap, tracker, [{ stack_id: planId, from_log: 1, type_name, ...icon }], now, key);
  };
  if (log.kind === 'workout') for (const name of workouts) add('activity', name, keyOf(name));
  else if (log.kind === 'fluid') add('fluid', water, keyOf(kind));
  else if ('name' in log) add(log.kind, log.name, keyOf(kind));
}

type Moves = 'activity' | 'therapy' | 'fluid';

const water = 'backend_water';

// ---------------------------------------------------------------- a day's total

/** How a log holds what adds up to a day's total. */
interface Counted<Entry extends FromSource> {
  kind: 'activity' | 'fluid';
  list: 'exercise_data' | 'fluids_data';
  isIt(entry: Entry): boolean;
  /** In the unit of the total. */
  amountOf(entry: Entry): number;
  /** How much of an entry that the person has made is in the source's total, too. */
  countedTwice(entry: Entry): number;
  withAmount(amount: number): Partial<Entry>;
}

function countedAs(kind: HealthKind): Counted<any> {
  const { log } = healthKinds[kind];
  if (log.kind !== 'activity')
    return {
      kind: 'fluid',
      list: 'fluids_data',
      isIt: isWater,
      amountOf: (drink: FluidLogItem) => waterIn([drink]),
      // Nobody tells the phone of a glass that is logged here. The check-in may have taken some of its water from there.
      countedTwice: ({ logged_as }: FluidLogItem) => Number(logged_as ?? 0),
      withAmount: (dose_quant): Partial<FluidLogItem> => ({ name: water, dose_quant, dose_unit: 'ml' }),
    };
  const { name: exercise, unit = '' } = log;
  // People log kilometres or miles, the phone counts metres.
  const perUnit: Record<string, number> = unit === 'm' ? metres : { [unit]: 1 };
  const amountOf = ({ quantity, distance_unit }: ActivityLogItem) =>
    Math.round(doseAmount(quantity) * (own(perUnit, distance_unit ?? '') ?? 0));
  return {
    kind: 'activity',
    list: 'exercise_data',
    isIt: (one: ActivityLogItem) =>
      readsAs(one.exercise, exercise) && own(perUnit, one.distance_unit ?? '') !== undefined,
    amountOf,
    // Whoever walks carries the phone or the watch.
    countedTwice: amountOf,
    withAmount: (quantity): Partial<ActivityLogItem> => ({ exercise, quantity, distance_unit: unit }),
  };
}

const countedIn = (log: LogEntry, { list, isIt }: Counted<any>): FromSource[] =>
  ((log[list] ?? []) as FromSource[]).filter(isIt);

const sumOf = (entries: readonly object[], { countedTwice }: Counted<any>): number =>
  entries.reduce((sum: number, entry) => sum + countedTwice(entry), 0);

/** What the source tells of the day as workouts, each once, without those that the person has logged as well. */
function inWorkouts(
  day: string,
  told: readonly ReadExercise[],
  byHand: readonly LogEntry[],
  counted: Counted<any>,
): number {
  const each = told
    .filter((one) => dayOf(one.time) === day)
    .map((one) => ({ one, same: toldOfSame(one, told) }))
    .filter(({ one, same }) => same[0] === one && !isLogged(same, 'activity', byHand, told))
    .map(({ one, same }) => ({ exercise: one.exercise, ...wayOf(same) }));
  return sumOf(each.filter(counted.isIt), counted);
}

/**
 * What is left of a day's total without what the journal has of it besides. A workout is in the total as the source tells
 * it, be it that the person has corrected or deleted it here. One that came in from another phone may be in it as well.
 */
function leftOfTotal(
  tap: Tap,
  day: string,
  total: number,
  counted: Counted<any>,
  { known, workouts = [] }: { known?: LogEntry; workouts?: readonly ReadExercise[] },
): number {
  const others = ownLogsOn(tap, day).filter((log) => log.log_id !== known?.log_id);
  const isWorkout = (log: LogEntry) => isOfKind(log, { kind: 'workouts' });
  const byHand = others.filter((log) => !isWorkout(log));
  const [entered, cameIn] = [byHand, others.filter(isWorkout)].map((logs) =>
    sumOf(
      logs.flatMap((log) => countedIn(log, counted)),
      counted,
    ),
  );
  const told = inWorkouts(day, workouts, byHand, counted);
  return Math.max(0, Math.round(total - entered - Math.max(cameIn, told)));
}

function takeTotal(
  tap: Tap,
  { kind, day, total }: { kind: HealthKind; day: string; total: number },
  known: LogEntry | undefined,
  name: ReadingName,
  { planId, now, isFirst, toldBefore, workouts, iconOf }: Importing,
): void {
  const counted = countedAs(kind);
  const { kind: tracker, withAmount } = counted;
  const own = known && countedIn(known, counted)[0];
  if (known && own?.logged_as === undefined) return;
  // Where two phones have counted, the one that was carried more is right. Water is typed, and may be put right there.
  const isPutRight = tracker === 'fluid' && own?.source_total === toldBefore?.[day];
  const source_total = isPutRight ? total : Math.max(total, own?.source_total ?? 0);
  const amount = leftOfTotal(tap, day, source_total, counted, { known, workouts });
  const time = `${day} 00:00:00`;
  if (known && own) {
    // Another source has counted otherwise, but nothing came.
    const hasCome = !(isFirst && day < dayText(now));
    return changeTotal(tap, counted, known, { source_total, amount, hasCome });
  }
  if (amount === 0) return;
  const icon = tracker === 'activity' ? iconOf(tracker, withAmount(0).exercise) : {};
  const entry = {
    ...logKindOf(tracker).empty(time),
    ...icon,
    ...withAmount(amount),
    source_total,
    logged_as: String(amount),
  };
  addFilledLog(tap, { planId, time }, (log) => logKindOf(tracker).add(log, entry), now, name);
}

/**
 * A correction stays: only what came since is added to it, and what was logged by hand since comes off. A source that was
 * put right as well says no more than the person has said.
 */
function changeTotal(
  tap: Tap,
  counted: Counted<any>,
  known: LogEntry,
  { source_total, amount, hasCome = true }: { source_total: number; amount: number; hasCome?: boolean },
): void {
  const [own] = countedIn(known, counted);
  const { list, amountOf, withAmount } = counted;
  const logged_as = String(amount);
  if (own.logged_as === logged_as && own.source_total === source_total) return;
  const isPutRight = source_total < own.source_total!;
  const came = hasCome && !isPutRight ? amount - Number(own.logged_as) : 0;
  const isCorrected = amountOf(own) !== Number(own.logged_as);
  const corrected = isCorrected ? Math.max(0, amountOf(own) + came) : amount;
  const next = { ...own, ...withAmount(corrected), source_total, logged_as };
  const entries = ((known[list] ?? []) as FromSource[]).map((one) => (one === own ? next : one));
  changeLogIn(tap, known.log_id, (log) => ({ ...log, [list]: entries }));
}

/**
 * What somebody has just logged of a day may be in its totals as well, such as the steps that the check-in had filled in.
 * The next import would find it, too, but until then it would count twice. What there is more, only that import knows.
 */
export function countTotalsAnew(tap: Tap, day: string): void {
  const totals = healthKindNames.filter((kind) => healthKinds[kind].perLog === 'total of the day');
  for (const known of [...tap.logs.on(day)]) {
    const kind = totals.find((one) => isOfKind(known, { kind: one }));
    if (!kind) continue;
    const counted = countedAs(kind);
    const { source_total, logged_as } = countedIn(known, counted)[0] ?? {};
    if (source_total === undefined || logged_as === undefined) continue;
    const left = leftOfTotal(tap, day, source_total, counted, { known });
    const amount = Math.min(left, Number(logged_as));
    changeTotal(tap, counted, known, { source_total, amount });
  }
}

// ---------------------------------------------------------------- workouts and mindful minutes

const allOf = (exercise: string, told: readonly ReadLog[]): ReadExercise[] =>
  told.filter((one): one is ReadExercise => 'exercise' in one && readsAs(one.exercise, exercise));

/** All that the source tells of what somebody did then, the earliest first. */
function toldOfSame(read: ReadExercise, told: readonly ReadLog[]): ReadExercise[] {
  const alike = allOf(read.exercise, told).sort(byTime);
  let same: ReadExercise[] = [];
  let end = '';
  for (const one of alike) {
    const goesOn =
      same.length > 0 && isAtSameTime({ start: same[0].time, end }, { start: one.time, end: one.end });
    if (!goesOn && same.includes(read)) break;
    same = goesOn ? [...same, one] : [one];
    end = goesOn && end > one.end ? end : one.end;
  }
  return same;
}

const most = (same: readonly ReadExercise[], field: 'distance' | 'calories'): number =>
  Math.max(...same.map((one) => one[field]));

/** How far it was, as the device says that has seen most of it. */
function wayOf(same: readonly ReadExercise[]): Partial<ActivityLogItem> {
  const distance = most(same, 'distance');
  return distance > 0 ? { quantity: Math.round(distance), distance_unit: 'm' } : {};
}

const endOf = (same: readonly ReadExercise[]): string =>
  same
    .map((one) => one.end)
    .sort()
    .at(-1)!;

const asOne = (same: readonly ReadExercise[]): ToldExercise => ({
  start: same[0].time,
  end: endOf(same),
  ...wayOf(same),
});

/** Whether these logs have it, be it that somebody has entered or ticked it. */
function isLogged(
  same: readonly ReadExercise[],
  tracker: 'activity' | 'therapy',
  logs: readonly LogEntry[],
  told: readonly ReadLog[],
): boolean {
  const { name, entriesIn } = logKindOf(tracker);
  const [{ exercise }] = same;
  const alike = allOf(exercise, told).map((one) => asOne([one]));
  const isIt = (one: ActivityLogItem | TherapyLogItem) =>
    readsAs(name(one as never), exercise) && tellsOf(one, asOne(same), alike);
  return logs.some((log) => (entriesIn(log) as (ActivityLogItem | TherapyLogItem)[]).some(isIt));
}

function takeExercise(tap: Tap, read: ReadExercise, importing: Importing): void {
  const { kind, time, exercise } = read;
  const same = toldOfSame(read, importing.told);
  // They are taken together.
  if (same[0] !== read) return;
  const tracker = kind === 'mindfulness' ? 'therapy' : 'activity';
  const row = logKindOf(tracker);
  const known = same.flatMap((one) => logOfReading(tap, one, namesOf(one, importing)) ?? []);
  if (known.length > 0) return leaveOneOf(tap, tracker, known, same);

  if (isLogged(same, tracker, logsNear(tap, read), importing.told)) return;
  const calories = most(same, 'calories');
  const entry = {
    ...row.empty(time),
    ...beginAndEnd(time, endOf(same)),
    ...importing.iconOf(tracker, exercise),
    ...(tracker === 'therapy' ? { therapy: exercise } : { exercise }),
    ...wayOf(same),
    ...(calories > 0 && { calories: String(Math.round(calories)) }),
  };
  const { planId, now } = importing;
  const [name] = namesOf(read, importing);
  addFilledLog(tap, { planId, time }, (log) => row.add(log, entry as never), now, name);
}

/** Two phones, unaware of each other, may each have logged what another device had seen. What somebody has changed stays. */
function leaveOneOf(
  tap: Tap,
  tracker: 'activity' | 'therapy',
  known: readonly LogEntry[],
  same: readonly ReadExercise[],
): void {
  const row = logKindOf(tracker);
  const isAsTold = (log: LogEntry) =>
    (row.entriesIn(log) as ActivityLogItem[]).every(
      ({ start_time, end_time, notes, sets }) =>
        !notes &&
        !sets?.length &&
        same.some(({ time }) => time === start_time) &&
        same.some(({ end }) => end === end_time),
    );
  const logs = [...new Set(known)].filter((log) => row.entriesIn(log).length > 0);
  const [, ...doubles] = logs.sort(
    (one, other) =>
      Number(isAsTold(one)) - Number(isAsTold(other)) || one.cache_log_id! - other.cache_log_id!,
  );
  for (const { log_id } of doubles.filter(isAsTold)) removeEntries(tap, log_id, tracker, () => true);
}
