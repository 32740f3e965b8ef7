import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import type { CarePlanInfo } from '../records/records';
import type { Row } from '../records/rows';
import type { OfflineData } from '../records/storedRecords';
import type { Write } from '../records/writes';
import { findResources } from './resources';
import { writeRule } from './index';

/**
 * True if the answer to this write brings the id of a new record. Logs don't count, as they keep the phone's
 * id as `cache_log_id`.
 */
export const createsRecord = (write: Write): boolean =>
  write.changed === undefined &&
  write.path !== apiEndpoints.CREATE_LOG_ENDPOINT &&
  [...findResources(write).changes].some((resource) => isLocalId(Number(resource)));

/** Returns the value without the rows for which `isLeftOut` is true, in all of its lists. */
function withoutRows(value: unknown, isLeftOut: (row: Row) => boolean): unknown {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value))
    return value.filter((row) => !isLeftOut(row ?? {})).map((row) => withoutRows(row, isLeftOut));
  return Object.fromEntries(
    Object.entries(value).map(([field, part]) => [field, withoutRows(part, isLeftOut)]),
  );
}

/**
 * Leaves out records that this phone may have just created. The phone knows these only by its own ids, so they
 * would show twice. All other records stay: another phone may have added a medication that is due today.
 */
export function withoutDuplicates(
  records: ReadonlyRecords,
  answer: OfflineData,
  sent: readonly Write[],
): OfflineData {
  const creations = sent.filter(createsRecord);
  if (creations.length === 0) return answer;
  const entries = Object.entries(answer).flatMap(([key, value]): [string, unknown][] => {
    const shown = creations.filter(({ path }) =>
      writeRule(path).shownIn?.some((start) => key.startsWith(start)),
    );
    if (shown.length === 0) return [[key, value]];
    const isCreatedHere = (row: Row) =>
      shown.some(({ path, data }) => writeRule(path).mayHaveCreated?.(records, data, row));
    const [plan] = (value as CarePlanInfo | null)?.stack_meta ?? [];
    return plan && isCreatedHere(plan) ? [] : [[key, withoutRows(value, isCreatedHere)]];
  });
  return Object.fromEntries(entries) as OfflineData;
}
