import type { DayReminder } from '../records/dayReminders';
import { canLogInBatch } from './answerKinds';
import { isWholePlan, findPlanParts } from './wholePlans';

/**
 * Which open reminders one mark for several takes: what is taken or done at its time, but for what is for a touch of its own
 * (`needsOwnTap` of the store). With such a part, a whole plan is left, too: its mark would log that part. They are to be picked before
 * anything is logged: of two children's doses, the first would silence the second.
 */
export function findBatchReminders(
  open: readonly DayReminder[],
  needsOwnTap: (reminder: DayReminder) => boolean,
): DayReminder[] {
  const isLeft = (one: DayReminder) =>
    needsOwnTap(one) || (isWholePlan(one) && findPlanParts(one, open).some(needsOwnTap));
  return open.filter((one) => canLogInBatch(one) && !isLeft(one));
}
