/*
 * Shows a hint while the permission or the app's own switch for reminders is off, and nothing once
 * both are on. Its action turns on the switch, asks for permission and then has the store read the
 * permission again.
 */
import { observer } from 'mobx-react';
import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { openNotificationSettings } from '@/platform/openAddress';
import GlobalStore from '@/store/GlobalStore';
import { Hint } from './Hint';
import { showToast } from './Toast';

/** Says that no reminder can ring, and mends it. */
export const SilentHint = observer(({ onClose }: { onClose?: () => void }) => {
  // The switch decides the text: with it on, only the permission is missing.
  const { isNotificationAllow: isAllowed, isLocalNotificationAllowFromWeb: isOn } = GlobalStore;
  if (isAllowed && isOn) return null;
  return (
    <Hint
      tone="attention"
      icon="bellOff"
      text={isOn ? translations.notmsg : translations.notmsg1}
      action={{ text: translations.enablenotifications, onPress: () => void allowNotifications() }}
      onClose={onClose}
    />
  );
});

/** The phone asks once; after that only its settings help. */
export async function allowNotifications(): Promise<void> {
  GlobalStore.changeLocalNotificationFromApp(true);
  // A request that fails counts as a refusal, so the person still gets the toast or the settings.
  const permission = await notifications.requestPermission().catch(() => 'denied');
  if (permission !== 'granted') {
    // No page can open a browser's settings.
    if (deviceInfo.platform === 'web') showToast(translations.notmsg_browser, { kind: 'info' });
    else await openNotificationSettings();
  }
  await GlobalStore.readNotificationPermission();
}
