import { isInUnits, isSaidInWords, isYesOrNo, measuredAs } from '@/i18n/lists/measurements';
import { inPercent, type NumberLimits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { ownUnit } from '@/i18n/units';
import { amountText, shownAmount, unitText as doseUnitText } from '../basics/doses';
import { own } from '../basics/own';
import type { PressureValue } from '../records/records';
import { nameKey } from './displayName';
import { decimalsOf, inUnit, unitKey, unitSign, type Measured } from './measuredScales';
import { vitalNamed, type Measure } from './vitals';

/** How a measurement's value is given. Some are answered with yes or no, a few say it in words: "dark yellow". */
export type ValueKind = Measure | 'yesNo' | 'words';

/** The units of what is rated from 0 to 10, as well-being is. */
const ratings = ['/10', 'scale'];

export function valueKind({ name, unit }: Measured): ValueKind {
  const vital = vitalNamed(name);
  if (vital) return vital.measure;
  if (ratings.includes(unit ?? '')) return 'scale';
  if (isYesOrNo(unit)) return 'yesNo';
  return !unit && isSaidInWords(name) ? 'words' : 'number';
}

/** Only a number can be reached. */
export const canHaveGoal = (of: Measured): boolean => !['yesNo', 'words'].includes(valueKind(of));

/** What doses call them: "1 unit", "2 units". */
const units = 'Unit(s)';
/** A unit for the person: "кг" in Russian. */
export function unitText(unit: string | null | undefined): string {
  if (isYesOrNo(unit)) return '';
  return isInUnits(unit) ? doseUnitText(units) : ownUnit(unitSign(unit));
}

/** What nobody has is a slip of the finger: 725 kg for 72.5, and 1013 lbs for 101.3. */
const weights: Readonly<Record<string, NumberLimits>> = { kg: [1, 450], lbs: [2, 1000] };
const pressures: NumberLimits = [20, 300];
/** It is counted by the minute, whatever people and watches call that. */
const heartRates = ['heart rate', 'resting heart rate'];
const temperature = ['°C', 25, 46] as const;

/**
 * From which number to below which one it is, in a unit, by English names in small letters. In the other units of a letter
 * the same holds: a hemoglobin of 142 is in g/l, never in g/dl.
 */
const limits: Readonly<Record<string, readonly [unit: string, from: number, below: number]>> = {
  'basal body temperature': temperature,
  'body temperature': temperature,
  'body temperature (fahrenheit)': temperature,
  'body fat': ['%', 1, 85],
  'grip strength': ['kg', 0, 150],
  height: ['cm', 20, 260],
  'hip circumference': ['cm', 20, 350],
  'muscle mass': ['kg', 0.5, 150],
  'oxygen saturation': ['%', 30, 101],
  'peak expiratory flow rate (pefr)': ['l/min', 30, 1000],
  'respiratory rate': ['RPM', 2, 120],
  'waist circumference': ['cm', 20, 350],
  // Of blood.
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

/** Between which numbers a value has to be; nothing where it may be any. */
export function limitsOf({ name, unit }: Measured): NumberLimits | undefined {
  const measure = vitalNamed(name)?.measure;
  if (measure === 'pressure') return pressures;
  if (measure === 'number') return own(weights, unitKey(unit)) ?? [0, 100_000];
  const key = measuredAs(nameKey(name));
  if (heartRates.includes(key)) return [15, 351];
  const [listed = '', ...numbers] = own(limits, key) ?? [];
  const [from, below] = numbers.map((number) => {
    const told = inUnit(number, { name, unit: listed }, unit ?? '');
    return told === undefined || told === number ? told : Number(told.toFixed(decimalsOf(told, unit)));
  });
  return from === undefined || below === undefined ? undefined : [from, below];
}

const isPressure = (value: unknown): value is PressureValue =>
  typeof value === 'object' && value !== null && 'top' in value;

export const pressureOf = (value: unknown): PressureValue =>
  isPressure(value) ? value : { top: '', bottom: '' };

/** What is wrong with a blood pressure, in words; nothing of a right one, or of none. */
export function pressureProblem({ top, bottom }: PressureValue): string | undefined {
  const [upper, lower] = [top, bottom].map(Number);
  if (!upper && !lower) return undefined;
  if (!upper || !lower) return translations.measured_half;
  return lower < upper ? undefined : translations.vitals_sistolic_message;
}

/** Alone, a 0 in a log may say that nothing was measured. One that somebody gave is kept as this. */
const keptZero = '0.001';

const isEmpty = (value: unknown): boolean => String(value ?? '').trim() === '';
const isZero = (value: unknown): boolean => !isEmpty(value) && Number(String(value).replace(',', '.')) === 0;

/** A value that somebody gave, as logs keep it. */
export const keptValue = <Value>(given: Value): Value | string => (isZero(given) ? keptZero : given);

/** The value of a log as it was given. */
export const givenValue = <Value>(kept: Value): Value | string =>
  Number(kept) === Number(keptZero) ? '0' : kept;

/** Whether the value of a log says something: neither empty nor a bare 0. "Yes" and -2 do, half a blood pressure doesn't. */
export function isValue(value: unknown): boolean {
  if (isPressure(value)) return Boolean(Number(value.top) && Number(value.bottom)) && !pressureProblem(value);
  return !isEmpty(value) && !isZero(value);
}

/** "<" of "<0.1": a laboratory can't tell it more exactly. */
export const signOf = (value: unknown): string => /^[<>]/.exec(String(value))?.[0] ?? '';
const withoutSign = (text: string): string => text.slice(signOf(text).length);

/** A value that can be counted: yes is 1, and no is 0. "<0.1" counts as the number that it names. */
export function numberOf(value: unknown): number | undefined {
  if (value === 'Yes' || value === 'No') return value === 'Yes' ? 1 : 0;
  if (isPressure(value) || !isValue(value)) return undefined;
  const number = Number(withoutSign(String(givenValue(value))).replace(',', '.'));
  return Number.isFinite(number) ? number : undefined;
}

/** Logged in English, so that it can be counted. */
const answers: Record<string, 'yes' | 'no'> = { Yes: 'yes', No: 'no' };

/** A value without its unit: "72,5", "120/80", "Ja". */
export function plainValueText(value: unknown): string {
  if (isPressure(value)) return `${shownAmount(value.top)}/${shownAmount(value.bottom)}`;
  const text = String(givenValue(value) ?? '');
  const answer = own(answers, text);
  if (answer) return translations[answer];
  const number = withoutSign(text);
  return number.trim() && Number.isFinite(Number(number)) ? signOf(text) + shownAmount(number) : text;
}

/** "72,5 kg", "120/80 mmHg", "4/10", "1 unit" */
export function valueText(value: unknown, unit: string | null | undefined): string {
  if (isInUnits(unit)) return amountText(String(value), units);
  const sign = unitText(unit);
  if (sign === '%') return inPercent(plainValueText(value));
  return `${plainValueText(value)}${sign.startsWith('/') ? '' : ' '}${sign}`.trim();
}
