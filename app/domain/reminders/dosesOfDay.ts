// What was due of medications on a day, what of it was taken or missed, and what was taken on demand. Whoever counts
// doses asks here: charts, and what is learned from them.
import { addDays, dayOf, timeBetween } from '../basics/dates';
import { sameId } from '../basics/same';
import { medicationName, medicationOf, medicinesIn, type Medicines } from '../logs/medicationOf';
import type { AdherenceItem, Id, MedicationReminder, RemindersPayload } from '../records/records';
import type { MedicationOccurrence } from '../records/dayReminders';
import { isDose } from './doseAnswers';
import { dueOn } from './dueOn';
import { answersReminder, occurrencesOn } from './occurrences';
import type { ReminderBook } from './takenIndex';

export interface Dose {
  /** Nothing once no plan has it any more. */
  medication?: MedicationReminder;
  /** As plans call it now; once none has it, as it was logged. */
  name: string;
  /** The plan that has it now. */
  planId: Id;
  /** When it was due; of one on demand, when it was taken. */
  time: string;
}

export interface DoseOnDemand extends Dose {
  dose: AdherenceItem;
  /** It was due, for a medication that was deleted since. Nobody knows any more what of that was missed. */
  wasDue: boolean;
}

export interface DueDose extends Dose {
  medication: MedicationReminder;
  /** Today shows it as taken. Else it was missed, unless it is open. */
  isTaken: boolean;
  /** It can still be taken, or its phone has still to send it: it is neither taken nor missed, and counts in no sum. */
  isOpen: boolean;
}

const halfADay = 12 * 3_600_000;

/** Its hour has moved, from 23:00 to 00:30 or to 07:30: whoever took one of the two, or none, hasn't missed this one, too. */
const wasDueShortlyBefore = (
  { time, reminder_id }: MedicationOccurrence,
  { reminders }: ReminderBook,
): boolean =>
  dueOn(addDays(dayOf(time), -1), reminders).some(
    (one) => isDose(one) && sameId(one.reminder_id, reminder_id) && timeBetween(one.time, time) < halfADay,
  );

/**
 * The doses that were due. Nobody has missed what they didn't have yet; from the `openDay` on, what isn't taken is open. While a
 * plan's reminders are off, what is taken of it is taken on demand. The book has the medications of all plans: a dose may have
 * been logged in the plan in which its medication was before.
 */
export function dosesDue(day: string, book: ReminderBook, openDay?: string): DueDose[] {
  return occurrencesOn(day, book)
    .filter(isDose)
    .flatMap((one) => {
      const { id, last_taken, name, time, isFromBefore } = one;
      const medication = book.reminders.supp_reminders.find((one) => sameId(one.id, id))!;
      const isTaken = Boolean(last_taken);
      if (!isTaken && (isFromBefore || wasDueShortlyBefore(one, book))) return [];
      const isOpen = !isTaken && openDay !== undefined && day >= openDay;
      return [{ name, planId: medication.stack_id, time, medication, isTaken, isOpen }];
    });
}

/** The reminder that a dose names goes with its medication, also where somebody has added the same one anew. */
const wasDueOnce = ({ item_id, reminder_id }: AdherenceItem, medication: Dose['medication']): boolean =>
  Boolean(reminder_id) && (!medication || (Boolean(item_id) && !sameId(medication.id, item_id)));

/** What was taken that day without answering a reminder that there still is. */
export function dosesOnDemand(day: string, book: ReminderBook): DoseOnDemand[] {
  const extra = book.taken.takenOn(day).filter((one) => !answersReminder(one, book));
  return extra.map(({ dose, planId, time }) => {
    const medication = medicationOf(dose, planId, medicinesIn(book.reminders));
    const name = medication ? medicationName(medication) : dose.name;
    const wasDue = wasDueOnce(dose, medication);
    return { medication, name, planId: medication?.stack_id ?? planId, time, dose, wasDue };
  });
}

/** The reminders of these medications alone. */
export const medicationReminders = ({
  medications,
  others_plans,
}: Medicines<MedicationReminder>): RemindersPayload => ({
  plan_reminders: [],
  stack_reminders: [],
  supp_reminders: [...medications],
  others_plans,
});
