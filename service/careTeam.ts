import { possibleDays, dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { currentStreak } from '@/domain/basics/streaks';
import { isCallForHelp } from '@/domain/logs/callsForHelp';
import { hasActualEntries } from '@/domain/logs/logIndex';
import { createReadingOwnerFix } from '@/domain/logs/createPersonLogs';
import { createPersonLookup } from '@/domain/plans/persons';
import { inviteState, canSeePart, type InviteState, type SharedPart } from '@/domain/records/careTeam';
import type { CaregiverLists, CaregiverRecord, LogEntry, PlanOfSomebody } from '@/domain/records/records';
import type { Account } from './account';
import { Refusal, timeNow } from './writes/types';

/**
 * An invitation or its result: `row` is stored in the owner's account, and the caregiver's list is built from
 * it.
 */
interface CareRelation {
  owner: Account;
  row: CaregiverRecord;
}

/** Returns all invitations that the caregiver got, whatever they answered. */
export const careRelationsOf = (caregiver: Account): CareRelation[] =>
  caregiver.tools.accounts().flatMap((owner) =>
    owner
      .rows<CaregiverRecord>('caregivers')
      .filter((row) => owner !== caregiver && sameId(row.user_id, caregiver.userId))
      .map((row) => ({ owner, row })),
  );

/**
 * Returns the number of the person's avatar, or 0 if they have none. Text could be the address of
 * another server, which would learn who looks at it.
 */
const avatarOf = ({ data }: Account): number =>
  /^\d+$/.test(String(data.person.img)) ? Number(data.person.img) : 0;

/**
 * Returns the owner's logs about themselves. Leaves out those about people they look after, and empty
 * ones.
 */
function findOwnLogs(owner: Account): LogEntry[] {
  const personOf = createPersonLookup(owner.storedRows<PlanOfSomebody>('plans').map(({ row }) => row));
  return owner
    .rows<LogEntry>('logs')
    .map(createReadingOwnerFix(personOf))
    .filter((log) => personOf(log.stack_id) === '' && hasActualEntries(log));
}

/**
 * Returns on how many days in a row the owner has logged, by their time zone. Returns 0 on a day on which
 * they wrote of hurting themselves: nobody should cheer then.
 */
function streakOf(owner: Account): number {
  const time = timeNow(owner);
  const logs = findOwnLogs(owner);
  const today = possibleDays(time);
  if (logs.some((log) => today.includes(dayOf(log.date_time)) && isCallForHelp(log))) return 0;
  const days = [...new Set(logs.map(({ date_time }) => dayOf(date_time)))].sort().reverse();
  return currentStreak(days, dayOf(time)).value;
}

/**
 * Returns what a caregiver's phone gets to know of somebody who has invited them. The streak and the
 * last sync are only for caregivers who may see the logs, as they tell when something was logged.
 */
function describeDependent(caregiver: Account, { owner, row }: CareRelation): CaregiverRecord {
  const { person, lastSent = '' } = owner.data;
  const { id, accepted, allow_view, allow_adherence } = row;
  const basics = { id, accepted, allow_view, allow_adherence, user: person.name, img: avatarOf(owner) };
  const maySeeLogs = canSeePart(row, 'reports');
  return {
    ...basics,
    user_id: owner.userId,
    caregiver_user_id: caregiver.userId,
    streaks: { curr_streak_count: maySeeLogs ? streakOf(owner) : 0 },
    last_synced: maySeeLogs ? lastSent : '',
    // The caregiver's phone needs the time zone for appointments, too.
    ...((maySeeLogs || canSeePart(row, 'carePlans')) && { time_zone: person.timeZone }),
    ...(maySeeLogs && { arrived_on: person.arrivedOn }),
    ...(inviteState(row) === 'approved' && { metric_unit: person.metricUnit }),
  };
}

/**
 * Returns everybody whom the owner has invited as a caregiver, whatever they answered, with their
 * current names and avatars.
 */
function caregiversOf(owner: Account): CaregiverRecord[] {
  const accounts = owner.tools.accounts();
  return owner.rows<CaregiverRecord>('caregivers').map((row) => {
    const caregiver = accounts.find(({ userId }) => sameId(userId, row.user_id));
    return caregiver ? { ...row, user: caregiver.data.person.name, img: avatarOf(caregiver) } : row;
  });
}

/**
 * Returns the account's caregivers, and the people who have invited its user as theirs. Both lists
 * include unanswered and declined invitations.
 */
export const careTeamOf = (account: Account): CaregiverLists => ({
  caregivers: caregiversOf(account),
  dependents: careRelationsOf(account).map((relation) => describeDependent(account, relation)),
});

/**
 * Returns the owner's account if they share this part of their journal with the caregiver, and else
 * throws. Without `part`, any accepted invitation is enough. Every read of another person's records has
 * to go through here.
 */
export function getSharingOwner(caregiver: Account, ownerId: unknown, part?: SharedPart): Account {
  const isShared = ({ owner, row }: CareRelation) =>
    sameId(owner.userId, ownerId) && (part ? canSeePart(row, part) : inviteState(row) === 'approved');
  const relation = careRelationsOf(caregiver).find(isShared);
  if (!relation) throw new Refusal(403, 'This person does not share this with you');
  return relation.owner;
}

/** True if the owner shares this part of their journal with the caregiver. */
export const canSee = (caregiver: Account, owner: Account, part: SharedPart): boolean =>
  careRelationsOf(caregiver).some((relation) => relation.owner === owner && canSeePart(relation.row, part));

/** True if the owner has invited the caregiver and the invitation is in one of these states. */
const hasRelation = (caregiver: Account, owner: Account, states: readonly InviteState[]): boolean =>
  careRelationsOf(caregiver).some(
    (relation) => relation.owner === owner && states.includes(inviteState(relation.row)),
  );

/**
 * True if the viewer may see the person's profile picture. Users see their own. Inviting a caregiver
 * shows them yours, unless they decline. They show theirs only by accepting.
 */
export const canSeePicture = (viewer: Account, person: Account): boolean =>
  viewer === person ||
  hasRelation(viewer, person, ['pending', 'approved']) ||
  hasRelation(person, viewer, ['approved']);
