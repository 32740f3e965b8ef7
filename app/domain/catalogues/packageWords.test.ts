import type { CatalogueMedication } from '../records/catalogueRecords';
import { packageParts } from './packageWords';

const row = (name: string, tradenames = ''): CatalogueMedication => ({ id: 1, name, tradenames });
const known = [row('Ibuprofen'), row('Vitamin D', 'Cholecalciferol'), row('Vitamin D and K'), row('Iron')];

test.each([
  ['a name, and none of the words around it', 'Ibuprofen 400 mg coated Tablets - 20', ['ibuprofen', 'mg']],
  ['a name in capitals, but no ordinary word', 'IBUPROFEN with iron', ['ibuprofen', 'with', 'iron?']],
  [
    'names of several words, the longest first',
    'Vitamin D and K Vitamin D Vitamin',
    ['vitamin d and k', 'vitamin d', 'Vitamin'],
  ],
  ['each once, by any of its names', 'Vitamin D Cholecalciferol Vitamin D acid acid', ['vitamin d', 'acid']],
])('a package has %s', (_, text, parts) => {
  const found = packageParts(text.split(' '), known);
  expect(found.map((part) => (typeof part === 'string' ? part : part.name.toLowerCase()))).toEqual(
    parts.map((part) => part.replace('?', '')),
  );
});
