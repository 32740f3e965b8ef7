import { findLastDiaryText } from './findLastDiaryText';
import { addDays } from '../basics/dates';
import type { LogEntry } from '../records/records';

const log = (stack_id: number | string, msg: string, log_id = 0) => ({ stack_id, msg, log_id }) as LogEntry;

/** Plan 1 is written in every day, plan 2 now and then. */
const daily = (days: number, others: Record<number, LogEntry>) => {
  const read: string[] = [];
  const today = '2026-03-01';
  const names = Array.from({ length: days }, (_, back) => addDays(today, -back));
  const entriesOn = (day: string) => {
    read.push(day);
    const other = others[names.indexOf(day)];
    return [log(1, `Day ${names.indexOf(day)}`), ...(other ? [other] : [])];
  };
  return { read, logs: { daysWith: () => names, entriesOn } };
};

test('finds the last text of a plan without reading years of another plan', () => {
  const { logs, read } = daily(1826, {
    3: log(2, '<p></p>'),
    9: log('2', '<p>Second</p>', 76),
    12: log(2, 'Third', 77),
  });
  expect(findLastDiaryText(logs, 1)).toBe('Day 0');
  expect(findLastDiaryText(logs, 2)).toBe('<p>Second</p>');
  // The log that is being edited is skipped.
  expect(findLastDiaryText(logs, 2, '76')).toBe('Third');
  read.length = 0;
  expect(findLastDiaryText(logs, 3)).toBe('');
  expect(read.length).toBeLessThan(100);
});
