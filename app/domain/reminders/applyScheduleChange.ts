// Applies a change to the reminder times of an item: one of them is added, edited, postponed or deleted.
// `findReplacement` finds the dose that a new one replaces. Here the new one is put in its place, in one of
// two ways:
//
//   for some days, then the old dose again   as an override (`planItems/overrides`): the old dose is stored as it was
//   from then on                             as the next step (`planItems/steps`): the old dose ends on the day before
//
//   schedule                 change                      result
//   1 mg                     2 mg from May 30            1 mg until May 29, 2 mg
//   1 mg, 2 mg from May 30   3 mg, May 24 to 25          1 mg, 3 mg on these days, 2 mg from May 30
//   …                        1 mg until May 25           2 mg from May 26: the next step moves along
//   …                        2 mg from June 6            1 mg until June 5, 2 mg
//   …                        the 2 mg are deleted        1 mg without an end
import { addDays, dayIn, dayText } from '../basics/dates';
import { sameId, findSame } from '../basics/same';
import {
  listOverriddenNumbers,
  findFirstFreeDay,
  isStepOrTemporaryOverride,
  isOverrideOf,
  takesOnlySomeDays,
} from '../planItems/overrides';
import { continueFrom, widenItemDays } from '../planItems/itemDays';
import {
  firstDayOf,
  clockOf,
  hasDaysFrom,
  countsFromFirstDay,
  lastDayOf,
  isActiveOn,
  scheduleKindOf,
  describeRule,
} from '../planItems/scheduleRows';
import {
  chooseDoseNumber,
  endsOnOwnLastDay,
  followsDirectly,
  setEndDates,
  isStepOfSameDose,
  findNextStep,
  cutAfter,
  ownLastDay,
  keepEndedSteps,
  findSteps,
  findPreviousSteps,
  mergeDoseNumbers,
  withLastDay,
} from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { withOwnLastDay } from './withOwnLastDay';
import { shiftTaper } from './shiftTaper';
import { keepAlternation, postponeWithOverrides } from './postponeWithOverrides';
import {
  refreshChange,
  hasNextStep,
  isPlannedOrCorrected,
  findReplacement,
  findFirstCorrectableDay,
  type ScheduleChange,
  type Replacement,
  type DoseChange,
} from './findReplacement';
import { linkToDeletedDose } from './linkToDeletedDose';
import { repeatsDose } from './replacementChoices';
import { findExtendedStep } from './findExtendedStep';
import { isDifferentDose } from './findCurrentDose';

/**
 * Returns the item's reminder times after the change, without saving them. Of a medication, other times
 * may change, too: they end sooner, move along or are removed.
 */
export function applyScheduleChange(
  schedule: readonly ReminderTime[],
  change: ScheduleChange,
  now: Date,
): ReminderTime[] {
  const { medication, requested } = change;
  if (!medication) return replaceTime(schedule, refreshChange(schedule, change));
  // A step that is over stays over, whatever becomes of the next one, unless the user resumes it.
  const times = change.resumesPrevious
    ? schedule
    : keepEndedSteps(schedule, findFirstCorrectableDay(change, dayText(now)));
  const current = { ...refreshChange(times, change), medication };
  if (!requested) return setEndDates([...deleteStep(current, times, now)], medication.end_date);
  const ruleChange = prepareRuleChange({ ...current, requested }, times, dayText(now));
  if (ruleChange) return addOrEditDose(ruleChange.change, ruleChange.times, now);
  const resolved = startAfterKeptDoses({ ...current, requested }, times);
  const step = findExtendedStep(resolved, times);
  return step ? extendStep(step, resolved, times, now) : addOrEditDose(resolved, times, now);
}

/**
 * For a dose that has just replaced another one and gets a new rule, as "on Tuesdays" in place of
 * "daily": returns the times with the replaced dose restored, and the change, which then replaces it
 * only on the new days ("every 2 days" replaces it on all days). "Just" means that the dose is still to
 * begin, or began yesterday or today. Returns undefined for all other changes.
 */
function prepareRuleChange(change: DoseChange, times: readonly ReminderTime[], today: string) {
  const { original, requested, replaces } = change;
  const isCorrection = original && firstDayOf(original) >= findFirstCorrectableDay(change, today);
  if (!isCorrection || replaces || original.days_of || describeRule(original) === describeRule(requested))
    return undefined;
  const before = findPreviousSteps(original, times);
  const others = times.filter((time) => time !== original);
  const restored = setEndDates([...others], change.medication.end_date);
  const all = times.map((time) => restored[others.indexOf(time)] ?? time);
  const overridden = all.filter((_, place) => before.includes(times[place]));
  // "Every 2 days" and "three weeks on, one off" include their breaks: nothing else is taken in them.
  const isOnlyDose = countsFromFirstDay(requested);
  return overridden.length > 0
    ? { change: { ...change, replaces: overridden, isOnlyDose }, times: all }
    : undefined;
}

