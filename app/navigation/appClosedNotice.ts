import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { notify } from '@/services/reminders/notify';

const id = '8000';
/** How often the notification is postponed, and how far ahead it is scheduled. In milliseconds. */
const postponeInterval = 50_000;
const leadTime = 70_000;

let timer: ReturnType<typeof setInterval> | null = null;

const cancel = () => notifications.cancel([id]).catch(() => undefined);

const postpone = (): Promise<void> =>
  notify({
    id,
    title: translations.keep_open_title,
    body: translations.keep_open_body,
    at: Date.now() + leadTime,
    data: { type: 'nudge', screen: 'launchApp' },
  }).catch(() => undefined);

/**
 * A notification that asks the user to open the app again after the phone has ended it. It is scheduled
 * about a minute ahead, and the running app postpones it again and again. In the background, phones may
 * suspend the app without ending it, so the notification is cancelled there.
 */
export const appClosedNotice = {
  /**
   * Called when the app starts or returns to the foreground. Cancels the notification, and then
   * schedules it again every 50 seconds, so that it is only shown after the phone has ended the app.
   */
  start(): void {
    if (deviceInfo.platform === 'web') return;
    if (timer) clearInterval(timer);
    timer = setInterval(() => void postpone(), postponeInterval);
    void cancel();
  },
  /** Called when the app goes to the background. Cancels the notification. */
  pause(): void {
    if (timer) clearInterval(timer);
    timer = null;
    if (deviceInfo.platform !== 'web') void cancel();
  },
};
