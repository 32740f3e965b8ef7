// "40 mg for three days, then 20 mg again", or "5 mg daily, on Tuesdays and Thursdays 7.5 mg": what comes only on some days in the place of
// another dose says of which one it takes them (`days_of`): all until its last day (`all_days`), or those of its own weekdays. The other dose
// stays as somebody has said it, and has its days again once that one is over, is deleted, or moves.
import { addDays, dayText } from '../basics/dates';
import { sameId } from '../basics/same';
import type { Id, ReminderTime } from '../records/records';
import { fallsOn } from './fallsOn';
import {
  firstDayOf,
  hasDaysFrom,
  countsFromFirstDay,
  lastDayOf,
  isActiveOn,
  kindOf,
  ruleOf,
  findNextTurn,
  weekdayFlags,
  weekdaysOf,
} from './scheduleRows';
import { doseNumber, isStepOfSameDose, findNextStep, doseNumbersOf, findSteps } from './steps';

/** The time on the days that another one leaves it: not on its weekdays, or on every other day. */
function withoutDaysOf(time: ReminderTime, other: ReminderTime): ReminderTime {
  const [days, taken] = [time, other].map(weekdaysOf);
  if (!countsFromFirstDay(other))
    return { ...time, ...weekdayFlags((day) => days[day] === 1 && taken[day] === 0) };
  if (kindOf(time) !== 'Daily' || ruleOf(other) !== ruleOf(everyOtherDay)) return time;
  return { ...time, ...everyOtherDay, start_date: addDays(firstDayOf(other), 1) };
}

const everyOtherDay: ReminderTime = { ...weekdayFlags(() => false), days_count: 2, start_date: '2000-01-01' };

/** For so many days, rhythms are compared. */
const comparedDayCount = 28;
export const daysFrom = (first: string): string[] =>
  Array.from({ length: comparedDayCount }, (_, away) => addDays(first, away));

/** Whether it comes on some days of another dose, be that one step of it or the next, and leaves it the others. */
export function takesOnlySomeDays(
  said: ReminderTime,
  other: ReminderTime,
  times: readonly ReminderTime[],
): boolean {
  const steps = findSteps(other, times);
  const first = [firstDayOf(said), firstDayOf(steps[0]), dayText()].sort().at(-1)!;
  const days = daysFrom(first).filter(
    (day) => hasDaysFrom(said, day) && steps.some((one) => fallsOn(one, day)),
  );
  const shared = days.filter((day) => fallsOn(said, day)).length;
  return shared > 0 && shared < days.length;
}

const overriddenDosesOf = ({ days_of }: ReminderTime): Id[] => [days_of ?? []].flat();

/** The doses whose days it takes: these, and those whose days they take themselves. */
export const findOverriddenDoses = (others: readonly ReminderTime[]): Id[] => [
  ...new Set(others.flatMap((one) => [doseNumber(one), overriddenDosesOf(one)].flat(2))),
];

export const isOverrideOf = (one: ReminderTime, time: ReminderTime): boolean =>
  one !== time &&
  overriddenDosesOf(one).some((number) => doseNumbersOf(time).some((own) => sameId(own, number)));

/** Whether one of them comes in the place of the other: on its days, or as another step of that dose. */
export const areAlternatives = (one: ReminderTime, other: ReminderTime): boolean =>
  isOverrideOf(one, other) || isOverrideOf(other, one) || isStepOfSameDose(one, other);

/** Whether they are one dose to the person: another one for some days is. */
export const isStepOrTemporaryOverride = (one: ReminderTime, other: ReminderTime): boolean =>
  isStepOfSameDose(one, other) ||
  [one, other].some((time) => time.all_days && isOverrideOf(time, time === one ? other : one));

/** Whether that day is taken from it. */
export const isOverriddenOn = (time: ReminderTime, day: string, others: readonly ReminderTime[]): boolean =>
  others.some((one) => isOverrideOf(one, time) && (one.all_days ? isActiveOn(one, day) : fallsOn(one, day)));

/** The times without those that are replaced by then, whatever the day of the week. */
export const withoutTemporarilyReplaced = (
  day: string,
  times: readonly ReminderTime[],
): readonly ReminderTime[] => {
  const replacing = times.filter(({ all_days }) => all_days);
  return replacing.length === 0 ? times : times.filter((time) => !isOverriddenOn(time, day, replacing));
};

/**
 * Of the times that come on one day, each that is for itself. Several may come then in the place of one dose, as two phones have said it, or as
 * one of them has moved: it is one of them, first of all what was said for these very days; of days of the week, what was said last.
 */
export const keepOneOverridePerDose = <One extends ReminderTime>(coming: readonly One[]): readonly One[] => {
  const isSame = (one: ReminderTime, other: ReminderTime) =>
    overriddenDosesOf(one).some((dose) => overriddenDosesOf(other).some((it) => sameId(it, dose)));
  const [forThese, onWeekdays] = [true, false].map((isAll) =>
    coming.filter((one) => !one.all_days !== isAll),
  );
  const ranked = [...forThese, ...onWeekdays.reverse()];
  return coming.filter((time) => !ranked.slice(0, ranked.indexOf(time)).some((one) => isSame(one, time)));
};

/** Those of a medication's times that come on a day. */
export const findTimesOn = (day: string, times: readonly ReminderTime[]): readonly ReminderTime[] =>
  keepOneOverridePerDose(times.filter((time) => fallsOn(time, day) && !isOverriddenOn(time, day, times)));

/**
 * The time on the days that others leave it from now on, as lists show it: “20 mg, from Jan 16” while another dose is taken until then. Nothing
 * where none is left, or it was stopped before it began. What is over stands as it was.
 */
export function withoutOverriddenDays(
  time: ReminderTime,
  times: readonly ReminderTime[],
): ReminderTime | undefined {
  const others = times.filter((one) => isOverrideOf(one, time));
  const today = dayText();
  const from = hasDaysFrom(time, today) ? [firstDayOf(time), today].sort().at(-1)! : firstDayOf(time);
  const [some, all] = [true, false].map((isSome) => others.filter(({ all_days }) => !all_days === isSome));
  const first = findFirstFreeDay(from, all);
  if (first === undefined || !hasDaysFrom(time, first)) return undefined;
  const own = daysFrom(first).filter((day) => fallsOn(time, day));
  // Tuesday's dose that has become Wednesday's today: it ends before the next Tuesday.
  const isFollowed =
    isActiveOn(time, today) &&
    findNextStep(time, times) &&
    !hasDaysFrom(time, addDays(first, comparedDayCount));
  const hasNone = own.length > 0 ? own.every((day) => isOverriddenOn(time, day, some)) : isFollowed;
  if (hasNone) return undefined;
  const left = some.filter((one) => isActiveOn(one, first)).reduce(withoutDaysOf, time);
  return first === from ? left : { ...left, start_date: findNextTurn(time, first) };
}

/** The first day from that one on that none of them takes; nothing where one goes on for good. */
export function findFirstFreeDay(day: string, others: readonly ReminderTime[]): string | undefined {
  const taking = others.find((one) => isActiveOn(one, day));
  if (!taking) return day;
  const end = lastDayOf(taking);
  return end && findFirstFreeDay(addDays(end, 1), others);
}
