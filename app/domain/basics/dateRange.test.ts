import {
  daysIn,
  doubleRange,
  shiftRange,
  rangeProblem,
  rangeOf,
  extendRange,
  defaultRange,
} from './dateRange';

const range = (from: string, to: string) => ({ from: `2026-${from}`, to: `2026-${to}` });
const today = '2026-05-22';

test('uses the number of days in the settings, or seven', () => {
  expect(defaultRange(today, 0)).toEqual(range('05-16', '05-22'));
  expect(defaultRange(today, 30)).toEqual(range('04-23', '05-22'));
  expect(daysIn(rangeOf(1, today))).toEqual([today]);
  expect(daysIn(range('03-28', '03-30'))).toEqual(['2026-03-30', '2026-03-29', '2026-03-28']);
});

test.each([
  ['back', -1, range('05-16', '05-22'), range('05-09', '05-15')],
  ['forward, beyond today', 1, range('05-16', '05-22'), range('05-23', '05-29')],
  ['over the day when the clocks change', -1, range('03-29', '04-04'), range('03-22', '03-28')],
  ['a single day', -1, range('05-22', '05-22'), range('05-22', '05-22')],
] as const)('moves a range by its own length: %s', (_, way, before, after) => {
  expect(shiftRange(before, way)).toEqual(after);
});

test.each([
  ['the start stays', range('04-22', '05-01'), range('04-22', '05-22')],
  ['a start too long ago is dropped', range('02-01', '02-08'), range('03-23', '05-22')],
  ['a future range becomes the last seven days', range('05-22', '05-29'), range('05-16', '05-22')],
])('extends a range to today: %s', (_, before, after) => {
  expect(extendRange(today, before, 0)).toEqual(after);
  expect(rangeProblem(extendRange(today, before, 0))).toBeUndefined();
});

test('doubles a range each time, up to two months', () => {
  const lengths = [range('05-16', '05-22')];
  for (let next = doubleRange(lengths[0]); next; next = doubleRange(next)) lengths.unshift(next);
  expect(lengths.map(({ from }) => from.slice(5))).toEqual(['03-23', '03-28', '04-25', '05-09', '05-16']);
  // A single day grows too; two short months are the end as well.
  expect(doubleRange(range('05-22', '05-22'))).toEqual(range('05-21', '05-22'));
  expect(doubleRange(range('01-02', '03-01'))).toBeUndefined();
});

test.each([
  [range('05-22', '05-22'), undefined],
  [range('07-01', '08-31'), undefined],
  [range('06-30', '08-31'), 'toast_syminsight'],
  [range('05-22', '05-21'), 'range_order'],
])("says why the range %j can't be shown: %s", (chosen, problem) => {
  expect(rangeProblem(chosen)).toBe(problem);
});
