import type { DayReminder } from '../records/dayReminders';
import { kindOfReminder, needsOwnScreen } from '../reminders/answerKinds';
import { valueKindOf } from '../reminders/enteredValue';

/**
 * Returns what a tap on the reminder's circle does: ticks it, asks for its value, or opens its screen.
 * Returns undefined for health records and cycle reminders, which can't be answered.
 */
export function getAnswerMethod(reminder: DayReminder): 'tick' | 'value' | 'screen' | undefined {
  if (valueKindOf(reminder)) return 'value';
  if (needsOwnScreen(reminder)) return 'screen';
  return reminder.reminder_type === 'stack_reminder' || kindOfReminder(reminder) ? 'tick' : undefined;
}
