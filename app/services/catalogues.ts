import { withUnknown } from '@/domain/typeahead';
import { journal } from './data';
import { offlineWrite } from './offlineWrite';

/**
 * Keeps what a search found in the cached catalogue (GET_ALL_NUTRITION, GET_ALL_MEDICINE), so that it is found
 * offline next time. The records come as the service sent them.
 */
export async function keepFound(catalogueKey: string, found: readonly object[]): Promise<void> {
  const known = journal.get<object[]>(catalogueKey) ?? [];
  const all = withUnknown(known, found);
  if (all === known) return;
  await offlineWrite({ patches: (changes) => changes.set(catalogueKey, all) });
}
