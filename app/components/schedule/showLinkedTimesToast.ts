import type { ItemRow } from '@/domain/planItems/itemForms';
import { firstDayOf, clockOf, compareTimes, lastDayOf, appendDays } from '@/domain/planItems/scheduleRows';
import {
  findNextStep,
  findPreviousSteps,
  findSteps,
  isCancelled,
  isStepOfSameDose,
} from '@/domain/planItems/steps';
import type { ReminderTime } from '@/domain/records/records';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import { clockText } from '@/i18n/clock';
import { dateWithoutNearYear } from '@/i18n/dates';
import { joinWithAnd } from '@/i18n/joinWithAnd';
import translations, { fill } from '@/i18n/translations';
import { showToast } from '../sheets/Toast';
import { doseTextOf } from './ScheduleFields';

const hourOf = (time: ReminderTime): string => clockText(clockOf(time)!);

/** True if one of the times has the same hour, first day and last day. */
const isAmong = (times: readonly ReminderTime[], time: ReminderTime): boolean =>
  times.some((other) =>
    [clockOf, firstDayOf, lastDayOf].every((getValue) => getValue(other) === getValue(time)),
  );

const hasSameDays = (time: ReminderTime, other: ReminderTime): boolean =>
  appendDays('', time) === appendDays('', other);

/** "8:00 AM and 8:00 PM, until Jan 12" */
const hoursAndDays = (times: readonly ReminderTime[]): string => {
  const hours = [...new Set([...times].sort(compareTimes).map(hourOf))];
  return appendDays(joinWithAnd(hours), times[0]);
};

/**
 * Shows "8:00 AM and 8:00 PM, until Jan 12" when changing the days of one time has moved those of
 * others, too, or "8:00 AM and 8:00 PM, from Jan 16" if they are taken again after a pause.
 * The button "Only 8:00 AM" calls `saveTimes` with times in which the others stay as they were.
 */
export function showLinkedTimesToast(
  change: ScheduleChange & { medication?: ItemRow },
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  saveTimes: (times: ReminderTime[]) => void,
): void {
  const { original, requested } = change;
  if (!requested) return;
  if (!original) return showNextStepToast(change, before, times, saveTimes);
  const timesIfAlone = applyScheduleChange(before, { ...change, movesAlone: true }, new Date());
  const movedTimes = times.filter((time) => !isAmong(timesIfAlone, time));
  if (movedTimes.length === 0) {
    if (!showLaterEndsToast(original, change, before, times, saveTimes))
      showNextStepToast(change, before, times, saveTimes);
    return;
  }
  // Steps before and after the changed one may have moved, too. Name the times that have the days that the user has chosen.
  const changedTime =
    times.find((step) => isStepOfSameDose(step, original) && firstDayOf(step) === firstDayOf(requested)) ??
    requested;
  // If only the last day has changed, and a pause follows, name the day on which the medication is taken again.
  const isAfterPause = (time: ReminderTime) =>
    findSteps(time, times)[0] !== time && findPreviousSteps(time, times).length === 0;
  const keepsFirstDay = firstDayOf(requested) === firstDayOf(original);
  const resumedTime = keepsFirstDay ? movedTimes.find(isAfterPause) : undefined;
  const isLinked = movedTimes.some((time) => hasSameDays(time, changedTime));
  const namedTime = resumedTime ?? (isLinked ? changedTime : movedTimes[0]);
  const namedTimes = times.filter((time) => !isAmong(before, time) && hasSameDays(time, namedTime));
  showToast(hoursAndDays(namedTimes), {
    kind: 'info',
    isWaiting: true,
    action: {
      text: fill(translations.dose_hour_alone, { hour: hourOf(requested) }),
      onPress: () => saveTimes(timesIfAlone),
    },
  });
}

/**
 * Shows "8:00 PM, until Jan 12" if 8:00 AM had this last day, too, and now ends sooner. The button "Until Jan 9" calls
 * `saveTimes` with times that all end then. Returns false if there are no such times.
 */
function showLaterEndsToast(
  original: ReminderTime,
  change: ScheduleChange,
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  saveTimes: (times: ReminderTime[]) => void,
): boolean {
  const timesIfTogether = applyScheduleChange(before, { ...change, movesAlone: false }, new Date());
  const laterTimes = times.filter((time) => !isAmong(timesIfTogether, time) && hasSameDays(time, original));
  if (laterTimes.length === 0) return false;
  showToast(hoursAndDays(laterTimes), {
    kind: 'info',
    isWaiting: true,
    action: {
      text: fill(translations.cycle_until, { day: dateWithoutNearYear(lastDayOf(change.requested!)!) }),
      onPress: () => saveTimes(timesIfTogether),
    },
  });
  return true;
}

/**
 * Shows "10 mg, from Jan 19" if a later step has moved along, or stays after a pause. The button "From Jan
 * 12" calls `saveTimes` with times in which it does the opposite, if the steps keep their order. Only waits if
 * other hours have moved: the steps at the same hour stand right below the edited one.
 */
function showNextStepToast(
  change: ScheduleChange & { medication?: ItemRow },
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  saveTimes: (times: ReminderTime[]) => void,
): void {
  const { requested, medication } = change;
  const isMovedAtOtherHour = (time: ReminderTime) =>
    clockOf(time) !== clockOf(requested!) && !isAmong(before, time);
  /** Returns the index of the first other step that begins on another day than in `others`. */
  const findMovedStep = (others: readonly ReminderTime[]) =>
    // If steps were added or removed, the indices differ.
    others.length === times.length
      ? times.findIndex(
          (time, index) =>
            firstDayOf(time) !== firstDayOf(requested!) && firstDayOf(others[index]) !== firstDayOf(time),
        )
      : -1;
  /** True if each step has days, and is followed by the same step as in `times`. */
  const keepsOrder = (others: readonly ReminderTime[]) =>
    others.every((time, index) => {
      const [next, nextBefore] = [findNextStep(time, others), findNextStep(times[index], times)];
      return !isCancelled(time) && others.indexOf(next!) === times.indexOf(nextBefore!);
    });
  const alternative = [true, false]
    .map((movesFollowing) => applyScheduleChange(before, { ...change, movesFollowing }, new Date()))
    .find((others) => findMovedStep(others) >= 0 && keepsOrder(others));
  const index = findMovedStep(alternative ?? before);
  if (!medication || index < 0) return;
  showToast(appendDays(doseTextOf(times[index], medication), times[index]), {
    kind: 'info',
    isWaiting: times.some(isMovedAtOtherHour),
    action: alternative && {
      text: fill(translations.medication_from, {
        start: dateWithoutNearYear(firstDayOf(alternative[index])),
      }),
      onPress: () => saveTimes(alternative),
    },
  });
}
