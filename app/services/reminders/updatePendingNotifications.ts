import { parseTime } from '@/domain/basics/dates';
import { readNotifiedReminders, reminderKey, findNotificationExpiry } from '@/domain/reminders/reminderState';
import {
  ringInterval,
  ringOf,
  type ReminderNotification,
  type PlannedNotification,
} from '@/domain/reminders/notifications';
import { recordKindOf, type DayReminder } from '@/domain/records/dayReminders';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification, ShownNotification } from '@/platform/notifications.types';
import { reportError } from '../analytics';
import { notify, toScheduledNotification, type Notice } from './notify';
import { nudgeIdsOf } from './nudges';

/** The notifications that should be pending, from the user's current reminders. */
export interface NotificationPlan {
  now: Date;
  /** Returns the next reminder notifications, at most `places` of them. */
  wanted(places: number): readonly PlannedNotification[];
  /**
   * Returns the current texts of a notification about these reminders, or undefined if they were answered or
   * deleted.
   */
  notificationFor(reminders: DayReminder[], time: number): ReminderNotification | undefined;
}

/** iOS drops notifications that are scheduled beyond this number. */
const maxPendingNotifications = 64;
/** The other places are kept free for nudges, refill warnings and snoozed reminders. */
export const maxReminderNotifications = 55;

/**
 * True for a scheduled reminder. Its id is "7" if it rings once, and "7_0" to "7_4" if it repeats until it is
 * answered.
 */
export const isScheduledReminder = ({ id, data }: Pick<ShownNotification, 'id' | 'data'>): boolean =>
  data.type === 'schedule' && /^\d+(_\d)?$/.test(id);
const numberInId = (id: string): string => id.split('_')[0];

/**
 * Returns the id and, for a ring of a persistent reminder, the ids of its later rings: for "7_2" also
 * "7_3" and "7_4".
 */
export function withRepeatIds(id: string): string[] {
  const [, shared, ring] = /^(.+)_(\d)$/.exec(id) ?? [];
  const places = [0, 1, 2, 3, 4].filter((place) => place >= Number(ring));
  return places.length > 0 ? places.map((place) => `${shared}_${place}`) : [id];
}

/**
 * Cancels all scheduled notifications of the reminders that this one is about. Compares the reminders
 * (`ringOf`), as the numbers in the ids may differ.
 */
export async function cancelRepeats({ data }: Pick<ShownNotification, 'data'>): Promise<void> {
  const ring = ringOfNotification({ data });
  const pending = await notifications.pending();
  const same = pending.filter(
    (notification) => isScheduledReminder(notification) && ringOfNotification(notification) === ring,
  );
  if (ring && same.length > 0) await notifications.cancel(same.map(({ id }) => id));
}

const snoozePrefix = 'snooze ';
/**
 * For reminders that the phone missed. They show when they were due, while snoozed ones show their new time.
 */
const latePrefix = 'late ';
const isLate = ({ id }: ShownNotification): boolean => id.startsWith(latePrefix);
const isSnoozedOrLate = (notification: ShownNotification): boolean =>
  notification.id.startsWith(snoozePrefix) || isLate(notification);
/** True for a reminder's notification: a scheduled, a snoozed or a late one. */
const isOfReminder = (notification: ShownNotification): boolean =>
  isScheduledReminder(notification) || isSnoozedOrLate(notification);

/**
 * Returns the id of a snoozed notification. Snoozing the same reminders again replaces it. If it repeats until
 * it is answered, the id is that of its first ring.
 */
export const snoozeId = (reminderKeys: string[], isPersistent = false): string =>
  snoozePrefix + reminderKeys.join() + (isPersistent ? '_0' : '');

/**
 * Returns a function that makes the pending notifications match the plan, or does nothing if `plan`
 * returns null. Calls that come before the next update has begun share it, and updates never overlap.
 *
 * On Android, the first update schedules all notifications anew. If the app is stopped, they never ring, though
 * they stay in the list of pending ones. Some phones stop an app whenever the user swipes it away.
 */
export function createNotificationUpdater(): (plan: () => NotificationPlan | null) => Promise<void> {
  let running: Promise<unknown> = Promise.resolve();
  let next: Promise<void> | null = null;
  let trustsPending = deviceInfo.platform !== 'android';
  return (plan) => {
    next ??= running.then(async () => {
      next = null;
      const current = plan();
      if (!current) return;
      await applyPlan(current, trustsPending);
      trustsPending = true;
    });
    running = next.catch(() => undefined);
    return next;
  };
}

