import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '../records/localIds';
import type { OfflineData } from '../records/storedRecords';
import type { Write } from '../records/writes';
import { thingsOf } from './things';
import { writeRule } from './index';

/** Whether its answer brings the number of something new. Logs apart: they are known by the one that the phone gave them. */
export const makesSomething = (write: Write): boolean =>
  write.changed === undefined &&
  write.path !== apiEndpoints.CREATE_LOG_ENDPOINT &&
  [...thingsOf(write).changes].some((thing) => isLocalId(Number(thing)));

/**
 * The answer without the lists that may hold what these writes made, of which the phone knows only its own number: it
 * would show twice.
 */
export function withoutTwins(answer: OfflineData, sent: readonly Write[]): OfflineData {
  const inDoubt = sent.filter(makesSomething).flatMap(({ path }) => writeRule(path).shownIn ?? []);
  if (inDoubt.length === 0) return answer;
  const isKept = ([key]: [string, unknown]) => !inDoubt.some((start) => key.startsWith(start));
  return Object.fromEntries(Object.entries(answer).filter(isKept));
}
