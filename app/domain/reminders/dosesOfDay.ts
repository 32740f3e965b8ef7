// What was due of medications on a day, what of it was taken or missed, and what was taken on demand. Whoever counts
// doses asks here: charts, and what is learned from them.
import { sameId } from '../basics/same';
import { medicationName, medicationOf, type Medicines } from '../logs/medicationOf';
import type { AdherenceItem, Id, MedicationReminder, RemindersPayload } from '../records/records';
import { isDose } from './doseAnswers';
import { isAnswer, occurrencesOn } from './occurrences';
import type { TakenIndex } from './takenIndex';

/** It has the medications of all plans: a dose may have been logged in the plan in which its medication was before. */
export interface DoseBook extends Medicines<MedicationReminder> {
  taken: TakenIndex;
  /** "YYYY-MM-DD": until its day is over, nobody has missed a dose. */
  today?: string;
}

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
}

export interface DueDose extends Dose {
  medication: MedicationReminder;
  /** Today shows it as taken. Else it was missed. */
  isTaken: boolean;
}

/**
 * The doses that were due. Nobody has missed what they didn't have yet, nor what they can still take today. While a plan's
 * reminders are off, what is taken of it is taken on demand.
 */
export function dosesDue(day: string, book: DoseBook): DueDose[] {
  const { medications, today, taken } = book;
  return occurrencesOn(day, remindersOf(book), taken)
    .filter(isDose)
    .flatMap((one) => {
      const { id, last_taken, name, time, isFromBefore } = one;
      const medication = medications.find((one) => sameId(one.id, id))!;
      const isTaken = Boolean(last_taken);
      if (!isTaken && (isFromBefore || (today && day >= today))) return [];
      return [{ name, planId: medication.stack_id, time, medication, isTaken }];
    });
}

/** What was taken that day without answering a reminder. */
export function dosesOnDemand(day: string, book: DoseBook): DoseOnDemand[] {
  const reminders = remindersOf(book);
  const extra = book.taken.takenOn(day).filter((one) => !isAnswer(one, reminders, book.taken));
  return extra.map(({ dose, planId, time }) => {
    const medication = medicationOf(dose, planId, book);
    const name = medication ? medicationName(medication) : dose.name;
    return { medication, name, planId: medication?.stack_id ?? planId, time, dose };
  });
}

const payloads = new WeakMap<readonly MedicationReminder[], RemindersPayload>();

/** The reminders of these medications alone. */
function remindersOf({ medications, others_plans }: DoseBook): RemindersPayload {
  const known = payloads.get(medications);
  if (known) return known;
  const payload = { plan_reminders: [], stack_reminders: [], supp_reminders: [...medications], others_plans };
  payloads.set(medications, payload);
  return payload;
}
