/*
 * Checks that the generated history contains connections which the trend search finds, and that
 * they come from the data and not from chance. createLogs builds 700 days of logs and groups them
 * by day. mixDays then takes each kind of entry from a different time, which breaks the
 * connections but keeps realistic entries. The test compares how many pairs the search finds in
 * both. Seed and clock are fixed, so each run sees the same logs.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { rangeOf } from '@/domain/basics/dateRange';
import { addDays, dayOf } from '@/domain/basics/dates';
import { findTrends } from '@/domain/insights/trends';
import type { TrendType } from '@/domain/insights/trendTypes';
import { logKindNames, logKindOf } from '@/domain/logKinds';
import { createEmptyRequest, logFromRequest } from '@/domain/logs/logs';
import type { LogDay, LogEntry } from '@/domain/records/records';
import { Account, createEmptyAccountData } from '../account';
import { readOfflineData } from '../views';
import { addHistory } from './history';

/**
 * Months count from 0, so this is 22 May 2024, the day that `range` ends on. Both have to change
 * together.
 */
const today = new Date(2024, 4, 22, 14, 0);
const range = rangeOf(30, '2024-05-22');

/** Creates the logs of several years. */
function createLogs(): (day: string) => LogEntry[] {
  let lastId = 1_000_000;
  const tools = { now: () => today, newId: () => ++lastId, accounts: () => [] };
  const about = { email: '', name: 'anna', passwordHash: null, age: 34, gender: 1, img: 0 };
  const account = new Account(createEmptyAccountData({ userId: 100_001, ...about }, 'history'), tools);
  addHistory(account, { days: 700, seed: 1, today });
  const answer: LogDay[] = readOfflineData(account)[apiEndpoints.GET_LOG_DATA];
  const days = new Map<string, LogEntry[]>();
  for (const log of answer.flatMap(({ entries }) => entries)) {
    const day = dayOf(log.date_time);
    // A day can have several logs, so they are collected instead of overwritten.
    days.set(day, [...(days.get(day) ?? []), log]);
  }
  return (day) => days.get(day) ?? [];
}

/**
 * The first kind stays on its day, the second comes from 45 days earlier, the fourth from 135. The
 * history has to reach back far enough for the last kind, or its days are empty.
 */
const daysApart = 45;

/**
 * Shuffles the logs: each kind of entry comes from another time of the year, so that entries of a day
 * have nothing in common.
 */
function mixDays(entriesOn: (day: string) => LogEntry[]) {
  const days = new Map<string, LogEntry[]>();
  const mix = (day: string): LogEntry[] =>
    logKindNames.flatMap((name, place) => {
      const kind = logKindOf(name);
      const empty = logFromRequest(createEmptyRequest({ stackId: 1, id: 1, time: `${day} 12:00:00` }));
      // Copies only the entries of this kind into an empty log dated `day`, so the result carries
      // the new date and nothing of the other kinds.
      return entriesOn(addDays(day, -place * daysApart)).map((log) =>
        kind.entriesIn(log).reduce<LogEntry>((log, entry) => kind.add(log, entry), empty),
      );
    });
  return (day: string): LogEntry[] => {
    // Keeps the mixed day, since the search asks for the same days again for each trend type.
    if (!days.has(day)) days.set(day, mix(day));
    return days.get(day)!;
  };
}

const pairsIn = (entriesOn: (day: string) => LogEntry[], type: TrendType): string[] =>
  findTrends(
    { entriesOn, namesOf: () => [] },
    { ...range, units: { isCelsius: true, weight: 'kg' } },
    { type, range },
  ).trends.map(({ about, other }) => `${about.name}, ${other.name}`);

const types: TrendType[] = ['symptoms', 'custom', 'factor', 'adherence'];

test('has connections that trends find, and hardly any once the days are shuffled', () => {
  const entriesOn = createLogs();
  const findAllPairs = (logs: typeof entriesOn) => types.flatMap((type) => pairsIn(logs, type));
  expect(pairsIn(entriesOn, 'symptoms')).toContain('Bloating, Spicy food');
  // If 60 pairs are found in the real logs, at most 3 may remain after shuffling. Finding none at
  // all fails too, as 0 is not less than 0.
  expect(findAllPairs(mixDays(entriesOn)).length).toBeLessThan(findAllPairs(entriesOn).length / 15);
});
