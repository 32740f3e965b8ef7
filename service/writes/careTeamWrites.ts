import { sameId, sameName } from '@/domain/basics/same';
import {
  inviteState,
  inviteStates,
  isMadeUpEmail,
  nudgePause,
  type InviteProblem,
} from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import type { Account, Row } from '../account';
import { relationsOf, sharedWith } from '../careTeam';
import { numberTextIn } from '../fields';
import { looksLike, mostRead } from '../personNames';
import { defined, Refusal, type Write } from './types';

const answer = (isDone: boolean, message: string, more: Row = {}) => ({
  success: isDone,
  status: isDone,
  message,
  ...more,
});
const done = (message = '') => answer(true, message);

const problems: Record<InviteProblem, string> = {
  unknown: 'The specified user does not exist',
  unproven: 'This email address is not confirmed yet. Please enter the username.',
  several: 'Several people have this username. Please enter the email address.',
  oneself: 'This is you',
  known: 'This person is in your care team already',
  gone: 'This person is no longer in your care team',
};
const problem = (reason: InviteProblem) => answer(false, problems[reason], { reason });

// ---------------------------------------------------------------- whoever shares

/** Whom a user name or an address means. Anybody can type an address at a sign-up: it counts once it is proven. */
function accountNamed(account: Account, named: string): Account | InviteProblem {
  const isAddress = named.includes('@');
  const found = account.tools
    .accounts()
    .filter(({ data: { person } }) =>
      isAddress ? sameName(person.email, named) : looksLike(person.name, named),
    );
  if (found.length !== 1) return found.length > 1 ? 'several' : 'unknown';
  if (found[0] === account) return 'oneself';
  return isAddress && !found[0].data.person.isEmailProven ? 'unproven' : found[0];
}

/** The other account's number, or 0 for a contact without one. */
function invited(account: Account, named: string, known?: CaregiverRecord): number | InviteProblem {
  if (!named || isMadeUpEmail(named)) return 0;
  const former = account.tools.accounts().find(({ userId }) => known && sameId(userId, known.user_id));
  const isSame = former && (looksLike(former.data.person.name, named) || sameName(known?.email, named));
  const found = isSame ? former : accountNamed(account, named);
  if (typeof found === 'string') return found;
  const isInTeam = account
    .rows<CaregiverRecord>('caregivers')
    .some((one) => one.id !== known?.id && sameId(one.user_id, found.userId));
  return isInTeam ? 'known' : found.userId;
}

const contactFields = ['fullname', 'specialty', 'ephone', 'mphone', 'ophone', 'address'];

/** What the request says; a change leaves the rest as it is. */
function saidIn(body: Row): Row {
  const text = (name: string) => (body[name] == null ? undefined : numberTextIn(body, name));
  const flag = (name: string) =>
    body[name] == null ? undefined : Number(['1', 'true'].includes(String(body[name])));
  return defined({
    ...Object.fromEntries(contactFields.map((name) => [name, text(name)])),
    type: text('caregiver_type'),
    avatar: body.avatar == null ? undefined : Number(body.avatar) || 0,
    allow_view: flag('allow_view'),
    allow_adherence: flag('allow_adherence'),
  });
}

const blank = {
  ...Object.fromEntries(contactFields.map((name) => [name, ''])),
  type: 'caregiver',
  avatar: 0,
  user: '',
  allow_view: 0,
  allow_adherence: 0,
};

/** Whoever is asked anew after a removal still keeps care plans for this person: those name them by the request. */
function handOverPlans(owner: Account, helperId: number, request: number): void {
  const former = owner.kept<CaregiverRecord>('caregivers').filter(({ row }) => sameId(row.user_id, helperId));
  const helper = owner.tools.accounts().find(({ userId }) => sameId(userId, helperId));
  for (const plan of helper?.rows('plans') ?? []) {
    if (former.some(({ key }) => sameId(key, plan.dependent_id))) {
      helper!.put('plans', plan.id, { ...plan, dependent_id: request });
    }
  }
}

