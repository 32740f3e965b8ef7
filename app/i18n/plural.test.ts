import { amountText } from '@/domain/basics/doses';
import { languageOf } from './languages';
import { plural } from './plural';
import translations, { addTexts, loadLanguage } from './translations';

afterEach(() => translations.setLanguage('en'));

test('uses the plural form for the number in the current language', async () => {
  expect([0, 1, 2].map((count) => plural('plan_items', count))).toEqual(['0 items', '1 item', '2 items']);
  expect([1, 0.5, 2].map((count) => amountText(count, 'pill(s)'))).toEqual([
    '1 pill',
    '0.5 pills',
    '2 pills',
  ]);
  await loadLanguage('gr');
  translations.setLanguage('gr');
  expect([1, 0.5].map((count) => amountText(count, 'pill(s)'))).toEqual(['1 Stück', '0,5 Stück']);
  expect(amountText('0.20', 'ml')).toBe('0,2 ml');

  addTexts('rs', { plan_items: '{count} запись | {count} записи | {count} записей' });
  translations.setLanguage('rs');
  const endings = [1, 3, 5, 11, 12, 21, 24, 1.5].map((count) => plural('plan_items', count).split(' ')[1]);
  expect(endings.map((word) => word.slice('запис'.length))).toEqual([
    'ь',
    'и',
    'ей',
    'ей',
    'ей',
    'ь',
    'и',
    'и',
  ]);
});

test('uses English plural forms for untranslated texts', () => {
  addTexts('jp', {});
  translations.setLanguage('jp');
  expect(languageOf('jp').pluralIndex(3)).toBe(0);
  expect(plural('plan_items', 3)).toBe('3 items');
});