/**
 * If the new dose is for "the other days" (`yieldsTo`) of doses that are taken daily until their last
 * day, returns it as an ordinary new dose that begins after them: beside "10 mg until Friday", on
 * Saturday. Returns all other changes as they are.
 */
function startAfterKeptDoses(change: DoseChange, times: readonly ReminderTime[]): DoseChange {
  const { requested, yieldsTo = [] } = change;
  const taken = times.filter((time) => yieldsTo.some((other) => isStepOfSameDose(time, other)));
  const firstFreeDay = findFirstFreeDay(firstDayOf(requested), taken);
  const isDailyAndEndsBefore = (time: ReminderTime) =>
    scheduleKindOf(time) === 'Daily' && !hasDaysFrom(time, firstFreeDay!);
  if (!firstFreeDay || taken.length === 0 || !taken.every(isDailyAndEndsBefore)) return change;
  return {
    ...change,
    requested: continueFrom(requested, firstFreeDay),
    replaces: undefined,
    yieldsTo: undefined,
  };
}

/**
 * Adds, replaces or deletes one reminder time, and leaves all others as they are. Not for medications:
 * their doses replace one another.
 */
function replaceTime(
  times: readonly ReminderTime[],
  { original, requested }: ScheduleChange,
): ReminderTime[] {
  if (!original) return requested ? [...times, requested] : [...times];
  return times.flatMap((time) => (time === original ? (requested ?? []) : time));
}

/**
 * Lets a step of a taper last until the end of the dose that was added to prolong it, and moves the next
 * steps. If the added dose has another hour, it is taken at that hour from its first day on.
 */
function extendStep(
  step: ReminderTime,
  change: DoseChange,
  times: readonly ReminderTime[],
  now: Date,
): ReminderTime[] {
  const { requested, medication, saved } = change;
  const longer = {
    original: step,
    requested: { ...step, end_date: lastDayOf(requested) },
    medication,
    saved,
  };
  const extended = addOrEditDose(longer, times, now);
  if (clockOf(step) === clockOf(requested)) return extended;
  const replaces = extended.filter(
    (time) => isStepOfSameDose(time, step) && firstDayOf(time) === firstDayOf(step),
  );
  return addOrEditDose({ ...change, replaces }, extended, now);
}

/**
 * Adds a new dose, or puts the new form of an edited one in place, and updates the last days
 * (`end_date`) of all reminder times.
 */
function addOrEditDose(change: DoseChange, times: readonly ReminderTime[], now: Date): ReminderTime[] {
  const resolved = { ...change, requested: linkToDeletedDose(change, times, now) };
  const changed = keepOrder(placeDose(resolved, findReplacement(resolved, times, now), now), times);
  // A dose may go on after the medication's last day. That day is removed later, when the page or the saved
  // item gets these times.
  const { times: widened, end_date = resolved.medication.end_date } = widenItemDays(
    resolved.medication,
    changed,
    times,
    dayText(now),
  );
  return setEndDates(widened, end_date);
}

/**
 * Deletes a step. The one before it then goes on (`setEndDates` finds until when), unless the user has
 * answered "Nothing after that" (`resumesPrevious` is false). If the one before it has a last day of its
 * own, it only goes on to close a gap: if the deleted step was still to begin, and another one follows.
 */
function deleteStep(
  { original, resumesPrevious }: ScheduleChange,
  times: readonly ReminderTime[],
  now: Date,
): readonly ReminderTime[] {
  if (!original) return times;
  const before = findPreviousSteps(original, times);
  const next = findNextStep(original, times);
  const isBetween = firstDayOf(original) > dayText(now) && next && followsDirectly(next, original);
  // Returns the step before the deleted one, with the last day that it has then.
  const withLastDayAfterDeletion = (time: ReminderTime): ReminderTime => {
    if (endsOnOwnLastDay(time)) return isBetween ? withLastDay(time, lastDayOf(original)) : time;
    return resumesPrevious === false ? withLastDay(time, lastDayOf(time)) : time;
  };
  return times.flatMap((time) =>
    time === original ? [] : before.includes(time) ? withLastDayAfterDeletion(time) : time,
  );
}

