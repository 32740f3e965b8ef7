import dayjs from 'dayjs';
import { dayIn, addDays, dayText } from '../basics/dates';
import { findTimesOn, listComparedDays } from '../planItems/overrides';
import type { ReminderTime } from '../records/records';
import { onlyDayOf, lastDayOf, clockOf } from '../planItems/scheduleRows';

/**
 * Finds the first moment from now on at which several reminders of an item come together: their amounts
 * add up. Returns undefined if there is none.
 */
export function findFirstOverlap(
  rows: readonly ReminderTime[],
  now: Date,
): { day: string; clock: string; rows: readonly ReminderTime[] } | undefined {
  const clocks = [...new Set(rows.map(hourAndMinuteOf))].sort();
  const shared = clocks.filter((clock) => rows.filter((row) => hourAndMinuteOf(row) === clock).length > 1);
  for (const day of findDaysToCompare(rows, dayText(now))) {
    for (const clock of shared) {
      const due = findTimesOn(day, rows).filter((row) => hourAndMinuteOf(row) === clock);
      const isAhead = `${day} ${clock}` > dayjs(now).format('YYYY-MM-DD HH:mm');
      if (clock && isAhead && due.length > 1) return { day, clock, rows: due };
    }
  }
  return undefined;
}

/**
 * Returns the days on which schedules are compared: the next four weeks, and those after each day on which
 * a time begins or has ended, as the steps of a taper may take months.
 */
export function findDaysToCompare(rows: readonly ReminderTime[], today: string): string[] {
  const later = rows
    .flatMap((row) => [dayIn(row.start_date) ?? onlyDayOf(row) ?? '', addDays(lastDayOf(row) ?? today, 1)])
    .filter((day) => day > today);
  return [...new Set([today, ...later].flatMap(listComparedDays))].sort();
}

/** Returns "HH:mm"; undefined if the reminder time has no time of day. */
export const hourAndMinuteOf = (row: ReminderTime) => clockOf(row)?.slice(0, 5);
