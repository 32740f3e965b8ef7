import { addDays, dayText } from '../basics/dates';
import { healthKinds } from '../catalogues/healthKinds';
import { readingId } from '../records/localIds';
import type { LogEntry } from '../records/records';
import { findImportStart } from './findImportStart';

test('continues from the newest reading in the journal, but from 30 days ago at most', () => {
  const today = dayText();
  const log = { cache_log_id: readingId(healthKinds.sleep.number, 1) } as LogEntry;
  const begins = (daysAgo: number) =>
    findImportStart((day) => (day === addDays(today, -daysAgo) ? [log] : []), 'sleep');
  expect([0, 20, 35, 500].map(begins)).toEqual([0, 20, 30, 0].map((days) => addDays(today, -days)));
});
