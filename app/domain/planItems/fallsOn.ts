import { dayIn, daysBetween, weekdayOf } from '../basics/dates';
import type { ReminderTime } from '../records/records';
import {
  countCyclePause,
  intervalOf,
  scheduleKindOf,
  onlyDayOf,
  weekdaysOf,
  type ScheduleKind,
} from './scheduleRows';

/** Weeks count from this Sunday if a reminder has no first day. */
const fixedSunday = '2000-01-02';

/** True if the reminder time is due on the day ("YYYY-MM-DD"), leaving aside overrides. */
export function fallsOn(row: ReminderTime, day: string): boolean {
  const [start, end] = [dayIn(row.start_date), dayIn(row.end_date)];
  if ((start && day < start) || (end && day > end)) return false;
  return rulesByKind[scheduleKindOf(row)](row, day);
}

const rulesByKind: Record<ScheduleKind, (row: ReminderTime, day: string) => boolean> = {
  Daily: () => true,
  'one-time': (row, day) => onlyDayOf(row) === day,
  Days(row, day) {
    const count = daysSince(dayIn(row.start_date) ?? dayIn(row.reminder_date), day);
    return count >= 0 && count % intervalOf(row) === 0;
  },
  Weekly(row, day) {
    const weeks = Math.floor(daysBetween(dayIn(row.start_date) ?? fixedSunday, day) / 7);
    return weekdaysOf(row)[weekdayOf(day)] === 1 && weeks % Math.max(1, intervalOf(row)) === 0;
  },
  Cycle: (row, day) => countCyclePause(row, day) === 0,
};

/** Negative before the first day, and if there is none. */
const daysSince = (first: string | undefined, day: string): number =>
  first === undefined ? -1 : daysBetween(first, day);
