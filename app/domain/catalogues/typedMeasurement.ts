import { readNumber, withoutUnit } from '@/i18n/numbers';
import { inUnit, type Measured } from './measuredScales';
import { unitChoice } from './measuredUnits';
import { limitsOf, signOf, unitText, valueText } from './measuredValues';
import { vitalNamed } from './vitals';

/** Its unit stands beside the field, and may be typed all the same. A letter may say "<0.1", nobody's scales do. */
export function readMeasured(typed: string, measured: Measured): ReturnType<typeof readNumber> {
  const text = typed.trim();
  const sign = vitalNamed(measured.name) ? '' : signOf(text);
  const number = withoutUnit(text.slice(sign.length), unitText(measured.unit));
  const read = readNumber(number, limitsOf(measured));
  return read.value ? { value: sign + read.value } : read;
}

/** What somebody may have meant by what isn't taken. */
export interface OtherReading {
  /** "14.2 g/dL" */
  words: string;
  value: string;
  unit: string;
}

/** "11 4", "11st 4lb": 11 stones, of 14 pounds each, and 4 pounds more. */
function inStones(typed: string, measured: Measured): OtherReading[] {
  const said = /^(\d\d?)(?: |\s*st(?:ones?)?\.?\s*)(\d\d?(?:[.,]\d)?)?\s*(?:lbs?)?$/i.exec(typed.trim());
  const [, stones, rest = '0'] = said ?? [];
  const pounds = Number(rest.replace(',', '.'));
  if (vitalNamed(measured.name)?.field !== 'weight' || !stones || pounds >= 14) return [];
  const unit = measured.unit!;
  const weight = inUnit(Number(stones) * 14 + pounds, { ...measured, unit: 'lbs' }, unit)!;
  const value = String(Number(weight.toFixed(1)));
  return [{ words: `${stones} st ${rest} lb`, value, unit }];
}

/** For a number that can't be taken: 14.2 g/dL, where a hemoglobin is asked for in g/L. One touch takes it. */
export function otherReadings(typed: string, measured: Measured): readonly OtherReading[] {
  if (readMeasured(typed, measured).problem === undefined) return [];
  const { units, chosen } = unitChoice(measured) ?? { units: [] };
  const inUnits = units.flatMap((unit) => {
    const { value } = readMeasured(typed, { ...measured, unit });
    return unit === chosen || !value ? [] : [{ words: valueText(value, unit), value, unit }];
  });
  return [...inUnits, ...inStones(typed, measured)];
}
