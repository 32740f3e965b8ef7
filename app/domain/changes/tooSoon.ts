import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayIn, dayOf, daysBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import { medicationOf, medicinesIn } from '../logs/medicationOf';
import type { ItemRow } from '../planItems/itemForms';
import { fallsOn } from '../planItems/fallsOn';
import type { ReminderScheduleRow } from '../records/records';
import { allReminders } from '../reminders/allReminders';
import { takenIndex, type TakenDose } from '../reminders/takenIndex';
import type { Tap } from './tap';

/** What comes every twelve weeks is looked for so far from today. */
const mostDays = 100;

function nextDay(time: ReminderScheduleRow, from: string): string | undefined {
  for (let away = 0; away <= mostDays; away++)
    if (fallsOn(time, addDays(from, away))) return addDays(from, away);
  return undefined;
}

/** The last dose of a medication, in at most so many days up to today. */
function lastDose(tap: Tap, item: ItemRow, today: string, most: number): TakenDose | undefined {
  const taken = takenIndex((day) => tap.logs.on(day), today);
  const medicines = medicinesIn(allReminders(tap.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), tap));
  const isOfItem = ({ dose, planId }: TakenDose) =>
    sameId(medicationOf(dose, planId, medicines)?.id, item.id);
  for (let back = 0; back < most; back++) {
    const last = taken.takenOn(addDays(today, -back)).filter(isOfItem).at(-1);
    if (last) return last;
  }
  return undefined;
}

/**
 * A changed time of a medication that comes every few days: less than two thirds of its pause after the last dose, its first
 * new day is left out. Nobody takes methotrexate twice in a week because its day was moved.
 */
export function notTooSoon(
  tap: Tap,
  item: ItemRow,
  time: ReminderScheduleRow,
  today: string,
): ReminderScheduleRow {
  const first = nextDay(time, today);
  const second = first && nextDay(time, addDays(first, 1));
  const pause = first && second ? daysBetween(first, second) : 0;
  if (!first || pause < 2) return time;
  const last = lastDose(tap, item, today, pause);
  const isForIt = last && dayIn(last.dose.reminder_time) === first;
  if (!last || isForIt || 3 * daysBetween(dayOf(last.time), first) >= 2 * pause) return time;
  return { ...time, timed_on: `${addDays(first, 1)} 00:00:00` };
}
