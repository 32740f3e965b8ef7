/*
 * Runs the functions for known days against a small in-memory store, so the ranges that one call
 * marks are there for the next search. The steps of the first test build on each other: their
 * order matters.
 */
import type { CachedRecords } from './cachedRecords';
import { markDaysKnown, markDaysKnownSince, findMissingDays } from './knownDays';

function emptyRecords(): CachedRecords {
  const values = new Map<string, any>();
  return {
    get: (key: string) => values.get(key),
    set: (key, value) => void values.set(key, value),
    keys: () => [...values.keys()],
    logs: undefined as never,
  };
}
const range = (from: string, to: string) => ({ from: `2026-${from}`, to: `2026-${to}` });

test("requests only the days that the service hasn't sent yet", () => {
  const records = emptyRecords();
  expect(findMissingDays(records, range('05-16', '05-22'))).toEqual(range('05-16', '05-22'));
  markDaysKnownSince(records, '2026-05-10', true);
  // The user jumps to January, and scrolls back from there.
  markDaysKnown(records, range('01-01', '01-31'));
  const missing = (from: string, to: string) => findMissingDays(records, range(from, to));
  expect(missing('05-10', '05-22')).toBeUndefined();
  expect(missing('01-05', '01-31')).toBeUndefined();
  // 15 May lies in the range that is open from 10 May on, so the end moves back to 9 May.
  expect(missing('04-20', '05-15')).toEqual(range('04-20', '05-09'));
  expect(missing('01-20', '02-10')).toEqual(range('02-01', '02-10'));
  expect(missing('03-01', '03-31')).toEqual(range('03-01', '03-31'));
  // Fills the gap exactly: it touches 31 January and 10 May, so all three ranges merge into one
  // that covers the whole year.
  markDaysKnown(records, range('02-01', '05-09'));
  expect(missing('01-01', '12-31')).toBeUndefined();
  expect(missing('01-01', '01-01')).toBeUndefined();
});

test('expects older logs only if the user has a plan', () => {
  const [withPlan, without] = [emptyRecords(), emptyRecords()];
  markDaysKnownSince(withPlan, undefined, true);
  markDaysKnownSince(without, undefined, false);
  const week = range('05-16', '05-22');
  expect([findMissingDays(withPlan, week), findMissingDays(without, week)]).toEqual([week, undefined]);
});
