import { sameId } from '../basics/same';
import type { PlanOfSomebody } from '../records/records';

/** As the `dependent_id` of a plan: it is for somebody without an account, a person of its own. Two children are two people. */
export const withoutAccount = -1;

type Whose = Pick<PlanOfSomebody, 'dependent_id'>;

/** Whether a plan is kept for somebody whom the person looks after. */
export const isForSomebodyElse = ({ dependent_id }: Whose): boolean => Number(dependent_id ?? 0) !== 0;

/** … who has an account: they have a journal of their own, and say themselves who sees it. */
export const isForAccount = (plan: Whose): boolean =>
  isForSomebodyElse(plan) && !sameId(plan.dependent_id, withoutAccount);

/** Whom a plan is for: "" is oneself. Whoever has left the care team is still somebody else. */
function personOf(plan: PlanOfSomebody): string {
  if (!isForSomebodyElse(plan)) return '';
  return isForAccount(plan) ? String(plan.dependent_id) : `plan ${plan.id}`;
}

/**
 * Whom each plan is for, by its number. The list holds deleted plans, too: what comes late for one is still that person's. A
 * plan that nobody knows is one's own: those for somebody else are enough.
 */
export const personsOf =
  (plans: readonly PlanOfSomebody[] = []) =>
  (planId: unknown): string => {
    const plan = plans.find(({ id }) => sameId(id, planId));
    return plan ? personOf(plan) : '';
  };

/** "Are these two plans for the same person?" */
export const arePlansOfOnePerson = (plans?: readonly PlanOfSomebody[]) => {
  const whose = personsOf(plans);
  return (one: unknown, other: unknown): boolean => sameId(one, other) || whose(one) === whose(other);
};

/** Those for somebody else, as reminders bring them along. */
export const othersPlans = (plans: readonly PlanOfSomebody[] = []): PlanOfSomebody[] =>
  plans.filter(isForSomebodyElse).map(({ id, dependent_id }) => ({ id, dependent_id }));
