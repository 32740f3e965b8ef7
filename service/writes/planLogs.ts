import { createLogSplitter, type SplitLog } from '@/domain/writeRules/movedLogs';
import { addDays } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { findLocalIds } from '@/domain/records/localIds';
import type { Id, LogEntry } from '@/domain/records/records';
import type { Account } from '../account';
import { othersPlansOf, type Item } from '../views';

/**
 * Returns a function that splits a log of a deleted plan: entries of items that were moved to another
 * plan move to that plan, the others are deleted. It returns undefined if no entry is kept.
 */
export function createPlanLogSplitter(account: Account): (log: LogEntry) => SplitLog | undefined {
  const items = account
    .storedRows<Item>('items')
    .filter(({ isGone }) => isGone !== true)
    .map(({ row }) => ({ kind: row.kind, planId: row.stack_id!, row }));
  const splitIfKept = createLogSplitter(items, othersPlansOf(account));
  return (log) => {
    const parts = splitIfKept(log);
    const plan = parts && account.get('plans', parts.kept.stack_id);
    return plan && { ...parts, kept: { ...parts.kept, name: plan.name } };
  };
}

/**
 * Replaces local ids in logs by the service's ids. Needed for items that arrive later than the logs that
 * refer to them. Logs from before the item was made (`madeOn`) are skipped.
 */
export function replaceLocalIdsInLogs(
  account: Account,
  ids: ReadonlyMap<number, unknown>,
  madeOn = '',
): void {
  // The phone may be in another time zone.
  const first = madeOn && addDays(madeOn, -1);
  for (const log of account.rows<LogEntry>('logs')) {
    if (log.created_on < first) continue;
    const text = JSON.stringify(log);
    if (!findLocalIds(text).some((id) => ids.has(Number(id)))) continue;
    const named = text.replace(/\d{10,}/g, (id) => String(ids.get(Number(id)) ?? id));
    account.put('logs', log.log_id, JSON.parse(named));
  }
}

/**
 * Splits the logs of a deleted plan: entries of items that were moved to another plan move to that plan,
 * the others are deleted. Call it when a plan is deleted, and when an item turns out to have been moved
 * out of it before.
 */
export function splitLogsOfPlan(account: Account, planId: unknown): void {
  const splitLog = createPlanLogSplitter(account);
  for (const { key, row, isGone } of account.storedRows<LogEntry>('logs')) {
    if (isGone === true || !sameId(row.stack_id, planId)) continue;
    const parts = splitLog(row);
    if (!parts) {
      if (!isGone) account.remove('logs', key, 'with its plan');
      continue;
    }
    account.put('logs', key, parts.kept);
    if (parts.deleted) storeDeletedPart(account, parts.deleted);
  }
}

/**
 * Stores the deleted part of a split log as a deleted log of its own. It may be needed if another item's
 * move arrives later.
 */
function storeDeletedPart(account: Account, log: LogEntry): void {
  const log_id: Id = account.newId();
  account.put('logs', log_id, { ...log, log_id });
  account.remove('logs', log_id, 'with its plan');
}
