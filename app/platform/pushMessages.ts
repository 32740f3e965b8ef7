import * as SystemNotifications from 'expo-notifications';
import { appState } from './appState';
import type { PushMessage, PushMessages } from './pushMessages.types';
import { createPressHandler, dataOf, defineBackgroundTask, isFromService } from './notificationPresses';

const presses = createPressHandler((press) => isFromService(press.notification));

/** Keeps the text fields. The service sends only texts; other fields come from the system. */
const textsOf = (data: object | null | undefined): Record<string, string> =>
  Object.fromEntries(Object.entries(data ?? {}).filter(([, value]) => typeof value === 'string'));

/** Reads the data from where the system puts it: `payload` on iOS, `remoteMessage` on Android. */
function toPushMessage({
  identifier,
  content,
  trigger,
}: SystemNotifications.NotificationRequest): PushMessage {
  const push = trigger as SystemNotifications.PushNotificationTrigger | null;
  const data = { ...push?.payload, ...push?.remoteMessage?.data, ...dataOf(content) };
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data: textsOf(data) };
}

/** Reads a message that arrived in the background. On Android, its data is a JSON text. */
function parseBackgroundMessage(
  payload: Exclude<SystemNotifications.NotificationTaskPayload, SystemNotifications.NotificationResponse>,
) {
  const { dataString, ...data } = payload.data ?? {};
  let inner: object = {};
  try {
    inner = dataString ? JSON.parse(dataString) : {};
  } catch {
    // Not JSON: the message has only the plain fields.
  }
  const { title, body } = textsOf(payload.notification);
  return { id: '', title: title ?? '', body: body ?? '', data: textsOf({ ...data, ...inner }) };
}

let hasWarned = false;

/**
 * Android builds without `googleServicesFile` receive no push messages. Warn once, as nothing else reports
 * it.
 */
function warnOnce(error: unknown): void {
  if (!hasWarned) console.warn(`No push messages: ${error instanceof Error ? error.message : error}`);
  hasWarned = true;
}

export const pushMessages: PushMessages = {
  /** Returns the token by which the web service reaches this phone. Empty if push isn't available. */
  async token() {
    try {
      return String((await SystemNotifications.getDevicePushTokenAsync()).data);
    } catch (error) {
      warnOnce(error);
      return '';
    }
  },

  onMessage(listener) {
    const subscription = SystemNotifications.addNotificationReceivedListener((notification) => {
      if (isFromService(notification)) listener(toPushMessage(notification.request));
    });
    return () => subscription.remove();
  },

  onOpened: (listener) => presses.listen(({ notification }) => listener(toPushMessage(notification.request))),

  async takeLaunchPress() {
    const press = await presses.takeLaunchPress();
    return press && toPushMessage(press.notification.request);
  },

  /** Calls the handler for messages that arrive while the app is in the background or closed. */
  handleInBackground(handler) {
    defineBackgroundTask('push-messages', async (payload) => {
      const isInFront = appState.current() === 'foreground';
      if (!('actionIdentifier' in payload) && !isInFront) await handler(parseBackgroundMessage(payload));
    });
  },
};
