import { historyKindNames } from '../logHistory/historyKinds';
import { chartOf, entriesOfChart } from './entriesOfChart';

test('a chart leads to the entries that lead to it', () => {
  for (const kind of historyKindNames) {
    const chart = chartOf(kind);
    if (chart !== null) expect(entriesOfChart(chart)).toContain(kind);
  }
  expect(entriesOfChart(9)).toEqual(expect.arrayContaining(['energy', 'pain']));
  expect([chartOf('stool'), chartOf('urine'), chartOf('notes')]).toEqual([26, 27, null]);
});
