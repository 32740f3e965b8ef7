// Decides what the amounts mean that users type with a medication: what is taken, what is the strength of a
// tablet, and what is in the package. `readAmounts` reads them.
import {
  doseUnit,
  doseUnitCode,
  formatDose,
  isPiece,
  mayBeTablets,
  roundFloat,
  type ParsedDose,
} from '../basics/doses';
import { isCertainUnit } from '../basics/guessUnit';
import { isSame } from '../basics/same';
import { findUnit } from './doseWords';
import {
  hasNumber,
  readAmounts,
  readFirstAmount,
  readNumberBeforeName,
  readNumberAtEnd,
  withoutAmounts,
  type TypedAmount,
} from './readAmounts';
import { isSingleWeeklyDose } from './weeklyMedications';

const weightUnits = ['mg', 'g', 'mcg'];
const unitsOfActivity = ['IU', 'Unit(s)'];
const measureUnits = ['ml', ...unitsOfActivity];

/**
 * Finds the first strength in a text: "0.4 mg" for "0,4mg". Returns undefined for concentrations such as "5
 * mg/ml", and for numbers that stay ambiguous.
 */
export function findStrength(text: string, units = [...weightUnits, 'IU']): string | undefined {
  const amount = readFirstAmount(text, units);
  return !amount || amount.per || isNaN(amount.value) ? undefined : `${amount.value} ${amount.unit}`;
}

/** Reads the amounts in units of medications. */
const readDoses = (text: string, usual?: ParsedDose): TypedAmount[] =>
  readAmounts(text, usual).filter(({ unit }) => doseUnitCode(unit));

// ---------------------------------------------------------------- what is taken

/** The amount that is taken, and where it stands in the text. */
type TakenAmount = Pick<TypedAmount, 'value' | 'unit' | 'start' | 'end' | 'isOfEach'>;

/** True if the text names drops or a spray. Their bottles are sold by the millilitre. */
const isBottle = (text: string): boolean =>
  text.split(/[^\p{L}\p{M}]+/u).some((word) => ['drop(s)', 'spray(s)'].includes(findUnit(word)));

/** True for the concentration of insulin: "100 units/ml", in India 40. It is sold by the millilitre, too. */
const isOfInsulin = ({ value, unit, per }: TypedAmount): boolean =>
  per !== undefined && unitsOfActivity.includes(unit) && value >= 40 && value <= 500;

/** The most that is taken at once in tablets: eight tablets of 1000 mg are a package. */
const mostInTablets: Readonly<Record<string, number>> = { g: 5, mg: 5000, IU: 100_000 };

/** True if so many tablets of the strength in the text are too much for one dose. */
function isTooMuch(count: number, amounts: readonly TypedAmount[]): boolean {
  const strength = amounts.find(({ unit, per }) => unit in mostInTablets && !per);
  if (!strength) return false;
  const most = mostInTablets[strength.unit];
  // A single one that is heavier is a sachet, of which two may be taken.
  return strength.value <= most / 2 && count * strength.value > most;
}

/**
 * True if so much of the medication in the text can be taken at once. "30 tablets", "200 puffs", "100 ml" and "eye
 * drops 2.5 ml" are in the package, and so are four tablets if one is taken a week.
 */
function isTakenAtOnce(amount: TypedAmount, text: string, amounts: readonly TypedAmount[]): boolean {
  const { value, unit } = amount;
  // "5 mg" is the strength. "1 to 2 tablets" and "3 x 1 tablet" are unclear.
  if (!(value > 0) || weightUnits.includes(unit) || amount.per) return false;
  if (unit === 'pill(s)')
    return mayBeTablets(value) && value < (isSingleWeeklyDose(text) ? 3 : 10) && !isTooMuch(value, amounts);
  if (['inhalation', 'spray(s)'].includes(unit)) return mayBeTablets(value);
  // "100 units" is the concentration of insulin, and thousands are the strength of a capsule.
  if (unitsOfActivity.includes(unit)) return value < 1000 && value !== 100;
  if (unit === 'ml' && value > 2 && isBottle(text)) return false;
  if (unit === 'ml' && value > 1 && amounts.some(isOfInsulin)) return false;
  return value < 100 && isCertainUnit(unit, value);
}

