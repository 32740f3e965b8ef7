import { dayOf, dayText, timeOf } from '../basics/dates';
import { recordOf, type DayReminder } from '../records/dayReminders';

const minute = 60_000;

/** The clock time of the reminder, today. */
const timeToday = ({ time }: DayReminder, now: Date): number =>
  timeOf(`${dayText(now)} ${time.slice(11)}`).getTime();

/** Within three minutes of its time a reminder can be put off; a visit to the doctor can't. */
export const canSnooze = (reminder: DayReminder, now: Date): boolean =>
  !recordOf(reminder) && Math.abs(now.getTime() - timeToday(reminder, now)) < 3 * minute;

/** How long until it comes again: so many minutes after its time or, when those have passed, from now. */
export function snoozeDelay(reminder: DayReminder, minutes: number, now: Date): number {
  const left = timeToday(reminder, now) + minutes * minute - now.getTime();
  return left > 0 ? left : minutes * minute;
}

/** Whether it lies ahead. A medication may be taken at any time of its day, all else has its hour. */
export function isAhead(reminder: DayReminder, now: Date): boolean {
  if (reminder.reminder_type === 'supp_reminder') return dayOf(reminder.time) > dayText(now);
  return timeOf(reminder.time) > now;
}
