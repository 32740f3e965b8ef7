import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from './cachedRecords';
import { isLocalId } from './localIds';
import type { Entry, SavePath } from './savePaths';
import { changeSave, dropSaves, localIdSource, type Saves, type Tap } from '../changes/waitingSaves';
import type { Id } from './records';
import { sameId } from '../basics/same';
import type { Row } from './rows';
import type { Write } from './writes';

export type HealthRecordKind = 'appointment' | 'labReport' | 'dose' | 'condition' | 'prompt';

/** How records that belong to no plan's lists are saved and taken away. */
interface RecordForm {
  create: SavePath;
  edit: SavePath;
  /** The request's field for the phone's own number, and the one for the service's id. */
  localId: string;
  id: string;
  removal(id: Id): Write;
  cached: string;
  /** What an edit changes in a save that still waits; everything without this. */
  edited?(body: Entry): Entry;
}

const doses: SavePath = { path: apiEndpoints.CREATE_IMMUNIZATION, list: 'immun_list' };

const forms: Record<HealthRecordKind, RecordForm> = {
  appointment: {
    create: { path: apiEndpoints.CREATE_APPOINTMENT },
    edit: { path: apiEndpoints.CREATE_APPOINTMENT },
    localId: 'local_id',
    id: 'appt_id',
    removal: (appt_id) => ({ path: apiEndpoints.ARCHIVE_APPOINTMENT, data: { appt_id } }),
    cached: apiEndpoints.GET_ALL_APPOINTMENTS,
  },
  labReport: {
    create: { path: apiEndpoints.CREATE_LABS },
    edit: { path: apiEndpoints.CREATE_LABS },
    localId: 'local_id',
    id: 'id',
    removal: (id) => ({ path: 'api/tbl_lab_report/archive_lab_report', data: { id } }),
    cached: apiEndpoints.GET_ALL_LABS,
  },
  dose: {
    create: doses,
    edit: doses,
    localId: 'local_id',
    id: 'i_id',
    removal: (immunity_id) => ({ path: apiEndpoints.ARCHIVE_IMMUNIZATION, data: { immunity_id } }),
    cached: apiEndpoints.GET_ALL_IMMUNIZATION,
  },
  condition: {
    create: { path: 'meds/json_save_cond' },
    edit: { path: 'meds/json_update_cond' },
    localId: 'local_id',
    id: 'users_med_conditions_id',
    removal: (cond_id) => ({
      path: 'api/med_conditions/json_delete_user_med_condition',
      data: { cond_id },
    }),
    cached: apiEndpoints.GET_USER_MED_CONDITIONS,
    // An edit names the condition by its number in the catalogue, where a new one has its name.
    edited: ({ cond_start, desc, stack_id }) => ({ cond_start, cond_end: cond_start, desc, stack_id }),
  },
  prompt: {
    create: { path: apiEndpoints.CREATE_PROMPT },
    edit: { path: apiEndpoints.CREATE_PROMPT },
    localId: 'id',
    id: 'id',
    removal: (id) => ({ path: 'api/modules/delete_prompt', data: { id } }),
    cached: apiEndpoints.GET_ALL_PROMPTS,
  },
};

/** Those that are not archived. */
export const healthRecordsIn = (records: Pick<ReadRecords, 'get'>, kind: HealthRecordKind): Row[] =>
  (records.get<Row[]>(forms[kind].cached) ?? []).filter(
    (row) => !Number(row.is_archived ?? row.archive ?? 0),
  );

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
  const form = forms[kind];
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
  const form = forms[kind];
  const id = tap.currentId(shownId);
  const change = (waiting: Entry) => ({ ...waiting, ...(form.edited?.(entry) ?? entry) });
  if (changeSave(tap, savesOf(form, id), change)) return;
  tap.write({ path: form.edit.path, data: bodyOf(form.edit, [{ ...entry, [form.id]: id }]), local });
}

/** Takes a record away. The service hears of it only when it may know the record. */
export function removeRecord(tap: Tap, kind: HealthRecordKind, shownId: Id): void {
  const form = forms[kind];
  const id = tap.currentId(shownId);
  const removal = form.removal(id);
  if (dropSaves(tap, savesOf(form, id)) || !isLocalId(id)) tap.write(removal);
  else tap.show(removal);
}
