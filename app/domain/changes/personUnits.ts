import { apiEndpoints } from '@/config/apiEndpoints';
import { measurementList } from '@/i18n/lists/measurements';
import { sameId } from '../basics/same';
import { hasSameMeaning } from '../catalogues/displayName';
import { convertUnit } from '../catalogues/unitConversion';
import { usualUnit, convertValue, type UnitHabits } from '../catalogues/measurementUnits';
import { findVital } from '../catalogues/vitals';
import { itemsOf } from '../planItems/itemViews';
import type { CustomField, Id } from '../records/records';
import { editItem } from './itemChanges';
import type { Transaction } from './transaction';

/** Changes the unit of a measurement and converts its goal. `unlabelledWeight` is the unit of weights without one. */
function changeUnit(
  tx: Transaction,
  { id, name, unit: former, goal_value: goal }: CustomField,
  unit: string,
  unlabelledWeight: string,
) {
  const { value } = convertValue(
    { name, unit: former, value: goal || '' },
    { weight: unit, unlabelledWeight },
    unit,
  );
  editItem(tx, 'measurement', { id, unit, ...(goal && { goal_value: Number(value) }) });
}

/**
 * Changes the unit in which a plan measures the weight, and converts its goal. Logged weights stay as they
 * are. Without `planId`, changes all plans. `unlabelledWeight` is the unit of goals that name none.
 */
export function convertWeights(tx: Transaction, unit: string, unlabelledWeight: string, planId?: Id): void {
  const { stacks = [] } = tx.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  for (const plan of stacks) {
    if (planId !== undefined && !sameId(plan.id, planId)) continue;
    const weights = itemsOf(tx, 'measurement', plan.id).filter(
      (item) => findVital(item.name)?.field === 'weight' && item.unit !== unit,
    );
    for (const item of weights) changeUnit(tx, item, unit, unlabelledWeight);
  }
}

/**
 * Lengths, weights and temperatures are converted; other units that differ by region, such as mg/dL,
 * stay.
 */
const convertedUnits = ['cm', 'kg', 'Celcius'];

/**
 * Returns the unit of length, weight or temperature that a measurement from the app's list has in the
 * user's region. Returns undefined for other names and other units.
 */
function findUsualUnit(name: string, units: UnitHabits): string | undefined {
  const unit = measurementList('en').find((measurement) => hasSameMeaning(measurement.name, name))?.unit;
  return unit && convertedUnits.includes(unit) ? usualUnit({ name, unit }, units) : undefined;
}

/**
 * Changes the units of lengths, weights and temperatures to the user's, with their goals, in a plan that
 * somebody else wrote. Leaves out names that aren't in the app's list: their unit may be intended.
 */
export function convertMeasurements(tx: Transaction, planId: Id, units: UnitHabits): void {
  for (const item of itemsOf(tx, 'measurement', planId)) {
    const { name, unit } = item;
    const usual = findUsualUnit(name, units);
    if (!unit || !usual || usual === unit || convertUnit(0, { name, unit }, usual) === undefined) continue;
    changeUnit(tx, item, usual, units.weight);
  }
}
