import { byTime, dayOf, dayText } from '../basics/dates';
import { isSameEvent } from '../basics/entrySpan';
import { parseAmount } from '../basics/doses';
import { hasSameMeaning } from '../catalogues/displayName';
import { healthKindNames, healthKinds, type HealthKind } from '../catalogues/healthKinds';
import { logKindOf } from '../logKinds';
import { lookUp } from '../basics/lookUp';
import { isWater } from '../logKinds/fluid';
import { isSameExercise, type RecordedExercise } from '../logKinds/sameExercise';
import { metresPerUnit } from '../logKinds/distances';
import { createExerciseTimes } from '../logKinds/descriptionParts';
import { sumWater } from '../logs/water';
import { itemsOf } from '../planItems/itemViews';
import { isArchived } from '../planItems/listedItems';
import type {
  ActivityLogItem,
  FluidLogItem,
  FromSource,
  LogEntry,
  PlanItem,
  TherapyLogItem,
} from '../records/records';
import { addItems } from './itemChanges';
import { createLog, updateLog, removeEntries, type ReadingIdentity } from './logChanges';
import { addMeasurement, importAverage, importMeasurement } from './measuredReadings';
import { importNight } from './nightReadings';
import {
  isImportedAs,
  findLogOfReading,
  findNearbyLogs,
  findIdentities,
  findUserLogsOn,
  type ImportContext,
  type ExerciseReading,
  type HealthReading,
} from './readings';
import type { Transaction } from './transaction';

/**
 * Adds a reading of a health source to the journal, or updates its log. Safe to repeat: only what is new at
 * the source changes a log, and what the user has corrected or deleted stays so.
 */
export function importReading(tx: Transaction, reading: HealthReading, context: ImportContext): void {
  if ('night' in reading) return importNight(tx, reading, context);
  if ('value' in reading) return importMeasurement(tx, reading, context);
  if ('exercise' in reading) return importExercise(tx, reading, context);
  const identities = findIdentities(reading, context);
  const target = [findLogOfReading(tx, reading, identities), identities[0], context] as const;
  if ('total' in reading) importTotal(tx, reading, ...target);
  else importAverage(tx, reading, ...target);
}

/**
 * Adds the plan items that a health kind needs, and an activity for each of the chosen `workouts`, which are
 * names. Items that the plan already has stay unchanged; archived ones count as missing.
 */
export function addImportedItems(
  tx: Transaction,
  kind: HealthKind,
  context: ImportContext,
  workouts: readonly string[] = [],
): void {
  const { planId, userId, now, againAt = dayText(now) } = context;
  const { log } = healthKinds[kind];
  // Idempotency key: the service creates one item for each key, even if the item was deleted since.
  const keyOf = (what: string) => ['item', userId, planId, what, againAt].join('-');
  if (log.kind === 'measurement' || log.kind === 'pressure') return addMeasurement(tx, kind, context);
  const addItemIfMissing = (tracker: ImportedTracker, type_name: string, idempotencyKey: string) => {
    const isSameActiveItem = (item: PlanItem) =>
      !isArchived(item) && hasSameMeaning(item.type_name, type_name);
    if ((itemsOf(tx, tracker, planId) as PlanItem[]).some(isSameActiveItem)) return;
    const icon = context.iconOf(tracker, type_name);
    addItems(tx, tracker, [{ stack_id: planId, from_log: 1, type_name, ...icon }], now, idempotencyKey);
  };
  if (log.kind === 'workout') for (const name of workouts) addItemIfMissing('activity', name, keyOf(name));
  else if (log.kind === 'fluid') addItemIfMissing('fluid', water, keyOf(kind));
  else if ('name' in log) addItemIfMissing(log.kind, log.name, keyOf(kind));
}

type ImportedTracker = 'activity' | 'therapy' | 'fluid';

const water = 'backend_water';

// ---------------------------------------------------------------- a day's total

