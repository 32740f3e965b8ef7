import { rangePath, spreadDots } from './paths';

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

test('fills the area between the lowest and the highest value of each day', () => {
  const places = { x: (day: number) => 10 * day, y: (value: number) => 100 - value, dayWidth: 10, base: 100 };
  const pathOf = (...entered: number[][]) =>
    rangePath({ name: '', color: '', valuesByDay: [], entered }, places);
  expect(pathOf([6, 10], [], [9])).toBe('M0,90L20,91L20,91L0,94Z');
  expect(pathOf([], [6, 10])).toBe('M8,90L12,90L12,94L8,94Z');
  expect(pathOf([8], [9])).toBe('');
});
