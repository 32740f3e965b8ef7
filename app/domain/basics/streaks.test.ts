import { addDays } from './dates';
import { bestStreak, currentStreak } from './streaks';

const today = '2024-03-11';
/** The days that many days ago, newest first. */
const days = (...ago: number[]) => ago.map((count) => addDays(today, -count));

test.each([
  ['none', [], 0, null, 0],
  ['today, yesterday, three days ago', [0, 1, 3], 2, 0, 2],
  ['yesterday and the day before', [1, 2], 2, 1, 2],
  ['two days ago', [2], 0, null, 1],
  ['a log dated ahead changes nothing', [-2, 0, 1], 2, 0, 2],
  ['the older streak is longer', [0, 2, 3, 4], 1, 0, 3],
  ['over the end of February and a clock change', [...Array(20).keys()], 20, 0, 20],
])('finds streaks: %s', (_name, ago, value, end, best) => {
  expect(currentStreak(days(...ago), today)).toEqual({ value, date: end === null ? null : days(end)[0] });
  expect(bestStreak(days(...ago)).value).toBe(best);
});

test('returns the newest of equal streaks as the best', () => {
  expect(bestStreak(days(0, 1, 2, 5, 6, 7))).toEqual({ value: 3, date: today });
});
