import { apiEndpoints } from '@/config/apiEndpoints';
import {
  findUpcomingPhases,
  findCycleAt,
  getCalendarMark,
  predictCycleOn,
  getDayOfCycle,
  getMaxLutealLength,
  findPhaseOn,
  getPhaseShares,
  predictCycle,
  isTooNearToPeriod,
  findPregnancyOfPlan,
  findRecordedCycles,
  type RecordedCycle,
} from './cycles';
import { addDays } from '../basics/dates';
import { itemKey, type IndexedLogs } from './logIndex';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { Condition } from '../records/healthRecords/condition';
import type { CycleSettingsRecord, LogEntry } from '../records/records';

/**
 * Starting on the 1st makes the day of the cycle equal the day of the month throughout March.
 */
const first = '2024-03-01';
const usual = { cycle: 28, period: 5, luteal: 14 };

test.each([
  // lengths, then the days counted from the first, which is 1: end of the period, fertile window, ovulation
  [28, 5, 14, 5, [10, 13], 14],
  [28, 10, 15, 10, [11, 12], 13],
  [30, 7, 21, 7, [8, 8], 9],
  [28, 1, 14, 1, [10, 13], 14],
  // No room for a fertile day, and ovulation within the period.
  [20, 8, 11, 8, [], 9],
  [15, 10, 9, 10, [], 6],
  [15, 5, 20, 5, [], 1],
])(
  'predicts a cycle with lengths of %i, %i and %i days',
  (cycle, period, luteal, periodEnd, fertile, ovulation) => {
    // Ovulation falls on day cycle minus luteal, and up to four days between it and the period are
    // fertile. For 28, 10 and 15 that is day 13, with 11 and 12 free after the period. A luteal
    // phase of 20 in a cycle of 15 is cut to 14, which puts ovulation on day 1.
    const days = predictCycle(first, { cycle, period, luteal });
    // A missing date becomes an empty list, so a cycle without a fertile window compares as [].
    const number = (day?: string) => (day ? [getDayOfCycle(day, days)] : []);
    expect([...number(days.fertile_start_date), ...number(days.fertile_end_date)]).toEqual(fertile);
    expect([days.period_end_date, days.ovulate_date, days.cycle_end_date].flatMap(number)).toEqual([
      periodEnd,
      ovulation,
      cycle,
    ]);
  },
);

test('leaves one fertile day with the longest luteal phase', () => {
  const lengths = { cycle: 30, period: 7 };
  const with_ = (luteal: number) => predictCycle(first, { ...lengths, luteal }).fertile_start_date;
  // The luteal length passed here isn't read. The result is 30 - 7 - 2 = 21, which puts ovulation
  // on day 9 and leaves day 8 fertile; with 22, ovulation moves to day 8, right after the period,
  // and no window remains.
  const longest = getMaxLutealLength({ ...lengths, luteal: 0 });
  expect([longest, with_(longest), with_(longest + 1)]).toEqual([21, '2024-03-08', undefined]);
});

test.each([
  // A period of 7 days, ovulation on the 14th.
  ['2024-03-01', 'period 1 of 2024-03-01'],
  ['2024-03-07', 'period 7 of 2024-03-01'],
  ['2024-03-08', 'follicular 8 of 2024-03-01'],
  ['2024-03-10', 'fertile 10 of 2024-03-01'],
  ['2024-03-13', 'fertile 13 of 2024-03-01'],
  ['2024-03-14', 'ovulation 14 of 2024-03-01'],
  ['2024-03-15', 'luteal 15 of 2024-03-01'],
  ['2024-03-28', 'luteal 28 of 2024-03-01'],
  // The day on which the next one is expected belongs to it, across the night when clocks change and any other.
  ['2024-03-29', 'period 1 of 2024-03-29'],
  ['2024-04-26', 'period 1 of 2024-04-26'],
  ['2025-03-01', 'period 2 of 2025-02-28'],
  // A first day that is still to come: the cycle before it.
  ['2024-02-29', 'luteal 28 of 2024-02-02'],
])('finds the phase on %s: %s', (day, place) => {
  // The cycle length is text and the luteal length is missing, so this also covers the conversion
  // and the default of 14. For 2025-03-01, 365 days hold 13 whole cycles, or 364 days, so the
  // cycle starts on 2025-02-28. A day before the first one rounds down to cycle -1.
  const cycle = predictCycleOn(day, { stack_id: 1, start_date: first, cycle: '28', period: 7 })!;
  expect(`${findPhaseOn(day, cycle)} ${getDayOfCycle(day, cycle)} of ${cycle.cycle_start_date}`).toBe(place);
});

