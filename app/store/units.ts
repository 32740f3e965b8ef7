import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import { currentCategoryTitles, currentFactorNames } from '@/domain/catalogues/factors/catalogue';
import { nameKey } from '@/domain/catalogues/displayName';
import type { Measurement } from '@/domain/catalogues/unitConversion';
import { findPlanUnits, usualUnit, convertValue } from '@/domain/catalogues/measurementUnits';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import { withWaterInUserUnit } from '@/domain/planItems/itemFacts';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import type { Id } from '@/domain/records/records';
import { planItems } from '@/services/planItems';
import GlobalStore from './GlobalStore';
import { records } from './records';

/**
 * Returns the units in which the user reads logs. Where the plans differ in a measurement's unit, the first
 * one wins.
 */
export const unitsOf = (planIds: readonly Id[] = []): HistoryUnits => ({
  isCelsius: GlobalStore.readsCelsius(),
  weight: GlobalStore.mesurementUnit,
  unlabelledWeight: GlobalStore.unnamedWeightUnit,
  byName: findPlanUnits(records, planIds),
  factorNames: currentFactorNames(records.get(apiEndpoints.GET_FACTOR_ENDPOINT)),
  categoryNames: currentCategoryTitles(records.get(apiEndpoints.GET_CATEGORY_ENDPOINT)),
});

/**
 * Returns a function that gives the unit of a listed measurement: the one in the user's plans, or else the
 * usual one in their country.
 */
export function ownUnit(): (listed: Measurement) => string {
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const units = unitsOf(stacks.map(({ id }) => id));
  const habits = { ...units, country: GlobalStore.country?.country };
  return (listed) => units.byName?.get(nameKey(listed.name)) ?? usualUnit(listed, habits);
}

/** Changes the unit of a measurement in its plan, and converts its goal. Logged values keep their unit. */
export function changeMeasurementUnit(unit: string, item: ItemRow): Promise<ItemRow> {
  const { id, unit: former, goal_value: goal } = item;
  const goalValue = Number(
    convertValue({ name: recordName(item), unit: former, value: goal || '' }, unitsOf(), unit).value,
  );
  return planItems.edit('measurement', { id, unit, ...(goalValue && { goal_value: goalValue }) });
}

/**
 * Changes the unit of the measurement for which a reminder asks, in its plan. Does nothing if the measurement
 * was deleted.
 */
export async function changeReminderUnit(
  unit: string,
  { stack_id: planId, id }: PlanOccurrence,
): Promise<void> {
  const item = listedItems(records, 'measurement', planId ?? undefined).find((listed) =>
    sameId(listed.id, id),
  );
  if (item) await changeMeasurementUnit(unit, item);
}

/** Returns an item or a reminder of water with its amount in the user's unit, and all others as they are. */
export const withWaterUnit = <Item extends object>(item: Item): Item =>
  withWaterInUserUnit(item, { weight: GlobalStore.mesurementUnit });
