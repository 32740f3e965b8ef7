// Reads the amounts in what users type with the name of a medication, a food or a drink. `findStrength` decides what
// they mean.
//
// Splits the text into tokens, and gives each a sign for its kind: "2" for digits, "u" for a unit. Then a rule for amounts
// is a pattern of signs: "2u" finds "2 tablets". Another number beside an amount is never ignored, but makes it unclear.
import { computed } from 'mobx';
import english from '@/i18n/en/texts';
import { parseNumber, toLatinDigits, type NumberLimits } from '@/i18n/numbers';
import { searchWordsOf } from '@/i18n/searchWords';
import translations from '@/i18n/translations';
import { doseUnit, type ParsedDose } from '../basics/doses';
import { searchText } from '../basics/search';
import { findUnit, unitsByWord } from './doseWords';

/** An amount in a text, such as "2 tablets". */
export interface TypedAmount {
  /** NaN if the number is unclear: "1,000 mg", "1 or 2 tablets". */
  value: number;
  /** The unit in records: 'pill(s)'. Empty for a number before a name or at the end: "2 ibuprofen", "ibuprofen 2". */
  unit: string;
  /** The number as it was typed, or "½" for "half". */
  typed: string;
  /** True for "1/2", "1½" and "half". */
  isPart: boolean;
  start: number;
  /** Where the next word starts. The "of" in "2 tablets of ibuprofen" belongs to the amount. */
  end: number;
  /** True if a strength in the text is that of one piece: "2 tablets ibuprofen 200 mg", "2 tablets of 200 mg". */
  isOfEach: boolean;
  /** The second half of "400 mg/5 ml" and "2 tablets/day", without spaces: "5ml", "day". */
  per?: string;
}

// ---------------------------------------------------------------- tokens

interface Token {
  kind: string;
  /** The normalized text, or the digits of a number word. */
  text: string;
  start: number;
  /** Where the next token starts. */
  end: number;
}

const strengthUnits = ['mg', 'g', 'mcg', 'IU'];

/** Returns a pattern for any of these words, the longest first. */
const anyOf = (words: readonly string[]): string =>
  `(?:${[...words]
    .sort((a, b) => b.length - a.length)
    .join('|')
    .replaceAll('.', '\\.')
    .replaceAll('ss', '(?:ss|ß)')
    .replaceAll('ढ', 'ढ\u093c?')})`;

const wordEnd = '\\.?(?![\\p{L}\\p{M}\\d])';

