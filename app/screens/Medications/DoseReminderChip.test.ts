import { doseReminderText } from './DoseReminderChip';

test.each([
  ['today', '22 18:00', '22 20:10', '22', 'For 6:00 PM'],
  ['last evening', '21 18:00', '22 07:10', '22', 'For yesterday, 6:00 PM'],
  // The check-in was moved to the day before, but not this dose.
  ['today, in the check-in of yesterday', '22 18:00', '22 20:10', '21', 'For Fri, 6:00 PM'],
  ['yesterday, in its own check-in', '21 18:00', '21 20:10', '21', 'For 6:00 PM'],
  ['yesterday, and was taken after midnight', '21 20:00', '22 00:10', '21', 'For Thu, 8:00 PM'],
  ['the morning, ticked after midnight', '22 08:00', '22 00:15', '22', 'For today, 8:00 AM'],
])('names the day of the reminder only if it is ambiguous: %s', (_, due, taken, day, expected) => {
  jest.useFakeTimers({ now: new Date(2026, 4, 22, 20, 10) });
  const [reminder_time, date_time] = [due, taken].map((time) => `2026-05-${time}:00`);
  const dose = { reminder_id: 71, reminder_time, date_time };
  expect(doseReminderText(dose, `2026-05-${day} 20:10:00`)).toBe(expected);
  jest.useRealTimers();
});
