import { computed } from 'mobx';
import { parseNumber, toLatinDigits, type NumberLimits } from '@/i18n/numbers';
import { searchWordsOf } from '@/i18n/searchWords';
import translations from '@/i18n/translations';
import {
  doseUnit,
  doseUnitCode,
  formatDose,
  isPiece,
  mayBeTablets,
  parseDose,
  roundFloat,
  type ParsedDose,
} from '../basics/doses';
import { isCertainUnit } from '../basics/guessUnit';
import { isSame } from '../basics/same';
import { searchText } from '../basics/search';
import { findUnit, unitsByWord } from './doseWords';
import { isSingleWeeklyDose } from './weeklyMedications';

/**
 * What precedes a number that is no amount of its own: "20/12.5 mg", "5-325 mg", "B 6 tablets", "omega 3 drops",
 * "omega-3 drops", "D3 drops".
 */
const noAmountAfter =
  '[\\d.⁄]|\\d,|/\\s*|\\d-|\\bb (?=\\d\\d?\\b)|omega (?=[369]\\b)|(?:-|(?<!\\p{L})\\p{L})(?=\\d\\d?\\b)';
// `searchText` makes "1⁄2" of "½", and "11⁄2" of "1½".
const amount = '(?:\\d )?\\d/\\d|\\d?\\d⁄\\d|\\d?[¼½¾]|(?:(?<!\\S)[.,])?\\d[\\d.,]*';

/** Matches an amount in one of these units, and the slash of a concentration. */
const createAmountPattern = (units: string, flags = 'iu') =>
  new RegExp(`(?<!${noAmountAfter})(${amount})\\s*(${units})\\.?(?![\\p{L}\\p{M}\\d])\\s*(/?)`, flags);
const packageStrength = createAmountPattern('mg|g|mcg|[µμ]g|IU|IE|I\\.E');

/** Returns a pattern for all words that mean one of these units. */
const createWordPattern = (units: readonly string[]): string =>
  `(?:${[...unitsByWord.get()]
    .filter(([, unit]) => units.includes(unit))
    .map(([word]) => word.replace('ss', '(?:ss|ß)'))
    .join('|')})`;

/** Matches an amount in one of these units, with the words of `unitsByWord`. Leaves out concentrations. */
export const createTypedPattern = (units: readonly string[], flags?: string) =>
  computed(() => createAmountPattern(`${createWordPattern(units)}(?!\\.?\\s*/)`, flags), { keepAlive: true });

const unitsOfActivity = ['IU', 'Unit(s)'];
const strengthUnits = ['mg', 'g', 'mcg', ...unitsOfActivity];
const countUnits = [
  'pill(s)', 'patch(es)', 'lozenge(s)', 'injection', 'inhalation', 'spray(s)', 'drop(s)', 'tsp', 'tbsp',
]; // prettier-ignore
const typedStrength = createTypedPattern(strengthUnits);
const typedCounts = createTypedPattern(countUnits, 'giu');
const typedMeasures = createTypedPattern(['ml', ...unitsOfActivity], 'giu');
const typedAmounts = createTypedPattern([...strengthUnits, 'ml', ...countUnits], 'giu');

/** Matches the number of tablets in "4 x 5 mg". */
const typedTimes = computed(
  () => {
    const { timesSign } = searchWordsOf(translations.getLanguage());
    const strength = `\\d[\\d.,]*\\s*${createWordPattern(['mg', 'g', 'mcg', 'IU'])}(?![\\p{L}\\d])`;
    return timesSign
      ? new RegExp(`(?<![\\p{L}\\d.,/])(\\d)\\s*[${timesSign}]\\s*(?=${strength})`, 'iu')
      : undefined;
  },
  { keepAlive: true },
);

/** Matches the "of" after an amount, and the digit after that: "2 tablets of 200 mg". */
const amountOf = computed(
  () => {
    const words = ['en', translations.getLanguage()].flatMap((code) => searchWordsOf(code).amountOf ?? []);
    return new RegExp(`^\\s*(?:${words.join(' ').replaceAll(' ', '|')})(?:\\s+|(?<='))(?=(\\d)?)`, 'iu');
  },
  { keepAlive: true },
);

/** Matches the words for drops and sprays. Their bottles are sold by the millilitre. */
const dropsOrSpray = computed(
  () => new RegExp(`(?<!\\p{L})${createWordPattern(['drop(s)', 'spray(s)'])}(?!\\p{L})`, 'iu'),
  { keepAlive: true },
);

/** Matches the concentration of insulin. Its pens are sold by the millilitre, too. */
const insulinConcentration = computed(
  () => new RegExp(`(?<!\\d)[1-5]00\\s*${createWordPattern(unitsOfActivity)}\\.?\\s*/\\s*ml`, 'iu'),
  { keepAlive: true },
);

/** Matches a part of a tablet at the end: "warfarin 5 mg 1/2". */
const partAtEnd = /(?<!\S)(1 1\/2|[13][/⁄][24]|1?[¼½¾])$/u;

/** Matches a number of tablets before the name, and the first word of the name: "2 ibuprofen". */
const countBeforeName = /^(0[.,]5|1[/⁄]2|½|1½|1 1\/2|[12])\s+(?=(\p{L}{3,}))/u;