/** How a kind's daily total is logged and compared. */
interface TotalRules<Entry extends FromSource> {
  kind: 'activity' | 'fluid';
  list: 'exercise_data' | 'fluids_data';
  isCounted(entry: Entry): boolean;
  /** Returns the amount in the unit of the total. */
  amountOf(entry: Entry): number;
  /** Returns how much of a manual entry the source's total contains as well. */
  countedTwice(entry: Entry): number;
  withAmount(amount: number): Partial<Entry>;
}

/**
 * Returns the rules for the daily total of an activity, such as steps. For all other kinds, returns those
 * for water.
 */
function getTotalRules(kind: HealthKind): TotalRules<any> {
  const { log } = healthKinds[kind];
  if (log.kind !== 'activity')
    return {
      kind: 'fluid',
      list: 'fluids_data',
      isCounted: isWater,
      amountOf: (drink: FluidLogItem) => sumWater([drink]),
      // The source doesn't know a glass that is logged in the app. Only an amount that the check-in has
      // filled in from the source counts twice.
      countedTwice: ({ logged_as }: FluidLogItem) => Number(logged_as ?? 0),
      withAmount: (dose_quant): Partial<FluidLogItem> => ({ name: water, dose_quant, dose_unit: 'ml' }),
    };
  const { name: exercise, unit = '' } = log;
  // The user logs kilometres or miles, the phone counts metres.
  const perUnit: Record<string, number> = unit === 'm' ? metresPerUnit : { [unit]: 1 };
  /** Returns the amount in the unit of the total; 0 if it can't be converted. */
  const amountOf = ({ quantity, distance_unit }: ActivityLogItem) =>
    Math.round(parseAmount(quantity) * (lookUp(perUnit, distance_unit ?? '') ?? 0));
  return {
    kind: 'activity',
    list: 'exercise_data',
    isCounted: (entry: ActivityLogItem) =>
      hasSameMeaning(entry.exercise, exercise) && lookUp(perUnit, entry.distance_unit ?? '') !== undefined,
    amountOf,
    // The phone or watch counts a walk that the user also logs.
    countedTwice: amountOf,
    withAmount: (quantity): Partial<ActivityLogItem> => ({ exercise, quantity, distance_unit: unit }),
  };
}

/** Finds the log's entries that count towards the total: walks for steps, water among drinks. */
const findCountedEntries = (log: LogEntry, { list, isCounted: isMatch }: TotalRules<any>): FromSource[] =>
  ((log[list] ?? []) as FromSource[]).filter(isMatch);

/** Sums how much of the entries the source's total contains as well. */
const sumCountedTwice = (entries: readonly object[], { countedTwice }: TotalRules<any>): number =>
  entries.reduce((sum: number, entry) => sum + countedTwice(entry), 0);

/**
 * Sums what the source's workouts contribute to the day's total, such as the metres of a bike ride. A
 * workout that several devices recorded counts once. Leaves out workouts that are logged by hand as well
 * (`byHand`): `findRemainingTotal` subtracts those entries.
 */
function sumWorkouts(
  day: string,
  readings: readonly ExerciseReading[],
  byHand: readonly LogEntry[],
  rules: TotalRules<any>,
): number {
  const distinctWorkouts = readings
    .filter((reading) => dayOf(reading.time) === day)
    .map((reading) => ({ reading, overlapping: findOverlappingReadings(reading, readings) }))
    .filter(
      ({ reading, overlapping }) =>
        overlapping[0] === reading && !isExerciseLogged(overlapping, 'activity', byHand, readings),
    )
    .map(({ reading, overlapping }) => ({ exercise: reading.exercise, ...getDistance(overlapping) }));
  return sumCountedTwice(distinctWorkouts.filter(rules.isCounted), rules);
}

/** Sums how much of the logs' entries the source's total contains as well. */
const sumCountedTwiceIn = (logs: readonly LogEntry[], rules: TotalRules<any>): number =>
  sumCountedTwice(
    logs.flatMap((log) => findCountedEntries(log, rules)),
    rules,
  );

