// Finds the dose that a new or edited reminder time of a medication replaces. `applyScheduleChange` stores
// the answer in `step_of` and `days_of`, so that nothing has to guess it later from days and hours.
//
//   the user enters                             it replaces
//   a new time                                  what the user chose ("instead of 20 mg, or as well?"), else the dose that ends right before it
//   another dose, from a later day on           the dose that is taken until then
//   another dose, with a last day               the same one, which comes back afterwards unless the user says otherwise
//   the same dose, for longer or on other days  nothing
import { doseOfTime } from '../basics/doseOfTime';
import { addDays, dayText } from '../basics/dates';
import { isSame, sameId } from '../basics/same';
import { firstDayOf } from '../planItems/scheduleRows';
import { findNextStep, ownLastDay, findPreviousSteps } from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { findEndedSteps } from './findEndedSteps';
import { withOwnLastDay } from './withOwnLastDay';
import { isDifferentDose, findCurrentDose, type EditedMedication } from './findCurrentDose';

export interface ScheduleChange extends Partial<EditedMedication> {
  /** The reminder time to change; without it, a new one is added. */
  original?: ReminderTime;
  /** What it becomes; without it, the reminder time is deleted. */
  requested?: ReminderTime;
  /**
   * The doses that a new one replaces, if the user was asked: two, if 75 mcg and 88 mcg are taken in turn.
   * Empty if it is taken as well.
   */
  replaces?: readonly ReminderTime[];
  /**
   * These keep their days, and the new dose comes on the others: 5 mg daily, added after 7.5 mg on
   * Tuesdays.
   */
  yieldsTo?: readonly ReminderTime[];
  /** Nothing is taken on the days between: 10 mg every 2 days, without 20 mg in between. */
  isOnlyDose?: boolean;
  /**
   * The answer to "And then?": true if the replaced dose comes back after the last day, or, when a step is
   * deleted, if the one before it goes on.
   */
  resumesPrevious?: boolean;
  /** Moves only this reminder time. Those at other hours keep their days (see `shiftTaper`). */
  movesAlone?: boolean;
  /**
   * Whether the later steps move along with this one. If it is missing, those after a pause stay (see
   * `shiftTaper`).
   */
  movesFollowing?: boolean;
  /** Postpones the dose without a substitute, even if it has just replaced another one. */
  isPause?: boolean;
}

/**
 * Returns yesterday, or tomorrow for a pause (`isPause`). If a dose began on that day or later, a new
 * first day corrects a mistake: the dose before it goes on until then. If it began earlier, it is being
 * taken, and a new first day means a pause.
 */
export const findFirstCorrectableDay = ({ isPause }: ScheduleChange, today: string): string =>
  addDays(today, isPause ? 1 : -1);

/**
 * True if the edited dose is planned for a later day, or replaced another one yesterday or today: the
 * replaced dose then goes on until the new first day. If the dose is only paused (`isPause`), one that
 * has begun doesn't count.
 */
export function isPlannedOrCorrected(
  change: ScheduleChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  today: string,
): boolean {
  const begin = firstDayOf(change.original);
  const isCorrection =
    begin >= findFirstCorrectableDay(change, today) && findPreviousSteps(change.original, times).length > 0;
  return begin > today || isCorrection;
}

/** Adds or edits a reminder time of a medication. */
export type DoseChange = ScheduleChange & EditedMedication & { requested: ReminderTime };

/**
 * Returns the change with its reminder times as they are in the current list: another phone may have
 * changed them while the user was asked. Deleted ones are dropped from `replaces` and `yieldsTo`, but a
 * deleted `original` stays.
 */
export function refreshChange<One extends ScheduleChange>(
  currentTimes: readonly ReminderTime[],
  change: One,
): One {
  // Finds the time by its id, else one that is equal.
  const findInCurrentTimes = (outdated: ReminderTime) =>
    currentTimes.find((time) => time === outdated || sameId(time.id, outdated.id)) ??
    currentTimes.find((time) => isSame(time, outdated));
  const { original, replaces, yieldsTo } = change;
  return {
    ...change,
    original: original && (findInCurrentTimes(original) ?? original),
    replaces: replaces?.flatMap((time) => findInCurrentTimes(time) ?? []),
    yieldsTo: yieldsTo?.flatMap((time) => findInCurrentTimes(time) ?? []),
  };
}

export interface Replacement {
  /** Empty if the dose is taken as well, or is the same one as before. */
  replaced: readonly ReminderTime[];
  /**
   * The schedule that the dose is put into. It has an edited dose as it is taken until the new form
   * begins, or leaves it out if the new form replaces another dose.
   */
  times: readonly ReminderTime[];
  /** True if the replaced doses come back after its last day. */
  isTemporary: boolean;
}

/** True if a next step is planned for at least one of these doses. */
export const hasNextStep = (doses: readonly ReminderTime[], times: readonly ReminderTime[]): boolean =>
  doses.some((time) => findNextStep(time, times));

/**
 * Returns the doses that a new or edited dose replaces, whether they come back after it, and the
 * schedule to put it into. An edited dose may replace its own former version: "30 mg from Monday"
 * replaces the 20 mg.
 */
