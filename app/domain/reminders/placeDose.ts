// Puts a new or edited dose into the schedule, once `findReplacement` has found what it replaces.
import { addDays, dayText } from '../basics/dates';
import { findSame } from '../basics/same';
import {
  listOverriddenNumbers,
  isStepOrTemporaryOverride,
  isOverrideOf,
  takesOnlySomeDays,
} from '../planItems/overrides';
import { continueFrom } from '../planItems/itemDays';
import { firstDayOf, clockOf, isActiveOn, describeRule } from '../planItems/scheduleRows';
import {
  chooseDoseNumber,
  followsDirectly,
  isStepOfSameDose,
  findNextStep,
  cutAfter,
  ownLastDay,
  findSteps,
  findPreviousSteps,
  mergeDoseNumbers,
  withLastDay,
} from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { withOwnLastDay } from './withOwnLastDay';
import { shiftTaper } from './shiftTaper';
import { keepAlternation, postponeWithOverrides } from './postponeWithOverrides';
import { isPlannedOrCorrected, type DoseChange, type Replacement } from './findReplacement';
import { repeatsDose } from './replacementChoices';

/**
 * Puts the dose into the schedule.
 *
 *   schedule         change                       put there by
 *   7.5 mg on Tue    5 mg: the other days         `addOnRemainingDays`
 *   20 mg            30 mg instead                `replaceDoses`
 *   20 mg            edited: 30 mg from today     `editInPlace`
 *   20 mg            paused until Monday          `editInPlace`
 *   20 mg            one more at noon             appending it, or `addSeparateDose`
 */
export function placeDose(change: DoseChange, replacement: Replacement, now: Date): ReminderTime[] {
  const { original, replaces, yieldsTo } = change;
  const { replaced, times } = replacement;
  const step = withOwnLastDay(change);
  if (yieldsTo?.length) {
    const others = times.filter((time) => time !== original);
    return addOnRemainingDays(step, yieldsTo, others);
  }
  if (replaced.length > 0) return replaceDoses(change, replacement, dayText(now));
  if (original) return editInPlace({ ...change, original }, times, now);
  return replaces ? [...times, step] : addSeparateDose(step, times);
}

/**
 * Puts the dose in the place of others.
 *
 *   schedule     new dose                 put there by
 *   5 mg         7.5 mg on Tuesdays       `addOverride`
 *   20 mg        40 mg for three days     `addOverride`, with `all_days`
 *   20 mg        30 mg from Monday        `addNextStep`
 */
function replaceDoses(
  change: DoseChange,
  { replaced, times, isTemporary }: Replacement,
  today: string,
): ReminderTime[] {
  const { original } = change;
  // An edited dose keeps its id and number, unless it replaces its own former version: that one has them.
  const edited = original && !findSame(replaced, original) ? original : undefined;
  const { step_of, days_of, all_days, ...unlinked } = withOwnLastDay(change);
  const step = { ...unlinked, id: edited?.id };
  if (leavesOtherDays(change, times)) return addOverride(step, replaced, times, today);
  if (isTemporary) {
    const overridden = findTemporarilyReplaced(replaced, times, original);
    return addOverride({ ...step, all_days: 1 }, overridden, times, today);
  }
  const next = { ...step, step_of: edited && chooseDoseNumber(edited) };
  const planned = findSamePlannedStep(change, next, findSteps(replaced[0], times));
  return planned
    ? addNextStep(withLastDay(next, ownLastDay(planned)), [...replaced, planned], times)
    : addNextStep(next, replaced, times);
}

/**
 * Returns the doses that a temporary one replaces. A new one also replaces their earlier temporary
 * overrides. If such an override is edited (`original`), the others stay as planned.
 */
function findTemporarilyReplaced(
  replaced: readonly ReminderTime[],
  times: readonly ReminderTime[],
  original: ReminderTime | undefined,
): ReminderTime[] {
  const isEarlierOverride = (time: ReminderTime) =>
    time.all_days && replaced.some((other) => isOverrideOf(time, other));
  return times.filter((time) => replaced.includes(time) || (!original?.all_days && isEarlierOverride(time)));
}

/**
 * True if the new dose replaces others on some of their days only, and they stay on the rest: 5 mg
 * daily, 7.5 mg on Tuesdays. False if nothing is taken on the rest (`isOnlyDose`), and for the same
 * amount at the same hour: "20 mg on Tuesdays" replaces 20 mg daily on all days.
 */
