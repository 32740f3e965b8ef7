import { parseTime } from '@/domain/basics/dates';
import { readNotifiedReminders, reminderKey, findNotificationExpiry } from '@/domain/reminders/reminderState';
import type { PlannedNotification } from '@/domain/reminders/notifications';
import { recordKindOf } from '@/domain/records/dayReminders';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification, ShownNotification } from '@/platform/notifications.types';
import { reportError } from '../analytics';
import {
  createLateNotices,
  dueTimeOf,
  findReplacedDoses,
  hasLaterDose,
  isMissed,
  type FindTexts,
} from './missedReminders';
import {
  isLate,
  isOfReminder,
  isRepeated,
  isScheduledReminder,
  isSnoozedOrLate,
  numberInId,
  repeatDelayOf,
  ringOfNotification,
  ringId,
  withRepeatIds,
} from './notificationIds';
import { notify, toScheduledNotification, type Notice } from './notify';
import { nudgeIdsOf } from './nudges';

/** The notifications that should be pending, from the user's current reminders. */
export interface NotificationPlan {
  now: Date;
  /** Returns the next reminder notifications, at most `places` of them. */
  wanted(places: number): readonly PlannedNotification[];
  notificationFor: FindTexts;
}

/** iOS drops notifications that are scheduled beyond this number. */
const maxPendingNotifications = 64;
/** The other places are kept free for nudges, refill warnings and snoozed reminders. */
export const maxReminderNotifications = 55;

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

async function applyPlan(plan: NotificationPlan, trustsPending: boolean): Promise<void> {
  const [pending, shown] = await Promise.all([notifications.pending(), notifications.shown()]);
  const { notices, outdated, obsolete } = findChanges(plan, pending, shown);
  // Don't cancel these: a reminder that is snoozed again during this update has the same id.
  if (obsolete.length > 0) await notifications.removeShown(obsolete);

  // Schedule before cancelling the outdated ones, as the app may be killed in between.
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
  if (outdated.length > 0) await notifications.cancel(outdated);
}

/** What has to change so that the phone's notifications match the plan. */
interface Changes {
  /** All reminder notifications that should be pending. Most of them usually are. */
  notices: Notice[];
  /** The ids of pending notifications that shouldn't ring. */
  outdated: string[];
  /** The ids of shown notifications that nobody needs any more. */
  obsolete: string[];
}

function findChanges(
  { now, wanted: wantedFor, notificationFor }: NotificationPlan,
  pending: readonly ScheduledNotification[],
  shown: readonly ShownNotification[],
): Changes {
  const isAnswered = ({ data }: ShownNotification) => !notificationFor(readNotifiedReminders(data), 0);
  const ofReminders = pending.filter(isOfReminder);
  const snoozed = createSnoozedNotices(ofReminders, notificationFor);
  const others = pending.length - ofReminders.length + snoozed.length;
  const wanted = wantedFor(Math.min(maxReminderNotifications, maxPendingNotifications - others));

  const missed = ofReminders.filter((notification) => isMissed(notification, now.getTime()));
  const replaced = findReplacedDoses(missed, wanted, now.getTime());
  // Leave out the former notifications of these doses, so that their repeats aren't scheduled again.
  const known = pending.filter(
    ({ data }) => !readNotifiedReminders(data).some((reminder) => replaced.has(reminderKey(reminder))),
  );
  const notices = [
    // Late notifications come first: their time is only seconds ahead. Snoozed ones are next, as the user may
    // snooze them again during this update.
    ...createLateNotices(missed, replaced, notificationFor, now.getTime()),
    ...snoozed.filter(({ id }) => !missed.some((notification) => notification.id === id)),
    ...createScheduledNotices(wanted, known, shown, now),
  ];
  // Keep unanswered notifications that became due a moment ago, while the phone was starting: the phone may
  // still show them.
  const dueNow = known.filter(
    (notification) =>
      isScheduledReminder(notification) &&
      dueTimeOf(notification) <= now.getTime() &&
      !missed.includes(notification) &&
      !isAnswered(notification),
  );
  const kept = new Set([...notices, ...dueNow].map(({ id }) => id));
  // Once there are reminders, the nudge to add some is outdated.
  const outdatedNudges = wanted.length > 0 ? nudgeIdsOf('addReminders') : [];
  const isOutdated = (notification: ShownNotification) =>
    isOfReminder(notification) ? !kept.has(notification.id) : outdatedNudges.includes(notification.id);
  const isObsolete = (notification: ShownNotification) =>
    isAnswered(notification) ||
    (!kept.has(notification.id) &&
      (hasExpired(notification, shown, now.getTime()) || hasRungAgain(notification, shown)));
  return {
    notices,
    outdated: pending.filter(isOutdated).map(({ id }) => id),
    obsolete: shown
      .filter((notification) => isOfReminder(notification) && isObsolete(notification))
      .map(({ id }) => id),
  };
}

