import { isForOtherApps, isPage } from './addressKinds';

export async function openAddress(address: string): Promise<boolean> {
  if (isPage(address)) {
    const page = window.open(address, '_blank');
    if (page) page.opener = null;
    return page !== null;
  }
  if (!isForOtherApps(address)) return false;
  window.location.href = address;
  return true;
}

export const openElsewhere = openAddress;

/** A page cannot open the browser's settings. */
export const openAppSettings = async (): Promise<void> => undefined;
export const openNotificationSettings = async (): Promise<void> => undefined;
