import { useDeferredValue, useMemo } from 'react';
import { displayName, hasSameMeaning } from '@/domain/catalogues/displayName';
import {
  findMatches,
  findSuggestions,
  createSearchIndex,
  mergeFoundItems,
  type TypeaheadItem,
} from '@/domain/catalogues/typeahead';
import { searchText } from '@/domain/basics/search';
import { useSearch } from '../fields/useSearch';

/** The typed text as a row that adds it. */
export class NewEntry {
  constructor(readonly text: string) {}
}
export type Row = TypeaheadItem | NewEntry;
export const isListed = (row: Row): row is TypeaheadItem => !(row instanceof NewEntry);

const wordOf = (row: Row): string => (row instanceof NewEntry ? '' : row.name);
/** Finds the row by its name if a new search has replaced the object. */
function placeOf(row: Row, rows: readonly Row[]): number {
  const place = rows.indexOf(row);
  return place < 0 ? rows.findIndex((other) => wordOf(other) === wordOf(row)) : place;
}

/** Returns a random id from 1 to 1000 that the catalogue doesn't use. */
function newId(items: readonly TypeaheadItem[]): number {
  const taken = new Set(items.map((item) => Number(item.id)));
  const free = Array.from({ length: 1000 }, (_, index) => index + 1).filter((id) => !taken.has(id));
  return free[Math.floor(Math.random() * free.length)] ?? 1000;
}

const rowsBeforeNew = 3;

interface ListedRowsInput<Item> {
  items: readonly Item[];
  source?: string;
  search?: (text: string) => Promise<readonly Item[]>;
  text: string;
  /** The row selected with the arrow keys. */
  marked: Row | null;
}

/**
 * Returns the rows below a search field: matches of the catalogue, online results, and the text itself, to be
 * added.
 */
export function useListedRows<Item extends TypeaheadItem>(searched: ListedRowsInput<Item>) {
  const { items, source, search, text, marked } = searched;
  // Defer the list, so that typing stays fast. Not while the user selects with the arrow keys.
  const deferredText = useDeferredValue(text);
  const wanted = marked === null ? deferredText : text;
  const { found, isSearching } = useSearch(search, text);
  const index = useMemo(() => createSearchIndex(items, source), [items, source]);
  const rows = useMemo<Row[]>(() => {
    const shown = source === 'Help' ? [...items] : findSuggestions(index, wanted, source, found);
    const canAdd = wanted.trim() !== '' && source !== 'Help';
    // Show the best matches first, and the row that adds the text among the visible ones.
    return canAdd
      ? [...shown.slice(0, rowsBeforeNew), new NewEntry(wanted.trim()), ...shown.slice(rowsBeforeNew)]
      : shown;
  }, [items, index, found, wanted, source]);

  /** Returns the item whose full name was typed. */
  const findByName = (name: string) => {
    const all = [...items, ...found];
    const whole = searchText(name);
    return (
      all.find((item) => hasSameMeaning(item.name, name)) ??
      all.find((item) => searchText(displayName(item.name)) === whole)
    );
  };
  return {
    rows,
    /** The text for which the rows were computed. It may lag behind the typed text. */
    wanted,
    isSearching,
    active: marked === null ? -1 : placeOf(marked, rows),
    /** Returns the exact matches for the current text. */
    currentMatches: () =>
      source === 'Help' ? items : mergeFoundItems(findMatches(index, text), found, text, source),
    /**
     * Returns the item of a row. If the row adds a text, returns the catalogue's item of that name, or a new
     * one.
     */
    itemOf: (row: Row): TypeaheadItem =>
      isListed(row) ? row : (findByName(row.text) ?? { id: newId(items), name: row.text, isTyped: true }),
    /** Like `itemOf`, but quick enough for every typed letter: an item with the whole name is the first row. */
    previewOf: (row: Row): TypeaheadItem => {
      if (isListed(row)) return row;
      const [first] = rows.filter(isListed);
      return first && hasSameMeaning(first.name, row.text) ? first : { id: 0, name: row.text, isTyped: true };
    },
  };
}