export const updatePendingNotifications = createNotificationUpdater();

/**
 * Makes the pending notifications match the plan: schedules missing ones, shows late ones of missed
 * reminders, and cancels outdated ones. Also removes shown ones whose reminders were answered.
 * Schedules before it cancels, as the app may be killed in between.
 */
async function applyPlan(
  { now, wanted: wantedFor, notificationFor }: NotificationPlan,
  trustsPending: boolean,
): Promise<void> {
  const [pending, shown] = await Promise.all([notifications.pending(), notifications.shown()]);
  const snoozed = snoozedNotices(pending, notificationFor);
  const others = pending.filter((notification) => !isOfReminder(notification)).length + snoozed.length;
  const wanted = wantedFor(Math.min(maxReminderNotifications, maxPendingNotifications - others));
  const late = pending.filter(
    (notification) => isOfReminder(notification) && dueTimeOf(notification) <= now.getTime() - missedAfter,
  );
  const replaced = late
    .flatMap((notification) => dosesReplacedByNext(notification, wanted, now.getTime()))
    .map(reminderKey);
  const isReplaced = (reminder: DayReminder) => replaced.includes(reminderKey(reminder));
  // Leave out the former notifications of these doses, so that their repeats aren't scheduled again.
  const before = pending.filter((notification) => !readNotifiedReminders(notification.data).some(isReplaced));
  const notices = [
    // Late notifications come first: their time is only seconds ahead (`lateDelay`).
    ...lateNotices(late, isReplaced, notificationFor, now.getTime()),
    ...scheduledNotices(wanted, before, shown, now),
    ...snoozed.filter(({ id }) => !late.some((notification) => notification.id === id)),
  ];
  // Keep unanswered notifications that became due a moment ago, while the phone was starting: the phone may
  // still show them.
  const isDueNow = (notification: ScheduledNotification) =>
    isScheduledReminder(notification) &&
    dueTimeOf(notification) <= now.getTime() &&
    notificationFor(readNotifiedReminders(notification.data), 0) !== undefined;
  const dueNow = before.filter((notification) => !late.includes(notification) && isDueNow(notification));
  const kept = new Set([...notices, ...dueNow].map(({ id }) => id));
  const outdated = pending
    .filter((notification) => isOfReminder(notification) && !kept.has(notification.id))
    .map(({ id }) => id);

  // Remove shown notifications whose reminders were answered in the app.
  const answered = shown.filter(
    (notification) =>
      isOfReminder(notification) && !notificationFor(readNotifiedReminders(notification.data), 0),
  );
  // Cancelling a shown ring also cancels a pending one with its id: that of a reminder that is snoozed again, as
  // the user may do during this update. So cancel them first.
  const obsolete = findObsolete(shown, now.getTime()).filter(({ id }) => !kept.has(id));
  const toRemove = [...answered, ...obsolete].map(({ id }) => id);
  if (toRemove.length > 0) await notifications.cancel(toRemove);

  const waiting = new Map(pending.map((notification) => [notification.id, notification]));
  for (const notice of notices) {
    const former = waiting.get(notice.id);
    // Skip reminders that become due during this update: browsers would show them twice, and Android doesn't
    // show a notification that is scheduled again just before its time.
    if (notice.at <= Date.now() + (former ? 1000 : 0)) continue;
    if (trustsPending && former && isUpToDate(former, toScheduledNotification(notice))) continue;
    if (!former && waiting.size >= maxPendingNotifications && outdated.length > 0) {
      const id = outdated.pop()!;
      await notifications.cancel([id]);
      waiting.delete(id);
    }
    // Go on with the others if the phone refuses one.
    await notify(notice).catch(reportError);
    waiting.set(notice.id, toScheduledNotification(notice));
  }

  // Cancel the nudge to add reminders once there are some.
  const obsoleteNudges = wanted.length > 0 ? nudgeIdsOf('addReminders').filter((id) => waiting.has(id)) : [];
  const toCancel = [...outdated, ...obsoleteNudges];
  if (toCancel.length > 0) await notifications.cancel(toCancel);
}

