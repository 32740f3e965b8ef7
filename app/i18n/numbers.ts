import dayjs from 'dayjs';
import translations, { fill } from './translations';
import { displayUnit } from './units';

/** Languages with a decimal point. The others have a comma: 0,5. */
const decimalPointLanguages = ['en', 'hi', 'ja', 'ko', 'zh'];

let usesPointInSpanish = false;
/**
 * Spanish has a decimal comma in Spain, and a point in Mexico and the United States, so the phone's
 * setting counts.
 */
export const setSpanishDecimalPoint = (usesPoint: boolean): void => void (usesPointInSpanish = usesPoint);

const usesDecimalPoint = (): boolean =>
  dayjs.locale() === 'es' ? usesPointInSpanish : decimalPointLanguages.includes(dayjs.locale());

/**
 * A number for input fields and files: "12.5", or "12,5" in most languages. Not for files that programs
 * read.
 */
export const numberForInput = (number: number | string): string =>
  usesDecimalPoint() ? String(number) : String(number).replace(/(\d)\.(?=\d)/g, '$1,');

/** A narrow space without a line break. */
const thousandsSpace = '\u202f';

/** A number for reading, with or without a unit. Groups the digits from five on: "10 000". */
export function numberText(number: number | string): string {
  const [, whole = '', rest = ''] = /^(-?\d{5,})(\D.*)?$/.exec(numberForInput(number)) ?? [];
  return whole ? whole.replace(/\B(?=(\d{3})+$)/g, thousandsSpace) + rest : numberForInput(number);
}

/** Removes the spaces between groups of digits, for code that reads the number. */
export const removeThousandsSpaces = (text: string): string => text.replaceAll(thousandsSpace, '');

/** Languages that write "20%". The others write "20 %". */
const closePercentLanguages = ['en', 'hi', 'id', 'it', 'ja', 'ko', 'pt', 'zh'];

export const appendPercent = (number: number | string): string =>
  `${number}${closePercentLanguages.includes(dayjs.locale()) ? '' : '\u00a0'}%`;

/**
 * "15 000", and "1,2 Mio." in German. Shortens only millions: "1,5 t" means thousands in Danish, but
 * looks like hours. Phones that can't shorten numbers write them in full.
 */
export function shortNumberText(number: number): string {
  if (number < 1_000_000) return numberText(number);
  const options = { notation: 'compact', maximumFractionDigits: 1 } as const;
  const language = dayjs.locale() === 'es' && usesDecimalPoint() ? 'es-MX' : dayjs.locale();
  return new Intl.NumberFormat(language, options).format(number);
}

/** The digits from 0 to 9 that keyboards type: Arabic, Persian, Hindi, Bengali, Thai, Burmese and full-width ones. */
const otherDigits = [
  '٠١٢٣٤٥٦٧٨٩',
  '۰۱۲۳۴۵۶۷۸۹',
  '०१२३४५६७८९',
  '০১২৩৪৫৬৭৮৯',
  '๐๑๒๓๔๕๖๗๘๙',
  '၀၁၂၃၄၅၆၇၈၉',
  '０１２３４５６７８９',
];
/** By the typed character. The first three signs are Arabic: the decimal sign, the thousands separator and the comma. */
const latinCharacters: Readonly<Record<string, string>> = {
  ...Object.fromEntries(otherDigits.flatMap((digits) => [...digits].map((digit, value) => [digit, value]))),
  '\u066b': '.',
  '\u066c': thousandsSpace,
  '\u060c': ',',
  '．': '.',
  '。': '.',
  '，': ',',
  '／': '/',
  '＋': '+',
  '－': '-',
  '−': '-',
};

/**
 * Converts digits and the signs of numbers to Latin ones: "२.५" and "２．５" become "2.5". The text keeps its length.
 * "、" stays: "2、3錠" are 2 or 3 tablets.
 */
export const toLatinDigits = (typed: string): string =>
  typed.replace(/[^ -~]/g, (character) => latinCharacters[character] ?? character);

/** The allowed values: at least `from`, and less than `below`. */
export type NumberLimits = readonly [from: number, below: number];

