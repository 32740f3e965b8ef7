import { useCallback, useLayoutEffect, useRef } from 'react';

/** A handler that stays the same one, and does what the newest drawing wants: whoever gets it need not be drawn again. */
export function useSteady<Args extends unknown[]>(handler?: (...args: Args) => void) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  }, [handler]);
  return useCallback((...args: Args) => latest.current?.(...args), []);
}
