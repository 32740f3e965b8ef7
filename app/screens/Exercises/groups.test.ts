import translations, { loadLanguage } from '@/i18n/translations';
import { groupTitle } from './groups';

afterEach(() => translations.setLanguage('en'));

test('only English takes the group of an exercise in the singular', async () => {
  expect(groupTitle('Legs')).toBe('Leg Exercise');
  await loadLanguage('pr');
  translations.setLanguage('pr');
  expect(groupTitle('Back')).toBe('Exercício: Costas');
});
