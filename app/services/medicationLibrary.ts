import { apiEndpoints } from '@/config/apiEndpoints';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { pageAddress } from '@/domain/records/storedRecords';
import { inAddress } from '@/domain/basics/webAddress';
import { bookmarkWrite } from '@/domain/catalogues/medicationLibrary';
import { keepFound } from './catalogues';
import { offlineWrite } from './offlineWrite';
import { requestHelpers, type Asked } from './requestHelpers';

/** What the service finds by any of its names. It is kept, to be found without a connection next time. */
export async function searchLibrary(
  text: string,
): Promise<{ outcome: Asked['outcome']; rows: LibraryRow[] }> {
  const asked = await requestHelpers.look(`csearch/${inAddress(text)}`);
  if (asked.outcome !== 'answered') return { outcome: asked.outcome, rows: [] };
  if (!Array.isArray(asked.data)) return { outcome: 'failed', rows: [] };
  void keepFound(apiEndpoints.GET_ALL_MEDICINE, asked.data);
  return { outcome: 'answered', rows: asked.data };
}

/** Brings the medication's page up to date; the phone keeps it under its address. */
export const fetchPage = (row: LibraryRow): Promise<Asked> => requestHelpers.lookAndKeep(pageAddress(row));

/** The same without keeping it: it would tell what somebody else takes. */
export const lookAtPage = (row: LibraryRow): Promise<Asked> => requestHelpers.look(pageAddress(row));

export const saveBookmark = (row: LibraryRow, notes = ''): Promise<void> =>
  offlineWrite({ request: bookmarkWrite(row, true, notes) });

export const removeBookmark = (row: LibraryRow): Promise<void> =>
  offlineWrite({ request: bookmarkWrite(row, false) });
