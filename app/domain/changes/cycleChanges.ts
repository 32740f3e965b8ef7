import {
  predictCycleOn,
  findCycleSettings,
  isSamePeriod,
  getCycleLengths,
  findPregnancyOfPlan,
  correctsFirstDay,
  findRecordedCycles,
  minCycleLength,
} from '../logs/cycles';
import type { IndexedLogs } from '../logs/logIndex';
import { dayIn, daysBetween, dayText, isDayBefore } from '../basics/dates';
import { firstDayOfPeriod, hasFlow } from '../logKinds/cycle';
import { isLaterAnswer } from './duplicateAnswers';
import { addLog, updateLog, removeEntries } from './logChanges';
import { addItems, editItem, removeItem } from './itemChanges';
import { itemsOf } from '../planItems/itemViews';
import type { Transaction } from './transaction';
import type { CycleRecord, CycleSettingsRecord, Id, LogEntry } from '../records/records';
import { cycleReminderKinds, type CycleReminderKind } from '../reminders/cycleReminders';
import { sameId } from '../basics/same';
import { saveCyclePath } from '../writeRules/journalWrites';

/**
 * Finds the plan's logs that have this day as the first one of a period. Two phones may each have made one.
 */
const findFirstDayLogs = (tx: Transaction, planId: Id, day: string): LogEntry[] =>
  tx.logs
    .on(day)
    .filter(({ stack_id, cycle_data }) => sameId(stack_id, planId) && dayIn(cycle_data?.start_date) === day);

/**
 * Logs the first day of a period, `start_date` in the settings, with the lengths of its cycle. Does
 * nothing if the plan already has this first day.
 */
function logFirstDay(
  tx: Transaction,
  settings: CycleSettingsRecord,
  now: Date,
  extraFields: Partial<CycleRecord> = {},
): void {
  const { stack_id, track = 0 } = settings;
  const start_date = dayIn(settings.start_date)!;
  if (findFirstDayLogs(tx, stack_id, start_date).length > 0) return;
  const entry = {
    stack_id,
    ...getCycleLengths(settings),
    track,
    start_date,
    notes: firstDayOfPeriod,
    ...extraFields,
  };
  addLog(tx, { kind: 'cycle', entry, planId: stack_id }, now);
}

/** Removes this first day of a period from the plan's logs. Their other entries stay. */
function removeFirstDayEntries(tx: Transaction, planId: Id, day: string): void {
  for (const { log_id } of findFirstDayLogs(tx, planId, day)) removeEntries(tx, log_id, 'cycle', () => true);
}

/**
 * True if the settings predict that a period starts on this day. False for their first day itself, which the
 * user has entered, and for all days before it. Ignores pregnancies.
 */
function isPeriodStartExpectedOn(day: string, settings: CycleSettingsRecord | undefined): boolean {
  const start = dayIn(settings?.start_date);
  return (
    start !== undefined && day > start && daysBetween(start, day) % getCycleLengths(settings).cycle === 0
  );
}

/**
 * Removes a predicted first day that the settings no longer predict. Keeps it only if a period did start:
 * flow was logged on that day, and `enteredStart`, the first day in the settings, is more than a week away.
 * If the kept day is before `enteredStart`, it then counts as entered by the user. Without `enteredStart`,
 * none is kept.
 */
function resolveOutdatedFirstDay(
  tx: Transaction,
  { log_id, stack_id, cycle_data }: LogEntry,
  enteredStart = '',
): void {
  const day = dayIn(cycle_data?.start_date)!;
  const hasCome = tx.logs.on(day).some((log) => sameId(log.stack_id, stack_id) && hasFlow(log));
  if (!enteredStart || !hasCome || isSamePeriod(day, enteredStart))
    return removeEntries(tx, log_id, 'cycle', () => true);
  const { is_expected: isMarked, ...named } = cycle_data!;
  if (isMarked && day < enteredStart) updateLog(tx, log_id, (log) => ({ ...log, cycle_data: named }));
}

/**
 * Removes the logged first days that the former settings (`before`) predicted and `settings` no longer do,
 * after the user has entered another first day or other lengths. A day on which flow was logged may stay
 * (`resolveOutdatedFirstDay`).
 */
function removeOutdatedFirstDays(
  tx: Transaction,
  before: CycleSettingsRecord,
  settings?: CycleSettingsRecord,
): void {
  const start = dayIn(before.start_date);
  // Earlier versions didn't mark predicted first days (`is_expected`). The settings say up to which day they
  // were logged.
  const lastLoggedStart = dayIn(before.current_start_date) ?? '';
  const hasOutdatedFirstDay = ({ stack_id, cycle_data }: LogEntry): boolean => {
    const day = dayIn(cycle_data?.start_date);
    if (!day || !sameId(stack_id, before.stack_id)) return false;
    const isExpected =
      cycle_data?.is_expected || (day <= lastLoggedStart && isPeriodStartExpectedOn(day, before));
    return Boolean(isExpected) && !isPeriodStartExpectedOn(day, settings);
  };
  const later = start ? tx.logs.days().filter((day) => day > start) : [];
  for (const log of later.flatMap((day) => tx.logs.on(day)).filter(hasOutdatedFirstDay))
    resolveOutdatedFirstDay(tx, log, dayIn(settings?.start_date));
}