/**
 * Returns the part of a day's total that no other log contains; never less than 0. `existingLog` is the log of
 * the total itself. Of 10 km at the source, 5 km remain:
 *
 *   10 km   the source's total
 *   -3 km   a walk that the user has logged
 *   -2 km   the source's workouts, even if the user has corrected or deleted their logs. If the logs of
 *           imported workouts contain more, as another phone has imported some, that is subtracted instead.
 */
function findRemainingTotal(
  tx: Transaction,
  day: string,
  total: number,
  rules: TotalRules<any>,
  {
    existingLog,
    workoutReadings = [],
  }: { existingLog?: LogEntry; workoutReadings?: readonly ExerciseReading[] },
): number {
  const others = findUserLogsOn(tx, day).filter((log) => log.log_id !== existingLog?.log_id);
  const isImportedWorkout = (log: LogEntry) => isImportedAs(log, { kind: 'workouts' });
  const byHand = others.filter((log) => !isImportedWorkout(log));
  const inWorkouts = Math.max(
    sumCountedTwiceIn(others.filter(isImportedWorkout), rules),
    sumWorkouts(day, workoutReadings, byHand, rules),
  );
  return Math.max(0, Math.round(total - sumCountedTwiceIn(byHand, rules) - inWorkouts));
}

/**
 * Logs a day's total from a health source, or updates its log. Leaves out what other logs already contain,
 * and creates no log if nothing remains. Does nothing if the user has deleted the entry.
 */
