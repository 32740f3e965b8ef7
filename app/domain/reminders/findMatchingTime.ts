import { addDays, byTime, dayOf, msBetween } from '../basics/dates';

/** A time at which something is due, "YYYY-MM-DD HH:mm:ss". */
export interface DueTime {
  time: string;
  /** Neither done nor skipped. */
  isOpen: boolean;
  /** The hour had passed when the reminder was added or switched on. */
  wasAddedLate: boolean;
  /** Set if no other time follows: when the next one would have been due. */
  wouldFollow?: string;
}

interface Limits<Due> {
  /** True if the entry has as much as that time asks for. */
  isEnoughFor?: (dueTime: Due) => boolean;
  /** If there are several times a day: how long before its time an entry may be made, in milliseconds. */
  maxAhead?: number;
  /** From which time of day on an entry can be meant for something that is due once that day. */
  morning?: string;
}

const hour = 3_600_000;

/**
 * Finds the due time that an entry logged at `loggedAt` is meant for. Takes the first of these that can
 * still be answered:
 *
 * 1. the next time, if it is less than an hour away, and nearer than the last one,
 * 2. the last time that has passed,
 * 3. the next time, once it is near (`canAnswerEarly`),
 * 4. an earlier time, if the entry has as much as that asks for.
 *
 * Returns undefined for an extra entry.
 */
export function findMatchingTime<Due extends DueTime>(
  loggedAt: string,
  times: readonly Due[],
  { isEnoughFor = () => true, maxAhead = Infinity, morning = '06:00:00' }: Limits<Due> = {},
): Due | undefined {
  const inOrder = [...times].sort(byTime);
  const next = inOrder.find(({ time }) => time > loggedAt);
  const past = inOrder.filter(({ time }) => time <= loggedAt);
  const last = past.at(-1);
  const open = inOrder.filter((dueTime) => canStillBeAnswered(dueTime, loggedAt, next));
  const openNext = next && findDueAt(next.time, open);
  const openLast = last && findDueAt(last.time, open);
  if (openNext && isAlmostDue(next, loggedAt, last)) return openNext;
  if (openLast) return openLast;
  if (openNext && canAnswerEarly(next, loggedAt, inOrder, { isEnoughFor, maxAhead, morning }))
    return openNext;
  return past.filter((dueTime) => open.includes(dueTime) && isEnoughFor(dueTime)).at(-1);
}

const distance = ({ time }: DueTime, loggedAt: string): number => Math.abs(msBetween(time, loggedAt));

/**
 * True if the time is open, and it isn't too late for it. A time of today can be answered all day. For a
 * time of an earlier day, or one that had passed when it was added, it is too late once the next time is
 * nearer. If no other time follows, it is too late once `wouldFollow` has passed.
 */
function canStillBeAnswered(dueTime: DueTime, loggedAt: string, next: DueTime | undefined): boolean {
  const { time, isOpen, wasAddedLate, wouldFollow } = dueTime;
  if (!isOpen) return false;
  const lastsAllDay = !wasAddedLate && dayOf(time) === dayOf(loggedAt);
  if (time > loggedAt || lastsAllDay) return true;
  return next
    ? distance(dueTime, loggedAt) < distance(next, loggedAt)
    : (wouldFollow ?? loggedAt) >= loggedAt;
}

/** True if the next time is less than an hour away, and nearer than the last one. */
const isAlmostDue = (next: DueTime, loggedAt: string, last: DueTime | undefined): boolean =>
  distance(next, loggedAt) < Math.min(hour, last ? distance(last, loggedAt) : hour);

/** Finds what is due at exactly that time. Prefers what was added before its hour had passed. */
function findDueAt<Due extends DueTime>(time: string, open: readonly Due[]): Due | undefined {
  const due = open.filter((dueTime) => dueTime.time === time);
  return due.find(({ wasAddedLate }) => !wasAddedLate) ?? due[0];
}

/**
 * True if an entry can answer the next time before it is due:
 *
 *   times that day   from when on
 *   one              from `morning` on, or in the last third of the pause before it
 *   several          in the last third of the pause, at most `maxAhead` early, with the full amount
 *
 * If the next time is the very first one, the day after it counts, too: "twice a day, from tonight".
 */
function canAnswerEarly<Due extends DueTime>(
  next: Due,
  loggedAt: string,
  inOrder: readonly Due[],
  { isEnoughFor, maxAhead, morning }: Required<Limits<Due>>,
): boolean {
  const day = dayOf(next.time);
  const ahead = msBetween(loggedAt, next.time);
  const isInLastThird = 3 * ahead <= pauseBefore(next, inOrder);
  const isOnlyOneOfDay = countTimesADay(next, inOrder) === 1;
  return isOnlyOneOfDay
    ? isInLastThird || loggedAt >= `${day} ${morning}`
    : isInLastThird && ahead <= maxAhead && isEnoughFor(next);
}

/** Counts the times on the day of `next` or, if that is the first day and the one after has more, on that one. */
function countTimesADay(next: DueTime, inOrder: readonly DueTime[]): number {
  const countOn = (day: string) =>
    new Set(inOrder.filter(({ time }) => dayOf(time) === day).map(({ time }) => time)).size;
  const day = dayOf(next.time);
  return inOrder[0].time === next.time ? Math.max(countOn(day), countOn(addDays(day, 1))) : countOn(day);
}

/**
 * Returns the pause between a time and the one before it, in milliseconds. For the first time, returns
 * the pause after it; 0 if there is no other time.
 */
function pauseBefore(next: DueTime, inOrder: readonly DueTime[]): number {
  const before = inOrder.filter(({ time }) => time < next.time).at(-1);
  if (before) return msBetween(before.time, next.time);
  const after = inOrder.find(({ time }) => time > next.time);
  return after ? msBetween(next.time, after.time) : 0;
}
