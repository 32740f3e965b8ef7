import { historyKindNames } from '../logHistory/historyKinds';
import { chartIdOf, historyKindsOfChart } from './historyKindsOfChart';

test('a chart leads to the entries that lead to it', () => {
  for (const kind of historyKindNames) {
    const chart = chartIdOf(kind);
    if (chart !== null) expect(historyKindsOfChart(chart)).toContain(kind);
  }
  expect(historyKindsOfChart(9)).toEqual(expect.arrayContaining(['energy', 'pain']));
  expect([chartIdOf('stool'), chartIdOf('urine'), chartIdOf('notes')]).toEqual([26, 27, null]);
});
