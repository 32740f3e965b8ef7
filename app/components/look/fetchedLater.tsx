import { useEffect, useState, type ComponentType } from 'react';

interface MeanwhileProps {
  hasFailed: boolean;
  onRetry: () => void;
}

export interface FetchedLater {
  Component: ComponentType<any>;
  /** Fetches it ahead of time; afterwards it shows at once, also without a connection. */
  fetch(): Promise<void>;
}

/** A component whose code is fetched when it is first shown. If that fails, `Meanwhile` lets the person try again. */
export function fetchedLater(
  load: () => Promise<{ default: ComponentType<any> }>,
  Meanwhile: ComponentType<MeanwhileProps>,
): FetchedLater {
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
    return <Meanwhile hasFailed={state === 'failed'} onRetry={() => setState('fetching')} />;
  }

  return { Component: Later, fetch };
}
