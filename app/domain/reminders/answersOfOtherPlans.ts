import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { logKindOf } from '../logKinds';
import type { DayReminder, PlanOccurrence } from '../records/dayReminders';
import { createPersonLookup } from '../plans/persons';
import type { RemindersPayload } from '../records/records';
import { isOncePerPerson, kindOfReminder } from './answerKinds';

type OthersPlans = RemindersPayload['others_plans'];

/**
 * Returns a key that reminders share if one answer is for all of them: several plans ask the same person
 * for the same thing, on one day or at one time. Returns undefined if the reminder needs its own answer,
 * as a dose.
 */
function sharedAnswerKey(reminder: DayReminder, othersPlans: OthersPlans): string | undefined {
  const kind = kindOfReminder(reminder);
  if (!kind || reminder.reminder_type !== 'plan_reminder' || !isOncePerPerson(kind, reminder.plan_name))
    return undefined;
  const asked = logKindOf(kind).isDaily ? dayOf(reminder.time) : reminder.time;
  return `${asked} ${kind} of ${createPersonLookup(othersPlans)(reminder.stack_id)}`;
}

/** True for answered reminders other than those of medications and of whole plans. */
const isAnsweredPlanItem = (reminder: DayReminder): reminder is PlanOccurrence =>
  reminder.reminder_type === 'plan_reminder' && Boolean(reminder.last_taken);

/**
 * Returns the answered reminder of another plan that also answers this one, as the mood of the same
 * person.
 */
export function findAnsweredInOtherPlan(
  reminder: DayReminder,
  remindersOfAllPlans: readonly DayReminder[],
  othersPlans: OthersPlans,
): PlanOccurrence | undefined {
  const key = sharedAnswerKey(reminder, othersPlans);
  const isAnswerOfOtherPlan = (candidate: DayReminder): candidate is PlanOccurrence =>
    isAnsweredPlanItem(candidate) &&
    !sameId(candidate.stack_id, reminder.stack_id) &&
    sharedAnswerKey(candidate, othersPlans) === key;
  return key === undefined ? undefined : remindersOfAllPlans.find(isAnswerOfOtherPlan);
}

/**
 * Adds the answers of the person's other plans to a day's open reminders, whether the reminders of those
 * plans are on or off. Only what a person has once, as the mood, is answered this way, and never a dose.
 */
export function applyAnswersOfOtherPlans(
  due: DayReminder[],
  remindersOfAllPlans: readonly DayReminder[],
  othersPlans: OthersPlans,
): DayReminder[] {
  const answers = remindersOfAllPlans.filter(
    (reminder) => isAnsweredPlanItem(reminder) && sharedAnswerKey(reminder, othersPlans) !== undefined,
  );
  if (answers.length === 0) return due;
  return due.map((reminder) => {
    const other = isAnsweredPlanItem(reminder)
      ? undefined
      : findAnsweredInOtherPlan(reminder, answers, othersPlans);
    return other
      ? ({ ...reminder, last_taken: other.last_taken, log_id: other.log_id } as DayReminder)
      : reminder;
  });
}
