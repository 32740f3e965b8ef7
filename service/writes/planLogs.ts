import { createLogSplitter, type SplitLog } from '@/domain/writeRules/movedLogs';
import { addDays } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { localIdsIn } from '@/domain/records/localIds';
import type { Id, LogEntry } from '@/domain/records/records';
import type { Account } from '../account';
import { othersPlansOf, type Item } from '../views';

/** How logs of a plan part when it goes, as its items stand: those that went with it are still where they were. */
export function logParting(account: Account): (log: LogEntry) => SplitLog | undefined {
  const items = account
    .kept<Item>('items')
    .filter(({ isGone }) => isGone !== true)
    .map(({ row }) => ({ kind: row.kind, planId: row.stack_id!, row }));
  const partOf = createLogSplitter(items, othersPlansOf(account));
  return (log) => {
    const parts = partOf(log);
    const plan = parts && account.get('plans', parts.kept.stack_id);
    return plan && { ...parts, kept: { ...parts.kept, name: plan.name } };
  };
}

/**
 * What was refused for a while may come after the logs that tell of it: they name it by the numbers that the phone had given, and get
 * those that it has here. No log that was there before it was `madeOn` the phone names it.
 */
export function followInLogs(account: Account, ids: ReadonlyMap<number, unknown>, madeOn = ''): void {
  // The phone's clock may be that of another place.
  const first = madeOn && addDays(madeOn, -1);
  for (const log of account.rows<LogEntry>('logs')) {
    if (log.created_on < first) continue;
    const text = JSON.stringify(log);
    if (!localIdsIn(text).some((id) => ids.has(Number(id)))) continue;
    const named = text.replace(/\d{10,}/g, (id) => String(ids.get(Number(id)) ?? id));
    account.put('logs', log.log_id, JSON.parse(named));
  }
}

/**
 * The logs of a plan that is deleted, or was before an item had moved out of it: what was logged of such an item stays with
 * it, all else goes with the plan.
 */
export function partLogs(account: Account, planId: unknown): void {
  const partOf = logParting(account);
  for (const { key, row, isGone } of account.kept<LogEntry>('logs')) {
    if (isGone === true || !sameId(row.stack_id, planId)) continue;
    const parts = partOf(row);
    if (!parts) {
      if (!isGone) account.remove('logs', key, 'with its plan');
      continue;
    }
    account.put('logs', key, parts.kept);
    if (parts.deleted) keepAside(account, parts.deleted);
  }
}

/** Another item of it may still be on its way to another plan. */
function keepAside(account: Account, log: LogEntry): void {
  const log_id: Id = account.newId();
  account.put('logs', log_id, { ...log, log_id });
  account.remove('logs', log_id, 'with its plan');
}
