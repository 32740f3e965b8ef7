import type { DayReminder } from '@/domain/records/dayReminders';
import { nameInPlan, reminderName } from '@/domain/reminders/reminderTexts';
import GlobalStore from '@/store/GlobalStore';

/**
 * What a reminder is called on its row, and by whoever says it. Where two children have one antibiotic, "Amoxicillin (Ben)" is read first;
 * of somebody's own plans, the line below tells which one it is.
 */
export function reminderNames(reminder: DayReminder, isPlanTold: boolean) {
  const name = reminderName(reminder);
  const spoken = isPlanTold ? nameInPlan(reminder) : name;
  const isOthers = spoken !== name && !GlobalStore.isOwnPlan(reminder.stack_id);
  return { name: isOthers ? spoken : name, spoken, showsPlan: isPlanTold && !isOthers };
}
