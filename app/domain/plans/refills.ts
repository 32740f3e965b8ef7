import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '../basics/dates';
import { planPageKey } from '../records/storedRecords';
import type { CachedRecords } from '../records/cachedRecords';
import { needsRefill } from '../planItems/itemFacts';
import { itemName } from '../planItems/itemWords';
import { isForSomebodyElse } from './persons';
import { isDeleted, planName } from './planList';
import type { PlanMedication } from '../records/records';

/** A medication that needs a refill, as its notification and the refill screen use it. */
export interface RefillItem extends PlanMedication {
  stack_name: string;
  /** The plan is for somebody else, so texts have its name. */
  isForSomebodyElse: boolean;
  /** The color of the pill in its picture. */
  color: unknown;
}

/** Returns the medications of all plans for which a refill reminder is due on `day` (`needsRefill`). */
export function findRefillItems(records: Pick<CachedRecords, 'get'>, day = dayText()): RefillItem[] {
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return plans
    .filter((plan) => !isDeleted(plan))
    .flatMap((plan) => {
      const { id, name } = plan;
      const info = records.get(planPageKey(id));
      const ofPlan = { stack_id: id, stack_name: name, isForSomebodyElse: isForSomebodyElse(plan) };
      return (info?.trackers ?? [])
        .filter((item) => needsRefill(item, day))
        .map((item) => ({ ...item, ...ofPlan, color: item.dose_color }));
    });
}

/** Returns the name of the plan if it is for somebody else: "Mum". Empty for the user's own medication. */
export const refillPlanName = (item: RefillItem): string =>
  item.isForSomebodyElse ? planName({ name: item.stack_name }) : '';

/**
 * Returns the medication's name, with the plan's if it is for somebody else: "Ramipril (Mum)". The user may
 * take the same medication.
 */
export const refillItemName = (item: RefillItem): string =>
  item.isForSomebodyElse ? `${itemName(item)} (${refillPlanName(item)})` : itemName(item);
