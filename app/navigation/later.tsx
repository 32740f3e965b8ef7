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

interface LaterScreen {
  Screen: ComponentType<object>;
  /** Fetches it ahead of time; afterwards it shows at once, also without a connection. */
  fetch(): Promise<void>;
}

/** A screen whose code is fetched when it is first shown. If that fails, the person can try again. */
export function laterScreen(load: () => Promise<ScreenModule>): LaterScreen {
  const { Component: Screen, fetch } = lazyComponent(load, NotYetHere);
  return { Screen, fetch };
}

function NotYetHere({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const hasTriedAgain = useRef(false);
  const tryAgain = () => {
    // The app was updated while it was open, and the code of its former version is gone.
    if (hasTriedAgain.current && GlobalStore.isConnected) return void restart();
    hasTriedAgain.current = true;
    onRetry();
  };
  return (
    <Screen back={hasFailed}>{hasFailed ? <LoadingFailed onRetry={tryAgain} /> : <SkeletonRows />}</Screen>
  );
}
