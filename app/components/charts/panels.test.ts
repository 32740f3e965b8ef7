/*
 * Checks how series are spread over panels: whether each needs its own row, how rows are ordered,
 * and which scales they share. The series are made here, but the chart kinds are the app's own,
 * picked by number, so changing their definitions can alter these results. Positions grow
 * downwards: a higher value has a smaller y.
 */
import { getChartKind } from '@/domain/charts/chartKinds';
import type { Series } from '@/domain/charts/types';
import { needsRows, sortRows, createPanels, createRows } from './panels';

/**
 * Undefined makes an empty day, which differs from a logged 0.
 */
const series = (name: string, values: (number | undefined)[], unit?: string): Series => ({
  name,
  color: '',
  unit,
  valuesByDay: values.map((value) => (value === undefined ? [] : [value])),
});
const many = (count: number) => Array.from({ length: count }, (_, place) => series(`${place}`, [1]));

const [howOften, adherence, measured, lifestyle] = [1, 2, 7, 9].map(getChartKind);
const [distance, nutrients, forms] = [18, 15, 26].map(getChartKind);

// Five names just meet maxSeriesPerPlot. In the insights case the empty parts array is still
// truthy, so needsRows returns false before it counts the series.
test.each([
  ['no, for five names', howOften, many(5), false],
  ['yes, for more names', howOften, many(6), true],
  ['yes, for two medications that may both be at 100 %', adherence, many(2), true],
  ['yes, for steps and kilometres', distance, [series('Run', [5]), series('Walk', [8000], 'Steps')], true],
  ['yes, for waist and height', measured, [series('Waist', [80], 'cm'), series('Height', [180], 'cm')], true],
  ['no, for the fixed parts of a chart', nutrients, many(4), false],
  ['yes, for four lines of averages, which cover each other', lifestyle, many(4), true],
  ['no, for the stacked bars of insights', { ...lifestyle, draw: 'bars', parts: [] } as const, many(4), false],
  ['no, for the names of values', forms, many(8), false],
])('decides whether each series needs its own row: %s', (_, kind, all, expected) =>
  expect(needsRows(kind, all)).toBe(expected),
);

const names = (all: readonly Series[]) => all.map(({ name }) => name);

test('sorts the rows by relevance', () => {
  // Twice and Once have one entry each, so only adding up the values (2 against 1) puts Twice
  // first.
  const logged = [series('Once', [1]), series('Thrice', [2, 1]), series('Twice', [undefined, 2])];
  expect(names(sortRows(howOften, logged))).toEqual(['Thrice', 'Twice', 'Once']);
  const taken = [series('All', [100, 100]), series('None', [0, undefined]), series('Half', [100, 0])];
  expect(names(sortRows(adherence, taken))).toEqual(['None', 'Half', 'All']);
});

test('gives each measurement its own scale', () => {
  const [waist] = createRows(measured, [series('Waist', [79, 80], 'cm'), series('Height', [180], 'cm')], 180);
  expect(waist.y(79) - waist.y(80)).toBeGreaterThan(waist.height / 2);
});

test('draws noon and midnight in each row of a chart by time of day', () => {
  // Six rows don't fit into 180, so each gets the minimum height of 64, just enough to keep all
  // five lines instead of the outer two.
  const [first] = createRows(getChartKind(6), many(6), 180);
  expect(first.lines).toEqual([0, 6, 12, 18, 24]);
});

test('draws totals of one unit to the same scale', () => {
  const [run, ride, walk] = createRows(
    distance,
    [series('Run', [5]), series('Ride', [20]), series('Walk', [8000], 'Steps')],
    180,
  );
  // Run and Ride both lack a unit and so share a scale, which the 8000 steps of Walk don't
  // stretch.
  expect(run.y(20)).toBe(ride.y(20));
  expect([run, ride, walk].map(({ y }, place) => y([5, 20, 8000][place]) >= 0)).toEqual([true, true, true]);
  expect(run.y(5) - ride.y(20)).toBeGreaterThan(10);
  expect(ride.top).toBeGreaterThan(run.top + run.height);
  expect(walk.top).toBeGreaterThan(ride.top + ride.height);
});

test('draws the quality of nights over their hours on a second scale', () => {
  const quality = { ...series('Quality', [5]), overlayStyle: getChartKind(25) };
  const [hours, over] = createPanels(getChartKind(24), [series('Sleep', [8]), quality], [], 100);
  expect(hours.series).toHaveLength(1);
  // The second scale fills the whole height of 100: 1 lies at the bottom, 5 at the top.
  expect([over.y(1), over.y(5)]).toEqual([100, 0]);
  expect([hours.isOverlay, over.isOverlay]).toEqual([undefined, true]);
});
