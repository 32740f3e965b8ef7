import type { Id } from '../records/records';
import { vitals, type Vital } from '../catalogues/vitals';
import { addItems } from './itemChanges';
import { itemsOf, ownerOf } from '../planItems/itemViews';
import type { Tap } from './tap';

/** User ids below this one have the early built-in measurements. */
const firstUserWithoutEarlyVitals = 170_000;

/** True for the app's early users, who have two more built-in measurements than later ones. */
export const hasEarlyVitals = (userId: unknown): boolean =>
  Number(userId || firstUserWithoutEarlyVitals) < firstUserWithoutEarlyVitals;

/**
 * Finds the built-in measurements that the plan lacks. Archived ones count as missing. Two of them are only
 * for plans of early users (`hasEarlyVitals`).
 */
function findMissingVitals(tap: Tap, planId: Id): Vital[] {
  const known = itemsOf(tap, 'measurement', planId).filter(({ is_active }) => Number(is_active ?? 1) !== 0);
  const isEarlyOwner = hasEarlyVitals(ownerOf(tap, planId));
  return vitals.filter(
    ({ name, isEarly }) => !known.some((item) => item.name === name) && (isEarlyOwner || !isEarly),
  );
}

/** Adds the built-in measurements that a plan lacks, with the weight in the user's unit. */
export function addMissingVitals(tap: Tap, planId: Id, weightUnit: string): void {
  const missing = findMissingVitals(tap, planId);
  const items = missing.map(({ name, unit, icon_unicode, field }) => ({
    name,
    stack_id: planId,
    unit: field === 'weight' ? weightUnit : unit,
    icon_unicode,
    icon_type: 1,
    notes: '',
  }));
  addItems(tap, 'measurement', items, new Date());
}
