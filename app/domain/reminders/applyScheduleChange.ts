// What becomes of an item's reminder times when somebody changes, puts off or deletes one of them, or says what comes instead. `findReplacement` tells
// in whose place a dose of a medication comes. Here it is put there, in one of two ways:
//
//   for some days, and then the former one again   it takes these days from it (`planItems/overrides`), which stays as it was
//   from then on                                   it is the next step of that dose (`planItems/steps`), which is taken until then
//
//   taken                    said                        then
//   1 mg                     2 mg from May 30            1 mg until May 29, 2 mg
//   1 mg, 2 mg from May 30   3 mg, May 24 to 25          1 mg, 3 mg on these days, 2 mg from May 30
//   …                        1 mg until May 25           2 mg from May 26: what follows right on moves along
//   …                        2 mg from June 6            1 mg until June 5, 2 mg
//   …                        the 2 mg are deleted        1 mg for good
import { addDays, dayIn, dayText } from '../basics/dates';
import { sameId, sameIn } from '../basics/same';
import {
  findOverriddenDoses,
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
  kindOf,
  ruleOf,
} from '../planItems/scheduleRows';
import {
  doseNumber,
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

export function applyScheduleChange(
  known: readonly ReminderTime[],
  change: ScheduleChange,
  now: Date,
): ReminderTime[] {
  const { medication, requested } = change;
  if (!medication) return replaceTime(known, refreshChange(known, change));
  // What is over stays so, whatever becomes of what has followed it, unless somebody takes it again.
  const times = change.resumesPrevious
    ? known
    : keepEndedSteps(known, findFirstCorrectableDay(change, dayText(now)));
  const asked = { ...refreshChange(times, change), medication };
  if (!requested) return setEndDates([...deleteStep(asked, times, now)], medication.end_date);
  const anew = limitToWeekdays({ ...asked, requested }, times, dayText(now));
  if (anew) return addChangedDose(anew.change, anew.times, now);
  const told = startAfterKeptDoses({ ...asked, requested }, times);
  const step = findExtendedStep(told, times);
  return step ? extendStep(step, told, times, now) : addChangedDose(told, times, now);
}

/** “On Tuesdays”, of a daily dose that is planned in the place of another one, or has just begun: that one has the other days again. */
function limitToWeekdays(change: DoseChange, times: readonly ReminderTime[], today: string) {
  const { original, requested, replaces } = change;
  const isSlip = original && firstDayOf(original) >= findFirstCorrectableDay(change, today);
  if (!isSlip || replaces || original.days_of || ruleOf(original) === ruleOf(requested)) return undefined;
  const before = findPreviousSteps(original, times);
  const others = times.filter((one) => one !== original);
  const again = setEndDates([...others], change.medication.end_date);
  const all = times.map((one) => again[others.indexOf(one)] ?? one);
  const giving = all.filter((_, place) => before.includes(times[place]));
  // Who takes breaks takes nothing in them.
  const isOnlyDose = countsFromFirstDay(requested);
  return giving.length > 0 ? { change: { ...change, replaces: giving, isOnlyDose }, times: all } : undefined;
}

/** “On the other days”, of what is taken daily until Friday: from Saturday on, as if somebody had said so. */
function startAfterKeptDoses(change: DoseChange, times: readonly ReminderTime[]): DoseChange {
  const { requested, yieldsTo = [] } = change;
  const taken = times.filter((one) => yieldsTo.some((other) => isStepOfSameDose(one, other)));
  const first = findFirstFreeDay(firstDayOf(requested), taken);
  const isOver = (one: ReminderTime) => kindOf(one) === 'Daily' && !hasDaysFrom(one, first!);
  if (!first || taken.length === 0 || !taken.every(isOver)) return change;
  return { ...change, requested: continueFrom(requested, first), replaces: undefined, yieldsTo: undefined };
}

/** Of all but medications, each reminder is for itself. */
function replaceTime(
  times: readonly ReminderTime[],
  { original, requested }: ScheduleChange,
): ReminderTime[] {
  if (!original) return requested ? [...times, requested] : [...times];
  return times.flatMap((one) => (one === original ? (requested ?? []) : one));
}

/** A step with the last day of the dose that was added for longer, and at its hour. */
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
  const moveDose = addChangedDose(longer, times, now);
  if (clockOf(step) === clockOf(requested)) return moveDose;
  const replaces = moveDose.filter(
    (one) => isStepOfSameDose(one, step) && firstDayOf(one) === firstDayOf(step),
  );
  return addChangedDose({ ...change, replaces }, moveDose, now);
}

