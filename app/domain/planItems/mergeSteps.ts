// Merges what two phones have changed in a medication, unaware of each other. Both know 5 mg at 8:00. Then:
//
//   one phone                 the other phone             result
//   "10 mg from Monday"       "15 mg from Friday"         5 mg, 10 mg from Monday, 15 mg from Friday
//   "Dose 10"                 a new time at noon          10 mg at both
//   "Last day: Friday"        "10 mg from Monday"         10 mg from Monday until Friday
//   a pause until Friday      "10 mg from Monday"         10 mg from Friday
//   "10 mg from Monday"       "15 mg, Monday to Friday"   5 mg, 15 mg from Monday, 10 mg from Saturday
import { withAmounts } from '../basics/askedBy';
import { addDays, dayIn, dayText } from '../basics/dates';
import { doseOf } from '../basics/doses';
import { isSame, sameIn } from '../basics/same';
import type { ReminderTime } from '../records/records';
import { alignFirstDay, continueFrom } from './itemDays';
import type { ItemRow } from './itemForms';
import { firstDayOf, clockOf, hasDaysFrom, isActiveOn } from './scheduleRows';
import {
  setEndDates,
  isStepOfSameDose,
  findLatestLastDay,
  cutAfter,
  ownLastDay,
  findSteps,
  withLastDay,
} from './steps';

/**
 * The item as it is stored (`known`), as a phone sends it (`said`), and with that phone's changes but for
 * the times (`item`).
 */
export interface MergedItem {
  known: ItemRow;
  said: ItemRow;
  item: ItemRow;
}

const goesByDose = (time: ReminderTime | undefined): boolean => time !== undefined && !time.amount;

/**
 * Returns a time that follows the dose of `by` for an item with another dose. It follows that one, too, if
 * it does so on the phone that has changed the dose. If that phone doesn't know the time, it follows unless
 * all other times there have stopped to.
 */
function withMeantAmount(time: ReminderTime, by: ItemRow, { known, said, item }: MergedItem): ReminderTime {
  const [one, next] = [by, item].map(doseOf);
  if (time.amount || isSame(one, next)) return time;
  const { tracker_frequency: there = [] } = by === known ? said : known;
  const own = sameIn(there, time);
  const others = there.filter((its) => goesByDose(sameIn(by.tracker_frequency, its)));
  const isFollowing = own ? by === known && goesByDose(own) : others.length === 0 || others.some(goesByDose);
  return isFollowing ? time : withAmounts({ ...by, tracker_frequency: [time] }).tracker_frequency[0];
}

/**
 * Returns a time of one phone for the merged item, with its dose. If the other phone doesn't know the time,
 * it also gets the item's first and last day.
 */
export function toMergedItem(time: ReminderTime, by: ItemRow, join: MergedItem): ReminderTime {
  const { known, said, item } = join;
  const meant = withMeantAmount(time, by, join);
  const others = (by === known ? said : known).tracker_frequency ?? [];
  if (sameIn(others, time)) return meant;
  const [first, end, formerFirst, formerEnd] = [item, by].flatMap(({ start_date, end_date }) =>
    [start_date, end_date].map(dayIn),
  );
  const begun = alignFirstDay(meant, { first, former: formerFirst, today: dayText() });
  // The other phone has removed the medication's last day: the time ends as the others do there.
  const last =
    formerEnd && !end && findLatestLastDay(others.filter((other) => firstDayOf(other) <= formerEnd));
  return last ? cutAfter(last, begun) : begun;
}

/**
 * True if the step would begin once its next one has begun. One phone knows their order, and the other one
 * has moved one of them, or the medication's first day.
 */
function isSkipped(time: ReminderTime, times: readonly ReminderTime[], { known, said }: MergedItem): boolean {
  return findSteps(time, times).some((next) => {
    const knowing = [said, known].map(({ tracker_frequency }) =>
      [time, next].map((time) => sameIn(tracker_frequency, time)),
    );
    const [its, itsNext] = knowing.find((both) => both.every(Boolean)) ?? [];
    return its && firstDayOf(its) < firstDayOf(itsNext!) && firstDayOf(time) >= firstDayOf(next);
  });
}

