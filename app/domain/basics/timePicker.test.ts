import { quickTimeIndex, quickTimes, turnWheel, suggestVisitTime } from './timePicker';

const at = (hour: number, minute: number) => new Date(2026, 4, 22, hour, minute);

test.each([
  [11, 59, 'days_morning'],
  [12, 0, 'days_noon'],
  [16, 0, 'days_evening'],
  [19, 59, 'days_evening'],
  [20, 0, 'days_night'],
])('selects for %i:%i the button %s', (hour, minute, name) => {
  expect(quickTimes[quickTimeIndex(at(hour, minute))].name).toBe(name);
});

test.each([
  ['a minute within the limits', at(14, 20), { minute: 5 }, { maximum: at(14, 20) }, at(14, 5)],
  ['a minute after the latest time', at(14, 20), { minute: 45 }, { maximum: at(14, 20) }, at(13, 45)],
  ['a minute before the earliest time', at(9, 45), { minute: 5 }, { minimum: at(9, 30) }, at(10, 5)],
  ['an hour after the latest time', at(14, 20), { hour: 16 }, { maximum: at(14, 30) }, at(14, 30)],
  ['a minute that only yesterday has', at(0, 10), { minute: 45 }, { maximum: at(0, 20) }, at(0, 20)],
])('keeps the limits when a wheel is turned: %s', (_, time, part, limits, result) => {
  expect(turnWheel(time, part, limits)).toEqual(result);
});

test.each([
  [14, 37, 14],
  [6, 51, 9],
  [21, 10, 9],
])('at %i:%i, offers %i:00 for an appointment', (hour, minute, shown) => {
  expect(suggestVisitTime(at(hour, minute))).toEqual(at(shown, 0));
});
