import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { bookmarkList } from '@/domain/catalogues/medicationLibrary';
import type { Id } from '@/domain/records/records';
import { askForOthers } from './othersRecords';
import type { Asked } from './requestHelpers';

const kinds = ['drug', 'supplement'] as const;

/** What somebody whom one looks after has saved in the library: drugs, then supplements. */
export async function askForOthersBookmarks(dependent: Id | string): Promise<Asked> {
  const answers = await Promise.all(
    kinds.map((kind) => askForOthers('bookmarks', dependent, { type: bookmarkList(kind).type })),
  );
  const rows: LibraryRow[] = [];
  for (const [place, asked] of answers.entries()) {
    if (asked.outcome !== 'answered') return asked;
    rows.push(...asked.data.map((row: LibraryRow) => ({ ...row, kind: kinds[place] })));
  }
  return { outcome: 'answered', data: rows };
}
