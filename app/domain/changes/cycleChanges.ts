import {
  cycleOn,
  cycleSettings,
  isSamePeriod,
  lengthsOf,
  pregnantFrom,
  putsRight,
  recordedCycles,
  shortestCycle,
} from '../logs/cycles';
import type { IndexedLogs } from '../logs/logIndex';
import { dayIn, daysBetween, dayText, isDayBefore } from '../basics/dates';
import { firstDayOfPeriod, hasFlow } from '../logKinds/cycle';
import { isLater } from './doubleTicks';
import { addLog, changeLogIn, removeEntries } from './logChanges';
import { addItems, editItem, removeItem } from './itemChanges';
import { itemsOf } from '../planItems/itemViews';
import type { Tap } from './tap';
import type { CycleRecord, CycleSettingsRecord, Id, LogEntry } from '../records/records';
import { cycleReminderKinds, type CycleReminderKind } from '../reminders/cycleReminders';
import { sameId } from '../basics/same';
import { saveCyclePath } from '../writeRules/journalWrites';

const firstDaysOn = (tap: Tap, planId: Id, day: string): LogEntry[] =>
  tap.logs
    .on(day)
    .filter(({ stack_id, cycle_data }) => sameId(stack_id, planId) && dayIn(cycle_data?.start_date) === day);

/** Logs the first day of a period, with the lengths of its cycle, unless the plan has it. All are logged here. */
function logFirstDay(
  tap: Tap,
  settings: CycleSettingsRecord,
  now: Date,
  others: Partial<CycleRecord> = {},
): void {
  const { stack_id, track = 0 } = settings;
  const start_date = dayIn(settings.start_date)!;
  if (firstDaysOn(tap, stack_id, start_date).length > 0) return;
  const entry = { stack_id, ...lengthsOf(settings), track, start_date, notes: firstDayOfPeriod, ...others };
  addLog(tap, { kind: 'cycle', entry, planId: stack_id }, now);
}

function removeFirstDays(tap: Tap, planId: Id, day: string): void {
  for (const { log_id } of firstDaysOn(tap, planId, day)) removeEntries(tap, log_id, 'cycle', () => true);
}

/** Whether the plan expects a period to begin on that day. */
function isExpectedOn(day: string, settings: CycleSettingsRecord | undefined): boolean {
  const start = dayIn(settings?.start_date);
  return start !== undefined && day > start && daysBetween(start, day) % lengthsOf(settings).cycle === 0;
}

/**
 * The plan doesn't expect this first day any more: it goes. With flow on it, a period has come, though: it stays, and counts as
 * if it had been named once a later one is.
 */
function settleExpected(tap: Tap, { log_id, stack_id, cycle_data }: LogEntry, start = ''): void {
  const day = dayIn(cycle_data?.start_date)!;
  const hasCome = tap.logs.on(day).some((log) => sameId(log.stack_id, stack_id) && hasFlow(log));
  if (!start || !hasCome || isSamePeriod(day, start)) return removeEntries(tap, log_id, 'cycle', () => true);
  const { is_expected: isMarked, ...named } = cycle_data!;
  if (isMarked && day < start) changeLogIn(tap, log_id, (log) => ({ ...log, cycle_data: named }));
}

/**
 * Takes out the first days that were only expected, as far as the plan doesn't expect them any more: somebody has named
 * one since the plan was as `before`, or changed the lengths.
 */
function takeOutExpected(tap: Tap, before: CycleSettingsRecord, settings?: CycleSettingsRecord): void {
  const start = dayIn(before.start_date);
  // The app once logged them like any other. The settings tell which.
  const noted = dayIn(before.current_start_date) ?? '';
  const isGone = ({ stack_id, cycle_data }: LogEntry): boolean => {
    const day = dayIn(cycle_data?.start_date);
    if (!day || !sameId(stack_id, before.stack_id)) return false;
    const isExpected = cycle_data?.is_expected || (day <= noted && isExpectedOn(day, before));
    return Boolean(isExpected) && !isExpectedOn(day, settings);
  };
  const later = start ? tap.logs.days().filter((day) => day > start) : [];
  for (const log of later.flatMap((day) => tap.logs.on(day)).filter(isGone))
    settleExpected(tap, log, dayIn(settings?.start_date));
}

