/*
 * Compares the chart data with a second, simpler count of the same entries. Random lines describe
 * what a person logged; the helpers turn them into logs, medications, cycles and a scope for
 * `createChartData`, while `plainCount` works on the lines directly. `read` brings the chart's
 * result into the form of the count, so that both can be compared. Fixed examples add cases that
 * random lines would seldom hit, and the last two tests pin down how open doses affect adherence.
 */
import fc from 'fast-check';
import { addDays } from '../basics/dates';
import { nameKey } from '../catalogues/displayName';
import { defaultTrackerOrder } from '../catalogues/trackers';
import { getChartKind } from './chartKinds';
import { findChartsWithData } from './findCharts';
import { createCycles, createLogs, createMedications } from './testing/enteredLogs';
import {
  addedLater,
  countedCharts,
  plainCount,
  linkDosesToDueTimes,
  type CountedValues,
  type Line,
  type ReaderUnits,
} from './testing/plainCount';
import type { MedicationReminder } from '../records/records';
import { dosesDue, toRemindersPayload, type DueDose } from '../reminders/dosesOfDay';
import { createTakenIndex } from '../reminders/takenIndex';
import { createChartData } from './createChartData';
import type { ChartData, ChartScope, Series } from './types';

// Clocks go forward on 31 March.
const firstDay = '2024-03-27';

/** Rounds numbers, as 0.1 + 0.2 is 0.30000000000000004. */
const exactly = (counted: CountedValues): CountedValues =>
  JSON.parse(
    JSON.stringify(counted, (_, value) => (typeof value === 'number' ? Number(value.toFixed(6)) : value)),
  );

/** Converts chart data to the form of `plainCount`. */
function read({ days, series }: ChartData): CountedValues {
  // `valuesByDay` runs parallel to `days`, so the place of a day finds its values. For a single
  // day that is divided into hours, the keys are hours such as "2024-03-27 16".
  const valuesOf = (item: Series) =>
    days.flatMap((day, place) => {
      // The order within a day isn't compared. The copy leaves the chart data unchanged, and the
      // comparator is needed because the default sort would put 10 before 9.
      const values = [...item.valuesByDay[place]].sort((a, b) => a - b);
      return values.length > 0 ? [[day, values]] : [];
    });
  // Series of one name in different units would otherwise overwrite each other in the object
  // below.
  const nameOf = ({ name, unit }: Series) => (unit === undefined ? name : `${name} (${unit})`);
  return exactly(
    Object.fromEntries(series.map((item) => [nameOf(item), Object.fromEntries(valuesOf(item))])),
  );
}

/**
 * Prints one entry per row, so that a failing example can be read in the error message.
 */
const formatLines = (lines: readonly Line[]): string =>
  lines
    .map((line) =>
      Object.values(line)
        .map((cell) => JSON.stringify(cell))
        .join(' '),
    )
    .join('\n');

// ---------------------------------------------------------------- random entries

type Entered = Omit<Line, 'day' | 'time' | 'save' | 'kind'>;
type Entries = fc.Arbitrary<Entered>;

/** Adds zeros and missing values. */
const orMissing = (amounts: fc.Arbitrary<number>) =>
  fc.oneof({ weight: 4, arbitrary: amounts }, fc.constant(0), fc.constant(undefined));

const names = fc.constantFrom('Ibuprofen', 'Running', 'Pins & needles');
/**
 * Draws whole numbers and divides them, which keeps amounts to one decimal: `tenths(1, 40)` draws
 * 10 to 400 and gives 1 to 40.
 */
const tenths = (min: number, max: number) =>
  fc.integer({ min: min * 10, max: max * 10 }).map((value) => value / 10);
/**
 * `more` is spread last, so kinds without a name of their own can replace the random one with
 * `unnamed`.
 */
const entry = (more: Partial<{ [Cell in keyof Entered]: fc.Arbitrary<Entered[Cell]> }>): Entries =>
  fc.record({ name: names, ...more }) as Entries;
const unnamed = fc.constant('');
const asNumbers = <T extends object>(cells: fc.Arbitrary<T>) => cells as fc.Arbitrary<Record<string, number>>;
/**
 * With no required keys, `fc.record` also creates records in which some or all numbers are
 * missing. `asNumbers` then hides the optional keys from the type.
 */
const optional = { requiredKeys: [] };

/**
 * Amount and unit are drawn as a pair, so that 33 only occurs with "cl". The zero checks that an
 * entered 0 isn't mistaken for a missing amount.
 */
