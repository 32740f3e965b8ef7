import * as WebBrowser from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { flavourConstants } from '@/config/flavourConstants';
import { isOtherAppAddress, isAppLink, isWebAddress } from './addressKinds';

/**
 * Opens web pages in a browser sheet above the app, and e-mail, phone and map links in their apps. Opens
 * nothing else. False if nothing was opened.
 */
export async function openAddress(address: string): Promise<boolean> {
  try {
    if (isWebAddress(address)) await WebBrowser.openBrowserAsync(address);
    else if (isOtherAppAddress(address) || isAppLink(address)) await Linking.openURL(address);
    else return false;
    return true;
  } catch {
    return false;
  }
}

/**
 * Opens a web page in the phone's browser, or in the app that handles its domain. False if that fails, or if
 * the address isn't a web page.
 */
export async function openInBrowser(address: string): Promise<boolean> {
  if (!isWebAddress(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
}

/** Opens the app's page in the phone's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings().catch(() => undefined);

/** Opens the page of the phone's settings that has the app's notifications. */
export async function openNotificationSettings(): Promise<void> {
  try {
    if (Platform.OS === 'android') {
      const app = { key: 'android.provider.extra.APP_PACKAGE', value: flavourConstants.BUNDLE_ID };
      await Linking.sendIntent('android.settings.APP_NOTIFICATION_SETTINGS', [app]);
    } else {
      await Linking.openURL('app-settings:notifications');
    }
  } catch {
    await openAppSettings();
  }
}
