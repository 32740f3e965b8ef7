import { parseNumber, removeUnit } from '@/i18n/numbers';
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

/** A number after a name, or the two of a blood pressure, with or without a unit: "105", "5,6 mmol/l", "120/80". */
const valueAfterName =
  /([\s\u3040-\u9fff\uac00-\ud7af])(\d(?:[\d.,/\s]|x(?=\d))*(?:[%°µ\p{L}][%/\p{L}]*)?)$/u;

/** Splits what the user has typed in a search: "sugar 105", "血糖105". The value may be missing. */
export function splitNameAndValue(typed: string): { name: string; value?: string } {
  const text = typed.trim();
  const [, , value] = valueAfterName.exec(text) ?? [];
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
}

/** Stones, of 14 pounds each, and pounds: "11 4", "11st 4lb". */
const stonesPattern = /^(\d\d?)(?: |\s*st(?:ones?)?\.?\s*)(\d\d?(?:[.,]\d)?)?\s*(?:lbs?)?$/i;
/** "11.4" for 11 st 4 lb, because the numeric keyboards of phones have no space. */
const stonesWithPoint = /^(\d\d?)[.,](\d\d?)$/;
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
  const unit = measured.unit!;
  const weight = convertUnit(Number(stones) * 14 + pounds, { ...measured, unit: 'lbs' }, unit)!;
  const { value } = parseMeasurement(weight.toFixed(1), measured);
  return value ? [{ text: `${stones} st ${pounds} lb`, value: String(Number(value)), unit }] : [];
}

/** Reads a weight in another unit if it is then close to the last one: 96 after 212 lbs are kilograms. */
function readInOtherWeightUnit(typed: string, measured: Measurement, last: unknown): Interpretation[] {
  const { units, chosen } = findUnitChoice(measured) ?? { units: [] };
  const { value } = parseMeasurement(typed, measured);
  const lastValue = numberOf(last);
  if (findVital(measured.name)?.field !== 'weight' || !chosen || !value || !lastValue) return [];
  return units.flatMap((unit) => {
    const weight = convertUnit(Number(value), { ...measured, unit }, chosen)!;
    const isLikeLast = Math.abs(weight - lastValue) < lastValue / 5;
    if (unit === chosen || !isLikeLast) return [];
    return [{ text: valueText(value, unit), value: String(Number(weight.toFixed(1))), unit: measured.unit! }];
  });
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

/**
 * Returns what else the user may mean by a typed value, to be chosen with one tap. `last` is the previous
 * value of the measurement.
 */
export const findInterpretations = (
  typed: string,
  measured: Measurement,
  { country, last }: { country?: string; last?: unknown } = {},
): readonly Interpretation[] => [
  ...readPressure(typed, measured),
  ...readInOtherUnits(typed, measured),
  ...readInOtherWeightUnit(typed, measured, last),
  ...readStones(typed, measured, country),
];