/** Tells what a step changes. */
const findDifferences = (step: ReminderTime, former: ReminderTime) => ({
  hour: clockOf(step) !== clockOf(former),
  amount: step.amount !== former.amount || step.amount_unit !== former.amount_unit,
});

/**
 * "At 9:00 from Monday" and "10 mg from Monday": if each phone has changed only one of both, they are one
 * step.
 */
function combineSteps(
  one: ReminderTime,
  other: ReminderTime,
  former: ReminderTime,
): ReminderTime | undefined {
  const [its, others] = [one, other].map((step) => findDifferences(step, former));
  if (its.hour === others.hour || its.amount === others.amount) return undefined;
  const [{ dose_time }, { amount, amount_unit, dose_q }] = its.hour ? [one, other] : [other, one];
  return { ...withLastDay(one, findLatestLastDay([one, other])), dose_time, amount, amount_unit, dose_q };
}

/**
 * Keeps one step a day. If two phones have planned a step for the same day, the shorter one comes first,
 * and the longer one after it. If both last equally long, the first in the list stays.
 */
const keepOneStepPerDay = (times: ReminderTime[]): ReminderTime[] =>
  times.flatMap((time) => {
    const steps = findSteps(time, times);
    const [one, other] = steps.filter((step) => firstDayOf(step) === firstDayOf(time));
    if (!other) return time;
    const former = steps[steps.indexOf(one) - 1];
    const both = former && combineSteps(one, other, former);
    if (both || ownLastDay(one) === ownLastDay(other)) return time === one ? (both ?? one) : [];
    const [shorter, longer] =
      ownLastDay(one) === findLatestLastDay([one, other]) ? [other, one] : [one, other];
    if (time !== longer) return time === shorter ? time : [];
    const later = continueFrom(longer, addDays(ownLastDay(shorter)!, 1));
    const isOver = steps.some(
      (next) => firstDayOf(next) > firstDayOf(time) && firstDayOf(next) <= firstDayOf(later),
    );
    return isOver ? [] : later;
  });

/**
 * Brings back a step if each phone has let another one go, and nothing is left of a dose that both of them
 * have. The step that began first goes on.
 */
function restoreLostSteps(times: readonly ReminderTime[], join: MergedItem): ReminderTime[] {
  const phones = [join.known, join.said].map(({ tracker_frequency = [] }) => tracker_frequency);
  const isLater = (time: ReminderTime) => hasDaysFrom(time, dayText());
  const isNow = (time: ReminderTime) => isActiveOn(time, dayText());
  const isLost = (time: ReminderTime) =>
    [isNow, isLater].some((isTaken) => {
      const isLeft = (all: readonly ReminderTime[]) =>
        all.some((step) => isTaken(step) && isStepOfSameDose(step, time));
      return isTaken(time) && !isLeft(times) && phones.every(isLeft);
    });
  return phones
    .flat()
    .filter(isLost)
    .sort((a, b) => firstDayOf(a).localeCompare(firstDayOf(b)))
    .filter((time, place, all) => !all.slice(0, place).some((step) => isStepOfSameDose(step, time)))
    .map((time) => toMergedItem(time, phones[0].includes(time) ? join.known : join.said, join));
}

/** Merges the steps of both phones: each lasts until the next one, and within the medication's days. */
export function mergeSteps(joined: ReminderTime[], join: MergedItem): ReminderTime[] {
  const { end_date } = join.item;
  const kept = restoreLostSteps(setEndDates(joined, end_date), join);
  const added = kept.filter((time) => !sameIn(joined, time));
  const times = [...joined.map((time) => sameIn(kept, time) ?? time), ...added];
  const lasting = times.filter((time) => !isSkipped(time, times, join));
  return setEndDates(keepOneStepPerDay(lasting), end_date);
}
