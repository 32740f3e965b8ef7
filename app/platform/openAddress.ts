import * as WebBrowser from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { flavourConstants } from '@/config/flavourConstants';
import { isForOtherApps, isOwnLink, isPage } from './addressKinds';

/** Opens a web page in a browser over the app, and an e-mail, call or map in its own app. False when that can't be. */
export async function openAddress(address: string): Promise<boolean> {
  try {
    if (isPage(address)) await WebBrowser.openBrowserAsync(address);
    else if (isForOtherApps(address) || isOwnLink(address)) await Linking.openURL(address);
    else return false;
    return true;
  } catch {
    return false;
  }
}

/** Opens a page in the browser, or in the app of whom it belongs to. False when that can't be. */
export async function openElsewhere(address: string): Promise<boolean> {
  if (!isPage(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
}

/** The phone's settings of this app. */
export const openAppSettings = (): Promise<void> => Linking.openSettings().catch(() => undefined);

/** The phone's settings of this app's notifications. */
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
