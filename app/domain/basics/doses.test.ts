import dayjs from 'dayjs';
import 'dayjs/locale/de';
import translations, { loadLanguage } from '@/i18n/translations';
import { amountText, doseAmount, doseText, shownAmount } from './doses';

afterEach(() => translations.setLanguage('en'));

test.each([
  ['en', '0.05'],
  ['de', '0,05'],
])('in "%s" the person reads %s, and programs a number', (language, shown) => {
  dayjs.locale(language);
  expect(shownAmount('0.050')).toBe(shown);
  expect(doseAmount(shown)).toBe(0.05);
  expect(Number(doseText(shown))).toBe(0.05);
});

test('units read as the person knows them', async () => {
  const texts = () => [amountText(1000, 'iu'), amountText('0,5', 'mcg'), amountText(2, 'g')];
  expect(texts()).toEqual(['1000 IU', '0.5 mcg', '2 g']);
  await loadLanguage('gr');
  translations.setLanguage('gr');
  expect(texts()).toEqual(['1000 IE', '0,5 µg', '2 g']);
});
