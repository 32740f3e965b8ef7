import * as SystemNotifications from 'expo-notifications';
import { appState } from './appState';
import type { PushMessage, PushMessages } from './pushMessages.types';
import { createPressRoad, dataOf, defineBackgroundTask, isFromService } from './systemPresses';

const presses = createPressRoad((press) => isFromService(press.notification));

/** The service's data are texts; what a system adds as records is not for the app. */
const textsOf = (data: object | null | undefined): Record<string, string> =>
  Object.fromEntries(Object.entries(data ?? {}).filter(([, value]) => typeof value === 'string'));

/** On iOS the data lie beside the system's own part of the message, on Android in its remote form. */
function fromSystem({ identifier, content, trigger }: SystemNotifications.NotificationRequest): PushMessage {
  const push = trigger as SystemNotifications.PushNotificationTrigger | null;
  const data = { ...push?.payload, ...push?.remoteMessage?.data, ...dataOf(content) };
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data: textsOf(data) };
}

/** A message without a screen comes raw, on Android with its data as one JSON text. */
function fromTask(
  payload: Exclude<SystemNotifications.NotificationTaskPayload, SystemNotifications.NotificationResponse>,
) {
  const { dataString, ...data } = payload.data ?? {};
  let inner: object = {};
  try {
    inner = dataString ? JSON.parse(dataString) : {};
  } catch {
    // Not of the web service: the plain fields are all there is.
  }
  const { title, body } = textsOf(payload.notification);
  return { id: '', title: title ?? '', body: body ?? '', data: textsOf({ ...data, ...inner }) };
}

let hasSaid = false;

/** A build for Android without its `googleServicesFile` gets no messages, and nothing else tells. */
function sayOnce(error: unknown): void {
  if (!hasSaid) console.warn(`No push messages: ${error instanceof Error ? error.message : error}`);
  hasSaid = true;
}

export const pushMessages: PushMessages = {
  async token() {
    try {
      return String((await SystemNotifications.getDevicePushTokenAsync()).data);
    } catch (error) {
      sayOnce(error);
      return '';
    }
  },

  onMessage(listener) {
    const subscription = SystemNotifications.addNotificationReceivedListener((notification) => {
      if (isFromService(notification)) listener(fromSystem(notification.request));
    });
    return () => subscription.remove();
  },

  onOpened: (listener) => presses.listen(({ notification }) => listener(fromSystem(notification.request))),

  async launchedBy() {
    const press = await presses.launching();
    return press && fromSystem(press.notification.request);
  },

  handleInBackground(handler) {
    defineBackgroundTask('push-messages', async (payload) => {
      const isInFront = appState.current() === 'foreground';
      if (!('actionIdentifier' in payload) && !isInFront) await handler(fromTask(payload));
    });
  },
};