/**
 * True if the new dose replaces others on some of their days only, and they stay on the rest: 5 mg
 * daily, 7.5 mg on Tuesdays. False if nothing is taken on the rest (`isOnlyDose`), and for the same
 * amount at the same hour: "20 mg on Tuesdays" replaces 20 mg daily on all days.
 */
const leavesOtherDays = (change: DoseChange, times: readonly ReminderTime[]): boolean =>
  !change.isOnlyDose &&
  !!change.replaces?.some(
    (time) => takesOnlySomeDays(change.requested, time, times) && !repeatsDose(change, time),
  );

/**
 * Puts the dose into the schedule.
 *
 *   schedule         change                       put there by
 *   7.5 mg on Tue    5 mg: the other days         `addOnRemainingDays`
 *   20 mg            one more at noon             appending it, or `addSeparateDose`
 *   20 mg            edited: 30 mg from today     `editInPlace`
 *   20 mg            edited: 20 mg from Monday    `editInPlace`
 *   5 mg             7.5 mg on Tue                `addOverride`
 *   20 mg            30 mg instead, from Monday   `addNextStep`
 *   20 mg            40 mg for three days         `addOverride`, with `all_days`
 */
function placeDose(
  change: DoseChange,
  { replaced, times, isTemporary }: Replacement,
  now: Date,
): ReminderTime[] {
  const { original, yieldsTo } = change;
  const today = dayText(now);
  const step = withOwnLastDay(change);
  const rest = times.filter((time) => time !== original);
  if (yieldsTo?.length) return addOnRemainingDays(step, yieldsTo, rest);
  if (replaced.length === 0 && original) return editInPlace({ ...change, original }, times, now);
  if (replaced.length === 0) return change.replaces ? [...times, step] : addSeparateDose(step, times);
  const isNew = !original || findSame(replaced, original);
  const { step_of, days_of, all_days, ...unlinked } = { ...step, id: isNew ? undefined : original.id };
  // A new dose for Tuesdays leaves the other days to the dose that it replaces.
  if (leavesOtherDays(change, times)) return addOverride(unlinked, replaced, times, today);
  // "88 mcg daily", after 88 and 75 mcg in turn, is the next step of both.
  if (!isTemporary) {
    const next = isNew ? unlinked : { ...unlinked, step_of: chooseDoseNumber(original) };
    const planned = findSamePlannedStep(change, next, findSteps(replaced[0], times));
    if (!planned) return addNextStep(next, replaced, times);
    return addNextStep(withLastDay(next, ownLastDay(planned)), [...replaced, planned], times);
  }
  // A new override also replaces earlier overrides of the same doses. But if an override is edited, the
  // others stay as planned.
  const isReplacedOverride = (time: ReminderTime) =>
    !original?.all_days && time.all_days && replaced.some((other) => isOverrideOf(time, other));
  const overridden = times.filter((time) => replaced.includes(time) || isReplacedOverride(time));
  return addOverride({ ...unlinked, all_days: 1 }, overridden, times, today);
}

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
  return moveFollowingToHour(
    resolved,
    isPlannedOrCorrected(change, times, today) ? shifted : postponeWithOverrides(resolved, shifted, today),
  );
}

