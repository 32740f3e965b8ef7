import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { personsOf } from '../plans/persons';
import type { RemindersPayload } from '../records/records';
import { kindOfReminder } from './answers';
import { measureOf } from './enteredValue';

type OthersPlans = RemindersPayload['others_plans'];

const wellBeing = nameKey('Well Being');

/**
 * What a reminder has in common with those of the same person's other plans that one answer is for: a night is one, and so
 * is the mood at a time, how one is on the whole, and what a device shows then. How bad the pain is, and what is taken, each plan
 * asks for itself.
 */
function askedOnce(reminder: DayReminder, others: OthersPlans): string | undefined {
  const kind = kindOfReminder(reminder);
  const person = personsOf(others)(reminder.stack_id);
  const form = kind && logKindOf(kind);
  if (form && !form.isNamed)
    return `${form.isDaily ? dayOf(reminder.time) : reminder.time} ${kind} of ${person}`;
  const measure = measureOf(reminder);
  if (measure === null) return undefined;
  const name = nameKey((reminder as PlanOccurrence).plan_name);
  const isShown = measure === 'number' || measure === 'pressure';
  return isShown || name === wellBeing ? `${reminder.time} ${name} of ${person}` : undefined;
}

const isAnswered = (reminder: DayReminder): reminder is PlanOccurrence =>
  reminder.reminder_type === 'plan_reminder' && Boolean(reminder.last_taken);

/** The answered reminder of another plan that stands for this one, too. */
export function answeredElsewhere(
  reminder: DayReminder,
  due: readonly DayReminder[],
  others: OthersPlans,
): PlanOccurrence | undefined {
  const asked = askedOnce(reminder, others);
  const isIt = (one: DayReminder): one is PlanOccurrence =>
    isAnswered(one) && !sameId(one.stack_id, reminder.stack_id) && askedOnce(one, others) === asked;
  return asked === undefined ? undefined : due.find(isIt);
}

/** A day's reminders, each with what was answered for another plan, be that one's reminders on or off. */
export function withOtherPlans(
  due: DayReminder[],
  inPlans: readonly DayReminder[],
  others: OthersPlans,
): DayReminder[] {
  const answers = inPlans.filter((one) => isAnswered(one) && askedOnce(one, others) !== undefined);
  if (answers.length === 0) return due;
  return due.map((reminder) => {
    const other = isAnswered(reminder) ? undefined : answeredElsewhere(reminder, answers, others);
    return other
      ? ({ ...reminder, last_taken: other.last_taken, log_id: other.log_id } as DayReminder)
      : reminder;
  });
}
