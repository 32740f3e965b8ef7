import { languages } from '@/i18n/languages';
import { listText } from '@/i18n/lists/listTexts';
import { textRows } from '@/i18n/lists/textRows';
import translations, { loadLanguage } from '@/i18n/translations';
import { cityList } from './cities';

test('a city and its country are called as the person calls them, without help from the phone', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  const said = cityList()
    .filter(({ inEnglish }) => ['Vienna', 'Munich'].includes(inEnglish!))
    .map(({ name, country }) => `${name}, ${country}`);
  expect(said).toEqual(['Wien, Österreich', 'München, Deutschland']);
  expect(new Set(cityList().map(({ country }) => country)).size).toBe(
    new Set(cityList().map(({ inCountry }) => inCountry)).size,
  );
});

test.each(languages.map(({ code }) => code).filter((code) => code !== 'en'))(
  'what %s calls otherwise is a city of the list',
  async (code) => {
    await loadLanguage(code);
    const known = cityList().map(({ inEnglish }) => inEnglish);
    const named = textRows(listText(code, 'cities')!).map((row) => row.split(' = ')[0]);
    expect(named.filter((name) => !known.includes(name))).toEqual([]);
  },
);
