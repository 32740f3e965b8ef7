// Assigns each dose of a check-in to the reminder that it answers. The app proposes the reminder, the user
// sees it, and can choose another one.
import { dayOf } from '../basics/dates';
import { parseAmount, isLikeInsulin } from '../basics/doses';
import { isSame, sameId } from '../basics/same';
import { displayName, hasSameMeaning } from '../catalogues/displayName';
import { withCurrentIds } from '../logs/itemEntries';
import { getMedicationName, findMedication, getMedicines } from '../logs/findMedication';
import { isOver } from '../planItems/itemFacts';
import { createPersonLookup } from '../plans/persons';
import { planName } from '../plans/planList';
import type { MedicationOccurrence } from '../records/dayReminders';
import type { Id, MedicationReminder } from '../records/records';
import {
  findTimeOfDose,
  isNamedBy,
  reminderFieldsOf,
  noReminder,
  findTimesAround,
  type DoseTime,
} from '../reminders/doseTimes';
import type { ReminderBook, TakenDose } from '../reminders/takenIndex';
import { entriesOf, withEntries, type CheckIn, type CheckInEntry } from './checkIn';

export type CheckInDose = CheckInEntry<'medication'>;

export interface KnownDoses extends ReminderBook {
  /** Returns the service's id for a local one. */
  currentId: (id: Id) => Id;
  /** True if the user has skipped the reminder. */
  isSkipped?: (reminder: MedicationOccurrence) => boolean;
}

/**
 * Finds the medication of a dose, also if it has moved to another plan since. `planId` is the plan of
 * the dose's check-in or log.
 */
export const findItemOfDose = (
  dose: CheckInDose,
  planId: unknown,
  known: KnownDoses,
): MedicationReminder | undefined =>
  findMedication(withCurrentIds('medication', dose, known), planId, getMedicines(known.reminders));

/** True if the check-in has a dose of a medication that now belongs to another plan than `planId`. */
export const hasDosesOfOtherPlans = (checkIn: CheckIn, planId: unknown, known: KnownDoses): boolean =>
  entriesOf(checkIn, 'medication').some((dose) => {
    const item = findItemOfDose(dose, planId, known);
    return item !== undefined && !sameId(item.stack_id, planId);
  });

/**
 * Returns the medication's name. Adds its plan if that is another person's, or if another plan has a
 * medication of the same name that hasn't ended: "Paracetamol (Mia)".
 */
export function doseName(dose: CheckInDose, planId: unknown, known: KnownDoses): string {
  const item = findItemOfDose(dose, planId, known);
  // True for a medication of another plan with the dose's name, unless it has ended.
  const isNamesakeInOtherPlan = (other: MedicationReminder) =>
    !sameId(other.stack_id, item?.stack_id) &&
    !isOver(other) &&
    hasSameMeaning(getMedicationName(other), dose.name);
  const { supp_reminders, others_plans } = known.reminders;
  const isOthers = createPersonLookup(others_plans)(item?.stack_id) !== '';
  const plan = (isOthers || supp_reminders.some(isNamesakeInOtherPlan)) && item?.stack_name;
  return displayName(dose.name) + (plan ? ` (${planName({ name: plan })})` : '');
}

/** Returns the doses of an unsaved check-in in the form of logged ones, with a `logId` of 0. */
export const toTakenDoses = (checkIn: CheckIn, { currentId }: Pick<KnownDoses, 'currentId'>): TakenDose[] =>
  entriesOf(checkIn, 'medication').map((dose, place) => ({
    dose: withCurrentIds('medication', dose, { currentId }),
    planId: checkIn.planId ?? 0,
    time: String(dose.date_time),
    logId: 0,
    place,
  }));

/** A reminder time that a dose may answer. */
export interface DoseTimeChoice extends DoseTime {
  /** True if the dose answers this time now. */
  isNamed: boolean;
}

/**
 * Returns the medication's reminder times on the day of `time`, and on the nearest days before and after
 * it on which it is due. A time is open if it wasn't skipped, and neither a saved log nor another dose
 * of the check-in answers it. Answers in the opened log and by `dose` itself don't count, as the user is
 * editing them.
 */
