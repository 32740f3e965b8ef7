import { apiEndpoints } from '@/config/apiEndpoints';
import { change, mapChanged, type ReadRecords } from '../records/cachedRecords';
import { dayIn } from '../basics/dates';
import type { Id } from '../records/records';
import { sameId, sameName } from '../basics/same';
import {
  appointmentFields,
  changedPart,
  labReportFields,
  vaccinationFields,
  wordsOf,
  type Sources,
} from '../records/changedFields';
import { dropRows, followId, putLast, record, rowsIn, takeRow, type Row } from '../records/rows';
import type { WriteRule } from '../records/writes';

/** What a request would say of the cached record that has this id. */
function wordsNow(records: ReadRecords, key: string, id: unknown, sources: Sources): Row | undefined {
  const row = id ? records.get<Row[]>(key)?.find((one) => sameId(one.id, id)) : undefined;
  return row && wordsOf(row, sources);
}

// ---------------------------------------------------------------- appointments

const appointments = apiEndpoints.GET_ALL_APPOINTMENTS;

const saveAppointment: WriteRule = {
  kept: true,
  touches: (data) => record(data.local_id ?? data.appt_id),
  saidBefore: (records, data) => [
    [data, wordsNow(records, appointments, data.local_id ? undefined : data.appt_id, appointmentFields)],
  ],
  apply(records, { data, local = {}, changed }) {
    const id = data.local_id ?? data.appt_id;
    const isOwn = !data.patient_id || sameId(data.patient_id, local.userId);
    const appointment = {
      id,
      title: data.appt_title,
      appt_time: data.appt_time,
      location: data.appt_location,
      notes: data.appt_notes,
      caregiver_id: data.caregiver_id,
      caregiver_name: data.caregiver_name,
      avatar: local.avatar,
      patient_id: isOwn ? local.userId : data.patient_id,
      patient_name: isOwn ? 'Myself' : data.patient_name,
      patient_avatar: local.patientAvatar,
      event_id: data.event_id,
    };
    const isIt = (row: Row) => sameId(row.id, id);
    const isKnown = records.get<Row[]>(appointments)?.some(isIt);
    const made = {
      user_id: local.userId,
      is_archived: 0,
      archived_on: null,
      created_on: local.time,
      update_on: null,
    };
    // An edit of one that is gone brings nothing back.
    if (isKnown || data.local_id)
      putLast(
        records,
        appointments,
        { ...(isKnown ? {} : made), ...changedPart(appointment, appointmentFields, changed) },
        isIt,
      );
  },
  follow(records, { data }, answer, waiting) {
    const localId = data.local_id ?? data.appt_id;
    for (const saved of rowsIn(answer).slice(0, 1)) {
      takeRow(records, appointments, localId, saved);
      const places = {
        [apiEndpoints.CREATE_APPOINTMENT]: 'appt_id',
        [apiEndpoints.ARCHIVE_APPOINTMENT]: 'appt_id',
      };
      followId(waiting, localId, saved.id, places);
    }
  },
};

const archiveAppointment: WriteRule<{ appt_id: Id }> = {
  touches: (data) => record(data.appt_id),
  apply: (records, { data }) =>
    change<Row[]>(records, appointments, (rows) =>
      rows.map((row) => (sameId(row.id, data.appt_id) ? { ...row, is_archived: 1 } : row)),
    ),
};

// ---------------------------------------------------------------- lab reports

const labReports = apiEndpoints.GET_ALL_LABS;
const archiveLabReportPath = 'api/tbl_lab_report/archive_lab_report';

const saveLabReport: WriteRule = {
  kept: true,
  touches: (data) => record(data.id ?? data.local_id),
  saidBefore: (records, data) => [[data, wordsNow(records, labReports, data.id, labReportFields)]],
  apply(records, { data, changed }) {
    const { name, date, notes, imagesArray: images } = data;
    const id = data.id ?? data.local_id;
    const report = changedPart({ id, archive: 0, name, date, notes, images }, labReportFields, changed);
    const isIt = (row: Row) => sameId(row.id, id);
    // An edit of one that is gone brings nothing back.
    if (!changed || records.get<Row[]>(labReports)?.some(isIt)) putLast(records, labReports, report, isIt);
  },
  follow(records, { data }, answer, waiting) {
    const localId = data.id ?? data.local_id;
    for (const saved of rowsIn(answer).slice(0, 1)) {
      takeRow(records, labReports, localId, saved);
      followId(waiting, localId, saved.id, {
        [apiEndpoints.CREATE_LABS]: 'id',
        [archiveLabReportPath]: 'id',
      });
    }
  },
};

