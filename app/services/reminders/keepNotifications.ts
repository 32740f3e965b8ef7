import { timeOf } from '@/domain/basics/dates';
import { readNotifiedReminders, reminderKey, findExpiry } from '@/domain/reminders/reminderState';
import {
  ringInterval,
  ringOf,
  type ReminderNotification,
  type PlannedNotification,
} from '@/domain/reminders/notifications';
import type { DayReminder } from '@/domain/records/dayReminders';
import { notifications } from '@/platform/notifications';
import type { ScheduledNotification, ShownNotification } from '@/platform/notifications.types';
import { reportError } from '../analytics';
import { notify, scheduled, type Notice } from './notify';
import { idsOf } from './nudges';

/** What the person's reminders ask for at a moment. */
export interface Wishes {
  now: Date;
  /** At most so many of them. */
  wanted(places: number): readonly PlannedNotification[];
  /** What a notification about these says now; nothing when they were answered or deleted. */
  standing(reminders: DayReminder[], time: number): ReminderNotification | undefined;
}

/** A phone forgets what is scheduled beyond this. */
const mostPending = 64;
/** Some places are left for other things, whatever waits already. */
export const mostRings = 55;

/** "7" for a reminder that rings once, "7_0" to "7_4" for one that rings again. */
export const isRing = ({ id, data }: Pick<ShownNotification, 'id' | 'data'>): boolean =>
  data.type === 'schedule' && /^\d+(_\d)?$/.test(id);
const numberOf = (id: string): string => id.split('_')[0];

/** The id itself and, of a persistent reminder, those of its later rings. */
export function withLaterRings(id: string): string[] {
  const [number, ring] = id.split('_');
  const places = [0, 1, 2, 3, 4].filter((place) => place >= Number(ring));
  return places.length > 0 ? places.map((place) => `${number}_${place}`) : [id];
}

/** Ends all rings to come that announce what this notification does, whatever their numbers are. */
export async function endRings({ data }: Pick<ShownNotification, 'data'>): Promise<void> {
  const ring = ringIn({ data });
  const pending = await notifications.pending();
  const same = pending.filter((one) => isRing(one) && ringIn(one) === ring);
  if (ring && same.length > 0) await notifications.cancel(same.map(({ id }) => id));
}

const snoozePrefix = 'snooze ';
/** What comes late says when it was due, what was put off says when it comes. */
const latePrefix = 'late ';
const isLate = ({ id }: ShownNotification): boolean => id.startsWith(latePrefix);
const isSnooze = (one: ShownNotification): boolean => one.id.startsWith(snoozePrefix) || isLate(one);
const isReminder = (one: ShownNotification): boolean => isRing(one) || isSnooze(one);

/** Snoozed once more, the same reminders ring at the later choice only. */
export const snoozeId = (reminderKeys: string[]): string => snoozePrefix + reminderKeys.join();

/**
 * Makes the pending notifications those that are wanted. Calls of one turn become one run, and runs never overlap.
 */
export function createKeeper(): (wishes: () => Wishes | null) => Promise<void> {
  let running: Promise<unknown> = Promise.resolve();
  let next: Promise<void> | null = null;
  return (wishes) => {
    next ??= running.then(async () => {
      next = null;
      const current = wishes();
      if (current) await keep(current);
    });
    running = next.catch(() => undefined);
    return next;
  };
}

export const keepNotifications = createKeeper();

/** First what is missing is scheduled, then what is left over is cancelled: the app may be killed in between. */
async function keep({ now, wanted: wantedIn, standing }: Wishes): Promise<void> {
  const [pending, shown] = await Promise.all([notifications.pending(), notifications.shown()]);
  const others = pending.filter((one) => !isRing(one)).length;
  const wanted = wantedIn(Math.min(mostRings, mostPending - others));
  const late = pending.filter((one) => isReminder(one) && dueOf(one) <= now.getTime() - grace);
  const left = late.flatMap((one) => leftToNext(one, wanted, now.getTime())).map(reminderKey);
  const isLeft = (reminder: DayReminder) => left.includes(reminderKey(reminder));
  // Without its former rings, one isn't repeated either.
  const before = pending.filter((one) => !readNotifiedReminders(one.data).some(isLeft));
  const notices = [
    ...rings(wanted, before, shown, now),
    ...snoozes(pending, standing).filter(({ id }) => !late.some((one) => one.id === id)),
    ...missed(late, isLeft, standing, now.getTime()),
  ];
  // Due a moment ago, while the phone was starting: it still rings, or is late by the next time.
  const isDueNow = (one: ScheduledNotification) =>
    isRing(one) && dueOf(one) <= now.getTime() && standing(readNotifiedReminders(one.data), 0) !== undefined;
  const dueNow = before.filter((one) => !late.includes(one) && isDueNow(one));
  const kept = new Set([...notices, ...dueNow].map(({ id }) => id));
  const leftOver = pending.filter((one) => isReminder(one) && !kept.has(one.id)).map(({ id }) => id);

  const waiting = new Map(pending.map((one) => [one.id, one]));
  for (const notice of notices) {
    const former = waiting.get(notice.id);
    if (former && isSame(former, scheduled(notice))) continue;
    if (!former && waiting.size >= mostPending && leftOver.length > 0) {
      const id = leftOver.pop()!;
      await notifications.cancel([id]);
      waiting.delete(id);
    }
    // One that the phone refuses must not keep the others from ringing.
    await notify(notice).catch(reportError);
    waiting.set(notice.id, scheduled(notice));
  }

  // What was taken in the app must not stay on the screen and ask for it again.
  const answered = shown.filter((one) => isReminder(one) && !standing(readNotifiedReminders(one.data), 0));
  // Nobody who has reminders needs to be told to add one.
  const outdated = wanted.length > 0 ? idsOf('addReminders').filter((id) => waiting.has(id)) : [];
  const gone = [...leftOver, ...answered.map(({ id }) => id), ...outdated];
  if (gone.length > 0) await notifications.cancel(gone);
}

