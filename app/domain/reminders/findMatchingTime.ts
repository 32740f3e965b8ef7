import { byTime, dayOf, msBetween } from '../basics/dates';

/** A time at which something is due, "YYYY-MM-DD HH:mm:ss". */
export interface DueTime {
  time: string;
  /** Neither done nor skipped. */
  isOpen: boolean;
  /** The hour had passed when the reminder was added or switched on. */
  isFromBefore: boolean;
  /** Set if no other time follows: when the next one would have been due. */
  wouldFollow?: string;
}

interface Limits<Due> {
  /** True if the entry has as much as that time asks for. */
  isAsMuch?: (dueTime: Due) => boolean;
  /** If there are several times a day: how long before its time an entry may be made, in milliseconds. */
  maxAhead?: number;
  /** From which time of day on an entry can be meant for something that is due once that day. */
  morning?: string;
}

const hour = 3_600_000;

/**
 * Finds the due time that an entry logged at `time` is meant for. Takes the first of these that is open:
 *
 * 1. the nearest time, if it is less than an hour away,
 * 2. the latest time that has passed,
 * 3. the next time, once it is near (`canAnswerNext`),
 * 4. an earlier time, if the entry has as much as that asks for.
 *
 * Times of an earlier day count only until the next time is nearer. Returns undefined for an extra
 * entry.
 */
export function findMatchingTime<Due extends DueTime>(
  time: string,
  times: readonly Due[],
  { isAsMuch = () => true, maxAhead = Infinity, morning = '06:00:00' }: Limits<Due> = {},
): Due | undefined {
  const distanceTo = (dueTime: Due) => Math.abs(msBetween(dueTime.time, time));
  const inOrder = [...times].sort(byTime);
  const next = inOrder.find((dueTime) => dueTime.time > time);
  /**
   * True if the time is open, and it isn't too late for it. For a time of an earlier day, or one that
   * had passed when it was added, it is too late once the next time is nearer; if no other time follows,
   * once `wouldFollow` has passed.
   */
  const canStillBeAnswered = (dueTime: Due) => {
    const isOld = dueTime.time <= time && (dueTime.isFromBefore || dayOf(dueTime.time) < dayOf(time));
    const isNextNearer = next
      ? distanceTo(next) <= distanceTo(dueTime)
      : (dueTime.wouldFollow ?? time) < time;
    return dueTime.isOpen && !(isOld && isNextNearer);
  };
  /**
   * Returns the time that is due exactly when `due` is, if it is open. Of two, prefers the one that was
   * added before its hour had passed.
   */
  const findOpenWithSameTime = (due: Due | undefined) => {
    const open = inOrder.filter((dueTime) => dueTime.time === due?.time && canStillBeAnswered(dueTime));
    return open.find((dueTime) => !dueTime.isFromBefore) ?? open[0];
  };
  const past = inOrder.filter((dueTime) => dueTime.time <= time).reverse();
  const last: Due | undefined = past[0];
  const nearest = last && next ? (distanceTo(last) <= distanceTo(next) ? last : next) : (last ?? next);

  const isNextNear = next && canAnswerNext(next, time, inOrder, { isAsMuch, maxAhead, morning });
  return (
    (nearest && distanceTo(nearest) < hour && findOpenWithSameTime(nearest)) ||
    findOpenWithSameTime(last) ||
    (isNextNear && findOpenWithSameTime(next)) ||
    past.find((past) => canStillBeAnswered(past) && isAsMuch(past))
  );
}

/**
 * True if an entry at `time` can answer the next time early. If that is the only time of its day, this
 * begins that day at `morning`, or in the last third of the pause before it. If there are several, it
 * begins in the last third, at most `maxAhead` early, and needs the full amount.
 */
function canAnswerNext<Due extends DueTime>(
  next: Due,
  time: string,
  inOrder: readonly Due[],
  { isAsMuch, maxAhead, morning }: Required<Limits<Due>>,
): boolean {
  const day = dayOf(next.time);
  const isInLastThird = 3 * msBetween(time, next.time) <= pauseBefore(next, inOrder);
  const isOnlyOneOfDay = inOrder.every(
    (dueTime) => dueTime.time === next.time || dayOf(dueTime.time) !== day,
  );
  if (isOnlyOneOfDay) return isInLastThird || time >= `${day} ${morning}`;
  return isInLastThird && msBetween(time, next.time) <= maxAhead && isAsMuch(next);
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