const archiveLabReport: WriteRule<{ id: Id }> = {
  touches: (data) => record(data.id),
  apply: (records, { data }) => dropRows(records, labReports, (row) => sameId(row.id, data.id)),
};

// ---------------------------------------------------------------- immunizations

const immunizations = apiEndpoints.GET_ALL_IMMUNIZATION;

const vaccine = (name: unknown, patientId: unknown): string => `vaccine ${name} ${patientId}`;

const saveDoses: WriteRule<{ immun_list: Row[] }> = {
  kept: true,
  touches: (data) =>
    (data.immun_list ?? []).flatMap((dose) => [
      ...record(dose.i_id ?? dose.local_id),
      vaccine(dose.i_name, dose.patient_id),
    ]),
  saidBefore: (records, data) =>
    (data.immun_list ?? []).map((dose) => [
      dose,
      wordsNow(records, immunizations, dose.i_id, vaccinationFields),
    ]),
  apply(records, { data, local = {}, changed }) {
    (data.immun_list ?? []).forEach((dose, place) => {
      const id = dose.i_id ?? dose.local_id;
      const said = {
        id,
        immun_name: dose.i_name,
        drug_brand: dose.drug_brand,
        date_admin: dose.i_date,
        date_time: dose.date_time,
        patient_id: dose.patient_id,
      };
      const made = {
        user_id: local.userId,
        caregiver_id: dose.caregiver_id || '',
        caregiver_name: '',
        caregiver_avatar: '',
        patient_name: 'Myself',
        is_archived: 0,
        archived_on: null,
        created_on: null,
        updated_on: null,
        ...local.doses?.[place],
      };
      const name = dose.caregiver_name === undefined ? {} : { caregiver_name: dose.caregiver_name };
      const isIt = (row: Row) => sameId(row.id, id);
      const isKnown = records.get<Row[]>(immunizations)?.some(isIt);
      if (isKnown || dose.local_id) {
        const shown = changedPart({ ...said, ...name }, vaccinationFields, changed);
        putLast(records, immunizations, { ...(isKnown ? {} : made), ...shown }, isIt);
      }
    });
  },
  follow(records, { data }, answer, waiting) {
    const left = rowsIn(answer);
    for (const dose of data.immun_list ?? []) {
      const place = left.findIndex(
        (saved) =>
          sameName(saved.immun_name ?? saved.i_name, dose.i_name) &&
          sameId(saved.patient_id, dose.patient_id) &&
          dayIn(saved.date_admin ?? saved.i_date) === dayIn(dose.i_date),
      );
      if (place < 0) continue;
      const [saved] = left.splice(place, 1);
      const localId = dose.i_id ?? dose.local_id;
      takeRow(records, immunizations, localId, saved);
      followId(waiting, localId, saved.id, { [apiEndpoints.ARCHIVE_IMMUNIZATION]: 'immunity_id' });
      waiting.change(apiEndpoints.CREATE_IMMUNIZATION, (other: { immun_list: Row[] }) => {
        const immun_list = mapChanged(other.immun_list, (one) =>
          sameId(one.i_id, localId) ? { ...one, i_id: saved.id } : one,
        );
        return immun_list === other.immun_list ? other : { ...other, immun_list };
      });
    }
  },
};

const archiveDose: WriteRule<{ immunity_id: Id }> = {
  touches: (data) => record(data.immunity_id),
  apply: (records, { data }) => dropRows(records, immunizations, (row) => sameId(row.id, data.immunity_id)),
};

const archiveVaccine: WriteRule<{ i_title: string; patient_id: Id }> = {
  touches: (data) => [vaccine(data.i_title, data.patient_id)],
  apply: (records, { data }) =>
    dropRows(
      records,
      immunizations,
      (row) => row.immun_name === data.i_title && sameId(row.patient_id, data.patient_id),
    ),
};

export const recordWrites: Record<string, WriteRule> = {
  [apiEndpoints.CREATE_APPOINTMENT]: saveAppointment,
  [apiEndpoints.ARCHIVE_APPOINTMENT]: archiveAppointment,
  [apiEndpoints.CREATE_LABS]: saveLabReport,
  [archiveLabReportPath]: archiveLabReport,
  [apiEndpoints.CREATE_IMMUNIZATION]: saveDoses,
  [apiEndpoints.ARCHIVE_IMMUNIZATION]: archiveDose,
  'api/modules/immunity_archive_all_filter': archiveVaccine,
};
