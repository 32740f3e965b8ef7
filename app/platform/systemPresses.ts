import * as SystemNotifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { storage } from './storage';

type Press = SystemNotifications.NotificationResponse;

const identity = ({ notification, actionIdentifier }: Press) =>
  [notification.request.identifier, notification.date, actionIdentifier].join();

/** Android tells the last press again at the next start, though it was answered while the app was closed. */
const lastPressKey = 'lastPress';
const wasAnswered = async (press: Press): Promise<boolean> =>
  (await storage.get(lastPressKey).catch(() => null)) === identity(press);

/** Whether the web service sent it, not the app itself. */
export const isFromService = (notification: SystemNotifications.Notification): boolean => {
  const { trigger } = notification.request;
  return trigger !== null && 'type' in trigger && trigger.type === 'push';
};

/** What travelled with a notification. A background task gets it as a text still. */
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
 * The system may tell one press up to three times: as the one that started the app, to its listeners and to a
 * background task. Here each is dealt with once, else a dose would be logged twice.
 */
export function createPressRoad(isOurs: (press: Press) => boolean) {
  const dealtWith = new Map<string, Promise<void>>();

  function once(press: Press, deal: (press: Press) => void | Promise<void>): Promise<void> {
    const key = identity(press);
    const known = dealtWith.get(key);
    if (known) return known;
    const deed = wasAnswered(press).then(async (isKnown) => {
      if (isKnown) return;
      await deal(press);
      await storage.setMany({ [lastPressKey]: key }).catch(() => undefined);
    });
    dealtWith.set(key, deed);
    return deed;
  }

  const listeners = new Set<(press: Press) => void | Promise<void>>();
  const tellListeners = async (press: Press): Promise<void> => {
    await Promise.all([...listeners].map((listener) => listener(press)));
  };

  let subscription: { remove(): void } | null = null;

  return {
    async launching(): Promise<Press | null> {
      const press = SystemNotifications.getLastNotificationResponse();
      if (!press || !isOurs(press)) return null;
      let isNew = false;
      await once(press, () => void (isNew = true));
      // Else an app that loads itself anew would find it again.
      SystemNotifications.clearLastNotificationResponse();
      return isNew ? press : null;
    },

    listen(listener: (press: Press) => void | Promise<void>): () => void {
      listeners.add(listener);
      subscription ??= SystemNotifications.addNotificationResponseReceivedListener((press) => {
        if (isOurs(press)) void once(press, tellListeners);
      });
      return () => listeners.delete(listener);
    },

    /** For the entry module: the system loads it without any screen and runs the task. */
    handleInBackground(taskName: string, handler: (press: Press) => Promise<void>): void {
      defineBackgroundTask(taskName, async (payload) => {
        if (!('actionIdentifier' in payload) || !isOurs(payload)) return;
        await once(payload, listeners.size > 0 ? tellListeners : handler);
      });
    },
  };
}

export function defineBackgroundTask(
  name: string,
  run: (payload: SystemNotifications.NotificationTaskPayload) => Promise<void>,
): void {
  TaskManager.defineTask<SystemNotifications.NotificationTaskPayload>(name, ({ data }) => run(data));
  SystemNotifications.registerTaskAsync(name).catch(() => undefined);
}
