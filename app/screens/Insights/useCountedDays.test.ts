/*
 * Runs `getCountedDays` on small made-up journals and compares the days it finds within a short
 * report that ends today. Each case describes a person in numbers of days ago; `findDays` turns
 * that into logs, a plan and a source for a real `ReportScope`, and hands back only `inRange`. The
 * days come newest first, so the expected lists have that order, too.
 */
import { addDays, dayText } from '@/domain/basics/dates';
import { createLogs } from '@/domain/charts/testing/enteredLogs';
import { readingId } from '@/domain/records/localIds';
import { ownRecords, ReportScope, type ReportSource } from '@/store/ReportScope';
import { getCountedDays } from './useCountedDays';

const today = dayText();
const before = (days: number) => addDays(today, -days);
const plan = (key: number, days: number) => ({ key, name: '', startDate: `${before(days)} 08:00:00` });

interface Person {
  /** How many days ago the user logged something. */
  wrote: readonly number[];
  /** How many days ago only a watch recorded something. */
  walked?: readonly number[];
  hasOlderLogs?: boolean;
  /**
   * How many days ago the plan began. Together with `hasOlderLogs`, it makes all days count only
   * if it lies before the first loaded day, which is more than 60 days before the range: 300 is
   * enough, 4 isn't.
   */
  planSince: number;
}

function findDays({ wrote, walked = [], hasOlderLogs = false, planSince }: Person): string[] {
  const lines = [...wrote, ...walked].map((days) => ({
    day: before(days),
    time: '20:00',
    save: 0,
    kind: 'symptom',
    name: 'Headache',
    amount: 5,
  }));
  const logs = createLogs(lines);
  const entriesOn = (day: string) =>
    logs
      .entriesOn(day)
      .map((log) => (walked.map(before).includes(day) ? { ...log, cache_log_id: readingId(1, 1) } : log));
  // Inherits from `ownRecords` and shadows only what a case controls, so the shared object stays
  // unchanged. `entriesOn` has to follow the spread of `logs` to replace the one in there.
  const source: ReportSource = Object.create(ownRecords, {
    logs: { value: { ...logs, entriesOn, hasLoaded: () => true } },
    plans: { value: [plan(1, planSince)] },
    hasLogsBefore: { value: () => hasOlderLogs },
  });
  const report = new ReportScope(undefined, source);
  report.setRange({ from: before(6), to: today });
  return [...getCountedDays(report).inRange];
}

/**
 * Starts with yesterday and leaves out today: `lastDays(3)` gives the days 1, 2 and 3 days ago.
 */
const lastDays = (first: number) => Array.from({ length: first }, (_, place) => before(place + 1));

test.each<[string, Person, string[]]>([
  ['the journal begins within the range', { wrote: [3, 1], planSince: 3 }, lastDays(3)],
  ['older logs aren’t loaded', { wrote: [3], planSince: 300, hasOlderLogs: true }, lastDays(6)],
  [
    'the plan is new, and another one has older logs',
    { wrote: [3], planSince: 4, hasOlderLogs: true },
    lastDays(3),
  ],
  ['a watch has added earlier days', { wrote: [3, 1], walked: [6, 5, 4], planSince: 3 }, lastDays(3)],
  ['the only entry is from today', { wrote: [0], planSince: 0 }, [today]],
])('finds the counted days of a report if %s', (_, person, days) => {
  expect(findDays(person)).toEqual(days);
});
