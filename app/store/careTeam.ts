import { dayText } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { caregiverName, dependentName, canSeePart, nudgeInterval } from '@/domain/records/careTeam';
import type { CaregiverRecord, Id } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import translations, { fill } from '@/i18n/translations';
import { relativeTimeText } from '@/i18n/relativeTimes';
import { measured } from '@/services/analytics';
import { offlineWrite } from '@/services/offlineWrite';
import { asCaregiver } from '@/services/othersRecords';
import { formOf, requestHelpers } from '@/services/requestHelpers';
import { sendSoon } from '@/services/sendSoon';
import GlobalStore from './GlobalStore';
import type { MemberRequest } from './invitations';
import { isWaiting, waitingWrites } from './records';
import { readStored, writeStored } from './stored';

// ---------------------------------------------------------------- members and their permissions

/** Performance traces of the changes, by path. */
const traces: Record<string, string> = {
  [careTeamPaths.save]: 'add_caregiver_add',
  [careTeamPaths.accept]: 'caregiver_accept',
  [careTeamPaths.decline]: 'caregiver_reject',
  [careTeamPaths.remove]: 'caregiver_remove',
};

/**
 * Queues a change of the care team and sends it at once, so that a removed caregiver loses access
 * immediately. Resolves when the change is stored, not when the service has confirmed it.
 */
async function sendAtOnce(
  path: string,
  data: object,
  memberName: string,
  localFacts: object = {},
): Promise<void> {
  const request = { path, data, local: { about: memberName, ...localFacts } };
  const stored = measured(traces[path], () => offlineWrite({ request }));
  sendSoon(0);
  await stored;
}

/** Accepts the invitation to be somebody's caregiver. */
export const acceptInvitation = (member: CaregiverRecord): Promise<void> =>
  sendAtOnce(careTeamPaths.accept, { request_id: member.id }, dependentName(member));

/** Declines an invitation. It stays in the list, and can still be accepted. */
export const declineInvitation = (member: CaregiverRecord): Promise<void> =>
  sendAtOnce(careTeamPaths.decline, { request_id: member.id }, dependentName(member));

/** Ends the user's role as somebody's caregiver. The service treats this like a declined invitation. */
export const stopCaring = declineInvitation;

/**
 * Removes a member from the care team. The queued write notes whether they could see reports or plans, for
 * `removedWithAccess`.
 */
export const removeCaregiver = (member: CaregiverRecord): Promise<void> =>
  sendAtOnce(careTeamPaths.remove, { caregiver_id: member.id }, caregiverName(member), {
    sawMore: Boolean(member.user) && (canSeePart(member, 'reports') || canSeePart(member, 'carePlans')),
  });

/** Changes a member's details or permissions. */
export const changeCaregiver = (
  member: CaregiverRecord,
  changes: Omit<MemberRequest, 'username'>,
): Promise<void> =>
  sendAtOnce(careTeamPaths.save, { ...changes, caregiver_id: member.id }, caregiverName(member));

/** True until the service has confirmed that the user accepted. It shares nothing before. */
export const isAcceptanceWaiting = (member: CaregiverRecord): boolean =>
  isWaiting(careTeamPaths.accept, ({ request_id }) => sameId(request_id, member.id));

/** True until the service has confirmed a member's new permissions. The former ones apply until then. */
export const isAccessWaiting = (member: CaregiverRecord): boolean =>
  isWaiting(
    careTeamPaths.save,
    ({ caregiver_id, ...changes }) =>
      sameId(caregiver_id, member.id) && ('allow_view' in changes || 'allow_adherence' in changes),
  );

/**
 * Returns the names of removed caregivers who can still see reports or plans, because the removal hasn't
 * reached the service yet.
 */
export const removedWithAccess = (): string[] =>
  waitingWrites()
    .filter(({ path, local }) => path === careTeamPaths.remove && local?.sawMore)
    .map(({ local }) => local!.about);

/** Returns the last synchronization of a member's phone, for use within a sentence: "today, 8:05 AM". */
export function lastSentText({ last_synced }: Pick<CaregiverRecord, 'last_synced'>): string | undefined {
  // Read the day, so that "today" becomes "yesterday" after midnight.
  void GlobalStore.today;
  return last_synced ? relativeTimeText(new Date(last_synced)) : undefined;
}

