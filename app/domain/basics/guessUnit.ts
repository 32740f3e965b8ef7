// The user types a number for a medication: in which unit? If two are possible, the app asks, and offers the
// likelier one first.
//
// | the medication has | typed | unit                                                          |
// | ------------------ | ----- | ------------------------------------------------------------- |
// | 500 mg             | 1000  | mg: nobody takes so many tablets                              |
// | 500 mg             | 2     | asks: tablets or mg                                           |
// | 1 tablet           | 2     | tablets; but asks if typed as its dose, as that may be 2 mg   |
// | 1 tablet           | 75    | asks: mg or tablets; but mg if the catalogue has 50 mg        |
// | 4 units of insulin | 6     | units                                                         |
import { doseOfTime } from './doseOfTime';
import {
  parseAmount,
  doseForm,
  doseOf,
  doseUnit,
  doseUnitNames,
  roundFloat,
  isCountedSingly,
  isMeasured,
  isPiece,
  lacksDose,
  mayBeTablets,
  unitOfForm,
  type Code,
  type DosedItem,
  type DoseSize,
  type ParsedDose,
} from './doses';

const weightUnits = ['mg', 'g', 'mcg', 'IU'];
/** Usual numbers of tablets. Beside a weight, they may be meant as tablets. */
const usualPieces = [0.5, 1, 1.5, 2];

/** True if the number can be drops: a whole number up to 100. 1000 are IU, and 2.5 are millilitres. */
const mayBeDrops = (amount: number): boolean => Number.isInteger(amount) && amount <= 100;

/**
 * True if a number that is typed beside a unit can only be meant in this unit. Beside mg, 500 can, but 6
 * may be tablets. Beside tablets, only 0.5, 1, 1.5 and 2 can.
 */
export function isCertainUnit(unit: string, amount: number): boolean {
  if (isPiece(unit)) return usualPieces.includes(roundFloat(amount));
  return weightUnits.includes(unit) ? !mayBeTablets(amount) : unit !== 'drop(s)' || mayBeDrops(amount);
}

const isInjected = ({ dose_form }: DosedItem): boolean => doseForm(Number(dose_form)) === 'injection';

/**
 * Returns the amounts of a medication's reminder times in the unit of its dose. Without any, returns the
 * dose.
 */
function amountsOf(item: DosedItem): readonly number[] {
  const { dose, unit } = doseOf(item);
  const timeDoses = (item.tracker_frequency ?? []).map((time) => doseOfTime(time, item));
  const sameUnit = timeDoses.filter((size) => size.unit === unit).map((size) => size.dose);
  return sameUnit.length > 0 ? sameUnit : [dose];
}

/**
 * True if the app must ask for the unit of a typed amount: it may be tablets or milligrams. Amounts that the
 * medication already has are clear. With `isDose`, the number is typed as the medication's dose: over
 * tablets, it may be their strength. While the medication has no dose, any number but 1 is unclear, and for
 * injections also 1.
 */
export function isUnitUnclear(item: DosedItem, amount: number, isDose = false): boolean {
  const { dose, unit } = doseOf(item);
  const knownAmounts = amountsOf(item);
  const isKnown =
    !lacksDose(item) && (amount === dose || (!isDose && knownAmounts.includes(roundFloat(amount))));
  if (!(amount > 0) || isKnown) return false;
  if (isCountedSingly({ dose, unit })) return unit === 'drop(s)' && !mayBeDrops(amount);
  if (lacksDose(item)) return amount !== 1 || (isInjected(item) && !parseAmount(item.dose_q1));
  if (isPiece(unit)) return (isDose && unit === 'pill(s)') || !isCertainUnit(unit, amount);
  if (isInjected(item) || !weightUnits.includes(unit)) return false;
  // 5 instead of 500 mg are millilitres, even if another reminder has 1000 mg.
  // Half a tablet to two are also taken of medications with a weight.
  if (amount < Math.min(dose, ...knownAmounts) / 20 || usualPieces.includes(roundFloat(amount))) return true;
  // Warfarin and tapers have several weights, and the next one is like them.
  const isLikeKnown =
    amount >= Math.min(...knownAmounts) / 2 &&
    new Set(knownAmounts.filter((other) => other >= amount / 2)).size > 1;
  return !isCertainUnit(unit, amount) && !isLikeKnown;
}

