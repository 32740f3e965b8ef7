import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * Returns a callback whose identity never changes and that calls the latest `handler`: memoized children
 * don't render again.
 */
export function useStableCallback<Args extends unknown[]>(handler?: (...args: Args) => void) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  }, [handler]);
  return useCallback((...args: Args) => latest.current?.(...args), []);
}