// ---------------------------------------------------------------- requests to people who share their journal with the user

export interface RequestOutcome {
  isSent: boolean;
  /** The result, for the user to read. */
  text: string;
}

/** Returns the message that says when the next nudge is possible. */
const onceDailyText = (next: Date): string =>
  fill(translations.nudge_user_once_daily, { time: relativeTimeText(next) });

/**
 * Sends a request to a member, whose account goes into `field`. Resolves to undefined if it arrived, or
 * else to the reason why not.
 */
async function sendRequest(
  path: string,
  field: string,
  member: CaregiverRecord,
): Promise<RequestOutcome | undefined> {
  const asked = await asCaregiver(() => requestHelpers.ask(path, formOf({ [field]: member.user_id })));
  if (asked.outcome === 'answered' && asked.data?.status) return undefined;
  if (asked.outcome === 'offline') return { isSent: false, text: translations.no_internet_connection };
  // The service refuses a second nudge on the same day, as one from another phone.
  const nextNudge = asked.outcome === 'answered' && asked.data?.next_nudge;
  if (nextNudge) return { isSent: false, text: onceDailyText(new Date(nextNudge)) };
  const isOver = asked.outcome === 'refused' && asked.status === 403;
  const text = isOver ? translations.careteam_not_shared : translations.request_sync_message;
  return { isSent: false, text };
}

type SentNudges = { user_id: Id; date: string }[];

/** Returns when each member was last nudged from this phone. */
const readNudges = async (): Promise<SentNudges> => {
  const stored = await readStored<SentNudges>('lastNudge');
  return Array.isArray(stored) ? stored : [];
};

/** Returns when the user last nudged this member from this phone, or undefined. */
export async function lastNudge(member: CaregiverRecord): Promise<Date | undefined> {
  const last = (await readNudges()).find(({ user_id }) => sameId(user_id, member.user_id));
  return last && new Date(last.date);
}

/**
 * Reminds a member of their check-in, but at most once a day. The result has a text for the user, also if
 * nothing was sent.
 */
export async function nudgeMember(member: CaregiverRecord): Promise<RequestOutcome> {
  const last = await lastNudge(member);
  if (last && Math.abs(Date.now() - last.getTime()) < nudgeInterval) {
    return { isSent: false, text: onceDailyText(new Date(last.getTime() + nudgeInterval)) };
  }
  const problem = await sendRequest('api/caregivers/nudge_user', 'dependent', member);
  if (problem) return problem;
  const others = (await readNudges()).filter(({ user_id }) => !sameId(user_id, member.user_id));
  const nudges = [...others, { user_id: member.user_id, date: new Date().toISOString() }];
  await writeStored('lastNudge', nudges);
  return { isSent: true, text: fill(translations.nudge_sent, { name: dependentName(member) }) };
}

/** The number of requests per day, for each account that has signed in on this phone. */
type SyncRequests = { user_id: Id | ''; date: string; count: number }[];
const maxRequestsPerDay = 6;

/**
 * Asks a member's phone to synchronize, at most six times a day for all members together. The result has a
 * text for the user, also if nothing was sent.
 */
export async function askForNewData(member: CaregiverRecord): Promise<RequestOutcome> {
  const { user_id } = GlobalStore;
  const date = dayText();
  const requests = (await readStored<SyncRequests>('caregiverSync')) ?? [];
  const count =
    requests.find((request) => sameId(request.user_id, user_id) && request.date === date)?.count ?? 0;
  if (count >= maxRequestsPerDay) return { isSent: false, text: translations.sync_user_once_daily };
  const problem = await sendRequest('api/caregivers/force_sync_dependent', 'dependent_id', member);
  if (problem) return problem;
  const others = requests.filter((request) => !sameId(request.user_id, user_id));
  await writeStored('caregiverSync', [...others, { user_id, date, count: count + 1 }]);
  return { isSent: true, text: fill(translations.sync_asked, { name: dependentName(member) }) };
}
