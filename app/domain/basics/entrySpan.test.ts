import { lengthened, meantSpan, withStart } from './entrySpan';
import { timeOf, timeText } from './dates';

const now = timeOf('2026-05-22 09:00:00');
const span = (start: string, end: string) => ({
  start: timeOf(`2026-05-${start}:00`),
  end: timeOf(`2026-05-${end}:00`),
});

test.each([
  ['an hour', '21 10:00', '21 11:00', '2026-05-21 11:00:00'],
  ['past midnight, with a day for each', '21 23:50', '22 00:05', '2026-05-22 00:05:00'],
  ['past midnight, both on one day', '21 23:50', '21 00:05', '2026-05-22 00:05:00'],
  ['backwards within a day', '21 10:00', '21 09:00', undefined],
  ['past a midnight that is yet to come', '22 08:00', '22 02:00', undefined],
])('%s', (_, start, end, meant) => {
  const found = meantSpan(span(start, end), now);
  expect(found && timeText(found.end)).toBe(meant);
});

test('another start takes a moment with it, and leaves a later end where it is', () => {
  const start = timeOf('2026-05-21 12:00:00');
  expect(withStart(span('21 10:00', '21 10:00'), start, now)).toEqual({ start, end: start });
  expect(withStart(span('21 10:00', '21 13:00'), start, now).end).toEqual(timeOf('2026-05-21 13:00:00'));
  expect(withStart(span('21 10:00', '21 11:00'), start, now).end).toEqual(start);
});

test.each([
  ['a run, to the day before', ['21 07:25', '21 07:58'], '20 07:25', '20 07:58'],
  ['… to the day after', ['21 07:25', '21 07:58'], '22 07:25', '22 07:58'],
  ['a party past midnight', ['20 22:00', '21 01:00'], '19 22:00', '20 01:00'],
  ['a cold of three days, which began earlier', ['18 08:00', '21 08:00'], '17 08:00', '21 08:00'],
])('on another day, it takes as long as before: %s', (_, [from, to], start, end) => {
  const moved = span(start, end);
  expect(withStart(span(from, to), moved.start, now)).toEqual(moved);
});

test('an evening’s run that is moved to this morning has just ended', () => {
  expect(withStart(span('21 18:00', '21 18:40'), now, now)).toEqual(span('22 08:20', '22 09:00'));
});

test.each([
  ['what is over ends later', '22 08:00', '22 08:20', '22 08:00', '22 08:30'],
  ['what has just ended began earlier', '22 08:55', '22 08:55', '22 08:50', '22 09:00'],
])('ten minutes more: %s', (_, start, end, from, to) => {
  expect(lengthened(span(start, end), 10, now)).toEqual(span(from, to));
});
