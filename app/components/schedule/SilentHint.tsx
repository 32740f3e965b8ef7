import { observer } from 'mobx-react';
import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { openNotificationSettings } from '@/platform/openAddress';
import { reportError } from '@/services/analytics';
import { appHooks } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { Hint } from '../lists/Hint';
import { showToast } from '../sheets/Toast';

/** Says that no reminder can ring, and mends it. */
export const SilentHint = observer(({ onClose }: { onClose?: () => void }) => {
  if (!GlobalStore.isSilent) return null;
  return (
    <Hint
      tone="attention"
      icon="bellOff"
      text={reasonOfSilence()}
      action={{ text: translations.enablenotifications, onPress: () => void allowNotifications() }}
      onClose={onClose}
    />
  );
});

const reasonOfSilence = (): string =>
  GlobalStore.isLocalNotificationAllowFromWeb ? translations.notmsg : translations.notmsg1;

/** Puts off to a notification. Where none can come, the person is asked first whether to allow them. */
export async function withNotifications(remind: () => Promise<void>): Promise<void> {
  const words = { yes: translations.allow, no: translations.not_now };
  if (!GlobalStore.canRemind && (await appHooks.ask(reasonOfSilence(), words))) await allowNotifications();
  if (GlobalStore.canRemind) await remind();
}

/** The phone asks once; after that only its settings help. */
export async function allowNotifications(): Promise<void> {
  await GlobalStore.changeLocalNotificationFromApp(true).catch(reportError);
  const permission = await notifications.requestPermission().catch(() => 'denied');
  if (permission !== 'granted') {
    // No page can open a browser's settings.
    if (deviceInfo.platform === 'web') showToast(translations.notmsg_browser, { kind: 'info' });
    else await openNotificationSettings();
  }
  await GlobalStore.readNotificationPermission();
}
