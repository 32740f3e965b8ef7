import { apiEndpoints } from '@/config/apiEndpoints';
import { soundOfTone } from '@/domain/catalogues/reminderTones';
import { readNotifiedReminders, findExpiry } from '@/domain/reminders/reminderState';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification } from '@/platform/notifications.types';
import { journal } from '../data';

/** A notification as its caller wants it. */
export interface Notice {
  /** One that waits under the same id is replaced. */
  id: string;
  title: string;
  body: string;
  /** Milliseconds since the epoch. */
  at: number;
  /** See `ScheduledNotification`: not for what is counted from now. */
  followsClock?: boolean;
  /** Tells the press what to open; see `domain/notificationTargets`. */
  data: Record<string, string>;
  /** "userAction" offers to take and to snooze. */
  category?: string;
  /** Address of a picture to go with it. */
  picture?: string;
}

/** The sound that the person chose. */
function chosenSound(): string {
  const [settings] = journal.get(apiEndpoints.GET_USER_SETTINGS) ?? [];
  return `${soundOfTone(settings?.notif_tone)}.mp3`;
}

/** How a notice comes: its sound, whether it breaks through, whether it shows while the app is in front. */
export function scheduled({ at, ...notice }: Notice): ScheduledNotification {
  const keepsOpen = notice.data.screen === 'launchApp';
  const isReminder = notice.data.type === 'schedule';
  return {
    ...notice,
    time: at,
    until: isReminder ? findExpiry(readNotifiedReminders(notice.data)) : undefined,
    sound: chosenSound(),
    isTimeSensitive: keepsOpen || isReminder,
    isCritical: isReminder,
    isHiddenInFront: keepsOpen,
  };
}

/** Every local notification of the app. Whether one is due is the caller's to decide. */
export const notify = (notice: Notice): Promise<void> => notifications.schedule(scheduled(notice));
