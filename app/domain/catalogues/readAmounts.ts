// Reads the amounts in what users type with the name of a medication, a food or a drink. All regular expressions
// for them are here. `findStrength` decides what the amounts mean.
import { computed } from 'mobx';
import { parseNumber, toLatinDigits, type NumberLimits } from '@/i18n/numbers';
import { searchWordsOf } from '@/i18n/searchWords';
import translations from '@/i18n/translations';
import { doseUnit, type ParsedDose } from '../basics/doses';
import { searchText } from '../basics/search';
import { findUnit, unitsByWord } from './doseWords';

/** An amount in a normalized text, such as "2 tablets". */
export interface TypedAmount {
  /** NaN if the number is ambiguous: "1,000 mg". */
  value: number;
  /** The unit in records: 'pill(s)'. */
  unit: string;
  start: number;
  /** Where the next word starts. The "of" in "2 tablets of ibuprofen" belongs to the amount. */
  end: number;
  /** True if a strength in the text is that of one piece: "2 tablets ibuprofen 200 mg", "2 tablets of 200 mg". */
  isOfEach: boolean;
  /** True for the first half of "400 mg/5 ml" and "2 tablets/day". The second half is no amount. */
  isConcentration: boolean;
  /** The "1 to" before 2 tablets, or the "4 x" before 5 mg. `isTimes` is true for "x". */
  before?: { count: number; start: number; isTimes: boolean };
}

// ---------------------------------------------------------------- the parts of an amount

/** Matches "2", "2.5", ".5", "1/2", "1 1/2" and "1½". `searchText` makes "1⁄2" of "½", and "11⁄2" of "1½". */
const number = '(?:\\d )?\\d/\\d|\\d?\\d⁄\\d|\\d?[¼½¾]|(?:(?<!\\S)[.,])?\\d[\\d.,]*';

/** Matches what a number continues: its other digits, "20/" before 12.5 mg, "5-" before 325 mg. */
const numberBefore = '[\\d.⁄]|\\d,|/\\s*|\\d-';

/** Matches what has a number in its name: "B" 6 tablets, "omega" 3 drops, "omega-" 3 drops, "D" 3 drops. */
const nameBefore = '\\bb (?=\\d\\d?\\b)|omega (?=[369]\\b)|(?:-|(?<!\\p{L})\\p{L})(?=\\d\\d?\\b)';
const amountStart = `(?<!${numberBefore}|${nameBefore})`;

/** Matches an amount in one of these units: its number, its unit, and the slash of a concentration. */
const createAmountPattern = (units: string, flags = 'iu', start = amountStart) =>
  new RegExp(`${start}(${number})\\s*(${units})\\.?(?![\\p{L}\\p{M}\\d])\\s*(/?)`, flags);

/** Returns a pattern for all words that mean one of these units. */
const createWordPattern = (units: readonly string[]): string =>
  `(?:${[...unitsByWord.get()]
    .filter(([, unit]) => units.includes(unit))
    .map(([word]) => word.replace('ss', '(?:ss|ß)'))
    .join('|')})`;

/** Matches an amount in one of these units, with the words of `unitsByWord`. Leaves out concentrations. */
export const createTypedPattern = (units: readonly string[]) =>
  computed(() => createAmountPattern(`${createWordPattern(units)}(?!\\.?\\s*/)`), { keepAlive: true });

/** Matches the strength on a package. */
export const packageStrength = createAmountPattern('mg|g|mcg|[µμ]g|IU|IE|I\\.E');

const medicationUnits = [
  'mg', 'g', 'mcg', 'IU', 'Unit(s)', 'ml', 'pill(s)', 'patch(es)', 'lozenge(s)', 'injection', 'inhalation',
  'spray(s)', 'drop(s)', 'tsp', 'tbsp',
]; // prettier-ignore
/** Matches all amounts of medications, also "50 mg" in "2x50 mg". */
const medicationAmounts = computed(
  () => createAmountPattern(createWordPattern(medicationUnits), 'giu', `(?:${amountStart}|(?<=\\d[x×]))`),
  { keepAlive: true },
);

