import { outsideServices } from '@/config/outsideServices';
import type { RatingState } from '@/domain/basics/rating';
import { updateNotice } from '@/domain/today/appUpdate';
import { appStore } from '@/platform/appStore';
import { deviceInfo } from '@/platform/deviceInfo';
import { openAddress } from '@/platform/openAddress';
import { storeVersion } from '@/services/storeVersion';
import GlobalStore from './GlobalStore';
import { writeStored } from './stored';

export interface NewVersion {
  version: string;
  /** The app is so old that it has to be read about. */
  isForced: boolean;
}

/** Asks the store for a newer version of the app: none with null, nothing where nobody can tell. */
export async function lookForUpdate(mayForce = false): Promise<NewVersion | null | undefined> {
  const version = await storeVersion();
  if (!version) return undefined;
  await writeStored('appVersionDate', new Date().toISOString());
  const notice = updateNotice(version, { platform: deviceInfo.platform, mayForce });
  return notice && { version, ...notice };
}

/** A browser leads to none. */
export const hasStore = (): boolean => appStore.page() !== '';

export const openStore = (): Promise<boolean> => openAddress(appStore.page());

/** Answered either way, the question for a rating doesn't come again. */
export function closeRatingQuestion(times: number): Promise<void> {
  GlobalStore.showRatingPopup = false;
  const answered: RatingState = { times: String(times), shown: 'true', rated: 'false' };
  return writeStored('launchTime', answered);
}

/** Whoever pressed a row expects the store's page; a question inside the app may stay away. Without a store, we listen. */
export async function rateApp(how: 'here' | 'inStore'): Promise<void> {
  const isTaken = how === 'here' ? await appStore.rate() : hasStore() && (await openStore());
  if (!isTaken) return void openAddress(outsideServices.pages.support);
  await closeRatingQuestion(8);
  await GlobalStore.updateEnableModule('rateApp', true);
  await GlobalStore.updateShareAppCompleteParams();
}
