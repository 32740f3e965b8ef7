import { createLocalId } from '../records/localIds';
import type { Id } from '../records/records';
import { findChangedFields } from '../writeRules';
import type { Write } from '../records/writes';
import { sentItemsIn, withSentItems, type SentItem, type SavePath } from '../records/savePaths';
import type { Transaction } from './transaction';

/** Finds the waiting saves of one item or record: the requests that may hold it, and its entry in them. */
export interface SaveFilter {
  paths: SavePath[];
  isMatch(entry: SentItem): boolean;
}

/**
 * Finds all waiting writes with the item or record, oldest first, and whether each can still be changed.
 */
function findWaitingSaves(
  tx: Transaction,
  { paths, isMatch }: SaveFilter,
): { save: SavePath; write: Write; isOpen: boolean }[] {
  return tx.queue.all().flatMap((write: Write) => {
    const save = paths.find(({ path }) => path === write.path);
    return save && sentItemsIn(save, write.data).some(isMatch)
      ? [{ save, write, isOpen: tx.queue.isOpen(write) }]
      : [];
  });
}

/** True if the field is part of a changed one: "weekly_time/7/dose_time" of "weekly_time/7". */
const isWithin = (changed: readonly string[], field: string): boolean =>
  changed.some((changedField) => field.startsWith(`${changedField}/`));

/**
 * Changes an item or record in its last waiting save, and in the cached records. Returns false, and
 * changes nothing, if there is no such save, or if the change must be sent separately.
 */
export function updateWaitingSave(
  tx: Transaction,
  saves: SaveFilter,
  next: (entry: SentItem, save: SavePath) => SentItem,
): boolean {
  const last = findWaitingSaves(tx, saves).at(-1);
  if (!last?.isOpen) return false;
  const { save, write } = last;
  const before = sentItemsIn(save, write.data);
  // `changed` applies to all entries of a save, so a save of several can't take a change of one.
  if (write.changed && before.length > 1) return false;
  const entries = before.map((entry) => (saves.isMatch(entry) ? next(entry, save) : entry));
  const data = tx.keepPhotos(withSentItems(save, write.data, entries));
  const newlyChanged = (write.changed && findChangedFields(tx, { path: write.path, data })) ?? [];
  // A refused save may be refused again, so a new change is sent separately, unless it is part of a field
  // that the refused save sets as a whole.
  if (write.isRefused && write.changed && !newlyChanged.some((field) => isWithin(write.changed!, field)))
    return false;
  const changed = write.changed && [...new Set([...write.changed, ...newlyChanged])];
  const changedWrite = { ...write, data, changed };
  // The stock of a medication must not be sent before the doses that were taken since.
  if (!tx.queue.isOpen(write, changedWrite)) return false;
  tx.show(
    tx.queue.upsert(
      write.path,
      (other) => other === write.data,
      () => changedWrite,
    ),
  );
  return true;
}

/**
 * Removes an item or record from its waiting saves. Returns true if the service may know one of them:
 * that one stays in the queue.
 */
export function dropWaitingSaves(tx: Transaction, saves: SaveFilter): boolean {
  let mayBeOnService = false;
  const found = findWaitingSaves(tx, saves);
  // If the service has refused to create the item, later changes of the item could never be delivered.
  const isUnknownToService = found.some(({ write, isOpen }) => isOpen && !write.changed);
  for (const { save, write, isOpen } of found) {
    const others = sentItemsIn(save, write.data).filter((entry) => !saves.isMatch(entry));
    const isSameWrite = (data: unknown) => data === write.data;
    if (isUnknownToService && others.length === 0 && tx.queue.isUnsent(write)) tx.queue.remove(write);
    else if (!isOpen) mayBeOnService = true;
    else if (others.length === 0) tx.queue.drop(write.path, isSameWrite);
    else
      tx.queue.upsert(write.path, isSameWrite, () => ({
        ...write,
        data: withSentItems(save, write.data, others),
      }));
  }
  return mayBeOnService;
}

/**
 * Returns a function that creates local ids. It avoids all ids in waiting writes and in the cached records
 * under `keys`.
 */
export function createLocalIdSource(tx: Transaction, keys: readonly string[]): () => Id {
  const used = new Set<number>();
  const markIdsAsUsed = (value: unknown): void => {
    if (value === null || typeof value !== 'object') return;
    for (const [field, inner] of Object.entries(value)) {
      if (typeof inner === 'object') markIdsAsUsed(inner);
      else if (/id$/.test(field)) used.add(Number(inner));
    }
  };
  let isRead = false;
  return () => {
    if (!isRead) {
      for (const write of tx.queue.all()) markIdsAsUsed(write.data);
      for (const key of keys) markIdsAsUsed(tx.get(key));
      isRead = true;
    }
    const id = createLocalId((taken) => used.has(taken) || tx.currentId(taken) !== taken);
    used.add(id);
    return id;
  };
}
