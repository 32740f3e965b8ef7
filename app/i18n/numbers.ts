import dayjs from 'dayjs';
import translations, { fill } from './translations';
import { displayUnit } from './units';

/** Languages that write 0.5 with a point; the others write 0,5. */
const decimalPointLanguages = ['en', 'hi', 'ja', 'ko', 'zh-cn'];

let usesPointInSpanish = false;
/** Spanish has both: 0,5 in Spain, 0.5 in Mexico and the United States. There, numbers are written as the phone does it. */
export const setSpanishDecimalPoint = (usesPoint: boolean): void => void (usesPointInSpanish = usesPoint);

const usesDecimalPoint = (): boolean =>
  dayjs.locale() === 'es' ? usesPointInSpanish : decimalPointLanguages.includes(dayjs.locale());

/** A number as people type it, for fields and files: "12.5", "12,5" in most languages. What a program reads again stays as it is. */
export const numberForInput = (number: number | string): string =>
  usesDecimalPoint() ? String(number) : String(number).replace(/(\d)\.(?=\d)/g, '$1,');

/** Narrow, and no line ends there. */
const thousandsSpace = '\u202f';

/** A number to read, alone or with its unit. From five digits on they stand in threes, or a zero is lost: "10 000". */
export function numberText(number: number | string): string {
  const [, whole = '', rest = ''] = /^(-?\d{5,})(\D.*)?$/.exec(numberForInput(number)) ?? [];
  return whole ? whole.replace(/\B(?=(\d{3})+$)/g, thousandsSpace) + rest : numberForInput(number);
}

/** The same with its digits side by side, for whatever counts it. */
export const removeThousandsSpaces = (text: string): string => text.replaceAll(thousandsSpace, '');

/** Languages that write 20%; the others write 20 %. */
const closePercentLanguages = ['en', 'hi', 'id', 'it', 'ja', 'ko', 'pt', 'zh-cn'];

export const appendPercent = (number: number | string): string =>
  `${number}${closePercentLanguages.includes(dayjs.locale()) ? '' : '\u00a0'}%`;

/**
 * "15 000" and "1,2 Mio." in German. Only millions are shortened: "1,5 t" are thousands in Danish, and hours to who reads it.
 * A phone that can't shorten a number writes it whole.
 */
export function shortNumberText(number: number): string {
  if (number < 1_000_000) return numberText(number);
  const options = { notation: 'compact', maximumFractionDigits: 1 } as const;
  const language = dayjs.locale() === 'es' && usesDecimalPoint() ? 'es-MX' : dayjs.locale();
  return new Intl.NumberFormat(language, options).format(number);
}

/** Number signs as programs read them: "२.५" and "２．５" are "2.5". */
export const toLatinDigits = (typed: string): string =>
  typed
    .replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - 0x966))
    .replace(/[０-９．，－]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))
    .replace('−', '-');

/** From the first value up to the second, without it. */
export type NumberLimits = readonly [from: number, below: number];

/** What somebody typed, as it is stored, or what is wrong with it. */
interface ParsedNumber {
  /** "12.5" for "12,5" too; '' for nothing, and for what is no number. */
  value: string;
  problem?: string;
}

/** Who types "2.5 mg" where milligrams are asked for means 2.5, in any alphabet. */
export function removeUnit(typed: string, unit = ''): string {
  const text = typed.trimEnd().toLowerCase();
  const ending = [unit, displayUnit(unit)].find((name) => name !== '' && text.endsWith(name.toLowerCase()));
  return ending ? text.slice(0, -ending.length) : typed;
}

/**
 * "10,000" in English, "10.000" in German: ten thousand to one person and ten to another, so nobody guesses. With the
 * language's own decimal sign that is so of full thousands alone: "1.125" is no slip in English, "1.000" may well be.
 */
function ambiguousReadings(typed: string): [whole: string, parts: string] | undefined {
  const [, thousands, lastThree] = /^(-?[1-9]\d{0,2})[.,](\d{3})$/.exec(typed) ?? [];
  const isDecimalSign = typed.includes(usesDecimalPoint() ? '.' : ',');
  if (!thousands || (isDecimalSign && lastThree !== '000')) return undefined;
  return [thousands + lastThree, String(Number(`${thousands}.${lastThree}`))];
}

/** "10 000", as people read it and type it again, with any space. "5 4" stays what it is. */
const joinThousands = (typed: string): string =>
  /^-?[1-9]\d{0,2}(\s\d{3})+([.,]\d*)?$/.test(typed) ? typed.replace(/\s/g, '') : typed;

const fractions: Record<string, number> = { '1/4': 0.25, '1/2': 0.5, '3/4': 0.75 };

/** "1 ½" and "1/2", as slips and boxes say it of tablets. */
function fractionToDecimal(typed: string): string {
  const spaced = typed.replace(/[¼½¾]/, ' $&').normalize('NFKC').replace('⁄', '/').trim();
  const [, whole = 0, fraction = ''] = /^(?:(\d+)\s+)?(\d\/\d)$/.exec(spaced) ?? [];
  return fraction in fractions ? String(Number(whole) + fractions[fraction]) : typed;
}

/** Reads a typed number. Nothing of it is cut or joined but thousands: it is taken as a whole, or not at all. */
export function parseNumber(
  typed: string,
  limits: NumberLimits = [-Infinity, Infinity],
  isWhole = false,
): ParsedNumber {
  const written = joinThousands(fractionToDecimal(toLatinDigits(typed.trim())));
  // Half a tablet is ".5" to many.
  const text = written.replace(',', '.').replace(/^\./, '0.');
  const [from, below] = limits;
  const isOnlyMinus = text === '-' && from < 0;
  if (text === '' || isOnlyMinus) return { value: '' };
  if (!/^-?\d+\.?\d*$/.test(text)) return { value: '', problem: translations.today_not_a_number };
  const isInLimits = (number: string) => Number(number) >= from && Number(number) < below;
  const isAllowed = (number: string) => isInLimits(number) && !(isWhole && number.includes('.'));
  // Nobody weighs 72500 kg, or has 6.8 platelets: then it can only be the other one.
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