export function findDoseTimes(
  checkIn: CheckIn,
  itemId: unknown,
  time: string,
  known: KnownDoses,
  dose?: CheckInDose,
): DoseTimeChoice[] {
  // True if a dose of the check-in names this reminder time as the one that it answers.
  const isNamedByDose = (doseTime: DoseTime) => (other: CheckInDose) =>
    isNamedBy(doseTime, withCurrentIds('medication', other, known));
  const others = entriesOf(checkIn, 'medication').filter((other) => other !== dose);
  return findTimesAround(itemId, dayOf(time), known, known.isSkipped).map((doseTime) => {
    const isOfOpenedLog = doseTime.answer && sameId(doseTime.answer.logId, checkIn.opened?.log_id);
    const isOpen = (doseTime.isOpen || Boolean(isOfOpenedLog)) && !others.some(isNamedByDose(doseTime));
    return { ...doseTime, isOpen, isNamed: dose !== undefined && isNamedByDose(doseTime)(dose) };
  });
}

/** Returns the amount that the reminder asks for. */
const askedAmountOf = ({ reminder }: DoseTime): Pick<CheckInDose, 'dose' | 'unit'> => ({
  dose: reminder.dose,
  unit: reminder.unit,
});

/**
 * Returns the amount of an extra dose: what the reminders of that day ask for, or those of the next day with
 * any. If they differ, and for insulin, the amount is 0 until the user types it. Returns nothing if there are
 * no reminders: the dose keeps its amount.
 */
function findExtraAmount(checkIn: CheckIn, dose: CheckInDose, known: KnownDoses): Partial<CheckInDose> {
  const item = findItemOfDose(dose, checkIn.planId, known);
  const time = String(dose.date_time);
  const times = item ? findDoseTimes(checkIn, item.id, time, known) : [];
  const [next] = times.filter((doseTime) => dayOf(doseTime.time) >= dayOf(time));
  const amounts = times
    .filter((doseTime) => next && dayOf(doseTime.time) === dayOf(next.time))
    .map(askedAmountOf);
  const isClear = amounts.every((amount) => isSame(amount, amounts[0]) && !isLikeInsulin(amount));
  return { ...amounts[0], ...(!isClear && { dose: 0 }) };
}

/**
 * True if the user has entered the dose's amount, by typing or with plus and minus. In a saved log, any
 * amount above 0 counts as entered.
 */
export const isAmountEntered = ({ opened }: CheckIn, { size, dose }: CheckInDose): boolean =>
  size !== undefined || (opened !== null && parseAmount(dose) > 0);

/**
 * Returns the fields of a dose that answers that reminder time, or of an extra dose if `time` is
 * undefined. They include the amount for it, unless the dose `keepsAmount`: by default, if the user has
 * entered one.
 */
export function getAssignedFields(
  checkIn: CheckIn,
  dose: CheckInDose,
  time: DoseTime | undefined,
  known: KnownDoses,
  keepsAmount = isAmountEntered(checkIn, dose),
): Partial<CheckInDose> {
  const reminderFields = time ? reminderFieldsOf(time) : noReminder;
  if (keepsAmount) return reminderFields;
  return { ...reminderFields, ...(time ? askedAmountOf(time) : findExtraAmount(checkIn, dose, known)) };
}

/**
 * True if the dose has the amount of its reminder, or of its former one (`isAsAsked`), and the user
 * didn't type it. Then the amount changes with the reminder.
 */
function hasAskedAmount(checkIn: CheckIn, dose: CheckInDose, known: KnownDoses): boolean {
  if (dose.size !== undefined) return false;
  if (dose.isAsAsked) return true;
  const item = findItemOfDose(dose, checkIn.planId, known);
  const times = item ? findDoseTimes(checkIn, item.id, String(dose.date_time), known, dose) : [];
  const due = times.find(({ isNamed }) => isNamed);
  return due !== undefined && isSame(askedAmountOf(due), { dose: parseAmount(dose.dose), unit: dose.unit });
}

/**
 * Returns the fields that change when a dose answers another reminder time, or becomes an extra dose
 * (`time` is undefined). An amount that the user has entered stays. A saved dose with the amount of its
 * former reminder (`hasReminderAmount`) gets that of the new one, and as an extra dose keeps it.
 */
function getReassignedFields(
  checkIn: CheckIn,
  dose: CheckInDose,
  time: DoseTime | undefined,
  known: KnownDoses,
  hasReminderAmount: boolean,
): Partial<CheckInDose> {
  return {
    ...getAssignedFields(
      checkIn,
      dose,
      time,
      known,
      isAmountEntered(checkIn, dose) && !(time && hasReminderAmount),
    ),
    isAsAsked: (checkIn.opened && !time && hasReminderAmount) || undefined,
  };
}

