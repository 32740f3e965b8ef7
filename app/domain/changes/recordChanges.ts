import {
  isNewRecord,
  recordForm,
  recordIdOf,
  savePathsOf,
  toSentItem,
  type HealthRecordKind,
  type HealthRecords,
} from '../records/healthRecords';
import type { Author, RecordForm } from '../records/healthRecords/form';
import { isLocalId } from '../records/localIds';
import type { Id } from '../records/records';
import { listAt, type Row } from '../records/rows';
import { sameId } from '../basics/same';
import { withSentItems, type SentItem } from '../records/savePaths';
import type { Transaction } from './transaction';
import { updateWaitingSave, dropWaitingSaves, createLocalIdSource, type SaveFilter } from './waitingSaves';

/** Returns the filter that finds the waiting saves of a record. */
const savesOfRecord = (form: RecordForm, id: unknown): SaveFilter => ({
  paths: savePathsOf(form),
  isMatch: (entry) => sameId(recordIdOf(form, entry), id),
});

/**
 * Saves new records of one kind and returns their local ids. Uses a single request if the service accepts
 * several records.
 */
export function addRecords<Kind extends HealthRecordKind>(
  tx: Transaction,
  kind: Kind,
  added: readonly Partial<HealthRecords[Kind]>[],
  { userId, time }: Author = {},
): Id[] {
  const form = recordForm(kind);
  const { create, localId } = form;
  const newId = createLocalIdSource(tx, [form.listKey]);
  const entries = added.map((row): SentItem => ({ ...toSentItem(form, row, true), [localId]: newId() }));
  for (const together of create.list ? [entries] : entries.map((entry) => [entry]))
    tx.write({ path: create.path, data: withSentItems(create, {}, together), local: { userId, time } });
  return entries.map((entry) => entry[localId]);
}

/**
 * Changes a record, in its waiting save or with a request of its own. Fields that `changes` leaves out stay
 * as they are.
 */
export function editRecord<Kind extends HealthRecordKind>(
  tx: Transaction,
  kind: Kind,
  shownId: Id,
  changes: Partial<HealthRecords[Kind]>,
): void {
  const form = recordForm(kind);
  const id = tx.currentId(shownId);
  const known = listAt(tx, form.listKey).find((row) => sameId(row[form.id], id));
  const next: Row = { ...known, ...changes };
  const updateWaitingEntry = (waitingEntry: SentItem) => {
    const entry = toSentItem(form, next, isNewRecord(form, waitingEntry), known);
    return { ...waitingEntry, ...entry, ...form.joinChanges?.(waitingEntry, entry) };
  };
  if (updateWaitingSave(tx, savesOfRecord(form, id), updateWaitingEntry)) return;
  const entry = { ...toSentItem(form, next, false, known), [form.sentId]: id };
  tx.write({ path: form.edit.path, data: withSentItems(form.edit, {}, [entry]) });
}

/** Deletes a record. Sends the deletion only if the service may know the record. */
export function removeRecord(tx: Transaction, kind: HealthRecordKind, shownId: Id): void {
  const form = recordForm(kind);
  const id = tx.currentId(shownId);
  const removal = { path: form.removal.path, data: { [form.removal.id]: id } };
  if (dropWaitingSaves(tx, savesOfRecord(form, id)) || !isLocalId(id)) tx.write(removal);
  else tx.show(removal);
}
