/*
 * Asks for both lists at the same time and joins them into one, in the order of `kinds`, with each
 * row marked by its kind.
 */
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { bookmarkListOf } from '@/domain/catalogues/medicationLibrary';
import type { Id } from '@/domain/records/records';
import { fetchSharedData } from './othersRecords';
import type { RequestResult } from './requestHelpers';

const kinds = ['drug', 'supplement'] as const;

/**
 * Fetches the library bookmarks of somebody who shares their journal with the user: drugs, then supplements.
 */
export async function fetchSharedBookmarks(ownerId: Id | string): Promise<RequestResult> {
  const answers = await Promise.all(
    kinds.map((kind) => fetchSharedData('bookmarks', ownerId, { type: bookmarkListOf(kind).type })),
  );
  const rows: LibraryRow[] = [];
  for (const [place, asked] of answers.entries()) {
    // One failed list fails the whole, so that a partial result isn't taken for complete.
    if (asked.outcome !== 'answered') return asked;
    // `Promise.all` keeps the order of `kinds`, so place 1 is 'supplement'.
    rows.push(...asked.data.map((row: LibraryRow) => ({ ...row, kind: kinds[place] })));
  }
  return { outcome: 'answered', data: rows };
}
