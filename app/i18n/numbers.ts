import dayjs from 'dayjs';
import translations, { fill } from './translations';
import { ownUnit } from './units';

/** Languages that write 0.5 with a point; the others write 0,5. */
const withPoint = ['en', 'hi', 'ja', 'ko', 'zh-cn'];

let hasPointInSpanish = false;
/** Spanish has both: 0,5 in Spain, 0.5 in Mexico and the United States. There, numbers are written as the phone does it. */
export const writeSpanishWithPoint = (isSo: boolean): void => void (hasPointInSpanish = isSo);

const writesPoint = (): boolean =>
  dayjs.locale() === 'es' ? hasPointInSpanish : withPoint.includes(dayjs.locale());

/** A number as people type it, for fields and files: "12.5", "12,5" in most languages. What a program reads again stays as it is. */
export const typedNumber = (number: number | string): string =>
  writesPoint() ? String(number) : String(number).replace(/(\d)\.(?=\d)/g, '$1,');

/** Narrow, and no line ends there. */
const betweenThousands = '\u202f';

/** A number to read, alone or with its unit. From five digits on they stand in threes, or a zero is lost: "10 000". */
export function numberText(number: number | string): string {
  const [, whole = '', rest = ''] = /^(-?\d{5,})(\D.*)?$/.exec(typedNumber(number)) ?? [];
  return whole ? whole.replace(/\B(?=(\d{3})+$)/g, betweenThousands) + rest : typedNumber(number);
}

/** The same with its digits side by side, for whatever counts it. */
export const withoutThousands = (text: string): string => text.replaceAll(betweenThousands, '');

/** Languages that write 20%; the others write 20 %. */
const withClosePercent = ['en', 'hi', 'id', 'it', 'ja', 'ko', 'pt', 'zh-cn'];

export const inPercent = (number: number | string): string =>
  `${number}${withClosePercent.includes(dayjs.locale()) ? '' : '\u00a0'}%`;

/**
 * "15 000" and "1,2 Mio." in German. Only millions are shortened: "1,5 t" are thousands in Danish, and hours to who reads it.
 * A phone that can't shorten a number writes it whole.
 */
export function shortNumber(number: number): string {
  if (number < 1_000_000) return numberText(number);
  const short = { notation: 'compact', maximumFractionDigits: 1 } as const;
  const language = dayjs.locale() === 'es' && writesPoint() ? 'es-MX' : dayjs.locale();
  return new Intl.NumberFormat(language, short).format(number);
}

/** Number signs as programs read them: "२.५" and "２．５" are "2.5". */
export const plainDigits = (typed: string): string =>
  typed
    .replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - 0x966))
    .replace(/[０-９．，－]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))
    .replace('−', '-');

/** From the first value up to the second, without it. */
export type NumberLimits = readonly [from: number, below: number];

/** What somebody typed, as it is stored, or what is wrong with it. */
interface TypedNumber {
  /** "12.5" for "12,5" too; '' for nothing, and for what is no number. */
  value: string;
  problem?: string;
}

/** Who types "2.5 mg" where milligrams are asked for means 2.5, in any alphabet. */
export function withoutUnit(typed: string, unit = ''): string {
  const text = typed.trimEnd().toLowerCase();
  const ending = [unit, ownUnit(unit)].find((one) => one !== '' && text.endsWith(one.toLowerCase()));
  return ending ? text.slice(0, -ending.length) : typed;
}

/**
 * "10,000" in English, "10.000" in German: ten thousand to one person and ten to another, so nobody guesses. With the
 * language's own decimal sign that is so of full thousands alone: "1.125" is no slip in English, "1.000" may well be.
 */
function twoReadings(typed: string): [whole: string, parts: string] | undefined {
  const [, thousands, rest] = /^(-?[1-9]\d{0,2})[.,](\d{3})$/.exec(typed) ?? [];
  const isOwnSign = typed.includes(writesPoint() ? '.' : ',');
  if (!thousands || (isOwnSign && rest !== '000')) return undefined;
  return [thousands + rest, String(Number(`${thousands}.${rest}`))];
}

/** "10 000", as people read it and type it again, with any space. "5 4" stays what it is. */
const joinedThousands = (typed: string): string =>
  /^-?[1-9]\d{0,2}(\s\d{3})+([.,]\d*)?$/.test(typed) ? typed.replace(/\s/g, '') : typed;

const fractions: Record<string, number> = { '1/4': 0.25, '1/2': 0.5, '3/4': 0.75 };

/** "1 ½" and "1/2", as slips and boxes say it of tablets. */
function withDecimals(typed: string): string {
  const spelled = typed.replace(/[¼½¾]/, ' $&').normalize('NFKC').replace('⁄', '/').trim();
  const [, whole = 0, part = ''] = /^(?:(\d+)\s+)?(\d\/\d)$/.exec(spelled) ?? [];
  return part in fractions ? String(Number(whole) + fractions[part]) : typed;
}

/** Reads a typed number. Nothing of it is cut or joined but thousands: it is taken as a whole, or not at all. */
export function readNumber(
  typed: string,
  limits: NumberLimits = [-Infinity, Infinity],
  isWhole = false,
): TypedNumber {
  const written = joinedThousands(withDecimals(plainDigits(typed.trim())));
  // Half a tablet is ".5" to many.
  const text = written.replace(',', '.').replace(/^\./, '0.');
  const [from, below] = limits;
  const isBegun = text === '-' && from < 0;
  if (text === '' || isBegun) return { value: '' };
  if (!/^-?\d+\.?\d*$/.test(text)) return { value: '', problem: translations.today_not_a_number };
  const isWithin = (number: string) => Number(number) >= from && Number(number) < below;
  const isFine = (number: string) => isWithin(number) && !(isWhole && number.includes('.'));
  // Nobody weighs 72500 kg, or has 6.8 platelets: then it can only be the other one.
  const [one, other] = (twoReadings(written) ?? []).filter(isFine);
  if (other)
    return { value: '', problem: fill(translations.number_which, { whole: one, parts: numberText(other) }) };
  if (one) return { value: one };
  if (isWhole && !/^-?\d+$/.test(text)) return { value: '', problem: translations.number_whole };
  if (isWithin(text)) return { value: text.replace(/\.$/, '') };
  const range = { from: numberText(from), below: numberText(below) };
  const said = below === Infinity ? translations.number_from : translations.number_limits;
  return { value: '', problem: fill(said, range) };
}
