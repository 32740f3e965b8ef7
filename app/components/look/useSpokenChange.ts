import { useEffect, useRef } from 'react';
import { speak } from '@/platform/speak';

/** Tells a screen reader the words that have changed away from where the person is. */
export function useSpokenChange(text: string): void {
  const last = useRef(text);
  useEffect(() => {
    if (text !== last.current) speak(text);
    last.current = text;
  }, [text]);
}
