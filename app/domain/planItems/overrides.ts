// An override replaces another dose on some days. It names the overridden doses in `days_of`. These stay
// stored as the user entered them, and have their days again once the override ends, moves or is deleted.
//
//   "40 mg for three days, then 20 mg again"         replaces the 20 mg on every day until its own last day (`all_days`)
//   "5 mg daily, 7.5 mg on Tuesdays and Thursdays"   replaces the 5 mg only on these weekdays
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
  scheduleKindOf,
  describeRule,
  findNextIntervalStart,
  weekdayFlags,
  weekdaysOf,
} from './scheduleRows';
import { chooseDoseNumber, isStepOfSameDose, findNextStep, doseNumbersOf, findSteps } from './steps';

/** Returns the time on the days that an override leaves it: the other weekdays, or every other day. */
function withoutDaysOf(time: ReminderTime, override: ReminderTime): ReminderTime {
  const [days, taken] = [time, override].map(weekdaysOf);
  if (!countsFromFirstDay(override))
    return { ...time, ...weekdayFlags((day) => days[day] === 1 && taken[day] === 0) };
  if (scheduleKindOf(time) !== 'Daily' || describeRule(override) !== describeRule(everyOtherDay)) return time;
  return { ...time, ...everyOtherDay, start_date: addDays(firstDayOf(override), 1) };
}

const everyOtherDay: ReminderTime = { ...weekdayFlags(() => false), days_count: 2, start_date: '2000-01-01' };

/** Repeating schedules are compared over four weeks. */
const comparedDayCount = 28;
/** Returns the 28 days from `first` on. */
export const listComparedDays = (first: string): string[] =>
  Array.from({ length: comparedDayCount }, (_, away) => addDays(first, away));

/** True if a new dose falls on some of the days of another one and its steps, but not on all of them. */
export function takesOnlySomeDays(
  requested: ReminderTime,
  other: ReminderTime,
  times: readonly ReminderTime[],
): boolean {
  const steps = findSteps(other, times);
  const first = [firstDayOf(requested), firstDayOf(steps[0]), dayText()].sort().at(-1)!;
  const days = listComparedDays(first).filter(
    (day) => hasDaysFrom(requested, day) && steps.some((step) => fallsOn(step, day)),
  );
  const shared = days.filter((day) => fallsOn(requested, day)).length;
  return shared > 0 && shared < days.length;
}

const overriddenDosesOf = ({ days_of }: ReminderTime): Id[] => [days_of ?? []].flat();

/**
 * Returns the `days_of` of an override that replaces these doses: their numbers, and those of the doses
 * that they override themselves. The doses need a stored number (`step_of`): without one, they might get
 * another random number each time.
 */
export const listOverriddenNumbers = (others: readonly ReminderTime[]): Id[] => [
  ...new Set(others.flatMap((other) => [chooseDoseNumber(other), overriddenDosesOf(other)].flat(2))),
];

/** True if `step` overrides `time` on some days. */
export const isOverrideOf = (step: ReminderTime, time: ReminderTime): boolean =>
  step !== time &&
  overriddenDosesOf(step).some((number) =>
    doseNumbersOf(time).some((doseNumber) => sameId(doseNumber, number)),
  );

/** True if one overrides the other, or both are steps of one dose. */
export const areAlternatives = (a: ReminderTime, b: ReminderTime): boolean =>
  isOverrideOf(a, b) || isOverrideOf(b, a) || isStepOfSameDose(a, b);

/** True for two steps of one dose, and for a dose and its override for some days (`all_days`). */
export const isStepOrTemporaryOverride = (a: ReminderTime, b: ReminderTime): boolean =>
  isStepOfSameDose(a, b) || [a, b].some((time) => time.all_days && isOverrideOf(time, time === a ? b : a));

