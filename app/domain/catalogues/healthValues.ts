import { isMeasurementOf } from '@/i18n/lists/measurements';
import { healthKindNames, healthKinds, type HealthKind } from './healthKinds';
import { decimalsOf, inUnit, type Measured } from './measuredScales';
import type { MeasurementValue } from '../records/records';

/** What was read of a measurement, in the one unit that its kind always has. */
export type ReadValue = { value: number } | { systolic: number; diastolic: number };

type Value = MeasurementValue['value'];

const rows = healthKindNames.flatMap((kind) => {
  const { log } = healthKinds[kind];
  return log.kind === 'measurement' ? [{ ...log, kind }] : [];
});

/** What a health source calls a measurement of the plan; nothing for what no source measures. */
export function healthKindOf({ name }: Measured): HealthKind | undefined {
  if (name === 'backend_bp') return 'bloodPressure';
  return amountOf(name)?.kind;
}

const amountOf = (name: string) =>
  rows.find(({ names }) => names.some((one) => one === name || isMeasurementOf(name, one)));

/** A reading as the measurement's value, in its own unit. Nothing in a unit that we can't tell it in. */
export function valueFrom({ name, unit }: Measured, reading: ReadValue | object): Value | undefined {
  if ('systolic' in reading) {
    const { systolic, diastolic } = reading as Extract<ReadValue, { systolic: number }>;
    return { top: String(Math.round(systolic)), bottom: String(Math.round(diastolic)) };
  }
  const amount = amountOf(name);
  if (!amount || !('value' in reading)) return undefined;
  const read = Number(reading.value);
  const value = amount.unit ? inUnit(read, { name, unit: amount.unit }, unit ?? '') : read;
  if (value === undefined) return undefined;
  const decimals = value === read ? amount.decimals : decimalsOf(value, unit);
  return String(Number(value.toFixed(decimals ?? 0)));
}
