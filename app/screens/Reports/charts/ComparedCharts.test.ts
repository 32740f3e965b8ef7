import { getChartKind } from '@/domain/charts/chartKinds';
import { ComparedCharts } from './ComparedCharts';

test('what is hidden in a comparison stays so on the full screen, until another chart takes its place', () => {
  const first = new ComparedCharts({ from: '2024-05-01', to: '2024-05-22', chart: 4, second: 9 });
  first.namesAt(1).choose({ Energy: false });
  const second = new ComparedCharts(first.params);
  const hidden = () => [0, 1].map((place) => second.namesAt(place).choices);
  expect(hidden()).toEqual([{}, { Energy: false }]);
  second.choose(0, getChartKind(31));
  expect(hidden()).toEqual([{}, { Energy: false }]);
  second.choose(1, getChartKind(12));
  expect(hidden()).toEqual([{}, {}]);
});