export function findReplacement(change: DoseChange, times: readonly ReminderTime[], now: Date): Replacement {
  const { original, requested, replaces, resumesPrevious } = change;
  const others = times.filter((time) => time !== original);
  if (!original) return createReplacement(change, replaces ?? findEndedSteps(requested, others), others);
  // The user was asked: "Take it instead, or as well?"
  if (replaces)
    return replaces.length > 0 ? createReplacement(change, replaces, others) : replaceNothing(times);
  const former = findFormerDose({ ...change, original }, times, now);
  if (former) return replaceFormerDose({ ...change, original }, former, times);
  return resumesPrevious
    ? createReplacement(change, findPreviousSteps(original, times), others)
    : replaceNothing(times);
}

const replaceNothing = (times: readonly ReminderTime[]): Replacement => ({
  replaced: [],
  times,
  isTemporary: false,
});

/**
 * Creates the result of `findReplacement`. The replaced doses come back if the new one has a last day,
 * and if the user has said so, a next step is planned, or one of them is a temporary override.
 */
function createReplacement(
  change: DoseChange,
  replaced: readonly ReminderTime[],
  times: readonly ReminderTime[],
): Replacement {
  const hasLastDay = ownLastDay(withOwnLastDay(change)) !== undefined;
  const comesBack = change.resumesPrevious || hasNextStep(replaced, times);
  // Whatever replaces a temporary override is temporary, too.
  const replacesOverride = replaced.some(({ all_days }) => all_days);
  return { replaced, times, isTemporary: hasLastDay && Boolean(comesBack || replacesOverride) };
}

type EditedDose = DoseChange & { original: ReminderTime };

/**
 * Creates the result of `findReplacement` for an edited dose that replaces its own former version, which
 * takes the place of `original` in the schedule. If both have the same last day, the former one doesn't
 * come back.
 */
function replaceFormerDose(
  change: EditedDose,
  former: ReminderTime,
  times: readonly ReminderTime[],
): Replacement {
  const timesUntilChange = times.map((time) => (time === change.original ? former : time));
  const replacement = createReplacement(change, [former], timesUntilChange);
  // 15 mg in place of a whole step of a taper: the next step follows, and nothing comes back.
  const hasSameLastDay = ownLastDay(former) === ownLastDay(withOwnLastDay(change));
  const isWholeStep = hasSameLastDay && !former.all_days && !change.resumesPrevious;
  return isWholeStep ? { ...replacement, isTemporary: false } : replacement;
}

/**
 * Returns the former version of an edited dose if it is still taken on some days: until the new one
 * begins, or also after it. Returns undefined if the edit applies at once and for good, if it only
 * changes the first or last day, or if it moves a planned dose for good without changing its amount.
 */
function findFormerDose(
  change: EditedDose,
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime | undefined {
  const former = findDoseUntilChange(change, times, now);
  if (!former || !isDifferentDose(former, change, now)) return undefined;
  return isTemporaryChange(change, former, times, now) || beginsLater(change, former, now)
    ? former
    : undefined;
}

/** True if the edit leaves the amount as it is. */
const keepsAmount = ({ original, requested, medication }: EditedDose): boolean =>
  isSame(doseOfTime(original, medication), doseOfTime(requested, medication));

/**
 * Returns what is taken until the edited dose begins: the current dose or, if it was still to begin, the
 * dose as it was planned. Returns undefined for a dose that has begun if only its first or last day
 * changes, or if it isn't saved yet.
 */
function findDoseUntilChange(
  change: EditedDose,
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime | undefined {
  const { original, requested } = change;
  const today = dayText(now);
  const hasBegun = firstDayOf(original) <= today;
  // The user may save "from Monday" first and "2 mg" afterwards. Both are about the dose that is taken
  // until Monday. So are "from Monday" and "every 2 days from Friday", if they are saved together.
  const keepsFirstDay = firstDayOf(original) === firstDayOf(requested);
  const isPostponed =
    (keepsFirstDay || keepsAmount(change)) && findPreviousSteps(original, times).length === 0;
  const postponedSince = keepsFirstDay ? today : addDays(today, 1);
  const since = hasBegun ? findFirstCorrectableDay(change, today) : postponedSince;
  const current = hasBegun || isPostponed ? findCurrentDose(change, now, since) : undefined;
  return current ?? (hasBegun ? undefined : original);
}

/**
 * True if the former dose comes back after the edited one, which must end sooner. It comes back if the
 * user has said so, or if a next step is planned and more has changed than the first or last day.
 */
function isTemporaryChange(
  change: EditedDose,
  former: ReminderTime,
  times: readonly ReminderTime[],
  now: Date,
): boolean {
  const end = ownLastDay(withOwnLastDay(change));
  // A dose that is taken for longer isn't temporary: the next steps move.
  if (end === undefined || end >= (ownLastDay(former) ?? addDays(end, 1))) return false;
  const hasNext = findNextStep(change.original, times) !== undefined;
  return change.resumesPrevious || (hasNext && isDifferentDose(change.original, change, now));
}

/**
 * True if the edited dose begins after today or, if `former` is a planned dose, after the first day of
 * that. False for a planned dose with the same amount: it is only moved.
 */
function beginsLater(change: EditedDose, former: ReminderTime, now: Date): boolean {
  const { original, requested } = change;
  const isPlanned = former === original;
  if (isPlanned && keepsAmount(change)) return false;
  return firstDayOf(requested) > (isPlanned ? firstDayOf(original) : dayText(now));
}
