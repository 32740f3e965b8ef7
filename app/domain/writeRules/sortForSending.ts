import { apiEndpoints } from '@/config/apiEndpoints';
import { isReadingId } from '../records/localIds';
import { removalPaths } from '../records/savePaths';
import { findResources } from './resources';
import { writeRule } from './index';
import type { Write } from '../records/writes';

const firstLevel = 1;
const lastLevel = 4;
const readingsLevel = 5;
const deletionsFirst: string[] = [removalPaths.planItem, removalPaths.medication];

/** True for imported readings that the user hasn't changed. The user's own entries are sent before them. */
export const isUntouchedReading = ({ path, data, changed }: Write): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT && !changed && isReadingId(data.cache_log_id);

/**
 * Sorts writes for sending. Deletions and new items go before the logs that refer to them; without logs, only
 * deletions move forward. A write never overtakes an earlier one that it depends on: a dose follows its
 * medication, and an item that was saved and then deleted stays deleted.
 */
export function sortForSending<W extends Write>(writes: readonly W[]): W[] {
  const hasLogs = writes.some((write) => write.path === apiEndpoints.CREATE_LOG_ENDPOINT);
  const usualLevel = (write: W): number => {
    if (isUntouchedReading(write)) return readingsLevel;
    if (hasLogs) return writeRule(write.path).level ?? lastLevel;
    return deletionsFirst.includes(write.path) ? firstLevel : lastLevel;
  };

  const levels = new Map<W, number>();
  const changedAt = new Map<string, number>();
  const namedAt = new Map<string, number>();
  for (const write of writes) {
    const { changes, names } = findResources(write);
    let level = usualLevel(write);
    for (const resource of names) level = Math.max(level, changedAt.get(resource) ?? firstLevel);
    for (const thing of changes) level = Math.max(level, namedAt.get(thing) ?? firstLevel);
    levels.set(write, level);
    for (const thing of changes) changedAt.set(thing, Math.max(level, changedAt.get(thing) ?? firstLevel));
    for (const thing of names) namedAt.set(thing, Math.max(level, namedAt.get(thing) ?? firstLevel));
  }
  return [...writes].sort((a, b) => levels.get(a)! - levels.get(b)!);
}
