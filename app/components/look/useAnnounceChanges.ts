import { use, useEffect, useRef } from 'react';
import { announce } from '@/platform/announce';
import { IsScreenShown } from './IsScreenShown';

/** Announces a text to screen readers when it changes while its screen is in front. */
export function useAnnounceChanges(text: string): void {
  const last = useRef(text);
  const isShown = use(IsScreenShown);
  useEffect(() => {
    if (isShown && text !== last.current) announce(text);
    last.current = text;
  }, [text, isShown]);
}
