/*
 * Checks the summary of a chart with rows when a second set of data holds the counts.
 */
import { render, screen } from '@testing-library/react';
import { getChartKind } from '@/domain/charts/chartKinds';
import type { ChartData } from '@/domain/charts/types';
import { Chart } from './Chart';

const units = { weight: 'kg' } as never;
/**
 * Each argument is one series, with a list of values for each of the two days.
 */
const createData = (...lines: number[][][]): ChartData => ({
  days: ['2024-05-21', '2024-05-22'],
  series: lines.map((valuesByDay, place) => ({ name: `Name ${place}`, color: '#e47600', valuesByDay })),
  goals: [],
});

test('sums up rows that have no common average by how often there were entries', () => {
  // Six series with one entry each, all on the first day: hence "6×" and 1 of 2 days.
  const data = createData(...Array.from({ length: 6 }, (_, strength) => [[strength + 1], []]));
  const counts = createData(...Array.from({ length: 6 }, () => [[1], []]));
  const counted = { kind: getChartKind(5), data: counts };
  render(<Chart kind={getChartKind(4)} data={data} counted={counted} units={units} hasTable />);
  expect(screen.getByText('6×').parentElement!.textContent).toMatch(/^6×on\s1\sof\s2\sdays$/);
});
