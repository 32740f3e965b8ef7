import { nextTime, timesAtFirst } from './firstItems';

test.each([
  [timesAtFirst, '15:30:00'],
  [['20:00:00'], '12:00:00'],
  [['12:00:00'], '20:00:00'],
  [['12:00:00', '15:30:00', '20:00:00', '22:30:00'], '06:00:00'],
])('beside %j the next time is %s', (times, next) => {
  expect(nextTime(times)).toBe(next);
});
