/*
 * Checks the figure and words that summarize a chart: averages with their range, totals, counts of
 * logs, and cycle lengths. Many tests hand series directly to summarize; the others first send
 * logs or cycles through createChartData, so that they also cover the entered values, signs and
 * expected lengths it adds. The number given to getChartKind decides how values are combined. Most
 * comparisons replace non-breaking spaces, so the expected texts can use ordinary ones.
 */
import { getChartKind } from '@/domain/charts/chartKinds';
import { createChartData } from '@/domain/charts/createChartData';
import { createLogs } from '@/domain/charts/testing/enteredLogs';
import type { Series } from '@/domain/charts/types';
import { findRecordedCycles } from '@/domain/logs/cycles';
import type { LogEntry } from '@/domain/records/records';
import { valuesOn } from './dayWords';
import { summarize } from './summarize';

/**
 * Monday to Wednesday. The expected weekday texts depend on these dates, and tests with an open
 * day pick it from this list.
 */
const days = ['2024-05-20', '2024-05-21', '2024-05-22'];
const units = { isCelsius: true, weight: 'kg' };
/**
 * A number is a day with one value, a list a day with several, and undefined a day without values.
 */
const series = (name: string, values: (number | number[] | undefined)[], unit?: string): Series => ({
  name,
  color: '',
  unit,
  valuesByDay: values.map((value) => (value === undefined ? [] : [value].flat())),
});

/**
 * Without “Not felt”, the averages 7 (of two entries) and 2 (of one) give 16 / 3 = 5.3; the range
 * comes from the entered 6, 8 and 2. Doses are weighted by their counts: (100 × 1 + 33.3 × 18) /
 * 19 is 37%, while the mean of the two days would be 67%. Drinks are added up by day before
 * averaging: 1500 and 500 ml make 1000 ml.
 */
const cases: [name: string, chart: number, shown: Series[], said: string[]][] = [
  [
    'averages symptoms separately',
    4,
    [series('Pain', [7, 2]), series('Nausea', [0, 0])],
    ['4.5 Pain', '0 Nausea'],
  ],
  [
    'shows average and range of a single symptom',
    4,
    [series('Pain', [7, 2])],
    ['4.5 on average, from 2 to 7'],
  ],
  [
    'leaves out “Not felt”: the average says how strong a symptom is',
    4,
    [{ ...series('Pain', [7, 0, 2]), entered: [[6, 8], [0], [2]], counts: [2, 1, 1] }],
    ['5.3 on average, from 2 to 8'],
  ],
  [
    'shows a single value with its day',
    12,
    [series('Weight', [undefined, 70.5])],
    ['70.5 kg Tuesday 21 May'],
  ],
  [
    'shows the range of the values if there is a single day',
    7,
    [{ ...series('Temperature', [38.1], '°C'), entered: [[36.4, 39.8], [], []] }],
    ['38.1 °C on average, from 36.4 °C to 39.8 °C'],
  ],
  [
    'rounds an average to the decimals of its values',
    7,
    [series('Basal metabolic rate', [1480, 1520, 1507], 'kcal'), series('INR', [2.15, 2.4, 2.5])],
    ['1502.3 kcal Basal metabolic rate', '2.35 INR'],
  ],
  ['shows no range for equal values', 12, [series('Weight', [70, 70])], ['70 kg on average']],
  [
    'counts logs and their days',
    1,
    [series('Zinc', [2, undefined, 1]), series('Iron', [1])],
    ['4× on 2 of 3 days'],
  ],
  ['counts each dot once', 3, [series('Zinc', [[8, 20], undefined, 8.5])], ['3× on 2 of 3 days']],
  [
    'adds up the drinks of each day',
    22,
    [series('Water', [1000, 500]), series('Tea', [500])],
    ['1000 ml on average, from 500 ml to 1500 ml'],
  ],
  [
    'averages doses, not days',
    2,
    [{ ...series('Zinc', [100, undefined, (6 / 18) * 100]), counts: [1, 0, 18] }],
    ['37% on average, from 33% to 100%'],
  ],
  [
    'averages energy and pain separately',
    9,
    [series('Energy', [8, 6]), series('Pain', [1])],
    ['7 Energy', '1 Pain'],
  ],
  [
    'summarizes steps and kilometres separately',
    18,
    [series('Walking', [5]), series('Walking', [8000], 'Steps')],
    ['5 km Walking', '8000 Steps Walking'],
  ],
  ['returns nothing without values', 4, [], []],
];

