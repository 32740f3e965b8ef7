import type { DayReminder } from '../records/dayReminders';
import { kindOfReminder, needsOwnScreen } from '../reminders/answerKinds';
import { valueKindOf } from '../reminders/enteredValue';

/**
 * What a touch on a reminder's circle leads to: a tick is all, its value is asked for, or its own screen opens. Appointments and cycle
 * reminders only tell something.
 */
export function wantedAnswer(reminder: DayReminder): 'tick' | 'value' | 'screen' | undefined {
  if (valueKindOf(reminder)) return 'value';
  if (needsOwnScreen(reminder)) return 'screen';
  return reminder.reminder_type === 'stack_reminder' || kindOfReminder(reminder) ? 'tick' : undefined;
}
