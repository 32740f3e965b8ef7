import { logKindOf } from '../logKinds';
import {
  withPickedTime,
  freshCheckIn,
  hasNoTimeOfDay,
  moveByDay,
  withoutLocalIds,
  withTime,
  type CheckIn,
} from './checkIn';

const now = new Date(2024, 4, 22, 10);

test.each<[string, 1 | -1, string]>([
  ['2024-05-22 10:00:00', -1, '2024-05-21 10:00:00'],
  ['2024-05-20 20:00:00', 1, '2024-05-21 20:00:00'],
  ['2024-05-21 20:00:00', 1, '2024-05-22 10:00:00'],
  ['2024-05-22 08:00:00', 1, '2024-05-22 10:00:00'],
])('moves a check-in of %s by %i day to %s, but never into the future', (time, step, expected) => {
  expect(moveByDay(withTime(freshCheckIn(now), time), step, now).time).toBe(expected);
});

describe('after midnight, the day before means the evening that has just ended', () => {
  const night = new Date(2024, 4, 22, 0, 30);
  const now = '2024-05-22 00:30:00';
  const back = (checkIn: CheckIn) => moveByDay(checkIn, -1, night);
  const forth = (checkIn: CheckIn) => moveByDay(checkIn, 1, night);
  const pick = (time: string, shownTime?: string) => (checkIn: CheckIn) =>
    withPickedTime(checkIn, time, shownTime, night);

  test.each<[string, ((checkIn: CheckIn) => CheckIn)[], string]>([
    ['by the arrow', [back], '2024-05-21 23:59:00'],
    ['by the arrow twice', [back, back], '2024-05-20 23:59:00'],
    ['one day back, and forward again', [back, forth], now],
    ['back, forward and back again', [back, forth, back], '2024-05-21 23:59:00'],
    ['on the calendar', [pick('2024-05-21 00:30:00')], '2024-05-21 23:59:00'],
    ['three days back on the calendar', [pick('2024-05-19 00:30:00')], '2024-05-19 23:59:00'],
    ['after the picker was opened and closed', [pick(now), back], '2024-05-21 23:59:00'],
    // The check-in follows the clock while the calendar is open.
    [
      'on a calendar that was open for a minute',
      [pick('2024-05-21 00:29:00', '2024-05-22 00:29:00')],
      '2024-05-21 23:59:00',
    ],
    // It isn't 11:59 PM yet, so the calendar shows the present hour for today. The user hasn't changed it.
    ['after choosing today on the calendar', [back, pick(now, now), back], '2024-05-21 23:59:00'],
    [
      'by choosing the same day again',
      [back, pick('2024-05-21 00:30:00', '2024-05-21 00:30:00')],
      '2024-05-21 23:59:00',
    ],
    // A chosen hour is kept.
    ['at a chosen hour', [pick('2024-05-21 02:00:00')], '2024-05-21 02:00:00'],
    ['from a chosen hour', [pick('2024-05-21 02:00:00'), back], '2024-05-20 02:00:00'],
  ])('%s', (_, steps, expected) => {
    expect(steps.reduce((checkIn, step) => step(checkIn), freshCheckIn(night)).time).toBe(expected);
  });
});

test('keeps the hour open when only the day is picked', () => {
  const fresh = freshCheckIn(now);
  const day = withPickedTime(fresh, '2024-05-20 10:00:00');
  const hour = withPickedTime(day, '2024-05-20 20:00:00');
  const checkIns = [
    day,
    withPickedTime(day, '2024-05-18 10:00:00'),
    hour,
    withPickedTime(hour, '2024-05-19 20:00:00'),
  ];
  expect(checkIns.map(({ hasOnlyDay }) => hasOnlyDay)).toEqual([true, true, false, false]);
});

test('moves the times of a saved log to its new day, but not the dates in texts', () => {
  const msg = '2026-05-20 was the day of the move.';
  const page = {
    msg,
    diaryTitle: '',
    diaryDate: '2026-05-20 21:00:00',
    picture_url: '',
    picture_caption: '',
  };
  const entries = { diary: [page] };
  const log = { log_id: 1, log_date: '2026-05-20 21:00:00', entries };
  const moved = withTime(
    { ...freshCheckIn(new Date(2026, 4, 20)), entries, opened: log },
    '2026-05-21 21:00:00',
  );
  expect(moved.entries.diary).toEqual([{ ...page, diaryDate: '2026-05-21 21:00:00' }]);
});

test.each([
  ['2026-12-21T00:00:00Z', { source_total: 7000 }, true],
  ['2026-12-21T07:10:00Z', { source_total: 7000 }, false],
  ['2026-12-21T00:00:00Z', {}, false],
])('in a log of %s, an entry with %j is about the whole day: %s', (log_date, more, expected) => {
  const walk = { ...logKindOf('activity').empty('2026-12-21 00:00:00'), ...more };
  expect(hasNoTimeOfDay({ log_id: 1, log_date, entries: { activity: [walk] } })).toBe(expected);
});

test('replaces the local id of an opened log, also in the waiting check-in', () => {
  const checkIn = { ...freshCheckIn(new Date()), opened: { log_id: 7, log_date: '2026-05-22', entries: {} } };
  const numbered = withoutLocalIds({ ...freshCheckIn(new Date()), waiting: checkIn }, (id) => id + 100);
  expect(numbered.waiting!.opened!.log_id).toBe(107);
  expect(withoutLocalIds(checkIn, (id) => id)).toBe(checkIn);
});
