import { useEffect } from 'react';
import { showHint } from './Toast';

interface HintTiming {
  /** The delay before the first hint, in milliseconds. */
  delay: number;
  /** Repeats the hint at this interval. Without it, the hint is shown once. */
  interval?: number;
  /** Restarts the delay when this value changes: the user has done something. */
  restartKey?: unknown;
}

/**
 * Shows a new user a hint about the next step until the text changes or the screen closes. Does nothing
 * without a text.
 */
export function useHints(text: string | undefined, { delay, interval, restartKey }: HintTiming): void {
  useEffect(() => {
    if (!text) return;
    let hide = () => {};
    let timer = setTimeout(function showAgain() {
      hide = showHint(text);
      if (interval) timer = setTimeout(showAgain, interval);
    }, delay);
    return () => {
      clearTimeout(timer);
      hide();
    };
  }, [text, delay, interval, restartKey]);
}
