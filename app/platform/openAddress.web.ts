import { isOtherAppAddress, isWebAddress } from './addressKinds';

/**
 * Opens web pages in a new tab, and e-mail, phone and map links in their apps. Opens nothing else. False if
 * nothing was opened, as when the browser blocks the tab.
 */
export async function openAddress(address: string): Promise<boolean> {
  if (isWebAddress(address)) {
    const page = window.open(address, '_blank');
    if (page) page.opener = null;
    return page !== null;
  }
  if (!isOtherAppAddress(address)) return false;
  window.location.href = address;
  return true;
}

export const openInBrowser = openAddress;

/** Web pages can't open the browser's settings. */
export const openAppSettings = async (): Promise<void> => undefined;
export const openNotificationSettings = async (): Promise<void> => undefined;
