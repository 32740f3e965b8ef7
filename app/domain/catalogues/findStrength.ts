import { computed } from 'mobx';
import { parseNumber, toLatinDigits, type NumberLimits } from '@/i18n/numbers';
import { doseUnit, doseUnitCode, mayBeTablets, parseDose, type ParsedDose } from '../basics/doses';
import { isCertainUnit } from '../basics/guessUnit';
import { searchText } from '../basics/search';
import { findUnit, unitsByWord } from './doseWords';

/**
 * What precedes a number that is no amount of its own: "20/12.5 mg", "5-325 mg", "B 12 drops", "omega-3 drops",
 * "D3 drops".
 */
const noAmountAfter = '[\\d.,/]|\\d-|\\bb (?=12\\b)|(?:-|(?<!\\p{L})\\p{L})(?=\\d\\d?\\b)';
const amount = '(?:\\d )?\\d/\\d|\\d?[¼½¾]|\\d[\\d.,]*';

/** Matches an amount in one of these units, and the slash of a concentration. */
export const createAmountPattern = (units: string, flags = 'iu') =>
  new RegExp(`(?<!${noAmountAfter})(${amount})\\s*(${units})\\.?(?![\\p{L}\\p{M}\\d])\\s*(/?)`, flags);
const packageStrength = createAmountPattern('mg|g|mcg|[µμ]g|IU|IE|I\\.E');

/** Matches an amount in one of these units, with the words of `unitsByWord`. Leaves out concentrations. */
export const createTypedPattern = (units: readonly string[], flags?: string) =>
  computed(
    () => {
      const words = [...unitsByWord.get()].filter(([, unit]) => units.includes(unit)).map(([word]) => word);
      return createAmountPattern(`(?:${words.join('|')})(?!\\.?\\s*/)`, flags);
    },
    { keepAlive: true },
  );
/** On a package, volumes are the size of the bottle. */
const measuredUnits = ['IU', 'ml'];
const strengthUnits = ['mg', 'g', 'mcg', ...measuredUnits];
const countUnits = ['inhalation', 'spray(s)', 'drop(s)', 'tsp', 'tbsp'];
const typedStrength = createTypedPattern(strengthUnits);
const typedCount = createTypedPattern(countUnits);
const typedPieces = createTypedPattern(['pill(s)', 'patch(es)', 'lozenge(s)', ...countUnits]);
const typedMeasure = createTypedPattern(measuredUnits);
const typedAmounts = createTypedPattern([...strengthUnits, ...countUnits], 'giu');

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
  const unit = findUnit(typedUnit);
  const limits = findLikelyLimits(unit, usual);
  const value = parseNumber(amount).value || (limits && parseNumber(amount, limits).value);
  return value && !next ? `${value} ${unit}` : undefined;
}

interface TypedDose {
  amount: number;
  /** Missing if it is unclear. */
  unit?: number;
}

/** Normalizes what the user has typed as `unitsByWord` needs it. "½" stays, as it would become "1⁄2". */
const normalize = (typed: string): string => toLatinDigits(typed).replace(/[^¼½¾]+/g, searchText);

/** True if so much can be taken at once. "200 puffs", "100 units" and "100 ml" are in the package. */
const isTakenAtOnce = ({ amount, unit }: ParsedDose): boolean =>
  ['inhalation', 'spray(s)'].includes(doseUnit(unit)!)
    ? mayBeTablets(amount)
    : amount < 100 && isCertainUnit(doseUnit(unit)!, amount);

/**
 * Finds the dose in the text with which the user has found a medication: 40 mg in "prednisone 40 mg", 2
 * inhalations in "albuterol 90 mcg 2 puffs". A number alone has the unit of the usual dose: "levothyroxine
 * 100" means 100 mcg.
 */
export function findTypedDose(typed = '', usual?: ParsedDose): TypedDose | undefined {
  const text = normalize(typed);
  const usualUnit = doseUnit(usual?.unit) ?? '';
  const count = parseDose(findStrength(text, typedCount.get()));
  if (count && isTakenAtOnce(count)) {
    // Some languages have one word for both: "2 pust", "2喷".
    const isSprayed = usualUnit === 'inhalation' && doseUnit(count.unit) === 'spray(s)';
    return isSprayed ? { ...count, unit: usual!.unit } : count;
  }
  const strength = parseDose(findStrength(text, typedStrength.get(), usual));
  // "Insulin 100 units" names the concentration.
  if (['injection', 'Unit(s)'].includes(usualUnit) && doseUnit(strength?.unit) === 'IU')
    return strength!.amount < 100 ? { ...strength!, unit: doseUnitCode('Unit(s)') } : undefined;
  const amount = Number(/ (\d{3,})$/.exec(text.trim())?.[1]);
  if (strength || !amount) return strength;
  const [from, below] = limitsBeside(usual?.amount ?? 0);
  return { amount, unit: amount >= from && amount < below ? usual?.unit : undefined };
}

/**
 * Finds how much is taken in a name that the user has made up: 2 tablets in "ibuprofen 200 mg 2 tablets", 7 ml
 * in "amoxicillin 400 mg/5 ml 7 ml". Larger numbers are those of the package, or belong to the name: "omega 3
 * capsules".
 */
export function findPiecesInName(name: string): ParsedDose | undefined {
  const text = normalize(name);
  const pieces = parseDose(findStrength(text, typedPieces.get()));
  const measure = parseDose(findStrength(text, typedMeasure.get())?.replace('IU', 'Unit(s)'));
  return [pieces, measure].find((dose) => dose && isTakenAtOnce(dose));
}

const concentration = /\d[\d.,]*\s?\p{L}+\/\s?[\d.,]*\s?\p{L}+/u;

/**
 * Removes the amounts from what the user has typed, to find the medication. With a concentration but no dose,
 * returns the text: "amoxicillin 400 mg/5 ml" would get the dose of a capsule.
 */
export function removeAmounts(plain: string): string {
  if (concentration.test(plain) && !findPiecesInName(plain)) return plain;
  return plain
    .replace(concentration, '')
    .replace(typedAmounts.get(), '')
    .replace(/ \d{3,}$/, '')
    .trim();
}
