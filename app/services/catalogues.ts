import { withUnknown } from '@/domain/catalogues/typeahead';
import { listAt } from '@/domain/records/rows';
import { foundKey } from '@/domain/records/storedRecords';
import { journal } from './data';
import { offlineWrite } from './offlineWrite';

const mostFound = 500;

/**
 * Keeps what a search found beside the cached catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE), so that it is
 * found offline next time: `catalogue` in `store/catalogues` has both. The records come as the service sent
 * them.
 */
export async function keepFound(catalogueKey: string, found: readonly object[]): Promise<void> {
  const known = listAt(journal, catalogueKey);
  const before = listAt(journal, foundKey(catalogueKey));
  const fresh = withUnknown([...known, ...before], found).slice(known.length + before.length);
  if (fresh.length === 0) return;
  const all = [...fresh, ...before].slice(0, mostFound);
  await offlineWrite({ patches: (changes) => changes.set(foundKey(catalogueKey), all) });
}
