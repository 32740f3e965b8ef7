import { dayIn } from '../basics/dates';
import type { ItemRow } from '../planItems/itemForms';
import { lastDayOf } from '../planItems/scheduleRows';
import { withLastDay } from '../planItems/steps';
import type { ReminderTime } from '../records/records';

interface ChangedTime {
  original?: ReminderTime;
  requested: ReminderTime;
  medication: ItemRow;
}

/**
 * Returns the requested time with the last day that the user has chosen for it (`last_day`), and with
 * the original's links to other times (`step_of`, `days_of`, `all_days`). The sheet shows a last day
 * even if it only comes from the next step or from the medication. Such a day counts as chosen once the
 * user changes it.
 */
export function withOwnLastDay({ original, requested, medication }: ChangedTime): ReminderTime {
  const end = lastDayOf(requested);
  if (!original)
    return end && end === dayIn(medication.end_date)
      ? { ...requested, last_day: 'none' }
      : withLastDay(requested, end);
  const { step_of, days_of, all_days, last_day } = original;
  const step = { ...requested, step_of, days_of, all_days };
  return end === lastDayOf(original) ? { ...step, last_day } : withLastDay(step, end);
}
