import { sameId, sameName } from '@/domain/basics/same';
import {
  inviteState,
  inviteStates,
  isPlaceholderEmail,
  nudgeInterval,
  type InviteProblem,
} from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import type { Account, Row } from '../account';
import { careRelationsOf, getSharingOwner } from '../careTeam';
import { readNumberText } from '../fields';
import { looksSame, maxInputLength } from '../personNames';
import { withoutUndefined, Refusal, type Write } from './types';

const createAnswer = (isDone: boolean, message: string, more: Row = {}) => ({
  success: isDone,
  status: isDone,
  message,
  ...more,
});
const succeed = (message = '') => createAnswer(true, message);

const problemTexts: Record<InviteProblem, string> = {
  unknown: 'The specified user does not exist',
  unproven: 'This email address is not confirmed yet. Please enter the username.',
  several: 'Several people have this username. Please enter the email address.',
  oneself: 'This is you',
  known: 'This person is in your care team already',
  gone: 'This person is no longer in your care team',
};
const refuse = (reason: InviteProblem) => createAnswer(false, problemTexts[reason], { reason });

// ---------------------------------------------------------------- writes of the journal's owner

/**
 * Finds the account that a user name or an email address belongs to, or returns why nobody can be
 * invited by it. Addresses count only if they are proven, as anybody can sign up with any address.
 */
function findInvitedAccount(account: Account, typed: string): Account | InviteProblem {
  const isAddress = typed.includes('@');
  const found = account.tools
    .accounts()
    .filter(({ data: { person } }) =>
      isAddress ? sameName(person.email, typed) : looksSame(person.name, typed),
    );
  if (found.length !== 1) return found.length > 1 ? 'several' : 'unknown';
  if (found[0] === account) return 'oneself';
  return isAddress && !found[0].data.person.isEmailProven ? 'unproven' : found[0];
}

/**
 * Returns the user id of the invited person, 0 for a contact without an account, or the reason why they
 * can't be invited. `known` is the member of the care team that the request changes, if any.
 */
function findInvitedId(account: Account, typed: string, known?: CaregiverRecord): number | InviteProblem {
  if (!typed || isPlaceholderEmail(typed)) return 0;
  const former = account.tools.accounts().find(({ userId }) => known && sameId(userId, known.user_id));
  const isSame = former && (looksSame(former.data.person.name, typed) || sameName(known?.email, typed));
  const found = isSame ? former : findInvitedAccount(account, typed);
  if (typeof found === 'string') return found;
  const isInTeam = account
    .rows<CaregiverRecord>('caregivers')
    .some((row) => row.id !== known?.id && sameId(row.user_id, found.userId));
  return isInTeam ? 'known' : found.userId;
}

const contactFields = ['fullname', 'specialty', 'ephone', 'mphone', 'ophone', 'address'];

/** Reads the contact's fields from a request. Missing ones are left out, so that a change keeps them. */
function readContact(body: Row): Row {
  const readField = (name: string) => (body[name] == null ? undefined : readNumberText(body, name));
  /** Returns 1 or 0, or undefined if the field is missing. */
  const readFlag = (name: string) =>
    body[name] == null ? undefined : Number(['1', 'true'].includes(String(body[name])));
  return withoutUndefined({
    ...Object.fromEntries(contactFields.map((name) => [name, readField(name)])),
    type: readField('caregiver_type'),
    avatar: body.avatar == null ? undefined : Number(body.avatar) || 0,
    allow_view: readFlag('allow_view'),
    allow_adherence: readFlag('allow_adherence'),
  });
}

const emptyContact = {
  ...Object.fromEntries(contactFields.map((name) => [name, ''])),
  type: 'caregiver',
  avatar: 0,
  user: '',
  allow_view: 0,
  allow_adherence: 0,
};

/**
 * Moves the caregiver's plans for this owner to a new invitation. Plans refer to the owner by the
 * invitation's id, and that changes if somebody is removed and invited again.
 */
function relinkPlans(owner: Account, caregiverId: number, invitationId: number): void {
  const former = owner
    .storedRows<CaregiverRecord>('caregivers')
    .filter(({ row }) => sameId(row.user_id, caregiverId));
  const caregiver = owner.tools.accounts().find(({ userId }) => sameId(userId, caregiverId));
  for (const plan of caregiver?.rows('plans') ?? []) {
    if (former.some(({ key }) => sameId(key, plan.dependent_id))) {
      caregiver!.put('plans', plan.id, { ...plan, dependent_id: invitationId });
    }
  }
}

/**
 * Adds a person to the care team, or changes the one with `caregiver_id`. Without any changes, it
 * repeats an invitation that wasn't accepted. Answers with a reason if the person can't be invited.
 */
