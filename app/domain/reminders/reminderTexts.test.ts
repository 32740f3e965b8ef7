import type { DayReminder } from '../records/dayReminders';
import { doneText } from './reminderTexts';

test.each([
  ['Headache', 'Headache saved.'],
  ['Suicidal thoughts', 'Check-in saved.'],
])('says that "%s" is done', (plan_name, said) => {
  const symptom = { reminder_type: 'plan_reminder', isSymptom: true, plan_name } as DayReminder;
  expect(doneText(symptom)).toBe(said);
});
