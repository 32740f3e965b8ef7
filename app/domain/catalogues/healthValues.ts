import { isNameOfMeasurement } from '@/i18n/lists/measurements';
import { healthKindNames, healthKinds, type HealthKind } from './healthKinds';
import { decimalsOf, convertUnit, type Measurement } from './unitConversion';
import type { MeasurementValue } from '../records/records';

/** The value of a reading, in the unit of `healthKinds`. */
export type HealthValue = { value: number } | { systolic: number; diastolic: number };

type Value = MeasurementValue['value'];

const measurementRows = healthKindNames.flatMap((kind) => {
  const { log } = healthKinds[kind];
  return log.kind === 'measurement' ? [{ ...log, kind }] : [];
});

/**
 * Returns the kind of reading that a measurement of a plan corresponds to; undefined if no source measures
 * it.
 */
export function healthKindOf({ name }: Measurement): HealthKind | undefined {
  if (name === 'backend_bp') return 'bloodPressure';
  return findMeasurementRow(name)?.kind;
}

/** Finds the kind of reading for a measurement of a plan, by the measurement's name. */
const findMeasurementRow = (name: string) =>
  measurementRows.find(({ names }) =>
    names.some((listed) => listed === name || isNameOfMeasurement(name, listed)),
  );

/**
 * Converts a reading to the value and unit of a measurement in a plan. Returns undefined if the unit
 * can't be converted, or if no source measures it.
 */
export function convertReading(
  { name, unit }: Measurement,
  reading: HealthValue | object,
): Value | undefined {
  if ('systolic' in reading) {
    const { systolic, diastolic } = reading as Extract<HealthValue, { systolic: number }>;
    return { top: String(Math.round(systolic)), bottom: String(Math.round(diastolic)) };
  }
  const row = findMeasurementRow(name);
  if (!row || !('value' in reading)) return undefined;
  const number = Number(reading.value);
  const value = row.unit ? convertUnit(number, { name, unit: row.unit }, unit ?? '') : number;
  if (value === undefined) return undefined;
  const decimals = value === number ? row.decimals : decimalsOf(value, unit);
  return String(Number(value.toFixed(decimals ?? 0)));
}
