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
 * A time with the last day that somebody has said for it. Its sheet shows until when it comes, and a new one is offered with the medication's
 * last day: as long as nobody changes that, it is none that they have said.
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
