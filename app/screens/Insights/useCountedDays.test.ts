import { addDays, dayText } from '@/domain/basics/dates';
import { enteredLogs } from '@/domain/charts/testing/enteredLogs';
import { ownRecords, ReportScope, type ReportSource } from '@/store/ReportScope';
import { countedDaysOf } from './useCountedDays';

const today = dayText();
const before = (days: number) => addDays(today, -days);
const plan = (key: number, days: number) => ({ key, name: '', startDate: `${before(days)} 08:00:00` });

interface Person {
  /** How many days ago something was written. */
  wrote: readonly number[];
  hasOlderLogs?: boolean;
  planSince: number;
}

function seen({ wrote, hasOlderLogs = false, planSince }: Person): string[] {
  const lines = wrote.map((days) => ({
    day: before(days),
    time: '20:00',
    save: 0,
    kind: 'symptom',
    name: 'Headache',
    amount: 5,
  }));
  const source: ReportSource = Object.create(ownRecords, {
    logs: { value: { ...enteredLogs(lines), knows: () => true } },
    plans: { value: [plan(1, planSince)] },
    hasLogsBefore: { value: () => hasOlderLogs },
  });
  const report = new ReportScope(undefined, source);
  report.setRange({ from: before(6), to: today });
  return [...countedDaysOf(report).inSight];
}

const lastDays = (first: number) => Array.from({ length: first }, (_, place) => before(place + 1));

test.each<[string, Person, string[]]>([
  ['the first entry ever lies in the middle', { wrote: [3, 1], planSince: 3 }, lastDays(3)],
  ['it is the first since months', { wrote: [3], planSince: 300, hasOlderLogs: true }, lastDays(6)],
  ['a plan began lately, beside an older one', { wrote: [3], planSince: 4, hasOlderLogs: true }, lastDays(3)],
  ['something was written today alone', { wrote: [0], planSince: 0 }, [today]],
])('%s', (_, person, days) => {
  expect(seen(person)).toEqual(days);
});
