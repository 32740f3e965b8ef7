import { apiEndpoints } from '@/config/apiEndpoints';
import { isReadingId } from '../records/localIds';
import { removalPaths } from '../records/savePaths';
import { thingsOf } from './things';
import { writeRule } from './index';
import type { Write } from '../records/writes';

const first = 1;
const last = 4;
const afterAll = 5;
const deletionsFirst: string[] = [removalPaths.planItem, removalPaths.medication];

/** What a health source has told, and nobody has touched: whatever the person writes goes before it. */
export const isOfSource = ({ path, data, changed }: Write): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT && !changed && isReadingId(data.cache_log_id);

/**
 * The order of a send run. Deletions and saves of new items go before the logs that refer to them; without logs
 * only the deletions move. But no write overtakes an earlier one that is about the same thing: a dose follows its
 * medication, and an item that was deleted after it was saved does not come back.
 */
export function sendOrder<W extends Write>(writes: readonly W[]): W[] {
  const hasLogs = writes.some((write) => write.path === apiEndpoints.CREATE_LOG_ENDPOINT);
  const usualLevel = (write: W): number => {
    if (isOfSource(write)) return afterAll;
    if (hasLogs) return writeRule(write.path).level ?? last;
    return deletionsFirst.includes(write.path) ? first : last;
  };

  const levels = new Map<W, number>();
  const changedAt = new Map<string, number>();
  const namedAt = new Map<string, number>();
  for (const write of writes) {
    const { changes, names } = thingsOf(write);
    let level = usualLevel(write);
    for (const thing of names) level = Math.max(level, changedAt.get(thing) ?? first);
    for (const thing of changes) level = Math.max(level, namedAt.get(thing) ?? first);
    levels.set(write, level);
    for (const thing of changes) changedAt.set(thing, Math.max(level, changedAt.get(thing) ?? first));
    for (const thing of names) namedAt.set(thing, Math.max(level, namedAt.get(thing) ?? first));
  }
  return [...writes].sort((a, b) => levels.get(a)! - levels.get(b)!);
}
