import { freshCheckIn, onNextDay, withTime } from './checkIn';

const now = new Date(2024, 4, 22, 10);

test.each<[string, 1 | -1, string]>([
  ['2024-05-22 10:00:00', -1, '2024-05-21 10:00:00'],
  ['2024-05-20 20:00:00', 1, '2024-05-21 20:00:00'],
  ['2024-05-21 20:00:00', 1, '2024-05-22 10:00:00'],
  ['2024-05-22 08:00:00', 1, '2024-05-22 10:00:00'],
])('from %s, a day by %i leads to %s: never to what is yet to come', (time, step, expected) => {
  expect(onNextDay(withTime(freshCheckIn(now), time), step, now).time).toBe(expected);
});
