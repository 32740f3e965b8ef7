import { useEffect, useState } from 'react';
import type { LazyTexts } from '@/i18n/LazyTexts';
import translations from '@/i18n/translations';

/** Loads a lazy group of translations when the component first shows. Use it in an `observer`. */
export function useLazyTexts<Texts>(lazyTexts: LazyTexts<Texts>) {
  const language = translations.getLanguage();
  const [hasFailed, setFailed] = useState(false);
  const fetch = () =>
    lazyTexts.load().then(
      () => setFailed(false),
      () => setFailed(true),
    );
  // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each language
  useEffect(() => void fetch(), [language]);
  return { texts: lazyTexts.current, hasFailed, retry: () => void fetch() };
}
