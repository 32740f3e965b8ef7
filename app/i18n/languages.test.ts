import { appendPercent, parseNumber, numberText } from './numbers';
import { clockText, shortClockText } from './clock';
import { dateText, monthText, numericDateText, ordinalText, weekdayDateText } from './dates';
import { languages } from './languages';
import { compareTexts } from './compareTexts';
import { plural } from './plural';
import { joinWithCommas, dayAndTimeText, titleAndText } from './punctuation';
import translations, { addTexts, loadLanguage } from './translations';

jest.mock('@/platform/locale', () => ({ locale: { uses24Hours: () => false } }));

afterEach(() => translations.setLanguage('en'));

async function switchLanguage(code: string) {
  await loadLanguage(code);
  translations.setLanguage(code);
}

test.each(languages)('uses the plural forms of $name', ({ pluralIndex, dateLocale }) => {
  const rules = new Intl.PluralRules(dateLocale);
  // Some languages have another form for a million, which the app never counts.
  const counts = [...Array.from({ length: 130 }, (_, count) => count), 0.5, 1.5, 2.5];
  const forms = new Map<number, Set<string>>();
  for (const count of counts) {
    const form = pluralIndex(count);
    // Russian uses the form for 2 with fractions: "1,5 таблетки".
    const name = dateLocale === 'ru' && !Number.isInteger(count) ? 'few' : rules.select(count);
    forms.set(form, (forms.get(form) ?? new Set()).add(name));
  }
  expect([...forms.values()].map((names) => names.size)).toEqual([...forms.values()].map(() => 1));
  expect(forms.size).toBe(new Set([...forms.values()].flatMap((names) => [...names])).size);
});

test('names each locale in its shortest form, the only one that all phones know', () => {
  const locales = languages.map(({ dateLocale }) => new Intl.Locale(dateLocale));
  expect(locales.map(String)).toEqual(locales.map((locale) => String(locale.minimize())));
});

test('uses a language’s own plural rule for a text that is the same as in English', async () => {
  await switchLanguage('fr');
  addTexts('fr', { plan_items: '{count} item | {count} items' });
  translations.setLanguage('fr');
  expect([0, 1.5, 2].map((count) => plural('plan_items', count))).toEqual(['0 item', '1,5 item', '2 items']);
});

test.each([
  ['fr', '2,5', '23 déc. 2026', 'mercredi 23 décembre', 'décembre 2026', '23-12-2026', '8:05 PM', '21e'],
  ['fr_ca', '2,5', '23 déc. 2026', 'mercredi 23 décembre', 'décembre 2026', '2026-12-23', '8:05 PM', '21e'],
  ['rs', '2,5', '23 дек. 2026', 'среда, 23 декабря', 'декабрь 2026', '23-12-2026', '8:05 PM', '21'],
  ['hn', '2.5', '23 दिस॰ 2026', 'बुधवार, 23 दिसंबर', 'दिसंबर 2026', '23-12-2026', '8:05 PM', '21'],
  ['ch', '2.5', '2026年12月23日', '12月23日星期三', '2026年12月', '2026-12-23', '下午\u00a08:05', '21'],
  ['kr', '2.5', '2026년 12월 23일', '12월 23일 수요일', '2026년 12월', '2026-12-23', '오후\u00a08:05', '21'],
  ['jp', '2.5', '2026年12月23日', '12月23日水曜日', '2026年12月', '2026-12-23', '午後\u00a08:05', '21'],
  [
    'pr',
    '2,5',
    '23 de dez. de 2026',
    'quarta-feira, 23 de dezembro',
    'dezembro de 2026',
    '23-12-2026',
    '8:05 PM',
    '21º',
  ],
])('writes numbers, dates and times in %s', async (code, ...texts) => {
  await switchLanguage(code);
  const day = new Date(2026, 11, 23, 20, 5);
  const dates = [dateText, weekdayDateText, monthText, numericDateText].map((write) => write(day));
  expect([numberText(2.5), ...dates, clockText(day), ordinalText(21)]).toEqual(texts);
});

test.each([
  ['२.५', '2.5'],
  ['７２．５', '72.5'],
  ['１２，５', '12.5'],
  ['－３', '-3'],
])('reads %s as the number %s', (typed, number) => {
  expect(parseNumber(typed).value).toBe(number);
});

test.each([
  ['dn', ['Zoster', 'Ørepine', 'Åreknuder', 'Angst'], 'Angst Zoster Ørepine Åreknuder'],
  ['gr', ['Zahn', 'Übelkeit', 'Ohr', 'Ärger'], 'Ärger Ohr Übelkeit Zahn'],
  ['fr', ['Zona', 'Éruption', 'Fièvre'], 'Éruption Fièvre Zona'],
  ['rs', ['Ёлка', 'Жар', 'Ель'], 'Ёлка Ель Жар'],
])('sorts lists by the rules of %s', async (code, names, sorted) => {
  await switchLanguage(code);
  expect([...names].sort(compareTexts).join(' ')).toBe(sorted);
});

test.each([
  ['gr', 'A, B', 'A, 8:00', 'A: B', '20\u00a0%'],
  ['fr', 'A, B', 'A, 8:00', 'A\u00a0: B', '20\u00a0%'],
  ['jp', 'A、B', 'A 8:00', 'A：B', '20%'],
])('joins texts with the punctuation of %s', async (code, ...texts) => {
  await switchLanguage(code);
  expect([
    joinWithCommas(['A', '', 'B']),
    dayAndTimeText('A', '8:00'),
    titleAndText('A', 'B'),
    appendPercent(20),
  ]).toEqual(texts);
});

test.each([
  ['gr', '6 PM', '6:30 PM'],
  ['kr', '오후 6시', '오후 6:30'],
  ['jp', '午後 6時', '午後 6:30'],
  ['ch', '下午 6点', '下午 6:30'],
])('writes short hours on a scale in %s', async (code, ...texts) => {
  await switchLanguage(code);
  const clockTexts = ['18:00:00', '18:30:00'].map((time) => shortClockText(time).replace('\u00a0', ' '));
  expect(clockTexts).toEqual(texts);
});
