/*
 * Checks the quote lists themselves, the stepping from one quote to the next, and the lookup in
 * the current language. The lookup goes through the shared `quotes`, which has to be loaded again
 * after a change of language.
 */
import { quotes } from '@/i18n/quotes';
import { loadLazyParts } from '@/i18n/languageParts';
import translations, { loadLanguage } from '@/i18n/translations';
import {
  quoteCategoryName,
  randomQuoteIndex,
  nextQuoteIndex,
  previousQuoteIndex,
  QUOTES_CATEGORIES,
  quoteAt,
} from './contentTables';

/**
 * Reads a language's texts directly, without filling `quotes`, so the lookup test can still start
 * with nothing loaded.
 */
const quotesIn = async (code: string) => (await (await loadLazyParts(code)).quotes()).default;

test('have all quotes in English and German, without duplicates', async () => {
  for (const texts of [await quotesIn('en'), await quotesIn('gr')]) {
    const counts = QUOTES_CATEGORIES.map(({ list }) => texts[list].length);
    expect(counts).toEqual(QUOTES_CATEGORIES.map(({ lastIndex }) => lastIndex + 1));
    const all = Object.values(texts).flat();
    // `indexOf` finds the first occurrence, so a failure shows the repeated texts, even across
    // categories.
    expect(all.filter((text, index) => all.indexOf(text) !== index)).toEqual([]);
    // Widgets have room for 140 characters.
    expect(all.filter((text) => text.length > 140 || text !== text.trim() || !text)).toEqual([]);
  }
});

// Null counts as index 0, so in category 1 the next quote is 1 and the previous one wraps to 143.
test.each([
  // type, index, next, previous
  [1, 143, 0, 142],
  [1, 0, 1, 143],
  [1, null, 1, 143],
  [6, 42, 0, 41],
  [6, 0, 1, 42],
  // An index of a longer list.
  [8, 100, 0, 99],
  // An unknown type.
  [11, 0, 0, 0],
  [11, 5, 0, 4],
])('in category %s, quote %s is followed by %s and preceded by %s', (type, index, next, previous) => {
  expect([nextQuoteIndex(type, index), previousQuoteIndex(type, index)]).toEqual([next, previous]);
});

test('picks random quotes from the list of their category', () => {
  expect([1, 8, 10, 11].map((type) => randomQuoteIndex(type, () => 0.999))).toEqual([142, 29, 37, 0]);
});

test('returns quotes in the current language, once they are loaded', async () => {
  const [english, german] = [await quotesIn('en'), await quotesIn('gr')];
  expect(quoteAt(6, 3)).toBeUndefined();
  await quotes.load();
  expect(quoteAt(6, 3)).toBe(english.QUOTES_LOVE[3]);
  // Past the end of a list come general quotes; past the end of those, the first one.
  expect([quoteAt(8, 100), quoteAt(8, 500), quoteAt(0, null)]).toEqual([
    english.QUOTES[100],
    english.QUOTES[0],
    english.QUOTES[0],
  ]);
  expect([quoteCategoryName(6), quoteCategoryName(0)]).toEqual(['quotes_category_6', 'quotes_category_1']);

  // Index 12 is valid for the category, whose last index is 42, but missing in this shortened
  // list. Then the category's own first quote is expected, not a general one.
  const short = { ...english, QUOTES_LOVE: english.QUOTES_LOVE.slice(0, 12) };
  const current = jest.spyOn(quotes, 'current', 'get').mockReturnValue(short);
  expect([quoteAt(6, 11), quoteAt(6, 12)]).toEqual([short.QUOTES_LOVE[11], short.QUOTES_LOVE[0]]);
  current.mockRestore();

  await loadLanguage('gr');
  translations.setLanguage('gr');
  // English quotes must not appear while the German ones aren't loaded.
  expect(quoteAt(6, 3)).toBeUndefined();
  await quotes.load();
  expect(quoteAt(6, 3)).toBe(german.QUOTES_LOVE[3]);
});
