import { apiEndpoints } from '@/config/apiEndpoints';
import { lookUp } from '../basics/lookUp';
import { sameId } from '../basics/same';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { Id, MeasurementValue } from '../records/records';
import { findListedMeasurement } from '@/i18n/lists/measurements';
import type { PrintedUnit } from '@/i18n/lists/printedUnits';
import { nameKey, hasSameMeaning } from './displayName';
import { decimalsOf, convertUnit, unitKey, type Measurement } from './unitConversion';
import { toStoredValue, limitsOf, numberOf, signOf } from './measurementValues';
import { findVital, vitalOf } from './vitals';

/** The units in which the user reads measurements. */
export interface PreferredUnits {
  /** "kg" or "lbs". */
  weight: string;
  /** The unit of logged weights that have none, if the user has changed `weight` since. */
  unlabelledWeight?: string | null;
  /** The units in the plan's measurements, by `nameKey`. */
  byName?: ReadonlyMap<string, string>;
}

/** Returns the units of all active measurements in these plans, by `nameKey`. The first plan wins. */
export function findPlanUnits(
  records: Pick<ReadonlyRecords, 'get'>,
  planIds: readonly Id[],
): ReadonlyMap<string, string> {
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const items = planIds
    .flatMap((planId) => stacks.find(({ id }) => sameId(id, planId))?.custom_fields ?? [])
    .filter(({ unit, is_active }) => unit && Number(is_active ?? 1));
  return new Map(items.reverse().map(({ name, unit }) => [nameKey(name), unit!]));
}

/**
 * Returns how many decimals to show at most. Numbers with up to two decimals were entered so; others
 * were converted or are averages.
 */
export const shownDecimals = (value: number, unit?: string): number =>
  Math.abs(value * 100 - Math.round(value * 100)) < 1e-6 ? 2 : decimalsOf(value, unit);

/** Returns the unit in which the user reads a measurement. Undefined if their plans don't have it. */
export const preferredUnit = (name: string, { byName, weight }: PreferredUnits): string | undefined =>
  byName?.get(nameKey(name)) ?? (findVital(name)?.field === 'weight' ? weight : undefined);

const { name: weightName } = vitalOf('weight');
/** Returns the unit in which the user reads weights. */
export const weightUnit = (units: PreferredUnits): string => preferredUnit(weightName, units)!;

/** Units that are always chosen from a list, never typed. */
const fixedChoices: Readonly<Record<string, readonly string[]>> = {
  [weightName]: ['kg', 'lbs'],
  'Body Temperature': ['Celcius', 'Fahrenheit'],
  'Basal Body Temperature': ['Celcius', 'Fahrenheit'],
  Height: ['cm', 'in'],
  'Waist Circumference': ['cm', 'in'],
  'Hip Circumference': ['cm', 'in'],
};

/**
 * Returns the units that users can choose for a measurement, and which of them is its current one. Undefined
 * if the unit has to be typed.
 */
export function findUnitChoice({
  name,
  unit,
}: Partial<Measurement>): { units: readonly string[]; chosen: string } | undefined {
  const [, fixed] =
    Object.entries(fixedChoices).find(([measurement]) => hasSameMeaning(measurement, name)) ?? [];
  const units = fixed ?? findListedMeasurement(nameKey(name))?.units?.map((printed) => printed.unit) ?? [];
  const chosen = units.find((choice) => unitKey(choice) === unitKey(unit));
  return chosen ? { units, chosen } : undefined;
}

/**
 * Countries whose laboratories use the same units as those of the first country, unless the list of
 * measurements says otherwise.
 */
const countriesLike: Readonly<Record<string, string>> = {
  GB: 'IE AU NZ CA DK NO SE FI IS NL CH CZ EE RU',
  RU: 'UA BY KZ CN SK HU HR SI RS LT BG',
  US: 'IT ES PT GR TR BR MX AR CO CL PE IN ID JP KR TW',
};

/** Returns the unit that the list of measurements has for the country, or else for a country like it. */
function findUnitOfCountry(country: string, units: readonly PrintedUnit[]): string | undefined {
  const includesCountry = (places: string) => places.split(' ').includes(country);
  const [similarCountry] = Object.entries(countriesLike).find(([, places]) => includesCountry(places)) ?? [];
  return (
    units.find(({ countries }) => includesCountry(countries))?.unit ??
    (similarCountry && findUnitOfCountry(similarCountry, units))
  );
}

