import type { HealthKind, HealthReadings } from '@/platform/health.types';
import { isMeasurementOf } from '@/i18n/lists/measurements';
import { unitText, type Measured } from '@/domain/catalogues/measuredValues';
import type { MeasurementValue } from '@/domain/records/records';

type Value = MeasurementValue['value'];
type Units = Record<string, (value: number) => number>;

interface Amount {
  kind: Exclude<HealthKind, 'bloodPressure' | 'sleep' | 'workouts'>;
  /** As the catalogue has it in English; what a plan calls it, for a built-in one. */
  name: string;
  /** From the unit in which it is read to those in which it is measured; without them the two are one. */
  units?: Units;
  /** All others are whole numbers. */
  decimals?: number;
}

const asItIs = (value: number) => value;
const degrees: Units = { '°C': asItIs, '°F': (celsius) => celsius * 1.8 + 32 };

const amounts: readonly Amount[] = [
  { kind: 'weight', name: 'backend_weight', units: { kg: asItIs, lbs: (kg) => kg * 2.20462 }, decimals: 1 },
  { kind: 'height', name: 'Height', units: { cm: asItIs } },
  { kind: 'temperature', name: 'Body Temperature', units: degrees, decimals: 1 },
  { kind: 'temperature', name: 'Body Temperature (Fahrenheit)', units: degrees, decimals: 1 },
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
  const inUnit = amount.units ? amount.units[unitText(unit)] : asItIs;
  return inUnit && String(Number(inUnit(reading.value).toFixed(amount.decimals ?? 0)));
}
