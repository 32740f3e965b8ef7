import { useEffect, useRef } from 'react';
import { plural } from '@/i18n/plural';
import { announce } from '@/platform/announce';

/** In milliseconds: while somebody types, every letter brings another count. */
const pause = 700;

/** Tells a screen reader how much a search or a filter has left of a list; null while nothing narrows it. */
export function useSpokenCount(count: number | null): void {
  const last = useRef(count);
  useEffect(() => {
    if (count === last.current) return;
    const timer = setTimeout(() => {
      last.current = count;
      if (count !== null) announce(plural('found_count', count));
    }, pause);
    return () => clearTimeout(timer);
  }, [count]);
}