/** The kinds of tokens, with the words of English and of the user's language. */
const tokenRules = computed(
  () => {
    const texts = [english, translations];
    const lists = ['en', translations.getLanguage()].map(searchWordsOf);
    const numbers = lists
      .flatMap(({ numberWords = '' }) => numberWords.split(', '))
      .map((entry) => entry.split(' '))
      .flatMap(([digits, ...words]) => words.map((word) => [searchText(word.replaceAll('_', ' ')), digits]));
    const [parts, wholes] = [true, false].map((isPart) =>
      anyOf(numbers.flatMap(([word, digits]) => (/[¼½]/.test(digits) === isPart ? word : []))),
    );
    const units = [...unitsByWord.get()];
    const unit = anyOf(units.map(([word]) => word)) + wordEnd;
    const strength =
      anyOf(units.flatMap(([word, unit]) => (strengthUnits.includes(unit) ? word : []))) + wordEnd;
    // Japanese and Russian write "half" and its unit as one word.
    const numberEnd = `(?=${unit}|${wordEnd})`;
    // Korean has only a comma.
    const ands = texts.map((text) => text.list_and_last.replace(/\{\w+\}|\P{L}/gu, ''));
    const and = anyOf(ands.filter(Boolean));
    const or = anyOf(texts.map((text) => text.or));
    const between = anyOf(
      lists.flatMap(({ betweenNumbers = 'to' }) => searchText(betweenNumbers).split(' ')),
    );
    const of = anyOf(lists.flatMap(({ amountOf = 'of' }) => amountOf.split(' ')));
    // Between two numbers without spaces: "2、3錠", "1日3錠", "一到两片".
    const joint = `(?:、|${or}|${between})`;
    const counted = anyOf(units.flatMap(([word, unit]) => (strengthUnits.includes(unit) ? [] : word)));
    // The "一到" of "一到两片", the "1錠と" of "1錠と半錠".
    const otherNumber = `(?:\\d|${wholes}|${parts})(?:${joint}|${and}|${counted}\\p{L}*)?`;
    // The first kind that matches counts.
    const kinds = [
      // The hour in "ibuprofen 200 mg at 8".
      ['w', '\\bat \\d\\d?$'],
      // Names with a number: "b 12", "omega-3", "d3", but not "ibuprofen2tablets".
      ['w', `(?:\\bb |\\bomega |(?!x\\d)\\p{L}+-?)\\d\\d?(?![\\d.,/⁄]|[–—~〜～ー-]\\d|${joint}\\d|${unit})`],
      // "7up"
      ['w', `\\d(?!${unit}|${joint}\\d)\\p{L}{2,}`],
      // "1/2", "1½", "1-1/2", "half". `searchText` makes "11⁄2" of "1½".
      ['½', `(?:\\d[ -])?\\d/\\d(?![\\d.,])|\\d?\\d⁄\\d|(?:\\d[ -]?)?[¼½¾]|${parts}${numberEnd}`],
      // "2", "0,5", ".5", "20 000"
      ['2', '\\d{1,3}(?:\\s000|\u202f\\d{3})+|(?:(?<!\\S)[.,])?\\d[\\d.,]*'],
      // "two"
      ['n', wholes + numberEnd],
      // "100 mg/5 ml", "100 mg per 5 ml"
      ['/', '/|(?<=\\d\\s?(?:mg|g|mcg|μg|iu|ie|units)\\s)\\p{L}{1,3}(?=\\s[\\d.,]*\\s?ml)'],
      // "mg"
      ['m', strength],
      // "tablets"
      ['u', unit],
      // "and", "5+2". "50+" is an age.
      ['&', `&|(?<=\\s)\\+|\\+(?=\\d)|${and}${wordEnd}`],
      // "or", "1-2", "1～2", "2、3錠", "1または2錠"
      ['-', `[–—~〜～ー-]|(?<=\\d)(?:、|${or})(?=\\d)|${or}${wordEnd}`],
      // "of", "d'"
      ['o', `${of}(?:(?<=')|${wordEnd})`],
      // "4 x 5 mg"
      ['x', '[x×](?=\\s*\\d)'],
      // "1 to 2", "1日3錠"
      ['t', `${between}(?![\\p{L}\\p{M}])`],
      // Any other word, and any other sign. Chinese and Japanese have no space before "half": "布洛芬半片". With another
      // number before it, the amount is unclear: "一两片" are 1 or 2 tablets.
      ['w', `(?:(?![半两](?<!${otherNumber}.)${unit})[\\p{L}\\p{M}])+`],
      ['.', '\\S'],
    ];
    return {
      digits: new Map(numbers.map(([word, digits]) => [word, digits])),
      kinds: kinds.map(([kind]) => kind),
      pattern: new RegExp(`(?:${kinds.map(([, pattern]) => `(${pattern})`).join('|')})\\s*`, 'gu'),
    };
  },
  { keepAlive: true },
);

const textOf = (tokens: readonly Token[]): string => tokens.map(({ text }) => text).join('');

function splitTokens(text: string): Token[] {
  const { digits, kinds, pattern } = tokenRules.get();
  // Keep the length, so that amounts can be removed from the typed text.
  const plain = toLatinDigits(text).replace(/[^¼½¾\u202f]/gu, (letter) => {
    const normalized = searchText(letter);
    return normalized.length === letter.length ? normalized : letter;
  });
  return [...plain.matchAll(pattern)].map((match) => {
    const [matched, ...groups] = match;
    const place = groups.findIndex((group) => group !== undefined);
    const typed = groups[place];
    const start = match.index;
    return {
      kind: kinds[place],
      text: digits.get(searchText(typed)) ?? typed,
      start,
      end: start + matched.length,
    };
  });
}

// ---------------------------------------------------------------- rules

/** The parts of an amount, as patterns of the kinds of their tokens. Only the number is never empty. */
const amountParts = {
  // Other numbers: "1 or 2 tablets", "3 x 1 tablet", "twenty two units", "400/57 mg/5 ml", "a tea and a half", "12 1/2
  // mg", "5 hundred mg".
  before: '(?<!/)(?:[2n½][-&otx]|n|&(?=[n½])|(?<=u)&|2/(?=2m/)|2(?=nm|½m(?!/))|½(?=2m(?!/)))*?',
  // "ibuprofen x2"
  sign: 'x?',
  // "2", "half", "three quarters of", "one and a half"
  number: '(?:[2n]&)?n?½(?:on?)?|n|2',
  // "2 tablets", "4 x 5 mg". Empty in "2 ibuprofen" and "ibuprofen 2".
  unit: '[mu]|x(?=2m)|(?![-&otx]?[2n½])',
  // "1 tablet and a half", but not "5 mg 1/2"
  half: '(?:(?<=u)&?n?½(?!o?n?[mu]))?',
  // Another number: "1 tablet or 2".
  after: '(?:[-&][2n½](?![mu]))?',
  // "400 mg/5 ml", "2 tablets/day"
  per: '(?:(?<=[mu])/2?[muwt])?',
  // "2 tablets of 200 mg", and before any name "2 tablets of ibuprofen"
  of: '(?:o(?=2)|(?<!w.*)o)?',
};
const amountRule = new RegExp(`(${Object.values(amountParts).join(')(')})`, 'g');

