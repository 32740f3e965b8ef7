import { showToast } from '@/components/sheets/Toast';
import { buildConstants } from '@/config/buildConstants';
import { contactText } from '@/domain/records/contactText';
import type { CaregiverRecord } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import { sharing } from '@/platform/sharing';
import GlobalStore from '@/store/GlobalStore';

/** What everybody may see of an account: name, picture, public plans. */
export async function openPublicPage({ user }: CaregiverRecord): Promise<void> {
  const isOpen = await openAddress(`${buildConstants.BASE_API_URL}users/${encodeURIComponent(user)}`);
  if (!isOpen) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/** Hands on how somebody can be reached. */
export async function shareContact(member: CaregiverRecord): Promise<void> {
  const source = 'sharecontact';
  const message = contactText(member, GlobalStore.invitationLink(source));
  const shared = await sharing.text({ title: translations.shareappwithfriends, message });
  if (shared === 'failed') return showToast(translations.there_is_something_wrong, { kind: 'error' });
  if (shared === 'copied') showToast(translations.contact_copied);
  if (shared !== 'cancelled') await GlobalStore.recordShare(source, 'viral_share_careteam');
}
