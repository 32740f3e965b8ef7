import { readNumber, withoutUnit } from '@/i18n/numbers';
import { inUnit, unitKey, type Measured } from './measuredScales';
import { unitChoice } from './measuredUnits';
import {
  givenValue,
  limitsOf,
  numberOf,
  plainValueText,
  pressureProblem,
  signOf,
  unitText,
  valueKind,
  valueText,
} from './measuredValues';
import { vitalNamed } from './vitals';

/** Its unit stands beside the field, and may be typed all the same. A letter may say "<0.1", nobody's scales do. */
export function readMeasured(typed: string, measured: Measured): ReturnType<typeof readNumber> {
  const text = typed.trim();
  const sign = vitalNamed(measured.name) ? '' : signOf(text);
  const number = withoutUnit(text.slice(sign.length), unitText(measured.unit));
  const read = readNumber(number, limitsOf(measured), valueKind(measured) === 'pressure');
  return read.value ? { value: sign + read.value } : read;
}

/** What is measured in blood, and how the kidneys filter it. */
const ofLaboratory = /\/[dmµ]?l$|^ml\/min$/;

/** "<0.1" and ">0.1", for 0.1: letters from laboratories say so, and a phone's keys for numbers have neither sign. */
export const withSigns = (value: unknown, { unit }: Measured): string[] =>
  ofLaboratory.test(unitKey(unit)) && numberOf(value) !== undefined && !signOf(value)
    ? ['<', '>'].map((sign) => sign + String(givenValue(value)))
    : [];

/** What somebody may have meant. */
export interface OtherReading {
  /** "14.2 g/dL" */
  words: string;
  value: string;
  unit: string;
}

/** 11 stones, of 14 pounds each, and 4 pounds more. */
const withStones = /^(\d\d?)(?: |\s*st(?:ones?)?\.?\s*)(\d\d?(?:[.,]\d)?)?\s*(?:lbs?)?$/i;
/** A phone's keys for numbers have no blank. */
const withPoint = /^(\d\d?)[.,](\d\d?)$/;
/** Where people say their weight so. */
const inBritain = ['GB', 'IE'];

/** "11 4", "11st 4lb"; in Britain a weight of "11.4", too: somebody's small child may have 11.4 kg. */
function inStones(typed: string, measured: Measured, country?: string): OtherReading[] {
  const text = typed.trim();
  const said = withStones.exec(text) ?? (inBritain.includes(country ?? '') ? withPoint.exec(text) : null);
  const [, stones, rest = '0'] = said ?? [];
  const pounds = Number(rest.replace(',', '.'));
  const isWeight = vitalNamed(measured.name)?.field === 'weight';
  // Nobody has 70 stones: "70.5" are kilograms.
  if (!isWeight || !stones || Number(stones) > 40 || pounds >= 14) return [];
  const unit = measured.unit!;
  const weight = inUnit(Number(stones) * 14 + pounds, { ...measured, unit: 'lbs' }, unit)!;
  const { value } = readMeasured(weight.toFixed(1), measured);
  return value ? [{ words: `${stones} st ${pounds} lb`, value: String(Number(value)), unit }] : [];
}

/** 96 kg, where 212 lbs stood the last time: the scales say it in another unit than the app. */
function inUnitOfScales(typed: string, measured: Measured, last: unknown): OtherReading[] {
  const { units, chosen } = unitChoice(measured) ?? { units: [] };
  const { value } = readMeasured(typed, measured);
  const before = numberOf(last);
  if (vitalNamed(measured.name)?.field !== 'weight' || !chosen || !value || !before) return [];
  return units.flatMap((unit) => {
    const weight = inUnit(Number(value), { ...measured, unit }, chosen)!;
    const isLikeLast = Math.abs(weight - before) < before / 5;
    if (unit === chosen || !isLikeLast) return [];
    return [
      { words: valueText(value, unit), value: String(Number(weight.toFixed(1))), unit: measured.unit! },
    ];
  });
}

/** 14.2 g/dL, where a hemoglobin is asked for in g/L. */
function inOtherUnits(typed: string, measured: Measured): OtherReading[] {
  if (readMeasured(typed, measured).problem === undefined) return [];
  const { units, chosen } = unitChoice(measured) ?? { units: [] };
  return units.flatMap((unit) => {
    const { value } = readMeasured(typed, { ...measured, unit });
    return unit === chosen || !value ? [] : [{ words: valueText(value, unit), value, unit }];
  });
}

/** A phone's keys for numbers have no "/". */
const upperAndLower = /^(\d{2,3})[\s/.,-]*(\d{2,3})$/;

/** 138/86, typed in one go where the upper value stands: "13886", "138.86", "138 86". */
function inOneGo(typed: string, measured: Measured): OtherReading[] {
  const [, top, bottom] = upperAndLower.exec(typed.trim()) ?? [];
  if (valueKind(measured) !== 'pressure' || !top) return [];
  const isPressure = [top, bottom].every((one) => readMeasured(one, measured).value);
  if (!isPressure || pressureProblem({ top, bottom })) return [];
  return [{ words: plainValueText({ top, bottom }), value: `${top}/${bottom}`, unit: measured.unit! }];
}

/** What else somebody may mean by what they have typed, where `last` stood the last time: one touch says so. */
export const otherReadings = (
  typed: string,
  measured: Measured,
  { country, last }: { country?: string; last?: unknown } = {},
): readonly OtherReading[] => [
  ...inOneGo(typed, measured),
  ...inOtherUnits(typed, measured),
  ...inUnitOfScales(typed, measured, last),
  ...inStones(typed, measured, country),
];
