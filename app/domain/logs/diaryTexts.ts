import { itemKey, type IndexedLogs } from './logIndex';
import { plainText } from '../basics/richText';
import { sameId } from '../basics/same';

/** Whoever writes every day in another plan must not pay for a walk through the years, in days with a diary. */
const searched = 60;

/** What the person wrote last in a plan, with its formats; not what they are changing just now. */
export function lastDiaryText(logs: IndexedLogs, planId: unknown, openLog?: unknown): string {
  let left = searched;
  for (const day of logs.daysWith(itemKey('diary'))) {
    if (left-- === 0) break;
    const log = logs
      .entriesOn(day)
      .find(
        ({ stack_id, log_id, msg }) => sameId(stack_id, planId) && !sameId(log_id, openLog) && plainText(msg),
      );
    if (log) return log.msg;
  }
  return '';
}
