import type { ComponentType } from 'react';
import { EmptyState } from '@/components/EmptyState';
import { fetchedLater } from '@/components/fetchedLater';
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
  const { Component: Screen, fetch } = fetchedLater(load, NotYetHere);
  return { Screen, fetch };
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
