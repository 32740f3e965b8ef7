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

/** Each quote has the same index in every language. They are the app's own texts, so they need no author. */
export type QuoteTexts = Record<QuoteList, readonly string[]>;

export const quotes = new LazyTexts((parts) => parts.quotes());
