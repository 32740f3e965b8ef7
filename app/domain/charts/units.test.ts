/*
 * Compares the texts that charts show for values, percentages and scale lines with expected ones.
 * The last test switches the shared `translations` to another language and then back to English,
 * so that later tests read English texts.
 */
import translations, { loadLanguage } from '@/i18n/translations';
import { percentText, chartValueText, scaleTexts } from './units';

test.each([
  [0, '0%'],
  [0.4, '<1%'],
  [28.7, '29%'],
  [99.6, '>99%'],
  [100, '100%'],
])('formats %d percent as "%s"', (share, text) => {
  expect(percentText(share)).toBe(text.replace(' ', '\u00a0'));
});

// A rate of 1/21 is about 0.048. As it is below 0.1, it keeps one significant digit and becomes
// 0.05 instead of 0.
test.each([
  ['of pounds that were kilograms', 'weight', 143.506, undefined, '143.5 lbs'],
  ['of pounds as they were entered', 'weight', 143.25, undefined, '143.25 lbs'],
  ['of glucose that was measured in mmol/L', 'perItem', 99.0858, 'mg/dL', '99 mg/dL'],
  ['of a unit that nobody converts', 'perItem', 0.4567, 'ng/ml', '0.46 ng/ml'],
  ['of steps on an average day', 'distance', 5979.5, 'Steps', '5980 Steps'],
  ['of a way', 'distance', 7.25, undefined, '7.3 mi'],
  ['of a rating', 'perItem', 4, '/10', '4/10'],
  ['of how often', 'times', 3, undefined, '3×'],
  ['of how often a day, where it came once in three weeks', 'rate', 1 / 21, undefined, '0.05×'],
] as const)('formats a value %s', (_of, unit, value, own, text) => {
  const units = { isCelsius: true, weight: 'lbs' };
  // The table is written with plain spaces, while `chartValueText` joins number and unit with a
  // no-break space.
  expect(chartValueText(unit, value, units, own)).toBe(text.replace(' ', '\u00a0'));
});

// In the second case, 1480 isn't a multiple of 100, so 1500 stays in full, too.
test.each([
  [[0, 500, 1000, 1500], '0 500 1k 1.5k'],
  [[1480, 1500, 1520], '1480 1500 1520'],
])('shortens the thousands of a scale if one decimal is enough: %j', (lines, texts) => {
  expect(scaleTexts('perItem', lines).join(' ')).toBe(texts);
});

test.each([
  ['kr', '5번', '1.2번'],
  ['jp', '5回', '1.2回'],
  ['ch', '5 次', '1.2 次'],
  ['hn', '5×', '1.2×'],
])('formats counts in %s without "×", which can mean "wrong" there', async (language, ...texts) => {
  await loadLanguage(language);
  translations.setLanguage(language);
  const units = { isCelsius: true, weight: 'kg' };
  expect([chartValueText('times', 5, units), chartValueText('rate', 1.24, units)]).toEqual(texts);
  translations.setLanguage('en');
});
