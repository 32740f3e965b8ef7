/*
 * Renders goals into an SVG and checks where their labels and lines end up. The panels come from
 * the real `createPanels`, so the expected coordinates depend on its scales too.
 */
import { render, screen } from '@testing-library/react';
import Svg from 'react-native-svg';
import { getChartKind, type ChartKind } from '@/domain/charts/chartKinds';
import { Goals } from './Goals';
import { createPanels, type Panel } from './panels';

const [sleep, weight] = [24, 12].map(getChartKind);
const height = 100;
const goal = { name: '', color: '#000000' };

const units = { weight: 'kg' } as never;
const draw = ({ unit }: ChartKind, [panel]: readonly Panel[]) =>
  render(
    <Svg>
      <Goals {...{ panel, unit, units }} left={0} right={300} dayWidth={30} hasRoomBeside={false} />
    </Svg>,
  );

test.each([
  ['its label is above the chart, where no bar hides it', sleep, 4, 8, -5],
  ['its label is above its line if the chart has lines', weight, 64, 66, height - 5],
])('draws a goal: %s', (_, kind, value, highest, expected) => {
  const series = [{ ...goal, valuesByDay: [[value], [highest]] }];
  draw(kind, createPanels(kind, series, [{ ...goal, value }], height));
  // Each label is two texts at the same place, an outline and the letters, so its position is
  // expected twice. `GoalLabel` lifts both by 5: from 0 to -5 above bars, from 100 to 95 above the
  // line.
  expect(screen.getAllByText(/^Goal/).map((words) => Number(words.getAttribute('y')))).toEqual([
    expected,
    expected,
  ]);
});

test('draws a goal line over some of the days only', () => {
  const valuesByDay = [[], [], [60], [], [64], [], [], [], [], []];
  const slope = { first: 2, last: 4, to: 64 };
  const goals = [{ name: 'Over time', color: '#000000', value: 60, slope }];
  const { container } = draw(weight, createPanels(weight, [{ ...goal, valuesByDay }], goals, height));
  const line = container.querySelector('line')!;
  // The line runs between the middles of days 2 and 4: 2.5 * 30 = 75 and 4.5 * 30 = 135.
  expect(['x1', 'x2'].map((end) => Number(line.getAttribute(end)))).toEqual([75, 135]);
});