test.each(cases)('%s', (_, chart, shown, expected) => {
  // The cases may list fewer than three days. The rest become empty lists, because the summary
  // reads the values of every day by its position.
  const filled = shown.map((item) => ({
    ...item,
    valuesByDay: days.map((__, place) => item.valuesByDay[place] ?? []),
  }));
  const figures = summarize(getChartKind(chart), { days, series: filled }, units);
  expect(figures.map(({ figure, words }) => `${figure} ${words}`.replaceAll('\u00a0', ' '))).toEqual(
    expected,
  );
});

test.each([
  ['leaves out today, whose total is incomplete', [2000, 2000, 250], '2000 ml on average'],
  ['includes today if nothing else was logged', [undefined, undefined, 250], '250 ml Wednesday 22 May'],
])('%s', (_, amounts, expected) => {
  // The open day is Wednesday. Its 250 ml would pull the average down to about 1417 ml, so it is
  // dropped, unless that leaves no values at all. A lone value is then shown with its day.
  const data = { days, series: [series('Water', amounts)], openDay: days[2] };
  const figures = summarize(getChartKind(22), data, units);
  expect(figures.map(({ figure, words }) => `${figure} ${words}`.replaceAll('\u00a0', ' '))).toEqual([
    expected,
  ]);
});

test('ignores days that the other phone has not sent yet', () => {
  // Tuesday is the open day, so Wednesday is cut off and the count is out of 2 days, not 3.
  const shown = { days, series: [series('Zinc', [1, undefined, undefined])], openDay: days[1] };
  expect(summarize(getChartKind(1), shown, units)).toEqual([{ figure: '1×', words: 'on 1 of 2 days' }]);
});

test.each([
  [
    15,
    [series('Carbs', [41.5, undefined, 82.5]), series('Fat', [10, undefined, 2])],
    ['124 g Carbs', '12 g Fat'],
  ],
  [
    22,
    [series('Water', [250, 500, undefined]), series('Tea', [undefined, undefined, 200])],
    ['950 ml Monday 20 May'],
  ],
  [31, [series('', [4, undefined, 8])], ['6 on average, from 4 to 8']],
])('shows a single day by hours, with totals: %s', (chart, shown, expected) => {
  // The space in each entry marks a chart by hours. Such a text sorts after the plain date of the
  // open day, so no hour counts as over; as that would leave nothing, all hours are kept. Amounts
  // are then added up, 41.5 + 82.5 = 124, while chart 31 still averages 4 and 8 to 6.
  const hours = ['08', '12', '19'].map((hour) => `${days[0]} ${hour}`);
  const figures = summarize(getChartKind(chart), { days: hours, series: shown, openDay: days[0] }, units);
  expect(figures.map(({ figure, words }) => `${figure} ${words}`.replaceAll('\u00a0', ' '))).toEqual(
    expected,
  );
});

