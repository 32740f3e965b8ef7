// The amount of a dose in a check-in: typed, changed by plus and minus, or adapted to the medication's page.
import {
  parseAmount,
  dosesIn,
  formatDose,
  roundFloat,
  isCountedSingly,
  isLikeInsulin,
  isPiece,
  lacksDose,
  type DoseSize,
  type ParsedDose,
} from '../basics/doses';
import { dosesOf, findUnitByUsualDose, isCertainUnit, isUnitUnclear } from '../basics/guessUnit';
import { hasTimes } from '../planItems/itemFacts';
import type { ItemRow } from '../planItems/itemForms';
import { currentDoseOf } from '../planItems/ownAmounts';
import { findTimeOfDose } from '../reminders/doseTimes';
import type { CheckIn } from './checkIn';
import {
  assignNewDose,
  getAmountFields,
  findItemOfDose,
  findDoseTimes,
  type CheckInDose,
  type KnownDoses,
} from './assignDoses';
import { isNewUsualDose, isScheduleKnown, enteredSizeOf } from './newUsualDose';

/** An amount that the user enters for a dose. */
interface TypedAmount {
  amount: number;
  /** Set if the amount comes with a unit, as in "Last time 15 mg". */
  unit?: string;
  /** The catalogue's dose of the medication. */
  usual?: ParsedDose;
  /** True if the medication has no other dose in the check-in. For a saved dose: in no other log, either. */
  isOnly: boolean;
}

/**
 * Returns which dose of the plan the typed amount may replace (`inPlaceOf`), and whether it does
 * (`isFromNowOn`). By default, it does if the medication has no schedule, and is new in the plan, has no
 * dose yet, or is in a saved log. The user's choice stays, even if the medication gets reminders before
 * the check-in is saved.
 */
function offerAsUsualDose(
  { opened }: CheckIn,
  dose: CheckInDose,
  item: ItemRow,
  isOnly: boolean,
): Partial<CheckInDose> {
  const currentDose = isOnly ? formatDose(opened ? dose : currentDoseOf(item)) : undefined;
  const inPlaceOf = dose.inPlaceOf ?? currentDose;
  if (!inPlaceOf) return {};
  // The plan's dose has changed since, as on the medication's page. Offer to replace the new one.
  if (!opened && currentDose && inPlaceOf !== currentDose)
    return { inPlaceOf: currentDose, isFromNowOn: false };
  const isNew = opened !== null || dose.inPlaceOf !== undefined || lacksDose(item);
  return { inPlaceOf, isFromNowOn: isNew ? isNewUsualDose(dose, item) : (dose.isFromNowOn ?? false) };
}

/**
 * True if the user has to choose the unit of the typed amount first: 2 may be tablets or mg. The entry's
 * unit may be older than that of the plan: the user took six tablets, and the plan asks for milligrams
 * now.
 */
function needsUnit(
  { hasUnit, unit }: CheckInDose,
  item: ItemRow | undefined,
  { amount, usual }: TypedAmount,
): boolean {
  if (!item || !(amount > 0)) return false;
  return hasUnit || unit !== currentDoseOf(item).unit
    ? !isCertainUnit(unit, amount, dosesOf(item, usual))
    : isUnitUnclear(item, amount);
}

/**
 * Returns the fields that change when the user types a dose's amount; an `amount` of 0 is unknown. An
 * amount that needs a unit waits in `typed`. The fields also offer to make the amount the plan's usual
 * dose (`inPlaceOf`, `isFromNowOn`).
 */
export function getFieldsOfTypedAmount(
  checkIn: CheckIn,
  dose: CheckInDose,
  item: ItemRow | undefined,
  input: TypedAmount,
): Partial<CheckInDose> {
  const { amount, unit, usual, isOnly } = input;
  const offer = item && offerAsUsualDose(checkIn, dose, item, isOnly);
  if (unit) return { ...getAmountFields(amount, unit), ...offer };
  if (!needsUnit(dose, item, input)) return { dose: amount, size: amount, typed: undefined, ...offer };
  const usualUnit = item && !dose.hasUnit && findUnitByUsualDose(item, amount, usual);
  return usualUnit
    ? { ...getAmountFields(amount, usualUnit), hasUnit: undefined, ...offer }
    : { dose: 0, size: 0, typed: amount, ...offer };
}