/** Saves what a plan knows of the cycle. A first day that it didn't know is logged, in place of one that it corrects. */
export function saveCycleSettings(tap: Tap, changed: CycleSettingsRecord, now: Date): void {
  const settings = { ...changed, stack_id: tap.currentId(changed.stack_id) };
  const before = cycleSettings(tap, settings.stack_id);
  if (before && isSameCycle(before, settings)) return tap.write({ path: saveCyclePath, data: settings });
  if (before) takeOutExpected(tap, before, settings);
  const [former, start] = [dayIn(before?.start_date), dayIn(settings.start_date)];
  if (former !== start) {
    logFirstDay(tap, settings, now);
    if (former && start && putsRight(start, former)) removeFirstDays(tap, settings.stack_id, former);
  }
  tap.write({ path: saveCyclePath, data: { ...settings, current_start_date: null } });
}

/** Whether both expect the same first days. */
const isSameCycle = (one: CycleSettingsRecord, other: CycleSettingsRecord): boolean =>
  dayIn(one.start_date) === dayIn(other.start_date) && lengthsOf(one).cycle === lengthsOf(other).cycle;

/** As if nobody had ever said anything of a cycle. */
const unknownCycle = {
  start_date: null,
  current_start_date: null,
  cycle: 0,
  period: 0,
  luteal: 0,
  track: 0,
} as const;

/**
 * A first day was deleted. A plan that went by it goes by the one before. Nothing is expected in the place of the deleted
 * one. `logs` are those of the journal.
 */
export function forgetFirstDay(tap: Tap, planId: Id, day: string, logs: IndexedLogs, now: Date): void {
  const settings = cycleSettings(tap, planId);
  if (!settings || dayIn(settings.start_date) !== day || firstDaysOn(tap, planId, day).length > 0) return;
  const left = recordedCycles(logs, { stack_id: settings.stack_id })
    .map(({ start_date }) => start_date)
    .findLast((one) => one < day);
  const next = { ...settings, start_date: left };
  takeOutExpected(tap, settings, next);
  const noted = cycleOn(dayText(now), next)?.cycle_start_date;
  const data = left
    ? { ...next, current_start_date: noted }
    : { ...unknownCycle, stack_id: settings.stack_id };
  tap.write({ path: saveCyclePath, data });
}

/**
 * Two phones logged first days, neither knowing of the other. The same day stays once, one that was only expected gives
 * way to the one that was named elsewhere, and of two that were named the one stays by which the plan goes. `arrived`
 * are the logs that it hears of for the first time, `known` the settings that it had until then.
 */
export function settleFirstDays(
  tap: Tap,
  arrived: readonly LogEntry[],
  known: readonly CycleSettingsRecord[],
): void {
  for (const before of known) {
    const settings = cycleSettings(tap, before.stack_id);
    // Of those that both know, the other phone has taken out what it must.
    const marked = { ...before, current_start_date: null };
    if (settings && !isSameCycle(before, settings)) takeOutExpected(tap, marked, settings);
  }
  for (const { log_id } of arrived) {
    const log = tap.logs.find(log_id);
    const day = dayIn(log?.cycle_data?.start_date);
    if (!log || !day) continue;
    const settings = cycleSettings(tap, log.stack_id);
    const start = dayIn(settings?.start_date);
    const isKept = known.some((one) => sameId(one.stack_id, log.stack_id) && dayIn(one.start_date) === start);
    const isNear = start !== undefined && day !== start && Math.abs(daysBetween(start, day)) < shortestCycle;
    const isOutdated = log.cycle_data!.is_expected && settings && !isExpectedOn(day, settings);
    if (isKept && isNear) {
      removeEntries(tap, log_id, 'cycle', () => true);
      continue;
    }
    if (isOutdated) {
      settleExpected(tap, log, start);
      continue;
    }
    const [, ...doubles] = firstDaysOn(tap, log.stack_id, day).sort(
      (one, other) => expected(one) - expected(other) || (isLater(one, other) ? 1 : -1),
    );
    for (const double of doubles) removeEntries(tap, double.log_id, 'cycle', () => true);
  }
}

