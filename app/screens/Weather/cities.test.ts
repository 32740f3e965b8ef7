import translations, { loadLanguage } from '@/i18n/translations';
import { cityList } from './cities';

test('a city lies in a country of the person’s language, without help from the phone', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  const countries = cityList().filter(({ name }) => ['Vienna', 'Munich'].includes(name));
  expect(countries.map(({ country }) => country)).toEqual(['Österreich', 'Deutschland']);
  expect(new Set(cityList().map(({ country }) => country)).size).toBe(
    new Set(cityList().map(({ inCountry }) => inCountry)).size,
  );
});
