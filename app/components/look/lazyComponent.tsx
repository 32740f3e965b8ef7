import { useEffect, useState, type ComponentType } from 'react';

interface PlaceholderProps {
  hasFailed: boolean;
  onRetry: () => void;
}

export interface LazyComponent {
  Component: ComponentType<any>;
  /** Loads the code ahead of time. The component then shows at once, also offline. */
  fetch(): Promise<void>;
}

/**
 * Creates a component whose code is loaded when it first shows. `Placeholder` is drawn until then, and
 * offers to try again if loading fails.
 */
export function lazyComponent(
  load: () => Promise<{ default: ComponentType<any> }>,
  Placeholder: ComponentType<PlaceholderProps>,
): LazyComponent {
  let Loaded: ComponentType<any> | null = null;
  const fetch = async () => {
    Loaded ??= (await load()).default;
  };

  function Lazy(props: object) {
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
    return <Placeholder hasFailed={state === 'failed'} onRetry={() => setState('fetching')} />;
  }

  return { Component: Lazy, fetch };
}
