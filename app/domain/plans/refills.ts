import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '../basics/dates';
import { planPageKey } from '../records/storedRecords';
import type { CachedRecords } from '../records/cachedRecords';
import { runsOut } from '../planItems/itemFacts';
import { itemName } from '../planItems/itemWords';
import { isForSomebodyElse } from './persons';
import { isDeleted, planName } from './planList';
import type { PlanMedication } from '../records/records';

/** A medication that runs out, as its notification and the refill screen know it. */
export interface RefillItem extends PlanMedication {
  stack_name: string;
  /** Whose box it is, the plan's name says. */
  isForSomebodyElse: boolean;
  /** Of the pill in its picture. */
  color: unknown;
}

/** What runs out in all plans, of the medications that are still taken that day and whose refill reminder is on. */
export function refillItems(records: Pick<CachedRecords, 'get'>, day = dayText()): RefillItem[] {
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return plans
    .filter((plan) => !isDeleted(plan))
    .flatMap((plan) => {
      const { id, name } = plan;
      const info = records.get(planPageKey(id));
      const ofPlan = { stack_id: id, stack_name: name, isForSomebodyElse: isForSomebodyElse(plan) };
      return (info?.trackers ?? [])
        .filter((item) => runsOut(item, day))
        .map((item) => ({ ...item, ...ofPlan, color: item.dose_color }));
    });
}

/** "Mum": the plan of what somebody else takes; nothing for one's own. */
export const refillPlan = (item: RefillItem): string =>
  item.isForSomebodyElse ? planName({ name: item.stack_name }) : '';

/** "Ramipril (Mum)": whoever looks after somebody may take the same, of another strength. */
export const refillName = (item: RefillItem): string =>
  item.isForSomebodyElse ? `${itemName(item)} (${refillPlan(item)})` : itemName(item);
