// Applies a change to the reminder times of an item: one of them is added, edited, postponed or deleted.
// `findReplacement` finds the dose that a new one replaces. `placeDose` then puts the new one in its place,
// in one of two ways:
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
import { sameId } from '../basics/same';
import { findFirstFreeDay } from '../planItems/overrides';
import { continueFrom, widenItemDays } from '../planItems/itemDays';
import {
  firstDayOf,
  clockOf,
  hasDaysFrom,
  countsFromFirstDay,
  lastDayOf,
  scheduleKindOf,
  describeRule,
} from '../planItems/scheduleRows';
import {
  endsOnOwnLastDay,
  followsDirectly,
  setEndDates,
  isStepOfSameDose,
  findNextStep,
  ownLastDay,
  keepEndedSteps,
  findPreviousSteps,
  withLastDay,
} from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import {
  refreshChange,
  hasNextStep,
  findReplacement,
  findFirstCorrectableDay,
  type ScheduleChange,
  type DoseChange,
} from './findReplacement';
import { linkToDeletedDose } from './linkToDeletedDose';
import { leavesOtherDays, placeDose } from './placeDose';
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
  const { requested, medication, saved, movesFollowing } = change;
  const longer = {
    original: step,
    requested: { ...step, end_date: lastDayOf(requested) },
    medication,
    saved,
    movesFollowing,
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