/** Matches "1 to", "4 x" or "1 –" before an amount. */
const countBefore = /(?<![\p{L}\d.,/])(\d)\s*(\p{L}{1,3}|[×–-])\s*$/u;

/** Matches the "of" after an amount, and the digit after that: "2 tablets of 200 mg". */
const amountOf = computed(
  () => {
    const words = ['en', translations.getLanguage()].flatMap((code) => searchWordsOf(code).amountOf ?? []);
    return new RegExp(`^(?:${words.join(' ').replaceAll(' ', '|')})(?:\\s+|(?<='))(?=(\\d)?)`, 'iu');
  },
  { keepAlive: true },
);

/** Matches a number of tablets before the name, and the first word of the name: "2 ibuprofen". */
const countBeforeName = /^(0[.,]5|1[/⁄]2|[¼½]|1½|1 1\/2|[12])\s+(?=(\p{L}{3,}))/u;

/** Matches the number before a food or a drink, and its first word: "3 eggs", "1.5 bagels". "7 up" is a name. */
const numberBeforeFood = /^([1-9]|\d[.,]5|1[/⁄]2|½)\s+(?=(\p{L}{3,}))/u;

/** Matches the number at the end: "warfarin 5 mg 1/2", "levothyroxine 88", "ibuprofen x2", but not "vitamin B 12". */
const numberAtEnd = new RegExp(
  `\\s(?<!${nameBefore})(?:[x×]\\s?)?(1 1/2|[13][/⁄][24]|1?[¼½¾]|[.,]?\\d[\\d.,]*)\\s*$`,
  'u',
);

const numbers = /\d+(?:[.,/⁄]\d+)*|[¼½¾]/g;

/** Matches a concentration in any unit: "100 mcg/dose". Also finds the end of "400/57 mg/5 ml". */
const concentration = /\d[\d.,]*\s?\p{L}+\s?\/\s*[\d.,]*\s?\p{L}+/u;

/**
 * Matches the "or" in "one or two", and the "twenty" in "twenty two units", but no unit: "5 mg half a tablet". The number
 * after it is none of its own.
 */
const wordBefore =
  '(?<!\\d\\s?|\\p{L})(?:&|[a-zа-я]{1,3}|(?:twen|thir|for|fif|six|seven|eigh|nine)ty|point)\\s';

/**
 * The numbers that are written as words, and a pattern for them before a unit or at the end: "half a tablet". Up to two
 * may also stand before a name.
 */
const writtenNumbers = computed(
  () => {
    const numbers = ['en', translations.getLanguage()]
      .flatMap((code) => Object.entries(searchWordsOf(code).numberWords ?? {}))
      .flatMap(([value, words]) =>
        words.split(' ').map((word) => [searchText(word.replaceAll('_', ' ')), value] as const),
      )
      // "Eine halbe" is no "eine".
      .sort(([a], [b]) => b.length - a.length);
    const words = numbers.map(([word]) => word).join('|');
    const wordsFor = (...values: string[]) =>
      numbers.flatMap(([word, value]) => (values.includes(value) ? word : [])).join('|');
    const tablets = `\\s+${createWordPattern(['pill(s)'])}`;
    const unit = `\\s*${createWordPattern(medicationUnits)}(?![\\p{L}\\p{M}])`;
    // "Half a bagel" and "two ibuprofen", but not "half and half" or "one and a half". Higher numbers may begin a name:
    // "three bean salad".
    const countOfName = `^(?:${wordsFor('¼', '½', '1', '2')})(?!.*(?<!\\p{L})(?:${words})(?!\\p{L}))(?=\\s+\\p{L}{3})`;
    return {
      byWord: new Map(numbers),
      /** Matches "one and a half" and "one tablet and a half". */
      andHalf: new RegExp(
        `(?<![\\p{L}\\d.,/-])(\\d|${wordsFor('1', '2', '3', '4')})(${tablets})?` +
          `\\s+(?:and|und|et|y|e|og|и)\\s+(?:a\\s+)?(?:${wordsFor('½')})(?!\\p{L})`,
        'gu',
      ),
      pattern: new RegExp(
        `(?<!\\p{L}|${wordBefore})(?:${words})(?![a-zа-я])(?=${unit}|$)|${countOfName}`,
        'gu',
      ),
    };
  },
  { keepAlive: true },
);

