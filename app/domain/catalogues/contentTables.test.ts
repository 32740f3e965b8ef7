import { quotes } from '@/i18n/quotes';
import { laterParts } from '@/i18n/parts';
import translations, { loadLanguage } from '@/i18n/translations';
import {
  categoryName,
  drawQuoteIndex,
  nextQuote,
  previousQuote,
  QUOTES_CATEGORIES,
  quoteAt,
} from './contentTables';

const quotesIn = async (code: string) => (await (await laterParts(code)).quotes()).default;

test('both languages have every quote at its place, and say none twice', async () => {
  for (const texts of [await quotesIn('en'), await quotesIn('gr')]) {
    const counts = QUOTES_CATEGORIES.map(({ list }) => texts[list].length);
    expect(counts).toEqual(QUOTES_CATEGORIES.map(({ lastIndex }) => lastIndex + 1));
    const all = Object.values(texts).flat();
    expect(all.filter((text, place) => all.indexOf(text) !== place)).toEqual([]);
    // A phone's widget has room for this much.
    expect(all.filter((text) => text.length > 140 || text !== text.trim() || !text)).toEqual([]);
  }
});

test.each([
  // type, place, next, previous
  [1, 143, 0, 142],
  [1, 0, 1, 143],
  [1, null, 1, 143],
  [6, 42, 0, 41],
  [6, 0, 1, 42],
  // The place of a longer list.
  [8, 100, 0, 99],
  // There is no such type.
  [11, 0, 0, 0],
  [11, 5, 0, 4],
])('in list %s, the quote at %s lies between its neighbours', (type, place, next, previous) => {
  expect([nextQuote(type, place), previousQuote(type, place)]).toEqual([next, previous]);
});

test('a quote is drawn from the list of its type', () => {
  expect([1, 8, 10, 11].map((type) => drawQuoteIndex(type, () => 0.999))).toEqual([142, 29, 37, 0]);
});

test('a quote is read in the language of the person, once it is there', async () => {
  const [english, german] = [await quotesIn('en'), await quotesIn('gr')];
  expect(quoteAt(6, 3)).toBeUndefined();
  await quotes.load();
  expect(quoteAt(6, 3)).toBe(english.QUOTES_LOVE[3]);
  // Past the end of a list, the general one goes on; past that one, it begins again.
  expect([quoteAt(8, 100), quoteAt(8, 500), quoteAt(0, null)]).toEqual([
    english.QUOTES[100],
    english.QUOTES[0],
    english.QUOTES[0],
  ]);
  expect([categoryName(6), categoryName(0)]).toEqual(['quotes_category_6', 'quotes_category_1']);

  const short = { ...english, QUOTES_LOVE: english.QUOTES_LOVE.slice(0, 12) };
  const current = jest.spyOn(quotes, 'current', 'get').mockReturnValue(short);
  expect([quoteAt(6, 11), quoteAt(6, 12)]).toEqual([short.QUOTES_LOVE[11], short.QUOTES_LOVE[0]]);
  current.mockRestore();

  await loadLanguage('gr');
  translations.setLanguage('gr');
  expect(quoteAt(6, 3)).toBeUndefined();
  await quotes.load();
  expect(quoteAt(6, 3)).toBe(german.QUOTES_LOVE[3]);
});
