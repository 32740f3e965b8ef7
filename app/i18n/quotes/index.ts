import { observable, runInAction } from 'mobx';
import translations from '../translations';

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

/** Most people never need another language's: each is fetched by itself, when a quote is first to be read. */
export const quoteFiles = {
  en: () => import('./en'),
  gr: () => import('./gr'),
};
type Code = keyof typeof quoteFiles;

const fetched = observable.map<Code, QuoteTexts>({}, { deep: false });

/** English stands in for a language that has none. */
function currentCode(): Code {
  const code = translations.getLanguage();
  return code in quoteFiles ? (code as Code) : 'en';
}

/** Fetches the quotes in the person's language, once. */
export async function loadQuotes(): Promise<void> {
  const code = currentCode();
  if (fetched.has(code)) return;
  const texts = await quoteFiles[code]();
  runInAction(() => fetched.set(code, texts.default));
}

/** Nothing until they are fetched. */
export const quoteTexts = (): QuoteTexts | undefined => fetched.get(currentCode());
