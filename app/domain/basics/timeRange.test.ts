import { addMinutes, isInOrder, toTimeRange, withEnd } from './timeRange';

const now = new Date(2026, 4, 22, 12, 0);

test.each([
  ['time', '09:32:00', '09:32:00', true],
  ['time', '09:32:00', '09:31:59', false],
  ['time', '22:00:00', '06:00:00', false],
  ['date', '2026-05-22', '2026-05-22', true],
  ['date', '2026-05-22', '2026-05-21', false],
  ['date', '2026-06-30', null, true],
] as const)('checks the order of a %s range from %s to %s: %s', (mode, start, end, expected) => {
  expect(isInOrder(mode, toTimeRange(mode, start, end, now))).toBe(expected);
});

test('adds minutes past midnight', () => {
  const range = addMinutes(toTimeRange('time', '23:50:00', '23:55:00', now), 10);
  expect(range.endTime).toEqual(new Date(2026, 4, 23, 0, 5));
  expect(isInOrder('time', range)).toBe(true);
});

test('adds minutes to the start if there is no end', () => {
  const { endTime, isNull } = addMinutes(toTimeRange('time', '09:32:00', null, now), 5);
  expect([endTime, isNull]).toEqual([new Date(2026, 4, 22, 9, 37), false]);
});

test('replaces a missing end by the present time, or by a later start', () => {
  expect(withEnd(toTimeRange('date', '2026-05-01', null, now), now).endTime).toEqual(now);
  expect(withEnd(toTimeRange('date', '2026-06-30', null, now), now).endTime).toEqual(new Date(2026, 5, 30));
});
