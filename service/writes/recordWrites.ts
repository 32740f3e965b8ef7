import { apiEndpoints } from '@/config/apiEndpoints';
import { isLocalId } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { sameId, sameName } from '@/domain/basics/same';
import {
  appointmentFields,
  categoryRow,
  changedPart,
  factorRow,
  conditionFields,
  labReportFields,
  onlyChanged,
  promptFields,
  vaccinationFields,
  type Sources,
} from '@/domain/records/changedFields';
import type { Account, Row, Table } from '../account';
import { Saved, type SavedRecord } from '../answers';
import { exerciseInfo } from './exerciseInfo';
import { defined, done, numberIn, planIdIn, timeNow, tooEarly, type Write } from './types';

interface Save {
  table: Table;
  /** The id of the record that is changed, none for a new one. */
  id: unknown;
  said: Row;
  /** The request's field behind each of those, and the fields that the person changed. */
  sources: Sources;
  changed?: string[];
  made(id: Id): Row;
}

/** Makes the record or changes it, and gives its id. */
function save(account: Account, { table, id: sentId, said, sources, changed, made }: Save): SavedRecord[] {
  const id = numberIn(sentId) as Id;
  if (id) {
    const known = account.keptAt(table, id);
    if (!known && isLocalId(id)) throw tooEarly('record');
    // A change brings nothing back that was removed.
    if (known && !known.isGone) {
      account.put(table, id, { ...known.row, ...defined(changedPart(said, sources, changed)) });
    }
    return known ? [{ key: id }] : [];
  }
  const newId = account.newId();
  const row = { ...made(newId), ...defined(said) };
  account.put(table, newId, row);
  return [{ key: newId }];
}

/** The member of the person's care team that a record names. */
const caregiverOf = (account: Account, id: unknown): Row | undefined =>
  id ? account.rows('caregivers').find((one) => sameId(one.caregiver_user_id, id)) : undefined;

// ---------------------------------------------------------------- appointments, lab reports

const saveAppointment: Write = (account, body, changed) => {
  const caregiver = caregiverOf(account, body.caregiver_id);
  const isOwn = !body.patient_id || sameId(body.patient_id, account.userId);
  const saved = save(account, {
    table: 'appointments',
    id: body.appt_id,
    sources: appointmentFields,
    changed,
    said: {
      title: body.appt_title,
      appt_time: body.appt_time,
      location: body.appt_location,
      notes: body.appt_notes,
      caregiver_id: body.caregiver_id,
      caregiver_name: body.caregiver_name,
      avatar: caregiver?.avatar,
      patient_id: isOwn ? account.userId : numberIn(body.patient_id),
      patient_name: isOwn ? 'Myself' : body.patient_name,
      event_id: body.event_id,
      update_on: body.appt_id ? timeNow(account) : undefined,
    },
    made: (id) => ({
      id,
      user_id: account.userId,
      is_archived: 0,
      archived_on: null,
      created_on: timeNow(account),
      update_on: null,
    }),
  });
  return new Saved('appointments', saved);
};

const archiveAppointment: Write = (account, { appt_id }) => {
  const row = account.get('appointments', appt_id);
  if (row) account.put('appointments', appt_id, { ...row, is_archived: 1, archived_on: timeNow(account) });
  return done;
};

const saveLabReport: Write = (account, { id, name, date, notes, imagesArray }, changed) =>
  new Saved(
    'labReports',
    save(account, {
      table: 'labReports',
      id,
      sources: labReportFields,
      changed,
      said: { name, date, notes, images: imagesArray },
      made: (newId) => ({ id: newId, notes: '', images: [], archive: 0 }),
    }),
  );

const removes =
  (table: Table, field: string): Write =>
  (account, body) => {
    account.remove(table, body[field]);
    return done;
  };

// ---------------------------------------------------------------- immunizations

function saveDose(account: Account, dose: Row, changed?: string[]): SavedRecord[] {
  const isOwn = !dose.patient_id || sameId(dose.patient_id, account.userId);
  const caregiver = caregiverOf(account, dose.caregiver_id);
  const patient = account.rows('dependents').find((one) => sameId(one.user_id, dose.patient_id));
  return save(account, {
    table: 'immunizations',
    id: dose.i_id,
    sources: vaccinationFields,
    changed,
    said: {
      immun_name: dose.i_name,
      drug_brand: dose.drug_brand,
      date_admin: dose.i_date,
      date_time: dose.date_time,
      caregiver_name: dose.caregiver_name,
      patient_id: isOwn ? account.userId : numberIn(dose.patient_id),
      updated_on: dose.i_id ? timeNow(account) : undefined,
    },
    made: (id) => ({
      id,
      user_id: account.userId,
      caregiver_id: dose.caregiver_id || '',
      caregiver_name: caregiver?.user || caregiver?.fullname || '',
      caregiver_avatar: caregiver?.avatar ?? '',
      patient_name: isOwn ? 'Myself' : (patient?.user ?? ''),
      is_archived: 0,
      archived_on: null,
      created_on: timeNow(account),
      updated_on: null,
    }),
  });
}

