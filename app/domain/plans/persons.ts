import { sameId } from '../basics/same';
import type { PlanOfSomebody } from '../records/records';

/**
 * The `dependent_id` of a plan for somebody without an account. Each of these plans has a person of its own:
 * two children are two persons.
 */
export const noAccountId = -1;

type PlanPerson = Pick<PlanOfSomebody, 'dependent_id'>;

/** True if the plan is for somebody else than the user. */
export const isForSomebodyElse = ({ dependent_id }: PlanPerson): boolean => Number(dependent_id ?? 0) !== 0;

/**
 * True if the plan is for somebody else who has an account: they have their own journal, and decide who sees
 * it.
 */
export const isForOtherAccount = (plan: PlanPerson): boolean =>
  isForSomebodyElse(plan) && !sameId(plan.dependent_id, noAccountId);

/**
 * Returns a key for the person of a plan: empty for the user, and the id of an account, even if it isn't
 * in the care team any more. Without an account, each plan has its own key: two plans for one baby count
 * as two persons.
 */
function personKeyOf(plan: PlanOfSomebody): string {
  if (!isForSomebodyElse(plan)) return '';
  return isForOtherAccount(plan) ? String(plan.dependent_id) : `plan ${plan.id}`;
}

/**
 * Returns a function that gives the key of a plan's person; empty for the user. The plans must include
 * deleted ones, as entries may still arrive for them. Unknown plans count as the user's own, so a list of the
 * plans for others is enough.
 */
export const createPersonLookup =
  (plans: readonly PlanOfSomebody[] = []) =>
  (planId: unknown): string => {
    const plan = plans.find(({ id }) => sameId(id, planId));
    return plan ? personKeyOf(plan) : '';
  };

/** Returns a function that takes the ids of two plans, and is true if they are for the same person. */
export const createSamePersonCheck = (plans?: readonly PlanOfSomebody[]) => {
  const personOfPlan = createPersonLookup(plans);
  return (planId: unknown, otherPlanId: unknown): boolean =>
    sameId(planId, otherPlanId) || personOfPlan(planId) === personOfPlan(otherPlanId);
};

/** Returns the plans for other persons, with the fields that reminders need. */
export const findPlansForOthers = (plans: readonly PlanOfSomebody[] = []): PlanOfSomebody[] =>
  plans.filter(isForSomebodyElse).map(({ id, dependent_id }) => ({ id, dependent_id }));