/** A medication's times with what somebody has said, each until the next one. */
function addChangedDose(change: DoseChange, times: readonly ReminderTime[], now: Date): ReminderTime[] {
  const told = { ...change, requested: linkToDeletedDose(change, times, now) };
  const changed = keepOrder(placeDose(told, findReplacement(told, times, now), now), times);
  // The medication's last day keeps no dose from being taken for longer: whoever gets these times takes it off.
  const { times: free, end_date = told.medication.end_date } = widenItemDays(
    told.medication,
    changed,
    times,
    dayText(now),
  );
  return setEndDates(free, end_date);
}

/**
 * The times without a deleted one. A planned step of a taper leaves its days to the one before it, also where that had a last day of its own:
 * there is no gap. “20 mg. And then?” Nothing: they end when it was to begin.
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
  const goingOn = (one: ReminderTime): ReminderTime => {
    if (endsOnOwnLastDay(one)) return isBetween ? withLastDay(one, lastDayOf(original)) : one;
    return resumesPrevious === false ? withLastDay(one, lastDayOf(one)) : one;
  };
  return times.flatMap((one) => (one === original ? [] : before.includes(one) ? goingOn(one) : one));
}

/** Whether it comes on some days in the place of others, which keep the rest. */
const leavesOtherDays = (change: DoseChange, times: readonly ReminderTime[]): boolean =>
  !change.isOnlyDose &&
  !!change.replaces?.some(
    (one) => takesOnlySomeDays(change.requested, one, times) && !repeatsDose(change, one),
  );

/**
 * The times with what was said in its place.
 *
 *   taken            said                   it comes
 *   7.5 mg on Tue    5 mg: the other days   on the days that are left       `addOnRemainingDays`
 *   20 mg            one more at noon       as well
 *   20 mg            20 mg from Monday      when it was said                `moveDose`
 *   5 mg             7.5 mg on Tue          on its own days                 `addOverride`
 *   20 mg            30 mg                  from then on                    `addNextStep`
 *   20 mg            40 mg for three days   on all days until its last one  `addOverride`
 */
function placeDose(
  change: DoseChange,
  { replaced, times, isTemporary }: Replacement,
  now: Date,
): ReminderTime[] {
  const { original, yieldsTo } = change;
  const today = dayText(now);
  const step = withOwnLastDay(change);
  const rest = times.filter((one) => one !== original);
  if (yieldsTo?.length) return addOnRemainingDays(step, yieldsTo, rest);
  if (replaced.length === 0 && original) return moveDose({ ...change, original }, times, now);
  if (replaced.length === 0) return change.replaces ? [...times, step] : addBeforeNextStep(step, times);
  const isNew = !original || sameIn(replaced, original);
  const { step_of, days_of, all_days, ...unlinked } = { ...step, id: isNew ? undefined : original.id };
  // A new dose for Tuesdays leaves the other days as they are; one that is taken by now may change to Tuesdays.
  if (leavesOtherDays(change, times)) return addOverride(unlinked, replaced, times, today);
  // “88 mcg daily”, and no 75 mcg any more: it is the next step of both.
  if (!isTemporary) {
    const next = isNew ? unlinked : { ...unlinked, step_of: doseNumber(original) };
    const planned = findSamePlannedStep(change, next, findSteps(replaced[0], times));
    if (!planned) return addNextStep(next, replaced, times);
    return addNextStep(withLastDay(next, ownLastDay(planned)), [...replaced, planned], times);
  }
  // What was said last holds, whatever was said for these days. But where some days change, the later ones are as they were planned.
  const isAlsoThen = (one: ReminderTime) =>
    !original?.all_days && one.all_days && replaced.some((other) => isOverrideOf(one, other));
  const overridden = times.filter((one) => replaced.includes(one) || isAlsoThen(one));
  return addOverride({ ...unlinked, all_days: 1 }, overridden, times, today);
}

