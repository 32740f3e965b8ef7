import { dayText } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { caregiverName, dependentName, maySee, nudgePause } from '@/domain/records/careTeam';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import translations, { fill } from '@/i18n/translations';
import { whenText } from '@/i18n/when';
import { measured } from '@/services/analytics';
import { offlineWrite } from '@/services/offlineWrite';
import { asCaregiver } from '@/services/othersRecords';
import { formOf, requestHelpers } from '@/services/requestHelpers';
import { sendSoon } from '@/services/sendSoon';
import GlobalStore from './GlobalStore';
import type { MemberRequest } from './invitations';
import { isWaiting, waitingWrites } from './records';
import { readStored, writeStored } from './stored';

// ---------------------------------------------------------------- who belongs to the team

/** What is measured of each. */
const traces: Record<string, string> = {
  [careTeamPaths.save]: 'add_caregiver_add',
  [careTeamPaths.accept]: 'caregiver_accept',
  [careTeamPaths.decline]: 'caregiver_reject',
  [careTeamPaths.remove]: 'caregiver_remove',
};

/** Shows at once and is sent at once: nobody is to see anything for a moment longer than the person wants. */
async function tell(path: string, data: object, about: string, more: object = {}): Promise<void> {
  const request = { path, data, local: { about, ...more } };
  const stored = measured(traces[path], () => offlineWrite({ request }));
  sendSoon(0);
  await stored;
}

/** Looks after somebody who has asked for it. */
export const acceptInvitation = (member: CaregiverRecord): Promise<void> =>
  tell(careTeamPaths.accept, { request_id: member.id }, dependentName(member));

/** They stay in the list, and can still be accepted. */
export const declineInvitation = (member: CaregiverRecord): Promise<void> =>
  tell(careTeamPaths.decline, { request_id: member.id }, dependentName(member));

/** Looks after somebody no more. For both sides it is as if the person had declined. */
export const stopCaring = declineInvitation;

/** Takes somebody off both lists, whichever they stand in. */
export const removeCaregiver = (member: CaregiverRecord): Promise<void> =>
  tell(careTeamPaths.remove, { caregiver_id: member.id }, caregiverName(member), {
    sawMore: Boolean(member.user) && (maySee(member, 'reports') || maySee(member, 'carePlans')),
  });

/** Changes what is known of somebody, or what they may see. */
export const changeCaregiver = (
  member: CaregiverRecord,
  changes: Omit<MemberRequest, 'username'>,
): Promise<void> => tell(careTeamPaths.save, { ...changes, caregiver_id: member.id }, caregiverName(member));

/** Until the service knows that the person has accepted, it shows them nothing. */
export const isAcceptanceWaiting = (member: CaregiverRecord): boolean =>
  isWaiting(careTeamPaths.accept, ({ request_id }) => sameId(request_id, member.id));

/** Until the service knows what they may see from now on, they see as much as before. */
export const isAccessWaiting = (member: CaregiverRecord): boolean =>
  isWaiting(
    careTeamPaths.save,
    ({ caregiver_id, ...changes }) =>
      sameId(caregiver_id, member.id) && ('allow_view' in changes || 'allow_adherence' in changes),
  );

/** Those whom the person has removed, and who see as much as before until the service knows it. By name. */
export const stillWatching = (): string[] =>
  waitingWrites()
    .filter(({ path, local }) => path === careTeamPaths.remove && local?.sawMore)
    .map(({ local }) => local!.about);

/** When somebody has sent something last, within a sentence: "today, 8:05 AM". Their phone may be in the air. */
export function lastSentText({ last_synced }: Pick<CaregiverRecord, 'last_synced'>): string | undefined {
  // What was sent today is of yesterday after midnight.
  void GlobalStore.today;
  return last_synced ? whenText(new Date(last_synced)) : undefined;
}

// ---------------------------------------------------------------- what one asks of those whom one looks after

export interface Wish {
  isSent: boolean;
  /** How it went, for the person to read. */
  text: string;
}

const onceDaily = (next: Date): string => fill(translations.nudge_user_once_daily, { time: whenText(next) });

/** Nothing when it arrived, else why not. */
async function problemWith(path: string, field: string, member: CaregiverRecord): Promise<Wish | undefined> {
  const asked = await asCaregiver(() => requestHelpers.ask(path, formOf({ [field]: member.user_id })));
  if (asked.outcome === 'answered' && asked.data?.status) return undefined;
  if (asked.outcome === 'offline') return { isSent: false, text: translations.no_internet_connection };
  // Nudged from another phone.
  const nextNudge = asked.outcome === 'answered' && asked.data?.next_nudge;
  if (nextNudge) return { isSent: false, text: onceDaily(new Date(nextNudge)) };
  const isOver = asked.outcome === 'refused' && asked.status === 403;
  const text = isOver ? translations.careteam_not_shared : translations.request_sync_message;
  return { isSent: false, text };
}

type Nudged = { user_id: Id; date: string }[];
const nudgedKey = 'lastNudge';

const readNudges = async (): Promise<Nudged> => {
  const stored = await readStored<Nudged>(nudgedKey);
  return Array.isArray(stored) ? stored : [];
};

/** When the person last nudged them. */
export async function lastNudge(member: CaregiverRecord): Promise<Date | undefined> {
  const last = (await readNudges()).find(({ user_id }) => sameId(user_id, member.user_id));
  return last && new Date(last.date);
}

/** Reminds somebody of their check-in, once a day. */
export async function nudge(member: CaregiverRecord): Promise<Wish> {
  const last = await lastNudge(member);
  if (last && Math.abs(Date.now() - last.getTime()) < nudgePause) {
    return { isSent: false, text: onceDaily(new Date(last.getTime() + nudgePause)) };
  }
  const problem = await problemWith('api/caregivers/nudge_user', 'dependent', member);
  if (problem) return problem;
  const others = (await readNudges()).filter(({ user_id }) => !sameId(user_id, member.user_id));
  await writeStored(nudgedKey, [...others, { user_id: member.user_id, date: new Date().toISOString() }]);
  return { isSent: true, text: fill(translations.nudge_sent, { name: dependentName(member) }) };
}

/** One row for each account that has signed in on this phone. */
type Wishes = { user_id: Id | ''; date: string; count: number }[];
const wishesKey = 'caregiverSync';
const wishesPerDay = 6;

/** Asks somebody's phone to send what it still keeps to itself: six times a day, whoever they are. */
export async function askForNewData(member: CaregiverRecord): Promise<Wish> {
  const { user_id } = GlobalStore;
  const date = dayText();
  const wishes = (await readStored<Wishes>(wishesKey)) ?? [];
  const count = wishes.find((one) => sameId(one.user_id, user_id) && one.date === date)?.count ?? 0;
  if (count >= wishesPerDay) return { isSent: false, text: translations.sync_user_once_daily };
  const problem = await problemWith('api/caregivers/force_sync_dependent', 'dependent_id', member);
  if (problem) return problem;
  const others = wishes.filter((one) => !sameId(one.user_id, user_id));
  await writeStored(wishesKey, [...others, { user_id, date, count: count + 1 }]);
  return { isSent: true, text: fill(translations.sync_asked, { name: dependentName(member) }) };
}
