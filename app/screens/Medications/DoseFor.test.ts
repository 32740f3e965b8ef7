import { doseForText } from './DoseFor';

const dose = (reminder_time: string) => ({ reminder_id: 71, reminder_time: `2026-05-${reminder_time}:00` });

test.each([
  ['today', '22 18:00', 22, 'For 6:00 PM'],
  ['last evening', '21 18:00', 22, 'For yesterday, 6:00 PM'],
  // Left behind when its check-in was moved to the day before.
  ['today, in the check-in of yesterday', '22 18:00', 21, 'For today, 6:00 PM'],
  ['yesterday, in its own check-in', '21 18:00', 21, 'For 6:00 PM'],
])('a dose for %s says the day where it isn’t that of the check-in', (_, time, day, said) => {
  jest.useFakeTimers({ now: new Date(2026, 4, 22, 20, 10) });
  expect(doseForText(dose(time), new Date(2026, 4, day, 20, 10))).toBe(said);
  jest.useRealTimers();
});
