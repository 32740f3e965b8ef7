import { dayText } from '../basics/dates';
import type { PlanMedication } from '../records/records';
import { isOfItem } from '../reminders/dosesOfItem';
import { findTimeOfEarlierDose, findTimesAround } from '../reminders/doseTimes';
import { linkDoseToTime } from './logChanges';
import { getReminderBook } from './reminderBook';
import type { Transaction } from './transaction';

/**
 * Links a medication's doses that were taken today without a reminder to its reminder times, after the
 * user has entered the first ones. A dose isn't linked to a reminder that is due an hour or more after
 * it: that one still rings.
 */
export function linkEarlierDoses(tx: Transaction, { id }: PlanMedication, today = dayText()): void {
  for (const takenDose of getReminderBook(tx, today).taken.dosesTakenOn(today)) {
    // Read again in each round: a time that was just linked is no longer open.
    const book = getReminderBook(tx, today);
    if (Number(takenDose.dose.reminder_id) > 0 || !isOfItem(takenDose, id, book.reminders)) continue;
    const time = findTimeOfEarlierDose(
      { ...takenDose.dose, date_time: takenDose.time },
      findTimesAround(id, today, book),
    );
    if (time) linkDoseToTime(tx, takenDose, time);
  }
}