/**
 * Saves a plan's cycle settings. If they have another first day, logs it, and removes the former one if the
 * new one corrects it (`correctsFirstDay`). If the first day or the length of the cycle has changed, also
 * removes logged predictions that no longer hold.
 */
export function saveCycleSettings(tx: Transaction, changed: CycleSettingsRecord, now: Date): void {
  const settings = { ...changed, stack_id: tx.currentId(changed.stack_id) };
  const before = findCycleSettings(tx, settings.stack_id);
  if (before && haveSameFirstDays(before, settings)) return tx.write({ path: saveCyclePath, data: settings });
  if (before) removeOutdatedFirstDays(tx, before, settings);
  const [former, start] = [dayIn(before?.start_date), dayIn(settings.start_date)];
  if (former !== start) {
    logFirstDay(tx, settings, now);
    if (former && start && correctsFirstDay(start, former))
      removeFirstDayEntries(tx, settings.stack_id, former);
  }
  tx.write({ path: saveCyclePath, data: { ...settings, current_start_date: null } });
}

/**
 * True if both settings have the same first day and length of the cycle, so that they predict the same days.
 */
const haveSameFirstDays = (a: CycleSettingsRecord, b: CycleSettingsRecord): boolean =>
  dayIn(a.start_date) === dayIn(b.start_date) && getCycleLengths(a).cycle === getCycleLengths(b).cycle;

/** The settings of a plan without a cycle. */
const emptyCycleSettings = {
  start_date: null,
  current_start_date: null,
  cycle: 0,
  period: 0,
  luteal: 0,
  track: 0,
} as const;

/**
 * Updates the cycle settings after their first day was deleted from the logs: the latest earlier one takes
 * its place; without one, the settings are cleared. Also removes logged predictions that no longer hold.
 * Does nothing if the settings have another first day, or if another log of the plan still has this one.
 */
export function fallBackToPreviousPeriod(
  tx: Transaction,
  planId: Id,
  deletedDay: string,
  logs: IndexedLogs,
  now: Date,
): void {
  const settings = findCycleSettings(tx, planId);
  if (
    !settings ||
    dayIn(settings.start_date) !== deletedDay ||
    findFirstDayLogs(tx, planId, deletedDay).length > 0
  )
    return;
  const previousStart = findRecordedCycles(logs, { stack_id: settings.stack_id })
    .map(({ start_date }) => start_date)
    .findLast((start) => start < deletedDay);
  const next = { ...settings, start_date: previousStart };
  removeOutdatedFirstDays(tx, settings, next);
  const currentStart = predictCycleOn(dayText(now), next)?.cycle_start_date;
  const data = previousStart
    ? { ...next, current_start_date: currentStart }
    : { ...emptyCycleSettings, stack_id: settings.stack_id };
  tx.write({ path: saveCyclePath, data });
}

/**
 * Removes a plan's logged predictions that the current settings no longer make, if the settings have changed
 * since `before`.
 */
function removePredictionsOfFormerSettings(tx: Transaction, before: CycleSettingsRecord): void {
  const settings = findCycleSettings(tx, before.stack_id);
  if (!settings || haveSameFirstDays(before, settings)) return;
  // The other phone has already removed outdated first days that both phones knew.
  removeOutdatedFirstDays(tx, { ...before, current_start_date: null }, settings);
}

/** Keeps one log of a plan's first day, an entered one rather than a predicted one. */
function removeDuplicateFirstDays(tx: Transaction, planId: Id, day: string): void {
  const [, ...duplicates] = findFirstDayLogs(tx, planId, day).sort(
    (a, b) => expectedRank(a) - expectedRank(b) || (isLaterAnswer(a, b) ? 1 : -1),
  );
  for (const { log_id } of duplicates) removeEntries(tx, log_id, 'cycle', () => true);
}

/** Merges one first day that has arrived from another phone, as `mergeFirstDays` describes. */
function mergeFirstDay(
  tx: Transaction,
  log: LogEntry,
  day: string,
  settingsBefore: readonly CycleSettingsRecord[],
): void {
  const settings = findCycleSettings(tx, log.stack_id);
  const start = dayIn(settings?.start_date);
  const isStartUnchanged = settingsBefore.some(
    (before) => sameId(before.stack_id, log.stack_id) && dayIn(before.start_date) === start,
  );
  const isNearStart =
    start !== undefined && day !== start && Math.abs(daysBetween(start, day)) < minCycleLength;
  if (isStartUnchanged && isNearStart) return removeEntries(tx, log.log_id, 'cycle', () => true);
  const isOutdated = log.cycle_data!.is_expected && settings && !isPeriodStartExpectedOn(day, settings);
  if (isOutdated) return resolveOutdatedFirstDay(tx, log, start);
  removeDuplicateFirstDays(tx, log.stack_id, day);
}