const saveCaregiver: Write = (account, body) => {
  const knownId = readNumberText(body, 'caregiver_id');
  const known = knownId ? account.get<CaregiverRecord>('caregivers', knownId) : undefined;
  if (knownId && !known) return refuse('gone');
  const typed = readNumberText(body, 'username') || readNumberText(body, 'email');
  const nameOrEmail = typed.slice(0, maxInputLength).trim();
  const isInvitation = nameOrEmail !== '' || !known;
  const user_id = isInvitation ? findInvitedId(account, nameOrEmail, known) : known.user_id;
  if (typeof user_id === 'string') return refuse(user_id);

  const isContact = user_id === 0;
  const changes = readContact(body);
  // Changing a permission doesn't repeat a declined invitation, as the owner may not know yet that it was
  // declined.
  const isOnlyChanged = !isInvitation && Object.keys(changes).length > 0;
  const isSame = known && sameId(known.user_id, user_id);
  const keepsAnswer = isSame && (isOnlyChanged || inviteState(known) === 'approved');
  const accepted = keepsAnswer ? known.accepted : inviteStates.pending;
  const id = known?.id ?? account.newId();
  account.put('caregivers', id, {
    ...emptyContact,
    ...known,
    ...changes,
    ...(isInvitation && { email: nameOrEmail }),
    ...(isContact && { user: '', allow_view: 0, allow_adherence: 0 }),
    id,
    user_id,
    // Contacts need an id, too, as appointments refer to it.
    caregiver_user_id: user_id || id,
    accepted: isContact ? inviteStates.approved : accepted,
  });
  if (!known && !isContact) relinkPlans(account, user_id, id);
  return createAnswer(true, '', { id });
};

// ---------------------------------------------------------------- writes of the caregiver

/** Finds an invitation that the caregiver has received, whether or not it was answered. */
const findInvitation = (caregiver: Account, id: unknown) =>
  careRelationsOf(caregiver).find(({ row }) => sameId(row.id, id));

/**
 * Creates the handler by which the caregiver accepts or declines an invitation. If the invitation was
 * taken back, accepting is refused, and declining does nothing.
 */
const createInvitationAnswer =
  (state: 'approved' | 'declined'): Write =>
  (account, { request_id }) => {
    const invitation = findInvitation(account, request_id);
    if (!invitation && state === 'declined') return succeed();
    if (!invitation) throw new Refusal(410, 'This request was taken back');
    const { owner, row } = invitation;
    owner.put('caregivers', row.id, { ...row, accepted: inviteStates[state] });
    account.bumpVersion();
    return succeed();
  };

/**
 * Removes a caregiver. Either side can do that, and it holds for both. Does nothing if it is done already.
 */
const removeCaregiver: Write = (account, { caregiver_id }) => {
  if (account.get('caregivers', caregiver_id)) account.remove('caregivers', caregiver_id);
  else {
    findInvitation(account, caregiver_id)?.owner.remove('caregivers', caregiver_id);
    account.bumpVersion();
  }
  return succeed();
};

/**
 * Removes a user whose account is being deleted from all care teams. Their entries there are erased, not
 * marked as deleted, so that nothing tells who it was.
 */
export function leaveCareTeams(account: Account): void {
  for (const owner of account.tools.accounts()) {
    owner.erase('caregivers', ({ user_id }) => sameId(user_id, account.userId));
  }
}

/**
 * Notes that a caregiver has nudged a person to log. A second nudge within 24 hours is refused. A live
 * service would also notify the person's phone.
 */
const nudge: Write = (account, { dependent }) => {
  const { userId } = getSharingOwner(account, dependent);
  const now = account.tools.now();
  const next = Date.parse(account.data.nudgedOn?.[userId] ?? '') + nudgeInterval;
  if (now.getTime() < next) {
    return createAnswer(false, 'One nudge a day is enough', { next_nudge: new Date(next).toISOString() });
  }
  account.data.nudgedOn = { ...account.data.nudgedOn, [userId]: now.toISOString() };
  account.bumpVersion();
  return succeed();
};

export const careTeamWrites: Record<string, Write> = {
  [careTeamPaths.save]: saveCaregiver,
  [careTeamPaths.remove]: removeCaregiver,
  [careTeamPaths.accept]: createInvitationAnswer('approved'),
  [careTeamPaths.decline]: createInvitationAnswer('declined'),
  'api/caregivers/nudge_user': nudge,
  'api/caregivers/force_sync_dependent': (account, { dependent_id }) => {
    getSharingOwner(account, dependent_id);
    return succeed();
  },
};