/**
 * Matches the concentration of a syrup in a normalized text: "400 mg/5 ml". Leaves out "40 mg/0.4 ml" and "2.5 mg/3
 * ml", as those of pens and vials: their doses may be in milligrams.
 */
const syrupConcentration = computed(
  () => new RegExp(`/\\s*5\\s?${createWordPattern(['ml'])}(?!\\p{L})`, 'iu'),
  { keepAlive: true },
);

/** Matches the word in "100 mg per 5 ml". */
const perWord = /(?<=\d\s?(?:mg|g|mcg|[µμ]g|iu|ie|units)\s)\p{L}{1,3}(?=\s[\d.,]*\s?ml)/gu;

// ---------------------------------------------------------------- reading

/**
 * Normalizes what the user has typed as `unitsByWord` needs it, "100 mg per 5 ml" to "100 mg /   5 ml", "two tablets" to
 * "2   tablets", and "1 tablet and a half" to "1½tablet". Keeps its length, so that amounts can be removed from the typed
 * text. "½" stays, as it would become "1⁄2".
 */
export function normalizeTyped(typed: string): string {
  const { byWord, andHalf, pattern } = writtenNumbers.get();
  return typed
    .replace(/[^¼½¾]/gu, (letter) => {
      const plain = searchText(toLatinDigits(letter));
      return plain.length === letter.length ? plain : letter;
    })
    .replace(perWord, (word) => '/'.padEnd(word.length))
    .replace(andHalf, (words, count, unit = '') =>
      `${byWord.get(count) ?? count}½${unit.trim()}`.padEnd(words.length),
    )
    .replace(pattern, (word) => byWord.get(word)!.padEnd(word.length));
}

/** The amounts that are likely beside the usual dose. */
export const limitsBeside = (usual: number): NumberLimits => [usual / 20, usual * 20];

/**
 * Returns which reading of an ambiguous number is likely. Beside a usual dose of 500 mg, "1,000 mg" is a
 * thousand. So it is in IU and kcal, which have no decimals. "1,000 ml" may be a bottle.
 */
function findLikelyLimits(unit: string, usual?: ParsedDose): NumberLimits | undefined {
  if (['IU', 'Unit(s)', 'kcal'].includes(unit)) return [1000, Infinity];
  const isWeight = ['mg', 'g', 'mcg'].includes(unit);
  return usual && isWeight && doseUnit(usual.unit) === unit ? limitsBeside(usual.amount) : undefined;
}

/** Returns the value of a typed number, or NaN if it is ambiguous. */
function readNumber(typed: string, unit: string, usual?: ParsedDose): number {
  const limits = findLikelyLimits(unit, usual);
  const value = parseNumber(typed).value || (limits && parseNumber(typed, limits).value);
  return value ? Number(value) : NaN;
}

/** Reads the end of the text before an amount. The "5 mg" before 2 tablets is an amount of its own. */
function readCountBefore(text: string): TypedAmount['before'] {
  const found = countBefore.exec(text);
  if (!found || unitsByWord.get().has(found[2])) return undefined;
  const { timesSign = '' } = searchWordsOf(translations.getLanguage());
  return { count: Number(found[1]), start: found.index, isTimes: timesSign.includes(found[2]) };
}