/**
 * Returns the amount that plus and minus add or subtract: the typed one, or the plan's dose if the entry is a
 * multiple of it. Otherwise, it is the whole amount.
 */
export function getSingleDose(entry: CheckInDose, item: ItemRow | undefined): number {
  const dose = parseAmount(entry.dose);
  const usual = item && currentDoseOf(item);
  const isCounted = usual?.unit === entry.unit && Number.isInteger(roundFloat(dose / usual.dose));
  return entry.size || (isCounted ? usual.dose : dose);
}

/**
 * Returns the entry's `size` after plus or minus was pressed. Insulin and drops are counted singly, so their
 * size only changes when the user types it.
 */
export const getSizeAfterCounting = (entry: CheckInDose, item: ItemRow | undefined): number =>
  isCountedSingly({ dose: parseAmount(entry.dose), unit: entry.unit })
    ? (entry.size ?? 0)
    : getSingleDose(entry, item);

/**
 * Returns one more dose of the same medication. It answers the next open reminder, with the amount of
 * that; otherwise, it is an extra dose as large as the typed one. Only for insulin with reminders, the
 * amount of an extra dose is 0 until the user types it: the units for breakfast are wrong for lunch.
 */
export function repeatDose(checkIn: CheckIn, entry: CheckInDose, known: KnownDoses): CheckInDose {
  const { size: _, joined, inPlaceOf, isFromNowOn, typed, hasChosenReminder, ...copy } = entry;
  const size = enteredSizeOf(entry);
  const item = findItemOfDose(entry, checkIn.planId, known);
  const time = String(entry.date_time);
  const next = item && findTimeOfDose(time, findDoseTimes(checkIn, item.id, time, known));
  const dose = assignNewDose(checkIn, copy, next, known);
  if (next) return dose;
  const isInsulin = isLikeInsulin({ dose: parseAmount(entry.dose), unit: entry.unit });
  if (size && !(isInsulin && item && hasTimes(item))) return { ...dose, dose: size, unit: entry.unit, size };
  return isInsulin ? { ...dose, dose: 0 } : dose;
}

/**
 * Updates a ticked dose after the medication's dose was changed on its page; `former` is the dose
 * before. An amount that waited for its unit gets it. If the user hasn't typed an amount, the dose gets
 * the one that its reminder asks for now. Without reminders, one usual dose becomes one new dose, and
 * two tablets become twice their strength. Other amounts stay, and so does a typed one if the page says
 * when the medication is taken, and the dose answers none of its reminders: "1000 mg now, then 500 mg
 * three times a day".
 */
export function updateToNewDose(
  checkIn: CheckIn,
  entry: CheckInDose,
  { item, former }: { item: ItemRow; former: DoseSize },
  known: KnownDoses,
): CheckInDose {
  const now = currentDoseOf(item);
  // The unit was missing until it was entered on the medication's page.
  if (entry.typed && !isUnitUnclear(item, entry.typed))
    return { ...entry, ...getAmountFields(entry.typed, now.unit) };
  const times = findDoseTimes(checkIn, item.id, String(entry.date_time), known, entry);
  const due = times.find(({ isNamed }) => isNamed);
  if (entry.size === undefined && hasTimes(item)) return assignNewDose(checkIn, entry, due, known);
  if (entry.size !== undefined && isScheduleKnown(item) && !due) return entry;
  const doses = roundFloat(parseAmount(entry.dose) / former.dose);
  const isStrength = isPiece(former.unit) && dosesIn(now, former) === undefined;
  if (entry.unit !== former.unit || !(doses === 1 || isStrength)) return entry;
  return { ...entry, dose: roundFloat(doses * now.dose), unit: now.unit, size: entry.size && now.dose };
}
