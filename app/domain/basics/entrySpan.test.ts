/*
 * Checks how spans are corrected, moved and lengthened, against a fixed current time of 09:00 on
 * 22 May 2026. The functions take that time as an argument, so the cases about the future give the
 * same result on any day.
 */
import { lengthenSpan, correctSpan, withStart } from './entrySpan';
import { parseTime, timeText } from './dates';

const now = parseTime('2026-05-22 09:00:00');
/**
 * Takes day and time, such as '21 10:00', and places both ends in May 2026.
 */
const span = (start: string, end: string) => ({
  start: parseTime(`2026-05-${start}:00`),
  end: parseTime(`2026-05-${end}:00`),
});

// An end before the start is tried one day later: 00:05 is then 15 minutes after 23:50, but 09:00
// is 23 hours after 10:00, over the limit of 12. The end on the 20th at 07:00 is still before its
// start even then.
test.each([
  ['an hour', '21 10:00', '21 11:00', '2026-05-21 11:00:00'],
  ['past midnight, with two days', '21 23:50', '22 00:05', '2026-05-22 00:05:00'],
  ['past midnight, with the same day twice', '21 23:50', '21 00:05', '2026-05-22 00:05:00'],
  ['an end before the start', '21 10:00', '21 09:00', undefined],
  ['an end on the day before', '21 20:00', '20 07:00', undefined],
  ['an end in the future', '22 08:00', '22 02:00', undefined],
])('corrects the end of a span: %s', (_, start, end, expectedEnd) => {
  const corrected = correctSpan(span(start, end), now);
  expect(corrected && timeText(corrected.end)).toBe(expectedEnd);
});

test('moves a moment to another start, but keeps a later end', () => {
  const start = parseTime('2026-05-21 12:00:00');
  expect(withStart(span('21 10:00', '21 10:00'), start, now)).toEqual({ start, end: start });
  expect(withStart(span('21 10:00', '21 13:00'), start, now).end).toEqual(parseTime('2026-05-21 13:00:00'));
  expect(withStart(span('21 10:00', '21 11:00'), start, now).end).toEqual(start);
});

// The cold lasts 4320 minutes, more than the 1440 of a day, so only its start moves.
test.each([
  ['a run, to the day before', ['21 07:25', '21 07:58'], '20 07:25', '20 07:58'],
  ['a run, to the day after', ['21 07:25', '21 07:58'], '22 07:25', '22 07:58'],
  ['a party past midnight', ['20 22:00', '21 01:00'], '19 22:00', '20 01:00'],
  ['a cold of three days, which keeps its end', ['18 08:00', '21 08:00'], '17 08:00', '21 08:00'],
])('keeps the length of a span on another day: %s', (_, [from, to], start, end) => {
  const moved = span(start, end);
  expect(withStart(span(from, to), moved.start, now)).toEqual(moved);
});

// 40 minutes from 09:00 would end at 09:40, so the whole run moves back by 40.
test('ends a run now that is moved from last evening to this morning', () => {
  expect(withStart(span('21 18:00', '21 18:40'), now, now)).toEqual(span('22 08:20', '22 09:00'));
});

// 08:55 plus ten minutes is five past the current time, so both ends move back by five.
test.each([
  ['at its end, if it is in the past', '22 08:00', '22 08:20', '22 08:00', '22 08:30'],
  ['at its start, if it has just ended', '22 08:55', '22 08:55', '22 08:50', '22 09:00'],
])('lengthens a span by ten minutes: %s', (_, start, end, from, to) => {
  expect(lengthenSpan(span(start, end), 10, now)).toEqual(span(from, to));
});
