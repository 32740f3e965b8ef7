import { readNotifiedReminders } from '@/domain/reminders/reminderState';
import { ringInterval, ringOf } from '@/domain/reminders/notifications';
import type { ShownNotification } from '@/platform/notifications.types';

/**
 * The id of a reminder's notification says what it is:
 *
 *   7               rings once
 *   7_0 to 7_4      rings five times, until the user has answered
 *   snooze …        was snoozed, and rings again; also with _0 to _4
 *   late …          was missed by the phone, and rings now
 */
type Notification = Pick<ShownNotification, 'id' | 'data'>;

/** True for a reminder's notification, and not for nudges and refill warnings. */
export const isOfReminder = ({ data }: Pick<Notification, 'data'>): boolean => data.type === 'schedule';

/** True if the notification rings at its reminder's own time. */
export const isScheduledReminder = (notification: Notification): boolean =>
  isOfReminder(notification) && /^\d+(_\d)?$/.test(notification.id);

export const isSnoozedOrLate = (notification: Notification): boolean =>
  isOfReminder(notification) && !isScheduledReminder(notification);

/** Returns "7" for "7_2". */
export const numberInId = (id: string): string => id.split('_')[0];

/** Returns the id and those of its later rings: for "7_2" also "7_3" and "7_4". */
export function withRepeatIds(id: string): string[] {
  const [, shared, ring] = /^(.+)_(\d)$/.exec(id) ?? [];
  const places = [0, 1, 2, 3, 4].filter((place) => place >= Number(ring));
  return places.length > 0 ? places.map((place) => `${shared}_${place}`) : [id];
}

/** Returns the delay between the first ring and this one, in milliseconds. */
export const repeatDelayOf = (id: string): number => Number(/_(\d)$/.exec(id)?.[1] ?? 0) * ringInterval;

/** Returns what a notification shares with its repeats: see `ringOf`. */
export function ringOfNotification({ data }: Pick<Notification, 'data'>): string | undefined {
  const [first] = readNotifiedReminders(data);
  return first && ringOf(first, data.person);
}
