import { sameId } from '../basics/same';
import type { PlanOfSomebody } from '../records/records';

/** Whom a plan is for: "" is oneself. Whoever has left the care team is still somebody else. */
const personOf = ({ dependent_id }: Pick<PlanOfSomebody, 'dependent_id'>): string =>
  Number(dependent_id ?? 0) === 0 ? '' : String(dependent_id);

/** Whether a plan is kept for somebody whom the person looks after. */
export const isForSomebodyElse = (plan: Pick<PlanOfSomebody, 'dependent_id'>): boolean =>
  personOf(plan) !== '';

/**
 * Whom each plan is for, by its number. The list holds deleted plans, too: what comes late for one is still that person's. A
 * plan that nobody knows is one's own: those for somebody else are enough.
 */
export const personsOf =
  (plans: readonly PlanOfSomebody[] = []) =>
  (planId: unknown): string =>
    personOf(plans.find(({ id }) => sameId(id, planId)) ?? {});

/** "Are these two plans for the same person?" */
export const arePlansOfOnePerson = (plans?: readonly PlanOfSomebody[]) => {
  const whose = personsOf(plans);
  return (one: unknown, other: unknown): boolean => sameId(one, other) || whose(one) === whose(other);
};

/** Those for somebody else, as reminders bring them along. */
export const othersPlans = (plans: readonly PlanOfSomebody[] = []): PlanOfSomebody[] =>
  plans.filter(isForSomebodyElse).map(({ id, dependent_id }) => ({ id, dependent_id }));
