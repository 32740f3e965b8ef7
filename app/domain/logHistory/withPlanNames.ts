// Adds the plan's name to entries that would be ambiguous without it: two children may take the same
// antibiotic.
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { getMedicationName } from '../logs/findMedication';
import { planName, type PlanListEntry } from '../plans/planList';
import type { Id } from '../records/records';
import { isOncePerPerson } from '../reminders/answerKinds';
import { historyKinds } from './historyKinds';
import type { HistoryDay, HistoryItem, VisiblePlans } from './types';

/** Trackers whose entries need the name of a plan. For others, such as foods, the person doesn't matter. */
const trackersWithPlanNames: readonly TrackerKind[] = ['medication', 'symptom', 'measurement'];

const mayNeedPlanName = ({ kind }: HistoryItem): boolean =>
  trackersWithPlanNames.some((tracker) => tracker === historyKinds[kind].tracker);

const nameKeyOf = ({ kind, name }: Pick<HistoryItem, 'kind' | 'name'>): string => `${kind} ${nameKey(name)}`;

/**
 * Returns the plan that has the dose's medication, even if the dose was logged in another plan's
 * check-in. For other entries, and once the medication is deleted, returns the plan of the log.
 */
const findPlanId = (
  { medication, planId }: HistoryItem,
  { medicines }: Pick<VisiblePlans, 'medicines'>,
): Id =>
  medicines.medications.find(({ id }) => medication && sameId(id, medication.item_id))?.stack_id ?? planId;

/** Returns the name of the entry's plan, or undefined for health records, which have none. */
export function findPlanName(
  item: HistoryItem,
  visiblePlans: Omit<VisiblePlans, 'isOwner'>,
): string | undefined {
  const planId = findPlanId(item, visiblePlans);
  const plan = visiblePlans.plans.find(({ key }) => sameId(key, planId));
  return plan && planName(plan);
}

/**
 * Adds the plan's name to medications, symptoms and measurements if another plan has an entry with the
 * same name. Caregivers can't know which plan is a child's, so for them each of these entries gets it.
 */
export function withPlanNames(days: HistoryDay[], visiblePlans: VisiblePlans): HistoryDay[] {
  const { plans, medicines, isOwner } = visiblePlans;
  if (plans.length < 2) return days;
  const plansWith = new Map<string, Set<PlanListEntry>>();
  const addPlan = (itemKey: string, planId: unknown) => {
    const plan = plans.find(({ key }) => sameId(key, planId));
    if (plan) plansWith.set(itemKey, (plansWith.get(itemKey) ?? new Set()).add(plan));
  };
  for (const medication of medicines.medications)
    addPlan(nameKeyOf({ kind: 'adherence', name: getMedicationName(medication) }), medication.stack_id);
  for (const { sections } of days)
    for (const item of sections.flatMap(({ items }) => items))
      addPlan(nameKeyOf(item), findPlanId(item, visiblePlans));

  const isAmbiguous = (item: HistoryItem) =>
    (plansWith.get(nameKeyOf(item))?.size ?? 0) > 1 &&
    !isOncePerPerson(historyKinds[item.kind].tracker!, item.name);
  const withPlan = (item: HistoryItem): HistoryItem => {
    if (!mayNeedPlanName(item) || (isOwner && !isAmbiguous(item))) return item;
    const plan = findPlanName(item, visiblePlans);
    return plan === undefined ? item : { ...item, planName: plan };
  };
  return days.map(({ day, sections }) => ({
    day,
    sections: sections.map((section) => ({ ...section, items: section.items.map(withPlan) })),
  }));
}
