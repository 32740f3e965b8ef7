import { useRef, type ComponentType } from 'react';
import { lazyComponent } from '@/components/look/lazyComponent';
import { LoadingFailed } from '@/components/pages/LoadingFailed';
import { Screen } from '@/components/pages/Screen';
import { SkeletonRows } from '@/components/look/Skeleton';
import { restart } from '@/platform/restart';
import GlobalStore from '@/store/GlobalStore';

export interface ScreenModule {
  default: ComponentType<any>;
}

interface LazyScreen {
  Screen: ComponentType<object>;
  /** Fetches the code ahead of time. The screen then opens at once, even without a connection. */
  fetch(): Promise<void>;
}

/** Creates a screen whose code is fetched when it first opens. If that fails, the user can try again. */
export function createLazyScreen(load: () => Promise<ScreenModule>): LazyScreen {
  const { Component: Screen, fetch } = lazyComponent(load, ScreenLoading);
  return { Screen, fetch };
}

/** Shown while the code of a screen is loading, or if that has failed. */
function ScreenLoading({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const hasTriedAgain = useRef(false);
  /** Fetches the code again. From the second time on, restarts the app instead, unless it is offline. */
  const retryOrRestart = () => {
    // The app was probably updated while it was open, and the code of the old version is gone. Load the new
    // one.
    if (hasTriedAgain.current && GlobalStore.isConnected) return void restart();
    hasTriedAgain.current = true;
    onRetry();
  };
  return (
    <Screen back={hasFailed}>
      {hasFailed ? <LoadingFailed onRetry={retryOrRestart} /> : <SkeletonRows />}
    </Screen>
  );
}
