import { isCountedUnit, isMeasuredInWords, isYesNoUnit, nameWithoutUnit } from '@/i18n/lists/measurements';
import { appendPercent, type NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';
import { amountText, shownAmount, unitText as doseUnitText } from '../basics/doses';
import { lookUp } from '../basics/lookUp';
import type { PressureValue } from '../records/records';
import { nameKey } from './displayName';
import { decimalsOf, convertUnit, unitKey, unitSign, type Measurement } from './unitConversion';
import { findVital, type Measure } from './vitals';

/** How the value of a measurement is entered: also by yes or no, or in words, such as "dark yellow". */
export type ValueKind = Measure | 'yesNo' | 'words';

/** The units of ratings from 0 to 10. */
const ratings = ['/10', 'scale'];

/** Returns how the value of a measurement is entered. */
export function valueKind({ name, unit }: Measurement): ValueKind {
  const vital = findVital(name);
  if (vital) return vital.measure;
  if (ratings.includes(unit ?? '')) return 'scale';
  if (isYesNoUnit(unit)) return 'yesNo';
  return !unit && isMeasuredInWords(name) ? 'words' : 'number';
}

/** True if the measurement can have a goal, which must be a number. */
export const canHaveGoal = (of: Measurement): boolean => !['yesNo', 'words'].includes(valueKind(of));

/** The name of this unit in doses, which have texts for "1 unit" and "2 units". */
const countUnit = 'Unit(s)';
/** Returns a unit in the user's language: "кг" in Russian. */
export function unitText(unit: string | null | undefined): string {
  if (isYesNoUnit(unit)) return '';
  return isCountedUnit(unit) ? doseUnitText(countUnit) : displayUnit(unitSign(unit));
}

/** The possible weights. They detect a missing decimal point: 725 kg for 72.5, 1013 lbs for 101.3. */
const weightLimits: Readonly<Record<string, NumberLimits>> = { kg: [1, 450], lbs: [2, 1000] };
const pressureLimits: NumberLimits = [20, 300];
/** Heart rates are per minute, whatever their unit is called. */
const heartRateNames = ['heart rate', 'resting heart rate'];
const temperatureLimits = ['°C', 25, 46] as const;

/**
 * The possible values: from a number to below another one, in a unit, by English names in lower case. Other
 * units are converted, which detects a wrong one: a hemoglobin of 142 is in g/l, never in g/dl.
 */
const limits: Readonly<Record<string, readonly [unit: string, from: number, below: number]>> = {
  'basal body temperature': temperatureLimits,
  'body temperature': temperatureLimits,
  'body temperature (fahrenheit)': temperatureLimits,
  'body fat': ['%', 1, 85],
  'grip strength': ['kg', 0, 150],
  height: ['cm', 20, 260],
  'hip circumference': ['cm', 20, 350],
  'muscle mass': ['kg', 0.5, 150],
  'oxygen saturation': ['%', 30, 101],
  'peak expiratory flow rate (pefr)': ['l/min', 30, 1000],
  'respiratory rate': ['RPM', 2, 120],
  'waist circumference': ['cm', 20, 350],
  // Blood tests
  albumin: ['g/dl', 0.5, 8],
  'alt (liver enzyme)': ['U/l', 1, 100_000],
  'ast (liver enzyme)': ['U/l', 1, 100_000],
  bilirubin: ['mg/dl', 0.05, 60],
  'blood glucose': ['mg/dl', 20, 900],
  'c-reactive protein (crp)': ['mg/l', 0, 1000],
  calcium: ['mmol/l', 1, 5],
  chloride: ['mmol/l', 50, 180],
  creatinine: ['mg/dl', 0.1, 40],
  'd-dimer': ['mg/l', 0.01, 200],
  'estimated gfr (kidney function)': ['ml/min', 0, 400],
  'free t4': ['ng/dl', 0.1, 12],
  hba1c: ['%', 3.4, 25.1],
  'hdl cholesterol': ['mg/dl', 3, 300],
  hematocrit: ['%', 5, 85],
  hemoglobin: ['g/dl', 2, 30],
  'inr (blood clotting)': ['INR value', 0.5, 20],
  'ldl cholesterol': ['mg/dl', 8, 1000],
  magnesium: ['mmol/l', 0.1, 6],
  mch: ['pg', 8, 60],
  mchc: ['g/dl', 15, 50],
  mcv: ['fL', 40, 180],
  'non-hdl cholesterol': ['mg/dl', 15, 1500],
  platelets: ['cells/µl', 1000, 5_000_000],
  'potassium levels': ['mmol/l', 1, 12],
  'red blood cells': ['×10¹²/l', 0.5, 12],
  sodium: ['mmol/l', 80, 220],
  'total cholesterol': ['mg/dl', 20, 2000],
  'total protein': ['g/dl', 2, 16],
  triglycerides: ['mg/dl', 15, 12_000],
  urea: ['mg/dl', 3, 800],
  'tsh (thyroid)': ['mu/l', 0, 1000],
  'uric acid': ['mg/dl', 0.2, 50],
  'vitamin b12': ['ng/l', 20, 50_000],
  'vitamin d': ['µg/l', 1, 500],
  'white blood cells': ['cells/µl', 10, 1_000_000],
};

/**
 * Returns the possible values of a measurement, from the first number to below the second. Undefined if any
 * value is possible.
 */
export function limitsOf({ name, unit }: Measurement): NumberLimits | undefined {
  const measure = findVital(name)?.measure;
  if (measure === 'pressure') return pressureLimits;
  if (measure === 'number') return lookUp(weightLimits, unitKey(unit)) ?? [0, 100_000];
  const key = nameWithoutUnit(nameKey(name));
  if (heartRateNames.includes(key)) return [15, 351];
  const [listed = '', ...numbers] = lookUp(limits, key) ?? [];
  const [from, below] = numbers.map((number) => {
    const converted = convertUnit(number, { name, unit: listed }, unit ?? '');
    return converted === undefined || converted === number
      ? converted
      : Number(converted.toFixed(decimalsOf(converted, unit)));
  });
  return from === undefined || below === undefined ? undefined : [from, below];
}

const isPressure = (value: unknown): value is PressureValue =>
  typeof value === 'object' && value !== null && 'top' in value;

/** Returns the value if it is a blood pressure, or else an empty one. */
export const pressureOf = (value: unknown): PressureValue =>
  isPressure(value) ? value : { top: '', bottom: '' };

/** Returns the error text for a blood pressure; undefined if it is valid or empty. */
export function pressureProblem({ top, bottom }: PressureValue): string | undefined {
  const [upper, lower] = [top, bottom].map(Number);
  if (!upper && !lower) return undefined;
  if (!upper || !lower) return translations.measured_half;
  return lower < upper ? undefined : translations.vitals_sistolic_message;
}

/** A 0 in a log may mean that nothing was measured. This value stands for a measured 0. */
const storedZero = '0.001';

const isEmpty = (value: unknown): boolean => String(value ?? '').trim() === '';
const isZero = (value: unknown): boolean => !isEmpty(value) && Number(String(value).replace(',', '.')) === 0;

/** Returns an entered value as logs store it: a 0 becomes `storedZero`. */
export const toStoredValue = <Value>(value: Value): Value | string => (isZero(value) ? storedZero : value);

/** Returns the entered value for one in a log. */
export const fromStoredValue = <Value>(stored: Value): Value | string =>
  Number(stored) === Number(storedZero) ? '0' : stored;

/** True if the value in a log was measured: neither empty nor a bare 0, and no incomplete blood pressure. */
export function isLoggedValue(value: unknown): boolean {
  if (isPressure(value)) return Boolean(Number(value.top) && Number(value.bottom)) && !pressureProblem(value);
  return !isEmpty(value) && !isZero(value);
}

/** Returns the "<" of "<0.1", as laboratories write values below their limit; otherwise an empty text. */
export const signOf = (value: unknown): string => /^[<>]/.exec(String(value))?.[0] ?? '';
const removeSign = (text: string): string => text.slice(signOf(text).length);

/**
 * Returns a logged value as a number: 1 for yes, 0 for no, 0.1 for "<0.1". Returns undefined for texts,
 * blood pressures, and a bare 0, which means that nothing was measured: a measured 0 is stored as
 * `storedZero`.
 */
export function numberOf(value: unknown): number | undefined {
  if (value === 'Yes' || value === 'No') return value === 'Yes' ? 1 : 0;
  if (isPressure(value) || !isLoggedValue(value)) return undefined;
  const number = Number(removeSign(String(fromStoredValue(value))).replace(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}

/** The text keys of answers, which are logged in English. */
const answerKeys: Record<string, 'yes' | 'no'> = { Yes: 'yes', No: 'no' };

/** Returns a value for the user, without its unit: "72,5", "120/80", "Ja". */
export function plainValueText(value: unknown): string {
  if (isPressure(value)) return `${shownAmount(value.top)}/${shownAmount(value.bottom)}`;
  const text = String(fromStoredValue(value) ?? '');
  const answer = lookUp(answerKeys, text);
  if (answer) return translations[answer];
  const number = removeSign(text);
  return number.trim() && Number.isFinite(Number(number)) ? signOf(text) + shownAmount(number) : text;
}

/** Returns a value with its unit: "72,5 kg", "120/80 mmHg", "4/10", "1 unit". */
export function valueText(value: unknown, unit: string | null | undefined): string {
  if (isCountedUnit(unit)) return amountText(String(value), countUnit);
  const sign = unitText(unit);
  if (sign === '%') return appendPercent(plainValueText(value));
  return `${plainValueText(value)}${sign.startsWith('/') ? '' : ' '}${sign}`.trim();
}
