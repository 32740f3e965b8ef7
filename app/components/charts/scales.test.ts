/*
 * Checks that charts get round grid lines that fit their values, and x axis labels that don't
 * overlap. The scale tests pass hand-made series through valueScale and check its lines and y, the
 * distance from the top, so on most charts a higher value has a smaller y. The label tests give
 * days and a width to dayLabels, which decides by the estimates of labelWidth. Expected texts are
 * English, so the test that switches the global dayjs locale sets it back.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/nb';
import 'dayjs/locale/zh';
import { addDays } from '@/domain/basics/dates';
import { getChartKind } from '@/domain/charts/chartKinds';
import type { Series } from '@/domain/charts/types';
import { chartValueText } from '@/domain/charts/units';
import { dayLabels, labelWidth, valueScale } from './scales';

const units = { isCelsius: true, weight: 'kg' };
/**
 * Each argument is one day; undefined makes a day without values, which differs from 0.
 */
const series = (...values: (number | undefined)[]): Series => ({
  name: '',
  color: '',
  valuesByDay: values.map((value) => (value === undefined ? [] : [value])),
});

const [symptoms, howOften, weight, frost, pressure, asleep] = [4, 5, 12, 28, 29, 24].map(getChartKind);

test.each([
  ['ratings show the whole range', symptoms, [series(3, 4)], [0, 5, 10]],
  ['counts begin at 0 and have whole steps', howOften, [series(1, 1)], [0, 1]],
  ['bars are stacked', howOften, [series(2, undefined, 1), series(5, 1, 1)], [0, 2, 4, 6, 8]],
  ['a weight fills the chart', weight, [series(70.2, 71.9)], [70, 70.5, 71, 71.5, 72]],
  ['a few grams do not fill the chart', weight, [series(72.4, 72.45)], [72, 72.2, 72.4, 72.6, 72.8]],
  ['a single value is in the middle', weight, [series(70)], [68, 69, 70, 71, 72]],
  ['a single small value is in the middle', getChartKind(7), [series(0.92)], [0, 0.5, 1, 1.5]],
  ['temperatures can be negative', frost, [series(-7, 4)], [-10, -5, 0, 5]],
  ['air pressure fills the chart', pressure, [series(29.62, 30.1)], [29.6, 29.8, 30, 30.2]],
  ['nights begin at 0', asleep, [series(7.5, 8.2)], [0, 5, 10]],
  ['a chart without values', weight, [], [0, 0.5, 1]],
])('finds a scale and its lines: %s', (_, kind, shown, lines) => {
  // For 72.4 and 72.45 the range must be at least 1% of 72.45, so it widens to about 72.06 to
  // 72.79 and is rounded to 72 to 72.8.
  const scale = valueScale(kind, shown, [], 100);
  expect(scale.lines).toEqual(lines);
  const places = shown.flatMap(({ valuesByDay }) => valuesByDay.flat()).map(scale.y);
  // For stacked bars this covers the single parts, not their totals. Without values it holds
  // trivially.
  expect(places.every((place) => place >= 0 && place <= 100)).toBe(true);
});

test('shows the whole range of a questionnaire unless a value lies outside', () => {
  const measured = getChartKind(7);
  const scored = (value: number) => [{ ...series(value), range: [0, 21] as const }];
  expect(valueScale(measured, scored(20), [], 210).lines).toEqual([0, 7, 14, 21]);
  // 210 high for 21 points makes 10 per point, so 20 lies 10 below the top.
  expect(valueScale(measured, scored(20), [], 210).y(20)).toBeCloseTo(10);
  // On the scale from 0 to 21, 30 would lie at -90, so the scale must fit the value instead.
  expect(valueScale(measured, scored(30), [], 210).y(30)).toBeGreaterThanOrEqual(0);
});

