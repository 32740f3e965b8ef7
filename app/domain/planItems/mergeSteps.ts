// Merges what two phones have changed in a medication, unaware of each other. Both know 5 mg at 8:00. Then:
//
//   one phone                 the other phone             result
//   "10 mg from Monday"       "15 mg from Friday"         5 mg, 10 mg from Monday, 15 mg from Friday
//   "Dose 10"                 a new time at noon          10 mg at both
//   "Last day: Friday"        "10 mg from Monday"         10 mg from Monday until Friday
//   a pause until Friday      "10 mg from Monday"         10 mg from Friday
//   "10 mg from Monday"       "15 mg, Monday to Friday"   5 mg, 15 mg from Monday, 10 mg from Saturday
import { withAmounts } from '../basics/doseOfTime';
import { addDays, dayIn, dayText } from '../basics/dates';
import { doseOf } from '../basics/doses';
import { isSame, findSame } from '../basics/same';
import type { ReminderTime } from '../records/records';
import { alignTimeWithFirstDay, continueFrom } from './itemDays';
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
 * The versions of an item that are merged: as it is stored (`known`), as a phone sends it (`sent`), and with
 * that phone's changes except for the reminder times (`merged`).
 */
export interface ItemVersions {
  known: ItemRow;
  sent: ItemRow;
  merged: ItemRow;
}

const followsDose = (time: ReminderTime | undefined): boolean => time !== undefined && !time.amount;

/**
 * True if a reminder time without an amount of its own gets the dose of the merged item. `source` is the
 * version that has the time. If one phone has changed the dose from 5 to 10 mg:
 *
 *   the time is                                               asks for
 *   stored, and still follows the dose in the sent version    10 mg
 *   stored, and has an amount of its own there                5 mg
 *   sent, and also stored                                     5 mg, as on the phone that has sent it
 *   only in `source`                                          10 mg
 *   only in `source`, and all times that followed the dose    5 mg
 *   have amounts of their own in the other version
 */
function shouldFollowMergedDose(time: ReminderTime, source: ItemRow, { known, sent }: ItemVersions): boolean {
  const { tracker_frequency: otherTimes = [] } = source === known ? sent : known;
  const other = findSame(otherTimes, time);
  if (other) return source === known && followsDose(other);
  const formerFollowers = otherTimes.filter((otherTime) =>
    followsDose(findSame(source.tracker_frequency, otherTime)),
  );
  return formerFollowers.length === 0 || formerFollowers.some(followsDose);
}

/**
 * Returns the time as it belongs into the merged item, which may have another dose than `source`. If the time
 * shouldn't follow that one, it gets the dose of `source` as its own amount.
 */
function adaptToMergedDose(time: ReminderTime, source: ItemRow, versions: ItemVersions): ReminderTime {
  const isSameDose = isSame(doseOf(source), doseOf(versions.merged));
  if (time.amount || isSameDose || shouldFollowMergedDose(time, source, versions)) return time;
  return withAmounts({ ...source, tracker_frequency: [time] }).tracker_frequency[0];
}

/**
 * Adapts a reminder time of `source`, one of the two versions, to the dose of the merged item. If the
 * other version lacks the time, also adapts it to the merged item's first and last day.
 */
export function toMergedTime(time: ReminderTime, source: ItemRow, versions: ItemVersions): ReminderTime {
  const { known, sent, merged } = versions;
  const adapted = adaptToMergedDose(time, source, versions);
  const others = (source === known ? sent : known).tracker_frequency ?? [];
  if (findSame(others, time)) return adapted;
  const [first, end, formerFirst, formerEnd] = [merged, source].flatMap(({ start_date, end_date }) =>
    [start_date, end_date].map(dayIn),
  );
  const aligned = alignTimeWithFirstDay(adapted, { first, former: formerFirst, today: dayText() });
  // The other phone has removed the medication's last day: the time ends as the others do there.
  const last =
    formerEnd && !end && findLatestLastDay(others.filter((other) => firstDayOf(other) <= formerEnd));
  return last ? cutAfter(last, aligned) : aligned;
}

/**
 * True if the step is left out because the next step begins before it, or on the same day: one phone knows
 * their order, and the other phone has moved one of the steps, or the medication's first day.
 */
function isSkipped(
  time: ReminderTime,
  times: readonly ReminderTime[],
  { known, sent }: ItemVersions,
): boolean {
  return findSteps(time, times).some((next) => {
    const knownPairs = [sent, known].map(({ tracker_frequency }) =>
      [time, next].map((time) => findSame(tracker_frequency, time)),
    );
    const [step, nextStep] = knownPairs.find((both) => both.every(Boolean)) ?? [];
    return step && firstDayOf(step) < firstDayOf(nextStep!) && firstDayOf(time) >= firstDayOf(next);
  });
}