/** True if one of the others overrides the time on that day. */
export const isOverriddenOn = (time: ReminderTime, day: string, others: readonly ReminderTime[]): boolean =>
  others.some(
    (other) => isOverrideOf(other, time) && (other.all_days ? isActiveOn(other, day) : fallsOn(other, day)),
  );

/** Leaves out the times that an `all_days` override replaces on that day. */
export const withoutTemporarilyReplaced = (
  day: string,
  times: readonly ReminderTime[],
): readonly ReminderTime[] => {
  const replacing = times.filter(({ all_days }) => all_days);
  return replacing.length === 0 ? times : times.filter((time) => !isOverriddenOn(time, day, replacing));
};

/**
 * Keeps at most one override for each dose, if these times are due on the same day. Two phones may each
 * have added one, or one was moved to the day of another. An `all_days` override wins, then the weekday
 * override that was added last.
 */
export const keepOneOverridePerDose = <Time extends ReminderTime>(
  dueTimes: readonly Time[],
): readonly Time[] => {
  const overrideSameDose = (a: ReminderTime, b: ReminderTime) =>
    overriddenDosesOf(a).some((dose) => overriddenDosesOf(b).some((otherDose) => sameId(otherDose, dose)));
  const [temporary, onWeekdays] = [true, false].map((isAll) =>
    dueTimes.filter((time) => !time.all_days !== isAll),
  );
  const ranked = [...temporary, ...onWeekdays.reverse()];
  return dueTimes.filter(
    (time) => !ranked.slice(0, ranked.indexOf(time)).some((higher) => overrideSameDose(higher, time)),
  );
};

/** Returns the times of a medication that are due on a day, with its overrides applied. */
export const findTimesOn = (day: string, times: readonly ReminderTime[]): readonly ReminderTime[] =>
  keepOneOverridePerDose(times.filter((time) => fallsOn(time, day) && !isOverriddenOn(time, day, times)));

/**
 * Returns the time as lists show it, on the days that its overrides leave it from now on: "20 mg, from Jan
 * 16", while another dose replaces it until then. Returns undefined if no day is left, or if it was stopped
 * before it began. A time that is over stays as it was.
 */
export function withoutOverriddenDays(
  time: ReminderTime,
  times: readonly ReminderTime[],
): ReminderTime | undefined {
  const others = times.filter((step) => isOverrideOf(step, time));
  const today = dayText();
  const firstShownDay = hasDaysFrom(time, today)
    ? [firstDayOf(time), today].sort().at(-1)!
    : firstDayOf(time);
  const [weekdayOverrides, temporaryOverrides] = [true, false].map((isSome) =>
    others.filter(({ all_days }) => !all_days === isSome),
  );
  const first = findFirstFreeDay(firstShownDay, temporaryOverrides);
  if (first === undefined || !hasDaysFrom(time, first)) return undefined;
  const dueDays = listComparedDays(first).filter((day) => fallsOn(time, day));
  // The user has moved Tuesday's dose to Wednesday today: the old step ends before the next Tuesday.
  const isFollowed =
    isActiveOn(time, today) &&
    findNextStep(time, times) &&
    !hasDaysFrom(time, addDays(first, comparedDayCount));
  const hasNoDayLeft =
    dueDays.length > 0 ? dueDays.every((day) => isOverriddenOn(time, day, weekdayOverrides)) : isFollowed;
  if (hasNoDayLeft) return undefined;
  const remaining = weekdayOverrides.filter((time) => isActiveOn(time, first)).reduce(withoutDaysOf, time);
  return first === firstShownDay
    ? remaining
    : { ...remaining, start_date: findNextIntervalStart(time, first) };
}

/**
 * Returns the first day, from `day` on, on which none of the others is active; undefined if one of them has
 * no end.
 */
export function findFirstFreeDay(day: string, others: readonly ReminderTime[]): string | undefined {
  const active = others.find((other) => isActiveOn(other, day));
  if (!active) return day;
  const end = lastDayOf(active);
  return end && findFirstFreeDay(addDays(end, 1), others);
}
