/*
 * Checks the city list against the translation lists: German names and countries must come out
 * translated, and the lists may translate only cities that exist.
 */
import { languages } from '@/i18n/languages';
import { findListText } from '@/i18n/lists/listTexts';
import { splitRows } from '@/i18n/lists/parseRows';
import translations, { loadLanguage } from '@/i18n/translations';
import { cityList } from './cities';

test('translates cities and their countries without help from the phone', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  const names = cityList()
    .filter(({ englishName }) => ['Vienna', 'Munich'].includes(englishName!))
    .map(({ name, country }) => `${name}, ${country}`);
  // Austria's row precedes Germany's in the table, which fixes this order.
  expect(names).toEqual(['Wien, Österreich', 'München, Deutschland']);
  // Two countries translated to the same name would make the first set smaller.
  expect(new Set(cityList().map(({ country }) => country)).size).toBe(
    new Set(cityList().map(({ englishCountry }) => englishCountry)).size,
  );
});

test.each(languages.map(({ code }) => code).filter((code) => code !== 'en'))(
  'translates only cities of the list into %s',
  async (code) => {
    await loadLanguage(code);
    const known = cityList().map(({ englishName }) => englishName);
    // Rows have the form "English name = translation"; only the left side is compared.
    const translated = splitRows(findListText(code, 'cities')!).map((row) => row.split(' = ')[0]);
    expect(translated.filter((name) => !known.includes(name))).toEqual([]);
  },
);