/** True for an unclear count, such as "1-2 tablets". */
const isUnclearCount = ({ value, unit }: TypedAmount): boolean =>
  isNaN(value) && ![...weightUnits, 'IU'].includes(unit);

/** Finds the first amount that can be taken at once. Counts come before ml and units. */
function findCountOrMeasure(text: string, amounts: readonly TypedAmount[]): TakenAmount | undefined {
  // In "1-2 tablets, max 8 tablets", 8 is the most in a day.
  const unclear = amounts.find(isUnclearCount)?.start ?? Infinity;
  const taken = amounts.filter((amount) => amount.start < unclear && isTakenAtOnce(amount, text, amounts));
  return taken.find(({ unit }) => !measureUnits.includes(unit)) ?? taken[0];
}

/** True for the strength of a tablet. "100 units" may be taken. */
const isStrength = ({ unit, per }: TypedAmount): boolean => [...weightUnits, 'IU'].includes(unit) && !per;

/**
 * Finds how many pieces are taken in "warfarin 5 mg 1/2" and "ibuprofen 200 mg 2". Without a strength before it, 2 may
 * be milligrams, and so may 7 1/2.
 */
function findPiecesAtEnd(text: string, amounts: readonly TypedAmount[], unit: string) {
  const number = readNumberAtEnd(text);
  if (!number?.value) return undefined;
  const taken = { ...number, unit };
  const isCount =
    (number.isPart && number.value <= 2) || (amounts.some(isStrength) && isTakenAtOnce(taken, text, amounts));
  return isCount ? taken : undefined;
}

/** Finds how many pieces are taken in "2 ibuprofen" and "2 salbutamol". "0.25 alprazolam" may be milligrams. */
function findPiecesBeforeName(text: string, unit: string): TakenAmount | undefined {
  const count = readNumberBeforeName(text);
  if (!count || !(count.isPart ? count.value <= 2 : [0.5, 1, 2].includes(count.value))) return undefined;
  return { ...count, unit };
}

/** Finds how much is taken in a text. `piece` is the unit of a number alone. */
const findTakenAmount = (
  text: string,
  amounts: readonly TypedAmount[],
  piece = 'pill(s)',
): TakenAmount | undefined =>
  findCountOrMeasure(text, amounts) ??
  findPiecesAtEnd(text, amounts, piece) ??
  findPiecesBeforeName(text, piece);

// ---------------------------------------------------------------- the name

/**
 * Splits the name that the user has made up for a medication. What is taken is its dose, "2 pill(s)" in "Advil
 * 200 mg 2 tablets". The strength stays in the name, as two strengths may be two medications, and so does what
 * may be the size of the package.
 */
export function splitTypedName(typed: string): { name: string; typedText?: string } {
  const text = typed.normalize('NFC').trim();
  const taken = findTakenAmount(text, readDoses(text));
  if (!taken) return { name: text };
  const before = text.slice(0, taken.start).replace(/[\s,;:–-]+$/, '');
  const after = text.slice(taken.end).replace(/^[\s,;:–-]+/, '');
  const name = `${before} ${after}`.replace('( )', '').replace('( ', '(').replace(' )', ')').trim();
  return {
    name: /\p{L}/u.test(name) ? name : text,
    typedText: formatDose({ dose: taken.value, unit: taken.unit }),
  };
}

/**
 * Removes the amounts from what the user has typed, to find the medication. With a concentration but no dose,
 * returns the text: "amoxicillin 400 mg/5 ml" would get the dose of a capsule.
 */
export function removeAmounts(typed: string): string {
  const { name, typedText } = splitTypedName(typed);
  if (!typedText && readAmounts(typed).some(({ per }) => per)) return typed;
  return withoutAmounts(name).trim();
}

// ---------------------------------------------------------------- the dose

const createDose = ({ value, unit }: Pick<TypedAmount, 'value' | 'unit'>): ParsedDose => ({
  amount: value,
  unit: doseUnitCode(unit)!,
});

interface TypedDose {
  amount: number;
  /** Missing if it is unclear. */
  unit?: number;
}

/** Units for which some labels and languages have the same word: "2 pust", "400 units". */
const similarUnits = [unitsOfActivity, ['inhalation', 'spray(s)']];

