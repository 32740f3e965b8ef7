import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn } from '@/domain/basics/dates';
import { sameId, sameName } from '@/domain/basics/same';
import { findCaregiver } from '../careTeam';
import type { Id } from '../records';
import { hasLaterDose } from '../sameVaccine';
import { toPatient, sentAs, type RecordForm, type StoredFields } from './form';

const fields = {
  /** The name of the vaccine. */
  immun_name: sentAs<string>('i_name'),
  drug_brand: sentAs<string | null>('drug_brand'),
  /** "YYYY-MM-DD" */
  date_admin: sentAs<string>('i_date'),
  /** When the next dose is due, "YYYY-MM-DD HH:mm:ss". */
  date_time: sentAs<string | null>('date_time'),
  patient_id: sentAs<Id>('patient_id'),
  /** "Myself" for the user, in every language. */
  patient_name: sentAs<string>('patient_name'),
  /** Who gave the dose. */
  caregiver_id: sentAs<Id | ''>('caregiver_id'),
  caregiver_name: sentAs<string>('caregiver_name'),
};

/** One dose of a vaccine. */
export interface Dose extends StoredFields<typeof fields> {
  id: Id;
  user_id?: Id;
  caregiver_avatar?: number | string;
  is_archived?: number;
  archived_on?: string | null;
  created_on?: string | null;
  updated_on?: string | null;
}

const save = { path: apiEndpoints.CREATE_IMMUNIZATION, list: 'immun_list' };

/** Names the resource of a patient's vaccine, as all of its doses can be deleted at once. */
export const vaccineResource = (name: unknown, patientId: unknown): string => `vaccine ${name} ${patientId}`;

export const dose: RecordForm<Dose> = {
  listKey: apiEndpoints.GET_ALL_IMMUNIZATION,
  id: 'id',
  fields,
  derivedFrom: { patient_name: 'patient_id', caregiver_avatar: 'caregiver_id' },
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'i_id',
  removal: { path: apiEndpoints.ARCHIVE_IMMUNIZATION, id: 'immunity_id' },
  deleted: 'is_archived',
  defaults: (_, { userId, time = null }) => ({
    user_id: userId,
    is_archived: 0,
    archived_on: null,
    created_on: time,
    updated_on: null,
  }),
  /**
   * Sets the patient, and the caregiver's avatar. The caregiver's name is taken from the care team only
   * if the request has none.
   */
  derive(entry, author) {
    const caregiver = findCaregiver(author.team, entry.caregiver_id);
    return {
      ...toPatient(entry, author),
      caregiver_name: entry.caregiver_name ?? caregiver?.user ?? caregiver?.fullname ?? '',
      caregiver_avatar: caregiver?.avatar ?? '',
    };
  },
  matches: (row, entry) =>
    sameName(row.immun_name, entry.i_name) &&
    (!entry.patient_id || sameId(row.patient_id, entry.patient_id)) &&
    dayIn(row.date_admin) === dayIn(entry.i_date),
  resources: ({ i_name, patient_id }) => [vaccineResource(i_name, patient_id)],
  name: 'immun_name',
  day: 'date_admin',
  reminds: {
    at: 'date_time',
    type: 31,
    isOver: (row, all) => hasLaterDose(all, row, row.user_id),
  },
  display: {
    title: 'immunizations',
    color: 'immunizations',
    icon: '💉',
    people: { own: 'immunization_own', patient: 'immunizationfor', helper: 'by' },
  },
};
