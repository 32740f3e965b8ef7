import { buildConstants } from '@/config/buildConstants';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { sameId, sameName } from '../basics/same';
import type { CaregiverLists, CaregiverRecord } from './records';

export type CareTeam = Partial<CaregiverLists> | undefined;

/** Finds the caregiver with this account, even if they haven't accepted the invitation. */
export const findCaregiver = (team: CareTeam, accountId: unknown): CaregiverRecord | undefined =>
  accountId ? team?.caregivers?.find((member) => sameId(member.caregiver_user_id, accountId)) : undefined;

/**
 * Finds the person with this account, who shares their journal with the user or has offered to, even if
 * the user has declined. Returns undefined for the user's own account.
 */
export const findDependent = (team: CareTeam, accountId: unknown): CaregiverRecord | undefined =>
  accountId ? team?.dependents?.find((member) => sameId(member.user_id, accountId)) : undefined;

// ---------------------------------------------------------------- how far an invitation has got

/** The values of `accepted`. */
export const inviteStates = { pending: 0, declined: 1, approved: 2 } as const;
export type InviteState = keyof typeof inviteStates;

/** Returns the state of an invitation. A missing or unknown value of `accepted` counts as pending. */
export function inviteState({ accepted }: Pick<CaregiverRecord, 'accepted'>): InviteState {
  if (Number(accepted) === inviteStates.approved) return 'approved';
  return Number(accepted) === inviteStates.declined ? 'declined' : 'pending';
}

export const approvedMembers = (members: readonly CaregiverRecord[]): CaregiverRecord[] =>
  members.filter((member) => inviteState(member) === 'approved');

/** Returns how many invitations wait for an answer. */
export const countPending = (members: readonly CaregiverRecord[]): number =>
  members.filter((member) => inviteState(member) === 'pending').length;

const groupTitles = {
  pending: 'careteam_requests',
  approved: 'careteam_approved',
  declined: 'careteam_declined',
} as const satisfies Record<InviteState, TextKey>;

interface MemberGroup {
  state: InviteState;
  /** The heading above the group. */
  title: TextKey;
  members: CaregiverRecord[];
}

/**
 * Groups members for a list: pending ones first, with the newest on top, then approved and declined
 * ones. Leaves out empty groups.
 */
export const groupMembers = (members: readonly CaregiverRecord[]): MemberGroup[] =>
  (['pending', 'approved', 'declined'] as const).flatMap((state) => {
    const group = members.filter((member) => inviteState(member) === state);
    if (state === 'pending') group.reverse();
    return group.length > 0 ? [{ state, title: groupTitles[state], members: group }] : [];
  });

// ---------------------------------------------------------------- what a member is called

export const caregiverTypes = ['caregiver', 'doctor', 'family', 'other'] as const;
export type CaregiverType = (typeof caregiverTypes)[number];

/**
 * Returns the name that the user has given to a caregiver, or else the caregiver's user name or e-mail
 * address. An address that the app has made up is shown as "Somebody".
 */
export const caregiverName = ({ fullname, user, email }: CaregiverRecord): string =>
  fullname || user || (isPlaceholderEmail(email) ? translations.somebody : email) || '';

export const dependentName = ({ user, email }: CaregiverRecord): string => user || email || '';

/**
 * Returns the text below a caregiver's name: "Doctor" or, until they have accepted, "Doctor: waiting for
 * an answer" or "Declined".
 */
export function caregiverLabel(caregiver: CaregiverRecord): string {
  const type = caregiverTypes.find((knownType) => knownType === caregiver.type);
  const name = type ? translations[type] : (caregiver.type ?? '');
  const state = inviteState(caregiver);
  if (state === 'declined') return translations.RequestDeclined;
  if (state === 'approved') return name;
  return fill(translations.pending_type_approval, { type: name || translations.caregiver });
}

/**
 * Returns the text below the name of a person who wants to share their journal; empty once the user has
 * answered.
 */
export const dependentLabel = (dependent: CaregiverRecord): string =>
  inviteState(dependent) === 'pending' ? translations.pending_your_approval : '';

const phoneFields = { mphone: 'mobile_space', ephone: 'emergency', ophone: 'office_space' } as const;
export type PhoneField = keyof typeof phoneFields;

/** Returns the phone numbers that a member has, each with the text key of its label. */
export const phoneNumbersOf = (
  member: CaregiverRecord,
): { field: PhoneField; name: TextKey; number: string }[] =>
  (Object.keys(phoneFields) as PhoneField[])
    .map((field) => ({ field, name: phoneFields[field], number: String(member[field] ?? '').trim() }))
    .filter(({ number }) => number !== '');

/**
 * True if the member has an account. Only then can they be invited and see anything. Of others, the user has
 * only typed a name.
 */
export const hasAccount = ({ user }: Pick<CaregiverRecord, 'user'>): boolean => Boolean(user);

/** True if the app has made up the address, for a contact without one. */
export const isPlaceholderEmail = (email: unknown): boolean =>
  /^noreply\d*@/i.test(String(email ?? '').trim());

const maxPlaceholders = 13;

/**
 * Creates an address for a contact without one, such as "noreply0@…". If all 13 are in use, returns the
 * first again.
 */
export function createPlaceholderEmail(team: readonly CaregiverRecord[]): string {
  const emails = Array.from(
    { length: maxPlaceholders },
    (_, index) => `noreply${index}@${buildConstants.PLACEHOLDER_MAIL_DOMAIN}`,
  );
  return emails.find((email) => !team.some((member) => sameName(member.email, email))) ?? emails[0];
}

// ---------------------------------------------------------------- who may see what

/** The fields that allow a caregiver to see each part of a journal. One of them is enough. */
const switchesOfPart = {
  /** Logs and reminders. */
  reports: ['allow_adherence'],
  /** Care plans with all items, conditions, saved medication, appointments. */
  carePlans: ['allow_view'],
  planNames: ['allow_adherence', 'allow_view'],
} as const satisfies Record<string, readonly (keyof CaregiverRecord)[]>;
export type SharedPart = keyof typeof switchesOfPart;

/**
 * True if the caregiver has accepted the invitation, and may see this part. Works for the records of
 * both sides.
 */
export const canSeePart = (relation: CaregiverRecord, part: SharedPart): boolean =>
  inviteState(relation) === 'approved' && switchesOfPart[part].some((name) => Number(relation[name]) === 1);

/**
 * Describes what the caregiver can see, or will see after accepting: "care plans and reports" or
 * "nothing".
 */
export function describeSharing(relation: CaregiverRecord): string {
  const accepted = { ...relation, accepted: inviteStates.approved };
  const sharesPlans = canSeePart(accepted, 'carePlans');
  if (canSeePart(accepted, 'reports'))
    return sharesPlans ? translations.shared_all : translations.shared_reports;
  return sharesPlans ? translations.shared_plans : translations.shared_nothing;
}

/** A person can be nudged once in this time, in milliseconds, from all phones together. */
export const nudgeInterval = 24 * 60 * 60_000;

/** The service's reasons why somebody can't be added to the care team. */
export const inviteProblems = [
  /** Nobody has this name or address. */
  'unknown',
  /** The address isn't verified, so the user name is needed. */
  'unproven',
  /** Several users have this name, so the address is needed. */
  'several',
  'oneself',
  /** Already in the care team. */
  'known',
  /** The member to be changed was deleted meanwhile. */
  'gone',
] as const;
export type InviteProblem = (typeof inviteProblems)[number];
