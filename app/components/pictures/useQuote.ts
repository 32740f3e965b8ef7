import { quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import GlobalStore from '@/store/GlobalStore';
import { useLaterTexts } from '../look/useLaterTexts';

/** The quote that the whole app shows: for an `observer`. */
export function useQuote() {
  const { hasFailed, retry } = useLaterTexts(quotes);
  return { text: quoteAt(GlobalStore.quote_type, GlobalStore.quotesIndex), hasFailed, retry };
}
