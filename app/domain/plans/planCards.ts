import { dayIn } from '../dates';
import type { CarePlan, CarePlanSummary, Id } from '../records';
import { isDeleted, planName } from './planList';

/** A care plan as the list of plans shows it. */
export interface PlanCard {
  id: Id;
  name: string;
  /** The purpose's code, 0 for none. */
  purpose: number;
  /** "YYYY-MM-DD" */
  since?: string;
  items: number;
}

function countItems(plan: CarePlan | undefined): number {
  if (!plan) return 0;
  const { trackers, activities, therapies, nutritions, fluids } = plan;
  const symptoms = plan.user_symptoms?.filter(({ archive }) => Number(archive ?? 0) === 0);
  const measurements = plan.custom_fields?.filter(({ is_active }) => Number(is_active ?? 1) !== 0);
  const lists = [trackers, activities, therapies, nutritions, fluids, symptoms, measurements];
  return lists.reduce((sum, list) => sum + (list?.length ?? 0), 0);
}

/** The plans that are not deleted, newest first. What they hold stands in `contents`. */
export function planCards(plans: readonly CarePlanSummary[], contents: readonly CarePlan[] = []): PlanCard[] {
  const contentOf = new Map(contents.map((plan) => [String(plan.id), plan]));
  return plans
    .filter((plan) => !isDeleted(plan))
    .map((plan) => ({
      id: plan.id,
      name: planName(plan),
      purpose: Number(plan.type ?? 0),
      since: dayIn(plan.time),
      items: countItems(contentOf.get(String(plan.id))),
    }))
    .sort((one, other) => other.id - one.id);
}