/** Adds somebody. With `caregiver_id` it changes that person; with nothing to change, it asks again who hasn't said yes. */
const saveCaregiver: Write = (account, body) => {
  const knownId = numberTextIn(body, 'caregiver_id');
  const known = knownId ? account.get<CaregiverRecord>('caregivers', knownId) : undefined;
  if (knownId && !known) return problem('gone');
  const typed = numberTextIn(body, 'username') || numberTextIn(body, 'email');
  const said = typed.slice(0, mostRead).trim();
  const isNamed = said !== '' || !known;
  const user_id = isNamed ? invited(account, said, known) : known.user_id;
  if (typeof user_id === 'string') return problem(user_id);

  const isContact = user_id === 0;
  const changes = saidIn(body);
  // Whoever turns a switch may not have heard yet that they said no.
  const isOnlyChanged = !isNamed && Object.keys(changes).length > 0;
  const isSame = known && sameId(known.user_id, user_id);
  const keepsAnswer = isSame && (isOnlyChanged || inviteState(known) === 'approved');
  const accepted = keepsAnswer ? known.accepted : inviteStates.pending;
  const id = known?.id ?? account.newId();
  account.put('caregivers', id, {
    ...blank,
    ...known,
    ...changes,
    ...(isNamed && { email: said }),
    ...(isContact && { user: '', allow_view: 0, allow_adherence: 0 }),
    id,
    user_id,
    // Appointments name a contact, too.
    caregiver_user_id: user_id || id,
    accepted: isContact ? inviteStates.approved : accepted,
  });
  if (!known && !isContact) handOverPlans(account, user_id, id);
  return answer(true, '', { id });
};

// ---------------------------------------------------------------- whoever is asked

const requestOf = (helper: Account, id: unknown) => relationsOf(helper).find(({ row }) => sameId(row.id, id));

const answerRequest =
  (state: 'approved' | 'declined'): Write =>
  (account, { request_id }) => {
    const request = requestOf(account, request_id);
    // Nobody needs to decline what is gone.
    if (!request && state === 'declined') return done();
    if (!request) throw new Refusal(410, 'This request was taken back');
    const { owner, row } = request;
    owner.put('caregivers', row.id, { ...row, accepted: inviteStates[state] });
    account.noteChange();
    return done();
  };

/** Either side ends it for both. Whoever is gone already stays so. */
const removeCaregiver: Write = (account, { caregiver_id }) => {
  if (account.get('caregivers', caregiver_id)) account.remove('caregivers', caregiver_id);
  else {
    requestOf(account, caregiver_id)?.owner.remove('caregivers', caregiver_id);
    account.noteChange();
  }
  return done();
};

/** Whoever deletes their account looks after nobody any more, and no file keeps who they were: not as somebody removed, either. */
export function leaveTeams(account: Account): void {
  for (const owner of account.tools.accounts()) {
    owner.forget('caregivers', ({ user_id }) => sameId(user_id, account.userId));
  }
}

const nudge: Write = (account, { dependent }) => {
  const { userId } = sharedWith(account, dependent);
  const now = account.tools.now();
  const next = Date.parse(account.data.nudgedOn?.[userId] ?? '') + nudgePause;
  if (now.getTime() < next) {
    return answer(false, 'One nudge a day is enough', { next_nudge: new Date(next).toISOString() });
  }
  account.data.nudgedOn = { ...account.data.nudgedOn, [userId]: now.toISOString() };
  account.noteChange();
  return done();
};

export const careTeamWrites: Record<string, Write> = {
  [careTeamPaths.save]: saveCaregiver,
  [careTeamPaths.remove]: removeCaregiver,
  [careTeamPaths.accept]: answerRequest('approved'),
  [careTeamPaths.decline]: answerRequest('declined'),
  // A live service tells the other phone.
  'api/caregivers/nudge_user': nudge,
  'api/caregivers/force_sync_dependent': (account, { dependent_id }) => {
    sharedWith(account, dependent_id);
    return done();
  },
};
