import { observer } from 'mobx-react';
import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { openNotificationSettings } from '@/platform/openAddress';
import { reportError } from '@/services/analytics';
import { appHooks } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { Hint } from '../lists/Hint';
import { storeOrRestore } from '../sheets/storeOrRestore';
import { showToast } from '../sheets/Toast';

/** Tells that notifications are off, with a button to allow them. */
export const NotificationsOffHint = observer(({ onClose }: { onClose?: () => void }) => {
  if (!GlobalStore.isSilent) return null;
  return (
    <Hint
      tone="attention"
      icon="bellOff"
      text={notificationsOffText()}
      action={{ text: translations.enablenotifications, onPress: () => void allowNotifications() }}
      onClose={onClose}
    />
  );
});

/** Tells whether the phone or the app has switched notifications off, and offers to change it. */
const notificationsOffText = (): string =>
  GlobalStore.isLocalNotificationAllowFromWeb ? translations.notmsg : translations.notmsg1;

/** Calls `remind` if notifications are allowed. If not, asks the user to allow them first. */
export async function withNotificationPermission(remind: () => Promise<void>): Promise<void> {
  const words = { yes: translations.allow, no: translations.not_now };
  if (!GlobalStore.canRemind && (await appHooks.ask(notificationsOffText(), words)))
    await allowNotifications();
  // In browsers, scheduling a notification fails if storage is full.
  if (GlobalStore.canRemind) await storeOrRestore(remind());
}

/**
 * Switches notifications on in the app, and asks the phone for permission. Phones show that question
 * only once, so afterwards this opens their settings.
 */
export async function allowNotifications(): Promise<void> {
  await GlobalStore.changeLocalNotificationFromApp(true).catch(reportError);
  const permission = await notifications.requestPermission().catch(() => 'denied');
  if (permission !== 'granted') {
    // A web page can't open the browser's settings.
    if (deviceInfo.platform === 'web') showToast(translations.notmsg_browser, { kind: 'info' });
    else await openNotificationSettings();
  }
  await GlobalStore.readNotificationPermission();
}
