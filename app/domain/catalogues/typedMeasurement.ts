import { parseNumber, removeUnit, toLatinDigits, type NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { amountText, type Code } from '../basics/doses';
import { hasSameMeaning } from './displayName';
import { convertUnit, unitKey, type Measurement } from './unitConversion';
import { findUnitChoice } from './measurementUnits';
import {
  fromStoredValue,
  limitsOf,
  numberOf,
  plainValueText,
  pressureProblem,
  signOf,
  unitText,
  valueKind,
  valueText,
} from './measurementValues';
import { findVital } from './vitals';

/** Parses a typed value, with or without its unit. Laboratory values may have a sign: "<0.1". */
export function parseMeasurement(typed: string, measured: Measurement): ReturnType<typeof parseNumber> {
  const text = typed.trim();
  const sign = findVital(measured.name) ? '' : signOf(text);
  const number = removeUnit(text.slice(sign.length), unitText(measured.unit));
  const parsed = parseNumber(number, limitsOf(measured), valueKind(measured) === 'pressure');
  return parsed.value ? { value: sign + parsed.value } : parsed;
}

/**
 * A number after a name, with or without a unit: "105", "5,6 mmol/l". Also the two of a blood pressure, "120/80", or of
 * a height, "5'4".
 */
const valueAfterName =
  /([\s\u3040-\u9fff\uac00-\ud7af])(\d(?:[\d.,/\s'’′"”″]|x(?=\d))*(?:[%°µ\p{L}][%/\p{L}]*)?)$/u;

/** Splits what the user has typed in a search: "sugar 105", "血糖105". The value may be missing. */
export function splitNameAndValue(typed: string): { name: string; value?: string } {
  const text = typed.trim();
  const [, , value] = valueAfterName.exec(toLatinDigits(text)) ?? [];
  return value ? { name: text.slice(0, -value.length).trim(), value } : { name: text };
}

/** The units of blood tests, and that of the kidneys' filtration rate. */
const laboratoryUnits = /\/[dmµ]?l$|^ml\/min$/;

/**
 * Returns "<0.1" and ">0.1" for 0.1 if the unit is that of a laboratory. Users choose these values because
 * the numeric keyboards of phones have no signs.
 */
export const valuesWithSigns = (value: unknown, { unit }: Measurement): string[] =>
  laboratoryUnits.test(unitKey(unit)) && numberOf(value) !== undefined && !signOf(value)
    ? ['<', '>'].map((sign) => sign + String(fromStoredValue(value)))
    : [];

/** Another meaning of a typed value. */
export interface Interpretation {
  /** "14.2 g/dL" */
  text: string;
  value: string;
  unit: string;
  /** True if the typed number lacks its decimal separator, or has it in the wrong place. */
  isSeparatorMoved?: boolean;
}

/** Returns the question above the meanings of an unclear number. */
export const questionAbout = (meanings: readonly Interpretation[]): string =>
  meanings.some(({ isSeparatorMoved }) => isSeparatorMoved)
    ? translations.today_asked_measurement
    : translations.dose_which_unit;

/** Returns the meanings of a number in several units: "2 cups", "2 fl oz". */
export const createUnitChoices = (value: string, units: readonly string[], form?: Code): Interpretation[] =>
  // Pickers write "cups (c)".
  units.map((unit) => ({ text: amountText(value, unit.split(' (')[0], form), value, unit }));

/** What the app knows about the person whose measurement is typed. */
interface MeasuredPerson {
  country?: string;
  /** The previous value of the measurement. */
  last?: unknown;
  /** Returns true if one of the previous values is within these limits: a plan may have several people's weights. */
  hasMeasured?: (limits: NumberLimits) => boolean;
  /** True if the person keeps their own journal, and so isn't a small child. False if the plan is for somebody else. */
  isUser?: boolean;
}

/** The usual values of people who keep their own journal: from a number to below another one, in a unit. */
const usualValues: Readonly<Record<string, readonly [unit: string, from: number, below: number]>> = {
  backend_weight: ['kg', 35, 200],
  Height: ['cm', 120, 220],
  'Waist Circumference': ['cm', 50, 200],
  'Hip Circumference': ['cm', 60, 200],
};

/** Returns the limits around a value: 20% more or less are a share of 0.2. */
const limitsAround = (value: number, share: number): NumberLimits => [
  value * (1 - share),
  value * (1 + share),
];

/**
 * Returns the ranges in which a body measurement is likely: up to a fifth more or less than the last one, and
 * the usual values of the app's users.
 */
function findLikelyRanges(measured: Measurement, { last, isUser }: MeasuredPerson): readonly NumberLimits[] {
  const [, usual] = Object.entries(usualValues).find(([name]) => hasSameMeaning(name, measured.name)) ?? [];
  if (!usual) return [];
  const [unit, ...limits] = usual;
  const [from, below] = limits.map((limit) => convertUnit(limit, { ...measured, unit }, measured.unit ?? ''));
  const lastValue = numberOf(last);
  return [
    ...(lastValue ? [limitsAround(lastValue, 0.2)] : []),
    ...(isUser && from && below ? [[from, below] as const] : []),
  ];
}

const isWithin = (value: string, [from, below]: NumberLimits): boolean =>
  Number(value) >= from && Number(value) < below;

/**
 * Reads a body measurement ten times larger or smaller if that is nearly the last value: after 84.6 kg, both 846 and 8.46
 * are 84.6 kg. The limits are narrow because 6.8 kg after 75 kg are a baby's. As a first value, 846 is 84.6 kg if that is
 * usual.
 */
function moveSeparator(
  typed: string,
  measured: Measurement,
  { last, isUser }: MeasuredPerson,
): Interpretation[] {
  const lastValue = numberOf(last);
  const [likely] = findLikelyRanges(measured, { last, isUser });
  if (!likely) return [];
  const { value } = parseNumber(removeUnit(typed, unitText(measured.unit)));
  const limits = lastValue ? limitsAround(lastValue, 0.05) : likely;
  return (lastValue ? [`${value}e1`, `${value}e-1`] : [`${value}e-1`])
    .map((moved) => String(Number(moved)))
    .filter((moved) => isWithin(moved, limits))
    .map((moved) => ({
      text: valueText(moved, measured.unit),
      value: moved,
      unit: measured.unit!,
      isSeparatorMoved: true,
    }));
}

/** Reads a number in another unit, and converts it: 96 kg become 211.6 lbs. */
function convertFromUnit(
  unit: string,
  number: number,
  measured: Measurement,
  text: string,
): Interpretation[] {
  const converted = convertUnit(number, { ...measured, unit }, measured.unit ?? '');
  const { value } = parseMeasurement(converted?.toFixed(1) ?? '', measured);
  return value ? [{ text, value: String(Number(value)), unit: measured.unit! }] : [];
}

/** Stones, of 14 pounds each, and pounds: "11 4", "11st 4lb". */
const stonesPattern = /^(\d\d?)(?: |\s*st(?:ones?)?\.?\s*)(\d\d?(?:[.,]\d)?)?\s*(?:lbs?)?$/i;
/** "11.4" for 11 st 4 lb, because the numeric keyboards of phones have no space; "11" for 11 st. */
const stonesWithPoint = /^(\d\d?)(?:[.,](\d\d?))?$/;
/** The countries where people give their weight in stones. */
const stoneCountries = ['GB', 'IE'];

/**
 * Reads a weight in stones: "11 4", "11st 4lb". In Britain and Ireland, "11.4" may be one, too, or the 11.4
 * kg of a small child.
 */
function readStones(typed: string, measured: Measurement, country?: string): Interpretation[] {
  const text = typed.trim();
  const match =
    stonesPattern.exec(text) ?? (stoneCountries.includes(country ?? '') ? stonesWithPoint.exec(text) : null);
  const [, stones, poundsText = '0'] = match ?? [];
  const pounds = Number(poundsText.replace(',', '.'));
  const isWeight = findVital(measured.name)?.field === 'weight';
  // No one weighs 70 stones: "70.5" are kilograms.
  if (!isWeight || !stones || Number(stones) > 40 || pounds >= 14) return [];
  return convertFromUnit('lbs', Number(stones) * 14 + pounds, measured, `${stones} st ${pounds} lb`);
}

/** "8 lb 9 oz", "8 9". Also "8.9", because the numeric keyboards of phones have no space. */
const ouncesPattern = /^(\d\d?)(?:\s*(?:lbs?|pounds?)\.?\s*|[\s.,])(\d\d?)\s*(?:oz|ounces?)?\.?$/i;

/** People give the weight of children below this in pounds and ounces. In pounds. */
const maxWeightWithOunces = 30;

/** True for 8.56 lbs, which are 8 lb 9 oz. False for 8.9 lbs, as scales show them. */
const isInOunces = (pounds: number): boolean => Math.abs(pounds * 16 - Math.round(pounds * 16)) < 0.1;

/**
 * Reads a small child's weight in pounds and ounces. "8.9" may be 8 lb 9 oz, which is 8.56 lbs, unless the last weight was
 * in pounds alone.
 */
function readOunces(
  typed: string,
  measured: Measurement,
  { isUser, last }: MeasuredPerson,
): Interpretation[] {
  const [, pounds, ounces] = ouncesPattern.exec(typed.trim()) ?? [];
  const isInPounds = findVital(measured.name)?.field === 'weight' && measured.unit === 'lbs';
  if (isUser !== false || !isInPounds || !pounds || Number(ounces) >= 16) return [];
  if (!isInOunces(numberOf(last) ?? 0)) return [];
  const value = Number((Number(pounds) + Number(ounces) / 16).toFixed(2));
  if (value >= maxWeightWithOunces || value === Number(typed)) return [];
  return [{ text: `${pounds} lb ${Number(ounces)} oz`, value: String(value), unit: 'lbs' }];
}

/**
 * Feet, with or without inches: "5'4", "5 ft 4 in", "5 4", "6". Also "5.4", because the numeric keyboards of phones have
 * neither a quotation mark nor a space.
 */
const feetPattern =
  /^([3-7])(?:\s*(?:['’′]|f(?:oo|ee)?t\.?|[\s.,])\s*(\d\d?(?:[.,]\d)?)?\s*(?:["”″]|['’′]{2}|in(?:ch(?:es)?)?\.?)?)?$/i;
const metresPattern = /^([12][.,]\d\d?)\s*m?$/i;

/** Reads a height in feet and inches or in metres, if it is impossible as typed: "5'4", "1.63". */
function readHeight(typed: string, measured: Measurement): Interpretation[] {
  const text = typed.trim();
  const isRefused = parseMeasurement(text, measured).problem !== undefined;
  if (!isRefused || !hasSameMeaning('Height', measured.name)) return [];
  const [, metresText] = metresPattern.exec(text) ?? [];
  const metres = Number(metresText?.replace(',', '.'));
  if (metres) return convertFromUnit('m', metres, measured, valueText(metres, 'm'));
  // 511 in are 5 ft 11 in, but 511 cm are rather a baby's 51.1 cm.
  const feetText = measured.unit === 'in' ? text.replace(/^(\d)(\d\d)$/, '$1 $2') : text;
  const [, feet, inchesText = '0'] = feetPattern.exec(feetText) ?? [];
  const inches = Number(inchesText.replace(',', '.'));
  if (!feet || inches >= 12) return [];
  return convertFromUnit('in', Number(feet) * 12 + inches, measured, `${feet} ft ${inches} in`);
}

/** Reads a valid value in the other units, and converts it: 96 kg become 211.6 lbs. */
function convertFromOtherUnits(typed: string, measured: Measurement): Interpretation[] {
  const { units, chosen } = findUnitChoice(measured) ?? { units: [] };
  const { value } = parseMeasurement(typed, measured);
  if (!chosen || !value) return [];
  return units
    .filter((unit) => unit !== chosen)
    .flatMap((unit) => convertFromUnit(unit, Number(value), measured, valueText(value, unit)));
}

/**
 * Returns the meanings among which the user has to choose, because a body measurement is unlikely as typed, and likely in
 * another unit or with its decimal separator elsewhere: "96 kg" and "96 lbs" after 212 lbs, "84 kg" and "8.4 kg" after
 * 84.6 kg, "11 st 4 lb" and "11.4 kg" in Britain, "8 lb 9 oz" and "8.9 lbs" of a baby. The typed value is the last one.
 * Empty if the value is clear.
 */
export function findPossibleMeanings(
  text: string,
  measured: Measurement,
  person: MeasuredPerson,
): readonly Interpretation[] {
  const typed = toLatinDigits(text);
  const { value } = parseMeasurement(typed, measured);
  if (!value) return [];
  const asTyped = { text: valueText(value, measured.unit), value, unit: measured.unit! };
  const inOunces = readOunces(typed, measured, person);
  if (inOunces.length > 0) return [...inOunces, asTyped];
  const ranges = findLikelyRanges(measured, person);
  // A value like the last one is clear, even if it isn't usual.
  if (!ranges[0] || isWithin(value, ranges[0])) return [];
  const stones = readStones(typed, measured, person.country);
  const likely = [...convertFromOtherUnits(typed, measured), ...stones].filter((other) =>
    ranges.some((range) => isWithin(other.value, range) && !isWithin(value, range)),
  );
  const isUsual = ranges.some((range) => isWithin(value, range));
  const possible = isUsual ? likely : [...moveSeparator(typed, measured, person), ...likely];
  const hasSuchValues = possible.length > 0 && person.hasMeasured?.(limitsAround(Number(value), 0.2));
  // Stones stay possible: a Briton types 11.4 for 11 st 4 lb, also in a plan with a child of 11 kg.
  const meanings = hasSuchValues ? likely.filter((other) => stones.includes(other)) : possible;
  return meanings.length > 0 ? [...meanings, asTyped] : [];
}

/**
 * Reads a value in other units if it is impossible in its own: a hemoglobin of 14.2 is in g/dL, not in g/L.
 */
function readInOtherUnits(typed: string, measured: Measurement): Interpretation[] {
  if (parseMeasurement(typed, measured).problem === undefined) return [];
  const { units, chosen } = findUnitChoice(measured) ?? { units: [] };
  return units.flatMap((unit) => {
    const { value } = parseMeasurement(typed, { ...measured, unit });
    return unit === chosen || !value ? [] : [{ text: valueText(value, unit), value, unit }];
  });
}

/** The separator is optional, because the numeric keyboards of phones have no "/". */
const pressurePattern = /^(\d{2,3})[\s/.,-]*(\d{2,3})$/;

/** Centimeters of mercury, in which people in France and Brazil say their blood pressure: "12/8", "13,5/8". */
const pressureInCentimeters = /^(\d\d?(?:[.,]\d)?)\s*[\s/.,x-]\s*(\d\d?(?:[.,]\d)?)$/i;

/** Splits a whole blood pressure into its two values in mmHg. */
function splitPressure(typed: string): readonly string[] {
  const [, ...parts] = pressurePattern.exec(typed) ?? [];
  if (parts.length > 0) return parts;
  const [, ...centimeters] = pressureInCentimeters.exec(typed) ?? [];
  return centimeters.map((part) => String(10 * Number(part.replace(',', '.'))));
}

/** Reads a blood pressure that was typed without a slash, or in centimeters: "13886", "138.86", "12/8". */
function readPressure(typed: string, measured: Measurement): Interpretation[] {
  const [top, bottom] = splitPressure(typed.trim());
  if (valueKind(measured) !== 'pressure' || !top) return [];
  const areValid = [top, bottom].every((part) => parseMeasurement(part, measured).value);
  if (!areValid || pressureProblem({ top, bottom })) return [];
  return [{ text: plainValueText({ top, bottom }), value: `${top}/${bottom}`, unit: measured.unit! }];
}

/** Returns what else the user may mean by a typed value, to be chosen with one tap. */
export function findInterpretations(
  text: string,
  measured: Measurement,
  person: MeasuredPerson = {},
): readonly Interpretation[] {
  const typed = toLatinDigits(text);
  const meanings = findPossibleMeanings(typed, measured, person);
  if (meanings.length > 0) return meanings;
  const ounces = readOunces(typed, measured, person);
  if (ounces.length > 0) return ounces;
  const isRefused = parseMeasurement(typed, measured).problem !== undefined;
  const moved = isRefused ? moveSeparator(typed, measured, person) : [];
  // 5.4 in is 5 ft 4 in, even after 54 in.
  if (moved.length > 0) return [...readHeight(typed, measured), ...moved];
  // 11 without a point are only stones if 11 kg are unlikely.
  const stones = /^\d+$/.test(typed.trim()) ? [] : readStones(typed, measured, person.country);
  return [
    ...readPressure(typed, measured),
    ...readHeight(typed, measured),
    ...readInOtherUnits(typed, measured),
    ...stones,
  ];
}

/**
 * Returns the possible goals of a measurement, from the first number to below the second. Nobody who keeps their own
 * journal has a target weight of 15 lbs. Undefined if any goal is possible.
 */
export function limitsOfGoal(measured: Measurement, person: MeasuredPerson): NumberLimits | undefined {
  const limits = limitsOf(measured);
  const ranges = person.isUser ? findLikelyRanges(measured, person) : [];
  if (!limits || ranges.length === 0) return limits;
  return [Math.floor(Math.min(...ranges.map(([from]) => from))), limits[1]];
}

/**
 * Returns what else a goal may mean. If it is too small, it may be what to lose or to gain: after 165 lbs, 15 is a goal
 * of 150 or 180 lbs.
 */
export function findGoalInterpretations(
  typed: string,
  measured: Measurement,
  person: MeasuredPerson,
): readonly Interpretation[] {
  const [from, below] = limitsOfGoal(measured, person) ?? [-Infinity, Infinity];
  const change = Number(parseMeasurement(typed, measured).value);
  const last = numberOf(person.last);
  const unit = measured.unit!;
  const changed = last && change && change < from ? [last - change, last + change] : [];
  return [
    // A goal may be far from the last value, so only the usual values count.
    ...findInterpretations(typed, measured, { ...person, last: undefined }),
    ...changed.map((goal) => {
      const value = String(Number(goal.toFixed(1)));
      return { text: valueText(value, unit), value, unit };
    }),
    // The unit can only be changed on the measurement's page.
  ].filter((goal) => goal.unit === unit && isWithin(goal.value, [from, below]));
}
