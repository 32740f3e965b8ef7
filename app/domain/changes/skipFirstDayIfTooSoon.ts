import { addDays, dayIn, dayOf, daysBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import type { ItemRow } from '../planItems/itemForms';
import type { ReminderTime } from '../records/records';
import { firstDayOf } from '../planItems/scheduleRows';
import { dueTimes, findNearestDueDay } from '../reminders/dueOn';
import { isTooSoon, findLastDose } from '../reminders/dosesOfItem';
import { getReminderBook } from './reminderBook';
import type { Transaction } from './transaction';

/** Of the reminder times that end today or later, but before this day, finds those that end last. */
function findTimesEndingBefore(day: string, times: readonly ReminderTime[], today: string): ReminderTime[] {
  const endOf = (time: ReminderTime) => dayIn(time.end_date) ?? '';
  const [last = day] = times
    .map(endOf)
    .filter((end) => end >= today && end < day)
    .sort()
    .reverse();
  return times.filter((time) => endOf(time) === last && last < day);
}

/**
 * Returns the changed reminder time. If the medication isn't taken daily and the time's first day comes too
 * soon after the last dose, `timed_on` is set to its second day, so that the first one is skipped. It isn't
 * skipped if a dose was already planned for it, or if the user has chosen it for a new reminder: "today at
 * the clinic, from the 22nd every 30 days". Doses that end before the first day count as taken until their
 * end.
 */
export function skipFirstDayIfTooSoon(
  tx: Transaction,
  item: ItemRow,
  time: ReminderTime,
  before: ReminderTime | undefined,
  today: string,
): ReminderTime {
  const firstDay = findNearestDueDay({ tracker_frequency: [time] }, addDays(today, -1), 1);
  if (!firstDay) return time;
  const others = (item.tracker_frequency ?? []).filter(({ id }: ReminderTime) => !sameId(id, time.id));
  const ending = findTimesEndingBefore(firstDay, others, today);
  const isFirstDayChosen = !before && firstDay > today && firstDayOf(time) === firstDay;
  if (isFirstDayChosen && ending.length === 0) return time;
  const isTaken = before && (dayIn(before.start_date) ?? '') < today;
  const former = [...(isTaken ? [before] : []), ...ending.map((time) => ({ ...time, end_date: null }))];
  if (dueTimes({ tracker_frequency: former }, firstDay).length > 0) return time;
  // The next dose may belong to another reminder time of the item.
  const nextDay = findNearestDueDay({ tracker_frequency: [...others, time] }, firstDay, 1);
  const daysBetweenDoses = nextDay ? daysBetween(firstDay, nextDay) : 0;
  if (daysBetweenDoses < 2) return time;
  const lastDose = findLastDose(item.id, today, getReminderBook(tx, today));
  if (lastDose && dayIn(lastDose.dose.reminder_time) === firstDay) return time;
  const lastPlannedDay = findNearestDueDay({ tracker_frequency: ending }, firstDay, -1) ?? '';
  const lastDay = lastPlannedDay >= today ? lastPlannedDay : lastDose && dayOf(lastDose.time);
  if (!lastDay || !isTooSoon(daysBetween(lastDay, firstDay), daysBetweenDoses)) return time;
  const secondDay = findNearestDueDay({ tracker_frequency: [time] }, firstDay, 1) ?? addDays(firstDay, 1);
  return { ...time, timed_on: `${secondDay} 00:00:00` };
}
