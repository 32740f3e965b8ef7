// Two children may have the same antibiotic, and both a temperature: then an entry says whose it is.
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { getMedicationName } from '../logs/findMedication';
import { planName, type PlanListEntry } from '../plans/planList';
import type { Id } from '../records/records';
import { isOncePerPerson } from '../reminders/answerKinds';
import { historyKinds } from './historyKinds';
import type { HistoryDay, HistoryItem, VisiblePlans } from './types';

/** What is taken, felt and measured. Who had the soup, nobody asks. */
const personalTrackers: readonly TrackerKind[] = ['medication', 'symptom', 'measurement'];

const isPersonal = ({ kind }: HistoryItem): boolean =>
  personalTrackers.some((tracker) => tracker === historyKinds[kind].tracker);

const nameKeyOf = ({ kind, name }: Pick<HistoryItem, 'kind' | 'name'>): string => `${kind} ${nameKey(name)}`;

/**
 * A dose is of the plan that has its medication, whichever plan's check-in it was told in. Once that is gone, another plan's is somebody
 * else's.
 */
const findPlanId = (
  { medication, planId }: HistoryItem,
  { medicines }: Pick<VisiblePlans, 'medicines'>,
): Id =>
  medicines.medications.find(({ id }) => medication && sameId(id, medication.item_id))?.stack_id ?? planId;

/** The name of the entry's plan. Health records have none. */
export function findPlanName(item: HistoryItem, inSight: Omit<VisiblePlans, 'isOwn'>): string | undefined {
  const planId = findPlanId(item, inSight);
  const plan = inSight.plans.find(({ key }) => sameId(key, planId));
  return plan && planName(plan);
}

/**
 * The entries, each with its plan where another one has one of that name, too. Whoever follows somebody along can't know which
 * plan is a child's: for them, each says it.
 */
export function withPlanNames(days: HistoryDay[], visiblePlans: VisiblePlans): HistoryDay[] {
  const { plans, medicines, isOwn } = visiblePlans;
  if (plans.length < 2) return days;
  const plansWith = new Map<string, Set<PlanListEntry>>();
  const addPlan = (sign: string, planId: unknown) => {
    const plan = plans.find(({ key }) => sameId(key, planId));
    if (plan) plansWith.set(sign, (plansWith.get(sign) ?? new Set()).add(plan));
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
    if (!isPersonal(item) || (isOwn && !isAmbiguous(item))) return item;
    const plan = findPlanName(item, visiblePlans);
    return plan === undefined ? item : { ...item, planName: plan };
  };
  return days.map(({ day, sections }) => ({
    day,
    sections: sections.map((section) => ({ ...section, items: section.items.map(withPlan) })),
  }));
}
