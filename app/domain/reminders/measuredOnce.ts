import { nameKey } from '../catalogues/displayName';
import { sameId } from '../basics/same';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { measureOf } from './enteredValue';

/**
 * What a reminder has in common with those of other plans that one measurement answers, too. Of what a device shows, that
 * is name and time. How bad the pain is, each plan asks for itself.
 */
function askedWith(reminder: DayReminder): string | undefined {
  const measure = measureOf(reminder);
  const isShown = measure === 'number' || measure === 'pressure';
  return isShown ? `${reminder.time} ${nameKey((reminder as PlanOccurrence).plan_name)}` : undefined;
}

/** The reminder of another plan whose measurement answers this one: nobody takes their blood pressure for each plan. */
export function measuredFor(reminder: DayReminder, due: readonly DayReminder[]): PlanOccurrence | undefined {
  const asked = askedWith(reminder);
  return asked === undefined || (reminder as PlanOccurrence).last_taken
    ? undefined
    : due.find(
        (one): one is PlanOccurrence =>
          one.reminder_type === 'plan_reminder' &&
          Boolean(one.last_taken) &&
          !sameId(one.stack_id, reminder.stack_id) &&
          askedWith(one) === asked,
      );
}

/** A day's reminders, with what was measured for another plan. */
export function withMeasuredOnce(due: readonly DayReminder[]): DayReminder[] {
  const measured = due.filter((one) => 'last_taken' in one && one.last_taken && askedWith(one));
  if (measured.length === 0) return due as DayReminder[];
  return due.map((reminder) => {
    const other = measuredFor(reminder, measured);
    return other ? { ...reminder, last_taken: other.last_taken, log_id: other.log_id } : reminder;
  }) as DayReminder[];
}