/** Returns the dose in the unit of the usual one, if the typed word can mean that, too. */
function withUsualUnit(dose: ParsedDose, usual?: ParsedDose): ParsedDose {
  const units = [dose, usual].map((size) => doseUnit(size?.unit) ?? '');
  const isSimilar = similarUnits.some((similar) => units.every((unit) => similar.includes(unit)));
  return isSimilar ? { ...dose, unit: usual!.unit } : dose;
}

/**
 * True for what is in the package, and not taken at once: 300 units per millilitre of insulin, 2.5 ml of eye
 * drops, 100 g of a gel.
 */
function isOfPackage({ amount, unit }: ParsedDose, usual?: ParsedDose): boolean {
  const usualUnit = doseUnit(usual?.unit) ?? '';
  if (doseUnit(unit) === 'ml') return ['drop(s)', 'spray(s)'].includes(usualUnit);
  if (doseUnit(unit) === 'g' && usualUnit === 'ointment') return amount >= 10;
  const isInsulin = usualUnit === 'injection' || (usualUnit === 'Unit(s)' && usual!.amount < 75);
  return isInsulin && amount >= 100 && unitsOfActivity.includes(doseUnit(unit)!);
}

/** What is known about a medication whose dose was typed. */
interface KnownDose {
  /** Its names. A number in one of them is no dose: "Mixtard 30". */
  names?: string;
  usual?: ParsedDose;
  /** The strength of one tablet. */
  tablet?: ParsedDose;
}

/**
 * Returns the strength of all tablets together: 20 mg for "4 x 5 mg". Returns undefined if the usual dose is counted
 * in tablets, and if the typed strength may already be that of all tablets: "10 mg 4 tablets" are only 40 mg if one
 * tablet has 10 mg.
 */
function addUpTablets(
  { value, unit, isOfEach }: TakenAmount,
  strength: ParsedDose | undefined,
  { usual, tablet }: KnownDose,
): ParsedDose | undefined {
  if (!strength || unit !== 'pill(s)' || doseUnit(usual?.unit) === unit) return undefined;
  const together = { ...strength, amount: roundFloat(value * strength.amount) };
  const isClear = isOfEach || value === 1 || isSame(strength, tablet) || isSame(together, usual);
  return isClear ? together : undefined;
}

/**
 * Finds the strength of a tablet: 200 mg in "ibuprofen 200 mg 2 tablets". Returns undefined if the text has two, such as
 * "1 mg + 3 mg".
 */
function findTabletStrength(amounts: readonly TypedAmount[]): ParsedDose | undefined {
  const [strength, ...others] = amounts.filter(
    ({ unit, per }) => [...weightUnits, ...unitsOfActivity].includes(unit) && !per,
  );
  const isOther = ({ unit, value }: TypedAmount) => unit === strength.unit && value !== strength.value;
  if (!strength?.value || others.some(isOther)) return undefined;
  return createDose(strength.unit === 'Unit(s)' ? { ...strength, unit: 'IU' } : strength);
}

/**
 * Finds the dose in the text with which the user has found a medication: 40 mg in "prednisone 40 mg", 2
 * inhalations in "albuterol 90 mcg 2 puffs". A number alone, as in "levothyroxine 88", has no unit: it means the same
 * as in the field for the dose.
 */
export function findTypedDose(typed = '', known: KnownDose = {}): TypedDose | undefined {
  const { usual, names = '' } = known;
  const text = typed.trim();
  const amounts = readDoses(text, usual);
  // Tablets, or pieces as usual.
  const usualUnit = doseUnit(usual?.unit) ?? '';
  const piece = isPiece(usualUnit) ? usualUnit : 'pill(s)';
  const taken = findTakenAmount(text, amounts, piece);
  // The dose of "300 mg 2-3 capsules" is more than the strength.
  const strength = readAmounts(text, usual).some(isUnclearCount) ? undefined : findTabletStrength(amounts);
  const dose = taken ? (addUpTablets(taken, strength, known) ?? createDose(taken)) : strength;
  if (dose) return isOfPackage(dose, usual) ? undefined : withUsualUnit(dose, usual);
  const number = readNumberAtEnd(text, usual);
  if (!number?.value) return undefined;
  // Of "Omega-3 3", only the first number belongs to the name.
  const isOfName = hasNumber(names, number.typed) && !hasNumber(text.slice(0, number.start), number.typed);
  return isOfName ? undefined : { amount: number.value };
}
