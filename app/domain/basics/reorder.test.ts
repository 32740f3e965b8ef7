/*
 * Covers moving an item and finding the index of a dragged row, in both directions.
 */
import { moveItem, findDropIndex } from './reorder';

test('moves a row, and keeps the order of the others', () => {
  expect(moveItem(['a', 'b', 'c', 'd'], 3, 0)).toEqual(['d', 'a', 'b', 'c']);
  expect(moveItem(['a', 'b', 'c', 'd'], 0, 2)).toEqual(['b', 'c', 'a', 'd']);
  expect(moveItem(['a', 'b'], 0, 9)).toEqual(['b', 'a']);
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
])('drops row %i, dragged by %i points, at index %i', (from, distance, place) => {
  // From row 1, 25 points are less than half of the next row's 100, while 51 are enough.
  expect(findDropIndex([40, 60, 100, 60], from, distance)).toBe(place);
});
