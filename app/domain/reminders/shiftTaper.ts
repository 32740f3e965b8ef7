// A taper may have several hours: 40 mg twice a day for a week, then 20 mg for a week, then 10 mg. All
// hours change on the same days. If the user moves such a day for one reminder, it moves for all of them,
// and so does all that is planned after it.
//
//   schedule                                 change               result
//   40 mg until May 29, 20 until June 5, 10  40 mg until June 5   20 mg until June 12, 10
//   …                                        20 mg from June 2    40 mg until June 1, 20 until June 8, 10
//   …                                        10 mg from May 30    40 mg until May 29, 10
//   8:00 and 20:00 until May 29              8:00 until June 5    20:00 until June 5
//   …                                        8:00 until May 25    20:00 until May 29: an earlier end is for one hour
//   …, and then 8:00                         8:00 from May 25     20:00 until May 24
//   8:00, 20:00 from May 30, 12:00 June 6    20:00 from June 6    12:00 from June 13
//   40 mg until May 29, again from June 3    40 mg until May 28   again from June 3
//   …                                        40 mg until May 31   again from June 5: no pause gets shorter
import { addDays, dayIn, daysBetween } from '../basics/dates';
import { continueFrom } from '../planItems/itemDays';
import type { ItemRow } from '../planItems/itemForms';
import { isOverrideOf } from '../planItems/overrides';
import { firstDayOf, lastDayOf, scheduleKindOf } from '../planItems/scheduleRows';
import {
  endsOnOwnLastDay,
  isCancelled,
  isStepOfSameDose,
  findLatestLastDay,
  ownLastDay,
  withLastDay,
} from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { withOwnLastDay } from './withOwnLastDay';
import { areOnDifferentWeekdays } from './findEndedSteps';
import { isPlannedOrCorrected } from './findReplacement';

interface MovedStep {
  original: ReminderTime;
  requested: ReminderTime;
  medication: ItemRow;
  movesAlone?: boolean;
  movesFollowing?: boolean;
  isPause?: boolean;
}

/**
 * Overwrites an edited dose with its new form. If its days change, the later steps of the taper move
 * along, at all of its hours. With `movesAlone`, the other hours stay. They also do if only its last day is now
 * earlier, unless `movesAlone` is false. Steps that the dose now skips are removed. Returns all times.
 */
export function shiftTaper(change: MovedStep, times: readonly ReminderTime[], today: string): ReminderTime[] {
  const { original, requested, medication } = change;
  const [end, last] = [original, requested].map(lastDayOf);
  // An earlier last day is for this hour alone: "in the evening only until Friday".
  const keepsFirstDay = firstDayOf(requested) === firstDayOf(original);
  const endsSooner = keepsFirstDay && end && last && last < end;
  const movesAlone = change.movesAlone ?? endsSooner;
  const isStepOfEditedDose = (time: ReminderTime) => isStepOfSameDose(time, original);
  // A dose for other weekdays has its own first day, but a longer course is longer for both. An override doesn't
  // move the dose that it replaces, and a cancelled dose stays cancelled.
  const isLinked = (time: ReminderTime) =>
    (keepsFirstDay || !areOnDifferentWeekdays(time, original)) &&
    !isOverrideOf(original, time) &&
    !isCancelled(time);
  // One-time doses and temporary overrides keep their days.
  const movesWithTaper = (time: ReminderTime) =>
    scheduleKindOf(time) !== 'one-time' &&
    !time.all_days &&
    !original.all_days &&
    (isStepOfEditedDose(time) || (!movesAlone && isLinked(time)));
  // A dose that is brought forward replaces the steps that would have begun before it, at all hours at which it moves.
  const movedSteps = times.filter(
    (time) => firstDayOf(time) === firstDayOf(original) && (time === original || movesWithTaper(time)),
  );
  const isSkippedStep = (time: ReminderTime) =>
    firstDayOf(time) >= firstDayOf(requested) &&
    firstDayOf(time) < firstDayOf(original) &&
    movedSteps.some((step) => isStepOfSameDose(time, step));
  const remaining = times.filter((time) => !isSkippedStep(time));
  const findShift = createFindShift(change, remaining.filter(movesWithTaper), today);
  const isFollowed = end && last && remaining.some((time) => movesWithTaper(time) && firstDayOf(time) > end);
  return remaining.map((time) => {
    if (time !== original)
      return movesWithTaper(time) ? shiftStep(time, findShift, dayIn(medication.end_date)) : time;
    return isFollowed ? endBeforeNextStep(change, shiftLastDay(end, findShift)) : withOwnLastDay(change);
  });
}

