import { logKindOf } from '../logKinds';
import {
  atPicked,
  freshCheckIn,
  isOfNoTime,
  onNextDay,
  withNumbersNow,
  withTime,
  type CheckIn,
} from './checkIn';

const now = new Date(2024, 4, 22, 10);

test.each<[string, 1 | -1, string]>([
  ['2024-05-22 10:00:00', -1, '2024-05-21 10:00:00'],
  ['2024-05-20 20:00:00', 1, '2024-05-21 20:00:00'],
  ['2024-05-21 20:00:00', 1, '2024-05-22 10:00:00'],
  ['2024-05-22 08:00:00', 1, '2024-05-22 10:00:00'],
])('from %s, a day by %i leads to %s: never to what is yet to come', (time, step, expected) => {
  expect(onNextDay(withTime(freshCheckIn(now), time), step, now).time).toBe(expected);
});

describe('in the night, the day before is the one that is just over: an hour of its first night would be two evenings ago', () => {
  const night = new Date(2024, 4, 22, 0, 30);
  const now = '2024-05-22 00:30:00';
  const back = (checkIn: CheckIn) => onNextDay(checkIn, -1, night);
  const forth = (checkIn: CheckIn) => onNextDay(checkIn, 1, night);
  const pick = (time: string, stood?: string) => (checkIn: CheckIn) => atPicked(checkIn, time, stood, night);

  test.each<[string, ((checkIn: CheckIn) => CheckIn)[], string]>([
    ['by the arrow', [back], '2024-05-21 23:59:00'],
    ['two days', [back, back], '2024-05-20 23:59:00'],
    ['and forth again', [back, forth], now],
    ['back, forth and back', [back, forth, back], '2024-05-21 23:59:00'],
    ['on the calendar', [pick('2024-05-21 00:30:00')], '2024-05-21 23:59:00'],
    ['three days on the calendar', [pick('2024-05-19 00:30:00')], '2024-05-19 23:59:00'],
    ['after a look at the hour', [pick(now), back], '2024-05-21 23:59:00'],
    // The check-in goes with the clock while the calendar is open.
    ['… that took a minute', [pick('2024-05-21 00:29:00', '2024-05-22 00:29:00')], '2024-05-21 23:59:00'],
    // Today hasn't come to 11:59 PM: there, the calendar has the present hour, which nobody has turned.
    ['on the calendar, forth, and back', [back, pick(now, now), back], '2024-05-21 23:59:00'],
    [
      '… without closing it',
      [back, pick('2024-05-21 00:30:00', '2024-05-21 00:30:00')],
      '2024-05-21 23:59:00',
    ],
    // Whoever chose an hour means it.
    ['at a chosen hour', [pick('2024-05-21 02:00:00')], '2024-05-21 02:00:00'],
    ['from a chosen hour', [pick('2024-05-21 02:00:00'), back], '2024-05-20 02:00:00'],
  ])('%s', (_, steps, expected) => {
    expect(steps.reduce((checkIn, step) => step(checkIn), freshCheckIn(night)).time).toBe(expected);
  });
});

test('a day that is picked on the calendar leaves the hour open, unless that was picked, too', () => {
  const fresh = freshCheckIn(now);
  const day = atPicked(fresh, '2024-05-20 10:00:00');
  const hour = atPicked(day, '2024-05-20 20:00:00');
  const checkIns = [day, atPicked(day, '2024-05-18 10:00:00'), hour, atPicked(hour, '2024-05-19 20:00:00')];
  expect(checkIns.map(({ hasOnlyDay }) => hasOnlyDay)).toEqual([true, true, false, false]);
});

test('a saved log that gets another day takes its times along, and leaves the words', () => {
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
])('an entry of %s with %j is that of a whole day: %s', (log_date, more, expected) => {
  const walk = { ...logKindOf('activity').empty('2026-12-21 00:00:00'), ...more };
  expect(isOfNoTime({ log_id: 1, log_date, entries: { activity: [walk] } })).toBe(expected);
});

test('a saved log that is being changed goes by the number that the service has given it since', () => {
  const checkIn = { ...freshCheckIn(new Date()), opened: { log_id: 7, log_date: '2026-05-22', entries: {} } };
  const numbered = withNumbersNow({ ...freshCheckIn(new Date()), waiting: checkIn }, (id) => id + 100);
  expect(numbered.waiting!.opened!.log_id).toBe(107);
  expect(withNumbersNow(checkIn, (id) => id)).toBe(checkIn);
});