/** Returns whether a step has another hour or another amount than the one before it. */
const compareWithFormer = (step: ReminderTime, former: ReminderTime) => ({
  changesHour: clockOf(step) !== clockOf(former),
  changesAmount: step.amount !== former.amount || step.amount_unit !== former.amount_unit,
});

/**
 * Combines two steps that begin on the same day, if each phone has changed only the hour or only the
 * amount: "at 9:00 from Monday" and "10 mg from Monday" are 10 mg at 9:00. Otherwise returns undefined.
 */
function combineSteps(a: ReminderTime, b: ReminderTime, former: ReminderTime): ReminderTime | undefined {
  const [change, otherChange] = [a, b].map((step) => compareWithFormer(step, former));
  if (change.changesHour === otherChange.changesHour || change.changesAmount === otherChange.changesAmount)
    return undefined;
  const [{ dose_time }, { amount, amount_unit, dose_q }] = change.changesHour ? [a, b] : [b, a];
  return { ...withLastDay(a, findLatestLastDay([a, b])), dose_time, amount, amount_unit, dose_q };
}

/**
 * Keeps only one of the steps of a dose that begin on the same day, as two phones may have planned them.
 * The shorter step comes first, and the longer step begins on the day after it. The longer step is removed if
 * another step begins on that day or earlier. If both last equally long, the first in the list stays.
 */
const keepOneStepPerDay = (times: ReminderTime[]): ReminderTime[] =>
  times.flatMap((time) => {
    const steps = findSteps(time, times);
    const [a, b] = steps.filter((step) => firstDayOf(step) === firstDayOf(time));
    if (!b) return time;
    const former = steps[steps.indexOf(a) - 1];
    const combined = former && combineSteps(a, b, former);
    if (combined || ownLastDay(a) === ownLastDay(b)) return time === a ? (combined ?? a) : [];
    const [shorter, longer] = ownLastDay(a) === findLatestLastDay([a, b]) ? [b, a] : [a, b];
    if (time !== longer) return time === shorter ? time : [];
    const later = continueFrom(longer, addDays(ownLastDay(shorter)!, 1));
    const isOver = steps.some(
      (next) => firstDayOf(next) > firstDayOf(time) && firstDayOf(next) <= firstDayOf(later),
    );
    return isOver ? [] : later;
  });

/**
 * True if both phones have a step of this dose in a period, such as today, and the merged times have none. The
 * given step must be in the period, too.
 */
function isDoseLost(
  step: ReminderTime,
  mergedTimes: readonly ReminderTime[],
  phones: readonly (readonly ReminderTime[])[],
  isInPeriod: (time: ReminderTime) => boolean,
): boolean {
  const hasDose = (times: readonly ReminderTime[]) =>
    times.some((time) => isInPeriod(time) && isStepOfSameDose(time, step));
  return isInPeriod(step) && phones.every(hasDose) && !hasDose(mergedTimes);
}

/** Keeps the step of each dose that begins first. */
const keepFirstSteps = (steps: readonly ReminderTime[]): ReminderTime[] =>
  [...steps]
    .sort((a, b) => firstDayOf(a).localeCompare(firstDayOf(b)))
    .filter((step, place, all) => !all.slice(0, place).some((earlier) => isStepOfSameDose(earlier, step)));

/**
 * Returns the steps to restore: one for each dose that the merged item would lack, although both phones still
 * have it. Of "5 mg, 10 mg from Monday", one phone has deleted the 5 mg, and the other one the 10 mg: the 5 mg
 * are restored, because they began first.
 */
function findLostSteps(mergedTimes: readonly ReminderTime[], versions: ItemVersions): ReminderTime[] {
  const { known, sent } = versions;
  const [knownTimes, sentTimes] = [known, sent].map(({ tracker_frequency = [] }) => tracker_frequency);
  const today = dayText();
  const isActiveToday = (time: ReminderTime) => isActiveOn(time, today);
  const isNotOver = (time: ReminderTime) => hasDaysFrom(time, today);
  // The dose may be missing only today, or from today on.
  const lostSteps = [...knownTimes, ...sentTimes].filter((step) =>
    [isActiveToday, isNotOver].some((isInPeriod) =>
      isDoseLost(step, mergedTimes, [knownTimes, sentTimes], isInPeriod),
    ),
  );
  return keepFirstSteps(lostSteps).map((step) =>
    toMergedTime(step, knownTimes.includes(step) ? known : sent, versions),
  );
}

/** Merges the steps of both phones: each lasts until the next one, and within the medication's days. */
export function mergeSteps(mergedTimes: ReminderTime[], versions: ItemVersions): ReminderTime[] {
  const { end_date } = versions.merged;
  const restored = findLostSteps(setEndDates(mergedTimes, end_date), versions);
  const added = restored.filter((time) => !findSame(mergedTimes, time));
  const times = [...mergedTimes.map((time) => findSame(restored, time) ?? time), ...added];
  const remaining = times.filter((time) => !isSkipped(time, times, versions));
  return setEndDates(keepOneStepPerDay(remaining), end_date);
}
