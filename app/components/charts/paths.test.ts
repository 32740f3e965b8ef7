/*
 * Checks dot positions and range lines with simple linear scales, so that the expected numbers can
 * be worked out by hand.
 */
import { rangesPath, spreadDots } from './paths';

test('puts the dots of the same hour side by side, and leaves the others in the middle of their day', () => {
  const series = [
    [[8], [8], []],
    [[8], [20], [9]],
  ].map((valuesByDay) => ({ name: '', color: '', valuesByDay }));
  const places = { x: (day: number) => 40 * day, y: (hour: number) => 5 * hour, dayWidth: 40, base: 0 };
  // Dots are 9 wide, so the two at hour 8 move 4.5 to either side. On day 1 they are 60 apart and
  // stay centred.
  expect(spreadDots(series, places).map(({ x }) => [0, 1, 2].map(x))).toEqual([
    [-4.5, 40, 80],
    [4.5, 40, 80],
  ]);
});

test('connects the lowest and the highest value of each day with several ones', () => {
  const places = { x: (day: number) => 10 * day, y: (value: number) => 100 - value, dayWidth: 10, base: 100 };
  // Empty days and single values draw nothing, as their lowest value isn't below their highest.
  const entered = [[6, 10], [], [9], [8, 7, 9]];
  expect(rangesPath({ name: '', color: '', valuesByDay: [], entered }, places)).toBe('M0 94V90M30 93V91');
});
