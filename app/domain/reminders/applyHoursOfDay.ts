import { addDays, dayIn, parseTime } from '../basics/dates';
import { sameId } from '../basics/same';
import { clockOf, countsFromFirstDay } from '../planItems/scheduleRows';
import { isStepOfSameDose } from '../planItems/steps';
import type { PastTime, ReminderTime } from '../records/records';
import { fallsOn } from '../planItems/fallsOn';

const timestampOn = (time: ReminderTime, day: string): number =>
  parseTime(`${day} ${clockOf(time)}`).getTime();

/** Returns how far apart two reminder times are on a day, in milliseconds. */
const distanceOn = (day: string, time: ReminderTime, other: ReminderTime): number =>
  Math.abs(timestampOn(time, day) - timestampOn(other, day));

/** True if the time is due on `day`, and was chosen on that day (`timed_on`) before its hour. */
export const wasStillAhead = (time: ReminderTime, day: string): boolean =>
  dayIn(time.timed_on) === day &&
  fallsOn(time, day) &&
  timestampOn(time, day) > parseTime(time.timed_on!).getTime();

/**
 * True if the time is due on `day`, or is a daily or weekly time that begins only the day after, and
 * would be due.
 */
function isDueOrStartsNextDay(time: ReminderTime, day: string): boolean {
  const isNextDay = dayIn(time.start_date) === addDays(day, 1);
  return fallsOn(isNextDay && !countsFromFirstDay(time) ? { ...time, start_date: null } : time, day);
}

/**
 * Returns the time as it was before it changed on `day`, if it would have been due then. A time that was deleted
 * and entered again on that day has changed, too, unless a past time says what became of that day's dose.
 */
function findTimeBeforeChange(
  time: ReminderTime,
  day: string,
  past: readonly PastTime[],
): PastTime | undefined {
  const isEnteredAgain = (former: PastTime) =>
    former.deleted_on === day &&
    isStepOfSameDose(former, time) &&
    !past.some(({ id, until }) => sameId(id, former.id) && until === day);
  return past.findLast(
    (former) =>
      (sameId(former.id, time.id) || isEnteredAgain(former)) &&
      former.until === addDays(day, -1) &&
      clockOf(former) &&
      fallsOn(former, day),
  );
}

/**
 * True if a time that changed on `day` is taken that day in place of `other`: it was set before its hour,
 * and is new, or nearer to `other` than to its own former hour.
 */
function takesPlaceOf(
  other: ReminderTime,
  time: ReminderTime,
  day: string,
  past: readonly PastTime[],
): boolean {
  if (!wasStillAhead(time, day)) return false;
  const former = findTimeBeforeChange(time, day, past);
  return !former || distanceOn(day, time, other) < distanceOn(day, time, former);
}

/** Returns what is taken on `day` if the new hour of the time had passed when it was chosen. */
function keepFormerHour(time: ReminderTime, former: PastTime, day: string): ReminderTime {
  const { amount, amount_unit, dose_q } = time;
  const startsLater = (dayIn(time.start_date) ?? '') > day;
  if (!startsLater) return { ...former, id: time.id, amount, amount_unit, dose_q };
  const isPause = clockOf(former) === clockOf(time);
  return isPause ? time : former;
}

/**
 * Returns an item's times with the hours that hold on a day. An hour that had passed when it was chosen
 * holds only from the next day on, unless another time has taken the place of the old one.
 *
 *   change at 14:00                            due on that day
 *   20:00 becomes 9:00                         at 20:00, with the new amount
 *   20:00 becomes 9:00, from the next day on   at 20:00, as before
 *   20:00 begins only on the next day          not at all: a pause
 *   20:00 becomes 19:00                        at 19:00: that hour is still ahead
 */
export function applyHoursOfDay(
  day: string,
  times: readonly ReminderTime[],
  past: readonly PastTime[],
): readonly ReminderTime[] {
  const changedToday = times.filter((time) => dayIn(time?.timed_on) === day && clockOf(time));
  if (changedToday.length === 0 || past.length === 0) return times;
  return times.map((time) => {
    const hadPassed =
      changedToday.includes(time) && isDueOrStartsNextDay(time, day) && !wasStillAhead(time, day);
    const former = hadPassed && findTimeBeforeChange(time, day, past);
    if (!former || changedToday.some((other) => takesPlaceOf(former, other, day, past))) return time;
    return keepFormerHour(time, former, day);
  });
}