// ---------------------------------------------------------------- reading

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

/**
 * Returns the value of typed digits, or NaN if they are ambiguous. So are words that are only a part of a number, which
 * have the digit 0: "सवा कप" is a cup and a quarter.
 */
function readDigits(typed: string, unit = '', usual?: ParsedDose): number {
  const limits = findLikelyLimits(unit, usual);
  const text = typed.replace(/^(\d)[ -]?(?=\d[/⁄]\d|[¼½¾])/, '$1 ');
  const value = parseNumber(text).value || (limits && parseNumber(text, limits).value);
  return Number(value) || NaN;
}

/** Returns the value of a number: "one and a half" is a sum, "three quarters" a product. "दो ढाई" are 2 or 2½. */
function readNumber(tokens: readonly Token[], unit?: string, usual?: ParsedDose): number {
  const and = tokens.findIndex(({ kind }) => kind === '&');
  if (and >= 0) return readNumber(tokens.slice(0, and), unit, usual) + readNumber(tokens.slice(and + 1));
  const [first = 0, ...others] = tokens
    .filter(({ kind }) => '2n½'.includes(kind))
    .map(({ text }) => readDigits(text, unit, usual));
  return others.reduce((product, factor) => (product >= 1 && factor > 1 ? NaN : product * factor), first);
}

/** Reads all amounts in a text. The usual dose of a medication helps to read ambiguous numbers. */
export function readAmounts(text: string, usual?: ParsedDose): TypedAmount[] {
  const { timesSign = '' } = searchWordsOf(translations.getLanguage());
  const tokens = splitTokens(text);
  const kinds = tokens.map(({ kind }) => kind).join('');
  return [...kinds.matchAll(amountRule)].map((match) => {
    let place = match.index;
    const { start } = tokens[place];
    const [before, , number, [word], half, after, per, of] = match
      .slice(1)
      .map((part) => tokens.slice(place, (place += part.length)));
    const isTimes = word?.kind === 'x';
    const isUnclear = before.length + after.length > 0;
    // In German, "3 x 400 mg" is 400 mg, three times a day.
    const timesUnit = isTimes && (timesSign.includes(word.text) ? 'pill(s)' : 'times');
    const unit = timesUnit || findUnit(word?.text ?? '');
    return {
      value: isUnclear ? NaN : readNumber(number, unit || doseUnit(usual?.unit), usual) + readNumber(half),
      unit,
      typed: textOf(number),
      isPart: number.some(({ kind }) => kind === '½'),
      start,
      end: tokens[place - 1].end,
      isOfEach: start === 0 || isTimes || of.length > 0,
      ...(per.length > 0 && { per: textOf(per.slice(1)) }),
    };
  });
}

/** Reads the first amount in one of these units. */
export const readFirstAmount = (text: string, units: readonly string[]): TypedAmount | undefined =>
  readAmounts(text).find(({ unit }) => units.includes(unit));

/** Removes all amounts from a text, but no numbers without a unit. */
export const withoutAmounts = (text: string): string =>
  readAmounts(text).reduceRight(
    (rest, { unit, start, end }) => (unit ? rest.slice(0, start) + rest.slice(end) : rest),
    text,
  );

/** True if the word forms a name with the number before it: "2 percent milk". */
const isNumbered = (word: string): boolean =>
  ['en', translations.getLanguage()].some((code) =>
    searchWordsOf(code).numberedWords?.split(' ').includes(word),
  );

/** Reads the number before a name: "2 ibuprofen", "half a bagel". "7 up" and "three bean salad" are names. */
export function readNumberBeforeName(text: string): TypedAmount | undefined {
  const [number] = readAmounts(text);
  if (!number || number.unit || number.start > 0) return undefined;
  const [word] = /^\p{L}{3,}/u.exec(text.slice(number.end).toLowerCase()) ?? [];
  return word && !isNumbered(word) && (number.value <= 2 || /^\d/.test(text)) ? number : undefined;
}

/**
 * Reads the number without a unit at the end: 0.5 in "warfarin 5 mg 1/2", 88 in "levothyroxine 88". The usual dose
 * helps to read ambiguous numbers, which are NaN otherwise.
 */
export const readNumberAtEnd = (text: string, usual?: ParsedDose): TypedAmount | undefined =>
  readAmounts(text, usual).find(({ unit, start, end }) => !unit && start > 0 && end === text.length);

/** Returns all typed numbers, also those in names: "70" and "30" in "mix 70/30". */
export const findNumbers = (text: string): string[] =>
  splitTokens(text).flatMap((token) => token.text.replace(',', '.').match(/\d[\d.]*|[¼½¾]/g) ?? []);

/** True if one of the names has this typed number: 30 in "Human Mixtard 30". It is then no amount. */
export const hasNumber = (names: string, typed: string): boolean =>
  findNumbers(names).includes(typed.replace(',', '.'));
