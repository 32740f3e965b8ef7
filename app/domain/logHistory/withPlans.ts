// Two children may have the same antibiotic, and both a temperature: then an entry says whose it is.
import { sameId } from '../basics/same';
import { nameKey } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { getMedicationName } from '../logs/findMedication';
import { planName, type PlanListEntry } from '../plans/planList';
import type { Id } from '../records/records';
import { isOncePerPerson } from '../reminders/answerKinds';
import { historyKinds } from './historyKinds';
import type { HistoryDay, HistoryItem, PlansInSight } from './types';

/** What is taken, felt and measured. Who had the soup, nobody asks. */
const ofOneBody: readonly TrackerKind[] = ['medication', 'symptom', 'measurement'];

const isOfOneBody = ({ kind }: HistoryItem): boolean =>
  ofOneBody.some((one) => one === historyKinds[kind].tracker);

const signOf = ({ kind, name }: Pick<HistoryItem, 'kind' | 'name'>): string => `${kind} ${nameKey(name)}`;

/**
 * A dose is of the plan that has its medication, whichever plan's check-in it was told in. Once that is gone, another plan's is somebody
 * else's.
 */
const planOf = ({ dose, planId }: HistoryItem, { medicines }: Pick<PlansInSight, 'medicines'>): Id =>
  medicines.medications.find(({ id }) => dose && sameId(id, dose.item_id))?.stack_id ?? planId;

/** The name of the entry's plan. Health records have none. */
export function planOfEntry(item: HistoryItem, inSight: Omit<PlansInSight, 'isOwn'>): string | undefined {
  const planId = planOf(item, inSight);
  const plan = inSight.plans.find(({ key }) => sameId(key, planId));
  return plan && planName(plan);
}

/**
 * The entries, each with its plan where another one has one of that name, too. Whoever follows somebody along can't know which
 * plan is a child's: for them, each says it.
 */
export function withPlans(days: HistoryDay[], inSight: PlansInSight): HistoryDay[] {
  const { plans, medicines, isOwn } = inSight;
  if (plans.length < 2) return days;
  const plansWith = new Map<string, Set<PlanListEntry>>();
  const note = (sign: string, planId: unknown) => {
    const plan = plans.find(({ key }) => sameId(key, planId));
    if (plan) plansWith.set(sign, (plansWith.get(sign) ?? new Set()).add(plan));
  };
  for (const one of medicines.medications)
    note(signOf({ kind: 'adherence', name: getMedicationName(one) }), one.stack_id);
  for (const { sections } of days)
    for (const item of sections.flatMap(({ items }) => items)) note(signOf(item), planOf(item, inSight));

  const isAmbiguous = (item: HistoryItem) =>
    (plansWith.get(signOf(item))?.size ?? 0) > 1 &&
    !isOncePerPerson(historyKinds[item.kind].tracker!, item.name);
  const withPlan = (item: HistoryItem): HistoryItem => {
    if (!isOfOneBody(item) || (isOwn && !isAmbiguous(item))) return item;
    const plan = planOfEntry(item, inSight);
    return plan === undefined ? item : { ...item, plan };
  };
  return days.map(({ day, sections }) => ({
    day,
    sections: sections.map((section) => ({ ...section, items: section.items.map(withPlan) })),
  }));
}
