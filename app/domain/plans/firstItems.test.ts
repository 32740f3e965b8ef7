import { findUnusedTime, initialWellBeingTimes } from './firstItems';

test.each([
  [initialWellBeingTimes, '15:30:00'],
  [['20:00:00'], '12:00:00'],
  [['12:00:00'], '20:00:00'],
  [['12:00:00', '15:30:00', '20:00:00', '22:30:00'], '06:00:00'],
])("suggests a time that isn't used yet: for %j, it is %s", (times, next) => {
  expect(findUnusedTime(times)).toBe(next);
});