const amounts = fc.constantFrom(
  ...[
    [250, 'ml'],
    [1, 'l'],
    [33, 'cl'],
    [0.2, 'l'],
    [0, 'ml'],
  ].map(([amount, unit]) => ({ amount, unit }) as Entered),
);
const distances = fc.constantFrom(
  ...[
    [5, 'km'],
    [800, 'm'],
    [3.1, 'mi'],
    [8000, 'steps'],
    [20, 'min'],
    [0, 'km'],
  ].map(([amount, unit]) => ({ amount, unit }) as Entered),
);
const withName = (cells: fc.Arbitrary<Entered>): Entries =>
  fc.tuple(names, cells).map(([name, more]) => ({ ...more, name }));

/**
 * The keys are the kinds of lines, including "due" for planned doses, which aren't log entries.
 * For a symptom, -1 means "Not felt" and 0 that no severity was given. Glucose and weight come in
 * two units each, since the reader's choice of unit has to convert them.
 */
const entriesByKind: Record<string, Entries> = {
  medication: entry({}),
  due: entry({ unit: fc.constantFrom('', '', addedLater) }),
  symptom: entry({ amount: fc.integer({ min: -1, max: 10 }) }),
  measurement: fc.oneof(
    entry({ amount: orMissing(tenths(1, 40)), unit: fc.constantFrom('cm', 'mg/dL') }),
    entry({
      name: fc.constant('Blood Glucose'),
      amount: orMissing(tenths(3, 200)),
      unit: fc.constantFrom('mmol/L', 'mg/dL'),
    }),
  ),
  vital: fc.oneof(
    entry({ name: fc.constantFrom('energy', 'focus', 'pain', 'memory'), amount: orMissing(fc.nat(10)) }),
    entry({ name: fc.constant('weight'), amount: tenths(50, 180), unit: fc.constantFrom('', 'kg', 'lbs') }),
    entry({ name: fc.constantFrom('eaten', 'burned'), amount: orMissing(fc.integer({ min: 1, max: 3000 })) }),
    entry({
      name: fc.constant('pressure'),
      amount: fc.integer({ min: 100, max: 180 }),
      numbers: fc.record({ lower: fc.integer({ min: 50, max: 99 }) }),
    }),
  ),
  nutrition: entry({
    numbers: fc.record({
      fat: tenths(0, 30),
      carbs: tenths(0, 90),
      protein: tenths(0, 30),
      fiber: tenths(0, 9),
    }),
  }),
  activity: withName(distances),
  therapy: entry({}),
  factor: entry({ unit: fc.constantFrom('', 'of a mood') }),
  fluid: withName(amounts),
  sleep: entry({
    name: unnamed,
    amount: fc.constantFrom(0, 45, 420, 481, 1000),
    unit: fc.constantFrom('asleep', 'in bed', 'deep', 'core', 'rem'),
    numbers: asNumbers(fc.record({ feeling: fc.integer({ min: 1, max: 5 }) }, optional)),
  }),
  stool: entry({
    name: unnamed,
    amount: fc.integer({ min: 1, max: 8 }),
    numbers: asNumbers(fc.record({ urine: fc.integer({ min: 50, max: 600 }) }, optional)),
  }),
  weather: entry({
    name: unnamed,
    amount: tenths(-20, 35),
    numbers: asNumbers(
      fc.record({ pressure: tenths(28, 31), humidity: fc.integer({ min: 1, max: 100 }) }, optional),
    ),
  }),
  mood: entry({ name: unnamed, amount: fc.nat(10) }),
  cycle: entry({
    name: unnamed,
    amount: fc.integer({ min: 25, max: 35 }),
    numbers: fc.record({ period: fc.integer({ min: 3, max: 7 }), luteal: fc.constantFrom(12, 14) }),
  }),
};

const twoDigits = (part: number) => String(part).padStart(2, '0');
/**
 * Days run from the day before `firstDay` to eight days after it. As the longest range ends after
 * seven, some entries fall outside on either side and must not be counted. Minutes cover the whole
 * day: 754 becomes "12:34", and 1439 becomes "23:59".
 */
const lineOf = (kind: string): fc.Arbitrary<Line> =>
  fc
    .record({ place: fc.nat(9), minutes: fc.nat(1439), save: fc.nat(2), entry: entriesByKind[kind] })
    .map(({ place, minutes, save, entry: cells }) => ({
      day: addDays(firstDay, place - 1),
      time: `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`,
      save,
      kind,
      ...cells,
    }));

/** Leaves out further cycles that begin on the same day. */
const isFirst = (line: Line, place: number, lines: readonly Line[]) =>
  line.kind !== 'cycle' || lines.findIndex(({ kind, day }) => kind === 'cycle' && day === line.day) === place;

/** Creates random lines. Most are of the main kinds; the others must not change the chart. */
const linesOf = (mainKinds: readonly string[]): fc.Arbitrary<Line[]> =>
  fc
    .array(
      fc.tuple(
        fc
          .oneof(
            { weight: 4, arbitrary: fc.constantFrom(...mainKinds) },
            fc.constantFrom(...Object.keys(entriesByKind)),
          )
          .chain(lineOf),
        fc.nat(9),
      ),
      { maxLength: 25 },
    )
    .map((drawn) => linkDosesToDueTimes(drawn).filter(isFirst));

