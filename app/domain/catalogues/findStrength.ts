import { parseNumber, type NumberLimits } from '@/i18n/numbers';
import { parseDose, type ParsedDose } from '../basics/doses';

/** Matches an amount in one of these units, and the slash of a concentration. */
const createAmountPattern = (units: string) =>
  new RegExp(`(?<![\\d.,])(\\d[\\d.,]*)\\s*(${units})(?![\\p{L}\\d])\\s*(/?)`, 'iu');
const weights = 'mg|g|mcg|[µμ]g|IU|IE|I\\.E\\.';
const packageStrength = createAmountPattern(weights);
/** Includes volumes. On a package, they are the size of the bottle. */
const typedStrength = createAmountPattern(`${weights}|ml`);

/** The amounts that are likely beside the usual dose. */
const limitsBeside = (usual: number): NumberLimits => [usual / 20, usual * 20];

/**
 * Finds the first strength in a text: "0.4 mg" for "0,4mg". Returns undefined for concentrations such as "5
 * mg/ml", and for ambiguous numbers. Beside a usual dose of 500 mg, "1,000 mg" isn't ambiguous.
 */
export function findStrength(
  text: string,
  pattern = packageStrength,
  usual?: ParsedDose,
): string | undefined {
  const [, amount = '', unitName = '', next] = pattern.exec(text) ?? [];
  const unit = /^I/i.test(unitName) ? 'IU' : unitName;
  const hasUsualUnit = usual && parseDose(`1 ${unit}`)?.unit === usual.unit;
  const value =
    parseNumber(amount).value || (hasUsualUnit && parseNumber(amount, limitsBeside(usual.amount)).value);
  return value && !next ? `${value} ${unit}` : undefined;
}

/**
 * Finds the dose in the text with which the user has found a medication: 40 mg in "prednisone 40 mg". A
 * number alone has the unit of the usual dose: "levothyroxine 100" means 100 mcg. Otherwise, its unit is
 * missing.
 */
export function findTypedDose(
  text = '',
  usual?: ParsedDose,
): (Pick<ParsedDose, 'amount'> & Partial<ParsedDose>) | undefined {
  const strength = parseDose(findStrength(text, typedStrength, usual));
  const amount = Number(/ (\d{3,})$/.exec(text.trim())?.[1]);
  if (strength || !amount) return strength;
  const [from, below] = limitsBeside(usual?.amount ?? 0);
  return { amount, unit: amount >= from && amount < below ? usual?.unit : undefined };
}
