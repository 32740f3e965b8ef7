import { render, screen } from '@testing-library/react';
import Svg from 'react-native-svg';
import { chartKind } from '@/domain/charts/chartKinds';
import { Goals } from './Goals';
import { panelsOf } from './panels';

const [sleep, weight] = [24, 12].map(chartKind);
const height = 100;
const goal = { name: '', color: '#000000' };

test.each([
  ['bars would hide the words on its line: they stand above the whole chart', sleep, 4, 8, -5],
  ['of lines, they stand above its own', weight, 64, 66, height - 5],
])('a goal: %s', (_, kind, value, highest, expected) => {
  const series = [{ ...goal, days: [[value], [highest]] }];
  const [panel] = panelsOf(kind, series, [{ ...goal, value }], height);
  const units = { weight: 'kg' } as never;
  render(
    <Svg>
      <Goals panel={panel} unit={kind.unit} units={units} left={0} right={300} hasRoomBeside={false} />
    </Svg>,
  );
  expect(screen.getAllByText(/^Goal/).map((words) => Number(words.getAttribute('y')))).toEqual([
    expected,
    expected,
  ]);
});
