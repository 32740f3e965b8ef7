import { File, Paths } from 'expo-file-system';
import * as SystemNotifications from 'expo-notifications';
import { Platform } from 'react-native';
import { flavourConstants } from '@/config/flavourConstants';
import { loudness, soundFile } from './loudness';
import type {
  NotificationPress,
  Notifications,
  ScheduledNotification,
  ShownNotification,
} from './notifications.types';
import { createPressRoad, dataOf, isFromService } from './systemPresses';

const {
  AndroidImportance,
  AndroidNotificationPriority,
  DEFAULT_ACTION_IDENTIFIER,
  SchedulableTriggerInputTypes,
} = SystemNotifications;

/** In milliseconds: a pause, then the buzz. */
const vibration = [300, 500];

/** What the app needs again and the system does not keep. It travels with the data, under this key. */
const ownKey = 'scheduled';
type Own = Pick<
  ScheduledNotification,
  'time' | 'followsClock' | 'until' | 'sound' | 'category' | 'isHiddenInFront'
>;

const presses = createPressRoad((press) => !isFromService(press.notification));

/** Only where the phone's maker has allowed it to this build. */
const canBreakSilence = Platform.OS === 'ios' && Boolean(process.env.EXPO_PUBLIC_CRITICAL_ALERTS);

const madeChannels = new Map<string, Promise<string | undefined>>();

/** Android fixes a channel's sound when it is made, so each sound has its own channel. */
function channelFor(sound?: string, name?: string): Promise<string | undefined> {
  if (Platform.OS !== 'android') return Promise.resolve(undefined);
  const { CHANNEL_ID, APP_NAME } = flavourConstants;
  const file = soundFile(sound);
  const tone = (file ?? 'mute').replace(/\.\w+$/, '');
  const isStandard = tone === 'default';
  const id = isStandard ? CHANNEL_ID : `${CHANNEL_ID}-${tone}`;
  const known = madeChannels.get(id);
  if (known && !name) return known;
  const made = SystemNotifications.setNotificationChannelAsync(id, {
    name: isStandard ? APP_NAME : `${APP_NAME} (${name ?? tone.replace(/_/g, ' ')})`,
    importance: AndroidImportance.HIGH,
    vibrationPattern: vibration,
    enableVibrate: true,
    showBadge: true,
    // The phone's own sound is meant where none is named.
    ...(!isStandard && { sound: file }),
  }).then(() => id);
  madeChannels.set(id, made);
  made.catch(() => madeChannels.delete(id));
  return made;
}

/** iOS takes pictures from files only. A picture that can't be had is left out. */
async function attachment(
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

function ownPart({ content }: SystemNotifications.NotificationRequest): Own {
  try {
    return JSON.parse(String(dataOf(content)[ownKey]));
  } catch {
    return { time: 0 };
  }
}

function fromSystem({ identifier, content }: SystemNotifications.NotificationRequest): ShownNotification {
  const { [ownKey]: _own, ...data } = dataOf(content) as Record<string, string>;
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data };
}

const pressed = ({
  notification,
  actionIdentifier,
}: SystemNotifications.NotificationResponse): NotificationPress => ({
  action: actionIdentifier === DEFAULT_ACTION_IDENTIFIER ? 'press' : actionIdentifier,
  notification: fromSystem(notification.request),
});

/** A moment or, on an iPhone, an hour of the day wherever the phone is then. */
async function triggerOf({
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
  async start() {
    SystemNotifications.setNotificationHandler({
      async handleNotification({ request }) {
        const isShown = !ownPart(request).isHiddenInFront;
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
    const own: Own = { time, followsClock, until, sound, category, isHiddenInFront };
    await SystemNotifications.scheduleNotificationAsync({
      identifier: id,
      content: {
        title,
        body,
        data: { ...data, [ownKey]: JSON.stringify(own) },
        ...loudness(notification, canBreakSilence),
        vibrate: vibration,
        priority: AndroidNotificationPriority.HIGH,
        categoryIdentifier: category,
        sticky: notification.isOngoing,
        attachments: await attachment(notification.picture),
      },
      trigger: await triggerOf(notification),
    });
  },

  async cancel(ids) {
    for (const id of ids) {
      await SystemNotifications.cancelScheduledNotificationAsync(id);
      await SystemNotifications.dismissNotificationAsync(id);
    }
  },

  async cancelAll() {
    await SystemNotifications.cancelAllScheduledNotificationsAsync();
    await SystemNotifications.dismissAllNotificationsAsync();
  },

  async pending() {
    const requests = await SystemNotifications.getAllScheduledNotificationsAsync();
    return requests.map((request) => ({ ...fromSystem(request), ...ownPart(request) }));
  },

  shown: async () =>
    (await SystemNotifications.getPresentedNotificationsAsync()).map(({ request }) => fromSystem(request)),

  permission: async () => (await SystemNotifications.getPermissionsAsync()).status,

  async requestPermission() {
    // Android asks only once there is a channel.
    await channelFor();
    const ios = {
      allowAlert: true,
      allowBadge: true,
      allowSound: true,
      allowCriticalAlerts: canBreakSilence,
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

  async launchedBy() {
    const press = await presses.launching();
    return press && pressed(press);
  },

  onPress: (listener) => presses.listen((press) => listener(pressed(press))),

  handleInBackground: (handler) =>
    presses.handleInBackground('notification-actions', (press) => handler(pressed(press))),
};