/**
 * Returns the unit of an unclear number if the plan has no strength of the medication, but the catalogue has a usual
 * dose: as 20 mg of atorvastatin are usual, 40 are mg, and 2 are tablets. Returns undefined if both are possible. With
 * `isDose`, the number is typed as the medication's dose: 5 are mg if that is usual, and not five tablets.
 */
export function findUnitByUsualDose(
  item: DosedItem,
  amount: number,
  usual: ParsedDose | undefined,
  isDose = false,
): string | undefined {
  const { unit } = doseOf(item);
  const usualUnit = doseUnit(usual?.unit);
  const hasStrength = !lacksDose(item) && !isPiece(unit);
  if (hasStrength || !(amount > 0) || !usual || !usualUnit || !isMeasured(usualUnit)) return undefined;
  const isWeight = weightUnits.includes(usualUnit);
  if (isWeight && isCertainUnit(unit, amount) && amount < usual.amount / 5) return unit;
  // Micrograms may be meant by 125 where 0.125 mg are usual, and by 50 where 1000 IU are. By 0.4 of an injection with
  // 40 mg, millilitres may be.
  const isTooMuch = ['g', 'mg'].includes(usualUnit) && amount >= usual.amount * 20;
  const isTooLittle = amount < usual.amount / (usualUnit === 'IU' ? 5 : 20);
  if (isTooMuch || isTooLittle) return undefined;
  // Of capsules with 0.2 ml, 2 may be taken.
  if (!isWeight) return isPiece(unitOfForm(item.dose_form)) ? undefined : usualUnit;
  const isUsual = isDose && amount === usual.amount && amount > 1;
  return isInjected(item) || isUsual || isCertainUnit(usualUnit, amount) ? usualUnit : undefined;
}

/** These numbers are more likely tablets than milligrams. */
const likelyCounts = [0.25, 0.5, 0.75, 1, 1.5, 2, 3, 4];

/**
 * True if a number is more likely a new weight than a number of tablets. Warfarin changes from 5 mg to 3 mg,
 * and ropinirole from 0.25 mg to 0.5 mg: three tablets of 5 mg would be an overdose. But 2 instead of 500 mg
 * are tablets, and 0.5 instead of 2.5 mg is half a tablet.
 */
function isLikeWeight(amount: number, { dose, unit }: DoseSize): boolean {
  if (!weightUnits.includes(unit) || amount < dose / 5) return false;
  return dose > 1 ? Number.isInteger(amount) : amount <= 2 * dose;
}

/** The units of most doses. They are listed before the others, as a phone only shows the first seven without scrolling. */
const frequentUnits = ['mg', 'mcg', 'IU', 'ml', 'inhalation', 'Unit(s)', 'g'];

/** Returns the units of a medication's dose and reminder times. */
const unitsOf = (item: DosedItem): string[] =>
  [doseOf(item), ...(item.tracker_frequency ?? []).map((time) => doseOfTime(time, item))].map(
    ({ unit }) => unit,
  );

/**
 * Returns the units that can be chosen for an amount, likeliest first. That is the unit of the medication's
 * form, but a weight for 5 tablets or 21 patches, or if the amount is like the former weight. The weight's
 * unit comes from the medication, or from the catalogue (`otherUnits`): 75 of levothyroxine are micrograms.
 */
export function rankUnits(
  amount: number,
  form: Code,
  [unit, ...otherUnits]: readonly (string | null | undefined)[],
  medicationBefore?: DosedItem,
): readonly string[] {
  const formUnit = unitOfForm(form);
  const units = [unit, ...(medicationBefore ? unitsOf(medicationBefore) : []), ...otherUnits];
  const weightUnit = units.find((knownUnit) => knownUnit && weightUnits.includes(knownUnit)) ?? 'mg';
  const isLikely =
    likelyCounts.includes(amount) && !(medicationBefore && isLikeWeight(amount, doseOf(medicationBefore)));
  const isCount =
    formUnit === 'drop(s)' ? mayBeDrops(amount) : !isPiece(formUnit) || amount === 0 || isLikely;
  const likelyUnits = isCount ? [formUnit, weightUnit] : [weightUnit, formUnit];
  return [...new Set([...likelyUnits, ...frequentUnits, ...doseUnitNames])];
}
