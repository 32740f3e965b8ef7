import { catalogueOrder, reorder, trackerOfItemType, trackers } from './trackers';

const idsIn = (order: readonly { id: number }[]) => order.map(({ id }) => id);

test('the catalogue has mood after the measurements, and each numbering names every tracker once', () => {
  expect(idsIn(catalogueOrder)).toEqual([1, 2, 3, 4, 5, 13, 6, 7, 8, 9, 10, 11, 12, 14, 15]);
  for (const numbering of ['id', 'step'] as const) {
    expect(trackers.map((row) => row[numbering]).sort((a, b) => a - b)).toEqual(
      [...Array(15)].map((_, i) => i + 1),
    );
  }
  expect(trackers.map((row) => row.itemType).sort((a, b) => a - b)).toEqual([...Array(15)].map((_, i) => i));
  expect(trackerOfItemType('9')?.kind).toBe('sleep');
});

test('the chosen places move the trackers they name; the others keep theirs', () => {
  const order = reorder(catalogueOrder, [
    { id: 15, position: 0 },
    { id: 1, position: 14 },
    { id: 99, position: 3 },
  ]);
  expect(idsIn(order)).toEqual([15, 2, 3, 4, 5, 13, 6, 7, 8, 9, 10, 11, 12, 14, 1]);
  expect(idsIn(reorder(order, undefined))).toEqual(idsIn(order));
  expect(idsIn(reorder(order, [{ id: 2 }]))).toEqual(idsIn(order));
});
