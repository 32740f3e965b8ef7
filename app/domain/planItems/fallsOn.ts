import { dayIn, daysBetween, weekdayOf } from '../basics/dates';
import type { ReminderTime } from '../records/records';
import {
  countCyclePause,
  countedFrom,
  intervalOf,
  scheduleKindOf,
  onlyDayOf,
  weekdaysOf,
  type ScheduleKind,
} from './scheduleRows';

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
    const count = daysBetween(countedFrom(row), day);
    return count >= 0 && count % intervalOf(row) === 0;
  },
  Weekly(row, day) {
    const weeks = Math.floor(daysBetween(countedFrom(row), day) / 7);
    return weekdaysOf(row)[weekdayOf(day)] === 1 && weeks % Math.max(1, intervalOf(row)) === 0;
  },
  Cycle: (row, day) => countCyclePause(row, day) === 0,
};
