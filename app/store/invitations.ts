import { apiEndpoints } from '@/config/apiEndpoints';
import { inviteProblems, madeUpEmail, type InviteProblem } from '@/domain/records/careTeam';
import { journal, sync } from '@/services/data';
import { requestHelpers } from '@/services/requestHelpers';
import GlobalStore from './GlobalStore';

/** What is said of somebody of one's care team, in the words of requests. */
export interface MemberRequest {
  /** The one who is invited again or changed; without it, somebody new. */
  caregiver_id?: number;
  /** A user name or an e-mail address. Without it, somebody new is a contact and sees nothing. */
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

export type Invited =
  | { isDone: true }
  /** `message`: the service's own word, where it gives no reason that the app knows. */
  | { isDone: false; problem: InviteProblem | 'offline' | 'failed'; message?: string };

const failed = (problem: InviteProblem | 'offline' | 'failed', message?: string): Invited => ({
  isDone: false,
  problem,
  message,
});

/** Adds somebody to the person's care team, or asks again. Only the service knows whom a name means. */
export async function invite(member: MemberRequest): Promise<Invited> {
  // Whoever was removed before and waits in the queue would count as known.
  if (journal.queue.all().length > 0) await sync.send();
  const isNew = member.caregiver_id === undefined;
  const named = member.username || (isNew ? madeUpEmail(GlobalStore.caregivers) : undefined);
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
