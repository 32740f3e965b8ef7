import { doseForText } from './DoseFor';

test.each([
  ['today', '22 18:00', '22 20:10', 'For 6:00 PM'],
  ['last evening', '21 18:00', '22 20:10', 'For yesterday, 6:00 PM'],
  // Left behind when its check-in was moved to the day before.
  ['today, in the check-in of yesterday', '22 18:00', '21 20:10', 'For today, 6:00 PM'],
  ['yesterday, in its own check-in', '21 18:00', '21 20:10', 'For 6:00 PM'],
  ['the morning, told by who is still up', '22 08:00', '22 00:15', 'For today, 8:00 AM'],
])('a dose for %s says its day where it could be taken for another one', (_, due, now, said) => {
  jest.useFakeTimers({ now: new Date(2026, 4, 22, 20, 10) });
  const dose = { reminder_id: 71, reminder_time: `2026-05-${due}:00` };
  expect(doseForText(dose, `2026-05-${now}:00`)).toBe(said);
  jest.useRealTimers();
});
