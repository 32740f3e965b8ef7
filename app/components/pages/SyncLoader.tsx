import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { drawQuoteIndex, quoteAt } from '@/domain/catalogues/contentTables';
import { quotes } from '@/i18n/quotes';
import translations from '@/i18n/translations';
import { isLazyCodeCached } from '@/platform/lazyCode';
import GlobalStore from '@/store/GlobalStore';
import { TextButton } from '../buttons/Button';
import { FadeInView } from '../look/FadeInView';
import { Screen } from './Screen';
import { Spinner } from '../look/Spinner';
import { AppText } from '../look/texts';

/** It is empty until then, in milliseconds: mostly the journal is there at once. */
export const slowAfter = 1_000;

function useLater(time: number): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLater(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isLater;
}

interface SyncLoaderProps {
  /** A way out, offered after ten seconds. */
  onLeave?: () => void;
}

/** While the person's journal gets ready. Seen only when that takes longer than a moment. */
export const SyncLoader = observer(({ onLeave }: SyncLoaderProps) => {
  const isSlow = useLater(slowAfter);
  const isTooSlow = useLater(10_000);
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
      {isSlow && <QuoteMeanwhile />}
    </Screen>
  );
});

/** Only where the phone has them already: a slow line has better things to bring. */
const QuoteMeanwhile = observer(() => {
  const type = GlobalStore.quote_type;
  const [index] = useState(() => drawQuoteIndex(type));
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
