import { buildConstants } from '@/config/buildConstants';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { sameId, sameName } from '../basics/same';
import type { CaregiverLists, CaregiverRecord } from './records';

export type CareTeam = Partial<CaregiverLists> | undefined;

/** The member of the care team that a record names. */
export const caregiverOf = (team: CareTeam, id: unknown): CaregiverRecord | undefined =>
  id ? team?.caregivers?.find((one) => sameId(one.caregiver_user_id, id)) : undefined;

/** The person cared for whom a record is for; nobody for the person's own. */
export const dependentOf = (team: CareTeam, id: unknown): CaregiverRecord | undefined =>
  id ? team?.dependents?.find((one) => sameId(one.user_id, id)) : undefined;

// ---------------------------------------------------------------- how far an invitation has got

/** As `accepted` says it. */
export const inviteStates = { pending: 0, declined: 1, approved: 2 } as const;
export type InviteState = keyof typeof inviteStates;

/** Only a clear yes is one. */
export function inviteState({ accepted }: Pick<CaregiverRecord, 'accepted'>): InviteState {
  if (Number(accepted) === inviteStates.approved) return 'approved';
  return Number(accepted) === inviteStates.declined ? 'declined' : 'pending';
}

export const approvedIn = (members: readonly CaregiverRecord[]): CaregiverRecord[] =>
  members.filter((one) => inviteState(one) === 'approved');

/** How many wait for an answer. */
export const countPending = (members: readonly CaregiverRecord[]): number =>
  members.filter((one) => inviteState(one) === 'pending').length;

const groupTitles = {
  pending: 'careteam_requests',
  approved: 'careteam_approved',
  declined: 'careteam_declined',
} as const satisfies Record<InviteState, TextKey>;

interface MemberGroup {
  state: InviteState;
  /** Shown above the people whom one looks after. */
  title: TextKey;
  members: CaregiverRecord[];
}

/** A list as it is shown: first who waits for an answer, the newest on top. */
export const groupedMembers = (members: readonly CaregiverRecord[]): MemberGroup[] =>
  (['pending', 'approved', 'declined'] as const).flatMap((state) => {
    const group = members.filter((one) => inviteState(one) === state);
    if (state === 'pending') group.reverse();
    return group.length > 0 ? [{ state, title: groupTitles[state], members: group }] : [];
  });

// ---------------------------------------------------------------- what a member is called

export const caregiverTypes = ['caregiver', 'doctor', 'family', 'other'] as const;
export type CaregiverType = (typeof caregiverTypes)[number];

/** The person gave their caregivers names of their own. */
export const caregiverName = ({ fullname, user, email }: CaregiverRecord): string =>
  fullname || user || (isMadeUpEmail(email) ? translations.somebody : email) || '';

export const dependentName = ({ user, email }: CaregiverRecord): string => user || email || '';

/** What stands under a caregiver's name. */
export function caregiverLabel(caregiver: CaregiverRecord): string {
  const type = caregiverTypes.find((one) => one === caregiver.type);
  const name = type ? translations[type] : (caregiver.type ?? '');
  const state = inviteState(caregiver);
  if (state === 'declined') return translations.RequestDeclined;
  if (state === 'approved') return name;
  return fill(translations.pending_type_approval, { type: name || translations.caregiver });
}

/** What stands under the name of somebody who asks to be looked after. */
export const dependentLabel = (dependent: CaregiverRecord): string =>
  inviteState(dependent) === 'pending' ? translations.pending_your_approval : '';

const phoneFields = { mphone: 'mobile_space', ephone: 'emergency', ophone: 'office_space' } as const;
export type PhoneField = keyof typeof phoneFields;

/** The numbers by which somebody can be called, each with the key of its name. */
export const phonesOf = (member: CaregiverRecord): { field: PhoneField; name: TextKey; number: string }[] =>
  (Object.keys(phoneFields) as PhoneField[])
    .map((field) => ({ field, name: phoneFields[field], number: String(member[field] ?? '').trim() }))
    .filter(({ number }) => number !== '');

/** Only somebody with an account can be asked, and shown something. Of others the person has typed the name. */
export const hasAccount = ({ user }: Pick<CaregiverRecord, 'user'>): boolean => Boolean(user);

/** An address that was made up for a contact without one. It belongs to nobody. */
export const isMadeUpEmail = (email: unknown): boolean => /^noreply\d*@/i.test(String(email ?? '').trim());

const mostMadeUp = 13;

/** One that nobody in the team has yet. When all are taken, the first has to do. */
export function madeUpEmail(team: readonly CaregiverRecord[]): string {
  const emails = Array.from(
    { length: mostMadeUp },
    (_, place) => `noreply${place}@${buildConstants.PLACEHOLDER_MAIL_DOMAIN}`,
  );
  return emails.find((email) => !team.some((one) => sameName(one.email, email))) ?? emails[0];
}

// ---------------------------------------------------------------- who may see what

/** The switches that open each part of somebody's records to a caregiver. Of several, one is enough. */
const openedBy = {
  /** What was logged, and what reminds of it. */
  reports: ['allow_adherence'],
  /** Care plans with all that is in them, conditions, saved medication, appointments. */
  carePlans: ['allow_view'],
  planNames: ['allow_adherence', 'allow_view'],
} as const satisfies Record<string, readonly (keyof CaregiverRecord)[]>;
export type SharedPart = keyof typeof openedBy;

/** Whether a caregiver may see this part. The record is the same on both sides. */
export const maySee = (relation: CaregiverRecord, part: SharedPart): boolean =>
  inviteState(relation) === 'approved' && openedBy[part].some((name) => Number(relation[name]) === 1);

/** What the switches open, or will once the invitation is accepted: "care plans and reports". */
export function sharedWords(relation: CaregiverRecord): string {
  const accepted = { ...relation, accepted: inviteStates.approved };
  const sharesPlans = maySee(accepted, 'carePlans');
  if (maySee(accepted, 'reports')) return sharesPlans ? translations.shared_all : translations.shared_reports;
  return sharesPlans ? translations.shared_plans : translations.shared_nothing;
}

/** Somebody is nudged once in so many milliseconds, from whichever phone. */
export const nudgePause = 24 * 60 * 60_000;

/** Why somebody can't be added, as the service says it. */
export const inviteProblems = [
  /** Nobody has this name or address. */
  'unknown',
  /** Whoever has the address hasn't proven that it is theirs: their user name is needed. */
  'unproven',
  /** Several have the name: the address is needed. */
  'several',
  'oneself',
  /** In the team already. */
  'known',
  /** The one to be changed was removed meanwhile. */
  'gone',
] as const;
export type InviteProblem = (typeof inviteProblems)[number];
