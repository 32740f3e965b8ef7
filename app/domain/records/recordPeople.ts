import translations, { fill } from '@/i18n/translations';
import { sameId, sameName } from '../basics/same';
import {
  approvedMembers,
  caregiverName,
  findCaregiver,
  dependentName,
  findDependent,
  type CareTeam,
} from './careTeam';
import type { CaregiverRecord, Id } from './records';

/** The person whom a health record is for. */
export interface Patient {
  patient_id?: Id;
  /** "Myself" for the user, in every language. */
  patient_name?: string;
}

/**
 * The person who comes along to an appointment, or who gave a dose. A person outside the care team only has a
 * name.
 */
export interface Helper {
  caregiver_id?: Id | '';
  caregiver_name?: string;
}

/** A person in a picker, and the fields that the record gets if they are chosen. */
export interface PersonOption<Fields> {
  name: string;
  fields: Fields;
  isChosen: boolean;
}

/**
 * True if the record is for the user: if its patient is called "Myself" or has the user's id, or if it
 * has no patient. Other names are ignored, as two persons may have the same one.
 */
export const isOwnRecord = ({ patient_id: id, patient_name: name }: Patient, userId: unknown): boolean =>
  /^my ?self$/i.test(name ?? '') || (id ? sameId(id, userId) : !name);

/**
 * Returns the patient's present name or, if they have left the care team, the name in the record, which
 * may be empty. Returns undefined for the user's own records.
 */
export function patientName(record: Patient, userId: unknown, team: CareTeam): string | undefined {
  if (isOwnRecord(record, userId)) return undefined;
  const member = findDependent(team, record.patient_id);
  return (member && dependentName(member)) || record.patient_name || '';
}

/** Returns the helper's present name, or the name in the record. Returns undefined if there is no helper. */
export function helperName({ caregiver_id, caregiver_name }: Helper, team: CareTeam): string | undefined {
  const member = findCaregiver(team, caregiver_id);
  return (member && caregiverName(member)) || caregiver_name || undefined;
}

/** Formats the people of a record: "for Karl · with Tom Brandt". The user isn't mentioned. */
export const peopleText = (patient?: string, helper?: string): string =>
  [
    patient && fill(translations.for_somebody, { name: patient }),
    helper && fill(translations.with_somebody, { name: helper }),
  ]
    .filter(Boolean)
    .join(' · ');

/**
 * Returns the persons whom a record can be for: the user, those who share their journal with them, and the
 * record's present patient.
 */
export function patientOptions(record: Patient, userId: Id, team: CareTeam): PersonOption<Patient>[] {
  const isOwn = isOwnRecord(record, userId);
  const members = approvedMembers(team?.dependents ?? []).map((member) => ({
    name: dependentName(member),
    fields: { patient_id: member.user_id, patient_name: member.user },
    isChosen: !isOwn && sameId(member.user_id, record.patient_id),
  }));
  const ownFields = { patient_id: userId, patient_name: 'Myself' };
  return [
    { name: translations.my_self, fields: ownFields, isChosen: isOwn },
    ...members,
    ...(isOwn || members.some(({ isChosen }) => isChosen)
      ? []
      : [formerMember(record, patientName(record, userId, team))]),
  ];
}

const noHelper: Helper = { caregiver_id: '', caregiver_name: '' };

/**
 * Returns the persons who can be chosen as the helper: nobody, the caregivers who have accepted, and the
 * record's present helper.
 */
export function helperOptions(
  record: Helper,
  team: CareTeam,
  noneText = translations.nobody,
): PersonOption<Helper>[] {
  const name = helperName(record, team);
  const approved = approvedMembers(team?.caregivers ?? []);
  const isNamedLikeHelper = (member: CaregiverRecord) =>
    Boolean(name) && [member.user, member.fullname].some((userName) => sameName(userName, name));
  // A caregiver who was deleted and added again, or who now has an account, has another id.
  const chosen = findCaregiver(team, record.caregiver_id) ?? approved.find(isNamedLikeHelper);
  const members = approved.map((member): PersonOption<Helper> => ({
    name: caregiverName(member),
    fields: {
      caregiver_id: member.caregiver_user_id ?? '',
      caregiver_name: member.user || member.fullname || '',
    },
    isChosen: member === chosen,
  }));
  return [
    { name: noneText, fields: noHelper, isChosen: !name },
    ...members,
    ...(!name || members.some(({ isChosen }) => isChosen) ? [] : [formerMember(record, name)]),
  ];
}

/** Returns the option for a chosen person who isn't in the care team, or not any more. */
const formerMember = <Fields extends Patient | Helper>(fields: Fields, name = ''): PersonOption<Fields> => ({
  name,
  fields,
  isChosen: true,
});