test.each([
  ['2024-03-03', 'period 3'],
  ['2024-03-13', 'period 7, follicular 2, fertile 4'],
  ['2024-03-14', 'period 7, follicular 2, fertile 4, ovulation 1'],
  ['2024-03-15', 'period 7, follicular 2, fertile 4, ovulation 1, luteal 1'],
])('returns how much of each phase is reached on %s: %s', (day, reached) => {
  const shares = getPhaseShares(day, predictCycle(first, { cycle: 28, period: 7, luteal: 14 }));
  const come = shares.filter((share) => share.reached > 0);
  expect(come.map((share) => `${share.phase} ${share.reached}`).join(', ')).toBe(reached);
  // The shares cover the whole cycle, including phases not yet reached: 7 + 2 + 4 + 1 + 14 = 28.
  expect(shares.reduce((sum, { days }) => sum + days, 0)).toBe(28);
});

test.each([
  ['2024-03-05', 'fertile 03-10, ovulation 03-14, period 03-29'],
  ['2024-03-11', 'fertile 03-11 to 03-14, ovulation 03-14, period 03-29'],
  ['2024-03-14', 'ovulation 03-14, fertile 03-14 to 03-14, period 03-29'],
  ['2024-03-20', 'period 03-29, fertile 04-07, ovulation 04-11'],
])('finds the upcoming phases on %s: %s', (day, coming) => {
  // The default lengths apply. Inside the fertile window, the phase starts on the given day and
  // carries an end, the day of ovulation. On 03-14 both fall on the same day, and ovulation stays
  // first because the sort keeps the order of equal days.
  const said = findUpcomingPhases(day, { stack_id: 1, start_date: first }).map(
    (one) => `${one.phase} ${one.day.slice(5)}${one.until ? ` to ${one.until.slice(5)}` : ''}`,
  );
  expect(said.join(', ')).toBe(coming);
});

test.each([undefined, null, '', '0000-00-00 00:00:00'])('predicts nothing without a first day (%s)', (day) =>
  expect(predictCycleOn(first, { stack_id: 1, start_date: day })).toBeUndefined(),
);

// ---------------------------------------------------------------- recorded first days

/** Logs with first days of plan 1; those of another plan begin with "other". */
function logsWith(days: string[]): IndexedLogs {
  // Reads a short notation: "2024-03-01 of 2" is an entry in plan 2, and "2024-03-29 expected" is
  // a predicted one. The place in the list serves as the time of logging; it is compared as text,
  // so the order holds for up to ten entries.
  const log = (text: string) => {
    const [date, plan = 1] = text.split(' of ');
    const [day, word] = date.split(' ');
    // In the order in which somebody said so.
    const created_on = String(days.indexOf(text));
    return {
      stack_id: Number(plan),
      created_on,
      cycle_data: { ...usual, luteal: 0, start_date: day, ...(word && { is_expected: 1 }) },
    };
  };
  const dates = days.map((text) => text.slice(0, 10));
  return {
    daysWith: (item) => (item === itemKey('cycle') ? [...new Set(dates)].sort().reverse() : []),
    // Matching by prefix also finds texts with a suffix. The cast is needed because the entries
    // have just the fields that the search for first days reads.
    entriesOn: (day) => days.filter((text) => text.startsWith(day)).map(log) as unknown as LogEntry[],
  };
}

