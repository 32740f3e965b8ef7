import { useEffect, useRef, useState } from 'react';

/** Typing goes on without a request for every letter. */
const pause = 250;

/**
 * Asks a search while the person types. Only the newest question counts: an answer that comes after a newer one was
 * asked is dropped. A failed search ends quietly, and what the phone knows stays in the list.
 */
export function useSearch<Item>(
  search: ((text: string) => Promise<readonly Item[]>) | undefined,
  text: string,
  /** With another one, the same text is asked for again. */
  occasion = '',
) {
  const [found, setFound] = useState<readonly Item[]>([]);
  const [isSearching, setSearching] = useState(false);
  const [answered, setAnswered] = useState('');
  const latest = useRef(search);
  useEffect(() => {
    latest.current = search;
  }, [search]);
  const wanted = search ? text.trim() : '';
  const question = `${wanted} ${occasion}`;
  useEffect(() => {
    if (!wanted) return;
    let isNewest = true;
    const take = (items: readonly Item[] | null) => {
      if (!isNewest) return;
      if (items) setFound(items);
      setSearching(false);
      setAnswered(question);
    };
    const timer = setTimeout(() => {
      setSearching(true);
      latest.current!(wanted).then(take, () => take(null));
    }, pause);
    return () => {
      isNewest = false;
      clearTimeout(timer);
      setSearching(false);
    };
  }, [wanted, question]);
  // Before the first request there is no answer either: nobody is to read that nothing was found.
  return { found: wanted ? found : [], isSearching, isOpen: wanted !== '' && answered !== question };
}
