// The user types a number for a medication: in which unit? If two are possible, the app asks, and offers the
// likelier one first.
//
// | the medication has | typed | unit                                                          |
// | ------------------ | ----- | ------------------------------------------------------------- |
// | 500 mg             | 1000  | mg: nobody takes so many tablets                              |
// | 500 mg             | 2     | asks: tablets or mg                                           |
// | 0.125 mg           | 125   | asks: mcg or mg, as it is far from every dose                 |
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
  isLikeInsulin,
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

/** How many micrograms each unit of weight is. For IU, those of vitamin D: its labels have both. */
const micrograms: Readonly<Record<string, number>> = { mg: 1000, mcg: 1, g: 1_000_000, IU: 1 / 40 };
const weightUnits = Object.keys(micrograms);
/** Usual numbers of tablets. Beside a weight, they may be meant as tablets. */
const usualPieces = [0.5, 1, 1.5, 2];

/** True if the number can be drops: a whole number up to 100. 1000 are IU, and 2.5 are millilitres. */
const mayBeDrops = (amount: number): boolean => Number.isInteger(amount) && amount <= 100;

/**
 * True if a number is far from every known dose. Then it may be meant in another unit: 125 beside 0.125 mg in
 * micrograms, 0.4 beside an injection of 40 mg in millilitres.
 */
function isFarFrom(doses: readonly DoseSize[], amount: number, unit: string): boolean {
  const amounts = doses
    .filter((size) => !isCountedSingly(size))
    .map((size) => (size.unit === unit ? size.dose : (size.dose * micrograms[size.unit]) / micrograms[unit]))
    // Tablets can't be compared with milligrams.
    .filter(Number.isFinite);
  if (amounts.length === 0 || amount === 0) return false;
  // A microgram of vitamin D is only 40 IU: 50 beside 1000 IU may be micrograms, and 400 beside 25 mcg may be IU.
  // Large numbers can only be IU.
  const [least, most] = unit === 'IU' ? [5, Infinity] : [20, unit === 'mcg' ? 8 : 20];
  return amount < Math.min(...amounts) / least || amount >= Math.max(...amounts) * most;
}

/**
 * True if a number that is typed beside a unit can only be meant in this unit. Beside mg, 500 can, but 6
 * may be tablets. Beside tablets, only 0.5, 1, 1.5 and 2 can. If the medication's `doses` are known, the number must
 * not be far from them.
 */
export function isCertainUnit(unit: string, amount: number, doses: readonly DoseSize[] = []): boolean {
  if (isFarFrom(doses, amount, unit)) return false;
  if (isPiece(unit)) return usualPieces.includes(roundFloat(amount));
  return weightUnits.includes(unit) ? !mayBeTablets(amount) : unit !== 'drop(s)' || mayBeDrops(amount);
}

const isInjected = ({ dose_form }: DosedItem): boolean => doseForm(Number(dose_form)) === 'injection';

/** Returns the medication's dose, those of its reminder times, and that of the catalogue (`usual`). */
export function dosesOf(item: DosedItem, usual?: ParsedDose): readonly DoseSize[] {
  const timeDoses = (item.tracker_frequency ?? []).map((time) => doseOfTime(time, item));
  const usualDoses = usual ? [{ dose: usual.amount, unit: doseUnit(usual.unit)! }] : [];
  return [doseOf(item), ...timeDoses, ...usualDoses];
}

/**
 * Returns the amounts of a medication's reminder times in the unit of its dose. Without any, returns the
 * dose.
 */
function amountsOf(item: DosedItem): readonly number[] {
  const { dose, unit } = doseOf(item);
  const [, ...timeDoses] = dosesOf(item);
  const sameUnit = timeDoses.filter((size) => size.unit === unit).map((size) => size.dose);
  return sameUnit.length > 0 ? sameUnit : [dose];
}

/**
 * True if the app must ask for the unit of a typed amount: it may be tablets or milligrams, or it is far from
 * every dose that the medication has. Amounts that the medication already has are clear. With `isDose`, the
 * number is typed as the medication's dose: over tablets, it may be their strength. While the medication has
 * no dose, any number but 1 is unclear, and for injections also 1.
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
  if (isFarFrom(dosesOf(item), amount, unit)) return true;
  if (isInjected(item) || !weightUnits.includes(unit)) return false;
  // Half a tablet to two are also taken of medications with a weight.
  if (usualPieces.includes(roundFloat(amount))) return true;
  // Warfarin and tapers have several weights, and the next one is like them.
  const isLikeKnown =
    amount >= Math.min(...knownAmounts) / 2 &&
    new Set(knownAmounts.filter((other) => other >= amount / 2)).size > 1;
  return !isCertainUnit(unit, amount) && !isLikeKnown;
}

/**
 * Returns the unit of a number that is unclear by the plan, if the catalogue's dose tells it: as 20 mg of atorvastatin
 * are usual, 40 are mg, and 2 are tablets. Returns undefined if both are possible. With `isDose`, the number is typed
 * as the medication's dose: 5 are mg if that is usual, and not five tablets.
 */
