import { useEffect, useState } from 'react';
import type { LaterTexts } from '@/i18n/laterTexts';
import translations from '@/i18n/translations';

/** Texts that are fetched when they are first shown: for an `observer`. */
export function useLaterTexts<Texts>(later: LaterTexts<Texts>) {
  const language = translations.getLanguage();
  const [hasFailed, setFailed] = useState(false);
  const fetch = () =>
    later.load().then(
      () => setFailed(false),
      () => setFailed(true),
    );
  // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each language
  useEffect(() => void fetch(), [language]);
  return { texts: later.current, hasFailed, retry: () => void fetch() };
}
