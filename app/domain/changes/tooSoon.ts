import { addDays, dayIn, dayOf, daysBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import type { ReminderTime } from '../records/records';
import { dueTimes, findNearestDay } from '../reminders/dueOn';
import { isTooSoon, findLastDose } from '../reminders/dosesOfItem';
import { bookNow } from './reminderBook';
import type { Tap } from './tap';

/** What is taken last before that day, of the times that end before it. */
function endingBefore(day: string, times: readonly ReminderTime[], today: string): ReminderTime[] {
  const endOf = (time: ReminderTime) => dayIn(time.end_date) ?? '';
  const [last = day] = times
    .map(endOf)
    .filter((end) => end >= today && end < day)
    .sort()
    .reverse();
  return times.filter((time) => endOf(time) === last && last < day);
}

/**
 * A time of a medication that now comes on another day: where its first new day came too soon after the last dose, that is
 * left out. What ends before it is taken until then.
 */
export function notTooSoon(
  tap: Tap,
  item: ItemRow,
  time: ReminderTime,
  before: ReminderTime | undefined,
  today: string,
): ReminderTime {
  const first = findNearestDay({ tracker_frequency: [time] }, addDays(today, -1), 1);
  if (!first) return time;
  const others = (item.tracker_frequency ?? []).filter(({ id }: ReminderTime) => !sameId(id, time.id));
  const ending = endingBefore(first, others, today);
  const isTaken = before && (dayIn(before.start_date) ?? '') < today;
  const former = [...(isTaken ? [before] : []), ...ending.map((one) => ({ ...one, end_date: null }))];
  if (dueTimes({ tracker_frequency: former }, first).length > 0) return time;
  // It may have other times in between.
  const next = findNearestDay({ tracker_frequency: [...others, time] }, first, 1);
  const pause = next ? daysBetween(first, next) : 0;
  if (pause < 2) return time;
  const last = findLastDose(item.id, today, bookNow(tap, today));
  if (last && dayIn(last.dose.reminder_time) === first) return time;
  const planned = findNearestDay({ tracker_frequency: ending }, first, -1) ?? '';
  const lastDay = planned >= today ? planned : last && dayOf(last.time);
  if (!lastDay || !isTooSoon(daysBetween(lastDay, first), pause)) return time;
  const second = findNearestDay({ tracker_frequency: [time] }, first, 1) ?? addDays(first, 1);
  return { ...time, timed_on: `${second} 00:00:00` };
}
