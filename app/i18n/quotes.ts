import { LazyTexts } from './LazyTexts';

export type QuoteList =
  | 'QUOTES'
  | 'QUOTES_Affirmation'
  | 'QUOTES_HAPPINESS'
  | 'QUOTES_GOALS'
  | 'QUOTES_MORNING'
  | 'QUOTES_LOVE'
  | 'QUOTES_FAMILY'
  | 'QUOTES_RELATION'
  | 'QUOTES_HEALTH'
  | 'QUOTES_PERSONAL';

/** The same place has the same quote in every language. All are our own words: nobody's name belongs below them. */
export type QuoteTexts = Record<QuoteList, readonly string[]>;

/** Fetched when a quote is first to be read. */
export const quotes = new LazyTexts((parts) => parts.quotes());
