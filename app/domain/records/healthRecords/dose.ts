import { apiEndpoints } from '@/config/apiEndpoints';
import { dayIn } from '@/domain/basics/dates';
import { sameId, sameName } from '@/domain/basics/same';
import { caregiverOf } from '../careTeam';
import type { Id } from '../records';
import { isFollowed } from '../sameVaccine';
import { patientIn, sent, type RecordForm, type Stored } from './form';

const fields = {
  /** The vaccine. */
  immun_name: sent<string>('i_name'),
  drug_brand: sent<string | null>('drug_brand'),
  /** "YYYY-MM-DD" */
  date_admin: sent<string>('i_date'),
  /** When the next dose is due, "YYYY-MM-DD HH:mm:ss". */
  date_time: sent<string | null>('date_time'),
  patient_id: sent<Id>('patient_id'),
  /** "Myself" for the person's own, in every language. */
  patient_name: sent<string>('patient_name'),
  /** Who gave it. */
  caregiver_id: sent<Id | ''>('caregiver_id'),
  caregiver_name: sent<string>('caregiver_name'),
};

/** One dose of a vaccine. */
export interface Dose extends Stored<typeof fields> {
  id: Id;
  user_id?: Id;
  caregiver_avatar?: number | string;
  is_archived?: number;
  archived_on?: string | null;
  created_on?: string | null;
  updated_on?: string | null;
}

const save = { path: apiEndpoints.CREATE_IMMUNIZATION, list: 'immun_list' };

/** All doses of one vaccine can be removed at once. */
export const vaccineKey = (name: unknown, patientId: unknown): string => `vaccine ${name} ${patientId}`;

export const dose: RecordForm<Dose> = {
  cached: apiEndpoints.GET_ALL_IMMUNIZATION,
  id: 'id',
  fields,
  madeFrom: { patient_name: 'patient_id', caregiver_avatar: 'caregiver_id' },
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'i_id',
  removal: { path: apiEndpoints.ARCHIVE_IMMUNIZATION, id: 'immunity_id' },
  gone: 'is_archived',
  made: (_, { userId, time = null }) => ({
    user_id: userId,
    is_archived: 0,
    archived_on: null,
    created_on: time,
    updated_on: null,
  }),
  shown(entry, author) {
    const caregiver = caregiverOf(author.team, entry.caregiver_id);
    return {
      ...patientIn(entry, author),
      caregiver_name: entry.caregiver_name ?? caregiver?.user ?? caregiver?.fullname ?? '',
      caregiver_avatar: caregiver?.avatar ?? '',
    };
  },
  isOf: (row, entry) =>
    sameName(row.immun_name, entry.i_name) &&
    (!entry.patient_id || sameId(row.patient_id, entry.patient_id)) &&
    dayIn(row.date_admin) === dayIn(entry.i_date),
  resources: ({ i_name, patient_id }) => [vaccineKey(i_name, patient_id)],
  name: 'immun_name',
  day: 'date_admin',
  reminds: {
    at: 'date_time',
    type: 31,
    isOver: (one, all) => isFollowed(all, one, one.user_id),
  },
  words: {
    title: 'immunizations',
    color: 'immunizations',
    icon: '💉',
    people: { own: 'immunization_own', patient: 'immunizationfor', helper: 'by' },
  },
};
