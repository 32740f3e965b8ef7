import { dayText } from '@/domain/basics/dates';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { firstDayOf, lastDayOf, isActiveOn, withDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import { applyScheduleChange } from '@/domain/reminders/applyScheduleChange';
import type { ScheduleChange } from '@/domain/reminders/findReplacement';
import { listText } from '@/i18n/listText';
import translations from '@/i18n/translations';
import { showToast } from '../sheets/Toast';
import { doseTextOf } from './ScheduleFields';

/**
 * Shows "20 mg, until Jan 11" when the user postpones the 50 mg that have just replaced the 20 mg. Most users correct a slip
 * this way, so the 20 mg go on until then. If a pause was meant, the button "No dose" calls `keep` with times without them.
 */
export function showPreviousDoseToast(
  change: ScheduleChange & { medication?: ItemRow },
  before: readonly ReminderTime[],
  times: readonly ReminderTime[],
  keep: (times: ReminderTime[]) => void,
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
  const paused = applyScheduleChange(before, { ...change, isPause: true }, new Date());
  const isLeftOut = (time: ReminderTime) =>
    !paused.some((one) => one.id === time.id && isActiveOn(one, today));
  const goingOn = times.filter((time) => lastDayOf(time) && isActiveOn(time, today) && isLeftOut(time));
  if (goingOn.length === 0) return;
  const doses = [...new Set(goingOn.map((time) => doseTextOf(time, medication)))];
  showToast(withDays(listText(doses), goingOn[0]), {
    kind: 'info',
    isWaiting: true,
    action: { text: translations.dose_none, onPress: () => keep(paused) },
  });
}
