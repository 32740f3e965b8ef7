import { useEffect, useRef, useState } from 'react';

/** Debounces requests while the user types. In milliseconds. */
const debounceTime = 250;

/**
 * Searches while the user types. Only the result of the latest request counts. Errors are ignored, as the
 * list still shows local results.
 */
export function useSearch<Item>(
  search: ((text: string) => Promise<readonly Item[]>) | undefined,
  text: string,
  /** Repeats the search when this value changes. */
  repeatKey = '',
) {
  const [found, setFound] = useState<readonly Item[]>([]);
  const [isSearching, setSearching] = useState(false);
  const [answeredKey, setAnsweredKey] = useState('');
  const latest = useRef(search);
  useEffect(() => {
    latest.current = search;
  }, [search]);
  const wanted = search ? text.trim() : '';
  const searchKey = `${wanted} ${repeatKey}`;
  useEffect(() => {
    if (!wanted) return;
    let isNewest = true;
    const receiveItems = (items: readonly Item[] | null) => {
      if (!isNewest) return;
      if (items) setFound(items);
      setSearching(false);
      setAnsweredKey(searchKey);
    };
    const timer = setTimeout(() => {
      setSearching(true);
      latest.current!(wanted).then(receiveItems, () => receiveItems(null));
    }, debounceTime);
    return () => {
      isNewest = false;
      clearTimeout(timer);
      setSearching(false);
    };
  }, [wanted, searchKey]);
  // `isPending` is also true before the first request starts, so that "nothing found" doesn't flash up.
  return { found: wanted ? found : [], isSearching, isPending: wanted !== '' && answeredKey !== searchKey };
}
