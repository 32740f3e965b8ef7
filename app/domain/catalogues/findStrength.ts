import { parseNumber, type NumberLimits } from '@/i18n/numbers';
import { doseUnit, doseUnitCode, mayBeTablets, parseDose, type ParsedDose } from '../basics/doses';
import { isCertainUnit } from '../basics/guessUnit';

/** Matches an amount in one of these units, and the slash of a concentration. Leaves out "20/12.5 mg". */
export const createAmountPattern = (units: string) =>
  new RegExp(`(?<![\\d.,]|\\d[/-])(\\d/\\d|\\d[\\d.,]*)\\s*(${units})(?![\\p{L}\\d])\\s*(/?)`, 'iu');
const weights = 'mg|g|mcg|[µμ]g|IU|IE|I\\.E\\.';
const packageStrength = createAmountPattern(weights);
/** Includes volumes. On a package, they are the size of the bottle. */
const typedStrength = createAmountPattern(`${weights}|ml|units?`);
const typedCount = createAmountPattern('puffs?|sprays?');
const typedPieces = createAmountPattern('puffs?|sprays?|tab\\p{L}*|cap\\p{L}*|pills?');

/** The names of units in records, by the beginning of the typed ones. */
const unitNames: [typed: RegExp, name: string][] = [
  [/^(i|unit)/i, 'IU'],
  [/^puff/i, 'inhalation'],
  [/^spray/i, 'spray(s)'],
  [/^(tab|cap|pill)/i, 'pill(s)'],
];

/** The amounts that are likely beside the usual dose. */
const limitsBeside = (usual: number): NumberLimits => [usual / 20, usual * 20];

/**
 * Returns which reading of an ambiguous number is likely. Beside a usual dose of 500 mg, "1,000 mg" is a
 * thousand. So it is in IU, which have no decimals.
 */
function findLikelyLimits(unit: string, usual?: ParsedDose): NumberLimits | undefined {
  if (usual && parseDose(`1 ${unit}`)?.unit === usual.unit) return limitsBeside(usual.amount);
  return unit === 'IU' ? [1000, Infinity] : undefined;
}

/**
 * Finds the first strength in a text: "0.4 mg" for "0,4mg". Returns undefined for concentrations such as "5
 * mg/ml", and for numbers that stay ambiguous.
 */
export function findStrength(
  text: string,
  pattern = packageStrength,
  usual?: ParsedDose,
): string | undefined {
  const [, amount = '', typedUnit = '', next] = pattern.exec(text) ?? [];
  const unit = unitNames.find(([typed]) => typed.test(typedUnit))?.[1] ?? typedUnit;
  const limits = findLikelyLimits(unit, usual);
  const value = parseNumber(amount).value || (limits && parseNumber(amount, limits).value);
  return value && !next ? `${value} ${unit}` : undefined;
}

interface TypedDose {
  amount: number;
  /** Missing if it is unclear. */
  unit?: number;
}

/**
 * Finds the dose in the text with which the user has found a medication: 40 mg in "prednisone 40 mg", 2
 * inhalations in "albuterol 90 mcg 2 puffs". A number alone has the unit of the usual dose: "levothyroxine
 * 100" means 100 mcg.
 */
export function findTypedDose(text = '', usual?: ParsedDose): TypedDose | undefined {
  const count = parseDose(findStrength(text, typedCount));
  // "200 puffs" are in the package.
  if (count && mayBeTablets(count.amount)) return count;
  const strength = parseDose(findStrength(text, typedStrength, usual));
  const isInsulin = ['injection', 'Unit(s)'].includes(doseUnit(usual?.unit) ?? '');
  // "Insulin 100 units" names the concentration.
  if (isInsulin && doseUnit(strength?.unit) === 'IU')
    return strength!.amount < 100 ? { ...strength!, unit: doseUnitCode('Unit(s)') } : undefined;
  const amount = Number(/ (\d{3,})$/.exec(text.trim())?.[1]);
  if (strength || !amount) return strength;
  const [from, below] = limitsBeside(usual?.amount ?? 0);
  return { amount, unit: amount >= from && amount < below ? usual?.unit : undefined };
}

/**
 * Finds how many pieces are taken in a name that the user has made up: 2 tablets in "ibuprofen 200 mg 2
 * tablets". Larger numbers are those of the package, or belong to the name: "omega 3 capsules".
 */
export function findPiecesInName(name: string): ParsedDose | undefined {
  const count = parseDose(findStrength(name, typedPieces));
  return count && isCertainUnit('pill(s)', count.amount) ? count : undefined;
}
