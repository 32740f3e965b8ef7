// Two phones may both say what comes in a dose's place, unaware of each other: "10 mg from tomorrow", and "15 mg from
// Friday". Still, what is taken goes on until what comes in its place begins, and no day has both.
import { addDays, dayIn } from '../basics/dates';
import { dosesAsked, exact } from '../basics/doses';
import { sameId } from '../basics/same';
import type { ReminderScheduleRow } from '../records/records';
import { areOfOtherDays, beginOf, begunOn, hoursAway } from './itemDays';
import { clockOf } from './scheduleRows';

type Time = ReminderScheduleRow;

const find = (times: readonly Time[], { id }: Time) => times.find((one) => sameId(one.id, id));
const endedBefore = <One extends Time>(time: One, next: Time): One => ({
  ...time,
  end_date: addDays(beginOf(next), -1),
});

const inOrder = (times: readonly Time[]): Time[] =>
  [...times].sort((one, other) => beginOf(one).localeCompare(beginOf(other)));

/** What begins right after the last day of one of these times, at the nearest hour. */
export function nextOf(time: Time | undefined, times: readonly Time[]): Time | undefined {
  const end = dayIn(time?.end_date);
  if (!time || !end) return undefined;
  return times
    .filter((one) => beginOf(one) === addDays(end, 1) && !areOfOtherDays(one, time))
    .sort((one, other) => hoursAway(one, time) - hoursAway(other, time))[0];
}

const lastsUntil = (time: Time, day: string): boolean => (dayIn(time.end_date) ?? day) >= day;

/** All that comes in its place, one after the other. */
function allNextOf(time: Time | undefined, times: readonly Time[]): Time[] {
  const next = nextOf(time, times);
  return next && beginOf(next) > beginOf(time!) ? [next, ...allNextOf(next, times)] : [];
}

/** Both begin on the same day: the hour of one and the amount of the other, where only one of them has changed it. */
function asBothSay(one: Time, other: Time, former: Time): Time {
  const isSameHour = clockOf(one) === clockOf(former);
  const isSameAmount = exact(dosesAsked(one)) === exact(dosesAsked(former));
  const { dose_time, dose_q } = other;
  return { ...one, ...(isSameHour && { dose_time }), ...(isSameAmount && { dose_q }) };
}

interface Phones {
  /** The times as this phone wants them. */
  said: readonly Time[];
  /** … and as another one has left them meanwhile. */
  known: readonly Time[];
  /** Whether this phone has said the last day of a time. */
  isEndSaid: (time: Time) => boolean;
}

/** A medication's times as two phones have changed them, one after the other. */
export function inTurn(joined: Time[], { said, known, isEndSaid }: Phones): Time[] {
  // One phone has said its first day, and the other one, as something else was to follow, an earlier last day.
  const isFollowed = (time: Time) => [said, known].some((list) => nextOf(find(list, time), list));
  const isCrossed = (time: Time) => !lastsUntil(time, beginOf(time)) && isFollowed(time);
  let times = joined.map((one) => (isCrossed(one) ? { ...one, end_date: null } : one));
  const put = (time: Time, as: Time | undefined) =>
    (times = times.flatMap((one) => (sameId(one.id, time.id) ? (as ?? []) : one)));
  const settled = new Set<Time['id']>();

  /** Each of these steps lasts until the next one, whichever phone has said it. */
  const putInTurn = (steps: readonly Time[], before: Time) => {
    let [former, last]: [Time, Time | undefined] = [before, undefined];
    for (const one of inOrder(steps)) {
      if (last && beginOf(one) === beginOf(last)) {
        const both = asBothSay(last, one, former);
        put(last, both);
        put(one, undefined);
        last = both;
        continue;
      }
      if (last) {
        put(last, endedBefore(last, one));
        settled.add(last.id);
        former = last;
      }
      last = one;
    }
  };

  for (const { id } of joined) {
    const time = find(times, { id });
    if (!time || settled.has(id)) continue;
    const [own, others] = [said, known].map((list) =>
      allNextOf(find(list, time), list).flatMap((one) => find(times, one) ?? []),
    );
    const unseen = others.filter((one) => !find(said, one));
    const isToFollow = (one: Time) => beginOf(time) < beginOf(one) || !find(known, one);
    // The other phone has added steps, or this time still comes when one begins that is to follow it.
    if (unseen.length > 0 || own.some((one) => isToFollow(one) && lastsUntil(time, beginOf(one)))) {
      putInTurn([time, ...own, ...unseen], find(known, time) ?? time);
      continue;
    }
    // Whoever saw it, and left its last day as it was, meant that.
    const isSeen = find(said, time) !== undefined;
    if (isSeen && find(known, time) && !isEndSaid(time)) continue;
    const from = isSeen ? said : known;
    const next = nextOf(find(from, time), from);
    const nextNow = next && find(times, next);
    // What was to follow is gone, or comes on another day by now.
    if (next && !nextNow) put(time, { ...time, end_date: next.end_date ? time.end_date : null });
    else if (nextNow && beginOf(nextNow) > beginOf(time)) put(time, endedBefore(time, nextNow));
    else if (next && nextNow) put(nextNow, begunOn(nextNow, beginOf(next)));
  }
  return times;
}