/**
 * The general choice of metric units and the unit chosen for a single measurement are drawn
 * independently, so a reader with pounds in general may still have kilograms for the recorded
 * weight.
 */
const readerUnits: fc.Arbitrary<ReaderUnits> = fc.record({
  isCelsius: fc.boolean(),
  isMetric: fc.boolean(),
  current: fc.record({
    weight: fc.constantFrom('kg', 'lbs'),
    glucose: fc.constantFrom('mg/dL', 'mmol/L'),
  }),
});

/** Creates the scope of a chart for the reader's units. */
function scopeFor(
  lines: readonly Line[],
  length: number,
  { isCelsius, isMetric, current }: ReaderUnits,
): ChartScope {
  const medications = createMedications(lines);
  const reminders = toRemindersPayload({ medications, others_plans: [] });
  // Built from the same lines as the charted logs, so that due doses and logged ones match.
  const taken = createTakenIndex(createLogs(lines).entriesOn);
  // A length of 0 gives a single day, which many charts divide into hours; longer ranges are shown
  // by day.
  return {
    from: firstDay,
    to: addDays(firstDay, length),
    units: {
      isCelsius,
      weight: isMetric ? 'kg' : 'lbs',
      byName: new Map([
        [nameKey('backend_weight'), current.weight],
        [nameKey('Blood Glucose'), current.glucose],
      ]),
    },
    cycles: createCycles(lines),
    medications,
    dosesDue: (day) => dosesDue(day, { reminders, taken }),
  };
}

/** A headache that was logged for two plans, and a later one. */
const duplicateHeadaches = [0, 6, 4, 6].map((amount, place): Line => ({
  day: firstDay,
  time: place < 3 ? '16:34' : '18:00',
  save: place,
  kind: 'symptom',
  name: 'Headache',
  amount,
}));
/**
 * "Not felt" in the evening: after a headache, after a nausea without a severity, and on a day without a
 * symptom.
 */
const absentInTheEvening = [
  ['Headache', 0, [9, -1]],
  ['Nausea', 0, [0, -1]],
  ['Headache', 1, [-1]],
].flatMap(([name, place, amounts]) =>
  (amounts as number[]).map((amount, save): Line => ({
    day: addDays(firstDay, place as number),
    time: save === 0 ? '18:00' : '22:00',
    save,
    kind: 'symptom',
    name: name as string,
    amount,
  })),
);
const evening: Line = { day: firstDay, time: '20:00', save: 0, kind: 'due', name: 'Ibuprofen' };
/**
 * Taken 20 minutes after midnight for the dose of the evening before. In a range of only
 * `firstDay`, the dose is due inside the range but logged outside it.
 */
const afterMidnight: Line = {
  ...evening,
  day: addDays(firstDay, 1),
  time: '00:20',
  kind: 'medication',
  dueLine: evening,
};
const atNight: Line = { ...evening, day: addDays(firstDay, 1), time: '00:30' };
/**
 * The reverse case: the dose is due at 00:30 and was taken 50 minutes earlier, which is still the
 * previous day.
 */
const beforeMidnight: Line = { ...evening, time: '23:40', kind: 'medication', dueLine: atNight };
const metricReader: ReaderUnits = {
  isCelsius: true,
  isMetric: true,
  current: { weight: 'kg', glucose: 'mg/dL' },
};

test.each(countedCharts)('chart %i shows what a plain count of the entries gives', (id) => {
  const chart = getChartKind(id);
  // Collects over all runs whether there was anything to compare. Without the check at the end, a
  // chart whose entries are never drawn would pass by comparing empty results.
  let hasValues = false;
  const checkChart = (lines: readonly Line[], length: number, reader: ReaderUnits) => {
    const scope = scopeFor(lines, length, reader);
    const counted = plainCount(lines, id, [scope.from, scope.to], reader);
    hasValues ||= Object.keys(counted).length > 0;
    try {
      const shown = createChartData(createLogs(lines), chart, scope);
      expect(read(shown)).toEqual(exactly(counted));
      // `read` drops the colors, so they are checked here. A series whose key is missing from the
      // color map would have none.
      expect(shown.series.filter(({ color }) => !color)).toEqual([]);
    } catch (error) {
      // Puts the entries in front of the original message, since the failed comparison alone
      // doesn't show what was logged.
      throw new Error(`${formatLines(lines)}\n${(error as Error).message}`);
    }
  };
  // There are no random entries under "assessment", so charts of that kind draw measurements
  // instead.
  const ownKinds: string[] = chart.entryKinds.map((kind) => (kind === 'assessment' ? 'measurement' : kind));
  // Adherence is calculated from the doses that were due, so intakes alone would leave these
  // charts empty.
  if (chart.aggregation === 'taken') ownKinds.push('due');
  fc.assert(fc.property(linesOf(ownKinds), fc.nat(7), readerUnits, checkChart), {
    numRuns: 40,
    examples: [
      [duplicateHeadaches, 0, metricReader],
      [duplicateHeadaches, 7, metricReader],
      [absentInTheEvening, 0, metricReader],
      [absentInTheEvening, 7, metricReader],
      [[evening, afterMidnight], 0, metricReader],
      [[evening, afterMidnight], 7, metricReader],
      [[atNight, beforeMidnight], 7, metricReader],
    ],
  });
  expect(hasValues).toBe(true);
});

