import type { ItemRow } from '@/domain/planItems/itemForms';
import { firstDayOf, clockOf, compareTimes, lastDayOf, appendDays } from '@/domain/planItems/scheduleRows';
import { isCancelled, isStepOfSameDose } from '@/domain/planItems/steps';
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

/**
 * Shows "8:00 AM and 8:00 PM, until Jan 12" when changing the days of one time has moved those of
 * others, too. The button "Only 8:00 AM" calls `saveTimes` with times in which the others stay as they
 * were.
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
  /** True if the time would have the same days if only the edited one had moved. */
  const isSameIfAlone = (time: ReminderTime) =>
    timesIfAlone.some((other) =>
      [clockOf, firstDayOf, lastDayOf].every((getValue) => getValue(other) === getValue(time)),
    );
  const movedTimes = times.filter((time) => !isSameIfAlone(time));
  if (movedTimes.length === 0) return showNextStepToast(change, before, times, saveTimes);
  // Steps before and after the changed one may have moved, too. Name the times that have the days that the user has chosen.
  const changedTime =
    times.find((step) => isStepOfSameDose(step, original) && firstDayOf(step) === firstDayOf(requested)) ??
    requested;
  const daysOf = (time: ReminderTime) => appendDays('', time);
  // Returns the changed times whose first and last day are the same as those of this one.
  const findTimesOnSameDays = (time: ReminderTime) =>
    [changedTime, ...movedTimes].filter((other) => daysOf(other) === daysOf(time));
  const linkedTimes = findTimesOnSameDays(changedTime);
  const namedTimes = linkedTimes.length > 1 ? linkedTimes : findTimesOnSameDays(movedTimes[0]);
  const hours = [...new Set(namedTimes.sort(compareTimes).map(hourOf))];
  showToast(appendDays(joinWithAnd(hours), namedTimes[0]), {
    kind: 'info',
    isWaiting: true,
    action: {
      text: fill(translations.dose_hour_alone, { hour: hourOf(requested) }),
      onPress: () => saveTimes(timesIfAlone),
    },
  });
}

/**
 * Shows "10 mg, from Jan 19" if a later step has moved along, or stays after a pause. The button "From Jan
 * 12" calls `saveTimes` with times in which it does the opposite, if all steps still have days then.
 */
function showNextStepToast(
  change: ScheduleChange & { medication?: ItemRow },
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  saveTimes: (times: ReminderTime[]) => void,
): void {
  const { original, medication } = change;
  /** Returns the index of the first other step that begins on another day than in `others`. */
  const findMovedStep = (others: readonly ReminderTime[]) =>
    // If steps were added or removed, the indices differ.
    others.length === times.length
      ? times.findIndex(
          (time, index) => before[index] !== original && firstDayOf(others[index]) !== firstDayOf(time),
        )
      : -1;
  const alternative = [true, false]
    .map((movesFollowing) => applyScheduleChange(before, { ...change, movesFollowing }, new Date()))
    .find((others) => findMovedStep(others) >= 0 && !others.some(isCancelled));
  const index = findMovedStep(alternative ?? before);
  if (!medication || index < 0) return;
  showToast(appendDays(doseTextOf(times[index], medication), times[index]), {
    kind: 'info',
    isWaiting: true,
    action: alternative && {
      text: fill(translations.medication_from, {
        start: dateWithoutNearYear(firstDayOf(alternative[index])),
      }),
      onPress: () => saveTimes(alternative),
    },
  });
}
