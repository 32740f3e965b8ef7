import { createNotificationList } from './notificationList';
import type {
  NotificationPermission,
  NotificationPress,
  Notifications,
  ScheduledNotification,
} from './notifications.types';
import { storage } from './storage';
import { playTone, toneName } from './tones.web';

type Listener = (press: NotificationPress) => void | Promise<void>;

const listeners = new Set<Listener>();
/** The notifications that the browser shows now, by id. */
const shownNotifications = new Map<string, { notification: ScheduledNotification; shown: Notification }>();

const canNotify = () => typeof Notification !== 'undefined' && Notification.permission === 'granted';

function close(ids: Iterable<string>): void {
  for (const id of [...ids]) {
    shownNotifications.get(id)?.shown.close();
    shownNotifications.delete(id);
  }
}

/**
 * Shows a notification and plays the app's tone. If the browser blocks the tone, it shows the notification
 * again with the system's sound. Does nothing without permission, or if `isHiddenInFront` hides it.
 */
function show(notification: ScheduledNotification): void {
  if (!canNotify() || (notification.isHiddenInFront && document.visibilityState === 'visible')) return;
  const tone = toneName(notification.sound);
  display(notification, tone !== undefined);
  if (tone)
    playTone(tone).catch(() => shownNotifications.has(notification.id) && display(notification, false));
}

/** Hands a notification to the browser. It replaces a shown one with the same id. */
function display(notification: ScheduledNotification, silent: boolean): void {
  const { id, title, body, data, isOngoing, picture = '/favicon-192.png' } = notification;
  // Without `renotify`, replacing a notification makes no sound. TypeScript doesn't know the option.
  const options = { body, icon: picture, tag: id, silent, requireInteraction: isOngoing, renotify: true };
  try {
    const shown = new Notification(title, options);
    shownNotifications.set(id, { notification, shown });
    shown.onclose = () => {
      if (shownNotifications.get(id)?.shown === shown) shownNotifications.delete(id);
    };
    shown.onclick = () => {
      window.focus();
      close([id]);
      for (const listener of listeners)
        void listener({ action: 'press', notification: { id, title, body, data } });
    };
  } catch {
    // Phone browsers show notifications only for installed web apps.
  }
}

const list = createNotificationList({ storage, show });

const permissions: Record<string, NotificationPermission> = {
  granted: 'granted',
  denied: 'denied',
  default: 'undetermined',
};

/**
 * Browsers can't schedule notifications: `notificationList` stores them, and shows each at its time
 * while the page is open. They have no action buttons.
 */
export const notifications: Notifications = {
  start: () => list.start(),

  async schedule(notification) {
    close([notification.id]);
    await list.schedule(notification);
  },

  /** Cancels scheduled notifications and closes shown ones. */
  async cancel(ids) {
    close(ids);
    await list.cancel(ids);
  },

  removeShown: async (ids) => close(ids),

  /** Cancels all scheduled notifications and closes all shown ones. */
  async cancelAll() {
    close(shownNotifications.keys());
    await list.cancelAll();
  },

  pending: () => list.pending(),

  shown: async () =>
    [...shownNotifications.values()].map(({ notification: { id, title, body, data } }) => ({
      id,
      title,
      body,
      data,
    })),

  permission: async () =>
    typeof Notification === 'undefined' ? 'denied' : permissions[Notification.permission],

  requestPermission: async () =>
    typeof Notification === 'undefined' ? 'denied' : permissions[await Notification.requestPermission()],

  async setBadge(count) {
    await navigator.setAppBadge?.(count).catch(() => undefined);
  },

  createChannel: async () => undefined,
  setCategory: async () => undefined,
  takeLaunchPress: async () => null,

  onPress(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  handleInBackground: () => undefined,
};