const recorded = (days: string[], settings: Partial<CycleSettingsRecord> = {}) =>
  findRecordedCycles(logsWith(days), { stack_id: 1, ...settings }).map(({ start_date }) => start_date);

// A first day needs 15 days' distance from the last one kept. 03-15 comes 14 days after 03-01 and
// is dropped, so 03-29 is measured from 03-01 and stays. Within a week, the entry logged later
// wins, whichever day is earlier. A first day in the settings beats both rules and removes all
// later ones.
test.each<[string, string[], Partial<CycleSettingsRecord>, string[]]>([
  ['in order', ['2024-03-29', '2024-03-01'], {}, ['2024-03-01', '2024-03-29']],
  ['a day early', ['2024-03-01', '2024-03-28'], {}, ['2024-03-01', '2024-03-28']],
  ['as early as can be', ['2024-03-01', '2024-03-16'], {}, ['2024-03-01', '2024-03-16']],
  [
    'too early, and the one after that',
    ['2024-03-01', '2024-03-15', '2024-03-29'],
    {},
    ['2024-03-01', '2024-03-29'],
  ],
  ['twice', ['2024-03-01', '2024-03-01'], {}, ['2024-03-01']],
  ['of another plan, and without a day', ['2024-03-01 of 2', '0000-00-00'], {}, []],
  ['corrected to a later day', ['2024-03-01', '2024-03-03'], { start_date: '2024-03-03' }, ['2024-03-03']],
  ['corrected to an earlier day', ['2024-03-01', '2024-03-03'], { start_date: '2024-03-01' }, ['2024-03-01']],
  ['corrected by three weeks', ['2024-03-01', '2024-03-22'], { start_date: '2024-03-01' }, ['2024-03-01']],
  [
    'corrected to a later day a cycle ago',
    ['2024-03-01', '2024-03-03', '2024-03-31'],
    {},
    ['2024-03-03', '2024-03-31'],
  ],
  [
    'corrected to an earlier day a cycle ago',
    ['2024-03-03', '2024-03-01', '2024-03-31'],
    {},
    ['2024-03-01', '2024-03-31'],
  ],
  ['known by the settings alone', [], { start_date: '2024-03-01' }, ['2024-03-01']],
  [
    'later than the last one that was named',
    ['2024-03-01', '2024-03-29'],
    { start_date: '2024-03-01' },
    ['2024-03-01'],
  ],
  ['only expected', ['2024-03-01', '2024-03-29 expected', '2024-05-20'], {}, ['2024-03-01', '2024-05-20']],
])('corrects or skips first days: %s', (_, days, settings, starts) =>
  expect(recorded(days, settings)).toEqual(starts),
);

test.each([
  ['2024-03-02', false],
  ['2024-03-03', true],
  ['2024-03-31', true],
  ['2024-04-01', false],
])('tells if a first day on %s is too near to another: %s', (day, isNear) => {
  // 03-03 and 03-31 are both 14 days from 03-17, one short of the minimum of 15.
  expect(isTooNearToPeriod(day, [{ ...usual, start_date: '2024-03-17' }])).toBe(isNear);
  // What is taken also shows.
  expect(recorded([day, '2024-03-17']).length === 1).toBe(isNear);
});

// ---------------------------------------------------------------- the calendar

const march: RecordedCycle = { ...usual, start_date: '2024-03-01' };
/** It came three days late. */
const april: RecordedCycle = { ...usual, start_date: '2024-04-01' };

