import { apiEndpoints } from '@/config/apiEndpoints';
import { soundOfTone } from '@/domain/catalogues/reminderTones';
import { canLogInBatch } from '@/domain/reminders/answerKinds';
import { readNotifiedReminders, findNotificationExpiry } from '@/domain/reminders/reminderState';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification } from '@/platform/notifications.types';
import { journal } from '../data';

/** A local notification to schedule. */
export interface Notice {
  /** Replaces a pending notification with the same id. */
  id: string;
  title: string;
  body: string;
  /** Milliseconds since the epoch. */
  at: number;
  /**
   * True if the notification keeps its local time in another time zone. False for a delay from now, such as a
   * snooze.
   */
  followsClock?: boolean;
  /** What a press opens, see `domain/waysIn/notificationTargets`. */
  data: Record<string, string>;
  /** "userAction" adds the buttons "Mark as taken" and "Snooze", see also `categoryOf`. */
  category?: string;
  /** Address of a picture to show. */
  picture?: string;
}

const readSettings = () => journal.get(apiEndpoints.GET_USER_SETTINGS)?.[0];

/** Returns the sound file of the reminder tone that the user has chosen. */
const chosenSound = (): string => `${soundOfTone(readSettings()?.notif_tone)}.mp3`;

/** True if the user wants that no notification names a medication or a symptom. */
export const shouldHideNames = (): boolean => Boolean(readSettings()?.isGenericNotification);

/**
 * Returns the category, which decides on the buttons. On Android, "Mark as taken" doesn't open the app, so
 * reminders that need a value don't have it. No reminder has "Open" there: expo-notifications also passes that
 * button to the background task, and if the task is first, no page opens. A tap on the notification opens it.
 */
function categoryOf({ category, data }: Pick<Notice, 'category' | 'data'>): string | undefined {
  if (deviceInfo.platform !== 'android') return category;
  if (category === 'record') return 'default';
  const canMark = readNotifiedReminders(data).some(canLogInBatch);
  return category === 'userAction' && !canMark ? 'valueAction' : category;
}

/**
 * Adds the sound and the priority, whether to hide the notification while the app is open, and until
 * when a phone that was off still shows it.
 */
export function toScheduledNotification({ at, ...notice }: Notice): ScheduledNotification {
  const keepsOpen = notice.data.screen === 'launchApp';
  const isReminder = notice.data.type === 'schedule';
  return {
    ...notice,
    category: categoryOf(notice),
    time: at,
    until: isReminder ? findNotificationExpiry(readNotifiedReminders(notice.data)) : undefined,
    sound: chosenSound(),
    isTimeSensitive: keepsOpen || isReminder,
    isCritical: isReminder,
    isHiddenInFront: keepsOpen,
  };
}

/** Schedules a local notification. All notifications of the app go through here. */
export const notify = (notice: Notice): Promise<void> =>
  notifications.schedule(toScheduledNotification(notice));
