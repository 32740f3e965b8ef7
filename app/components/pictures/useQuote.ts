import { quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import GlobalStore from '@/store/GlobalStore';
import { useLazyTexts } from '../look/useLazyTexts';

/** Returns the current quote of the app. Use it in an `observer`. */
export function useQuote() {
  const { hasFailed, retry } = useLazyTexts(quotes);
  return { text: quoteAt(GlobalStore.quote_type, GlobalStore.quotesIndex), hasFailed, retry };
}
