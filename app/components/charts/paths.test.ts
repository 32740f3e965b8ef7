import { spreadDots } from './paths';

test('puts the dots of the same hour side by side, and leaves the others in the middle of their day', () => {
  const series = [
    [[8], [8], []],
    [[8], [20], [9]],
  ].map((valuesByDay) => ({ name: '', color: '', valuesByDay }));
  const places = { x: (day: number) => 40 * day, y: (hour: number) => 5 * hour, dayWidth: 40, base: 0 };
  expect(spreadDots(series, places).map(({ x }) => [0, 1, 2].map(x))).toEqual([
    [-4.5, 40, 80],
    [4.5, 40, 80],
  ]);
});
