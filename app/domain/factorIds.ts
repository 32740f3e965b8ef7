import { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords } from './cachedRecords';
import type { Id } from './records';

const [first, last] = [10_001, 999_999];

/**
 * A number for a category or factor of the person's own. The service keeps it, so it must differ from what another
 * of the person's phones draws meanwhile: one more than the highest would not.
 */
export function newFactorId(records: Pick<CachedRecords, 'get'>, random: () => number = Math.random): Id {
  const lists = [apiEndpoints.GET_CATEGORY_ENDPOINT, apiEndpoints.GET_FACTOR_ENDPOINT];
  const used = new Set(
    lists.flatMap((key) => records.get<{ id: Id }[]>(key) ?? []).map(({ id }) => Number(id)),
  );
  for (;;) {
    const id = first + Math.floor(random() * (last - first + 1));
    if (!used.has(id)) return id;
  }
}
