// Decides whether an amount that is typed in a check-in becomes the medication's usual dose: "From now on 75
// mg".
import { isSame } from '../basics/same';
import { parseAmount, formatDose, isCountedSingly, isPiece, type DoseSize } from '../basics/doses';
import { hasTimes, isAsNeeded } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { hasCurrentDoseAtAllTimes, currentDoseOf } from '../planItems/ownAmounts';
import type { CheckInEntry } from './checkIn';

/**
 * True if the user has entered when the medication is taken. They have then seen its page, and the usual dose
 * on it.
 */
export const isScheduleKnown = (item: ItemRow): boolean => hasTimes(item) || isAsNeeded(item);

/**
 * A usual dose that the check-in offers to save in the plan. Its unit is empty until the user chooses one.
 */
export interface NewUsualDose extends DoseSize {
  /** True if saving the check-in changes the plan. */
  isOn: boolean;
}

/**
 * True if the entry's amount becomes the usual dose: by the user's choice, or else while the medication has
 * no schedule.
 */
export const isNewUsualDose = (entry: CheckInEntry<'medication'>, item: ItemRow): boolean =>
  entry.isFromNowOn ?? !isScheduleKnown(item);

/**
 * Returns the single dose that the user has entered; 0 if they haven't. Plus and minus change it for insulin
 * and drops, and for the pieces of a medication that was just added. For others, they count how often it was
 * taken.
 */
export function enteredSizeOf({ size = 0, dose, unit, joined }: CheckInEntry<'medication'>): number {
  const amount = parseAmount(dose);
  const isCorrected = isCountedSingly({ dose: amount, unit }) || (joined && isPiece(unit));
  return size && isCorrected ? amount : size;
}

/**
 * Returns the usual dose that the entry offers to save. There is none if the user hasn't entered an
 * amount, if the plan already has this dose, if its dose has changed since, or if the reminders ask for
 * different amounts.
 */
export function newUsualDoseOf(entry: CheckInEntry<'medication'>, item: ItemRow): NewUsualDose | undefined {
  const { unit, inPlaceOf } = entry;
  const size = enteredSizeOf(entry);
  const now = currentDoseOf(item);
  if (!size || inPlaceOf !== formatDose(now)) return undefined;
  const dose = { dose: size, unit };
  if (isSame(dose, now)) return undefined;
  return hasCurrentDoseAtAllTimes(item) ? { ...dose, isOn: isNewUsualDose(entry, item) } : undefined;
}

/**
 * Returns the usual dose that the entry's row shows. Unlike `newUsualDoseOf`, includes an amount that
 * still needs a unit.
 */
export const previewNewUsualDose = (
  entry: CheckInEntry<'medication'>,
  item: ItemRow,
): NewUsualDose | undefined =>
  newUsualDoseOf(entry.typed ? { ...entry, dose: entry.typed, size: entry.typed, unit: '' } : entry, item);
