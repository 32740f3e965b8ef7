import { showToast } from '@/components/sheets/Toast';
import { buildConstants } from '@/config/buildConstants';
import { contactText } from '@/domain/records/contactText';
import { caregiverName } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import { careTeamSource } from '@/domain/waysIn/intentTargets';
import translations, { fill } from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import { sharing } from '@/platform/sharing';
import GlobalStore from '@/store/GlobalStore';
import { invite } from '@/store/invitations';

/** What everybody may see of an account: its name, and its public plans. */
export async function openPublicPage({ user }: CaregiverRecord): Promise<void> {
  const isOpen = await openAddress(`${buildConstants.BASE_API_URL}users/${encodeURIComponent(user)}`);
  if (!isOpen) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

async function share(message: string, copied: string, event: string): Promise<void> {
  const shared = await sharing.text({ title: translations.shareappwithfriends, message });
  if (shared === 'failed') return showToast(translations.there_is_something_wrong, { kind: 'error' });
  if (shared === 'copied') showToast(copied);
  if (shared !== 'cancelled') await GlobalStore.recordShare(careTeamSource, event);
}

/** Hands on how somebody can be reached. */
export const shareContact = (member: CaregiverRecord): Promise<void> =>
  share(
    contactText(member, GlobalStore.invitationLink(careTeamSource)),
    translations.contact_copied,
    'viral_share_careteam',
  );

/** Invites somebody who is to look after the person. */
export function inviteCaregiver(): Promise<void> {
  const link = GlobalStore.invitationLink(careTeamSource);
  const message = fill(translations.invite_caregiver_text, { link });
  return share(message, translations.invitation_copied, 'viral_invite_careteam');
}

/** Asks somebody to be looked after. Only they can open their journal, so they are told how. */
export function inviteDependent(): Promise<void> {
  const link = GlobalStore.invitationLink(careTeamSource);
  const message = fill(translations.invite_dependent_text, { user: GlobalStore.user_name, link });
  return share(message, translations.invitation_copied, 'viral_invite_dependent');
}

/** One request renews the invitation: should it fail, the old one still stands. */
export async function sendAgain(caregiver: CaregiverRecord): Promise<void> {
  const invited = await invite({ caregiver_id: caregiver.id });
  if (invited.isDone)
    return showToast(fill(translations.invite_resend_message, { name: caregiverName(caregiver) }));
  const isOffline = invited.problem === 'offline';
  showToast(isOffline ? translations.no_internet_connection : translations.there_is_something_wrong, {
    kind: 'error',
  });
}
