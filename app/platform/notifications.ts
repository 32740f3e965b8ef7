import { File, Paths } from 'expo-file-system';
import * as SystemNotifications from 'expo-notifications';
import { Platform } from 'react-native';
import { flavourConstants } from '@/config/flavourConstants';
import { iosSoundOptions, soundFile } from './iosSoundOptions';
import type {
  NotificationPress,
  Notifications,
  ScheduledNotification,
  ShownNotification,
} from './notifications.types';
import { createPressHandler, dataOf, isFromService } from './notificationPresses';

const {
  AndroidImportance,
  AndroidNotificationPriority,
  DEFAULT_ACTION_IDENTIFIER,
  SchedulableTriggerInputTypes,
} = SystemNotifications;

/** In milliseconds: first the pause, then the vibration. */
const vibration = [300, 500];

/**
 * Fields of a ScheduledNotification that the system doesn't store. They travel in the notification's data
 * under this key.
 */
const storedFieldsKey = 'scheduled';
type StoredFields = Pick<
  ScheduledNotification,
  'time' | 'followsClock' | 'until' | 'sound' | 'category' | 'isHiddenInFront'
>;

const presses = createPressHandler((press) => !isFromService(press.notification));

/** Apple has to permit critical alerts for a build. */
const canSendCriticalAlerts = Platform.OS === 'ios' && Boolean(process.env.EXPO_PUBLIC_CRITICAL_ALERTS);

const madeChannels = new Map<string, Promise<string | undefined>>();

/**
 * Creates the Android channel for a sound, if it is missing, and returns its id. Android fixes a channel's
 * sound when it is created, so each sound has its own channel.
 */
function channelFor(sound?: string, nameInSettings?: string): Promise<string | undefined> {
  if (Platform.OS !== 'android') return Promise.resolve(undefined);
  const { CHANNEL_ID, APP_NAME } = flavourConstants;
  const file = soundFile(sound);
  const tone = (file ?? 'mute').replace(/\.\w+$/, '');
  const isStandard = tone === 'default';
  const id = isStandard ? CHANNEL_ID : `${CHANNEL_ID}-${tone}`;
  const known = madeChannels.get(id);
  if (known && !nameInSettings) return known;
  const creation = SystemNotifications.setNotificationChannelAsync(id, {
    name: isStandard ? APP_NAME : `${APP_NAME} (${nameInSettings ?? tone.replace(/_/g, ' ')})`,
    importance: AndroidImportance.HIGH,
    vibrationPattern: vibration,
    enableVibrate: true,
    showBadge: true,
    // Without a `sound` field, the channel uses the phone's own sound.
    ...(!isStandard && { sound: file }),
  }).then(() => id);
  madeChannels.set(id, creation);
  creation.catch(() => madeChannels.delete(id));
  return creation;
}

/**
 * Downloads the notification's picture for iOS, which attaches only local files. Returns nothing on Android,
 * or if the download fails.
 */
async function downloadPicture(
  address?: string,
): Promise<SystemNotifications.NotificationContentInput['attachments']> {
  if (!address || Platform.OS !== 'ios') return undefined;
  try {
    const file = await File.downloadFileAsync(address, Paths.cache, { idempotent: true });
    return [{ identifier: 'picture', url: file.uri, type: null }];
  } catch {
    return undefined;
  }
}

/**
 * Reads the fields that `schedule` has added to the data. Other notifications, such as push messages, have
 * none.
 */
function readStoredFields({ content }: SystemNotifications.NotificationRequest): StoredFields {
  try {
    return JSON.parse(String(dataOf(content)[storedFieldsKey]));
  } catch {
    return { time: 0 };
  }
}

/** Leaves out the fields that `schedule` has added to the data. */
function toShownNotification({
  identifier,
  content,
}: SystemNotifications.NotificationRequest): ShownNotification {
  const { [storedFieldsKey]: _storedFields, ...data } = dataOf(content) as Record<string, string>;
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data };
}