/** The amounts that are likely beside the usual dose. */
const limitsBeside = (usual: number): NumberLimits => [usual / 20, usual * 20];

/**
 * Returns which reading of an ambiguous number is likely. Beside a usual dose of 500 mg, "1,000 mg" is a
 * thousand. So it is in IU and kcal, which have no decimals.
 */
function findLikelyLimits(unit: string, usual?: ParsedDose): NumberLimits | undefined {
  if ([...unitsOfActivity, 'kcal'].includes(unit)) return [1000, Infinity];
  return usual && parseDose(`1 ${unit}`)?.unit === usual.unit ? limitsBeside(usual.amount) : undefined;
}

/** Reads what `createAmountPattern` has found: "0.4 mg". Returns undefined if the number stays ambiguous. */
function readAmount(
  [, amount = '', typedUnit = '']: readonly string[],
  usual?: ParsedDose,
): string | undefined {
  const unit = findUnit(typedUnit);
  const limits = findLikelyLimits(unit, usual);
  const value = parseNumber(amount).value || (limits && parseNumber(amount, limits).value);
  return value ? `${value} ${unit}` : undefined;
}

/** Matches the word in "100 mg per 5 ml". */
const perVolume = /(?<=\d\s?(?:mg|g|mcg|[µμ]g|iu|ie|units)\s)\p{L}{1,3}(?=\s[\d.,]*\s?ml)/gu;

/**
 * Normalizes what the user has typed as `unitsByWord` needs it, and "100 mg per 5 ml" to "100 mg /   5 ml". Keeps
 * its length, so that amounts can be removed from the typed text. "½" stays, as it would become "1⁄2".
 */
const normalize = (typed: string): string =>
  typed
    .replace(/[^¼½¾]/gu, (letter) => {
      const plain = searchText(toLatinDigits(letter));
      return plain.length === letter.length ? plain : letter;
    })
    .replace(perVolume, (word) => '/'.padEnd(word.length));

/**
 * Finds the first strength in a text: "0.4 mg" for "0,4mg". Returns undefined for concentrations such as "5
 * mg/ml", and for numbers that stay ambiguous.
 */
export function findStrength(
  text: string,
  pattern = packageStrength,
  usual?: ParsedDose,
): string | undefined {
  const found = pattern.exec(normalize(text));
  return found && !found[3] ? readAmount(found, usual) : undefined;
}

/**
 * True if so much of the medication in the text can be taken at once. "30 tablets", "200 puffs", "100 ml" and "eye
 * drops 2.5 ml" are in the package, and so are four tablets if one is taken a week.
 */
function isTakenAtOnce({ amount, unit }: ParsedDose, text: string): boolean {
  const name = doseUnit(unit)!;
  if (name === 'pill(s)') return mayBeTablets(amount) && amount < (isSingleWeeklyDose(text) ? 3 : 10);
  if (['inhalation', 'spray(s)'].includes(name)) return mayBeTablets(amount);
  // "100 units" is the concentration of insulin, and thousands are the strength of a capsule.
  if (['IU', 'Unit(s)'].includes(name)) return amount < 1000 && amount !== 100;
  if (name === 'ml' && amount > 2 && dropsOrSpray.get().test(text)) return false;
  if (name === 'ml' && amount > 1 && insulinConcentration.get().test(text)) return false;
  return amount < 100 && isCertainUnit(name, amount);
}

/** True if the text before an amount makes it unclear: "1 to" 2 tablets, "3 x" 1 tablet. But not "5 mg". */
function endsInRange(before: string): boolean {
  const [, word] = /(?<![\p{L}\d.,/])\d\s*(\p{L}{1,3}|[×–-])\s*$/u.exec(before) ?? [];
  return word !== undefined && !unitsByWord.get().has(word);
}

/** How much is taken, and where a typed text says so. */
interface TakenAmount {
  dose: ParsedDose;
  start: number;
  end: number;
  /** True if the strength in the text is that of one tablet: "4 x 5 mg", "2 tablets ibuprofen 200 mg". */
  isOfEach?: boolean;
}

/** Finds the first amount in a normalized text that can be taken at once. Counts come before ml and units. */
function findTakenAmount(text: string): TakenAmount | undefined {
  const times = typedTimes.get()?.exec(text);
  if (times) {
    const dose = { amount: Number(times[1]), unit: doseUnitCode('pill(s)')! };
    return { dose, start: times.index, end: times.index + times[0].length, isOfEach: true };
  }
  for (const match of [typedCounts, typedMeasures].flatMap((pattern) => [...text.matchAll(pattern.get())])) {
    const dose = parseDose(readAmount(match));
    if (!dose || !isTakenAtOnce(dose, text) || endsInRange(text.slice(0, match.index))) continue;
    const end = match.index + match[0].length;
    const [of = '', digit] = amountOf.get().exec(text.slice(end)) ?? [];
    const isOfEach = match.index === 0 || digit !== undefined;
    return { dose, start: match.index, end: isOfEach ? end + of.length : end, isOfEach };
  }
  const part = partAtEnd.exec(text);
  if (!part) return undefined;
  const dose = { amount: Number(parseNumber(part[1]).value), unit: doseUnitCode('pill(s)')! };
  return { dose, start: part.index, end: text.length };
}

