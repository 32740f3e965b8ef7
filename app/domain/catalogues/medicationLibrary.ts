import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { LibraryRow, SupplementBookmarks } from '../records/catalogueRecords';
import { sameId } from '../basics/same';
import { matches, searchIndex, withFound } from './typeahead';
import type { Write } from '../records/writes';

/** The list of the bookmarks that holds this kind, and how requests name it. */
export const bookmarkList = (kind: LibraryRow['kind']) =>
  kind === 'supplement' ? ({ list: 'supp', type: 2 } as const) : ({ list: 'med', type: 1 } as const);

/** A drug and a supplement may have the same number. */
export const isSameMedication = (one: LibraryRow, other: Pick<LibraryRow, 'kind' | 'id'>): boolean =>
  sameId(one.id, other.id) && bookmarkList(one.kind).list === bookmarkList(other.kind).list;

/** All bookmarks, each with its kind: supplements, then drugs. */
export const bookmarkedRows = (bookmarks: Partial<SupplementBookmarks> | undefined): LibraryRow[] => [
  ...(bookmarks?.supp ?? []).map((row) => ({ ...row, kind: 'supplement' as const })),
  ...(bookmarks?.med ?? []).map((row) => ({ ...row, kind: 'drug' as const })),
];

/** Says how the bookmark is to be. Offline it shows from what is known of the medication. */
export function bookmarkWrite(row: LibraryRow, isSaved: boolean, notes = ''): Write {
  const { id, kind, name, tradenames, dose_form, dose_color, pill_color } = row;
  return {
    path: apiEndpoints.SAVE_BOOKMARK,
    data: { supp_id: id, type: bookmarkList(kind).type, notes, is_saved: isSaved ? 1 : 0 },
    local: { name, tradenames, dose_form, dose_color, pill_color },
  };
}

const keyOf = ({ kind, id }: LibraryRow): string => `${kind} ${id}`;

/** The catalogue, ready to be searched as wherever a medication is added. */
export const libraryIndex = (rows: readonly LibraryRow[]) => searchIndex(rows, 'Supplement');

/** What the service found, with what the phone knows. One medication stands there once. */
export function libraryRows(known: LibraryRow[], found: readonly LibraryRow[], text: string): LibraryRow[] {
  const unique = new Map([...known, ...matches(libraryIndex(found), text)].map((row) => [keyOf(row), row]));
  const rows = libraryIndex([...unique.values()]).map(({ item }) => item);
  return withFound(rows, [], text, 'Supplement');
}

export const pagePicture = (file: string): string =>
  `${buildConstants.BASE_API_URL}assets/img/supplement/${encodeURIComponent(file)}`;
