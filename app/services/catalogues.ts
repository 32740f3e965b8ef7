import { addUnknownRecords } from '@/domain/catalogues/typeahead';
import { listAt } from '@/domain/records/rows';
import { foundRowsKey } from '@/domain/records/storedRecords';
import { journal } from './data';
import { offlineWrite } from './offlineWrite';

const maxSearchResults = 500;

/**
 * Caches the results of a search next to the catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE), so that
 * they are found offline next time. Keeps the newest 500. `catalogue` in `store/catalogues` returns
 * both.
 */
export async function cacheSearchResults(catalogueKey: string, found: readonly object[]): Promise<void> {
  const known = listAt(journal, catalogueKey);
  const before = listAt(journal, foundRowsKey(catalogueKey));
  const fresh = addUnknownRecords([...known, ...before], found).slice(known.length + before.length);
  if (fresh.length === 0) return;
  const all = [...fresh, ...before].slice(0, maxSearchResults);
  await offlineWrite({ patches: (tx) => tx.set(foundRowsKey(catalogueKey), all) });
}