const toNotificationPress = ({
  notification,
  actionIdentifier,
}: SystemNotifications.NotificationResponse): NotificationPress => ({
  action: actionIdentifier === DEFAULT_ACTION_IDENTIFIER ? 'press' : actionIdentifier,
  notification: toShownNotification(notification.request),
});

/** Returns a fixed moment or, on iOS, a clock time that follows the phone's time zone. */
async function createTrigger({
  time,
  followsClock,
  sound,
}: ScheduledNotification): Promise<SystemNotifications.SchedulableNotificationTriggerInput> {
  if (Platform.OS !== 'ios' || !followsClock)
    return { type: SchedulableTriggerInputTypes.DATE, date: time, channelId: await channelFor(sound) };
  const date = new Date(time);
  return {
    type: SchedulableTriggerInputTypes.CALENDAR,
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
  };
}

export const notifications: Notifications = {
  /** Shows notifications also in the foreground, and creates the standard Android channel. */
  async start() {
    SystemNotifications.setNotificationHandler({
      /** Decides how a notification appears in the foreground: `isHiddenInFront` hides it. */
      async handleNotification({ request }) {
        const isShown = !readStoredFields(request).isHiddenInFront;
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: isShown,
        };
      },
    });
    await channelFor();
  },

  async schedule(notification) {
    const { id, title, body, data, time, followsClock, until, sound, category, isHiddenInFront } =
      notification;
    const storedFields: StoredFields = { time, followsClock, until, sound, category, isHiddenInFront };
    await SystemNotifications.scheduleNotificationAsync({
      identifier: id,
      content: {
        title,
        body,
        data: { ...data, [storedFieldsKey]: JSON.stringify(storedFields) },
        ...iosSoundOptions(notification, canSendCriticalAlerts),
        vibrate: vibration,
        priority: AndroidNotificationPriority.HIGH,
        categoryIdentifier: category,
        sticky: notification.isOngoing,
        attachments: await downloadPicture(notification.picture),
      },
      trigger: await createTrigger(notification),
    });
  },

  /** Cancels scheduled notifications and removes shown ones. */
  async cancel(ids) {
    for (const id of ids) {
      await SystemNotifications.cancelScheduledNotificationAsync(id);
      await SystemNotifications.dismissNotificationAsync(id);
    }
  },

  async removeShown(ids) {
    for (const id of ids) await SystemNotifications.dismissNotificationAsync(id);
  },

  /** Cancels all scheduled notifications and removes all shown ones. */
  async cancelAll() {
    await SystemNotifications.cancelAllScheduledNotificationsAsync();
    await SystemNotifications.dismissAllNotificationsAsync();
  },

  async pending() {
    const requests = await SystemNotifications.getAllScheduledNotificationsAsync();
    return requests.map((request) => ({ ...toShownNotification(request), ...readStoredFields(request) }));
  },

  shown: async () =>
    (await SystemNotifications.getPresentedNotificationsAsync()).map(({ request }) =>
      toShownNotification(request),
    ),

  permission: async () => (await SystemNotifications.getPermissionsAsync()).status,

  async requestPermission() {
    // Android doesn't ask for permission before the app has a channel.
    await channelFor();
    const ios = {
      allowAlert: true,
      allowBadge: true,
      allowSound: true,
      allowCriticalAlerts: canSendCriticalAlerts,
    };
    return (await SystemNotifications.requestPermissionsAsync({ ios })).status;
  },

  async setBadge(count) {
    await SystemNotifications.setBadgeCountAsync(count);
  },

  async createChannel(sound, name) {
    await channelFor(sound, name);
  },

  async setCategory(name, actions) {
    await SystemNotifications.setNotificationCategoryAsync(
      name,
      actions.map(({ id, title, opensApp = false }) => ({
        identifier: id,
        buttonTitle: title,
        options: { opensAppToForeground: opensApp },
      })),
    );
  },

  async takeLaunchPress() {
    const press = await presses.takeLaunchPress();
    return press && toNotificationPress(press);
  },

  onPress: (listener) => presses.listen((press) => listener(toNotificationPress(press))),

  handleInBackground: (handler) =>
    presses.handleInBackground('notification-actions', (press) => handler(toNotificationPress(press))),
};
