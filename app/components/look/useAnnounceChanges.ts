import { useEffect, useRef } from 'react';
import { announce } from '@/platform/announce';

/** Announces a text to screen readers when it changes. */
export function useAnnounceChanges(text: string): void {
  const last = useRef(text);
  useEffect(() => {
    if (text !== last.current) announce(text);
    last.current = text;
  }, [text]);
}
