// An item that is added to the plan in a check-in gets its first reminders there. These functions decide
// whether the user has only added it, or also taken or done it.
import { dayIn, dayOf, dayText, daysBetween, msBetween } from '../basics/dates';
import { fallsOn } from '../planItems/fallsOn';
import { isAsNeeded } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { clockOf } from '../planItems/scheduleRows';
import type { ReminderTime } from '../records/records';
import { findTimeOfDose, type DoseTime } from '../reminders/doseTimes';
import type { CheckInEntry } from './checkIn';

const minute = 60_000;
const hour = 60 * minute;

/**
 * True if the nearest reminder time of that day was due in the two hours before `time`. If the nearest
 * one is still to come, the item probably wasn't taken or done yet.
 */
function wasJustDue(times: readonly ReminderTime[], time: string): boolean {
  const day = dayOf(time);
  const minutesSince = times
    .filter((row) => clockOf(row) && fallsOn(row, day))
    .map((row) => msBetween(`${day} ${clockOf(row)}`, time) / minute)
    .sort((a, b) => Math.abs(a) - Math.abs(b));
  return minutesSince.length > 0 && minutesSince[0] >= 0 && minutesSince[0] <= 120;
}

/**
 * True if the reminder time is due on that day. For a reminder that was created today, earlier days count,
 * too: the user may be logging yesterday's doses.
 */
function isDueOn(row: ReminderTime, day: string): boolean {
  const isNewToday = dayIn(row.start_date) === dayText();
  return fallsOn(isNewToday ? { ...row, start_date: day } : row, day);
}

/**
 * True if a new item was due within the two hours before that time, so that it was probably taken or
 * done. For a past day, any hour counts.
 */
export function wasDueAt(times: readonly ReminderTime[], time: string): boolean {
  const day = dayOf(time);
  return day < dayText() ? times.some((row) => isDueOn(row, day)) : wasJustDue(times, time);
}

/**
 * True if the app has to ask whether the dose was taken: its medication was added in this check-in, and
 * is taken as needed, begins later, or has reminders. On a past day, a dose that was due counts as taken.
 */
export function isUnclearIfTaken({ joined, date_time }: CheckInEntry<'medication'>, item: ItemRow): boolean {
  if (!joined) return false;
  const { start_date, tracker_frequency: times = [] } = item;
  const hasBegun = (dayIn(start_date) ?? '') <= dayText();
  const time = String(date_time);
  const wasTaken = dayOf(time) < dayText() && wasDueAt(times, time);
  return isAsNeeded(item) || !hasBegun || (times.length > 0 && !wasTaken);
}

/** A possible answer to "Have you already taken it?" */
export interface FirstDose {
  /** The reminder time that the dose answers; undefined for an extra dose. */
  time?: DoseTime;
  /** When the next dose is due, "YYYY-MM-DD HH:mm:ss". */
  next?: string;
}

/**
 * Returns which dose of a new medication the user may have taken at that time. At 5:30 PM, with reminders at
 * 8 AM and 8 PM, it was this morning's or tonight's. Within an hour before the first reminder, it can only be
 * that one, unless that is a one-time dose: "two tablets now, one more in an hour". Answered reminders count,
 * too: when the check-in is saved, the app asks whether both doses were given. If the medication isn't taken
 * daily, the dose was probably today's: the next one may be a week away.
 */
export function findFirstDoses(time: string, times: readonly DoseTime[]): FirstDose[] {
  const isOnSameDay = (doseTime: DoseTime) => dayOf(doseTime.time) === dayOf(time);
  const coming = times.filter((doseTime) => doseTime.time > time);
  const [next, second] = [...new Set(coming.map((doseTime) => doseTime.time))];
  const passed = times.findLast((doseTime) => doseTime.time <= time);
  // Before 6 AM, the next days tell whether the dose may be for that morning.
  const early = [coming.filter(isOnSameDay), coming]
    .map((doseTimes) => findTimeOfDose(time, doseTimes))
    .find((doseTime) => doseTime && isOnSameDay(doseTime));
  const isClose = early && !early.isOneTime && msBetween(time, early.time) < hour;
  const isDaily = !second || daysBetween(dayOf(next), dayOf(second)) < 2;
  const answers = [
    ...(passed || !isClose ? [{ time: passed, next }] : []),
    ...(early ? [{ time: early, next: second }] : []),
  ];
  return isDaily ? answers : answers.reverse();
}
