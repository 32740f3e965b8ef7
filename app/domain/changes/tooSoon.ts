import { addDays, dayIn, dayOf, daysBetween } from '../basics/dates';
import type { ItemRow } from '../planItems/itemForms';
import type { MedicationReminder, ReminderScheduleRow } from '../records/records';
import { dueTimes, nearestDay } from '../reminders/dueOn';
import { isTooSoon, lastDose } from '../reminders/dosesOfItem';
import { bookNow } from './reminderBook';
import type { Tap } from './tap';

/**
 * A time of a medication that now comes on another day: where its first new day came too soon after the last dose, that is
 * left out.
 */
export function notTooSoon(
  tap: Tap,
  item: ItemRow,
  time: ReminderScheduleRow,
  before: ReminderScheduleRow | undefined,
  today: string,
): ReminderScheduleRow {
  const first = nearestDay({ tracker_frequency: [time] }, addDays(today, -1), 1);
  const wasDue = first && before && dueTimes({ tracker_frequency: [before] }, first).length > 0;
  if (!first || wasDue) return time;
  // It may have other times in between.
  const next = nearestDay(item as MedicationReminder, first, 1);
  const pause = next ? daysBetween(first, next) : 0;
  if (pause < 2) return time;
  const last = lastDose(item.id, today, bookNow(tap, today));
  const isForIt = last && dayIn(last.dose.reminder_time) === first;
  if (!last || isForIt || !isTooSoon(daysBetween(dayOf(last.time), first), pause)) return time;
  const second = nearestDay({ tracker_frequency: [time] }, first, 1) ?? addDays(first, 1);
  return { ...time, timed_on: `${second} 00:00:00` };
}
