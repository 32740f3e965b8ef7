import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { isMeasurementOf } from '@/i18n/lists/measurements';
import { inUnit } from '@/domain/catalogues/measuredUnits';
import type { Measured } from '@/domain/catalogues/measuredValues';
import type { MeasurementValue } from '@/domain/records/records';

type Value = MeasurementValue['value'];

interface Amount {
  kind: Exclude<HealthKind, 'bloodPressure' | 'sleep' | 'workouts'>;
  /** As the catalogue has it in English; what a plan calls it, for a built-in one. */
  name: string;
  /** In which it is read, where it is also measured in others. */
  unit?: string;
  /** All others are whole numbers. */
  decimals?: number;
}

const amounts: readonly Amount[] = [
  { kind: 'weight', name: 'backend_weight', unit: 'kg', decimals: 1 },
  { kind: 'height', name: 'Height', unit: 'cm' },
  { kind: 'temperature', name: 'Body Temperature', unit: '°C', decimals: 1 },
  { kind: 'temperature', name: 'Body Temperature (Fahrenheit)', unit: '°C', decimals: 1 },
  { kind: 'bodyFat', name: 'Body Fat' },
  { kind: 'heartRate', name: 'Heart Rate' },
  { kind: 'restingHeartRate', name: 'Resting Heart Rate' },
  { kind: 'heartRateVariability', name: 'Heart Rate Variability' },
  { kind: 'oxygen', name: 'Oxygen Saturation' },
  { kind: 'breathing', name: 'Respiratory Rate' },
];

/** What a health source calls a measurement of the plan; nothing for what no source measures. */
export function healthKindOf({ name }: Measured): HealthKind | undefined {
  if (name === 'backend_bp') return 'bloodPressure';
  return amountOf(name)?.kind;
}

const amountOf = (name: string) =>
  amounts.find((one) => one.name === name || isMeasurementOf(name, one.name));

/** A reading as the measurement's value, in its own unit. Nothing in a unit that we can't tell it in. */
export function valueFrom({ name, unit }: Measured, reading: HealthReadings[HealthKind]): Value | undefined {
  if ('systolic' in reading)
    return { top: String(Math.round(reading.systolic)), bottom: String(Math.round(reading.diastolic)) };
  const amount = amountOf(name);
  if (!amount || !('value' in reading)) return undefined;
  const value = amount.unit ? inUnit(reading.value, { name, unit: amount.unit }, unit ?? '') : reading.value;
  return value === undefined ? undefined : String(Number(value.toFixed(amount.decimals ?? 0)));
}
