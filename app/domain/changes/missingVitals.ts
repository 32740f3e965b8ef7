import type { Id } from '../records/records';
import { vitals, type Vital } from '../catalogues/vitals';
import { addItems } from './itemChanges';
import { itemsOf, ownerOf } from '../planItems/itemViews';
import type { Transaction } from './transaction';

/** User ids below this one have the early built-in measurements. */
const firstUserWithoutEarlyVitals = 170_000;

/** True for the app's early users, who have two more built-in measurements than later ones. */
export const hasEarlyVitals = (userId: unknown): boolean =>
  Number(userId || firstUserWithoutEarlyVitals) < firstUserWithoutEarlyVitals;

/**
 * Finds the built-in measurements that the plan lacks. Archived ones count as missing. Two of them are only
 * for plans of early users (`hasEarlyVitals`).
 */
function findMissingVitals(tx: Transaction, planId: Id): Vital[] {
  const known = itemsOf(tx, 'measurement', planId).filter(({ is_active }) => Number(is_active ?? 1) !== 0);
  const isEarlyOwner = hasEarlyVitals(ownerOf(tx, planId));
  return vitals.filter(
    ({ name, isEarly }) => !known.some((item) => item.name === name) && (isEarlyOwner || !isEarly),
  );
}

/** Adds the built-in measurements that a plan lacks, with the weight in the user's unit. */
export function addMissingVitals(tx: Transaction, planId: Id, weightUnit: string): void {
  const missing = findMissingVitals(tx, planId);
  const items = missing.map(({ name, unit, icon_unicode, field }) => ({
    name,
    stack_id: planId,
    unit: field === 'weight' ? weightUnit : unit,
    icon_unicode,
    icon_type: 1,
    notes: '',
  }));
  addItems(tx, 'measurement', items, new Date());
}
