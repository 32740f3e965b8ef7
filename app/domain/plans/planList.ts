import { displayName } from '../catalogues/displayName';
import type { CarePlan, CarePlanSummary, CustomField, Id, UserSymptom } from '../records/records';
import { sameId, sameName } from '../basics/same';

/** A care plan as the plan picker and the plan list show it. */
export interface PlanListEntry {
  key: Id;
  name: string;
  desc?: string;
  views?: number;
  startDate?: string;
  /** 0 to 14 */
  purpose_id?: number;
  plan_views?: number;
  parent_stack_id?: Id;
  lessons?: boolean;
  plan_created_time?: string;
}

export const isDeleted = (plan: { is_deleted?: unknown }): boolean => Number(plan.is_deleted ?? 0) !== 0;

/** Returns entries for all plans that aren't deleted. */
export function createPlanEntries(plans: readonly CarePlanSummary[]): PlanListEntry[] {
  return plans
    .filter((plan) => !isDeleted(plan))
    .map((plan) => ({
      key: plan.id,
      name: String(plan.name),
      desc: plan.desc,
      views: plan.count,
      startDate: plan.time,
      purpose_id: plan.type,
      plan_views: plan.count,
      parent_stack_id: plan.parent_stack_id,
      lessons: plan.lessons,
      plan_created_time: plan.time,
    }));
}

/** Returns the plan's name as users read it. The service may send it with line breaks. */
export const planName = ({ name }: { name: string }): string =>
  displayName(name)
    .replace(/\s*[\r\n]+\s*/g, ' ')
    .trim();

/** Returns a name that no other plan has: “Fever 2” if there is a “Fever”. */
export function findUnusedName(name: string, plans: readonly { name: string }[]): string {
  const isUsed = (free: string) => plans.some((plan) => sameName(planName(plan), free));
  let free = name;
  for (let count = 2; isUsed(free); count++) free = `${name} ${count}`;
  return free;
}

/** Returns the wanted plan if it still exists, or else the first one; undefined if there is no plan. */
export const findPlanOrFirst = (
  entries: readonly PlanListEntry[],
  wanted: unknown,
): PlanListEntry | undefined => entries.find((entry) => sameId(entry.key, wanted)) ?? entries[0];

/** The plans that the users of this phone have chosen for something. `Field` has the plan's id. */
export type PlanChoices<Field extends string> = ({ user_id: Id } & Record<Field, Id>)[];

/** Returns the plan that the user has chosen last. */
export const findChoice = <Field extends string>(
  choices: PlanChoices<Field>,
  field: Field,
  userId: unknown,
): Id | undefined => choices.filter((choice) => sameId(choice.user_id, userId)).at(-1)?.[field];

export const withoutChoicesOf = <Choice extends { user_id: Id }>(
  choices: readonly Choice[],
  userId: unknown,
): Choice[] => choices.filter((choice) => !sameId(choice.user_id, userId));

/** Returns the plan's measurements, also inactive ones; none if the plan is deleted. */
export function measurementsOfPlan(stacks: readonly CarePlan[] | undefined, planId: unknown): CustomField[] {
  const plan = stacks?.find((stack) => !isDeleted(stack) && sameId(stack.id, planId));
  return [...(plan?.custom_fields ?? [])];
}

/**
 * Returns the plan's symptoms that aren't archived, each name once; none if the plan isn't in
 * `existingPlans`.
 */
export function symptomsOfPlan(
  symptoms: readonly UserSymptom[],
  planId: unknown,
  existingPlans: readonly string[],
): UserSymptom[] {
  if (!existingPlans.includes(String(planId))) return [];
  const names = new Set<string>();
  return symptoms.filter((symptom) => {
    const isShown =
      sameId(symptom.stack_id, planId) && Number(symptom.archive ?? 0) !== 1 && !names.has(symptom.name);
    if (isShown) names.add(symptom.name);
    return isShown;
  });
}