test('counts a cycle until the next one starts; the current one has its expected length', () => {
  const logs = (...starts: string[]) => ({
    daysWith: () => starts,
    entriesOn: (day: string) => [{ stack_id: 1, cycle_data: { start_date: day } }] as unknown as LogEntry[],
  });
  const summarizeCycles = (...starts: string[]) => {
    const cycles = findRecordedCycles(logs(...starts), { stack_id: 1 });
    const range = { from: '2024-03-01', to: '2024-06-30' };
    // There are no log entries, so the summarized series can come only from the cycles.
    const { days: shown, summarySeries = [] } = createChartData(
      { entriesOn: () => [], namesOf: () => [] },
      getChartKind(33),
      {
        ...range,
        units,
        cycles,
      },
    );
    return summarize(getChartKind(33), { days: shown, series: summarySeries }, units).map(
      ({ figure, words }) => `${figure} ${words}`,
    );
  };
  // From 1 March to 2 April are 32 days, and from there to 6 May 34. The cycle that began on 6 May
  // has no end yet and must not enter the average or the range.
  expect(summarizeCycles('2024-03-01', '2024-04-02', '2024-05-06')).toEqual([
    '33 days on average, from 32 days to 34 days',
  ]);
  // With a single start no cycle is complete, so the expected length is shown and labelled as
  // such.
  expect(summarizeCycles('2024-03-01')).toEqual(['28 days Expected']);
});

test.each([
  ['weight', 12, 'vital', 'weight', [70, 70, 74], '71.3 kg', 'on average, from 70 kg to 74 kg'],
  ['mood', 31, 'mood', '', [6, 2, 8], '5.3', 'on average, from 2 to 8'],
])(
  'includes the extremes of single days in the range: %s',
  (_, chart, kind, name, amounts, figure, words) => {
    // The first amount falls on Monday, the other two on Tuesday. Weights of 70 and 74 average to
    // 72 on that day, so a range of daily averages would miss the 74.
    const lines = amounts.map((amount, save) => ({
      day: days[Math.min(save, 1)],
      time: `0${save}:00`,
      save,
      kind,
      name,
      amount,
    }));
    const row = getChartKind(chart);
    const data = createChartData(createLogs(lines), row, { from: days[0], to: days[2], units });
    const [expected] = summarize(row, data, units);
    expect([expected.figure, expected.words].map((text) => text.replaceAll('\u00a0', ' '))).toEqual([
      figure,
      words,
    ]);
  },
);

test('averages all moods instead of daily averages', () => {
  // Pairs of day and amount: three moods of 2 on Monday and one of 8 on Tuesday. All four average
  // to 14 / 4 = 3.5, whereas the two daily averages would give 5.
  const moods = [
    [0, 2],
    [0, 2],
    [0, 2],
    [1, 8],
  ].map(([day, amount], save) => ({
    day: days[day],
    time: '08:00',
    save,
    kind: 'mood',
    name: '',
    amount,
  }));
  const kind = getChartKind(31);
  const data = createChartData(createLogs(moods), kind, { from: days[0], to: days[2], units });
  expect(summarize(kind, data, units)).toEqual([{ figure: '3.5', words: 'on average, from 2 to 8' }]);
});

test.each([
  ['all have the sign', ['>90', '>90'], '>90 mL/min'],
  ['one has no sign', ['>90', '80'], '85 mL/min'],
])('keeps the sign of inexact laboratory values: %s', (_, values, expected) => {
  // Gives each day the value at the same position, so the first is logged on Monday and the second
  // on Tuesday.
  const logsOf = (day: string) =>
    values.slice(days.indexOf(day), days.indexOf(day) + 1).map((value, place) => ({
      log_id: place + 1,
      date_time: `${day} 08:00:00`,
      custom_fields: [{ name: 'Estimated GFR (Kidney Function)', unit: 'mL/min', value }],
    }));
  const logs = { entriesOn: (day: string) => logsOf(day) as unknown as LogEntry[], namesOf: () => [] };
  const shown = createChartData(logs, getChartKind(7), { from: days[0], to: days[1], units });
  const [{ figure }] = summarize(getChartKind(7), shown, units);
  const [{ text }] = valuesOn(getChartKind(7), shown.series, 0, units);
  // The average keeps a sign only if all days with values share it: >90 and 80 become a plain 85.
  // The text of the first day keeps its own sign in both cases.
  expect([figure, text].map((text) => text.replaceAll('\u00a0', ' '))).toEqual([expected, '>90 mL/min']);
});