/** A typed number, or why it is invalid. */
interface ParsedNumber {
  /** Always with a decimal point: "12.5". Empty if nothing or no number was typed. */
  value: string;
  problem?: string;
}

/**
 * Removes a typed unit at the end, in English or in the current language. The space before it stays:
 * "2.5 mg" in a field for milligrams is "2.5 ". Only for numbers, because the rest becomes lower case.
 */
export function removeUnit(typed: string, unit = ''): string {
  const text = typed.trimEnd().toLowerCase();
  const ending = [unit, displayUnit(unit)].find((name) => name !== '' && text.endsWith(name.toLowerCase()));
  return ending ? text.slice(0, -ending.length) : typed;
}

/**
 * Finds the two meanings of a number that may have a thousands separator: "10,000" is "10000" or "10".
 * After the language's own decimal sign, only "000" is ambiguous: "1.125" is clear in English, "1.000"
 * is not.
 */
function ambiguousReadings(typed: string): [whole: string, decimal: string] | undefined {
  const [, thousands, lastThree] = /^(-?[1-9]\d{0,2})[.,](\d{3})$/.exec(typed) ?? [];
  const isDecimalSign = typed.includes(usesDecimalPoint() ? '.' : ',');
  if (!thousands || (isDecimalSign && lastThree !== '000')) return undefined;
  return [thousands + lastThree, String(Number(`${thousands}.${lastThree}`))];
}

/** A number from 100,000 on as India writes it: "2,45,000". */
const indianNumber = /^\d\d?(,\d\d)+,\d{3}$/;

/** Joins groups of digits: "10 000" becomes "10000", and "2,45,000" "245000". "5 4" stays unchanged. */
function joinDigitGroups(typed: string): string {
  if (indianNumber.test(typed)) return typed.replaceAll(',', '');
  return /^-?[1-9]\d{0,2}(\s\d{3})+([.,]\d*)?$/.test(typed) ? typed.replace(/\s/g, '') : typed;
}

const fractions: Record<string, number> = { '1/4': 0.25, '1/2': 0.5, '3/4': 0.75 };

/** Converts halves and quarters, as prescriptions have them for tablets: "1 ½" and "1 1/2" become "1.5". */
function fractionToDecimal(typed: string): string {
  const spaced = typed.replace(/[¼½¾]/, ' $&').normalize('NFKC').replace('⁄', '/').trim();
  const [, whole = 0, fraction = ''] = /^(?:(\d+)\s+)?(\d\/\d)$/.exec(spaced) ?? [];
  return fraction in fractions ? String(Number(whole) + fractions[fraction]) : typed;
}

/**
 * Reads a typed number. Returns a problem instead of guessing if the number is invalid, ambiguous or out
 * of its limits.
 */
export function parseNumber(
  typed: string,
  limits: NumberLimits = [-Infinity, Infinity],
  isWhole = false,
): ParsedNumber {
  const written = joinDigitGroups(fractionToDecimal(toLatinDigits(typed.trim())));
  // Accept ".5" for half a tablet.
  const text = written.replace(',', '.').replace(/^\./, '0.');
  const [from, below] = limits;
  const isOnlyMinus = text === '-' && from < 0;
  if (text === '' || isOnlyMinus) return { value: '' };
  if (!/^-?\d+\.?\d*$/.test(text)) return { value: '', problem: translations.today_not_a_number };
  const isInLimits = (number: string) => Number(number) >= from && Number(number) < below;
  const isAllowed = (number: string) => isInLimits(number) && !(isWhole && number.includes('.'));
  // Keep only the readings within the limits: a weight of "72.500" can't be 72500 kg.
  const [first, second] = (ambiguousReadings(written) ?? []).filter(isAllowed);
  if (second)
    return {
      value: '',
      problem: fill(translations.number_which, { whole: first, parts: numberText(second) }),
    };
  if (first) return { value: first };
  if (isWhole && !/^-?\d+$/.test(text)) return { value: '', problem: translations.number_whole };
  if (isInLimits(text)) return { value: text.replace(/\.$/, '') };
  const range = { from: numberText(from), below: numberText(below) };
  const message = below === Infinity ? translations.number_from : translations.number_limits;
  return { value: '', problem: fill(message, range) };
}
