/*
 * Checks how the words of a package become medications, unknown words and strengths. The tables
 * run small catalogues through `findPackageParts` and `withPackageStrength`, with texts split at
 * single spaces. The last test switches the language that all of them share, and must switch it
 * back.
 */
import type { CatalogueMedication } from '../records/catalogueRecords';
import translations, { loadLanguage } from '@/i18n/translations';
import { withPackageStrength, findPackageParts } from './packageWords';

/**
 * All rows share one id, which is fine here because `findPackageParts` tells rows apart by object,
 * not by id.
 */
const row = (name: string, tradenames = ''): CatalogueMedication => ({ id: 1, name, tradenames });
const known = [
  row('Ibuprofen'),
  row('Vitamin D', 'Cholecalciferol'),
  row('Vitamin D and K'),
  row('Iron'),
  row('Ibuprofen gel'),
];

// "mg" is expected as an unknown word because it has a letter and isn't on the ignored list. "400"
// and "20" have no letter and are dropped.
test.each([
  ['a name, and none of the words around it', 'Ibuprofen 400 mg coated Tablets - 20', ['ibuprofen', 'mg']],
  ['a name in capitals, but no ordinary word', 'IBUPROFEN with iron', ['ibuprofen', 'with', 'iron?']],
  [
    'names of several words, the longest first',
    'Vitamin D and K Vitamin D Vitamin',
    ['vitamin d and k', 'vitamin d', 'Vitamin'],
  ],
  ['a gel, which isn’t the tablet of the same name', 'Ibuprofen Gel', ['ibuprofen gel']],
  [
    'each medication once, by any of its names',
    'Vitamin D Cholecalciferol Vitamin D acid acid',
    ['vitamin d', 'acid'],
  ],
])('finds %s', (_, text, parts) => {
  const found = findPackageParts(text.split(' '), known);
  // Rows are compared by their name in lower case, unknown words as they stand: hence "Vitamin"
  // with a capital. The "?" is only a note in the table and is removed here.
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

// The search for a strength runs from a medication's name to the next one's, so "5 mg" goes to the
// folic acid and "2,5mg" to Ramipril.
test.each([
  ['from the package', 'Folsäure 5 mg Ramipril 2,5mg', ['5 mg', '2.5 mg']],
  ['from the package, also if the catalogue has none', 'Warfarin 5 mg', ['5 mg']],
  ['only from the package, never from the catalogue', 'Folsäure N1 Ramipril AL 10', [undefined, undefined]],
  ['unless it is a concentration', 'Folsäure 5 mg / ml 100 g', [undefined]],
  ['unless the number is ambiguous', 'Folsäure 1.000 mcg', [undefined]],
  ['unless doses are counted', 'Insulin aspart 100 mg', [undefined]],
])('takes the strength of a medication %s', (_, text, doses) => {
  const words = text.split(' ');
  // A row with tradenames is looked up only by these. The rows keep the order of `usual`, not of
  // the text, and the expected doses must follow it.
  const found = usual.filter(({ name, tradenames }) => text.includes(tradenames ?? name));
  expect(withPackageStrength(words, found).map(({ typedText }) => typedText)).toEqual(doses);
});

test('finds German names on a package', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  // Has no tradenames, so the German name can only come from `displayName`.
  const acid = { id: 1, name: 'Folic acid' };
  for (const name of ['Folsäure', 'FOLSÄURE']) expect(findPackageParts([name], [acid])).toEqual([acid]);
  translations.setLanguage('en');
});