/**
 * Returns the shown notifications that have expired, and earlier rings of a persistent reminder. Android silently
 * drops an app's new notifications, also for a dose, while 50 of its notifications are shown; before Android 12,
 * while 25 are.
 */
function findObsolete(shown: readonly ShownNotification[], now: number): ShownNotification[] {
  const shownIds = new Set(shown.map(({ id }) => id));
  return shown.filter((notification) => {
    const [, ...laterRings] = withRepeatIds(notification.id);
    const isObsolete = hasExpired(notification, now) || laterRings.some((id) => shownIds.has(id));
    return isOfReminder(notification) && isObsolete;
  });
}

const aDay = 24 * 60 * 60_000;

/**
 * True if the shown notification is out of date (`findNotificationExpiry`). Snoozed and late ones stay a day longer,
 * as they have rung later. Those of health records stay, as a vaccination can be made up for.
 */
function hasExpired(notification: ShownNotification, now: number): boolean {
  const reminders = readNotifiedReminders(notification.data);
  const expiry = reminders.some(recordKindOf) ? undefined : findNotificationExpiry(reminders);
  return expiry !== undefined && expiry + (isSnoozedOrLate(notification) ? aDay : 0) < now;
}

/** A notification that is still pending this long after its time was missed, in milliseconds. */
const missedAfter = 60_000;
/** Late notifications are scheduled this far ahead, as phones refuse a time in the past. */
const lateDelay = 10_000;

/**
 * Returns when a notification is due. Scheduled reminders follow the clock of the phone's current time
 * zone.
 */
function dueTimeOf({ id, time, data }: ScheduledNotification): number {
  const [first] = readNotifiedReminders(data);
  if (!first || !isScheduledReminder({ id, data })) return time;
  return parseTime(first.time).getTime() + repeatDelayOf(id);
}

/** Returns the delay between the first ring and this repeat, in milliseconds. */
const repeatDelayOf = (id: string): number => Number(/_(\d)$/.exec(id)?.[1] ?? 0) * ringInterval;

/**
 * Returns the doses of a missed notification that the medication's next dose replaces, after a flight to
 * the east has skipped their hour. The next dose replaces them if it is nearer than now to the moment at
 * which they were due in the former time zone: now may be too soon after the dose before.
 *
 *   due at 8 AM in the former time zone, where it is 5 AM now
 *   next dose at 10 AM there   replaces it: it is 2 hours from 8 AM, and now is 3
 *   next dose at 2 PM there    doesn't: the missed dose rings now
 */
function dosesReplacedByNext(
  missed: ScheduledNotification,
  wanted: readonly PlannedNotification[],
  now: number,
): DayReminder[] {
  const formerlyDue = missed.time - repeatDelayOf(missed.id);
  if (!isScheduledReminder(missed) || formerlyDue <= now) return [];
  return readNotifiedReminders(missed.data).filter((dose) => {
    const next = findNextDueTime(dose, wanted, now);
    return next !== undefined && Math.abs(next - formerlyDue) < formerlyDue - now;
  });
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
  if (dose.reminder_type !== 'supp_reminder') return undefined;
  const isSameMedication = ({ reminder_type, id }: DayReminder) =>
    reminder_type === 'supp_reminder' && id === dose.id;
  return wanted
    .filter(({ data }) => readNotifiedReminders(data).some(isSameMedication))
    .map(({ due }) => parseTime(due).getTime())
    .find((due) => due > now);
}

/**
 * Returns notifications to show now for the missed ones: one for all rings of a reminder. Leaves out
 * reminders that have expired (`findNotificationExpiry`) or that a later dose replaces. Of several missed
 * doses of a medication, only the last one rings: together, they would ask for all at once.
 */
function lateNotices(
  late: readonly ScheduledNotification[],
  isReplaced: (reminder: DayReminder) => boolean,
  notificationFor: NotificationPlan['notificationFor'],
  now: number,
): Notice[] {
  const missed = late.flatMap(({ data }) => readNotifiedReminders(data));
  const hasLaterMissedDose = ({ reminder_type, id, time }: DayReminder) =>
    reminder_type === 'supp_reminder' &&
    missed.some((other) => other.reminder_type === reminder_type && other.id === id && other.time > time);
  const shouldRingLate = (reminder: DayReminder) =>
    !isReplaced(reminder) &&
    !hasLaterMissedDose(reminder) &&
    (findNotificationExpiry([reminder]) ?? Infinity) >= now;
  const notices = late.flatMap((notification): Notice[] => {
    const reminders = readNotifiedReminders(notification.data).filter(shouldRingLate);
    const texts = reminders.length > 0 && notificationFor(reminders, parseTime(reminders[0].time).getTime());
    return texts
      ? [{ ...texts, id: latePrefix + reminders.map(reminderKey).join(), at: now + lateDelay }]
      : [];
  });
  return [...new Map(notices.map((notice) => [notice.id, notice])).values()];
}

