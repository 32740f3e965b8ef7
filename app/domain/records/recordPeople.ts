import translations, { fill } from '@/i18n/translations';
import { sameId, sameName } from '../basics/same';
import {
  approvedIn,
  caregiverName,
  caregiverOf,
  dependentName,
  dependentOf,
  type CareTeam,
} from './careTeam';
import type { CaregiverRecord, Id } from './records';

/** Whom a health record is for, as it is stored. */
export interface Patient {
  patient_id?: Id;
  /** "Myself" for the person's own, in every language. */
  patient_name?: string;
}

/** Who goes along, or gave the dose. Somebody who isn't in the care team has a name only. */
export interface Helper {
  caregiver_id?: Id | '';
  caregiver_name?: string;
}

/** Somebody to choose, with what the record says then. */
export interface PersonOption<Fields> {
  name: string;
  fields: Fields;
  isChosen: boolean;
}

/** Two may have the same name: the number decides. A record that names nobody is the person's own. */
export const isOwnRecord = ({ patient_id: id, patient_name: name }: Patient, userId: unknown): boolean =>
  /^my ?self$/i.test(name ?? '') || (id ? sameId(id, userId) : !name);

/** "Karl": as he is called by now, or as the record says when he has left the care team. Nothing for one's own. */
export function patientName(record: Patient, userId: unknown, team: CareTeam): string | undefined {
  if (isOwnRecord(record, userId)) return undefined;
  const member = dependentOf(team, record.patient_id);
  return (member && dependentName(member)) || record.patient_name || '';
}

/** Nothing when the record names nobody. */
export function helperName({ caregiver_id, caregiver_name }: Helper, team: CareTeam): string | undefined {
  const member = caregiverOf(team, caregiver_id);
  return (member && caregiverName(member)) || caregiver_name || undefined;
}

/** "for Karl · with Tom Brandt"; nobody has to be told that their own is for themselves. */
export const peopleText = (patient?: string, helper?: string): string =>
  [
    patient && fill(translations.for_somebody, { name: patient }),
    helper && fill(translations.with_somebody, { name: helper }),
  ]
    .filter(Boolean)
    .join(' · ');

/** The person, those whom they look after, and whoever the record names. */
export function patientOptions(record: Patient, userId: Id, team: CareTeam): PersonOption<Patient>[] {
  const isOwn = isOwnRecord(record, userId);
  const members = approvedIn(team?.dependents ?? []).map((member) => ({
    name: dependentName(member),
    fields: { patient_id: member.user_id, patient_name: member.user },
    isChosen: !isOwn && sameId(member.user_id, record.patient_id),
  }));
  const own = { patient_id: userId, patient_name: 'Myself' };
  return [
    { name: translations.my_self, fields: own, isChosen: isOwn },
    ...members,
    ...(isOwn || members.some(({ isChosen }) => isChosen)
      ? []
      : [former(record, patientName(record, userId, team))]),
  ];
}

const nobody: Helper = { caregiver_id: '', caregiver_name: '' };

/** Nobody, the caregivers, and whoever the record names. */
export function helperOptions(
  record: Helper,
  team: CareTeam,
  none = translations.nobody,
): PersonOption<Helper>[] {
  const name = helperName(record, team);
  const approved = approvedIn(team?.caregivers ?? []);
  const isNamed = (member: CaregiverRecord) =>
    Boolean(name) && [member.user, member.fullname].some((one) => sameName(one, name));
  // Somebody who was removed and added anew, or has an account by now, has another number.
  const chosen = caregiverOf(team, record.caregiver_id) ?? approved.find(isNamed);
  const members = approved.map((member): PersonOption<Helper> => ({
    name: caregiverName(member),
    fields: {
      caregiver_id: member.caregiver_user_id ?? '',
      caregiver_name: member.user || member.fullname || '',
    },
    isChosen: member === chosen,
  }));
  return [
    { name: none, fields: nobody, isChosen: !name },
    ...members,
    ...(!name || members.some(({ isChosen }) => isChosen) ? [] : [former(record, name)]),
  ];
}

const former = <Fields extends Patient | Helper>(fields: Fields, name = ''): PersonOption<Fields> => ({
  name,
  fields,
  isChosen: true,
});