/** Moves the next steps and the overrides that share the old hour to the new one. */
function moveFollowingToHour(
  { original, requested }: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
): ReminderTime[] {
  const isLaterStepOfDose = (time: ReminderTime) =>
    isStepOfSameDose(time, original) && firstDayOf(time) > firstDayOf(requested);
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
 * Those that wouldn't have begun by then are removed. Steps that are planned for later stay if they
 * belong to all replaced doses. Temporary overrides go on, unless one of them is replaced itself.
 */
function addNextStep(
  step: ReminderTime,
  replaced: readonly ReminderTime[],
  times: readonly ReminderTime[],
): ReminderTime[] {
  const begin = firstDayOf(step);
  // True for the replaced doses, their other steps, and their temporary overrides. If a replaced dose is a
  // temporary override itself, also true for the dose that it overrides.
  const isRelatedToReplaced = (time: ReminderTime) =>
    replaced.some((other) => isStepOrTemporaryOverride(time, other));
  const regular = times.filter((time) => isRelatedToReplaced(time) && !time.all_days);
  const overridden = withDoseNumbers(regular);
  // A later step of all replaced doses stays as planned. A later step of only some of them doesn't, as that
  // of a weekend dose.
  const isLaterStepOfAllReplaced = (time: ReminderTime) =>
    firstDayOf(time) > begin &&
    !replaced.includes(time) &&
    replaced.every((other) => isStepOrTemporaryOverride(time, other));
  const staysInSchedule = (time: ReminderTime) => firstDayOf(time) < begin || isLaterStepOfAllReplaced(time);
  const temporary = times.filter((time) => isRelatedToReplaced(time) && time.all_days);
  // If a temporary override is replaced, those that are active on the new dose's first day end before it.
  const endsBeforeNewStep = (time: ReminderTime) =>
    replaced.some((other) => other.all_days) && isActiveOn(time, begin);
  // The overridden dose may have been deleted. Its overrides still know its number.
  const doses = overridden.length > 0 ? overridden : temporary.map(({ days_of }) => ({ step_of: days_of }));
  // If the replaced dose is an override itself, the new one overrides the same dose, unless that was
  // deleted.
  const [firstReplaced = step] = overridden;
  return [
    ...times.filter((time) => !isRelatedToReplaced(time)),
    ...overridden.filter((_, place) => staysInSchedule(regular[place])),
    ...temporary.map((time) => (endsBeforeNewStep(time) ? cutAfter(addDays(begin, -1), time) : time)),
    {
      ...step,
      step_of: mergeDoseNumbers(step.step_of ? [...doses, step] : doses),
      days_of: times.some((time) => isOverrideOf(firstReplaced, time)) ? firstReplaced.days_of : undefined,
    },
  ];
}

/** Keeps the order of the reminder times, as a log entry may refer to one by its index. New ones go last. */
function keepOrder(changed: readonly ReminderTime[], times: readonly ReminderTime[]): ReminderTime[] {
  const findFormerPlace = ({ id }: ReminderTime) => {
    const place = times.findIndex((time) => sameId(time.id, id));
    return place < 0 ? times.length : place;
  };
  return [...changed].sort((time, other) => findFormerPlace(time) - findFormerPlace(other));
}

/**
 * Returns the replaced doses that may be taken again after the last day of a new or edited one. If there
 * are any, the user is asked "And then?": after a burst the old dose comes back, a taper ends. Returns
 * none if there is nothing to ask: the new dose has no last day, the medication ends with it, a next
 * step is planned, or the user was asked before.
 */
export function findResumableDoses(
  times: readonly ReminderTime[],
  change: ScheduleChange,
  now: Date,
): readonly ReminderTime[] {
  const known = refreshChange(times, change);
  const { original, requested, replaces, medication } = known;
  const end = requested && lastDayOf(requested);
  const next = end && addDays(end, 1);
  const isOver = next && next > (dayIn(medication?.end_date) ?? next);
  if (!medication || !next || isOver || !(replaces || (original && !original.days_of))) return [];
  if (findExtendedStep({ ...known, medication, requested }, times)) return [];
  // "5 mg daily, 2.5 mg on Sundays until the next test": the 5 mg go on without a question.
  if (leavesOtherDays({ ...known, medication, requested }, times)) return [];
  const { replaced, times: all } = findReplacement(
    { ...known, medication, requested, resumesPrevious: true },
    times,
    now,
  );
  // True if the replaced dose would still be taken after the new one's last day.
  const lastsBeyondNewDose = (time: ReminderTime) => (ownLastDay(time) ?? next) >= next;
  // True if the edited dose had a last day before, and `time` isn't its own former version: whether `time`
  // comes back was asked when that day was set.
  const wasUserAskedAbout = (time: ReminderTime) =>
    original &&
    !replaces &&
    lastDayOf(original) &&
    isDifferentDose(time, { requested: original, medication }, now);
  return hasNextStep(replaced, all)
    ? []
    : replaced.filter((time) => lastsBeyondNewDose(time) && !wasUserAskedAbout(time));
}

/**
 * Returns the step that would go on without an end if the last step of a taper is deleted: "20 mg",
 * without "then 10 mg until Jan 31". The user is asked whether it does. Returns undefined if there is no
 * question, as when the deleted step began before today or has no last day of its own.
 */
export function findStepToContinue(
  times: readonly ReminderTime[],
  change: ScheduleChange,
  now: Date,
): ReminderTime | undefined {
  const { original, medication } = refreshChange(times, change);
  if (!medication || dayIn(medication.end_date) || !original || !endsOnOwnLastDay(original)) return undefined;
  if (firstDayOf(original) < dayText(now) || findNextStep(original, times)) return undefined;
  return findPreviousSteps(original, times).find((time) => ownLastDay(time) === undefined);
}