function importTotal(
  tx: Transaction,
  { kind, day, total }: { kind: HealthKind; day: string; total: number },
  existingLog: LogEntry | undefined,
  identity: ReadingIdentity,
  { planId, now, isFirstImport, previousTotals, workoutReadings, iconOf }: ImportContext,
): void {
  const rules = getTotalRules(kind);
  const { kind: tracker, withAmount } = rules;
  const importedEntry = existingLog && findCountedEntries(existingLog, rules)[0];
  if (existingLog && importedEntry?.logged_as === undefined) return;
  // If two phones have counted steps, the higher total wins. A total of water can also be lowered at the
  // source, as it is typed there.
  const isCorrectedAtSource = tracker === 'fluid' && importedEntry?.source_total === previousTotals?.[day];
  const source_total = isCorrectedAtSource ? total : Math.max(total, importedEntry?.source_total ?? 0);
  const amount = findRemainingTotal(tx, day, source_total, rules, {
    existingLog,
    workoutReadings,
  });
  const time = `${day} 00:00:00`;
  if (existingLog && importedEntry) {
    // A newly connected source may count differently. For past days, the difference is no new amount.
    const isNewAmount = !(isFirstImport && day < dayText(now));
    return updateTotal(tx, rules, existingLog, { source_total, amount, isNewAmount });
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
  createLog(tx, { planId, time }, (log) => logKindOf(tracker).add(log, entry), now, identity);
}

/**
 * Updates a logged daily total to `amount`, the part of `source_total` that no other log contains. If
 * the user has corrected the entry, adds the difference to the last imported amount instead. Adds
 * nothing if the total was lowered at the source, or if the source only counts differently
 * (`isNewAmount` is false).
 */
function updateTotal(
  tx: Transaction,
  rules: TotalRules<any>,
  existingLog: LogEntry,
  {
    source_total,
    amount,
    isNewAmount = true,
  }: { source_total: number; amount: number; isNewAmount?: boolean },
): void {
  const [entry] = findCountedEntries(existingLog, rules);
  const { list, amountOf, withAmount } = rules;
  const logged_as = String(amount);
  if (entry.logged_as === logged_as && entry.source_total === source_total) return;
  const isCorrectedAtSource = source_total < entry.source_total!;
  const added = isNewAmount && !isCorrectedAtSource ? amount - Number(entry.logged_as) : 0;
  const isCorrected = amountOf(entry) !== Number(entry.logged_as);
  const corrected = isCorrected ? Math.max(0, amountOf(entry) + added) : amount;
  const updated = { ...entry, ...withAmount(corrected), source_total, logged_as };
  const entries = ((existingLog[list] ?? []) as FromSource[]).map((knownEntry) =>
    knownEntry === entry ? updated : knownEntry,
  );
  updateLog(tx, existingLog.log_id, (log) => ({ ...log, [list]: entries }));
}

/**
 * Lowers the day's totals after the user has logged something that they contain, such as steps that the
 * check-in had filled in. Otherwise these would count twice until the next import. Only an import can raise a
 * total.
 */
export function recalculateTotals(tx: Transaction, day: string): void {
  const totals = healthKindNames.filter((kind) => healthKinds[kind].perLog === 'total of the day');
  for (const existingLog of [...tx.logs.on(day)]) {
    const kind = totals.find((total) => isImportedAs(existingLog, { kind: total }));
    if (!kind) continue;
    const rules = getTotalRules(kind);
    const { source_total, logged_as } = findCountedEntries(existingLog, rules)[0] ?? {};
    if (source_total === undefined || logged_as === undefined) continue;
    const remaining = findRemainingTotal(tx, day, source_total, rules, { existingLog });
    const amount = Math.min(remaining, Number(logged_as));
    updateTotal(tx, rules, existingLog, { source_total, amount });
  }
}

// ---------------------------------------------------------------- workouts and mindful minutes

const findReadingsOfExercise = (
  exerciseName: string,
  readings: readonly HealthReading[],
): ExerciseReading[] =>
  readings.filter(
    (reading): reading is ExerciseReading =>
      'exercise' in reading && hasSameMeaning(reading.exercise, exerciseName),
  );

/**
 * Finds the readings of the same exercise that overlap in time, directly or through others, `reading`
 * included, earliest first. Phone and watch may each have recorded it.
 */
function findOverlappingReadings(
  reading: ExerciseReading,
  allReadings: readonly HealthReading[],
): ExerciseReading[] {
  const readings = findReadingsOfExercise(reading.exercise, allReadings).sort(byTime);
  let overlapping: ExerciseReading[] = [];
  let end = '';
  for (const next of readings) {
    const goesOn =
      overlapping.length > 0 &&
      isSameEvent({ start: overlapping[0].time, end }, { start: next.time, end: next.end });
    if (!goesOn && overlapping.includes(reading)) break;
    overlapping = goesOn ? [...overlapping, next] : [next];
    end = goesOn && end > next.end ? end : next.end;
  }
  return overlapping;
}

const findMax = (overlapping: readonly ExerciseReading[], field: 'distance' | 'calories'): number =>
  Math.max(...overlapping.map((reading) => reading[field]));

/**
 * Returns the longest distance that any device has recorded, in metres, as fields of an entry. Without a
 * distance, there are none.
 */
function getDistance(overlapping: readonly ExerciseReading[]): Partial<ActivityLogItem> {
  const distance = findMax(overlapping, 'distance');
  return distance > 0 ? { quantity: Math.round(distance), distance_unit: 'm' } : {};
}

const findLatestEnd = (overlapping: readonly ExerciseReading[]): string =>
  overlapping
    .map((reading) => reading.end)
    .sort()
    .at(-1)!;

/** Returns overlapping readings as one exercise, from the first start to the last end. */
const mergeReadings = (overlapping: readonly ExerciseReading[]): RecordedExercise => ({
  start: overlapping[0].time,
  end: findLatestEnd(overlapping),
  ...getDistance(overlapping),
});

/**
 * True if one of the logs has the exercise of these overlapping readings, entered or ticked off.
 * `readings` are all of the source: a tick stands only for the last exercise before it.
 */
function isExerciseLogged(
  overlapping: readonly ExerciseReading[],
  tracker: 'activity' | 'therapy',
  logs: readonly LogEntry[],
  readings: readonly HealthReading[],
): boolean {
  const { name, entriesIn } = logKindOf(tracker);
  const [{ exercise }] = overlapping;
  const recordedExercises = findReadingsOfExercise(exercise, readings).map((reading) =>
    mergeReadings([reading]),
  );
  const hasSameNameAndTime = (entry: ActivityLogItem | TherapyLogItem) =>
    hasSameMeaning(name(entry as never), exercise) &&
    isSameExercise(entry, mergeReadings(overlapping), recordedExercises);
  return logs.some((log) =>
    (entriesIn(log) as (ActivityLogItem | TherapyLogItem)[]).some(hasSameNameAndTime),
  );
}

/**
 * Logs a workout or mindful minutes, unless they are logged already or the user has deleted them. Never
 * changes an existing log, but removes duplicates from other phones. Overlapping readings become one entry:
 * it is made for the first of them, and the others do nothing.
 */
function importExercise(tx: Transaction, sourceReading: ExerciseReading, context: ImportContext): void {
  const { kind, time, exercise } = sourceReading;
  const overlapping = findOverlappingReadings(sourceReading, context.readings);
  // The first reading imports all that overlap.
  if (overlapping[0] !== sourceReading) return;
  const tracker = kind === 'mindfulness' ? 'therapy' : 'activity';
  const logKind = logKindOf(tracker);
  const known = overlapping.flatMap(
    (reading) => findLogOfReading(tx, reading, findIdentities(reading, context)) ?? [],
  );
  if (known.length > 0) return removeDuplicateExercises(tx, tracker, known, overlapping);

  if (isExerciseLogged(overlapping, tracker, findNearbyLogs(tx, sourceReading), context.readings)) return;
  const calories = findMax(overlapping, 'calories');
  const entry = {
    ...logKind.empty(time),
    ...createExerciseTimes(time, findLatestEnd(overlapping)),
    ...context.iconOf(tracker, exercise),
    ...(tracker === 'therapy' ? { therapy: exercise } : { exercise }),
    ...getDistance(overlapping),
    ...(calories > 0 && { calories: String(Math.round(calories)) }),
  };
  const { planId, now } = context;
  const [identity] = findIdentities(sourceReading, context);
  createLog(tx, { planId, time }, (log) => logKind.add(log, entry as never), now, identity);
}

/**
 * Removes duplicate logs of an exercise that two phones have imported from different devices. Logs that
 * the user has changed all stay. Of the others, one stays, and only if the user has changed none.
 * `existingLogs` are those of the `overlapping` readings.
 */
function removeDuplicateExercises(
  tx: Transaction,
  tracker: 'activity' | 'therapy',
  existingLogs: readonly LogEntry[],
  overlapping: readonly ExerciseReading[],
): void {
  const logKind = logKindOf(tracker);
  /** True if the exercises have the times and the values of readings, and neither notes nor sets. */
  const isUnchangedByUser = (log: LogEntry) =>
    (logKind.entriesIn(log) as ActivityLogItem[]).every(
      ({ start_time, end_time, quantity, calories, notes, sets }) =>
        !notes &&
        !sets?.length &&
        overlapping.some(({ time }) => time === start_time) &&
        overlapping.some(({ end }) => end === end_time) &&
        overlapping.some(({ distance }) => Math.round(distance) === parseAmount(quantity)) &&
        overlapping.some((reading) => Math.round(reading.calories) === parseAmount(calories)),
    );
  const logs = [...new Set(existingLogs)].filter((log) => logKind.entriesIn(log).length > 0);
  const [, ...duplicates] = logs.sort(
    (a, b) =>
      Number(isUnchangedByUser(a)) - Number(isUnchangedByUser(b)) || a.cache_log_id! - b.cache_log_id!,
  );
  for (const { log_id } of duplicates.filter(isUnchangedByUser))
    removeEntries(tx, log_id, tracker, () => true);
}
