import { findCommonItems } from '@/domain/plans/suggestions';
import translations, { addTexts } from '../translations';
import { displayName } from '@/domain/catalogues/displayName';
import { germanFluids } from './fluids';
import germanLists from '../gr/lists';
import { addListTexts } from './listTexts';

test('drinks that are suggested have a name in the person’s language', () => {
  addListTexts('gr', germanLists);
  addTexts('gr', {});
  translations.setLanguage('gr');
  const suggested = [0, 5].flatMap((purpose) => findCommonItems(purpose).fluids ?? []);
  const names = suggested.map(({ name }) => displayName(name));
  expect(names).toContain('Grüner Tee');
  expect(names.every((name) => germanFluids().some((row) => row.name === name))).toBe(true);
});
