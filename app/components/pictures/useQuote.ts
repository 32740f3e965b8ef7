import { useEffect, useState } from 'react';
import { quoteAt } from '@/domain/catalogues/contentTables';
import { loadQuotes } from '@/i18n/quotes';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** The quote that the whole app shows. Its texts are fetched when somebody first reads one: for an `observer`. */
export function useQuote() {
  const language = translations.getLanguage();
  const [hasFailed, setFailed] = useState(false);
  const fetch = () =>
    loadQuotes().then(
      () => setFailed(false),
      () => setFailed(true),
    );
  useEffect(() => void fetch(), [language]);
  return {
    text: quoteAt(GlobalStore.quote_type, GlobalStore.quotesIndex),
    hasFailed,
    retry: () => void fetch(),
  };
}