test('finds the charts that have data', () => {
  const checkOffers = (lines: readonly Line[], length: number, reader: ReaderUnits) => {
    const scope = scopeFor(lines, length, reader);
    const hasSomething = (id: number) =>
      Object.keys(plainCount(lines, id, [scope.from, scope.to], reader)).length > 0;
    // Several views can belong to one chart. The set keeps each `chartId` once, while the offered
    // list isn't reduced, so a chart that is offered twice fails the test.
    const expected = new Set(countedCharts.filter(hasSomething).map((id) => getChartKind(id).chartId));
    const offered = findChartsWithData(createLogs(lines), scope, defaultTrackerOrder).map(({ id }) => id);
    expect([...offered].sort()).toEqual([...expected].sort());
  };
  fc.assert(
    fc.property(linesOf([...Object.keys(entriesByKind), 'due']), fc.nat(7), readerUnits, checkOffers),
  );
});

test('leaves out a medication with an open dose, and the whole day from the average', () => {
  const at = (time: string, name: string): Line => ({ day: firstDay, time, save: 0, kind: 'due', name });
  const due = [at('08:00', 'Ibuprofen'), at('20:00', 'Ibuprofen'), at('08:00', 'Zinc')];
  // The morning dose of Ibuprofen and the Zinc are taken; the evening dose of Ibuprofen stays
  // open.
  const taken = [due[0], due[2]].map((dueLine): Line => ({ ...dueLine, kind: 'medication', dueLine }));
  const lines = [...due, ...taken];
  const scope = scopeFor(lines, 0, metricReader);
  const reminders = toRemindersPayload({ medications: createMedications(lines), others_plans: [] });
  const book = { reminders, taken: createTakenIndex(createLogs(lines).entriesOn) };
  const adherence = getChartKind(2);
  const dataWithOpenDay = (openDay: string) => {
    const { series, summarySeries } = createChartData(createLogs(lines), adherence, {
      ...scope,
      // Replaces the function of the scope with one that knows the open day, as the scope and the
      // doses have to agree on it.
      dosesDue: (day) => dosesDue(day, book, openDay),
    });
    return [
      series.map(({ name, valuesByDay }) => [name, ...valuesByDay]),
      summarySeries!.flatMap(({ valuesByDay }) => valuesByDay.flat()),
    ];
  };
  // While the day is open, Ibuprofen is missing because its evening dose can still be taken. Zinc
  // is complete and stays, but the summary leaves out the whole day.
  expect(dataWithOpenDay(firstDay)).toEqual([[['Zinc', [100]]], []]);
  // Once the next day is the open one, the missed dose counts: one of two gives 50 for Ibuprofen,
  // next to 100 for Zinc.
  expect(dataWithOpenDay(addDays(firstDay, 1))).toEqual([
    [
      ['Ibuprofen', [50]],
      ['Zinc', [100]],
    ],
    [50, 100],
  ]);
});

test('keeps the average of a day on which a weekly dose can still be taken', () => {
  const dose = { planId: 1, time: `${firstDay} 08:00:00`, medication: {} as MedicationReminder };
  const due: DueDose[] = [
    { ...dose, name: 'Ibuprofen', isTaken: true, isOpen: false, isLate: false },
    { ...dose, name: 'Methotrexate', isTaken: false, isOpen: true, isLate: true },
  ];
  // No logs are needed, as adherence is read from `dosesDue` of the scope. This scope has no
  // `openDay`, unlike that of the previous test.
  const { series, summarySeries } = createChartData(createLogs([]), getChartKind(2), {
    ...scopeFor([], 0, metricReader),
    dosesDue: () => due,
  });
  expect(series.map(({ name }) => name)).toEqual(['Ibuprofen']);
  // The open weekly dose neither lowers the average nor removes the day from it: only the taken
  // Ibuprofen counts, which gives 100.
  expect(summarySeries!.flatMap(({ valuesByDay }) => valuesByDay.flat())).toEqual([100]);
});
