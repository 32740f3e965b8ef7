import type { CachedRecords } from './cachedRecords';
import { knowDays, knowDaysSince, missingDays } from './knownDays';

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

test('what the service has told is not asked for again, the days between are', () => {
  const records = emptyRecords();
  expect(missingDays(records, range('05-16', '05-22'))).toEqual(range('05-16', '05-22'));
  knowDaysSince(records, '2026-05-10', true);
  // The person jumps to January, and comes back slowly.
  knowDays(records, range('01-01', '01-31'));
  const missing = (from: string, to: string) => missingDays(records, range(from, to));
  expect(missing('05-10', '05-22')).toBeUndefined();
  expect(missing('01-05', '01-31')).toBeUndefined();
  expect(missing('04-20', '05-15')).toEqual(range('04-20', '05-09'));
  expect(missing('01-20', '02-10')).toEqual(range('02-01', '02-10'));
  expect(missing('03-01', '03-31')).toEqual(range('03-01', '03-31'));
  knowDays(records, range('02-01', '05-09'));
  expect(missing('01-01', '12-31')).toBeUndefined();
  expect(missing('01-01', '01-01')).toBeUndefined();
});

test('whoever has a plan may have older logs than the service told, whoever has none has no logs', () => {
  const [withPlan, without] = [emptyRecords(), emptyRecords()];
  knowDaysSince(withPlan, undefined, true);
  knowDaysSince(without, undefined, false);
  const week = range('05-16', '05-22');
  expect([missingDays(withPlan, week), missingDays(without, week)]).toEqual([week, undefined]);
});
