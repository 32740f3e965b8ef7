import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import { findCaregiver, findDependent } from '../careTeam';
import type { Id } from '../records';
import { toPatient, sentAs, type RecordForm, type StoredFields } from './form';

const fields = {
  title: sentAs<string>('appt_title'),
  /** "YYYY-MM-DD HH:mm:ss" */
  appt_time: sentAs<string>('appt_time'),
  location: sentAs<string>('appt_location'),
  notes: sentAs<string>('appt_notes'),
  /** Who comes along. */
  caregiver_id: sentAs<Id | ''>('caregiver_id'),
  caregiver_name: sentAs<string>('caregiver_name'),
  patient_id: sentAs<Id>('patient_id'),
  /** "Myself" for the user, in every language. */
  patient_name: sentAs<string>('patient_name'),
  /** The id of the event in the phone's calendar; 0 if there is none. */
  event_id: sentAs<Id | string>('event_id'),
};

/** The fields that the user fills in. */
export const appointmentFields = Object.keys(fields) as (keyof typeof fields)[];

export interface Appointment extends StoredFields<typeof fields> {
  id: Id;
  user_id?: Id;
  avatar?: number | string | null;
  patient_avatar?: number | string | null;
  is_archived?: number;
  archived_on?: string | null;
  created_on?: string | null;
  update_on?: string | null;
}

const save = { path: apiEndpoints.CREATE_APPOINTMENT };

export const appointment: RecordForm<Appointment> = {
  listKey: apiEndpoints.GET_ALL_APPOINTMENTS,
  id: 'id',
  fields,
  derivedFrom: { avatar: 'caregiver_id', patient_name: 'patient_id', patient_avatar: 'patient_id' },
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'appt_id',
  removal: { path: apiEndpoints.ARCHIVE_APPOINTMENT, id: 'appt_id' },
  deleted: 'is_archived',
  // Edits of the user's own appointments must have no patient.
  extraFields: ({ patient_id, user_id }, isNew) =>
    !isNew && sameId(patient_id, user_id) ? { patient_id: '', patient_name: '' } : {},
  defaults: (_, { userId, time = null }) => ({
    user_id: userId,
    is_archived: 0,
    archived_on: null,
    created_on: time,
    update_on: null,
  }),
  derive: (entry, author) => ({
    ...toPatient(entry, author),
    avatar: findCaregiver(author.team, entry.caregiver_id)?.avatar ?? null,
    patient_avatar: findDependent(author.team, entry.patient_id)?.avatar ?? null,
  }),
  name: 'title',
  day: 'appt_time',
  reminds: { at: 'appt_time', type: 30 },
  display: {
    title: 'Appointments',
    color: 'appointments',
    icon: '🏥',
    hasTime: true,
    people: { own: 'appointment_own', patient: 'appointmentfor', helper: 'with' },
    detail: 'location',
  },
};
