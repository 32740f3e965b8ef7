import type { DayReminder } from '@/domain/records/dayReminders';
import { readNotifiedReminders, reminderKey } from '@/domain/reminders/reminderState';
import { ringInterval, ringNumbers, ringOf } from '@/domain/reminders/notifications';
import type { ShownNotification } from '@/platform/notifications.types';

/**
 * The id of a reminder's notification says what it is:
 *
 *   7               rings once
 *   7_0 to 7_4      rings five times, until the user has answered
 *   snooze …        was snoozed, and rings again; also with _0 to _4
 *   late …          was missed by the phone, and rings now
 *
 * `scripts/androidReminders.js` finds the rings of a reminder by the same endings.
 */
type Notification = Pick<ShownNotification, 'id' | 'data'>;

/** Returns the id of a ring: "7_2" for the third ring of "7". Null is for notifications that ring once. */
export const ringId = (id: string, ring: number | null): string => (ring === null ? id : `${id}_${ring}`);

/**
 * Returns the id of a snoozed notification. Snoozing the same reminders again replaces it. If it repeats until
 * it is answered, the id is that of its first ring.
 */
export const snoozeId = (reminderKeys: string[], isPersistent = false): string =>
  ringId(`snooze ${reminderKeys.join()}`, isPersistent ? 0 : null);

const latePrefix = 'late ';
export const lateId = (reminders: readonly DayReminder[]): string =>
  latePrefix + reminders.map(reminderKey).join();

/** Late notifications show when their reminders were due, while snoozed ones show their new time. */
export const isLate = ({ id }: Pick<Notification, 'id'>): boolean => id.startsWith(latePrefix);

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
  const places = ringNumbers.filter((place) => place >= Number(ring));
  return places.length > 0 ? places.map((place) => ringId(shared, place)) : [id];
}

/** True for a ring of a persistent reminder. */
export const isRepeated = ({ id }: Pick<Notification, 'id'>): boolean => /_\d$/.test(id);

/** Returns the delay between the first ring and this one, in milliseconds. */
export const repeatDelayOf = (id: string): number => Number(/_(\d)$/.exec(id)?.[1] ?? 0) * ringInterval;

/** Returns what a notification shares with its repeats: see `ringOf`. */
export function ringOfNotification({ data }: Pick<Notification, 'data'>): string | undefined {
  const [first] = readNotifiedReminders(data);
  return first && ringOf(first, data.person);
}
