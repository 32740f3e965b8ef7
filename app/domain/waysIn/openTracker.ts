import { isDeleted } from '../plans/planList';
import type { Route } from '../catalogues/route';
import { sameId } from '../basics/same';
import { trackerOfKind, type TrackerKind } from '../catalogues/trackers';

export interface TrackerOpening {
  /** Without it, or when the person no longer has it: their default plan, else their first. */
  planId?: number | string | null;
  /** The reminder that the entry answers. */
  reminder?: { reminder_id: number; reminder_id_index?: number; time?: string };
  /** For an entry of another day: "YYYY-MM-DD HH:mm:ss". */
  time?: string;
  /** An item of the plan, to begin with. */
  itemId?: number | string;
  /** The entry waits for the person's next check-in. */
  pending?: boolean;
  /** The stool's form, 2 to 8, when it was chosen on the way. */
  form?: number;
}

interface TrackerPlans {
  plans: readonly { id: number; is_deleted?: unknown }[];
  defaultPlanId: number | string | null;
}

/** A tracker's own screen, outside a check-in. Nothing when the person has no plan to log for. */
export function trackerRoute(
  kind: TrackerKind,
  { planId, itemId, reminder, time, pending = false, form }: TrackerOpening,
  { plans, defaultPlanId }: TrackerPlans,
): Route | undefined {
  const own = plans.filter((plan) => !isDeleted(plan));
  const find = (id: unknown) => own.find((plan) => sameId(plan.id, id));
  const plan = find(planId) ?? find(defaultPlanId) ?? own[0];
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
