/*
 * Checks how a row moves within a list and how far a drag carries it.
 */
import { moved, placeAfter } from './moved';

test('a row goes where it is dropped, and the others keep their order', () => {
  expect(moved(['a', 'b', 'c', 'd'], 3, 0)).toEqual(['d', 'a', 'b', 'c']);
  expect(moved(['a', 'b', 'c', 'd'], 0, 2)).toEqual(['b', 'c', 'a', 'd']);
  expect(moved(['a', 'b'], 0, 9)).toEqual(['b', 'a']);
});

test.each([
  [1, 0, 1],
  [1, 25, 1],
  [1, 51, 2],
  [1, 2000, 3],
  [3, -45, 3],
  [3, -55, 2],
  [3, -101, 2],
  [3, -131, 1],
])('from place %i by %i points to place %i', (from, distance, place) => {
  // From place 3, -131 points use up the 100 of row 2, and the 31 left still cover half of row 1's
  // 60.
  expect(placeAfter([40, 60, 100, 60], from, distance)).toBe(place);
});