/**
 * Returns the fields that change when the user chooses which reminder time a dose answers; undefined makes it
 * an extra dose.
 */
export const getFieldsForChoice = (
  checkIn: CheckIn,
  dose: CheckInDose,
  time: DoseTime | undefined,
  known: KnownDoses,
): Partial<CheckInDose> =>
  getReassignedFields(checkIn, dose, time, known, hasAskedAmount(checkIn, dose, known));

/**
 * Returns a new dose as the answer to that reminder time, with the amount that it asks for. If `time` is
 * undefined, it is an extra dose, with the amount from `findExtraAmount`.
 */
export const assignNewDose = (
  checkIn: CheckIn,
  dose: CheckInDose,
  time: DoseTime | undefined,
  known: KnownDoses,
): CheckInDose => ({ ...dose, ...getAssignedFields(checkIn, dose, time, known, false) });

/**
 * Finds the reminder time that a dose is probably meant for, by its hour and by the amount that the user
 * has entered. Returns undefined for an extra dose.
 */
function proposeTime(checkIn: CheckIn, dose: CheckInDose, known: KnownDoses): DoseTime | undefined {
  const item = findItemOfDose(dose, checkIn.planId, known);
  if (!item) return undefined;
  const time = String(dose.date_time);
  // The amount is still unknown while the field is empty or the unit is missing.
  const amount = isAmountEntered(checkIn, dose) && parseAmount(dose.dose) > 0 ? dose : {};
  return findTimeOfDose(time, findDoseTimes(checkIn, item.id, time, known, dose), amount);
}

/**
 * True if the dose answers the reminder time that the app proposes, or none if the app proposes none.
 * Otherwise, the user has chosen it.
 */
function hasProposedTime(checkIn: CheckIn, dose: CheckInDose, known: KnownDoses): boolean {
  const proposed = proposeTime(checkIn, dose, known);
  return proposed ? isNamedBy(proposed, withCurrentIds('medication', dose, known)) : !dose.reminder_id;
}

/** Returns the fields of a dose whose amount was entered with a unit. */
export const getAmountFields = (dose: number, unit: string): Partial<CheckInDose> => ({
  dose,
  unit,
  size: dose,
  hasUnit: true,
  typed: undefined,
});

/** Returns the check-in with changes to the dose at that index. */
export const withChangedDose = (checkIn: CheckIn, place: number, changes: Partial<CheckInDose>): CheckIn =>
  withEntries(
    checkIn,
    'medication',
    entriesOf(checkIn, 'medication').map((dose, other) => (other === place ? { ...dose, ...changes } : dose)),
  );

/**
 * Assigns doses again after their hour or amount has changed, unless the user has chosen their reminder.
 * `before` is the check-in without the changes. The doses are assigned one after the other, so that no two
 * answer the same reminder.
 */
export function reassignDoses(before: CheckIn, after: CheckIn, known: KnownDoses): CheckIn {
  const doses = entriesOf(after, 'medication');
  const changed = entriesOf(before, 'medication').flatMap((dose, place) => {
    const { date_time, dose: amount, unit } = doses[place];
    const isOtherAmount = amount !== dose.dose || unit !== dose.unit;
    const isOtherTime = date_time !== dose.date_time;
    // While "400" is typed, the amount is 4 first, and the app might propose another reminder for that.
    const keepsReminder = dose.hasChosenReminder && !isOtherTime;
    if (!(isOtherTime || isOtherAmount) || keepsReminder || !hasProposedTime(before, dose, known)) return [];
    return { place, hasReminderAmount: !isOtherAmount && hasAskedAmount(before, dose, known) };
  });
  const unassigned = changed.reduce(
    (checkIn, { place }) => withChangedDose(checkIn, place, noReminder),
    after,
  );
  return changed.reduce((checkIn, { place, hasReminderAmount }) => {
    const dose = entriesOf(checkIn, 'medication')[place];
    const time = proposeTime(checkIn, dose, known);
    return withChangedDose(
      checkIn,
      place,
      getReassignedFields(checkIn, dose, time, known, hasReminderAmount),
    );
  }, unassigned);
}
