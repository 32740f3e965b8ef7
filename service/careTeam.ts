import { dayAndEvening, dayOf } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { currentStreak } from '@/domain/basics/streaks';
import { isCallForHelp } from '@/domain/logs/callsForHelp';
import { hasUserEntries } from '@/domain/logs/logIndex';
import { createReadingOwnerFix } from '@/domain/logs/createPersonLogs';
import { personsOf } from '@/domain/plans/persons';
import { inviteState, maySee, type InviteState, type SharedPart } from '@/domain/records/careTeam';
import type { CaregiverLists, CaregiverRecord, LogEntry, PlanOfSomebody } from '@/domain/records/records';
import type { Account } from './account';
import { Refusal, timeNow } from './writes/types';

/** Who looks after whom: one record for both, kept with whoever shares. The other side's list is read from it. */
interface Relation {
  owner: Account;
  row: CaregiverRecord;
}

/** Those who have asked the account to look after them, whatever it answered. */
export const relationsOf = (helper: Account): Relation[] =>
  helper.tools.accounts().flatMap((owner) =>
    owner
      .rows<CaregiverRecord>('caregivers')
      .filter((row) => owner !== helper && sameId(row.user_id, helper.userId))
      .map((row) => ({ owner, row })),
  );

/** Any other address than ours would tell a stranger's host who looks. */
const pictureOf = ({ data }: Account): number =>
  /^\d+$/.test(String(data.person.img)) ? Number(data.person.img) : 0;

/** What they have logged for themselves: whoever looks after somebody may forget their own. */
function logsOfOwn(owner: Account): LogEntry[] {
  const whose = personsOf(owner.kept<PlanOfSomebody>('plans').map(({ row }) => row));
  return owner
    .rows<LogEntry>('logs')
    .map(createReadingOwnerFix(whose))
    .filter((log) => whose(log.stack_id) === '' && hasUserEntries(log));
}

/**
 * By their own clocks: where they are, a new day may have begun. Nobody cheers them on a day on which they feel like hurting
 * themselves.
 */
function streakOf(owner: Account): number {
  const time = timeNow(owner);
  const logs = logsOfOwn(owner);
  const present = dayAndEvening(time);
  if (logs.some((log) => present.includes(dayOf(log.date_time)) && isCallForHelp(log))) return 0;
  const days = [...new Set(logs.map(({ date_time }) => dayOf(date_time)))].sort().reverse();
  return currentStreak(days, dayOf(time)).value;
}

/** What a caregiver is told. All else in the record is the owner's own: phones, address, notes. */
function toldTo(helper: Account, { owner, row }: Relation): CaregiverRecord {
  const { person, lastSent = '' } = owner.data;
  const { id, accepted, allow_view, allow_adherence } = row;
  const told = { id, accepted, allow_view, allow_adherence, user: person.name, img: pictureOf(owner) };
  // Both tell of what was logged.
  const maySeeLogs = maySee(row, 'reports');
  return {
    ...told,
    user_id: owner.userId,
    caregiver_user_id: helper.userId,
    streaks: { curr_streak_count: maySeeLogs ? streakOf(owner) : 0 },
    last_synced: maySeeLogs ? lastSent : '',
    // Their appointments go by their clocks, too.
    ...((maySeeLogs || maySee(row, 'carePlans')) && { time_zone: person.timeZone }),
    ...(maySeeLogs && { arrived_on: person.arrivedOn }),
    ...(inviteState(row) === 'approved' && { metric_unit: person.metricUnit }),
  };
}

function caregiversOf(owner: Account): CaregiverRecord[] {
  const accounts = owner.tools.accounts();
  return owner.rows<CaregiverRecord>('caregivers').map((row) => {
    const helper = accounts.find(({ userId }) => sameId(userId, row.user_id));
    return helper ? { ...row, user: helper.data.person.name, img: pictureOf(helper) } : row;
  });
}

export const careTeamOf = (account: Account): CaregiverLists => ({
  caregivers: caregiversOf(account),
  dependents: relationsOf(account).map((relation) => toldTo(account, relation)),
});

/** The account whose part may be read by the one who asks. Nothing else lets one person read another's journal. */
export function sharedWith(helper: Account, ownerId: unknown, part?: SharedPart): Account {
  const isOpen = ({ owner, row }: Relation) =>
    sameId(owner.userId, ownerId) && (part ? maySee(row, part) : inviteState(row) === 'approved');
  const relation = relationsOf(helper).find(isOpen);
  if (!relation) throw new Refusal(403, 'This person does not share this with you');
  return relation.owner;
}

/** Whether somebody who sees one part of it may see this one, too. */
export const alsoSees = (helper: Account, owner: Account, part: SharedPart): boolean =>
  relationsOf(helper).some((relation) => relation.owner === owner && maySee(relation.row, part));

const looksAfter = (helper: Account, owner: Account, states: readonly InviteState[]): boolean =>
  relationsOf(helper).some(
    (relation) => relation.owner === owner && states.includes(inviteState(relation.row)),
  );

/** Whoever asks somebody to look after them shows who they are; the other one does with their yes. */
export const seesPictureOf = (viewer: Account, person: Account): boolean =>
  viewer === person ||
  looksAfter(viewer, person, ['pending', 'approved']) ||
  looksAfter(person, viewer, ['approved']);