const expected = ({ cycle_data }: LogEntry): number => cycle_data?.is_expected ?? 0;

/**
 * Adds an earlier period, in place of one within a week, which it corrects. Later than the one that the plan goes by, or in its
 * place, it is the last one.
 */
export function addPeriod(tap: Tap, period: CycleSettingsRecord, now: Date): void {
  const stack_id = tap.currentId(period.stack_id);
  const known = cycleSettings(tap, stack_id);
  const added = { ...period, stack_id, track: known?.track ?? 0 };
  const start = dayIn(added.start_date)!;
  const last = dayIn(known?.start_date);
  if (!last || start > last || isSamePeriod(last, start)) return saveCycleSettings(tap, added, now);
  for (const day of tap.logs.days().filter((one) => isSamePeriod(one, start)))
    removeFirstDays(tap, stack_id, day);
  logFirstDay(tap, added, now);
}

/** Logs the first day of the current cycle when it was only expected, once. */
export function logExpectedStart(tap: Tap, planId: Id, now: Date): void {
  const settings = cycleSettings(tap, tap.currentId(planId));
  const today = dayText(now);
  const current = cycleOn(today, settings)?.cycle_start_date;
  if (!settings || !current || !isExpectedOn(current, settings)) return;
  if (!isDayBefore(today, pregnantFrom(tap, settings))) return;
  if ((dayIn(settings.current_start_date) ?? '') >= current) return;
  logFirstDay(tap, { ...settings, start_date: current }, now, { is_expected: 1 });
  tap.write({ path: saveCyclePath, data: { ...settings, current_start_date: current } });
}

// ---------------------------------------------------------------- reminders

/** The time of day of each of the plan's cycle reminders, "HH:mm". */
export type CycleTimes = Partial<Record<CycleReminderKind, string>>;

export function cycleTimes(records: Pick<Tap, 'get' | 'keys'>, planId: Id): CycleTimes {
  const times: CycleTimes = {};
  for (const { type_name, tracker_plan_frequency: rows } of itemsOf(records, 'cycle', planId)) {
    const time = rows?.[0]?.plan_time;
    if (time) times[type_name as CycleReminderKind] ??= time.slice(0, 5);
  }
  return times;
}

/** Brings the plan's cycle reminders to these times; one without a time goes. What stays the same is not sent. */
export function saveCycleTimes(tap: Tap, sentPlanId: Id, times: CycleTimes, now: Date): void {
  const stack_id = tap.currentId(sentPlanId);
  const before = cycleTimes(tap, stack_id);
  const items = itemsOf(tap, 'cycle', stack_id);
  cycleReminderKinds.forEach((type_name, place) => {
    const time = times[type_name];
    if (time === before[type_name]) return;
    const known = items.filter((item) => item.type_name === type_name);
    if (!time) return known.forEach((item) => removeItem(tap, 'cycle', item));
    // It keeps its number, which logs may name.
    const tracker_plan_frequency = [{ ...known[0]?.tracker_plan_frequency?.[0], plan_time: time }];
    if (known[0]) editItem(tap, 'cycle', { id: known[0].id, tracker_plan_frequency });
    else addItems(tap, 'cycle', [{ stack_id, type_name, type_id: place + 1, tracker_plan_frequency }], now);
  });
}
