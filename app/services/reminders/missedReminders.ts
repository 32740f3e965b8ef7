import { parseTime } from '@/domain/basics/dates';
import type { PlannedNotification, ReminderNotification } from '@/domain/reminders/notifications';
import { findNotificationExpiry, readNotifiedReminders, reminderKey } from '@/domain/reminders/reminderState';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { ScheduledNotification } from '@/platform/notifications.types';
import { isScheduledReminder, lateId, repeatDelayOf } from './notificationIds';
import type { Notice } from './notify';

// Notifications that the phone has missed, as it was off, or as a flight to the east has skipped their hour. They
// are still pending, and ring late.

/**
 * Returns the current texts of a notification about these reminders, or undefined if they were answered or
 * deleted.
 */
export type FindTexts = (reminders: DayReminder[], time: number) => ReminderNotification | undefined;

/** A notification that is still pending this long after its time was missed, in milliseconds. */
const missedAfter = 60_000;
/** Late notifications are scheduled this far ahead, as phones refuse a time in the past. */
const lateDelay = 10_000;

/**
 * Returns when a notification is due. Scheduled reminders follow the clock of the phone's current time
 * zone.
 */
export function dueTimeOf(notification: ScheduledNotification): number {
  const [first] = readNotifiedReminders(notification.data);
  if (!first || !isScheduledReminder(notification)) return notification.time;
  return parseTime(first.time).getTime() + repeatDelayOf(notification.id);
}

export const isMissed = (notification: ScheduledNotification, now: number): boolean =>
  dueTimeOf(notification) <= now - missedAfter;

/**
 * Returns the keys of the missed doses that the medication's next dose replaces, after a flight to the east has
 * skipped their hour. The next dose replaces them if it is nearer than now to the moment at which they were
 * due in the former time zone: now may be too soon after the dose before.
 *
 *   due at 8 AM in the former time zone, where it is 5 AM now
 *   next dose at 10 AM there   replaces it: it is 2 hours from 8 AM, and now is 3
 *   next dose at 2 PM there    doesn't: the missed dose rings now
 */
export function findReplacedDoses(
  missed: readonly ScheduledNotification[],
  wanted: readonly PlannedNotification[],
  now: number,
): ReadonlySet<string> {
  const replaced = missed.flatMap((notification) => {
    const formerlyDue = notification.time - repeatDelayOf(notification.id);
    if (!isScheduledReminder(notification) || formerlyDue <= now) return [];
    return readNotifiedReminders(notification.data).filter((dose) => {
      const next = findNextDueTime(dose, wanted, now);
      return next !== undefined && Math.abs(next - formerlyDue) < formerlyDue - now;
    });
  });
  return new Set(replaced.map(reminderKey));
}

/**
 * Returns when the medication of this dose is next due, in milliseconds since the epoch. Returns undefined
 * if that isn't among the `wanted` notifications, and for reminders of anything else.
 */
function findNextDueTime(
  dose: DayReminder,
  wanted: readonly PlannedNotification[],
  now: number,
): number | undefined {
  return wanted
    .filter(({ data }) => readNotifiedReminders(data).some((other) => isSameMedication(dose, other)))
    .map(({ due }) => parseTime(due).getTime())
    .find((due) => due > now);
}

const isSameMedication = (dose: DayReminder, other: DayReminder): boolean =>
  dose.reminder_type === 'supp_reminder' && other.reminder_type === 'supp_reminder' && dose.id === other.id;

/** True if the reminder is for a dose, and a later one of the same medication is among the others. */
export const hasLaterDose = (reminder: DayReminder, others: readonly DayReminder[]): boolean =>
  others.some((other) => isSameMedication(reminder, other) && other.time > reminder.time);

/**
 * Returns notifications to show now for the missed ones: one for all rings of a reminder. Leaves out
 * reminders that have expired (`findNotificationExpiry`) or that a later dose replaces. Of several missed
 * doses of a medication, only the last one rings: together, they would ask for all at once.
 */
export function createLateNotices(
  missed: readonly ScheduledNotification[],
  replaced: ReadonlySet<string>,
  findTexts: FindTexts,
  now: number,
): Notice[] {
  const missedReminders = missed.flatMap(({ data }) => readNotifiedReminders(data));
  const shouldRingLate = (reminder: DayReminder) =>
    !replaced.has(reminderKey(reminder)) &&
    !hasLaterDose(reminder, missedReminders) &&
    (findNotificationExpiry([reminder]) ?? Infinity) >= now;
  const notices = missed.flatMap((notification): Notice[] => {
    const reminders = readNotifiedReminders(notification.data).filter(shouldRingLate);
    const texts = reminders.length > 0 && findTexts(reminders, parseTime(reminders[0].time).getTime());
    return texts ? [{ ...texts, id: lateId(reminders), at: now + lateDelay }] : [];
  });
  return [...new Map(notices.map((notice) => [notice.id, notice])).values()];
}
