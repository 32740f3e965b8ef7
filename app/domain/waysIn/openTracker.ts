import { isDeleted } from '../plans/planList';
import type { Route } from '../catalogues/route';
import { sameId } from '../basics/same';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';

export interface TrackerOptions {
  /** The plan to log for. If it is missing or deleted, the user's default plan or else the first is used. */
  planId?: number | string | null;
  /** The reminder that the entry answers. */
  reminder?: { reminder_id: number; reminder_id_index?: number; time?: string };
  /** The time, if the entry is for another day: "YYYY-MM-DD HH:mm:ss". */
  time?: string;
  /** The item of the plan that is selected. */
  itemId?: number | string;
  /** True if the entry is kept for the user's next check-in. */
  pending?: boolean;
  /** The form of a stool, 2 to 8, if it is already chosen. */
  form?: number;
}

interface TrackerPlans {
  plans: readonly { id: number; is_deleted?: unknown }[];
  defaultPlanId: number | string | null;
}

/**
 * Returns the screen of a tracker, outside a check-in. It logs for the given plan, the default plan or
 * else the first. With `pending`, the entry is kept for the next check-in. Returns undefined if the user
 * has no plan.
 */
export function trackerRoute(
  kind: TrackerKind,
  { planId, itemId, reminder, time, pending = false, form }: TrackerOptions,
  { plans, defaultPlanId }: TrackerPlans,
): Route | undefined {
  const currentPlans = plans.filter((plan) => !isDeleted(plan));
  const findPlan = (id: unknown) => currentPlans.find((plan) => sameId(plan.id, id));
  const plan = findPlan(planId) ?? findPlan(defaultPlanId) ?? currentPlans[0];
  return (
    plan && {
      name: trackerOfKind(kind).route,
      params: {
        plan_id: plan.id,
        address_plan: plan.id,
        pending,
        ...(time && { time }),
        ...reminder,
        ...(itemId && { item_id: itemId }),
        ...(form && { form }),
      },
    }
  );
}
