import { hideToast, showToast } from '../sheets/Toast';
import translations, { fill } from '@/i18n/translations';
import { speak } from '@/platform/speak';
import type { OpenCheckIn } from '@/store/checkIn';
import GlobalStore from '@/store/GlobalStore';

const sayNotSaved = () => showToast(translations.checkin_not_saved, { kind: 'error' });

/** Posts a check-in, and says so when the phone could not store it. */
export async function postCheckIn(checkIn: OpenCheckIn = GlobalStore.checkIn): Promise<boolean> {
  hideToast();
  if (checkIn.lookAtDay()) return false;
  const isPosted = await GlobalStore.postCheckIn(checkIn);
  if (isPosted) speak(fill(translations.posted, { name: translations.checkin }));
  else sayNotSaved();
  return isPosted;
}

/** Saves what was entered outside a check-in: the person stays where they are. */
export async function saveHere(checkIn: OpenCheckIn, name: string): Promise<boolean> {
  const isSaved = await GlobalStore.postCheckIn(checkIn, { isCelebrated: false });
  if (isSaved) showToast(fill(translations.posted, { name }));
  else sayNotSaved();
  return isSaved;
}
