import { addDays, beginWeeksWith, dayIn, daysBetween, weekdayOf, weekOf } from './dates';

// 2024-05-19 was a Sunday.
test.each([
  ['2024-05-19', 0, '2024-05-13', '2024-05-19'],
  ['2024-05-20', 1, '2024-05-20', '2024-05-26'],
  ['2024-12-31', 2, '2024-12-30', '2025-01-05'],
  ['2024-02-29', 4, '2024-02-26', '2024-03-03'],
])('the week that contains %s', (day, weekday, monday, sunday) => {
  expect(weekdayOf(day)).toBe(weekday);
  expect([weekOf(day)[0], weekOf(day)[6]]).toEqual([monday, sunday]);
  expect(weekOf(day)).toContain(day);
});

test.each([
  ['an American', 0, '2024-05-19', '2024-05-19'],
  ['an American', 0, '2024-05-18', '2024-05-12'],
  ['an Egyptian', 6, '2024-05-19', '2024-05-18'],
])('the week of %s begins with weekday %i', (_, weekday, day, first) => {
  beginWeeksWith(weekday);
  expect(weekOf(day)[0]).toBe(first);
  beginWeeksWith(1);
});

test('days are counted on the calendar', () => {
  expect(addDays('2024-03-01', -1)).toBe('2024-02-29');
  expect(addDays('2024-12-31', 1)).toBe('2025-01-01');
  expect(daysBetween('2024-03-01 23:59:00', '2024-04-01 00:01:00')).toBe(31);
  expect(daysBetween('2024-03-01', '2024-02-01')).toBe(-29);
});

test('a record may name no day', () => {
  expect(['2024-05-19 08:00:00', '0000-00-00 00:00:00', '', null, undefined].map(dayIn)).toEqual([
    '2024-05-19',
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});
