import * as SystemNotifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { Platform } from 'react-native';
import { storage } from './storage';
import { hasTimeZoneChanged } from './timeZone';

type Press = SystemNotifications.NotificationResponse;

/** Identifies a press, to recognize it when the system reports it again. */
const identity = ({ notification, actionIdentifier }: Press) =>
  [notification.request.identifier, notification.date, actionIdentifier].join();

/** The last handled press. Android reports it again at the next start. */
const lastPressKey = 'lastPress';
const wasHandledInEarlierRun = async (press: Press): Promise<boolean> =>
  (await storage.get(lastPressKey).catch(() => null)) === identity(press);

/** The start of the storage keys of presses that wait for a restart. */
const waitingPrefix = 'waitingPress/';
/** How long a press waits for a restart, which unsaved changes may put off. In milliseconds. */
const maxRestartTime = 3_000;

/**
 * True if the app is about to restart because an iPhone has come into another time zone. A dose would still be
 * logged at the hour of the old one, and a page that opens would close again. Android restarts the app earlier.
 */
const isAboutToRestart = (): boolean => Platform.OS === 'ios' && hasTimeZoneChanged();

/** True if the notification is a push message from the web service. */
export const isFromService = (notification: SystemNotifications.Notification): boolean => {
  const { trigger } = notification.request;
  return trigger !== null && 'type' in trigger && trigger.type === 'push';
};

/** Returns the data of a notification. Background tasks get it as a JSON text. Empty if that is damaged. */
export function dataOf(content: SystemNotifications.NotificationContent): Record<string, unknown> {
  if (content.data) return content.data;
  const { dataString } = content as { dataString?: string };
  try {
    return dataString ? (JSON.parse(dataString) ?? {}) : {};
  } catch {
    return {};
  }
}

/**
 * Handles presses on notifications. The system reports a press up to three times: as the launching press, to
 * listeners and to a background task. Each is handled once, as a dose would otherwise be logged twice.
 * Presses that `isOurs` refuses are left to another handler.
 */
export function createPressHandler(isOurs: (press: Press) => boolean) {
  const handledPresses = new Map<string, Promise<void>>();

  /** Calls `handle`, unless the press was handled before, in this or an earlier run of the app. */
  function handleOnce(press: Press, handle: (press: Press) => void | Promise<void>): Promise<void> {
    const key = identity(press);
    const known = handledPresses.get(key);
    if (known) return known;
    const handling = wasHandledInEarlierRun(press).then(async (isKnown) => {
      if (isKnown) return;
      await handle(press);
      await storage.setMany({ [lastPressKey]: key }).catch(() => undefined);
    });
    handledPresses.set(key, handling);
    return handling;
  }

  const listeners = new Set<(press: Press) => void | Promise<void>>();
  const callListeners = async (press: Press): Promise<void> => {
    await Promise.all([...listeners].map((listener) => listener(press)));
  };

  let subscription: { remove(): void } | null = null;

  /** Leaves the press to the restarted app. Handles it here if the app hasn't restarted after `maxRestartTime`. */
  async function handleAfterRestart(press: Press): Promise<void> {
    const key = waitingPrefix + identity(press);
    await storage.setMany({ [key]: JSON.stringify(press) }).catch(() => undefined);
    await new Promise((resolve) => setTimeout(resolve, maxRestartTime));
    await handleOnce(press, callListeners);
    await storage.remove([key]).catch(() => undefined);
  }

  /** Handles the presses from before a restart. */
  async function handleWaitingPresses(): Promise<void> {
    for (const [key, text] of Object.entries(await storage.getAll(waitingPrefix))) {
      const press = JSON.parse(text) as Press;
      if (!isOurs(press)) continue;
      // Remove it afterwards: a lost "Mark as taken" could lead to a second dose, and a repeated one finds it logged.
      await handleOnce(press, callListeners);
      await storage.remove([key]);
    }
  }

  return {
    /**
     * Returns the press that started the app. Null if there is none, or if it was already handled. Call it after
     * `listen`, whose listeners get the presses from before a restart.
     */
    async takeLaunchPress(): Promise<Press | null> {
      await handleWaitingPresses().catch(() => undefined);
      const press = SystemNotifications.getLastNotificationResponse();
      if (!press || !isOurs(press)) return null;
      let isNew = false;
      await handleOnce(press, () => void (isNew = true));
      // Otherwise it would be found again after the app reloads.
      SystemNotifications.clearLastNotificationResponse();
      return isNew ? press : null;
    },

    /**
     * Calls the listener for each new press while the app is running. Returns a function that unsubscribes.
     */
    listen(listener: (press: Press) => void | Promise<void>): () => void {
      listeners.add(listener);
      subscription ??= SystemNotifications.addNotificationResponseReceivedListener((press) => {
        if (!isOurs(press)) return;
        void (isAboutToRestart() ? handleAfterRestart(press) : handleOnce(press, callListeners));
      });
      return () => listeners.delete(listener);
    },

    /**
     * Handles presses for which the system runs the app without a screen. If the app is already running,
     * its listeners get the press instead. Call it in the entry module.
     */
    handleInBackground(taskName: string, handler: (press: Press) => Promise<void>): void {
      defineBackgroundTask(taskName, async (payload) => {
        if (!('actionIdentifier' in payload) || !isOurs(payload)) return;
        await handleOnce(payload, listeners.size > 0 ? callListeners : handler);
      });
    },
  };
}

/** Registers a task that the system runs for presses and push messages, even if the app is closed. */
export function defineBackgroundTask(
  name: string,
  run: (payload: SystemNotifications.NotificationTaskPayload) => Promise<void>,
): void {
  TaskManager.defineTask<SystemNotifications.NotificationTaskPayload>(name, ({ data }) => run(data));
  SystemNotifications.registerTaskAsync(name).catch(() => undefined);
}