// Android silently drops an app's new notifications, also for a dose, while 50 of its notifications are shown;
// before Android 12, while 25 are. So remove those that have expired, and all but the last ring of a reminder.

const aDay = 24 * 60 * 60_000;

/**
 * True if the shown notification is out of date (`findNotificationExpiry`). That of a weekly pill is, too, once the
 * next one has rung. Snoozed and late ones stay a day longer, as they have rung later. Those of health records stay,
 * as a vaccination can be made up for.
 */
function hasExpired(
  notification: ShownNotification,
  shown: readonly ShownNotification[],
  now: number,
): boolean {
  const rung = shown.flatMap(({ data }) => readNotifiedReminders(data));
  const reminders = readNotifiedReminders(notification.data).map((reminder) =>
    hasLaterDose(reminder, rung) ? { ...reminder, isDaily: true } : reminder,
  );
  const expiry = reminders.some(recordKindOf) ? undefined : findNotificationExpiry(reminders);
  return expiry !== undefined && expiry + (isSnoozedOrLate(notification) ? aDay : 0) < now;
}

/** True if a later ring of the same notification is shown. */
function hasRungAgain(notification: ShownNotification, shown: readonly ShownNotification[]): boolean {
  const [, ...laterRings] = withRepeatIds(notification.id);
  return shown.some(({ id }) => laterRings.includes(id));
}

/**
 * Returns the wanted notifications with their ids. Known ones keep their number, and new ones get a
 * free one. Leaves out the repeats of a reminder that has already rung, unless some are pending.
 */
function createScheduledNotices(
  wanted: readonly PlannedNotification[],
  known: readonly ShownNotification[],
  shown: readonly ShownNotification[],
  now: Date,
): Notice[] {
  const numbers = new Map(
    known
      .filter(isScheduledReminder)
      .map((notification) => [ringOfNotification(notification), numberInId(notification.id)]),
  );
  const used = new Set([...known, ...shown].map(({ id }) => numberInId(id)));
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
    return { ...texts, id: ringId(numbers.get(ring)!, copy), at: time, followsClock: true };
  });
}

/**
 * Returns the reminders that a snoozed notification still announces. If the user has snoozed one of them again,
 * alone or with fewer others, it rings only at its new time.
 */
function stillAnnounced({ data }: ScheduledNotification, snoozed: readonly ScheduledNotification[]) {
  const reminders = readNotifiedReminders(data);
  const snoozedAgain = snoozed
    .filter(isRepeated)
    .map((notification) => readNotifiedReminders(notification.data))
    .filter((fewer) => fewer.length < reminders.length);
  const newKeys = new Set(snoozedAgain.flat().map(reminderKey));
  return reminders.filter((reminder) => !newKeys.has(reminderKey(reminder)));
}

/**
 * Returns the pending snoozed and late notifications with current texts, without answered reminders. Adds the
 * repeats of a snoozed persistent reminder.
 */
function createSnoozedNotices(pending: readonly ScheduledNotification[], findTexts: FindTexts): Notice[] {
  const notices = new Map<string, Notice>();
  // The first ring comes first: if it was snoozed again, it moves the repeats.
  const snoozed = pending.filter(isSnoozedOrLate).sort((a, b) => (a.id < b.id ? -1 : 1));
  for (const notification of snoozed) {
    const { id, time } = notification;
    if (notices.has(id)) continue;
    const reminders = stillAnnounced(notification, snoozed);
    if (reminders.length === 0) continue;
    const firstTime = time - repeatDelayOf(id);
    const texts = findTexts(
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
