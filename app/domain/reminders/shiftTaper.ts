// One order at several hours: 40 mg twice a day for a week, then 20 mg for a week, then 10 mg. The day on which something changes is one day for
// all of them. Whoever moves it, be it for one reminder, moves all that was to begin or to end then, and what comes after that.
//
//   taken                                    said                   then
//   40 mg until May 29, 20 until June 5, 10  40 mg until June 5     20 mg until June 12, 10
//   …                                        20 mg from June 2      40 mg until June 1, 20 until June 8, 10
//   …                                        10 mg from May 30      40 mg until May 29, 10
//   8:00 and 20:00 until May 29              8:00 until June 5      20:00 until June 5
//   …                                        8:00 until May 25      20:00 until May 29: “in the evening only”
//   …, and then 8:00                         8:00 from May 25       20:00 until May 24
import { addDays, dayIn, daysBetween } from '../basics/dates';
import { continueFrom } from '../planItems/itemDays';
import type { ItemRow } from '../planItems/itemForms';
import { firstDayOf, lastDayOf, kindOf } from '../planItems/scheduleRows';
import {
  endsOnOwnLastDay,
  isStepOfSameDose,
  findLatestLastDay,
  ownLastDay,
  withLastDay,
} from '../planItems/steps';
import type { ReminderTime } from '../records/records';
import { withOwnLastDay } from './withOwnLastDay';
import { isPlannedOrCorrected } from './findReplacement';

interface MovedStep {
  original: ReminderTime;
  requested: ReminderTime;
  medication: ItemRow;
  movesAlone?: boolean;
  isPause?: boolean;
}

/** The times with that one on other days. */
export function shiftTaper(change: MovedStep, times: readonly ReminderTime[], today: string): ReminderTime[] {
  const { original, requested, medication } = change;
  const [end, last] = [original, requested].map(lastDayOf);
  // “In the evening only until Friday”: what comes at other hours keeps its days.
  const endsSooner = firstDayOf(requested) === firstDayOf(original) && end && last && last < end;
  const movesAlone = change.movesAlone || endsSooner;
  const isOwn = (one: ReminderTime) => isStepOfSameDose(one, original);
  // What is brought forward comes in the place of all that would have begun before it, or has.
  const isSkipped = (one: ReminderTime) =>
    isOwn(one) && firstDayOf(one) >= firstDayOf(requested) && firstDayOf(one) < firstDayOf(original);
  const left = times.filter((one) => !isSkipped(one));
  // What was said for some days, or once, is for these.
  const isAlong = (one: ReminderTime) =>
    kindOf(one) !== 'one-time' && !one.all_days && !original.all_days && (!movesAlone || isOwn(one));
  const away = findShifts(change, left.filter(isAlong), today);
  const isFollowed = end && last && left.some((one) => isAlong(one) && firstDayOf(one) > end);
  return left.map((one) => {
    if (one !== original) return isAlong(one) ? shiftStep(one, away, dayIn(medication.end_date)) : one;
    return isFollowed ? extendToNextStep(change, shiftLastDay(end, away)) : withOwnLastDay(change);
  });
}

/** By how many days what was to begin on a day, or no longer to come, moves. */
type ShiftByDay = ReadonlyMap<string, number>;

const dayAfter = (day: string): string => addDays(day, 1);
/** What had that last day has this one now. */
const shiftLastDay = (end: string, away: ShiftByDay): string => addDays(end, away.get(dayAfter(end)) ?? 0);

function shiftStep(time: ReminderTime, away: ShiftByDay, lastDay: string | undefined): ReminderTime {
  const end = lastDayOf(time);
  // What goes on until the next one has no last day to move.
  const isOpen = ownLastDay(time) === undefined && end !== lastDay;
  const last = end && !isOpen ? shiftLastDay(end, away) : undefined;
  const days = away.get(firstDayOf(time));
  if (days) return continueFrom(withLastDay(time, last), addDays(firstDayOf(time), days));
  return last && last !== end ? withLastDay(time, last) : time;
}

/** What begins on a day that moves is taken for as long as before: the day after it moves, too. */
function findShifts(change: MovedStep, times: readonly ReminderTime[], today: string): ShiftByDay {
  const { original, requested } = change;
  const [begin, first] = [original, requested].map(firstDayOf);
  const [end, last] = [original, requested].map(lastDayOf);
  // What is taken pauses, and ends as it did.
  const isPlanned = isPlannedOrCorrected(change, times, today);
  const byFirst = isPlanned ? daysBetween(begin, first) : 0;
  const away = new Map([[begin, byFirst]]);
  // Taken once more after its last day, it isn't taken for longer.
  if (!end || !last || (!isPlanned && first > end)) return away;
  const isOwnNext = (one: ReminderTime) => isStepOfSameDose(one, original) && firstDayOf(one) > end;
  const inOrder = [...times].sort((one, other) => firstDayOf(one).localeCompare(firstDayOf(other)));
  const isFollowed = inOrder.some((one) => firstDayOf(one) > end);
  // Of the last dose, its sheet has told the last day.
  const byLast = end === last ? (isFollowed ? byFirst : 0) : daysBetween(end, last);
  away.set(dayAfter(end), byLast);
  for (const one of inOrder) {
    if (one === original) continue;
    if (isOwnNext(one)) away.set(firstDayOf(one), byLast);
    const [days, until] = [away.get(firstDayOf(one)), lastDayOf(one)];
    if (days && until && !away.has(dayAfter(until))) away.set(dayAfter(until), days);
  }
  return away;
}

/** What was to be taken until the next one, for good without that, still is. */
const extendToNextStep = (change: MovedStep, end: string): ReminderTime => {
  const { original } = change;
  const until = endsOnOwnLastDay(original) ? end : findLatestLastDay([original, withLastDay(original, end)]);
  return withLastDay(withOwnLastDay(change), until);
};
