import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import { valueIn } from '../catalogues/measuredUnits';
import { vitalNamed } from '../catalogues/vitals';
import { itemsOf } from '../planItems/itemViews';
import type { Id } from '../records/records';
import { editItem } from './itemChanges';
import type { Tap } from './tap';

/**
 * The weight of every plan, or of one, is asked for in another unit, and its goal is told in it. `unnamed`: that of a weight
 * without one.
 */
export function weightsFollow(tap: Tap, unit: string, unnamed: string, planId?: Id): void {
  const { stacks = [] } = tap.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  for (const plan of stacks) {
    if (planId !== undefined && !sameId(plan.id, planId)) continue;
    const weights = itemsOf(tap, 'measurement', plan.id).filter(
      (item) => vitalNamed(item.name)?.field === 'weight' && item.unit !== unit,
    );
    for (const { id, name, unit: former, goal_value: goal } of weights) {
      const measured = { name, unit: former, value: goal || '' };
      const { value } = valueIn(measured, { weight: unit, unnamed }, unit);
      editItem(tap, 'measurement', { id, unit, ...(goal && { goal_value: Number(value) }) });
    }
  }
}
