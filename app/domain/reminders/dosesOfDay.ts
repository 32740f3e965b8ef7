// The doses of a day: those that were due, taken or missed, and those that were taken on demand. Charts and
// insights count doses here.
import { addDays, dayOf, msBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import { getMedicationName, findMedication, getMedicines, type Medicines } from '../logs/findMedication';
import type { AdherenceItem, Id, MedicationReminder, RemindersPayload } from '../records/records';
import type { MedicationOccurrence } from '../records/dayReminders';
import { isDose } from './doseAnswers';
import { dueOn } from './dueOn';
import { answersReminder, occurrencesOn } from './occurrences';
import type { ReminderBook } from './takenIndex';

export interface Dose {
  /** Undefined once no plan has the medication any more. */
  medication?: MedicationReminder;
  /** The medication's current name, or the logged one if no plan has it any more. */
  name: string;
  /** The plan that has the medication now. */
  planId: Id;
  /** When the dose was due, or when it was taken on demand. */
  time: string;
}

export interface DoseOnDemand extends Dose {
  dose: AdherenceItem;
  /**
   * The dose answered a reminder of a medication that was deleted since. Nobody knows any more which of its
   * doses were missed.
   */
  wasDue: boolean;
}

export interface DueDose extends Dose {
  medication: MedicationReminder;
  /** True if Today shows the dose as taken. Otherwise it was missed, unless it is open. */
  isTaken: boolean;
  /**
   * The dose can still be taken, or its phone has still to send it. It counts neither as taken nor as
   * missed.
   */
  isOpen: boolean;
  /** True if an open dose was due on an earlier day. */
  isLate: boolean;
}

/** True if the day of the dose isn't over. A weekly dose that can be taken later leaves its day as it is. */
export const keepsDayOpen = ({ isOpen, isLate }: DueDose): boolean => isOpen && !isLate;

const halfADay = 12 * 3_600_000;

/**
 * True if the same reminder was also due on the day before, less than half a day earlier, as its hour
 * has moved from 23:00 to 00:30 or 07:30: then this dose doesn't count as missed.
 */
const wasDueShortlyBefore = (
  { time, reminder_id }: MedicationOccurrence,
  { reminders }: ReminderBook,
): boolean =>
  dueOn(addDays(dayOf(time), -1), reminders).some(
    (reminder) =>
      isDose(reminder) &&
      sameId(reminder.reminder_id, reminder_id) &&
      msBetween(reminder.time, time) < halfADay,
  );

/**
 * Returns the doses that were due on a day, taken or not, without plans whose reminders were off. If
 * they weren't taken, leaves out doses whose hour had passed when they were added, and those that were
 * also due less than half a day before, at their former hour. From `openDay` on, doses that aren't taken
 * yet are open, and so are those of earlier days for which `canStillBeTaken` is true. `book` needs the
 * medications of all plans, as one may have moved since.
 */
export function dosesDue(
  day: string,
  book: ReminderBook,
  openDay?: string,
  canStillBeTaken: (reminder: MedicationOccurrence) => boolean = () => false,
): DueDose[] {
  return occurrencesOn(day, book)
    .filter(isDose)
    .flatMap((reminder) => {
      const { id, last_taken, name, time, isFromBefore } = reminder;
      const medication = book.reminders.supp_reminders.find((item) => sameId(item.id, id))!;
      const isTaken = Boolean(last_taken);
      if (!isTaken && (isFromBefore || wasDueShortlyBefore(reminder, book))) return [];
      const isOfOpenDay = openDay !== undefined && day >= openDay;
      const isLate = !isTaken && !isOfOpenDay && canStillBeTaken(reminder);
      const isOpen = isLate || (!isTaken && isOfOpenDay);
      return [{ name, planId: medication.stack_id, time, medication, isTaken, isOpen, isLate }];
    });
}

/**
 * True if the dose answered a reminder of a medication that is deleted by now, even if the user has added
 * the same one again.
 */
const answeredDeletedMedication = (
  { item_id, reminder_id }: AdherenceItem,
  medication: Dose['medication'],
): boolean => Boolean(reminder_id) && (!medication || (Boolean(item_id) && !sameId(medication.id, item_id)));

/**
 * Returns the doses taken that day that answer no reminder, such as extra doses, those of deleted medications,
 * and those that were taken while their plan's reminders were off.
 */
export function dosesOnDemand(day: string, book: ReminderBook): DoseOnDemand[] {
  const extra = book.taken.dosesTakenOn(day).filter((taken) => !answersReminder(taken, book));
  return extra.map(({ dose, planId, time }) => {
    const medication = findMedication(dose, planId, getMedicines(book.reminders));
    const name = medication ? getMedicationName(medication) : dose.name;
    const wasDue = answeredDeletedMedication(dose, medication);
    return { medication, name, planId: medication?.stack_id ?? planId, time, dose, wasDue };
  });
}

/** Returns these medications as a payload that has no other reminders. */
export const toRemindersPayload = ({
  medications,
  others_plans,
}: Medicines<MedicationReminder>): RemindersPayload => ({
  plan_reminders: [],
  stack_reminders: [],
  supp_reminders: [...medications],
  others_plans,
});
