/*
 * Passes a comparison through its route params into a new instance, as on the way to the full
 * screen, and checks what is left of its series choices.
 */
import { getChartKind } from '@/domain/charts/chartKinds';
import { ComparedCharts } from './ComparedCharts';

test('keeps hidden series on the full screen until their chart is replaced', () => {
  const first = new ComparedCharts({ from: '2024-05-01', to: '2024-05-22', chart: 4, second: 9 });
  first.seriesChoicesAt(1).choose({ Energy: false });
  const second = new ComparedCharts(first.routeParams);
  // Read anew each time, as a replacement creates a new list.
  const findChoices = () => [0, 1].map((place) => second.seriesChoicesAt(place).choices);
  expect(findChoices()).toEqual([{}, { Energy: false }]);
  second.replaceChart(0, getChartKind(31));
  expect(findChoices()).toEqual([{}, { Energy: false }]);
  second.replaceChart(1, getChartKind(12));
  expect(findChoices()).toEqual([{}, {}]);
});
