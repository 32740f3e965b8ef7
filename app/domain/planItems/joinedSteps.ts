// Two phones have said something of a medication, unaware of each other. Both know 5 mg at 8:00, and then one of them says:
//                                   and the other one                then
//   "10 mg from Monday"             "15 mg from Friday"              5 mg, 10 mg from Monday, 15 mg from Friday
//   "Dose 10"                       a new time at noon               10 mg at both
//   "Last day: Friday"              "10 mg from Monday"              10 mg from Monday until Friday
//   it pauses until Friday          "10 mg from Monday"              10 mg from Friday
import { withAmounts } from '../basics/askedBy';
import { dayIn, dayText } from '../basics/dates';
import { doseOf } from '../basics/doses';
import { isSame, sameId } from '../basics/same';
import type { ReminderTime } from '../records/records';
import { begunBy } from './itemDays';
import type { ItemRow } from './itemForms';
import { beginOf, clockOf, comesFrom } from './scheduleRows';
import { inTurn, isOfOneDose, longest, notAfter, stepsOf, untilOwn } from './steps';

/** What is joined: the item as it is known by now, as a phone says it, and with what that changes, but for its times. */
export interface JoinedItem {
  known: ItemRow;
  said: ItemRow;
  item: ItemRow;
}

export const sameTime = (
  times: readonly ReminderTime[] = [],
  { id }: ReminderTime,
): ReminderTime | undefined => times.find((one) => sameId(one.id, id));

const goesByDose = (time: ReminderTime | undefined): boolean => time !== undefined && !time.amount;

/**
 * A time that goes by the dose of `by`, where the item has another one. It follows if it does so where that was said. One that isn't known
 * there is as much as somebody has read when they added it, unless others of that dose follow. What is said in tablets stays that beside
 * milligrams.
 */
function asMeant(time: ReminderTime, by: ItemRow, { known, said, item }: JoinedItem): ReminderTime {
  const [one, next] = [by, item].map(doseOf);
  if (time.amount || isSame(one, next)) return time;
  const { tracker_frequency: there = [] } = by === known ? said : known;
  const own = sameTime(there, time);
  const others = there.filter((its) => goesByDose(sameTime(by.tracker_frequency, its)));
  const isFollowing = own
    ? by === known && goesByDose(own)
    : one.unit === next.unit && (others.length === 0 || others.some(goesByDose));
  return isFollowing ? time : withAmounts({ ...by, tracker_frequency: [time] }).tracker_frequency[0];
}

/** A time that one phone knows, with the dose that the item has by now. One that the other phone doesn't know gets its days, too. */
export function asInItem(time: ReminderTime, by: ItemRow, join: JoinedItem): ReminderTime {
  const { known, said, item } = join;
  const meant = asMeant(time, by, join);
  const others = (by === known ? said : known).tracker_frequency ?? [];
  if (sameTime(others, time)) return meant;
  const [first, end, formerFirst, former] = [item, by].flatMap(({ start_date, end_date }) =>
    [start_date, end_date].map(dayIn),
  );
  const begun = begunBy(meant, { first, former: formerFirst, today: dayText() });
  // Where the last day was taken off, as something begins after it, all else ends there all the same.
  const isFurther = former && !end && others.some((one) => beginOf(one) > former);
  return isFurther ? notAfter(former, begun) : begun;
}

/** Two phones may have said for the same day what comes next: the hour of one and the amount of the other, where only one has changed it. */
const onceADay = (times: ReminderTime[]): ReminderTime[] =>
  times.flatMap((time) => {
    const steps = stepsOf(time, times);
    const [one, other] = steps.filter((step) => beginOf(step) === beginOf(time));
    if (!other) return time;
    if (time !== one) return [];
    const former = steps[steps.indexOf(one) - 1] ?? {};
    const isSameHour = clockOf(one) === clockOf(former);
    const isSameAmount = former.id && one.amount === former.amount && one.amount_unit === former.amount_unit;
    const { dose_time, amount, amount_unit, dose_q } = other;
    return {
      ...untilOwn(one, longest([one, other])),
      ...(isSameHour && { dose_time }),
      ...(isSameAmount && { amount, amount_unit, dose_q }),
    };
  });

/** Whether one comes by then in the place of another, which was put off. */
function isInPlaceOf(time: ReminderTime, one: ReminderTime): boolean {
  const [begin, first] = [one, time].map(beginOf);
  return comesFrom(one, first) && (begin < first || (begin === first && first > dayText()));
}

/**
 * What a phone takes, now or later, of a dose of which nothing is left then: each phone has let another of its steps go, as both have
 * brought forward what comes next.
 */
function keptByBoth(times: readonly ReminderTime[], { known, said }: JoinedItem): ReminderTime[] {
  const isLater = (time: ReminderTime) => comesFrom(time, dayText());
  const isNow = (time: ReminderTime) => isLater(time) && beginOf(time) <= dayText();
  const [there, told] = [known, said].map(({ tracker_frequency = [] }) => tracker_frequency);
  return told.filter((time) =>
    [isNow, isLater].some((isTaken) => {
      const isLeft = (one: ReminderTime) => isTaken(one) && isOfOneDose(one, time);
      return isTaken(time) && !times.some(isLeft) && there.some(isLeft);
    }),
  );
}

/** A medication's times, with what both phones have said of them, each until the next one, and within its days. */
export function oneAfterTheOther(joined: ReminderTime[], item: JoinedItem): ReminderTime[] {
  const kept = keptByBoth(joined, item).filter((time) => !sameTime(joined, time));
  const times = [...joined, ...kept];
  const isSkipped = (time: ReminderTime) =>
    !comesFrom(time, beginOf(time)) && stepsOf(time, times).some((one) => isInPlaceOf(time, one));
  return inTurn(onceADay(times.filter((time) => !isSkipped(time))), item.item.end_date);
}
