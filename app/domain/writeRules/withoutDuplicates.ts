import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '../records/localIds';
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

/**
 * Leaves out lists that may hold records which this phone has just created. The phone knows these only by its
 * own ids, so they would show twice.
 */
export function withoutDuplicates(answer: OfflineData, sent: readonly Write[]): OfflineData {
  const affectedKeys = sent.filter(createsRecord).flatMap(({ path }) => writeRule(path).shownIn ?? []);
  if (affectedKeys.length === 0) return answer;
  const isKept = ([key]: [string, unknown]) => !affectedKeys.some((start) => key.startsWith(start));
  return Object.fromEntries(Object.entries(answer).filter(isKept));
}
