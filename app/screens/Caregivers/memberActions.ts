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

/** Opens the member's public page, with their name and public plans. */
export async function openPublicPage({ user }: CaregiverRecord): Promise<void> {
  const isOpen = await openAddress(`${buildConstants.BASE_API_URL}users/${encodeURIComponent(user)}`);
  if (!isOpen) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/**
 * Opens the share menu. Browsers without one copy the text, and show `copiedText`. Unless the user cancels,
 * counts `event` in analytics.
 */
async function share(message: string, copiedText: string, event: string): Promise<void> {
  const outcome = await sharing.text({ title: translations.shareappwithfriends, message });
  if (outcome === 'failed') return showToast(translations.there_is_something_wrong, { kind: 'error' });
  if (outcome === 'copied') showToast(copiedText);
  if (outcome !== 'cancelled') await GlobalStore.recordShare(careTeamSource, event);
}

/** Shares the member's contact details. */
export const shareContact = (member: CaregiverRecord): Promise<void> =>
  share(
    contactText(member, GlobalStore.invitationLink(careTeamSource)),
    translations.contact_copied,
    'viral_share_careteam',
  );

/** Shares an invitation to become the user's caregiver. */
export function inviteCaregiver(): Promise<void> {
  const link = GlobalStore.invitationLink(careTeamSource);
  const message = fill(translations.invite_caregiver_text, { link });
  return share(message, translations.invitation_copied, 'viral_invite_careteam');
}

/**
 * Shares a request to become somebody's caregiver. Only they can give access to their journal, so the
 * text explains how.
 */
export function inviteDependent(): Promise<void> {
  const link = GlobalStore.invitationLink(careTeamSource);
  const message = fill(translations.invite_dependent_text, { user: GlobalStore.user_name, link });
  return share(message, translations.invitation_copied, 'viral_invite_dependent');
}

/**
 * Sends the caregiver's invitation again, and shows in a toast whether that worked. If it fails, the old
 * invitation stays valid.
 */
export async function resendInvitation(caregiver: CaregiverRecord): Promise<void> {
  const result = await invite({ caregiver_id: caregiver.id });
  if (result.isDone)
    return showToast(fill(translations.invite_resend_message, { name: caregiverName(caregiver) }));
  const isOffline = result.problem === 'offline';
  showToast(isOffline ? translations.no_internet_connection : translations.there_is_something_wrong, {
    kind: 'error',
  });
}