/** “30 mg from Thursday already”: they were planned for Monday, and don’t begin twice. */
function findSamePlannedStep(change: DoseChange, step: ReminderTime, steps: readonly ReminderTime[]) {
  const next = steps.find((one) => firstDayOf(one) > firstDayOf(step));
  const isSame = next && ruleOf(next) === ruleOf(step) && repeatsDose(change, next);
  return isSame && ownLastDay(step) === undefined ? next : undefined;
}

/** “25 mg until Thursday”, said after the 50 mg that begin on Friday, and nothing is taken before these: it is the first step of their dose. */
function addBeforeNextStep(step: ReminderTime, times: readonly ReminderTime[]): ReminderTime[] {
  const isNext = (one: ReminderTime) =>
    clockOf(one) === clockOf(step) &&
    followsDirectly(one, step) &&
    findPreviousSteps(one, times).length === 0;
  const next = times.find(isNext);
  if (!next) return [...times, step];
  const [following] = withDoseNumbers([next]);
  return [...times.map((one) => (one === next ? following : one)), { ...step, step_of: following.step_of }];
}

/** The same dose on other days, or at another hour: what follows it in a taper moves along, and what comes in its place on some days. */
function moveDose(
  change: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
  now: Date,
) {
  const today = dayText(now);
  const told = { ...change, requested: keepAlternation(change, times, today) };
  const all = shiftTaper(told, times, today);
  return moveFollowingToHour(
    told,
    isPlannedOrCorrected(change, times, today) ? all : postponeWithOverrides(told, all, today),
  );
}

/** What comes after it at its hour, or on some days in its place, comes at the new one, too. */
function moveFollowingToHour(
  { original, requested }: DoseChange & { original: ReminderTime },
  times: readonly ReminderTime[],
): ReminderTime[] {
  const isNext = (one: ReminderTime) =>
    isStepOfSameDose(one, original) && firstDayOf(one) > firstDayOf(requested);
  const comesWithIt = (one: ReminderTime) =>
    clockOf(one) === clockOf(original) && (isNext(one) || isOverrideOf(one, original));
  return times.map((one) => (comesWithIt(one) ? { ...one, dose_time: requested.dose_time } : one));
}

/** Their doses get a number: what comes in their place says it. */
const withDoseNumbers = (others: readonly ReminderTime[]): ReminderTime[] =>
  others.map((one) => ({ ...one, step_of: doseNumber(one) }));

/** For some days, or on some weekdays: they stay as they are, and leave it these. */
function addOverride(
  step: ReminderTime,
  others: readonly ReminderTime[],
  times: readonly ReminderTime[],
  today: string,
): ReminderTime[] {
  const giving = withDoseNumbers(others);
  // Nothing comes on Tuesdays in the place of what only begins on Wednesday.
  const [begin] = others.map((one) => firstDayOf(findSteps(one, times)[0])).sort();
  const first = step.all_days || begin < today ? today : begin;
  const begun = !step.id && firstDayOf(step) < first ? continueFrom(step, first) : step;
  return [
    ...times.map((one) => giving[others.indexOf(one)] ?? one),
    { ...begun, days_of: findOverriddenDoses(giving) },
  ];
}

/** The other way round: they keep their days, and take them from it. */
function addOnRemainingDays(
  step: ReminderTime,
  others: readonly ReminderTime[],
  times: readonly ReminderTime[],
): ReminderTime[] {
  const [giving] = withDoseNumbers([step]);
  const isKept = (one: ReminderTime) => others.some((other) => isStepOfSameDose(one, other));
  const taking = (one: ReminderTime): ReminderTime => ({
    ...one,
    days_of: [...(one.days_of ?? []), ...findOverriddenDoses([giving])],
  });
  return [...times.map((one) => (isKept(one) ? taking(one) : one)), giving];
}