/** Converts a match of `createAmountPattern`. */
function createAmount(match: RegExpExecArray, usual?: ParsedDose): TypedAmount {
  const [matched, typedNumber, word, slash] = match;
  const unit = findUnit(word);
  const start = match.index;
  const end = start + matched.length;
  const [of = '', digit] = amountOf.get().exec(match.input.slice(end)) ?? [];
  const isOfEach = start === 0 || digit !== undefined;
  return {
    value: readNumber(typedNumber, unit, usual),
    unit,
    start,
    end: isOfEach ? end + of.length : end,
    isOfEach,
    isConcentration: slash !== '',
    before: readCountBefore(match.input.slice(0, start)),
  };
}

/** Reads all amounts of a medication in a normalized text. Its usual dose helps to read ambiguous numbers. */
export const readAmounts = (text: string, usual?: ParsedDose): TypedAmount[] =>
  [...text.matchAll(medicationAmounts.get())].map((match) => createAmount(match, usual));

/** Reads the first amount that the pattern matches. */
export function readFirstAmount(text: string, pattern: RegExp): TypedAmount | undefined {
  const match = pattern.exec(normalizeTyped(text));
  return match ? createAmount(match) : undefined;
}

/** True if a normalized text has a concentration, such as "400 mg/5 ml". */
export const hasConcentration = (text: string): boolean => concentration.test(text);

/** True if a normalized text has the concentration of a syrup, such as "400 mg/5 ml". */
export const hasSyrupConcentration = (text: string): boolean => syrupConcentration.get().test(text);

/** Removes the amounts of a medication and its first concentration from a normalized text. */
export const withoutAmounts = (text: string): string =>
  text
    .replace(concentration, '')
    .replace(medicationAmounts.get(), (amount) => (amount.endsWith('/') ? amount : ''));

/** Reads the number of tablets before a name, and the first word of the name: "2 ibuprofen", but not "2 mcg". */
export function readCountBeforeName(text: string) {
  const [found, count, word] = countBeforeName.exec(text) ?? [];
  if (!found || unitsByWord.get().has(word)) return undefined;
  return { value: Number(parseNumber(count).value), end: found.length, word };
}

/** True for "1/2" and "½". */
const isPart = (number: string): boolean => /[^\d.,]/.test(number);

/**
 * Reads the number without a unit at the end: 0.5 in "warfarin 5 mg 1/2", 88 in "levothyroxine 88". `isPart` is true
 * for parts of a tablet. The usual dose helps to read ambiguous numbers, which are NaN otherwise.
 */
export function readNumberAtEnd(text: string, usual?: ParsedDose) {
  const found = numberAtEnd.exec(text);
  if (!found) return undefined;
  const value = readNumber(found[1], doseUnit(usual?.unit) ?? '', usual);
  return { value, typed: found[1], start: found.index, isPart: isPart(found[1]) };
}

/** True if the word forms a name with the number before it: "2 percent milk". */
const isNumbered = (word: string): boolean =>
  ['en', translations.getLanguage()].some((code) =>
    searchWordsOf(code).numberedWords?.split(' ').includes(word),
  );

/** Reads the number without a unit before or after a food or a drink: "2 eggs", "coffee 2". */
export function readNumberBesideFood(text: string) {
  const [before, typed, word] = numberBeforeFood.exec(text) ?? [];
  if (typed && !unitsByWord.get().has(word) && !isNumbered(word))
    return { value: readNumber(typed, ''), typed, start: 0, end: before!.length, isPart: isPart(typed) };
  const after = readNumberAtEnd(text);
  return after && { ...after, end: text.length };
}

/** Returns the numbers in a text as they are written, with a decimal point: "70/30", "0.5". */
export const findNumbers = (text: string): string[] =>
  (text.match(numbers) ?? []).map((number) => number.replace(',', '.'));

/** True if one of the names has this typed number: 30 in "Human Mixtard 30". It is then no amount. */
export const hasNumber = (names: string, typed: string): boolean =>
  findNumbers(names).includes(typed.replace(',', '.'));