export function findUnitByUsualDose(
  item: DosedItem,
  amount: number,
  usual: ParsedDose | undefined,
  isDose = false,
): string | undefined {
  const doses = dosesOf(item);
  const [{ unit }] = doses;
  const usualUnit = doseUnit(usual?.unit);
  if (!(amount > 0) || !usual || !usualUnit || !isMeasured(usualUnit)) return undefined;
  const isWeight = weightUnits.includes(usualUnit);
  if (isWeight && isCertainUnit(unit, amount, doses) && amount < usual.amount / 5) return unit;
  if (isFarFrom([{ dose: usual.amount, unit: usualUnit }], amount, usualUnit)) return undefined;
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

/**
 * True if the number is more likely a new number of tablets than a weight: 8 instead of 6 tablets of methotrexate,
 * but not 15. A dose of one or two tablets doesn't tell, as that is how medications without a known weight are entered.
 */
const isLikeCount = (amount: number, doses: readonly DoseSize[]): boolean =>
  Number.isInteger(amount) &&
  doses.some(({ dose, unit }) => isPiece(unit) && dose > 2 && amount < dose * 1.5);

/** The units of most doses. They are listed before the others, as a phone only shows the first seven without scrolling. */
const frequentUnits = ['mg', 'mcg', 'IU', 'ml', 'inhalation', 'Unit(s)', 'g'];

/**
 * Returns the unit in which a number is closest to one of these weights: beside 0.125 mg, 125 are micrograms. Without
 * weights, it is `unit`, or mg.
 */
function findClosestUnit(amount: number, weights: readonly DoseSize[], unit: string): string {
  const differenceIn = (unitName: string) => {
    const ratios = weights.map(
      (weight) => (amount * micrograms[unitName]) / (weight.dose * micrograms[weight.unit]),
    );
    return Math.min(...ratios.map((ratio) => Math.abs(Math.log(ratio))));
  };
  return [unit, ...weights.map((weight) => weight.unit), 'mg', 'mcg']
    .filter((unitName) => weightUnits.includes(unitName))
    .reduce((closest, other) => (differenceIn(other) < differenceIn(closest) ? other : closest));
}

/**
 * Returns the units that can be chosen for an amount, likeliest first. That is the unit of the medication's
 * form, but a weight for 5 tablets or 21 patches, or if the amount is like the former weight. The weight's
 * unit is the one that fits the doses of the medication or of the catalogue (`usual`): 75 of levothyroxine are
 * micrograms.
 */
export function rankUnits(
  amount: number,
  form: Code,
  unit: string | null | undefined,
  medicationBefore: DosedItem = {},
  usual?: ParsedDose,
): readonly string[] {
  const doses = dosesOf(medicationBefore, usual);
  const weights = doses.filter((size) => weightUnits.includes(size.unit));
  const weightUnit = findClosestUnit(amount, weights, unit ?? '');
  const isInjection = isInjected({ dose_form: form });
  // 1 is the whole pen, except for insulin.
  const isWholePen = isInjection && amount === 1 && !doses.some(isLikeInsulin);
  // An injection with a weight is no insulin: 0.4 beside 40 mg are millilitres.
  const isWeighedInjection = isInjection && weights.length > 0;
  const formUnit = isWholePen ? 'injection' : isWeighedInjection ? 'ml' : unitOfForm(form);
  const isLikely =
    isLikeCount(amount, doses) ||
    (likelyCounts.includes(amount) && !isLikeWeight(amount, doseOf(medicationBefore)));
  const isCount = isPiece(formUnit) ? isLikely : isCertainUnit(formUnit, amount, doses);
  const isInFormUnit = amount === 0 || (isWeighedInjection ? amount < weights[0].dose : isCount);
  const likelyUnits = isInFormUnit ? [formUnit, weightUnit] : [weightUnit, formUnit];
  return [...new Set([...likelyUnits, ...frequentUnits, ...doseUnitNames])];
}
