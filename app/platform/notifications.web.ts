import { createNotificationList } from './notificationList';
import type {
  NotificationPermission,
  NotificationPress,
  Notifications,
  ScheduledNotification,
} from './notifications.types';
import { storage } from './storage';
import { playTone, toneIn } from './tones.web';

type Listener = (press: NotificationPress) => void | Promise<void>;

const listeners = new Set<Listener>();
/** Those the browser shows now, by id. */
const open = new Map<string, { notification: ScheduledNotification; shown: Notification }>();

const canNotify = () => typeof Notification !== 'undefined' && Notification.permission === 'granted';

function close(ids: Iterable<string>): void {
  for (const id of [...ids]) {
    open.get(id)?.shown.close();
    open.delete(id);
  }
}

/** Plays the app's own tone with it. Where the browser refuses that, the notification comes again, with a sound. */
function show(notification: ScheduledNotification): void {
  if (!canNotify() || (notification.isHiddenInFront && document.visibilityState === 'visible')) return;
  const tone = toneIn(notification.sound);
  bring(notification, tone !== undefined);
  if (tone) playTone(tone).catch(() => open.has(notification.id) && bring(notification, false));
}

function bring(notification: ScheduledNotification, silent: boolean): void {
  const { id, title, body, data, isOngoing, picture = '/favicon-192.png' } = notification;
  // Without `renotify`, which TypeScript does not know, one that comes again would make no sound.
  const options = { body, icon: picture, tag: id, silent, requireInteraction: isOngoing, renotify: true };
  try {
    const shown = new Notification(title, options);
    open.set(id, { notification, shown });
    shown.onclose = () => {
      if (open.get(id)?.shown === shown) open.delete(id);
    };
    shown.onclick = () => {
      window.focus();
      close([id]);
      for (const listener of listeners)
        void listener({ action: 'press', notification: { id, title, body, data } });
    };
  } catch {
    // Browsers on phones show notifications only for installed pages.
  }
}

const list = createNotificationList({ storage, show });

const permissions: Record<string, NotificationPermission> = {
  granted: 'granted',
  denied: 'denied',
  default: 'undetermined',
};

/** A browser shows notifications while the page is open, and offers no actions with them. */
export const notifications: Notifications = {
  start: () => list.start(),

  async schedule(notification) {
    close([notification.id]);
    await list.schedule(notification);
  },

  async cancel(ids) {
    close(ids);
    await list.cancel(ids);
  },

  async cancelAll() {
    close(open.keys());
    await list.cancelAll();
  },

  pending: () => list.pending(),

  shown: async () =>
    [...open.values()].map(({ notification: { id, title, body, data } }) => ({ id, title, body, data })),

  permission: async () =>
    typeof Notification === 'undefined' ? 'denied' : permissions[Notification.permission],

  requestPermission: async () =>
    typeof Notification === 'undefined' ? 'denied' : permissions[await Notification.requestPermission()],

  async setBadge(count) {
    await navigator.setAppBadge?.(count).catch(() => undefined);
  },

  createChannel: async () => undefined,
  setCategory: async () => undefined,
  launchedBy: async () => null,

  onPress(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  handleInBackground: () => undefined,
};
