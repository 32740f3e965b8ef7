import { dayText } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { appendDays, clockOf, firstDayOf, isActiveOn, lastDayOf } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import { joinWithAnd } from '@/i18n/joinWithAnd';
import translations from '@/i18n/translations';
import { showToast } from '../sheets/Toast';
import { doseTextOf } from './ScheduleFields';

/**
 * Shows "20 mg, until Jan 11" when the user postpones the 50 mg that have just replaced the 20 mg. Most
 * users correct a slip this way, so the 20 mg go on until then. If a pause was meant, the button "No
 * dose" calls `saveTimes` with times without them.
 */
export function showPreviousDoseToast(
  change: ScheduleChange & { medication?: ItemRow },
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  saveTimes: (times: ReminderTime[]) => void,
): void {
  const { original, requested, medication } = change;
  const today = dayText();
  if (
    !medication ||
    !original ||
    !requested ||
    firstDayOf(original) > today ||
    firstDayOf(requested) <= today
  )
    return;
  const timesWithPause = applyScheduleChange(before, { ...change, isPause: true }, new Date());
  // Unsaved times have no id, but an hour of their own.
  const isSameTime = (time: ReminderTime, other: ReminderTime) =>
    time.id === other.id && clockOf(time) === clockOf(other);
  // True for a time that a pause would end before today.
  const wouldBePaused = (time: ReminderTime) =>
    !timesWithPause.some((other) => isSameTime(time, other) && isActiveOn(other, today));
  const continued = times.filter((time) => lastDayOf(time) && isActiveOn(time, today) && wouldBePaused(time));
  if (continued.length === 0) return;
  const doses = [...new Set(continued.map((time) => doseTextOf(time, medication)))];
  showToast(appendDays(joinWithAnd(doses), continued[0]), {
    kind: 'info',
    isWaiting: true,
    action: { text: translations.dose_none, onPress: () => saveTimes(timesWithPause) },
  });
}
