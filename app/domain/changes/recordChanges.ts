import { recordForms, type HealthRecordKind, type RecordForm } from '../records/healthRecords';
import { isLocalId } from '../records/localIds';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import type { Entry, SavePath } from '../records/savePaths';
import type { Write } from '../records/writes';
import type { Tap } from './tap';
import { changeSave, dropSaves, localIdSource, type Saves } from './waitingSaves';

const savesOf = ({ create, edit, localId, id: idField }: RecordForm, id: unknown): Saves => ({
  paths: create.path === edit.path ? [create] : [create, edit],
  isIt: (entry) => sameId(entry[localId] ?? entry[idField], id),
});

const bodyOf = ({ list }: SavePath, entries: Entry[]): unknown => (list ? { [list]: entries } : entries[0]);

/**
 * Saves new records of one kind with one request and gives their numbers. An entry is what the request says of a
 * record; `local` is what only the phone must know to show them.
 */
export function addRecords(tap: Tap, kind: HealthRecordKind, entries: Entry[], local?: Write['local']): Id[] {
  const form = recordForms[kind];
  const newId = localIdSource(tap, [form.cached]);
  const numbered = entries.map((entry) => ({ ...entry, [form.localId]: newId() }));
  if (form.create.list) tap.write({ path: form.create.path, data: bodyOf(form.create, numbered), local });
  else for (const entry of numbered) tap.write({ path: form.create.path, data: entry, local });
  return numbered.map((entry) => entry[form.localId]);
}

/** Changes a record: in its waiting save, or with a request of its own. */
export function editRecord(
  tap: Tap,
  kind: HealthRecordKind,
  shownId: Id,
  entry: Entry,
  local?: Write['local'],
): void {
  const form = recordForms[kind];
  const id = tap.currentId(shownId);
  const change = (waiting: Entry) => ({ ...waiting, ...(form.edited?.(entry) ?? entry) });
  if (changeSave(tap, savesOf(form, id), change)) return;
  tap.write({ path: form.edit.path, data: bodyOf(form.edit, [{ ...entry, [form.id]: id }]), local });
}

/** Takes a record away. The service hears of it only when it may know the record. */
export function removeRecord(tap: Tap, kind: HealthRecordKind, shownId: Id): void {
  const form = recordForms[kind];
  const id = tap.currentId(shownId);
  const removal = form.removal(id);
  if (dropSaves(tap, savesOf(form, id)) || !isLocalId(id)) tap.write(removal);
  else tap.show(removal);
}
