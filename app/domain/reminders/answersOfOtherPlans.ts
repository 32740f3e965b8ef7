import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { logKindOf } from '../logKinds';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { createPersonLookup } from '../plans/persons';
import type { RemindersPayload } from '../records/records';
import { isOncePerPerson, kindOfReminder } from './answerKinds';

type OthersPlans = RemindersPayload['others_plans'];

/**
 * Returns a key that reminders share if one answer is for all of them: the same person is asked in several
 * plans, on one day or at one time. Returns undefined if the reminder needs its own answer.
 */
function sharedAnswerKey(reminder: DayReminder, others: OthersPlans): string | undefined {
  const kind = kindOfReminder(reminder);
  if (!kind || reminder.reminder_type !== 'plan_reminder' || !isOncePerPerson(kind, reminder.plan_name))
    return undefined;
  const asked = logKindOf(kind).isDaily ? dayOf(reminder.time) : reminder.time;
  return `${asked} ${kind} of ${createPersonLookup(others)(reminder.stack_id)}`;
}

/** True for answered reminders other than those of medications and of whole plans. */
const isAnsweredPlanItem = (reminder: DayReminder): reminder is PlanOccurrence =>
  reminder.reminder_type === 'plan_reminder' && Boolean(reminder.last_taken);

/**
 * Returns the answered reminder of another plan that also answers this one, as the mood of the same person.
 * `due` are the reminders of all plans on that day.
 */
export function findAnsweredInOtherPlan(
  reminder: DayReminder,
  due: readonly DayReminder[],
  others: OthersPlans,
): PlanOccurrence | undefined {
  const key = sharedAnswerKey(reminder, others);
  const isAnswerOfOtherPlan = (candidate: DayReminder): candidate is PlanOccurrence =>
    isAnsweredPlanItem(candidate) &&
    !sameId(candidate.stack_id, reminder.stack_id) &&
    sharedAnswerKey(candidate, others) === key;
  return key === undefined ? undefined : due.find(isAnswerOfOtherPlan);
}

/**
 * Adds the answers of the person's other plans to a day's open reminders, whether the reminders of those
 * plans are on or off. Only what a person has once, as the mood, is answered this way, and never a dose.
 */
export function applyAnswersOfOtherPlans(
  due: DayReminder[],
  remindersOfAllPlans: readonly DayReminder[],
  others: OthersPlans,
): DayReminder[] {
  const answers = remindersOfAllPlans.filter(
    (reminder) => isAnsweredPlanItem(reminder) && sharedAnswerKey(reminder, others) !== undefined,
  );
  if (answers.length === 0) return due;
  return due.map((reminder) => {
    const other = isAnsweredPlanItem(reminder)
      ? undefined
      : findAnsweredInOtherPlan(reminder, answers, others);
    return other
      ? ({ ...reminder, last_taken: other.last_taken, log_id: other.log_id } as DayReminder)
      : reminder;
  });
}
