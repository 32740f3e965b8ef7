// Two phones have said something of a medication, unaware of each other. Both know 5 mg at 8:00, and then one of them says:
//                                   and the other one                then
//   "10 mg from Monday"             "15 mg from Friday"              5 mg, 10 mg from Monday, 15 mg from Friday
//   "Dose 10"                       a new time at noon               10 mg at both
//   "Last day: Friday"              "10 mg from Monday"              10 mg from Monday until Friday
//   it pauses until Friday          "10 mg from Monday"              10 mg from Friday
//   "10 mg from Monday"             "15 mg, Monday to Friday"        5 mg, 15 mg from Monday, 10 mg from Saturday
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

/** What is joined: the item as it is known by now, as a phone says it, and with what that changes, but for its times. */
export interface JoinedItem {
  known: ItemRow;
  said: ItemRow;
  item: ItemRow;
}

const goesByDose = (time: ReminderTime | undefined): boolean => time !== undefined && !time.amount;

/**
 * A time that goes by the dose of `by`, where the item has another one. It follows if it does so where that was said. One that isn't known
 * there is as much as somebody has read when they added it, unless others of that dose follow.
 */
function asMeant(time: ReminderTime, by: ItemRow, { known, said, item }: JoinedItem): ReminderTime {
  const [one, next] = [by, item].map(doseOf);
  if (time.amount || isSame(one, next)) return time;
  const { tracker_frequency: there = [] } = by === known ? said : known;
  const own = sameIn(there, time);
  const others = there.filter((its) => goesByDose(sameIn(by.tracker_frequency, its)));
  const isFollowing = own ? by === known && goesByDose(own) : others.length === 0 || others.some(goesByDose);
  return isFollowing ? time : withAmounts({ ...by, tracker_frequency: [time] }).tracker_frequency[0];
}

/** A time that one phone knows, with the dose that the item has by now. One that the other phone doesn't know gets its days, too. */
export function asInItem(time: ReminderTime, by: ItemRow, join: JoinedItem): ReminderTime {
  const { known, said, item } = join;
  const meant = asMeant(time, by, join);
  const others = (by === known ? said : known).tracker_frequency ?? [];
  if (sameIn(others, time)) return meant;
  const [first, end, formerFirst, formerEnd] = [item, by].flatMap(({ start_date, end_date }) =>
    [start_date, end_date].map(dayIn),
  );
  const begun = alignFirstDay(meant, { first, former: formerFirst, today: dayText() });
  // The other phone has taken the medication's last day off: it ends as the others do there.
  const last =
    formerEnd && !end && findLatestLastDay(others.filter((other) => firstDayOf(other) <= formerEnd));
  return last ? cutAfter(last, begun) : begun;
}

/**
 * One phone knows in which order two steps come, and the other one, unaware of that, has moved one of them, or the medication's first day.
 * What would begin once the next one has begun is skipped.
 */
function isSkipped(time: ReminderTime, times: readonly ReminderTime[], { known, said }: JoinedItem): boolean {
  return findSteps(time, times).some((next) => {
    const knowing = [said, known].map(({ tracker_frequency }) =>
      [time, next].map((time) => sameIn(tracker_frequency, time)),
    );
    const [its, itsNext] = knowing.find((both) => both.every(Boolean)) ?? [];
    return its && firstDayOf(its) < firstDayOf(itsNext!) && firstDayOf(time) >= firstDayOf(next);
  });
}

/** What the next step has other than the one before it. */
const otherThan = (step: ReminderTime, former: ReminderTime) => ({
  hour: clockOf(step) !== clockOf(former),
  amount: step.amount !== former.amount || step.amount_unit !== former.amount_unit,
});

/** “At 9:00 from Monday”, and “10 mg from Monday”: where each phone has changed only one of both, that is one step. */
function asOneStep(one: ReminderTime, other: ReminderTime, former: ReminderTime): ReminderTime | undefined {
  const [its, others] = [one, other].map((step) => otherThan(step, former));
  if (its.hour === others.hour || its.amount === others.amount) return undefined;
  const [{ dose_time }, { amount, amount_unit, dose_q }] = its.hour ? [one, other] : [other, one];
  return { ...withLastDay(one, findLatestLastDay([one, other])), dose_time, amount, amount_unit, dose_q };
}

/**
 * The steps, where two phones have said for the same day what comes next: the shorter one comes first, and the longer one after it. Of two
 * that last alike, it is the one that was heard first.
 */
const onceADay = (times: ReminderTime[]): ReminderTime[] =>
  times.flatMap((time) => {
    const steps = findSteps(time, times);
    const [one, other] = steps.filter((step) => firstDayOf(step) === firstDayOf(time));
    if (!other) return time;
    const former = steps[steps.indexOf(one) - 1];
    const both = former && asOneStep(one, other, former);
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

/** What is taken of a dose, now or later, isn't gone where each phone has let another of its steps go: what began first goes on. */
function keptByBoth(times: readonly ReminderTime[], join: JoinedItem): ReminderTime[] {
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
    .map((time) => asInItem(time, phones[0].includes(time) ? join.known : join.said, join));
}

/** A medication's times, with what both phones have said of them, each until the next one, and within its days. */
export function oneAfterTheOther(joined: ReminderTime[], join: JoinedItem): ReminderTime[] {
  const { end_date } = join.item;
  const kept = keptByBoth(setEndDates(joined, end_date), join);
  const added = kept.filter((time) => !sameIn(joined, time));
  const times = [...joined.map((time) => sameIn(kept, time) ?? time), ...added];
  const lasting = times.filter((time) => !isSkipped(time, times, join));
  return setEndDates(onceADay(lasting), end_date);
}
