import { quotes, type QuoteList } from '@/i18n/quotes';
import type { TextKey } from '@/i18n/translations';

interface QuoteCategory {
  /** The setting `quote_type`. */
  id: number;
  name: TextKey;
  list: QuoteList;
  /** Where the list ends; the first quote stands at 0. */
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

/** Phones draw the pictures of their widgets themselves, by the same numbers. */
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

/** The eighth stands in for one that there isn't. */
export const backgroundOf = (id: number) =>
  QUOTES_BACKGROUND.find((background) => background.id === id) ?? QUOTES_BACKGROUND[7];

const categoryOf = (type: number) => QUOTES_CATEGORIES.find(({ id }) => id === type);

/** General quotes stand in for a type that there isn't. */
export const categoryName = (type: number): TextKey => (categoryOf(type) ?? QUOTES_CATEGORIES[0]).name;

/**
 * The quote at a place of a type's list, in the person's language. A language with fewer quotes begins again; past the
 * places that a list has anywhere, the general one says it. Nothing until the texts are fetched (`quotes.load`).
 */
export function quoteAt(type: number, index: number | null): string | undefined {
  const texts = quotes.current;
  if (!texts) return undefined;
  const place = index ?? 0;
  const { list, lastIndex } = categoryOf(type) ?? QUOTES_CATEGORIES[0];
  const own = texts[list];
  return place <= lastIndex ? own[place % own.length] : (texts.QUOTES[place] ?? texts.QUOTES[0]);
}

/** A type's first quote follows its last one. */
export function nextQuote(type: number, index: number | null): number {
  const place = index ?? 0;
  return place < (categoryOf(type)?.lastIndex ?? 0) ? place + 1 : 0;
}

export function previousQuote(type: number, index: number | null): number {
  const last = categoryOf(type)?.lastIndex ?? 0;
  const place = index ?? 0;
  return place > 0 ? place - 1 : last;
}

export const drawQuoteIndex = (type: number, random: () => number = Math.random): number =>
  Math.floor(random() * (categoryOf(type)?.lastIndex ?? 1));
