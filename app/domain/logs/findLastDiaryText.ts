import { itemKey, type IndexedLogs } from './logIndex';
import { plainText } from '../basics/richText';
import { sameId } from '../basics/same';

/** In days with a diary entry. Limits the search if the user writes in another plan every day. */
const maxSearchedDays = 60;

/**
 * Returns the last diary text in a plan, with its formatting. Skips the log that is open. Empty if the
 * last 60 days with diary entries have none of this plan.
 */
export function findLastDiaryText(logs: IndexedLogs, planId: unknown, openLogId?: unknown): string {
  let daysLeft = maxSearchedDays;
  for (const day of logs.daysWith(itemKey('diary'))) {
    if (daysLeft-- === 0) break;
    const log = logs
      .entriesOn(day)
      .find(
        ({ stack_id, log_id, msg }) =>
          sameId(stack_id, planId) && !sameId(log_id, openLogId) && plainText(msg),
      );
    if (log) return log.msg;
  }
  return '';
}
