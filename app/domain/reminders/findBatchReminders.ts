import type { DayReminder } from '../records/dayReminders';
import { canLogInBatch } from './answerKinds';
import { isWholePlan, findPlanParts } from './wholePlans';

/**
 * Returns those of the open reminders that one tap logs together. Leaves out those that need a value or
 * a screen, or a tap of their own, and whole plans with a part that needs its own tap. Call this before
 * anything is logged: of two children's doses, the first one would silence the second.
 */
export function findBatchReminders(
  open: readonly DayReminder[],
  needsOwnTap: (reminder: DayReminder) => boolean,
): DayReminder[] {
  // True if the reminder needs a tap of its own, or is a whole plan with such a part.
  const hasPartWithOwnTap = (reminder: DayReminder) =>
    needsOwnTap(reminder) || (isWholePlan(reminder) && findPlanParts(reminder, open).some(needsOwnTap));
  return open.filter((reminder) => canLogInBatch(reminder) && !hasPartWithOwnTap(reminder));
}
