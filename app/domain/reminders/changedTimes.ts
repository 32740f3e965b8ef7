// What becomes of an item's reminder times when somebody changes, puts off or deletes one of them. Those of a medication are steps of one
// dose (`DoseSteps`): what is taken goes on until what comes in its place begins.
//
// Somebody takes 1 mg daily. On May 22, they say:
//   "2 mg from May 30"     `untilThen`   1 mg is taken now: it goes on until May 29, and 2 mg are a step of their own.
//   … "from June 6"        `withSaid`    It is taken out, and put in on June 6. 1 mg lasts until the next step: until June 5.
//   … "from today"         `withSaid`    Now 2 mg take the place of the 1 mg, by whose id logs know what is taken today.
// On the next day, "3 mg from June 1", and they delete that again:
//                          `without`     2 mg go on for good.
import { addDays, dayText } from '../basics/dates';
import { beginOf, begunOn } from '../planItems/itemDays';
import type { ItemRow } from '../planItems/itemForms';
import { comesFrom } from '../planItems/scheduleRows';
import type { ReminderScheduleRow } from '../records/records';
import { DoseSteps, endOf, lastingUntil } from './doseSteps';
import { untilThen, type SaidStep } from './untilThen';

type Time = ReminderScheduleRow;

interface Change {
  /** Which of the times; a new one stands behind the last. */
  place: number;
  /** What it becomes; without it, it is deleted. */
  said?: Time;
  /** The item, if it is a medication. */
  dosed?: ItemRow;
  /** … and as it is saved: nobody takes yet what stands on its page since. */
  saved?: ItemRow;
}

interface Changed {
  times: Time[];
  /** Where the changed time stands by now. */
  place: number;
}

/** Logs may know a time by its place: it keeps it, and a new one goes last. */
export function withTime(times: readonly Time[], change: Change, now: Date): Changed {
  const { place, said, dosed, saved } = change;
  const { [place]: former } = times;
  if (!dosed || !former) {
    const changed = times.flatMap((one) => (one !== former ? [one] : said ? [said] : []));
    return { times: place === times.length && said ? [...changed, said] : changed, place };
  }
  const steps = new DoseSteps(times, dayText(now), saved);
  if (!said) return { times: without(former, steps, dayText(now)), place };
  return withSaid({ former, said, steps, dosed, saved }, now);
}

/** The times without one of them. What it was to take the place of goes on: until the next step, or for good. A pause stays one. */
function without(former: Time, steps: DoseSteps, today: string): Time[] {
  const before = beginOf(former) > today ? steps.before(former) : [];
  const goesOn = before.filter((one) => !steps.isPausedAfter(one));
  const [next] = steps.allAfter(former);
  const lasting = (one: Time): Time =>
    next ? lastingUntil(next, one) : endOf(former) ? one : { ...one, end_date: null };
  return steps.times
    .filter((one) => one !== former)
    .map((one) => (goesOn.includes(one) ? lasting(one) : one));
}

/** The times with one of them as somebody has said it. */
function withSaid(change: SaidStep, now: Date): Changed {
  const { former, said, steps } = change;
  const beginsEarlier = (one: Time) => beginOf(one) < beginOf(said);
  const beginsNoEarlier = (one: Time) => !beginsEarlier(one);
  // What a time becomes, or nothing. All others stay as they are.
  const becomes = new Map<Time, Time | undefined>();

  // 1. The step is taken out. What is taken now goes on without it.
  const { itself, before } = untilThen(change, now);
  const after = steps.allAfter(former);
  becomes.set(former, undefined);

  // 2. It is put in where it begins now. Moved before a step that it was to follow, it takes the place of that one, too.
  const goesOn = steps.lastOf(before.filter(beginsEarlier));
  const overtaken = after.filter(beginsEarlier);
  for (const one of before.filter(beginsNoEarlier)) becomes.set(one, undefined);

  // 3. Each lasts until the next one. Where somebody has said its last day, the next one begins after that.
  const following = after.find((one) => beginOf(one) > beginOf(said));
  const put = following && !endOf(said) ? lastingUntil(following, said) : { ...said };
  const next = overtaken[0] ?? put;
  for (const one of goesOn) becomes.set(one, steps.lastingUntil(next, one));
  for (const one of overtaken.slice(-1)) becomes.set(one, lastingUntil(put, one));
  for (const one of after.filter(beginsNoEarlier)) becomes.set(one, begunAfter(put, one));

  // 4. Logs know what is taken today by its id: it keeps that, and a step that is brought forward to today gets it.
  const today = dayText(now);
  const isTakenNow = (one: Time) => beginOf(one) <= today && comesFrom(one, today);
  const own = (beginOf(said) <= today && [...goesOn, ...before].find(isTakenNow)) || former;
  put.id = itself ? undefined : own.id;
  becomes.set(own, itself ? lastingUntil(next, itself) : put);

  const changed = steps.times.flatMap((one) => (becomes.has(one) ? (becomes.get(one) ?? []) : one));
  const times = itself ? [...changed, put] : changed;
  return { times, place: times.indexOf(put) };
}

/** A step that comes after another one: it begins once that has ended, if it still comes then. */
function begunAfter(step: Time, time: Time): Time | undefined {
  const end = endOf(step);
  if (!end) return undefined;
  const first = addDays(end, 1);
  if (beginOf(time) >= first) return time;
  return comesFrom(time, first) ? begunOn(time, first) : undefined;
}
