import { useEffect, useState } from 'react';
import translations from '@/i18n/translations';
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
export function SyncLoader({ onLeave }: SyncLoaderProps) {
  const isSlow = useLater(slowAfter);
  const isTooSlow = useLater(10_000);
  return (
    <Screen header={null} scroll={false}>
      {isSlow && (
        <FadeInView style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 }}>
          <Spinner size="large" after={0} />
          <AppText type="body" aria-live="polite">
            {translations.syncing}
          </AppText>
          {isTooSlow && onLeave && <TextButton text={translations.problem_syncing} onPress={onLeave} />}
        </FadeInView>
      )}
    </Screen>
  );
}
