import type { DayReminder } from '@/domain/records/dayReminders';
import { nameInPlan, reminderName } from '@/domain/reminders/reminderTexts';
import GlobalStore from '@/store/GlobalStore';

/**
 * Returns a reminder's name for its row and for screen readers. If another plan has the same reminder, the name includes the
 * plan: "Amoxicillin (Ben)". Among the user's own plans, the row names the plan in its second line instead (`showsPlan`).
 */
export function reminderNames(reminder: DayReminder, showsPlan: boolean) {
  const name = reminderName(reminder);
  const spoken = showsPlan ? nameInPlan(reminder) : name;
  const isOfOtherPerson = spoken !== name && !GlobalStore.isOwnPlan(reminder.stack_id);
  return {
    name: isOfOtherPerson ? spoken : name,
    spoken,
    showsPlan: showsPlan && !isOfOtherPerson,
  };
}
