// What was due of medications on a day, what of it was taken or missed, and what was taken on demand. Whoever counts
// doses asks here: charts, and what is learned from them.
import { addDays } from '../basics/dates';
import { sameId } from '../basics/same';
import { medicationName, medicationOf, type Medicines } from '../logs/medicationOf';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { AdherenceItem, Id, MedicationReminder, RemindersPayload } from '../records/records';
import { answeredOn } from './occurrences';
import { daysAway, type LooseEntry } from './looseEntries';
import type { TakenDose, TakenIndex } from './takenIndex';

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
  const { medications, today } = book;
  return answersOn(day, book).due.flatMap(({ id, last_taken, name, time, isFromBefore }) => {
    const medication = medications.find((one) => sameId(one.id, id))!;
    const isTaken = Boolean(last_taken);
    if (!isTaken && (isFromBefore || (today && day >= today))) return [];
    return [{ name, planId: medication.stack_id, time, medication, isTaken }];
  });
}

/**
 * What was taken that day without being due, neither then nor on another day: it may make up for a missed dose, or be the
 * next one.
 */
export function dosesOnDemand(day: string, book: DoseBook): DoseOnDemand[] {
  const { taken } = book;
  const doses = taken.dosesOn(day);
  if (doses.length === 0) return [];
  const keyOf = ({ logId, place }: Pick<TakenDose, 'logId' | 'place'>) => `${logId} ${place}`;
  const { due, loose } = answersOn(day, book);
  const without = (left: readonly TakenDose[], answering: readonly LooseEntry[]) => {
    const keys = new Set(answering.map(keyOf));
    return left.filter((one) => !keys.has(keyOf(one)));
  };
  const isNamed = ({ dose: { reminder_id } }: TakenDose) =>
    Number(reminder_id) > 0 && due.some((one) => sameId(one.reminder_id, reminder_id));
  const left = without(doses, loose).filter((one) => !isNamed(one));
  // On most days, all was due, and no other day has to be looked at.
  if (left.length === 0) return [];
  const forOthers = daysAway.flatMap((away) => answersOn(addDays(day, away), book).loose);
  return without(left, forOthers).map(({ dose, planId, time }) => {
    const medication = medicationOf(dose, planId, book);
    const name = medication ? medicationName(medication) : dose.name;
    return { medication, name, planId: medication?.stack_id ?? planId, time, dose };
  });
}

interface DayAnswers {
  due: MedicationOccurrence[];
  /** What was taken of it without naming its reminder. */
  loose: LooseEntry[];
}

/** A day is asked for what was due on it, and sometimes with those around it for what was taken besides. */
const knownDays = new WeakMap<TakenIndex, WeakMap<RemindersPayload, Map<string, DayAnswers>>>();

function answersOn(day: string, book: DoseBook): DayAnswers {
  const reminders = remindersOf(book);
  const { taken } = book;
  const ofLogs = knownDays.get(taken) ?? new WeakMap<RemindersPayload, Map<string, DayAnswers>>();
  const days = ofLogs.get(reminders) ?? new Map<string, DayAnswers>();
  knownDays.set(taken, ofLogs.set(reminders, days));
  const found = days.get(day) ?? (answeredOn(day, reminders, taken) as DayAnswers);
  days.set(day, found);
  return found;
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
