import { hideToast, showToast } from '../sheets/Toast';
import translations, { fill } from '@/i18n/translations';
import { speak } from '@/platform/speak';
import type { OpenCheckIn } from '@/store/checkIn';
import GlobalStore from '@/store/GlobalStore';

/** Posts a check-in, and says so when the phone could not store it. */
export async function postCheckIn(checkIn?: OpenCheckIn): Promise<boolean> {
  hideToast();
  const isPosted = await GlobalStore.postCheckIn(checkIn);
  if (isPosted) speak(fill(translations.posted, { name: translations.checkin }));
  else showToast(translations.checkin_not_saved, { kind: 'error', aboveAction: true });
  return isPosted;
}
