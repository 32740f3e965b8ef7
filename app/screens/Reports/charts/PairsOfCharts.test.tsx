import { render, screen } from '@testing-library/react';
import { getChartKind } from '@/domain/charts/chartKinds';
import type { ComparedCharts } from './ComparedCharts';
import { PairsOfCharts } from './PairsOfCharts';

test('whoever reads that there is no link reads that only the same day is compared: wine may bring on a migraine a day later', () => {
  const compared = { pairs: [], known: 50 };
  const charts = { kinds: [getChartKind(4), getChartKind(1)], compared, report: { isOwn: true } };
  render(<PairsOfCharts charts={charts as unknown as ComparedCharts} />);
  expect(screen.getByText(/^We found no link.*\sOnly the same day is compared/)).toBeTruthy();
});
