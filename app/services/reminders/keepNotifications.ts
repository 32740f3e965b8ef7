import { timeOf } from '@/domain/basics/dates';
import { announcedIn } from '@/domain/reminders/announced';
import { ringOf, type ReminderNotification, type WantedNotification } from '@/domain/reminders/notifications';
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
  wanted(places: number): readonly WantedNotification[];
  /** What a notification about these says now; nothing when they were answered or deleted. */
  standing(reminders: DayReminder[], time: number): ReminderNotification | undefined;
}

/** A phone forgets what is scheduled beyond this. */
const mostPending = 64;
/** Some places are left for other things, whatever waits already. */
export const mostRings = 55;

/** "7" for a reminder that rings once, "7_0" to "7_4" for one that rings again. */
export const isRing = ({ id, data }: ShownNotification): boolean =>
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
const isSnooze = ({ id }: ShownNotification): boolean => id.startsWith(snoozePrefix);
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
  const notices = [...rings(wanted, pending, shown, now), ...snoozes(pending, standing)];
  const kept = new Set(notices.map(({ id }) => id));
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
  const answered = shown.filter((one) => isReminder(one) && !standing(announcedIn(one.data), 0));
  // Nobody who has reminders needs to be told to add one.
  const outdated = wanted.length > 0 ? idsOf('addReminders').filter((id) => waiting.has(id)) : [];
  const gone = [...leftOver, ...answered.map(({ id }) => id), ...outdated];
  if (gone.length > 0) await notifications.cancel(gone);
}

/** What waits already keeps its number; the others get free ones. */
function rings(
  wanted: readonly WantedNotification[],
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
    return { ...said, id: copy === null ? number : `${number}_${copy}`, at: time };
  });
}

function ringIn({ data }: Pick<ShownNotification, 'data'>): string | undefined {
  const [first] = announcedIn(data);
  return first && ringOf(first);
}

const snoozes = (pending: readonly ScheduledNotification[], standing: Wishes['standing']): Notice[] =>
  pending.filter(isSnooze).flatMap(({ id, time, data }) => {
    const said = standing(announcedIn(data), time);
    return said ? { ...said, id, at: time } : [];
  });

function isSame(one: ScheduledNotification, other: ScheduledNotification): boolean {
  const fields = ['time', 'title', 'body', 'sound', 'category'] as const;
  return (
    fields.every((field) => one[field] === other[field]) &&
    Object.keys(other.data).every((key) => one.data[key] === other.data[key])
  );
}
