import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from './cachedRecords';
import type { Entry, SavePath } from './savePaths';
import type { Id } from './records';
import type { Row } from './rows';
import type { Write } from './writes';

export type HealthRecordKind = 'appointment' | 'labReport' | 'dose' | 'condition' | 'prompt';

/** How records that belong to no plan's lists are saved and taken away. */
export interface RecordForm {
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

export const recordForms: Record<HealthRecordKind, RecordForm> = {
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
  (records.get<Row[]>(recordForms[kind].cached) ?? []).filter(
    (row) => !Number(row.is_archived ?? row.archive ?? 0),
  );
