import { apiEndpoints } from '@/config/apiEndpoints';
import { trackers } from '../catalogues/trackers';
import { formOf, isPlanItem, kindOfPlanItem, toSentItem, toCachedItem } from '../planItems/itemForms';
import { findItem } from '../planItems/itemViews';
import { findLogOfRequest } from '../logs/logs';
import type { CachedRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import type { PlanOfSomebody } from '../records/records';
import { sentItemsIn, withSentItems } from '../records/savePaths';
import type { Write } from '../records/writes';
import { hasMovedItems } from './movedLogs';
import { findResources } from './resources';

/** True if the write moves an item to another plan. */
export const movesItem = ({ changed }: Write): boolean => Boolean(changed?.includes('stack_id'));

/**
 * Turns the move of an item into its creation, if the write that should have created it was dropped
 * together with the item's first plan. Returns the new path and data; undefined if the write needn't
 * change.
 */
export function createMovedItem(
  move: Write,
  droppedWrites: readonly Write[],
): Pick<Write, 'path' | 'data'> | undefined {
  if (!movesItem(move)) return undefined;
  for (const { kind } of trackers) {
    const { create, edit, idIn, sendsPlanId } = formOf(kind);
    if (edit.path !== move.path) continue;
    const [entry, ...others] = sentItemsIn(edit, move.data);
    if (others.length > 0 || (isPlanItem(kind) && kindOfPlanItem(entry.type) !== kind)) continue;
    const id = idIn(entry);
    const createsItem = (write: Write) => !write.changed && findResources(write).changes.has(String(id));
    if (!isLocalId(Number(id)) || !droppedWrites.some(createsItem)) return undefined;
    const body = sendsPlanId ? { stack_id: entry.stack_id } : {};
    return {
      path: create.path,
      data: withSentItems(create, body, [toSentItem(kind, toCachedItem(kind, entry), true)]),
    };
  }
  return undefined;
}

/** True if the write is a log or changes an existing item: its items may be in another plan now. */
export const mayBeAboutMovedItem = ({ path, changed }: Write): boolean =>
  path === apiEndpoints.CREATE_LOG_ENDPOINT || (changed !== undefined && savesItems(path));

const savesItems = (path: string): boolean => trackers.some(({ kind }) => formOf(kind).edit.path === path);

/**
 * True if a write for a plan that was deleted elsewhere is about an item that is in another plan now. The
 * service accepts such a write. `plans` are those that the phone had before the deletion.
 */
export function isAboutMovedItem(
  records: CachedRecords,
  write: Write,
  plans: readonly PlanOfSomebody[],
): boolean {
  if (!mayBeAboutMovedItem(write)) return false;
  if (write.path === apiEndpoints.CREATE_LOG_ENDPOINT)
    return (
      (write.changed && findLogOfRequest(records, write.data) !== undefined) ||
      hasMovedItems(records, write, plans)
    );
  return trackers.some(({ kind }) => {
    const { edit, idIn } = formOf(kind);
    if (edit.path !== write.path) return false;
    return sentItemsIn(edit, write.data).some((entry) => findItem(records, kind, idIn(entry)));
  });
}
