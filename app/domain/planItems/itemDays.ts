// How reminder times follow the first and the last day of their item.
import { dayIn } from '../basics/dates';
import type { ReminderScheduleRow } from '../records/records';
import { kindOf } from './scheduleRows';

export interface FirstDay {
  first: string | undefined;
  /** The one whose place it takes. */
  former?: string;
  today: string;
}

/**
 * The time, not before its item's first day. One that has begun already goes on as it is: "every 3 days" counts from its own
 * first day.
 */
export function begunBy<Time extends ReminderScheduleRow>(
  time: Time,
  { first, former, today }: FirstDay,
): Time {
  const own = dayIn(time.start_date) ?? '';
  const isTooEarly = first !== undefined && first > today && own < first;
  const waitedForIt = first !== undefined && own > today && own === former && first < own;
  if (!(isTooEarly || waitedForIt) || kindOf(time) === 'one-time') return time;
  return {
    ...time,
    start_date: first,
    ...(time.reminder_date && { reminder_date: first }),
    ...(time.cycle_date && { cycle_date: first }),
  };
}

interface LastDay {
  end: string | undefined;
  former?: string;
}

/** The time with its item's last day, unless it has an earlier one of its own. One that comes once has its day. */
export function endedBy<Time extends ReminderScheduleRow>(time: Time, { end, former }: LastDay): Time {
  const own = dayIn(time.end_date);
  const follows = !own || own === former || (end !== undefined && own > end);
  return follows && own !== end && kindOf(time) !== 'one-time' ? { ...time, end_date: end ?? null } : time;
}