/** What a phone still holds so long after its time, in milliseconds, it has never shown. */
const grace = 60_000;
/** The phone takes no time that is past when it gets to it. */
const moment = 10_000;

/** When it was to ring, by the clock of the place where the phone is now. */
function dueOf({ id, time, data }: ScheduledNotification): number {
  const [first] = readNotifiedReminders(data);
  if (!first || !isRing({ id, data })) return time;
  return timeOf(first.time).getTime() + delayOf(id);
}

/** How long a repeat comes after the first ring, in milliseconds. */
const delayOf = (id: string): number => Number(id.split('_')[1] ?? 0) * ringInterval;

/**
 * Doses that nobody slept through: after a flight to the east, the clock has jumped over their hour. Where the next one of
 * the medication comes nearer to that hour at home, it takes their place: the last one may have been taken an hour ago.
 */
function leftToNext(
  one: ScheduledNotification,
  wanted: readonly PlannedNotification[],
  now: number,
): DayReminder[] {
  const atHome = one.time - delayOf(one.id);
  if (!isRing(one) || atHome <= now) return [];
  return readNotifiedReminders(one.data).filter((dose) => {
    const isOfSame = ({ reminder_type, id }: DayReminder) =>
      reminder_type === 'supp_reminder' && reminder_type === dose.reminder_type && id === dose.id;
    const next = wanted.find(
      ({ due, data }) => timeOf(due).getTime() > now && readNotifiedReminders(data).some(isOfSame),
    );
    return next !== undefined && Math.abs(timeOf(next.due).getTime() - atHome) < atHome - now;
  });
}

/** The phone was off or in the air: what it should have shown comes now, once for all repeats. */
function missed(
  late: readonly ScheduledNotification[],
  isLeft: (reminder: DayReminder) => boolean,
  standing: Wishes['standing'],
  now: number,
): Notice[] {
  const isWorth = (reminder: DayReminder) => !isLeft(reminder) && (findExpiry([reminder]) ?? Infinity) >= now;
  const notices = late.flatMap((one): Notice[] => {
    const reminders = readNotifiedReminders(one.data).filter(isWorth);
    const said = reminders.length > 0 && standing(reminders, timeOf(reminders[0].time).getTime());
    return said ? [{ ...said, id: latePrefix + reminders.map(reminderKey).join(), at: now + moment }] : [];
  });
  return [...new Map(notices.map((notice) => [notice.id, notice])).values()];
}

/** What waits already keeps its number; the others get free ones. */
function rings(
  wanted: readonly PlannedNotification[],
  pending: readonly ShownNotification[],
  shown: readonly ShownNotification[],
  now: Date,
): Notice[] {
  const numbers = new Map(pending.filter(isRing).map((one) => [ringIn(one), numberOf(one.id)]));
  const used = new Set([...pending, ...shown].map(({ id }) => numberOf(id)));
  let last = 0;
  const freeNumber = (): string => {
    do last += 1;
    while (used.has(String(last)));
    return String(last);
  };
  return wanted.flatMap(({ due, ring, copy, time, ...said }) => {
    // After the first ring the others wait, or the person has dealt with them: they are never made again.
    if (!numbers.has(ring) && timeOf(due) <= now) return [];
    if (!numbers.has(ring)) numbers.set(ring, freeNumber());
    const number = numbers.get(ring)!;
    return { ...said, id: copy === null ? number : `${number}_${copy}`, at: time, followsClock: true };
  });
}

function ringIn({ data }: Pick<ShownNotification, 'data'>): string | undefined {
  const [first] = readNotifiedReminders(data);
  return first && ringOf(first);
}

const snoozes = (pending: readonly ScheduledNotification[], standing: Wishes['standing']): Notice[] =>
  pending.filter(isSnooze).flatMap((one) => {
    const { id, time, data } = one;
    const reminders = readNotifiedReminders(data);
    const said = standing(reminders, isLate(one) ? timeOf(reminders[0].time).getTime() : time);
    return said ? { ...said, id, at: time } : [];
  });

function isSame(one: ScheduledNotification, other: ScheduledNotification): boolean {
  const fields = ['time', 'followsClock', 'title', 'body', 'sound', 'category'] as const;
  return (
    fields.every((field) => one[field] === other[field]) &&
    Object.keys(other.data).every((key) => one.data[key] === other.data[key])
  );
}
