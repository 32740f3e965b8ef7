import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { LibraryRow, SupplementBookmarks } from '../records/catalogueRecords';
import { sameId } from '../basics/same';
import { findMatches, createSearchIndex, mergeFoundItems } from './typeahead';
import type { Write } from '../records/writes';

/** Returns the list of bookmarks for drugs or supplements, and its number in requests. */
export const bookmarkListOf = (kind: LibraryRow['kind']) =>
  kind === 'supplement' ? ({ list: 'supp', type: 2 } as const) : ({ list: 'med', type: 1 } as const);

/** True if both rows are the same medication. A drug and a supplement may have the same id. */
export const isSameMedication = (a: LibraryRow, b: Pick<LibraryRow, 'kind' | 'id'>): boolean =>
  sameId(a.id, b.id) && bookmarkListOf(a.kind).list === bookmarkListOf(b.kind).list;

/** Returns all bookmarks with their kind: supplements first, then drugs. */
export const listBookmarks = (bookmarks: Partial<SupplementBookmarks> | undefined): LibraryRow[] => [
  ...(bookmarks?.supp ?? []).map((row) => ({ ...row, kind: 'supplement' as const })),
  ...(bookmarks?.med ?? []).map((row) => ({ ...row, kind: 'drug' as const })),
];

/**
 * Returns the write that adds or removes a bookmark. `local` has the fields that the bookmark shows while the
 * phone is offline.
 */
export function bookmarkWrite(row: LibraryRow, isSaved: boolean, notes = ''): Write {
  const { id, kind, name, tradenames, dose_form, dose_color, pill_color } = row;
  return {
    path: apiEndpoints.SAVE_BOOKMARK,
    data: { supp_id: id, type: bookmarkListOf(kind).type, notes, is_saved: isSaved ? 1 : 0 },
    local: { name, tradenames, dose_form, dose_color, pill_color },
  };
}

const keyOf = ({ kind, id }: LibraryRow): string => `${kind} ${id}`;

/** Prepares the catalogue for searches, as where medications are added to a plan. */
export const createLibraryIndex = (rows: readonly LibraryRow[]) => createSearchIndex(rows, 'Supplement');

/**
 * Adds the matches that the service found to those of the phone, and sorts all by how well they fit the text.
 * Each medication is listed once.
 */
export function mergeLibraryRows(
  known: LibraryRow[],
  found: readonly LibraryRow[],
  text: string,
): LibraryRow[] {
  const unique = new Map(
    [...known, ...findMatches(createLibraryIndex(found), text)].map((row) => [keyOf(row), row]),
  );
  const rows = createLibraryIndex([...unique.values()]).map(({ item }) => item);
  return mergeFoundItems(rows, [], text, 'Supplement');
}

/** Returns the address of a picture on the page of a medication. */
export const pictureAddress = (file: string): string =>
  `${buildConstants.BASE_API_URL}assets/img/supplement/${encodeURIComponent(file)}`;
