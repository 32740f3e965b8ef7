import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { randomQuoteIndex, quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import translations from '@/i18n/translations';
import { isLazyCodeCached } from '@/platform/lazyCode';
import GlobalStore from '@/store/GlobalStore';
import { TextButton } from '../buttons/Button';
import { FadeInView } from '../look/FadeInView';
import { Screen } from './Screen';
import { Spinner } from '../look/Spinner';
import { AppText } from '../look/texts';

/** The screen stays empty for this time, because the journal usually loads faster. In milliseconds. */
export const spinnerDelay = 1_000;

/** Returns true once the component has been shown for `time` milliseconds. */
function useHasElapsed(time: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isLater;
}

interface SyncLoaderProps {
  /** Adds a button to leave the screen after ten seconds. */
  onLeave?: () => void;
}

/** Shown while the journal loads, if that takes longer than a second. */
export const SyncLoader = observer(({ onLeave }: SyncLoaderProps) => {
  const isSlow = useHasElapsed(spinnerDelay);
  const isTooSlow = useHasElapsed(10_000);
  return (
    <Screen header={null} scroll={false}>
      {isSlow && (
        <FadeInView style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 }}>
          <Spinner size="large" delay={0} />
          <AppText type="body" aria-live="polite">
            {translations.syncing}
          </AppText>
          {isTooSlow && onLeave && <TextButton text={translations.problem_syncing} onPress={onLeave} />}
        </FadeInView>
      )}
      {isSlow && <CachedQuote />}
    </Screen>
  );
});

/** Shows a quote, if the quotes are already cached. A slow connection shouldn't load them now. */
const CachedQuote = observer(() => {
  const type = GlobalStore.quote_type;
  const [index] = useState(() => randomQuoteIndex(type));
  useEffect(() => {
    if (isLazyCodeCached()) quotes.load().catch(() => undefined);
  }, []);
  const text = quoteAt(type, index);
  if (!text) return null;
  return (
    <FadeInView style={{ position: 'absolute', bottom: 40, left: 0, right: 0, paddingHorizontal: 32 }}>
      <AppText type="sheetTitle" color="text" style={{ textAlign: 'center' }}>
        {text}
      </AppText>
    </FadeInView>
  );
});
