import { outsideServices } from '@/config/outsideServices';
import type { RatingState } from '@/domain/basics/rating';
import { findUpdateNotice } from '@/domain/today/appUpdate';
import { appStore } from '@/platform/appStore';
import { deviceInfo } from '@/platform/deviceInfo';
import { openAddress, openInBrowser } from '@/platform/openAddress';
import { storeVersion } from '@/services/storeVersion';
import GlobalStore from './GlobalStore';
import { writeStored } from './stored';

export interface NewVersion {
  version: string;
  /** True if the app is so old that it has to be updated. */
  isForced: boolean;
}

/**
 * Looks for a newer version in the app store. Resolves to null if there is none, and to undefined if the
 * store didn't answer. `mayForce` allows to force the update of a very old app.
 */
export async function checkForUpdate(mayForce = false): Promise<NewVersion | null | undefined> {
  const version = await storeVersion();
  if (!version) return undefined;
  await writeStored('appVersionDate', new Date().toISOString());
  const notice = findUpdateNotice(version, { platform: deviceInfo.platform, mayForce });
  return notice && { version, ...notice };
}

/** False in a browser. */
export const hasStore = (): boolean => appStore.page() !== '';

/**
 * Opens the store's own app. If the store's page opened inside this app, the notice would close below it, and
 * iPhones would stop answering touches.
 */
export const openStore = (): Promise<boolean> => openInBrowser(appStore.page());

/** Closes the question for a rating, and never asks again. `startCount` is stored as the number of starts. */
export function closeRatingQuestion(startCount: number): Promise<void> {
  GlobalStore.showRatingPopup = false;
  const answered: RatingState = { times: String(startCount), shown: 'true', rated: 'false' };
  return writeStored('launchTime', answered);
}

/**
 * Lets the user rate the app. 'here' asks the system for its dialog, which it may not show. 'inStore' opens
 * the store's page, as a user who pressed "Rate" expects. If neither is possible, opens the support page.
 */
export async function rateApp(how: 'here' | 'inStore'): Promise<void> {
  const isTaken = how === 'here' ? await appStore.rate() : hasStore() && (await openStore());
  if (!isTaken) return void openAddress(outsideServices.pages.support);
  await closeRatingQuestion(8);
  await GlobalStore.updateEnableModule('rateApp', true);
  await GlobalStore.updateShareAppCompleteParams();
}
