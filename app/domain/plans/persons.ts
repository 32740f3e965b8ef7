import { sameId } from '../basics/same';
import type { CarePlanSummary } from '../records/records';

type PlanOfSomebody = Pick<CarePlanSummary, 'id' | 'dependent_id'>;

/** Whom a plan is for: "" is oneself. Whoever has left the care team is still somebody else. */
const personOf = ({ dependent_id }: Pick<CarePlanSummary, 'dependent_id'>): string =>
  Number(dependent_id ?? 0) === 0 ? '' : String(dependent_id);

/** Whether a plan is kept for somebody whom the person looks after. */
export const isForSomebodyElse = (plan: Pick<CarePlanSummary, 'dependent_id'>): boolean =>
  personOf(plan) !== '';

/**
 * "Are these two plans for the same person?" The list holds deleted plans, too: what comes late for one is still that
 * person's. A plan that nobody knows is one's own.
 */
export const arePlansOfOnePerson =
  (plans: readonly PlanOfSomebody[]) =>
  (one: unknown, other: unknown): boolean => {
    const whose = (id: unknown) => personOf(plans.find((plan) => sameId(plan.id, id)) ?? {});
    return sameId(one, other) || whose(one) === whose(other);
  };
