import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { isMeasurementOf } from '@/i18n/lists/measurements';
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import { inUnit } from '@/domain/catalogues/measuredUnits';
import type { Measured } from '@/domain/catalogues/measuredValues';
import type { MeasurementValue } from '@/domain/records/records';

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
export function valueFrom({ name, unit }: Measured, reading: HealthReadings[HealthKind]): Value | undefined {
  if ('systolic' in reading)
    return { top: String(Math.round(reading.systolic)), bottom: String(Math.round(reading.diastolic)) };
  const amount = amountOf(name);
  if (!amount || !('value' in reading)) return undefined;
  const value = amount.unit ? inUnit(reading.value, { name, unit: amount.unit }, unit ?? '') : reading.value;
  return value === undefined ? undefined : String(Number(value.toFixed(amount.decimals ?? 0)));
}
