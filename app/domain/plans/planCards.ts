import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { dayIn, dayText } from '../basics/dates';
import { hasDaysFrom } from '../planItems/scheduleRows';
import type { CarePlan, CarePlanSummary, Id, ReminderTime } from '../records/records';
import type { SettingFields } from '../records/settings';
import type { TrackerKind } from '../catalogues/trackers';
import { isDeleted, planName } from './planList';
import { isShownMeasurement } from './planView';
import { areRemindersOn } from './silentDays';

/** A care plan as the list of plans shows it. */
export interface PlanCard {
  id: Id;
  name: string;
  /** The purpose's code, 0 for none. */
  purpose: number;
  /** "YYYY-MM-DD" */
  since?: string;
  /**
   * The number of its items. Missing if the service doesn't send them, as for some plans that others
   * share.
   */
  items?: number;
  /** The kinds of its items. */
  kinds: TrackerKind[];
  /** The number of reminder times that haven't ended. */
  reminders: number;
  /** The plan's reminders are off. */
  isSilent: boolean;
  /** For whom the plan is, if not for its owner (`plans/persons`). */
  dependentId?: Id;
}

const isNotArchived = ({ archive }: { archive?: unknown }): boolean => Number(archive ?? 0) === 0;

type Switches = Partial<SettingFields>;

/** Returns the number and the kinds of a plan's items, without archived symptoms and hidden measurements. */
function contentsOf(plan: CarePlan | undefined, switches?: Switches): Pick<PlanCard, 'items' | 'kinds'> {
  const lists: [TrackerKind, readonly unknown[] | undefined][] = [
    ['medication', plan?.trackers],
    ['nutrition', plan?.nutritions],
    ['fluid', plan?.fluids],
    ['activity', plan?.activities],
    ['therapy', plan?.therapies],
    ['symptom', plan?.user_symptoms?.filter(isNotArchived)],
    ['measurement', plan?.custom_fields?.filter((field) => isShownMeasurement(field, switches))],
  ];
  return {
    items: lists.reduce((sum, [, list]) => sum + (list?.length ?? 0), 0),
    kinds: lists.flatMap(([kind, list]) => (list?.length ? kind : [])),
  };
}

/**
 * Returns the number of current reminder times by the plan's id. It counts all plans at once, which is
 * faster.
 */
function countReminderTimes(
  records: ReadonlyRecords,
  contents: readonly CarePlan[],
  switches: Switches,
): Map<string, number> {
  const counts = new Map<string, number>();
  const today = dayText();
  const addTimes = (planId: unknown, times: readonly ReminderTime[] | null | undefined) => {
    const current = (times ?? []).filter((time) => time && hasDaysFrom(time, today));
    counts.set(String(planId), (counts.get(String(planId)) ?? 0) + current.length);
  };

  const reminders = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  for (const row of reminders?.supp_reminders ?? []) addTimes(row.stack_id, row.tracker_frequency);
  for (const row of reminders?.plan_reminders ?? []) {
    // Symptoms and measurements are counted below, from their own records.
    const { isSymptom, isMeasurement } = row;
    if (!isSymptom && !isMeasurement) addTimes(row.stack_id, row.tracker_frequency);
  }
  for (const { id, custom_fields = [] } of contents)
    for (const field of custom_fields)
      if (isShownMeasurement(field, switches)) addTimes(id, field.weekly_plan_time);
  const symptoms = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  for (const symptom of symptoms.filter(isNotArchived)) addTimes(symptom.stack_id, symptom.tracker_frequency);
  return counts;
}

/** Returns a plan's card, with neither items nor reminders yet. */
const toPlanCard = (plan: CarePlanSummary): PlanCard => ({
  id: plan.id,
  name: planName(plan),
  purpose: Number(plan.type ?? 0),
  since: dayIn(plan.time),
  kinds: [],
  reminders: 0,
  isSilent: !areRemindersOn(plan),
  dependentId: Number(plan.dependent_id) || undefined,
});

/** Returns cards for the plans that another user shares, in the service's order. Some only have a name. */
export const createSharedPlanCards = (plans: readonly CarePlan[]): PlanCard[] =>
  plans.map((plan) => ({ ...toPlanCard(plan), ...(plan.trackers && contentsOf(plan)) }));

/** Returns cards for all plans that aren't deleted, newest first; undefined while they are loading. */
export function createPlanCards(records: ReadonlyRecords, switches: Switches): PlanCard[] | undefined {
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
  if (!plans) return undefined;
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const contentOf = new Map(stacks.map((plan) => [String(plan.id), plan]));
  const reminders = countReminderTimes(records, stacks, switches);
  return plans
    .filter((plan) => !isDeleted(plan))
    .map((plan) => ({
      ...toPlanCard(plan),
      ...contentsOf(contentOf.get(String(plan.id)), switches),
      reminders: reminders.get(String(plan.id)) ?? 0,
    }))
    .sort((a, b) => b.id - a.id);
}
