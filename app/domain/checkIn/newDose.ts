// Whether an amount that was typed in a check-in is its medication's dose from then on.
import { isSame } from '../basics/same';
import { doseAmount, doseSign, isCountedOut, isPiece, type DoseSize } from '../basics/doses';
import { hasTimes, isAsNeeded } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { askForCurrentDose, currentDoseOf } from '../planItems/ownAmounts';
import type { CheckInEntry } from './checkIn';

/** Whoever said when a medication is taken was on its page, where its dose stands. */
const isWhenSaid = (item: ItemRow): boolean => hasTimes(item) || isAsNeeded(item);

/** Its unit is empty until somebody has said it. */
export interface NewDose extends DoseSize {
  /** Saving the check-in tells the plan. */
  isOn: boolean;
}

/** Whether an amount counts from now on: as the person has said, else while nobody has said when the medication is taken. */
export const isFromNowOn = (entry: CheckInEntry<'medication'>, item: ItemRow): boolean =>
  entry.isFromNowOn ?? !isWhenSaid(item);

/**
 * How much one dose is as somebody has said; 0 where nobody has. Plus and minus correct what is counted one by one, and how
 * many puffs or tablets are taken of what has just joined the plan. Of all else, they say that it was taken more than once.
 */
export function saidSize({ size = 0, dose, unit, joined }: CheckInEntry<'medication'>): number {
  const amount = doseAmount(dose);
  const isCorrected = isCountedOut({ dose: amount, unit }) || (joined && isPiece(unit));
  return size && isCorrected ? amount : size;
}

/**
 * What an entry offers as its medication's dose: only while the plan still has the one in whose place this may be, and the
 * reminders ask for one each.
 */
export function newDose(entry: CheckInEntry<'medication'>, item: ItemRow): NewDose | undefined {
  const { unit, inPlaceOf } = entry;
  const size = saidSize(entry);
  const now = currentDoseOf(item);
  if (!size || inPlaceOf !== doseSign(now)) return undefined;
  const dose = { dose: size, unit };
  if (isSame(dose, now)) return undefined;
  return askForCurrentDose(item) ? { ...dose, isOn: isFromNowOn(entry, item) } : undefined;
}

/** The same as the entry's row offers it: at once, also of an amount that still waits for its unit. The plan gets it with that. */
export const offeredDose = (entry: CheckInEntry<'medication'>, item: ItemRow): NewDose | undefined =>
  newDose(entry.typed ? { ...entry, dose: entry.typed, size: entry.typed, unit: '' } : entry, item);
