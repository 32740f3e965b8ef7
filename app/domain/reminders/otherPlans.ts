import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { kindOfReminder } from './answers';
import { measureOf } from './enteredValue';

/**
 * What a reminder has in common with those of other plans that one answer is for: a night is one, and so is what a device
 * shows at a time. How bad the pain is, and what is taken, each plan asks for itself.
 */
function askedOnce(reminder: DayReminder): string | undefined {
  const kind = kindOfReminder(reminder);
  if (kind && logKindOf(kind).isDaily) return `${dayOf(reminder.time)} ${kind}`;
  const measure = measureOf(reminder);
  const isShown = measure === 'number' || measure === 'pressure';
  return isShown ? `${reminder.time} ${nameKey((reminder as PlanOccurrence).plan_name)}` : undefined;
}

const isAnswered = (reminder: DayReminder): reminder is PlanOccurrence =>
  reminder.reminder_type === 'plan_reminder' && Boolean(reminder.last_taken);

/** The answered reminder of another plan that stands for this one, too. */
export function answeredElsewhere(
  reminder: DayReminder,
  due: readonly DayReminder[],
): PlanOccurrence | undefined {
  const asked = askedOnce(reminder);
  const isIt = (one: DayReminder): one is PlanOccurrence =>
    isAnswered(one) && !sameId(one.stack_id, reminder.stack_id) && askedOnce(one) === asked;
  return asked === undefined ? undefined : due.find(isIt);
}

/** A day's reminders, each with what was answered for another plan, be that one's reminders on or off. */
export function withOtherPlans(due: DayReminder[], inPlans: readonly DayReminder[]): DayReminder[] {
  const answers = inPlans.filter((one) => isAnswered(one) && askedOnce(one) !== undefined);
  if (answers.length === 0) return due;
  return due.map((reminder) => {
    const other = isAnswered(reminder) ? undefined : answeredElsewhere(reminder, answers);
    return other
      ? ({ ...reminder, last_taken: other.last_taken, log_id: other.log_id } as DayReminder)
      : reminder;
  });
}