test.each([
  ['2024-03-05', 'period'],
  ['2024-03-06', ''],
  ['2024-03-13', 'fertile'],
  ['2024-03-14', 'ovulation'],
  ['2024-03-30', ''],
  ['2024-04-01', 'period'],
  ['2024-04-28', ''],
  ['2024-04-29', 'period expected'],
  ['2024-05-12', 'ovulation expected'],
  // Ten years later, and before anything was known.
  ['2034-04-02', 'ovulation expected'],
  ['2024-02-02', 'period expected'],
  ['2023-02-03', 'period expected'],
  ['2023-02-02', ''],
])('marks %s in the calendar: %s', (day, said) => {
  // Days between March's usual 28 days and the late April period stay empty, as 03-30 shows. After
  // April, predictions go on without limit, but before March they stop after 14 cycles: 14 × 28 =
  // 392 days lead back to 2023-02-03, and the day before that has no mark.
  const mark = getCalendarMark(day, [march, april]);
  expect(mark ? mark.phase + (mark.isExpected ? ' expected' : '') : '').toBe(said);
});

test.each([
  ['2024-03-01', 'period 1'],
  // Longer than usual: it went on until the next one that was named.
  ['2024-03-31', 'luteal 31'],
  ['2024-04-01', 'period 1'],
  ['2024-04-30', 'period 2'],
])('finds the cycle of an entry on %s: %s', (day, said) => {
  // Only March has a real length, so its days use the recorded cycle even past day 28. April has
  // none and is predicted from the settings, which makes 04-30 the second day of a cycle expected
  // on 04-29.
  const cycles = [{ ...march, lasted: 31 }, april];
  const cycle = findCycleAt(day, { stack_id: 1, start_date: april.start_date }, cycles)!;
  expect(`${findPhaseOn(day, cycle)} ${getDayOfCycle(day, cycle)}`).toBe(said);
});

test('predicts nothing after the start of a pregnancy until the next first day is logged', () => {
  const condition = (med_time: string, med_condition: number, stack_id: number, archive = 0) =>
    ({ med_time, med_condition, stack_id, archive }) as Condition;
  // Plans 1 and 2 belong to the same person and plan 3 to a dependent, so a condition in plan 2
  // counts for plan 1. The three rows to be ignored are dated before 05-10: if one of them
  // counted, the first result below would change.
  const rows: Record<string, unknown> = {
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 1 }, { id: 2 }, { id: 3, dependent_id: 9 }],
    [apiEndpoints.GET_USER_MED_CONDITIONS]: [
      // A diabetes that only comes with one tells of it, too.
      condition('2024-05-20', 68, 1),
      condition('2024-05-10', 238, 2),
      // Another condition, somebody else's, one that was removed.
      condition('2024-04-10', 237, 1),
      condition('2024-04-11', 238, 3),
      condition('2024-04-12', 238, 1, 1),
    ],
  };
  const records = { get: (key: string) => rows[key] } as Pick<ReadonlyRecords, 'get'>;
  const from = (start_date?: string) => findPregnancyOfPlan(records, { stack_id: 1, start_date });
  // The start day itself is included, so 05-10 finds 05-10, while 05-12 moves on to 05-20. A first
  // day after all the conditions, or none at all, finds nothing.
  expect(['2024-04-01', '2024-05-10', '2024-05-12', '2025-03-01', undefined].map(from)).toEqual([
    ...['2024-05-10', '2024-05-10', '2024-05-20', undefined, undefined],
  ]);

  const mark = (day: string, pregnancy: string) => getCalendarMark(day, [march, april], pregnancy)?.phase;
  const marked = ['2024-04-01', '2024-04-14', '2024-04-29', '2024-05-27'];
  expect(marked.map((day) => mark(day, '2024-05-10'))).toEqual(['period', 'ovulation', 'period', undefined]);
  // The pregnancy starts on the recorded first day here. That period was logged and still shows,
  // but the ovulation on 04-14 is an estimate and disappears, although it belongs to the same
  // recorded cycle.
  expect(marked.map((day) => mark(day, '2024-04-01'))).toEqual(['period', undefined, undefined, undefined]);
});

// An empty list has no first day to count from, so it must be handled before a cycle is picked.
test('marks nothing without recorded cycles', () =>
  expect(getCalendarMark(addDays(first, 3), [])).toBeUndefined());
