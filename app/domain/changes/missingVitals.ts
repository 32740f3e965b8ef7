import type { Id } from '../records/records';
import { vitals, type Vital } from '../catalogues/vitals';
import { addItems } from './itemChanges';
import { itemsOf, ownerOf } from '../planItems/itemViews';
import type { Tap } from './tap';

/** The first number of people who never had the early ones. */
const firstWithoutEarly = 170_000;

/** Who has two measurements more than everybody since. */
export const isEarlyPerson = (userId: unknown): boolean =>
  Number(userId || firstWithoutEarly) < firstWithoutEarly;

/** Those that the plan lacks. An archived one counts as missing. */
function missingIn(tap: Tap, planId: Id): Vital[] {
  const known = itemsOf(tap, 'measurement', planId).filter(({ is_active }) => Number(is_active ?? 1) !== 0);
  const isEarlyOwner = isEarlyPerson(ownerOf(tap, planId));
  return vitals.filter(
    ({ name, isEarly }) => !known.some((item) => item.name === name) && (isEarlyOwner || !isEarly),
  );
}

/** Gives a plan the built-in measurements that it lacks. The weight comes in the person's own unit. */
export function addMissingVitals(tap: Tap, planId: Id, weightUnit: string): void {
  const missing = missingIn(tap, planId);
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
