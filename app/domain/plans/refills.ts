import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '../basics/dates';
import { planPageKey } from '../records/storedRecords';
import type { CachedRecords } from '../records/cachedRecords';
import { runsOut } from '../planItems/itemFacts';
import { isDeleted } from './planList';
import type { PlanMedication } from '../records/records';

/** A medication that runs out, as its notification and the refill screen know it. */
export interface RefillItem extends PlanMedication {
  stack_name: string;
  /** Of the pill in its picture. */
  color: unknown;
}

/** What runs out in all plans, of the medications that are still taken that day and whose refill reminder is on. */
export function refillItems(records: Pick<CachedRecords, 'get'>, day = dayText()): RefillItem[] {
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return plans
    .filter((plan) => !isDeleted(plan))
    .flatMap(({ id, name }) => {
      const info = records.get(planPageKey(id));
      return (info?.trackers ?? [])
        .filter((item) => runsOut(item, day))
        .map((item) => ({ ...item, stack_id: id, stack_name: name, color: item.dose_color }));
    });
}
