import { dayText } from '../basics/dates';
import type { PlanMedication } from '../records/records';
import { isOfItem } from '../reminders/dosesOfItem';
import { findTimeOfEarlierDose, findTimesAround } from '../reminders/doseTimes';
import { linkDoseToTime } from './logChanges';
import { getReminderBook } from './reminderBook';
import type { Tap } from './tap';

/** Links today's doses of a medication to its reminder times after it has got its first ones. */
export function linkEarlierDoses(tap: Tap, { id }: PlanMedication, today = dayText()): void {
  for (const takenDose of getReminderBook(tap, today).taken.takenOn(today)) {
    // Read again in each round: a time that was just linked is no longer open.
    const book = getReminderBook(tap, today);
    if (Number(takenDose.dose.reminder_id) > 0 || !isOfItem(takenDose, id, book.reminders)) continue;
    const time = findTimeOfEarlierDose(
      { ...takenDose.dose, date_time: takenDose.time },
      findTimesAround(id, today, book),
    );
    if (time) linkDoseToTime(tap, takenDose, time);
  }
}
