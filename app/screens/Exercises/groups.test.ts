/*
 * Checks that groupTitle shortens the group's name in English and leaves it whole in another
 * language.
 */
import translations, { loadLanguage } from '@/i18n/translations';
import { groupTitle } from './groups';

// The language is shared state, so a test must not leave it changed.
afterEach(() => translations.setLanguage('en'));

test('uses the singular of a group only in English', async () => {
  expect(groupTitle('Legs')).toBe('Leg Exercise');
  await loadLanguage('pr');
  translations.setLanguage('pr');
  expect(groupTitle('Back')).toBe('Exercício: Costas');
});