/** How the user measures, according to their phone. */
export interface UnitHabits {
  weight: string;
  isCelsius: boolean;
  country?: string;
}

/**
 * Returns the unit that laboratories in the user's country print. Undefined for measurements that have only
 * one unit.
 */
function findPrintedUnit(
  name: string,
  { isCelsius, country = isCelsius ? '' : 'US' }: UnitHabits,
): string | undefined {
  const units = findListedMeasurement(nameKey(name))?.units;
  return units && ((country && findUnitOfCountry(country, units)) || units[0].unit);
}

/** The countries where people take their temperature in Fahrenheit, although the weather is in Celsius. */
const feverInFahrenheit = ['IN'];

/**
 * Returns the unit in which the user probably measures something from the catalogue: inches instead of
 * centimetres if they weigh themselves in pounds.
 */
export function usualUnit({ name, unit: listed }: Measurement, habits: UnitHabits): string {
  const unit = listed ?? '';
  const ofPounds = habits.weight === 'kg' ? undefined : lookUp({ cm: 'in', kg: habits.weight }, unit);
  const isCelsius = habits.isCelsius && !feverInFahrenheit.includes(habits.country ?? '');
  const ofDegrees = isCelsius ? undefined : lookUp({ Celcius: 'Fahrenheit' }, unit);
  return ofPounds ?? ofDegrees ?? findPrintedUnit(name, habits) ?? unit;
}

/**
 * Returns the unit in which a value was entered. A weight that was logged without a unit has the one
 * that the user read at that time.
 */
export const enteredUnit = (
  { name, unit }: Measurement,
  { weight, unlabelledWeight }: PreferredUnits,
): string => unit || (findVital(name)?.field === 'weight' ? unlabelledWeight || weight : '');

/**
 * Converts a measured number to the target unit, by default the one that the user reads. Keeps the number and
 * its unit if that isn't possible.
 */
export function convertNumber(
  number: number,
  measured: Measurement,
  units: PreferredUnits,
  targetUnit = preferredUnit(measured.name, units),
): { number: number; unit: string } {
  const unit = enteredUnit(measured, units);
  const converted =
    unit && targetUnit ? convertUnit(number, { name: measured.name, unit }, targetUnit) : undefined;
  return converted === undefined ? { number, unit } : { number: converted, unit: targetUnit! };
}

/**
 * Converts a measured value, as `convertNumber` does, and rounds it to the usual decimals. Keeps a sign as in
 * "<0.1".
 */
export function convertValue<Value extends Measurement & Pick<MeasurementValue, 'value'>>(
  measured: Value,
  units: PreferredUnits,
  to?: string | null,
): Value {
  const entered = numberOf(measured.value);
  if (entered === undefined) return measured;
  const { number, unit } = convertNumber(entered, measured, units, to ?? undefined);
  if (number === entered) return { ...measured, unit };
  const text = String(Number(number.toFixed(decimalsOf(number, unit))));
  return { ...measured, unit, value: toStoredValue(signOf(measured.value) + text) };
}

/**
 * True if a typed number is meant in the new unit when the user corrects the unit beside it. It is, unless
 * only the limits of the former unit allow the number: 37 °C become 98.6 °F.
 */
export function isNumberInNewUnit(
  newUnit: Measurement['unit'],
  { name, unit }: Measurement,
  typed: unknown,
): boolean {
  const isPossible = (inUnit: Measurement['unit']) => {
    const [from, below] = limitsOf({ name, unit: inUnit }) ?? [-Infinity, Infinity];
    return Number(typed) >= from && Number(typed) < below;
  };
  return isPossible(newUnit) || !isPossible(unit);
}

/**
 * Converts a logged weight to the user's unit. It is under the key of its unit, or under `weight` if it has
 * none.
 */
export function convertWeight(
  { weight, kg, lbs }: Readonly<Record<string, number | undefined>>,
  units: PreferredUnits,
): number | undefined {
  const [unit, number] =
    Object.entries({ '': weight, kg, lbs }).find(([, weight]) => weight !== undefined) ?? [];
  return number === undefined ? undefined : convertNumber(number, { name: weightName, unit }, units).number;
}