/**
 * Merges first days of periods that two phones logged independently. `arrived` are the logs that are new on
 * this phone, and `settingsBefore` the cycle settings as they were before. A first day that has arrived:
 *
 *   is less than 15 days from the one in the settings     it is removed, if the settings had theirs before
 *   is a prediction that the settings no longer make      it is removed, unless the period did start
 *                                                         (`resolveOutdatedFirstDay`)
 *   is logged on this phone, too                          one of both is removed
 */
export function mergeFirstDays(
  tx: Transaction,
  arrived: readonly LogEntry[],
  settingsBefore: readonly CycleSettingsRecord[],
): void {
  for (const before of settingsBefore) removePredictionsOfFormerSettings(tx, before);
  for (const { log_id } of arrived) {
    // The log may have been removed by now, as a duplicate of another one.
    const log = tx.logs.find(log_id);
    const day = dayIn(log?.cycle_data?.start_date);
    if (log && day) mergeFirstDay(tx, log, day, settingsBefore);
  }
}

const expectedRank = ({ cycle_data }: LogEntry): number => cycle_data?.is_expected ?? 0;

/**
 * Adds a past period. Replaces those that start within a week of it. If no later one is left, it becomes the
 * current period, as if the user had entered it in the settings (`saveCycleSettings`).
 */
export function addPeriod(tx: Transaction, period: CycleSettingsRecord, now: Date): void {
  const stack_id = tx.currentId(period.stack_id);
  const known = findCycleSettings(tx, stack_id);
  const added = { ...period, stack_id, track: known?.track ?? 0 };
  const start = dayIn(added.start_date)!;
  const last = dayIn(known?.start_date);
  if (!last || start > last || isSamePeriod(last, start)) return saveCycleSettings(tx, added, now);
  for (const day of tx.logs.days().filter((loggedDay) => isSamePeriod(loggedDay, start)))
    removeFirstDayEntries(tx, stack_id, day);
  logFirstDay(tx, added, now);
}

/**
 * Logs the predicted first day of the current cycle, once: if the user deletes it, it stays deleted. Does
 * nothing during a pregnancy, or if the user has entered the first day of this cycle.
 */
export function logExpectedPeriod(tx: Transaction, planId: Id, now: Date): void {
  const settings = findCycleSettings(tx, tx.currentId(planId));
  const today = dayText(now);
  const current = predictCycleOn(today, settings)?.cycle_start_date;
  if (!settings || !current || !isPeriodStartExpectedOn(current, settings)) return;
  if (!isDayBefore(today, findPregnancyOfPlan(tx, settings))) return;
  if ((dayIn(settings.current_start_date) ?? '') >= current) return;
  logFirstDay(tx, { ...settings, start_date: current }, now, { is_expected: 1 });
  tx.write({ path: saveCyclePath, data: { ...settings, current_start_date: current } });
}

// ---------------------------------------------------------------- reminders

/** The time of each cycle reminder of a plan, "HH:mm". */
export type CycleReminderTimes = Partial<Record<CycleReminderKind, string>>;

/** Returns the times of a plan's cycle reminders. Reminders that are off are missing. */
export function getCycleReminderTimes(
  records: Pick<Transaction, 'get' | 'keys'>,
  planId: Id,
): CycleReminderTimes {
  const times: CycleReminderTimes = {};
  for (const { type_name, tracker_plan_frequency: rows } of itemsOf(records, 'cycle', planId)) {
    const time = rows?.[0]?.plan_time;
    if (time) times[type_name as CycleReminderKind] ??= time.slice(0, 5);
  }
  return times;
}

/**
 * Saves the times of a plan's cycle reminders, and removes reminders without a time. Sends only what has
 * changed.
 */
export function saveCycleReminderTimes(
  tx: Transaction,
  planId: Id,
  times: CycleReminderTimes,
  now: Date,
): void {
  const stack_id = tx.currentId(planId);
  const before = getCycleReminderTimes(tx, stack_id);
  const items = itemsOf(tx, 'cycle', stack_id);
  cycleReminderKinds.forEach((type_name, place) => {
    const time = times[type_name];
    if (time === before[type_name]) return;
    const known = items.filter((item) => item.type_name === type_name);
    if (!time) return known.forEach((item) => removeItem(tx, 'cycle', item));
    // Keeps the id of the reminder time: logs may refer to it.
    const tracker_plan_frequency = [{ ...known[0]?.tracker_plan_frequency?.[0], plan_time: time }];
    if (known[0]) editItem(tx, 'cycle', { id: known[0].id, tracker_plan_frequency });
    else addItems(tx, 'cycle', [{ stack_id, type_name, type_id: place + 1, tracker_plan_frequency }], now);
  });
}
