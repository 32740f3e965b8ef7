/*
 * Checks how lines of a nutrition label become nutrients in the app's units, and how these are
 * split into main values and the nutrient map. One table sends single lines through parsing and
 * conversion; the last test sends several lines through both steps, for filtering and order.
 */
import { readLabelLines, splitNutrients } from './foodLabel';

/**
 * The result is a list with one entry per nutrient kept, so expectations wrap their row in another
 * array.
 */
const read = (key: string, amount: number | string, unit: string, name = 'Its name') =>
  readLabelLines([{ key, name, amount, unit }]).map(({ quantity, unit: ours, key: kept }) => [
    quantity,
    ours,
    kept,
  ]);

// Amounts go through a common base: 20 μg is 20e-6 g, and divided by 0.025e-6 g per IU gives 800.
// The first two rows differ in the Unicode letter for "micro". "2.092,0 KJ" is first joined to
// "2092,0", then 2092 / 4.184 gives 500.
test.each([
  ['VITD', 20, 'μg', [800, 'IU', 'VITD']],
  ['VITD', '20 µg', 'µg', [800, 'IU', 'VITD']],
  ['VITA_RAE', 1000, 'IU', [300, 'μg', 'VITA_RAE']],
  ['VITB12', 0.0025, 'mg', [2.5, 'μg', 'VITB12']],
  ['NA', '0,4', 'g', [400, 'mg', 'NA']],
  ['CA', 260, '', [260, 'mg', 'CA']],
  ['ENERC_KCAL', 1046, 'kJ', [250, 'kcal', 'ENERC_KCAL']],
  ['ENERC_KCAL', '2.092,0 KJ', 'KJ', [500, 'kcal', 'ENERC_KCAL']],
  ['CA', '1,000 mg', 'MG', [1000, 'mg', 'CA']],
  ['k', '1 200', 'mg', [1200, 'mg', 'k']],
  // In grams, three digits after the sign are decimals.
  ['LEUCINE', '2,500', 'g', [2.5, 'g', 'LEUCINE']],
  ['VITB6A', '0.125', 'mg', [0.125, 'mg', 'VITB6A']],
  // There is no way from a share to an amount.
  ['FE', 14, '% NRV', [14, '% NRV', 'custom_Its_name']],
  ['LUTEIN', 6, 'mg', [6, 'mg', 'custom_Its_name']],
])('converts %s: %s %s on a label', (key, amount, unit, kept) => {
  expect(read(key, amount, unit)).toEqual([kept]);
});

test('skips unreadable lines, and counts fat as a main value and as a nutrient', () => {
  // "?" doesn't begin with a number, and a zero is dropped for calcium because it isn't a main
  // value.
  const lines = [
    { key: 'VITC', name: 'Vitamin C', amount: '?', unit: 'mg' },
    { key: 'CA', name: 'Calcium', amount: 0, unit: 'mg' },
    { key: 'FAT', name: 'Fat', amount: '8.5', unit: 'g' },
    { key: 'ENERC_KCAL', name: 'Energy', amount: 250, unit: 'kcal' },
  ];
  const nutrients = readLabelLines(lines);
  // Energy comes last on the label but first here, because main values keep their own order.
  expect(nutrients.map(({ key }) => key)).toEqual(['ENERC_KCAL', 'FAT']);
  const { map, values } = splitNutrients(nutrients);
  expect([Object.keys(map), values]).toEqual([['FAT'], { calories: '250', fat: '8.5' }]);
});
