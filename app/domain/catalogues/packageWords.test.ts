import type { CatalogueMedication } from '../records/catalogueRecords';
import translations, { loadLanguage } from '@/i18n/translations';
import { asStrongAs, packageParts } from './packageWords';

const row = (name: string, tradenames = ''): CatalogueMedication => ({ id: 1, name, tradenames });
const known = [
  row('Ibuprofen'),
  row('Vitamin D', 'Cholecalciferol'),
  row('Vitamin D and K'),
  row('Iron'),
  row('Ibuprofen gel'),
];

test.each([
  ['a name, and none of the words around it', 'Ibuprofen 400 mg coated Tablets - 20', ['ibuprofen', 'mg']],
  ['a name in capitals, but no ordinary word', 'IBUPROFEN with iron', ['ibuprofen', 'with', 'iron?']],
  [
    'names of several words, the longest first',
    'Vitamin D and K Vitamin D Vitamin',
    ['vitamin d and k', 'vitamin d', 'Vitamin'],
  ],
  ['a gel, which is no tablet', 'Ibuprofen Gel', ['ibuprofen gel']],
  ['each once, by any of its names', 'Vitamin D Cholecalciferol Vitamin D acid acid', ['vitamin d', 'acid']],
])('a package has %s', (_, text, parts) => {
  const found = packageParts(text.split(' '), known);
  expect(found.map((part) => (typeof part === 'string' ? part : part.name.toLowerCase()))).toEqual(
    parts.map((part) => part.replace('?', '')),
  );
});

const usual: CatalogueMedication[] = [
  { id: 1, name: 'Folic acid', tradenames: 'Folsäure', dose_q1: '400 mcg' },
  { id: 2, name: 'Ramipril', pill_dose: '5mg' },
  { id: 3, name: 'Insulin aspart', dose_q1: '1 injection' },
  { id: 4, name: 'Warfarin' },
];

test.each([
  ['as the package says', 'Folsäure 5 mg Ramipril 2,5mg', ['5 mg', '2.5 mg']],
  ['as it says, also where nothing is usual', 'Warfarin 5 mg', ['5 mg']],
  ['never the usual one instead', 'Folsäure N1 Ramipril AL 10', [null, null]],
  ['no concentration, nor what comes after it', 'Folsäure 5 mg / ml 100 g', [null]],
  ['nothing that may be a thousand or one', 'Folsäure 1.000 mcg', [null]],
  ['not where doses are counted', 'Insulin aspart 100 mg', ['1 injection']],
])('a medication on a package is as strong %s', (_, text, doses) => {
  const words = text.split(' ');
  const found = usual.filter(({ name, tradenames }) => text.includes(tradenames ?? name));
  expect(asStrongAs(words, found).map(({ dose_q1 }) => dose_q1)).toEqual(doses);
});

test('a German package is read by German names', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  const acid = { id: 1, name: 'Folic acid' };
  for (const name of ['Folsäure', 'FOLSÄURE']) expect(packageParts([name], [acid])).toEqual([acid]);
  translations.setLanguage('en');
});