/**
 * Returns the wanted notifications with their ids. Pending ones keep their number, and new ones get a
 * free one. Leaves out the repeats of a reminder that has already rung, unless some are pending.
 */
function scheduledNotices(
  wanted: readonly PlannedNotification[],
  pending: readonly ShownNotification[],
  shown: readonly ShownNotification[],
  now: Date,
): Notice[] {
  const numbers = new Map(
    pending
      .filter(isScheduledReminder)
      .map((notification) => [ringOfNotification(notification), numberInId(notification.id)]),
  );
  const used = new Set([...pending, ...shown].map(({ id }) => numberInId(id)));
  let last = 0;
  const nextFreeNumber = (): string => {
    do last += 1;
    while (used.has(String(last)));
    return String(last);
  };
  return wanted.flatMap(({ due, ring, copy, time, ...texts }) => {
    // Don't schedule the repeats anew after the first ring: they are pending, or the user has answered.
    if (!numbers.has(ring) && parseTime(due) <= now) return [];
    if (!numbers.has(ring)) numbers.set(ring, nextFreeNumber());
    const number = numbers.get(ring)!;
    return { ...texts, id: copy === null ? number : `${number}_${copy}`, at: time, followsClock: true };
  });
}

/** Returns what a notification shares with its repeats: see `ringOf`. */
function ringOfNotification({ data }: Pick<ShownNotification, 'data'>): string | undefined {
  const [first] = readNotifiedReminders(data);
  return first && ringOf(first, data.person);
}

/**
 * Returns the reminders that a snoozed notification still announces. If the user has snoozed one of them again,
 * alone or with fewer others, it rings only at its new time.
 */
function stillAnnounced({ data }: ScheduledNotification, snoozed: readonly ScheduledNotification[]) {
  const reminders = readNotifiedReminders(data);
  const snoozedAgain = snoozed
    .filter(({ id }) => /_\d$/.test(id))
    .map((notification) => readNotifiedReminders(notification.data))
    .filter((fewer) => fewer.length < reminders.length);
  const newKeys = new Set(snoozedAgain.flat().map(reminderKey));
  return reminders.filter((reminder) => !newKeys.has(reminderKey(reminder)));
}

/**
 * Returns the pending snoozed and late notifications with current texts, without answered reminders. Adds the
 * repeats of a snoozed persistent reminder.
 */
function snoozedNotices(
  pending: readonly ScheduledNotification[],
  notificationFor: NotificationPlan['notificationFor'],
): Notice[] {
  const notices = new Map<string, Notice>();
  // The first ring comes first: if it was snoozed again, it moves the repeats.
  const snoozed = pending.filter(isSnoozedOrLate).sort((a, b) => (a.id < b.id ? -1 : 1));
  for (const notification of snoozed) {
    const { id, time } = notification;
    if (notices.has(id)) continue;
    const reminders = stillAnnounced(notification, snoozed);
    if (reminders.length === 0) continue;
    const firstTime = time - repeatDelayOf(id);
    const texts = notificationFor(
      reminders,
      isLate(notification) ? parseTime(reminders[0].time).getTime() : firstTime,
    );
    if (!texts) continue;
    for (const ring of withRepeatIds(id))
      notices.set(ring, { ...texts, id: ring, at: firstTime + repeatDelayOf(ring) });
  }
  return [...notices.values()];
}

function isUpToDate(pending: ScheduledNotification, wanted: ScheduledNotification): boolean {
  const fields = ['time', 'followsClock', 'title', 'body', 'sound', 'category'] as const;
  return (
    fields.every((field) => pending[field] === wanted[field]) &&
    Object.keys(wanted.data).every((key) => pending.data[key] === wanted.data[key])
  );
}