const saveDoses: Write = (account, { immun_list = [] }, changed) =>
  new Saved(
    'immunizations',
    (immun_list as Row[]).flatMap((dose) => saveDose(account, dose, changed)),
  );

const archiveVaccine: Write = (account, { i_title, patient_id }) => {
  for (const { id, immun_name, patient_id: patient } of account.rows('immunizations')) {
    if (immun_name === i_title && sameId(patient, patient_id)) account.remove('immunizations', id);
  }
  return done;
};

// ---------------------------------------------------------------- conditions

const conditionId = 'users_med_conditions_id';

function saveCondition(account: Account, body: Row): SavedRecord[] {
  const { cond, cond_id, cond_start, desc, stack_id } = body;
  const planId = planIdIn(account, stack_id);
  const known = account
    .rows('conditions')
    .find((row) => sameName(row.name, cond) && sameId(row.stack_id, planId));
  if (known) return [{ key: known[conditionId] }];
  return save(account, {
    table: 'conditions',
    id: undefined,
    sources: conditionFields,
    said: {
      name: cond,
      condition: cond,
      display_name: cond,
      info: desc,
      med_time: cond_start,
      stack_id: planId,
    },
    made: (id) => ({
      [conditionId]: id,
      // Phones know a changed row by this, so a condition that no catalogue has gets a number too.
      id: cond_id || id,
      med_condition: cond_id || '',
      desc_cond: '',
      editor_notes: '',
      info: '',
      med_time_end: null,
      user_id: account.userId,
      count: 0,
    }),
  });
}

const updateCondition: Write = (account, body, changed) => {
  const { desc: info, cond_start: med_time } = body;
  const id =
    body[conditionId] ??
    account.rows('conditions').find((row) => sameId(row.med_condition, body.cond))?.[conditionId];
  const row = account.get('conditions', id);
  const stack_id = planIdIn(account, body.stack_id);
  const said = changedPart({ info, med_time, stack_id }, conditionFields, changed);
  if (row) account.put('conditions', id, { ...row, ...defined(said) });
  return done;
};

// ---------------------------------------------------------------- factors, prompts, cycles

/** One body may carry several. */
const several = (body: any): Row[] => (body?.multi ? (body.data ?? []) : [body]);

const saveCategories: Write = (account, body, changed) => {
  for (const category of several(body)) {
    const known = account.get('categories', category.id);
    account.put('categories', category.id, { ...known, ...defined(categoryRow(category, changed)) });
  }
  return done;
};

const saveFactors: Write = (account, body, changed) => {
  for (const factor of several(body)) {
    const key = `${factor.category_id} ${factor.id}`;
    account.put('factors', key, { ...account.get('factors', key), ...factorRow(factor, changed) });
  }
  return done;
};

const savePrompt: Write = (account, { id, label, desc }, changed) => {
  const isNew = !id || isLocalId(Number(id));
  const saved = save(account, {
    table: 'prompts',
    id: isNew ? undefined : id,
    sources: promptFields,
    changed,
    said: { label, desc },
    made: (newId) => ({ id: newId, prompt_id: newId }),
  });
  return new Saved('prompts', saved);
};

const saveCycle: Write = (account, body, changed) => {
  const stack_id = planIdIn(account, body.stack_id);
  const said = onlyChanged(body, 'stack_id', changed);
  account.put('cycles', stack_id, { ...account.get('cycles', stack_id), ...said, stack_id });
  return done;
};

export const recordWrites: Record<string, Write> = {
  'api/store/get_exercise_info': exerciseInfo,
  [apiEndpoints.CREATE_APPOINTMENT]: saveAppointment,
  [apiEndpoints.ARCHIVE_APPOINTMENT]: archiveAppointment,
  [apiEndpoints.CREATE_LABS]: saveLabReport,
  'api/tbl_lab_report/archive_lab_report': removes('labReports', 'id'),
  [apiEndpoints.CREATE_IMMUNIZATION]: saveDoses,
  [apiEndpoints.ARCHIVE_IMMUNIZATION]: removes('immunizations', 'immunity_id'),
  'api/modules/immunity_archive_all_filter': archiveVaccine,
  'meds/json_save_cond': (account, body) => new Saved('conditions', saveCondition(account, body)),
  'api/med_conditions/save_multi_cond': (account, { conditions = [] }) =>
    new Saved(
      'conditions',
      (conditions as Row[]).flatMap((one) => saveCondition(account, one)),
    ),
  'meds/json_update_cond': updateCondition,
  'api/med_conditions/json_delete_user_med_condition': removes('conditions', 'cond_id'),
  [apiEndpoints.CREATE_CATEGORY_ENDPOINT]: saveCategories,
  [apiEndpoints.CREATE_FACTOR_ENDPOINT]: saveFactors,
  [apiEndpoints.CREATE_PROMPT]: savePrompt,
  'api/modules/delete_prompt': removes('prompts', 'id'),
  'api/user/cycle_settings': saveCycle,
};
