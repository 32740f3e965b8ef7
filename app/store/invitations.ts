import { apiEndpoints } from '@/config/apiEndpoints';
import { inviteProblems, createPlaceholderEmail, type InviteProblem } from '@/domain/records/careTeam';
import { journal, sync } from '@/services/data';
import { requestHelpers } from '@/services/requestHelpers';
import GlobalStore from './GlobalStore';

/** The details of a care-team member, in the fields of requests. */
export interface MemberRequest {
  /** The existing member. Undefined for a new one. */
  caregiver_id?: number;
  /** A user name or an e-mail address. Without one, a new member is only a contact, and has no access. */
  username?: string;
  fullname?: string;
  caregiver_type?: string;
  avatar?: number;
  specialty?: string;
  ephone?: string;
  mphone?: string;
  ophone?: string;
  address?: string;
  allow_view?: 0 | 1;
  allow_adherence?: 0 | 1;
}

export type InviteResult =
  | { isDone: true }
  /** `message` is the service's text, if it gives a reason that the app doesn't know. */
  | { isDone: false; problem: InviteProblem | 'offline' | 'failed'; message?: string };

const failed = (problem: InviteProblem | 'offline' | 'failed', message?: string): InviteResult => ({
  isDone: false,
  problem,
  message,
});

/**
 * Invites somebody to the care team, or an existing contact (`caregiver_id`). Without a user name, only adds
 * a contact. Isn't queued: it fails offline, as the service has to find the user by name. Sends queued writes
 * first.
 */
export async function invite(member: MemberRequest): Promise<InviteResult> {
  // Send a queued removal first: the service would refuse to invite a member that it still has.
  if (journal.queue.all().length > 0) await sync.send();
  const isNew = member.caregiver_id === undefined;
  const named = member.username || (isNew ? createPlaceholderEmail(GlobalStore.caregivers) : undefined);
  const asked = await requestHelpers.ask(
    apiEndpoints.CREATE_CAREGIVER_ENDPOINT,
    { ...member, ...(named && { username: named, email: named }) },
    { changes: true, makes: true },
  );
  if (asked.outcome === 'offline') return failed('offline');
  if (asked.outcome !== 'answered') return failed('failed');
  const { success, reason, message } = asked.data ?? {};
  if (success) {
    void GlobalStore.cancelCaregiverNotifications();
    return { isDone: true };
  }
  if (inviteProblems.includes(reason)) return failed(reason);
  if (String(message).includes('The specified user does not exist')) return failed('unknown');
  return failed('failed', message);
}
