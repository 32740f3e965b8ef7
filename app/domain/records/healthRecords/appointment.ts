import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import { caregiverOf, dependentOf } from '../careTeam';
import type { Id } from '../records';
import { patientIn, sent, type RecordForm, type Stored } from './form';

const fields = {
  title: sent<string>('appt_title'),
  /** "YYYY-MM-DD HH:mm:ss" */
  appt_time: sent<string>('appt_time'),
  location: sent<string>('appt_location'),
  notes: sent<string>('appt_notes'),
  /** Who goes along. */
  caregiver_id: sent<Id | ''>('caregiver_id'),
  caregiver_name: sent<string>('caregiver_name'),
  patient_id: sent<Id>('patient_id'),
  /** "Myself" for the person's own, in every language. */
  patient_name: sent<string>('patient_name'),
  /** In the phone's calendar; 0 without one. */
  event_id: sent<Id | string>('event_id'),
};

/** What a person says of an appointment. */
export const appointmentFields = Object.keys(fields) as (keyof typeof fields)[];

export interface Appointment extends Stored<typeof fields> {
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
  cached: apiEndpoints.GET_ALL_APPOINTMENTS,
  id: 'id',
  fields,
  madeFrom: { avatar: 'caregiver_id', patient_name: 'patient_id', patient_avatar: 'patient_id' },
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'appt_id',
  removal: { path: apiEndpoints.ARCHIVE_APPOINTMENT, id: 'appt_id' },
  gone: 'is_archived',
  // A change names nobody when it is the person's own.
  alsoSent: ({ patient_id, user_id }, isNew) =>
    !isNew && sameId(patient_id, user_id) ? { patient_id: '', patient_name: '' } : {},
  made: (_, { userId, time = null }) => ({
    user_id: userId,
    is_archived: 0,
    archived_on: null,
    created_on: time,
    update_on: null,
  }),
  shown: (entry, author) => ({
    ...patientIn(entry, author),
    avatar: caregiverOf(author.team, entry.caregiver_id)?.avatar ?? null,
    patient_avatar: dependentOf(author.team, entry.patient_id)?.avatar ?? null,
  }),
  name: 'title',
  day: 'appt_time',
  reminds: { at: 'appt_time', type: 30 },
  words: {
    title: 'Appointments',
    color: 'appointments',
    icon: '🏥',
    hasTime: true,
    people: { own: 'appointment_own', patient: 'appointmentfor', helper: 'with' },
    more: 'location',
  },
};
