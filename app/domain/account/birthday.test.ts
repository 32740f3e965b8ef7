import { ageOn, birthdayOfWheels, toWheelIndexes } from './birthday';

const today = '2024-05-22';

test.each([
  ['1990-01-01', 34],
  ['1990-05-22', 34],
  ['1990-05-23', 33],
  ['2000-02-29', 24],
])('calculates the age of a user born on %s: %i', (birthday, age) => {
  expect(ageOn(today, birthday)).toBe(age);
});

test.each([
  ['the same day', {}, '1990-01-31'],
  ['a shorter month', { month: 1 }, '1990-02-28'],
  ['the last day of a shorter month in a leap year', { month: 1, year: 1988 - 1894 }, '1988-02-29'],
  ['too young by a week', { day: 28, month: 4, year: 120 }, '2014-05-22'],
  ['too old by a day', { day: 20, month: 4, year: 0 }, '1894-05-22'],
])('reads a birthday from the wheels: %s', (_, turned, birthday) => {
  expect(birthdayOfWheels({ ...toWheelIndexes('1990-01-31', today), ...turned }, today)).toBe(birthday);
});
