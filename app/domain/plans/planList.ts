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

export function planEntries(plans: readonly CarePlanSummary[]): PlanListEntry[] {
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

/** A plan's name to read. It may hold line breaks from the service. */
export const planName = ({ name }: { name: string }): string =>
  displayName(name)
    .replace(/\s*[\r\n]+\s*/g, ' ')
    .trim();

/** As no other plan is called: “Fever 2” beside “Fever”. */
export function freeName(name: string, plans: readonly { name: string }[]): string {
  const isUsed = (free: string) => plans.some((plan) => sameName(planName(plan), free));
  let free = name;
  for (let count = 2; isUsed(free); count++) free = `${name} ${count}`;
  return free;
}

/** The wanted plan while it exists, else the first one; nothing when there is no plan. */
export const planOrFirst = (entries: readonly PlanListEntry[], wanted: unknown): PlanListEntry | undefined =>
  entries.find((entry) => sameId(entry.key, wanted)) ?? entries[0];

/** A choice of plan that the phone keeps for each of its users. */
export type PlanChoices<Field extends string> = ({ user_id: Id } & Record<Field, Id>)[];

export const choiceOf = <Field extends string>(
  choices: PlanChoices<Field>,
  field: Field,
  userId: unknown,
): Id | undefined => choices.filter((choice) => sameId(choice.user_id, userId)).at(-1)?.[field];

export const withoutUser = <Choice extends { user_id: Id }>(
  choices: readonly Choice[],
  userId: unknown,
): Choice[] => choices.filter((choice) => !sameId(choice.user_id, userId));

/** The measurement fields of a plan. */
export function fieldsOfPlan(stacks: readonly CarePlan[] | undefined, planId: unknown): CustomField[] {
  const plan = stacks?.find((stack) => !isDeleted(stack) && sameId(stack.id, planId));
  return [...(plan?.custom_fields ?? [])];
}

/** The symptoms of a plan that is still there, each name once. */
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
