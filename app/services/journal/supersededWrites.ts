// A change that the service refused stays in the queue and is retried for days. Meanwhile, the same fields
// may be changed again, on this phone or on another one. The refused change then loses these fields, so that
// a retry can't bring back an old dose.
import { apiEndpoints } from '@/config/apiEndpoints';
import { normalizeValue } from '@/domain/records/changedFields';
import type { Row } from '@/domain/records/rows';
import { writeRule } from '@/domain/writeRules';
import { findResources } from '@/domain/writeRules/resources';
import type { JournalTransaction } from './JournalTransaction';
import type { QueueChanges, WaitingWrite } from './WriteQueue';

/** Removes fields from a queued change, and the change itself if no field is left. */
function dropFields(queue: QueueChanges, write: WaitingWrite, fields: readonly string[]): void {
  const changed = write.changed!.filter((field) => !fields.includes(field));
  if (changed.length === write.changed!.length) return;
  queue.changed.set(write.entryId, changed.length > 0 ? { ...write, changed } : null);
}

/**
 * Removes those fields from the queued change `earlier` that the service has accepted in `accepted`.
 * Does nothing unless `accepted` was made later, and changes the same things.
 */
export function dropSupersededFields(
  queue: QueueChanges,
  earlier: WaitingWrite,
  accepted: WaitingWrite,
): void {
  if (!earlier.changed || !accepted.changed || earlier.entryId > accepted.entryId) return;
  const [resources, later] = [earlier, accepted].map((write) => findResources(write).changes);
  if (earlier.path === accepted.path && [...resources].every((resource) => later.has(resource)))
    dropFields(queue, earlier, accepted.changed);
}

/**
 * Removes the fields of a refused change that another phone has changed since. Call it when the records are
 * as the service has just sent them. The first answer after the refusal says which values the service has
 * (`instead`), and later answers are compared with these. Logs need none of this: they are merged field by
 * field.
 */
export function dropFieldsChangedElsewhere(tx: JournalTransaction, write: WaitingWrite): void {
  const { path, data, changed, instead } = write;
  if (!write.isRefused || !changed || path === apiEndpoints.CREATE_LOG_ENDPOINT) return;
  const pairs = writeRule(path).pairWithCached?.(tx, data) ?? [];
  /** Returns a field's values as one text: those of the write (0), or those of the service (1). */
  const joinValues = (side: 0 | 1, field: string) =>
    pairs.map((pair) => normalizeValue((pair[side] as Row | undefined)?.[field])).join();
  const valuesOfService = Object.fromEntries(changed.map((field) => [field, joinValues(1, field)]));
  // The records still show the refused change: the answer didn't contain this thing.
  if (changed.every((field) => valuesOfService[field] === joinValues(0, field))) return;
  if (!instead) return void tx.queue.changed.set(write.entryId, { ...write, instead: valuesOfService });
  // True if the service's value differs from the one in its first answer after the refusal (`instead`). The
  // value at the time of the user's change isn't known.
  const hasChangedSinceRefusal = (field: string) =>
    (instead[field] ?? valuesOfService[field]) !== valuesOfService[field];
  dropFields(tx.queue, write, changed.filter(hasChangedSinceRefusal));
}
