import { quotes, type QuoteList } from '@/i18n/quotes';
import type { TextKey } from '@/i18n/translations';

interface QuoteCategory {
  /** The value of the setting `quote_type`. */
  id: number;
  name: TextKey;
  list: QuoteList;
  /** The index of the last quote. */
  lastIndex: number;
}

// prettier-ignore
export const QUOTES_CATEGORIES: readonly QuoteCategory[] = [
  { id: 1, name: 'quotes_category_1', list: 'QUOTES', lastIndex: 143 },
  { id: 2, name: 'quotes_category_2', list: 'QUOTES_Affirmation', lastIndex: 49 },
  { id: 3, name: 'quotes_category_3', list: 'QUOTES_HAPPINESS', lastIndex: 70 },
  { id: 4, name: 'quotes_category_4', list: 'QUOTES_GOALS', lastIndex: 42 },
  { id: 5, name: 'quotes_category_5', list: 'QUOTES_MORNING', lastIndex: 45 },
  { id: 6, name: 'quotes_category_6', list: 'QUOTES_LOVE', lastIndex: 42 },
  { id: 7, name: 'quotes_category_7', list: 'QUOTES_FAMILY', lastIndex: 52 },
  { id: 8, name: 'quotes_category_8', list: 'QUOTES_RELATION', lastIndex: 30 },
  { id: 9, name: 'quotes_category_9', list: 'QUOTES_HEALTH', lastIndex: 40 },
  { id: 10, name: 'quotes_category_10', list: 'QUOTES_PERSONAL', lastIndex: 38 },
];

/** The widgets of the phones draw their own pictures, by the same ids. */
export const QUOTES_BACKGROUND = [
  { id: 1, image: 'hills', name: 'quotes_background_1' },
  { id: 2, image: 'sea', name: 'quotes_background_2' },
  { id: 3, image: 'forest', name: 'quotes_background_3' },
  { id: 4, image: 'dunes', name: 'quotes_background_4' },
  { id: 5, image: 'lake', name: 'quotes_background_5' },
  { id: 6, image: 'rain', name: 'quotes_background_6' },
  { id: 7, image: 'stars', name: 'quotes_background_7' },
  { id: 8, image: 'waves', name: 'quotes_background_8' },
  { id: 9, image: 'autumn', name: 'quotes_background_9' },
  { id: 10, image: 'meadow', name: 'quotes_background_10' },
  { id: 11, image: 'snow', name: 'quotes_background_11' },
  { id: 12, image: 'harbour', name: 'quotes_background_12' },
] as const satisfies readonly { id: number; image: string; name: TextKey }[];
export type QuoteBackgroundName = (typeof QUOTES_BACKGROUND)[number]['image'];

/** Returns the background with this id, or the eighth if the id is unknown. */
export const backgroundOf = (id: number) =>
  QUOTES_BACKGROUND.find((background) => background.id === id) ?? QUOTES_BACKGROUND[7];

const findCategory = (type: number) => QUOTES_CATEGORIES.find(({ id }) => id === type);

/** Returns the name of a quote category, or that of the general one if the type is unknown. */
export const quoteCategoryName = (type: number): TextKey => (findCategory(type) ?? QUOTES_CATEGORIES[0]).name;

/**
 * Returns a quote in the user's language, or undefined until `quotes.load` has fetched the texts. If the
 * language has fewer quotes than the list, they start again. An index past the end of the list returns a
 * general quote.
 */
export function quoteAt(type: number, index: number | null): string | undefined {
  const texts = quotes.current;
  if (!texts) return undefined;
  const position = index ?? 0;
  const { list, lastIndex } = findCategory(type) ?? QUOTES_CATEGORIES[0];
  const listTexts = texts[list];
  return position <= lastIndex
    ? listTexts[position % listTexts.length]
    : (texts.QUOTES[position] ?? texts.QUOTES[0]);
}

/** Returns the index of the next quote of a category. The first quote follows the last one. */
export function nextQuoteIndex(type: number, index: number | null): number {
  const position = index ?? 0;
  return position < (findCategory(type)?.lastIndex ?? 0) ? position + 1 : 0;
}

/** Returns the index of the previous quote of a category. The last quote precedes the first one. */
export function previousQuoteIndex(type: number, index: number | null): number {
  const last = findCategory(type)?.lastIndex ?? 0;
  const position = index ?? 0;
  return position > 0 ? position - 1 : last;
}

/** Returns a random index of a quote of this category. The last quote is never chosen. */
export const randomQuoteIndex = (type: number, random: () => number = Math.random): number =>
  Math.floor(random() * (findCategory(type)?.lastIndex ?? 1));
