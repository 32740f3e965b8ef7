import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import { notify } from '@/services/reminders/notify';

const id = '8000';
const tick = 50_000;
const ahead = 70_000;

let timer: ReturnType<typeof setInterval> | null = null;

const cancel = () => notifications.cancel([id]).catch(() => undefined);

const pushAhead = (): Promise<void> =>
  notify({
    id,
    title: translations.keep_open_title,
    body: translations.keep_open_body,
    at: Date.now() + ahead,
    data: { type: 'nudge', screen: 'launchApp' },
  }).catch(() => undefined);

/**
 * A notification that the running app pushes ahead before it is due: it comes when the system has ended the app, and
 * asks the person back. In the background the app may stand still without having ended, so there none is left.
 */
export const keepOpen = {
  start(): void {
    if (deviceInfo.platform === 'web') return;
    if (timer) clearInterval(timer);
    timer = setInterval(() => void pushAhead(), tick);
    void cancel();
  },
  pause(): void {
    if (timer) clearInterval(timer);
    timer = null;
    if (deviceInfo.platform !== 'web') void cancel();
  },
};
