import { addDays, setFirstWeekday, dayIn, daysBetween, weekdayOf, weekOf } from './dates';

// 2024-05-19 was a Sunday.
test.each([
  [0, '2024-05-19', '2024-05-13', '2024-05-19'],
  [1, '2024-05-20', '2024-05-20', '2024-05-26'],
  [2, '2024-12-31', '2024-12-30', '2025-01-05'],
  [4, '2024-02-29', '2024-02-26', '2024-03-03'],
])('finds weekday %i of %s and its week', (weekday, day, monday, sunday) => {
  expect(weekdayOf(day)).toBe(weekday);
  expect([weekOf(day)[0], weekOf(day)[6]]).toEqual([monday, sunday]);
  expect(weekOf(day)).toContain(day);
});

test.each([
  ['an American', 0, '2024-05-19', '2024-05-19'],
  ['an American', 0, '2024-05-18', '2024-05-12'],
  ['an Egyptian', 6, '2024-05-19', '2024-05-18'],
])('begins the week of %s with weekday %i', (_, weekday, day, first) => {
  setFirstWeekday(weekday);
  expect(weekOf(day)[0]).toBe(first);
  setFirstWeekday(1);
});

test('counts calendar days, whatever the time', () => {
  expect(addDays('2024-03-01', -1)).toBe('2024-02-29');
  expect(addDays('2024-12-31', 1)).toBe('2025-01-01');
  expect(daysBetween('2024-03-01 23:59:00', '2024-04-01 00:01:00')).toBe(31);
  expect(daysBetween('2024-03-01', '2024-02-01')).toBe(-29);
});

test('returns undefined if a record has no day', () => {
  expect(['2024-05-19 08:00:00', '0000-00-00 00:00:00', '', null, undefined].map(dayIn)).toEqual([
    '2024-05-19',
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});