export const leavesOtherDays = (change: DoseChange, times: readonly ReminderTime[]): boolean =>
  !change.isOnlyDose &&
  !!change.replaces?.some(
    (time) => takesOnlySomeDays(change.requested, time, times) && !repeatsDose(change, time),
  );

/**
 * Finds the planned step that the new one brings forward: "30 mg from Thursday", while 30 mg are planned
 * for Monday. They become one step. Returns undefined if another step comes first, or if the new one has
 * a last day.
 */
function findSamePlannedStep(change: DoseChange, step: ReminderTime, steps: readonly ReminderTime[]) {
  const next = steps.find((time) => firstDayOf(time) > firstDayOf(step));
  const isSame = next && describeRule(next) === describeRule(step) && repeatsDose(change, next);
  return isSame && ownLastDay(step) === undefined ? next : undefined;
}

/**
 * Adds a dose that replaces no other. If it ends right before another one begins at the same hour, it
 * becomes the first step of that dose: "25 mg until Thursday", entered after "50 mg from Friday".
 */
function addSeparateDose(step: ReminderTime, times: readonly ReminderTime[]): ReminderTime[] {
  // True for a dose at the same hour that begins right after the new one ends, and follows no other yet.
  const canBecomeNextStep = (time: ReminderTime) =>
    clockOf(time) === clockOf(step) &&
    followsDirectly(time, step) &&
    findPreviousSteps(time, times).length === 0;
  const next = times.find(canBecomeNextStep);
  if (!next) return [...times, step];
  const [following] = withDoseNumbers([next]);
  return [
    ...times.map((time) => (time === next ? following : time)),
    { ...step, step_of: following.step_of },
  ];
}

/**
 * Overwrites an edited dose with its new form: 30 mg at once in place of 20 mg, another hour, or other
 * days. Its next steps and overrides move along.
 */
function editInPlace(
  change: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  now: Date,
) {
  const today = dayText(now);
  const resolved = { ...change, requested: keepAlternation(change, times, today) };
  const shifted = shiftTaper(resolved, times, today);
  const next = findNextStep(change.original, times);
  return moveFollowingToHour(
    resolved,
    isPlannedOrCorrected(change, times, today) ? shifted : postponeWithOverrides(resolved, shifted, today),
    next && followsDirectly(next, change.original),
  );
}

/**
 * Moves the overrides that share the old hour to the new one, and the next steps, too, if they follow
 * without a gap (`isFollowed`).
 */
function moveFollowingToHour(
  { original, requested }: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  isFollowed: boolean | undefined,
): ReminderTime[] {
  const isLaterStepOfDose = (time: ReminderTime) =>
    isFollowed && isStepOfSameDose(time, original) && firstDayOf(time) > firstDayOf(requested);
  const movesToNewHour = (time: ReminderTime) =>
    clockOf(time) === clockOf(original) && (isLaterStepOfDose(time) || isOverrideOf(time, original));
  return times.map((time) => (movesToNewHour(time) ? { ...time, dose_time: requested.dose_time } : time));
}

/** Returns the doses with their numbers in `step_of`, to which their steps and overrides refer. */
const withDoseNumbers = (doses: readonly ReminderTime[]): ReminderTime[] =>
  doses.map((time) => ({ ...time, step_of: chooseDoseNumber(time) }));

/**
 * Adds a dose as an override: the replaced doses stay as they are, and leave it its days. A new override
 * begins today at the earliest, and one for some weekdays not before the dose that it replaces.
 */
function addOverride(
  step: ReminderTime,
  replaced: readonly ReminderTime[],
  times: readonly ReminderTime[],
  today: string,
): ReminderTime[] {
  const overridden = withDoseNumbers(replaced);
  const [begin] = replaced.map((time) => firstDayOf(findSteps(time, times)[0])).sort();
  const first = step.all_days || begin < today ? today : begin;
  const begun = !step.id && firstDayOf(step) < first ? continueFrom(step, first) : step;
  return [
    ...times.map((time) => overridden[replaced.indexOf(time)] ?? time),
    { ...begun, days_of: listOverriddenNumbers(overridden) },
  ];
}

