import type { DayReminder } from '@/domain/records/dayReminders';
import { nameInPlan, reminderName } from '@/domain/reminders/reminderTexts';
import GlobalStore from '@/store/GlobalStore';

/**
 * Returns a reminder's name for its row (`name`) and for screen readers (`spoken`). With `showsPlan`,
 * both include the plan of another person: "Amoxicillin (Ben)". The user's own plans are only in
 * `spoken`, and the row names them in its second line: the returned `showsPlan` is then true.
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