test('draws nights from top to bottom with lines at full hours', () => {
  const nights = { draw: 'spans', aggregation: 'each', unit: 'night' } as const;
  const { y, lines } = valueScale(
    nights,
    [{ name: '', color: '', valuesByDay: [[-1.1, 7.1], [], [0.5, 9]] }],
    [],
    100,
  );
  // Half an hour of margin makes the range -1.6 to 9.5. Its 11.1 hours need steps of 4 to stay
  // within three intervals.
  expect(lines).toEqual([0, 4, 8]);
  expect(y(-1.1)).toBeLessThan(y(0.5));
  expect([y(-1.1) > 0, y(9) < 100]).toEqual([true, true]);
  expect(lines.map((hour) => chartValueText('night', hour - 2.5, units))).toEqual([
    '9:30 PM',
    '1:30 AM',
    '5:30 AM',
  ]);
});

test('has room for the highest reading behind an average', () => {
  const sugar = {
    ...series(8.5, 8.45),
    entered: [
      [6.5, 10.5],
      [6.6, 10.3],
    ],
  };
  const { lines } = valueScale(getChartKind(7), [sugar], [], 100);
  // The daily averages alone would give a narrow scale around 8.5 that hides 6.5 and 10.5.
  expect([lines[0] <= 6.5, lines.at(-1)! >= 10.5]).toEqual([true, true]);
});

test('includes goals in the scale', () => {
  const { y } = valueScale(weight, [series(70)], [{ name: '', color: '', value: 64 }], 100);
  // Fitted to 70 alone, the scale would end at 68 and the goal would lie below the chart.
  expect(y(64)).toBeGreaterThan(50);
  expect(y(64)).toBeLessThanOrEqual(100);
});

test('shows as many dates as fit', () => {
  const days = Array.from({ length: 31 }, (_, day) => `2024-05-${String(day + 1).padStart(2, '0')}`);
  // 31 days × 56 / 320 is 5.4, so every sixth day gets a label. The last one still fits after its
  // shift to the left.
  expect(dayLabels(days, 320).map(({ text }) => text)).toEqual([
    '1 May',
    '7 May',
    '13 May',
    '19 May',
    '25 May',
    '31 May',
  ]);
});

test.each(['en', 'zh', 'nb'])('keeps the dates apart in "%s", also the shifted last one', (language) => {
  dayjs.locale(language);
  const days = Array.from({ length: 46 }, (_, day) => addDays('2026-11-10', day));
  for (let width = 180; width < 400; width += 10) {
    const labels = dayLabels(days, width).map(({ place, text }) => {
      const half = labelWidth(text) / 2;
      // Repeats the shift that keeps the last label inside the chart.
      const middle = Math.min(((place + 0.5) * width) / days.length, width - half);
      return { from: middle - half, to: middle + half };
    });
    // A single label could never overlap, so the next check would prove nothing.
    expect(labels.length).toBeGreaterThan(1);
    expect(labels.every(({ from }, place) => place === 0 || from > labels[place - 1].to)).toBe(true);
  }
  dayjs.locale('en');
});

test('shortens or omits weekdays that would touch', () => {
  const week = [
    '2024-05-06',
    '2024-05-07',
    '2024-05-08',
    '2024-05-09',
    '2024-05-10',
    '2024-05-11',
    '2024-05-12',
  ];
  expect(dayLabels(week, 240).map(({ text }) => text)).toHaveLength(7);
  expect(
    dayLabels(week, 160)
      .map(({ text }) => text)
      .join(' '),
  ).toBe('Mo Tu We Th Fr Sa Su');
  // Three letters need 7 × 28 = 196 and two need 7 × 21 = 147. At 160 only the short form fits; at
  // 140 neither does, so every second full name stays.
  expect(dayLabels(week, 140).map(({ text }) => text)).toEqual(['Mon', 'Wed', 'Fri', 'Sun']);
});

// Widths measured in a browser.
test.each([
  ['午前 12時', 51, 60],
  ['12 AM', 32, 35],
  ['Женщина', 57.3, 60],
  ['शुक्र', 15, 21],
])('estimates enough width for labels in each language: %s', (text, drawn, atMost) => {
  expect(labelWidth(text)).toBeGreaterThanOrEqual(drawn);
  // Too low an estimate lets labels overlap, too high a one drops labels that would fit.
  expect(labelWidth(text)).toBeLessThanOrEqual(atMost);
});