/**
 * From then on: they are taken until then, and what is planned for later comes as it was said. Another dose for some days that is taken by then
 * ends, too, where it comes in the place of one.
 */
function addNextStep(
  step: ReminderTime,
  others: readonly ReminderTime[],
  times: readonly ReminderTime[],
): ReminderTime[] {
  const begin = firstDayOf(step);
  const isOfThem = (one: ReminderTime) => others.some((other) => isStepOrTemporaryOverride(one, other));
  const usual = times.filter((one) => isOfThem(one) && !one.all_days);
  const giving = withDoseNumbers(usual);
  // What is planned in the place of all of them comes as it was said; what is planned for the weekend's dose alone doesn't.
  const isLater = (one: ReminderTime) =>
    firstDayOf(one) > begin &&
    !others.includes(one) &&
    others.every((other) => isStepOrTemporaryOverride(one, other));
  const isLeft = (one: ReminderTime) => firstDayOf(one) < begin || isLater(one);
  const forSomeDays = times.filter((one) => isOfThem(one) && one.all_days);
  const isEnding = (one: ReminderTime) => others.some((other) => other.all_days) && isActiveOn(one, begin);
  // The usual dose may be deleted by then. Those that took its days still tell its number.
  const doses = giving.length > 0 ? giving : forSomeDays.map(({ days_of }) => ({ step_of: days_of }));
  // Where they take the days of another dose, so does it, unless that one is deleted by then.
  const [original = step] = giving;
  return [
    ...times.filter((one) => !isOfThem(one)),
    ...giving.filter((_, place) => isLeft(usual[place])),
    ...forSomeDays.map((one) => (isEnding(one) ? cutAfter(addDays(begin, -1), one) : one)),
    {
      ...step,
      step_of: mergeDoseNumbers(step.step_of ? [...doses, step] : doses),
      days_of: times.some((one) => isOverrideOf(original, one)) ? original.days_of : undefined,
    },
  ];
}

/** Logs may know a time by its place: it keeps it, and a new one goes last. */
function keepOrder(changed: readonly ReminderTime[], times: readonly ReminderTime[]): ReminderTime[] {
  const placeOf = ({ id }: ReminderTime) => {
    const place = times.findIndex((one) => sameId(one.id, id));
    return place < 0 ? times.length : place;
  };
  return [...changed].sort((one, other) => placeOf(one) - placeOf(other));
}

/**
 * What another dose takes the place of for some days, where nothing is planned after these. A burst goes back to it, a taper ends: which it
 * is, only the person knows.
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
  // “5 mg daily, 2.5 mg on Sundays until the next test”: the 5 mg go on.
  if (leavesOtherDays({ ...known, medication, requested }, times)) return [];
  const { replaced, times: all } = findReplacement(
    { ...known, medication, requested, resumesPrevious: true },
    times,
    now,
  );
  const isOpen = (one: ReminderTime) => (ownLastDay(one) ?? next) >= next;
  // It had a last day before: that was answered then.
  const isAnswered = (one: ReminderTime) =>
    original &&
    !replaces &&
    lastDayOf(original) &&
    isDifferentDose(one, { requested: original, medication }, now);
  return hasNextStep(replaced, all) ? [] : replaced.filter((one) => isOpen(one) && !isAnswered(one));
}

/**
 * What would be taken for good once the last step of a taper is deleted: "20 mg, and then 10 mg until Jan 31", without the 10 mg. Whether the
 * course ends before them, or the step was a slip, only the person knows.
 */
export function findStepToContinue(
  times: readonly ReminderTime[],
  change: ScheduleChange,
  now: Date,
): ReminderTime | undefined {
  const { original, medication } = refreshChange(times, change);
  if (!medication || dayIn(medication.end_date) || !original || !endsOnOwnLastDay(original)) return undefined;
  if (firstDayOf(original) < dayText(now) || findNextStep(original, times)) return undefined;
  return findPreviousSteps(original, times).find((one) => ownLastDay(one) === undefined);
}
