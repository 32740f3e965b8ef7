/*
 * Pins the numbering of the trackers and the way a saved order is laid over the default one.
 */
import { defaultTrackerOrder, applyTrackerOrder, trackerOfItemType, trackers } from './trackers';

const idsIn = (order: readonly { id: number }[]) => order.map(({ id }) => id);

test('lists mood after the measurements, and gives each tracker a different id, step and item type', () => {
  expect(idsIn(defaultTrackerOrder)).toEqual([1, 2, 3, 4, 5, 13, 6, 7, 8, 9, 10, 11, 12, 14, 15]);
  for (const numbering of ['id', 'step'] as const) {
    expect(trackers.map((row) => row[numbering]).sort((a, b) => a - b)).toEqual(
      [...Array(15)].map((_, i) => i + 1),
    );
  }
  expect(trackers.map((row) => row.itemType).sort((a, b) => a - b)).toEqual([...Array(15)].map((_, i) => i));
  // Item types are matched as numbers, so text works too; 9 is also the id of therapy, which must
  // not be found here.
  expect(trackerOfItemType('9')?.kind).toBe('sleep');
});

test('moves only the trackers that the saved order names', () => {
  // Trackers 15 and 1 swap ends, and 99 matches no tracker, so it adds nothing.
  const order = applyTrackerOrder(defaultTrackerOrder, [
    { id: 15, position: 0 },
    { id: 1, position: 14 },
    { id: 99, position: 3 },
  ]);
  expect(idsIn(order)).toEqual([15, 2, 3, 4, 5, 13, 6, 7, 8, 9, 10, 11, 12, 14, 1]);
  expect(idsIn(applyTrackerOrder(order, undefined))).toEqual(idsIn(order));
  // Without a position the entry is ignored, and tracker 2 stays put.
  expect(idsIn(applyTrackerOrder(order, [{ id: 2 }]))).toEqual(idsIn(order));
});
