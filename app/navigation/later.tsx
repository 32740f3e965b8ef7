import { useEffect, useState, type ComponentType } from 'react';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { SkeletonRows } from '@/components/Skeleton';
import translations from '@/i18n/translations';

export interface ScreenModule {
  default: ComponentType<any>;
}

export interface LaterScreen {
  Screen: ComponentType<object>;
  /** Fetches it ahead of time; afterwards it shows at once, also without a connection. */
  fetch(): Promise<void>;
}

/** A screen whose code is fetched when it is first shown. If that fails, the person can try again. */
export function laterScreen(load: () => Promise<ScreenModule>): LaterScreen {
  let Loaded: ComponentType<any> | null = null;
  const fetch = async () => {
    Loaded ??= (await load()).default;
  };

  function Later(props: object) {
    const [state, setState] = useState<'fetching' | 'failed' | 'here'>(Loaded ? 'here' : 'fetching');
    useEffect(() => {
      if (state !== 'fetching') return;
      let isMounted = true;
      const settle = (next: 'failed' | 'here') => () => isMounted && setState(next);
      fetch().then(settle('here'), settle('failed'));
      return () => {
        isMounted = false;
      };
    }, [state]);
    if (Loaded) return <Loaded {...props} />;
    return <NotYetHere hasFailed={state === 'failed'} onRetry={() => setState('fetching')} />;
  }

  return { Screen: Later, fetch };
}

function NotYetHere({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  return (
    <Screen back={hasFailed}>
      {hasFailed ? (
        <EmptyState
          icon="offline"
          title={translations.network_error}
          subTitle={translations.connect_to_the_internet}
          btnText={translations.retry}
          btnPress={onRetry}
        />
      ) : (
        <SkeletonRows />
      )}
    </Screen>
  );
}
