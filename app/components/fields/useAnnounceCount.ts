import { useEffect, useRef } from 'react';
import { plural } from '@/i18n/plural';
import { announce } from '@/platform/announce';

/** Debounces announcements while the user types. In milliseconds. */
const debounceTime = 700;

/** Announces the number of search results to screen readers. Pass null while the list isn't filtered. */
export function useAnnounceCount(count: number | null): void {
  const last = useRef(count);
  useEffect(() => {
    if (count === last.current) return;
    const timer = setTimeout(() => {
      last.current = count;
      if (count !== null) announce(plural('found_count', count));
    }, debounceTime);
    return () => clearTimeout(timer);
  }, [count]);
}
