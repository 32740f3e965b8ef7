import { apiEndpoints } from '@/config/apiEndpoints';
import type { LibraryRow } from '@/domain/records/catalogueRecords';
import { medicationPageKey } from '@/domain/records/storedRecords';
import { encodeForUrl } from '@/domain/basics/webAddress';
import { bookmarkWrite } from '@/domain/catalogues/medicationLibrary';
import { cacheSearchResults } from './catalogues';
import { offlineWrite } from './offlineWrite';
import { requestHelpers, type RequestResult } from './requestHelpers';

/**
 * Searches medications by any of their names at the service. Caches the results, so that they can be
 * found offline. If the request fails, `rows` is empty.
 */
export async function searchLibrary(
  text: string,
): Promise<{ outcome: RequestResult['outcome']; rows: LibraryRow[] }> {
  const asked = await requestHelpers.look(`csearch/${encodeForUrl(text)}`);
  if (asked.outcome !== 'answered') return { outcome: asked.outcome, rows: [] };
  if (!Array.isArray(asked.data)) return { outcome: 'failed', rows: [] };
  void cacheSearchResults(apiEndpoints.GET_ALL_MEDICINE, asked.data);
  return { outcome: 'answered', rows: asked.data };
}

/** Fetches and caches a medication's page. */
export const fetchPage = (row: LibraryRow): Promise<RequestResult> =>
  requestHelpers.lookAndKeep(medicationPageKey(row));

/** Fetches a page without caching it, as the cache would reveal what another person takes. */
export const fetchPageUncached = (row: LibraryRow): Promise<RequestResult> =>
  requestHelpers.look(medicationPageKey(row));

export const saveBookmark = (row: LibraryRow, notes = ''): Promise<void> =>
  offlineWrite({ request: bookmarkWrite(row, true, notes) });

export const removeBookmark = (row: LibraryRow): Promise<void> =>
  offlineWrite({ request: bookmarkWrite(row, false) });