/** Returns by how many days a change of dose moves: the first day of a step or, with `isEnd`, the day after its last one. */
type FindShift = (day: string, isEnd?: boolean) => number;

const dayAfter = (day: string): string => addDays(day, 1);
/** Moves a last day with the change of dose that follows it. */
const shiftLastDay = (end: string, findShift: FindShift): string =>
  addDays(end, findShift(dayAfter(end), true));

/**
 * Moves the first and the last day of a step with the changes of dose on them. If the step just lasts
 * until the next one, `setEndDates` computes its last day later.
 */
function shiftStep(
  time: ReminderTime,
  findShift: FindShift,
  medicationEnd: string | undefined,
): ReminderTime {
  const end = lastDayOf(time);
  // A step that lasts until the next one has no last day of its own to move.
  const isOpen = ownLastDay(time) === undefined && end !== medicationEnd;
  const last = end && !isOpen ? shiftLastDay(end, findShift) : undefined;
  const days = findShift(firstDayOf(time));
  // If the last day stays, it may be the medication's: the step must not get it as its own.
  const moved = last === end ? time : withLastDay(time, last);
  if (days) return continueFrom(moved, addDays(firstDayOf(time), days));
  return last ? moved : time;
}

/**
 * Finds out how far each change of dose moves: by as many days as the edited one before it. Only a pause that
 * begins sooner still ends on its own day: before an operation, no dose may come too early.
 *
 *   schedule                    change of dose   if the 40 mg are taken until June 5
 *   40 mg until May 29          May 30           moves by 7 days, with the last day of the 40 mg
 *   20 mg, May 30 to June 5     June 6           moves by 7 days, with the first day of the 20 mg
 *   10 mg from June 6
 */
function createFindShift(change: MovedStep, linkedTimes: readonly ReminderTime[], today: string): FindShift {
  const { original, requested } = change;
  const [begin, first] = [original, requested].map(firstDayOf);
  const [end, last] = [original, requested].map(lastDayOf);
  // A dose that is already taken pauses, and ends as planned. If it was to begin today, a taper is still planned, and so
  // is a course that now begins after its last day, unless its other hours are taken for longer.
  const isTaper = end && linkedTimes.some((time) => firstDayOf(time) > end);
  const endsWithCourse = (time: ReminderTime) => firstDayOf(time) !== begin || lastDayOf(time) === end;
  const isLaterCourse = end && last && first > end && linkedTimes.every(endsWithCourse);
  const isPostponed = (isTaper || isLaterCourse) && begin === today && first > begin;
  const isPlanned = isPostponed || isPlannedOrCorrected(change, linkedTimes, today);
  const byFirst = isPlanned ? daysBetween(begin, first) : 0;
  // Doses that are added one by one move along: once a day, then twice, then three times.
  const isAdded = begin >= today && linkedTimes.some((time) => firstDayOf(time) < begin);
  const byAdded = isAdded ? daysBetween(begin, first) : 0;
  const findShiftUntilEnd: FindShift = (day, isEnd) => {
    if (day !== begin) return day > begin ? byAdded : 0;
    // During a pause, the dose before it isn't taken again.
    return isEnd && change.isPause ? 0 : byFirst;
  };
  if (!end) return findShiftUntilEnd;
  // A dose that is taken again after its last day isn't extended.
  const byEdit = last && (isPlanned || first <= end) ? daysBetween(end, last) : 0;
  const [next] = linkedTimes
    .map(firstDayOf)
    .filter((day) => day > end)
    .sort();
  const pauseLength = next ? daysBetween(dayAfter(end), next) : Infinity;
  const isFollowed = change.movesFollowing ?? (pauseLength === 0 || (byEdit > 0 && next !== undefined));
  // An unchanged last day moves with the first one if other steps follow. The last day of the final step
  // stays: the sheet has shown it.
  const byLast = byEdit || (last && isFollowed ? byFirst : 0);
  return (day, isEnd) => {
    if (day <= end) return findShiftUntilEnd(day, isEnd);
    return isFollowed || day === dayAfter(end) ? byLast : 0;
  };
}

/**
 * Returns the moved step with `end`, the day before the next step, as its last day. If the user had
 * chosen no last day for it, or a later one, that stays: `setEndDates` then ends the step in time.
 */
const endBeforeNextStep = (change: MovedStep, end: string): ReminderTime => {
  const { original } = change;
  const until = endsOnOwnLastDay(original) ? end : findLatestLastDay([original, withLastDay(original, end)]);
  return withLastDay(withOwnLastDay(change), until);
};
