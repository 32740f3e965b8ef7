import type { DayReminder } from '../records/dayReminders';
import { canLogInBatch } from './answerKinds';
import { isWholePlan, findPlanParts } from './wholePlans';

/**
 * Returns the open reminders that one tap logs together: what is taken or done when it is due, except for
 * those that need a tap of their own. A whole plan with such a part is left out, too, as its tick would log
 * that part. Call this before anything is logged: of two children's doses, the first one would silence the
 * second.
 */
export function findBatchReminders(
  open: readonly DayReminder[],
  needsOwnTap: (reminder: DayReminder) => boolean,
): DayReminder[] {
  // True if the reminder, or a part of a whole plan, needs a tap of its own.
  const hasPartWithOwnTap = (reminder: DayReminder) =>
    needsOwnTap(reminder) || (isWholePlan(reminder) && findPlanParts(reminder, open).some(needsOwnTap));
  return open.filter((reminder) => canLogInBatch(reminder) && !hasPartWithOwnTap(reminder));
}