/** Adds a dose for the days that `keptDoses` leave free: they become its overrides. */
function addOnRemainingDays(
  step: ReminderTime,
  keptDoses: readonly ReminderTime[],
  times: readonly ReminderTime[],
): ReminderTime[] {
  const [overridden] = withDoseNumbers([step]);
  const isStepOfKeptDose = (time: ReminderTime) => keptDoses.some((other) => isStepOfSameDose(time, other));
  const asOverrideOfNewDose = (time: ReminderTime): ReminderTime => ({
    ...time,
    days_of: [...(time.days_of ?? []), ...listOverriddenNumbers([overridden])],
  });
  return [...times.map((time) => (isStepOfKeptDose(time) ? asOverrideOfNewDose(time) : time)), overridden];
}

/**
 * Adds a dose as the next step of the replaced ones. `setEndDates` then ends them on the day before.
 *
 *   schedule                   next step            result
 *   20 mg                      30 mg from June 1    20 mg until May 31, 30 mg
 *   20 mg from June 3          …                    30 mg
 *   20 mg, 10 mg from June 8   …                    20 mg until May 31, 30 mg until June 7, 10 mg
 *   75 and 88 mcg in turn      88 mcg from June 1   both until May 31, 88 mcg
 */
function addNextStep(
  step: ReminderTime,
  replaced: readonly ReminderTime[],
  times: readonly ReminderTime[],
): ReminderTime[] {
  const isRelatedToReplaced = (time: ReminderTime) =>
    replaced.some((other) => isStepOrTemporaryOverride(time, other));
  const related = times.filter(isRelatedToReplaced);
  const steps = related.filter(({ all_days }) => !all_days);
  const overrides = related.filter(({ all_days }) => all_days);
  const numberedSteps = withDoseNumbers(steps);
  return [
    ...times.filter((time) => !related.includes(time)),
    ...numberedSteps.filter((_, place) => staysBesideNextStep(steps[place], step, replaced)),
    ...endReplacedOverrides(overrides, step, replaced),
    {
      ...step,
      step_of: findNumbersForNextStep(step, numberedSteps, overrides),
      days_of: findOverriddenNumbers(numberedSteps[0], times),
    },
  ];
}

/**
 * True if a step of the replaced doses stays when `next` is added: if it begins earlier, or if it is
 * planned for later and belongs to all replaced doses. A later step of only some of them is removed, as
 * that of a weekend dose.
 */
const staysBesideNextStep = (
  step: ReminderTime,
  next: ReminderTime,
  replaced: readonly ReminderTime[],
): boolean =>
  firstDayOf(step) < firstDayOf(next) ||
  (firstDayOf(step) > firstDayOf(next) &&
    !replaced.includes(step) &&
    replaced.every((other) => isStepOrTemporaryOverride(step, other)));

/**
 * Ends the temporary overrides before the next step begins, if one of them is replaced. If only the dose
 * that they override is replaced, they go on.
 */
function endReplacedOverrides(
  overrides: readonly ReminderTime[],
  next: ReminderTime,
  replaced: readonly ReminderTime[],
): readonly ReminderTime[] {
  const begin = firstDayOf(next);
  if (!replaced.some(({ all_days }) => all_days)) return overrides;
  return overrides.map((time) => (isActiveOn(time, begin) ? cutAfter(addDays(begin, -1), time) : time));
}

/**
 * Returns the `step_of` of a next step: the numbers of the doses that it follows, and its own. If these
 * doses were deleted, their temporary overrides still know the numbers.
 */
function findNumbersForNextStep(
  next: ReminderTime,
  steps: readonly ReminderTime[],
  overrides: readonly ReminderTime[],
): ReminderTime['step_of'] {
  const doses = steps.length > 0 ? steps : overrides.map(({ days_of }) => ({ step_of: days_of }));
  return mergeDoseNumbers(next.step_of ? [...doses, next] : doses);
}

/**
 * Returns the `days_of` for the next step of an override: it overrides the same dose. Returns undefined if
 * that dose was deleted, or if the step is no override.
 */
const findOverriddenNumbers = (
  step: ReminderTime | undefined,
  times: readonly ReminderTime[],
): ReminderTime['days_of'] =>
  step && times.some((time) => isOverrideOf(step, time)) ? step.days_of : undefined;
