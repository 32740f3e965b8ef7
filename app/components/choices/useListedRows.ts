import { useDeferredValue, useMemo } from 'react';
import { displayName, readsAs } from '@/domain/catalogues/displayName';
import { matches, offered, searchIndex, withFound, type TypeaheadItem } from '@/domain/catalogues/typeahead';
import { searchText } from '@/domain/basics/search';
import { useSearch } from '../fields/useSearch';

/** A typed text, offered to be added. */
export class Unknown {
  constructor(readonly text: string) {}
}
export type Row = TypeaheadItem | Unknown;
export const isListed = (row: Row): row is TypeaheadItem => !(row instanceof Unknown);

const wordOf = (row: Row): string => (row instanceof Unknown ? '' : row.name);
/** Another search may have brought the same row anew. */
function placeOf(row: Row, rows: readonly Row[]): number {
  const place = rows.indexOf(row);
  return place < 0 ? rows.findIndex((other) => wordOf(other) === wordOf(row)) : place;
}

/** From 1 to 1000, and none of the catalogue's. */
function newId(items: readonly TypeaheadItem[]): number {
  const taken = new Set(items.map((item) => Number(item.id)));
  const free = Array.from({ length: 1000 }, (_, index) => index + 1).filter((id) => !taken.has(id));
  return free[Math.floor(Math.random() * free.length)] ?? 1000;
}

const listedFirst = 3;

interface Searched<Item> {
  items: readonly Item[];
  source?: string;
  search?: (text: string) => Promise<readonly Item[]>;
  text: string;
  /** The row that the arrow keys have come to. */
  marked: Row | null;
}

/** The rows below a search field: those of the catalogue, what was found beyond the phone, and the text itself, to be added. */
export function useListedRows<Item extends TypeaheadItem>(searched: Searched<Item>) {
  const { items, source, search, text, marked } = searched;
  // The letter shows at once; the list may follow a moment later, unless somebody already chooses from it.
  const followed = useDeferredValue(text);
  const wanted = marked === null ? followed : text;
  const { found, isSearching } = useSearch(search, text);
  const index = useMemo(() => searchIndex(items, source), [items, source]);
  const rows = useMemo<Row[]>(() => {
    const shown = source === 'Help' ? [...items] : offered(index, wanted, source, found);
    const canAdd = wanted.trim() !== '' && source !== 'Help';
    // What is listed comes first, and the way to add a name stays in sight.
    return canAdd
      ? [...shown.slice(0, listedFirst), new Unknown(wanted.trim()), ...shown.slice(listedFirst)]
      : shown;
  }, [items, index, found, wanted, source]);

  /** Whoever types a name to its end means that one. */
  const named = (name: string) => {
    const all = [...items, ...found];
    const whole = searchText(name);
    return (
      all.find((item) => readsAs(item.name, name)) ??
      all.find((item) => searchText(displayName(item.name)) === whole)
    );
  };
  return {
    rows,
    /** The text of which they are: whoever types fast is ahead of them. */
    wanted,
    isSearching,
    active: marked === null ? -1 : placeOf(marked, rows),
    /** What is found for the text as it stands. What only comes near it doesn't count. */
    foundNow: () => (source === 'Help' ? items : withFound(matches(index, text), found, text, source)),
    /** What somebody means who chooses that row. */
    itemOf: (row: Row): TypeaheadItem =>
      isListed(row) ? row : (named(row.text) ?? { id: newId(items), name: row.text, isTyped: true }),
  };
}
