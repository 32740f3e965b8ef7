import { useEffect } from 'react';
import { showHint } from './Toast';

interface Pace {
  /** How long the person may look around before they are told, in milliseconds. */
  after: number;
  /** Told again, as often; without it, once. */
  every?: number;
  /** Whenever it changes, they have done something: the time begins anew. */
  since?: unknown;
}

/** Tells a new person what to do next, until they have done it or are elsewhere. Nothing, while there is no text. */
export function useHints(text: string | undefined, { after, every, since }: Pace): void {
  useEffect(() => {
    if (!text) return;
    let takeBack = () => {};
    let timer = setTimeout(function say() {
      takeBack = showHint(text);
      if (every) timer = setTimeout(say, every);
    }, after);
    return () => {
      clearTimeout(timer);
      takeBack();
    };
  }, [text, after, every, since]);
}
