import { hasScreen } from '../pages/hasScreen';
import { hideToast, showToast } from '../sheets/Toast';
import type { TabRoute } from '@/domain/catalogues/route';
import translations, { fill } from '@/i18n/translations';
import { announce } from '@/platform/announce';
import type { PostedCheckIn } from '@/store/checkIn';
import GlobalStore from '@/store/GlobalStore';
import type { OpenCheckIn } from '@/store/OpenCheckIn';

export const sayNotSaved = () => showToast(translations.checkin_not_saved, { kind: 'error' });

/** To its day in the reports, unless the person wants to stay with the check-in. */
export function wayOn({ planId, day, hasOtherPlans }: PostedCheckIn): TabRoute {
  if (GlobalStore.isLog === 2 || !hasScreen('Reports')) return { screen: 'Check-In' };
  const params = { plan_id: planId, endDate: day, isRatting: false, isPosted: true, hasOtherPlans };
  return { screen: 'Reports', params };
}

/**
 * Posts a check-in and goes on, to the reports unless `goOn` knows better. When the phone could not store it, the person
 * is back at it, and reads why.
 */
export async function postCheckIn(
  goTo: (tab: TabRoute) => void,
  checkIn = GlobalStore.checkIn,
  goOn = (posted: PostedCheckIn) => goTo(wayOn(posted)),
) {
  hideToast();
  if (checkIn.lookAtDay()) return;
  if (GlobalStore.asksAboutDoses(checkIn, () => postCheckIn(goTo, checkIn, goOn))) return;
  let hasGone = false;
  const isPosted = await GlobalStore.postCheckIn(checkIn, (posted) => {
    hasGone = true;
    goOn(posted);
  });
  if (isPosted) {
    const text = fill(translations.posted, { name: translations.checkin });
    // Whoever is celebrated sees that it is saved.
    return GlobalStore.posted ? announce(text) : showToast(text);
  }
  if (hasGone) goTo({ screen: 'Check-In' });
  sayNotSaved();
}

/** Saves what was entered outside a check-in: the person stays where they are. */
export async function saveHere(checkIn: OpenCheckIn, name: string): Promise<boolean> {
  if (GlobalStore.asksAboutDoses(checkIn, () => saveHere(checkIn, name))) return false;
  const isSaved = await GlobalStore.postCheckIn(checkIn);
  if (isSaved) showToast(fill(translations.posted, { name }));
  else sayNotSaved();
  return isSaved;
}