/**
 * Splits the name that the user has made up for a medication. What is taken is its dose, "2 pill(s)" in "Advil
 * 200 mg 2 tablets". The strength stays in the name, as two strengths may be two medications, and so does what
 * may be the size of the package.
 */
export function splitTypedName(typed: string): { name: string; typedText?: string } {
  const text = typed.normalize('NFC').trim();
  const plain = normalize(text);
  const taken = findTakenAmount(plain);
  if (!taken) {
    const [found, , word] = countBeforeName.exec(plain) ?? [];
    return found ? { name: text.slice(found.length), typedText: found + word } : { name: text };
  }
  const before = text.slice(0, taken.start).replace(/[\s,;:–-]+$/, '');
  const after = text.slice(taken.end).replace(/^[\s,;:–-]+/, '');
  const name = `${before} ${after}`.replace('( )', '').replace('( ', '(').replace(' )', ')').trim();
  const { amount, unit } = taken.dose;
  return {
    name: /\p{L}/u.test(name) ? name : text,
    typedText: formatDose({ dose: amount, unit: doseUnit(unit)! }),
  };
}

/** Finds how many pieces are taken: "2 ibuprofen", "2 salbutamol". */
function findCountBeforeName(text: string, usual?: ParsedDose): TakenAmount | undefined {
  const [found, number = ''] = countBeforeName.exec(text) ?? [];
  if (!found) return undefined;
  const unit = usual && isPiece(doseUnit(usual.unit)!) ? usual.unit : doseUnitCode('pill(s)')!;
  return {
    dose: { amount: Number(parseNumber(number).value), unit },
    start: 0,
    end: found.length,
    isOfEach: true,
  };
}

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
 * drops.
 */
function isOfPackage({ amount, unit }: ParsedDose, usual?: ParsedDose): boolean {
  const usualUnit = doseUnit(usual?.unit) ?? '';
  if (doseUnit(unit) === 'ml') return ['drop(s)', 'spray(s)', 'inhalation'].includes(usualUnit);
  const isInsulin = usualUnit === 'injection' || (usualUnit === 'Unit(s)' && usual!.amount < 75);
  return isInsulin && amount >= 100 && unitsOfActivity.includes(doseUnit(unit)!);
}

/** What is known about a medication whose dose was typed. */
interface KnownDose {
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
  { dose, isOfEach }: TakenAmount,
  strength: ParsedDose | undefined,
  { usual, tablet }: KnownDose,
): ParsedDose | undefined {
  if (!strength || doseUnit(dose.unit) !== 'pill(s)' || dose.unit === usual?.unit) return undefined;
  const together = { ...strength, amount: roundFloat(dose.amount * strength.amount) };
  const isClear = isOfEach || dose.amount === 1 || isSame(strength, tablet) || isSame(together, usual);
  return isClear ? together : undefined;
}

/**
 * Finds the dose in the text with which the user has found a medication: 40 mg in "prednisone 40 mg", 2
 * inhalations in "albuterol 90 mcg 2 puffs". A number alone has the unit of the usual dose: "levothyroxine
 * 100" means 100 mcg.
 */
export function findTypedDose(typed = '', known: KnownDose = {}): TypedDose | undefined {
  const { usual } = known;
  const text = normalize(typed);
  const taken = findTakenAmount(text) ?? findCountBeforeName(text, usual);
  const strength = parseDose(findStrength(text, typedStrength.get(), usual)?.replace('Unit(s)', 'IU'));
  const dose = taken ? (addUpTablets(taken, strength, known) ?? taken.dose) : strength;
  if (dose) return isOfPackage(dose, usual) ? undefined : withUsualUnit(dose, usual);
  const amount = Number(/ (\d{3,})$/.exec(text.trim())?.[1]);
  if (!amount) return undefined;
  const [from, below] = limitsBeside(usual?.amount ?? 0);
  return { amount, unit: amount >= from && amount < below ? usual?.unit : undefined };
}

const concentration = /\d[\d.,]*\s?\p{L}+\s?\/\s*[\d.,]*\s?\p{L}+/u;

/**
 * Removes the amounts from what the user has typed, to find the medication. With a concentration but no dose,
 * returns the text: "amoxicillin 400 mg/5 ml" would get the dose of a capsule.
 */
export function removeAmounts(typed: string): string {
  const plain = normalize(typed);
  const { name, typedText } = splitTypedName(plain);
  if (concentration.test(plain) && !typedText) return plain;
  return name
    .replace(concentration, '')
    .replace(typedAmounts.get(), '')
    .replace(/ \d{3,}$/, '')
    .trim();
}

const typedPortion = createTypedPattern(['kcal', 'serving', 'g', 'kg', 'lb', 'fl oz', 'ml', 'l']);

/** Removes the portion and the calories from what the user has typed, to find the food. */
export const removePortion = (plain: string): string => plain.replace(typedPortion.get(), '').trim();
