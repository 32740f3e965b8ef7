import { hasScreen } from '../pages/hasScreen';
import { hideToast, showToast } from '../sheets/Toast';
import type { TabRoute } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import type { PostedCheckIn } from '@/store/checkIn';
import GlobalStore from '@/store/GlobalStore';
import type { OpenCheckIn } from '@/store/OpenCheckIn';

export const showNotSaved = () => showToast(translations.checkin_not_saved, { kind: 'error' });

/**
 * Returns the tab that opens after saving: the reports of that day, unless the user has chosen to stay in the
 * check-in.
 */
export function tabAfterSaving({ planId, day, hasOtherPlans }: PostedCheckIn): TabRoute {
  if (GlobalStore.isLog === 2 || !hasScreen('Reports')) return { screen: 'Check-In' };
  const params = { plan_id: planId, endDate: day, isRatting: false, isPosted: true, hasOtherPlans };
  return { screen: 'Reports', params };
}

/**
 * Saves a check-in and moves on, by default to the reports, before it is stored. If saving fails, the
 * app returns to the check-in with an error message. If the day or a dose is unclear, only asks about
 * it: the answer saves the check-in.
 */
export async function postCheckIn(
  goTo: (tab: TabRoute) => void,
  checkIn = GlobalStore.checkIn,
  moveOn = (posted: PostedCheckIn) => goTo(tabAfterSaving(posted)),
) {
  hideToast();
  // The day of an edited log is known.
  if (!checkIn.isEdit && checkIn.checkDay()) return;
  if (GlobalStore.asksAboutDoses(checkIn, () => postCheckIn(goTo, checkIn, moveOn))) return;
  let hasMovedOn = false;
  const isPosted = await GlobalStore.postCheckIn(checkIn, (posted) => {
    hasMovedOn = true;
    moveOn(posted);
  });
  if (isPosted) {
    const text = fill(translations.posted, { name: translations.checkin });
    // A celebration already shows that it was saved.
    return GlobalStore.posted ? announce(text) : showToast(text);
  }
  if (hasMovedOn) goTo({ screen: 'Check-In' });
  showNotSaved();
}

/**
 * Saves entries from outside the check-in and stays on the screen. Returns false if that failed, or if
 * the user first has to answer a question about a dose. The answer then saves them.
 */
export async function saveAndStay(checkIn: OpenCheckIn, name: string): Promise<boolean> {
  if (GlobalStore.asksAboutDoses(checkIn, () => saveAndStay(checkIn, name))) return false;
  const isSaved = await GlobalStore.postCheckIn(checkIn);
  if (isSaved) showToast(fill(translations.posted, { name }));
  else showNotSaved();
  return isSaved;
}
