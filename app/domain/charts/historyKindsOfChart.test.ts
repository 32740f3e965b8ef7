import { historyKindNames } from '../logHistory/historyKinds';
import { chartIdOf, historyKindsOfChart } from './historyKindsOfChart';

test('finds the chart of a section, and the sections of a chart', () => {
  for (const kind of historyKindNames) {
    const chart = chartIdOf(kind);
    if (chart !== null) expect(historyKindsOfChart(chart)).toContain(kind);
  }
  expect(historyKindsOfChart(9)).toEqual(expect.arrayContaining(['energy', 'pain']));
  expect([chartIdOf('stool'), chartIdOf('urine'), chartIdOf('notes')]).toEqual([26, 27, null]);
});
