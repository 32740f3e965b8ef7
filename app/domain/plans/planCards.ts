import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from '../records/cachedRecords';
import { dayIn, dayText } from '../basics/dates';
import { hasDaysFrom } from '../planItems/scheduleRows';
import type { CarePlan, CarePlanSummary, Id, ReminderTime } from '../records/records';
import type { SettingFields } from '../records/settings';
import type { TrackerKind } from '../catalogues/trackers';
import { isDeleted, planName } from './planList';
import { isShownField } from './planView';
import { isOn } from './silentDays';

/** A care plan as the list of plans shows it. */
export interface PlanCard {
  id: Id;
  name: string;
  /** The purpose's code, 0 for none. */
  purpose: number;
  /** "YYYY-MM-DD" */
  since?: string;
  /** Not known of every plan of somebody else. */
  items?: number;
  /** What it holds. */
  kinds: TrackerKind[];
  /** How many times a reminder is set for, without those that are over. */
  reminders: number;
  /** They were turned off: none of them rings. */
  isSilent: boolean;
  /** Whom it is for, as `plans/persons` has it, when that is not the owner. */
  dependentId?: Id;
}

const isKept = ({ archive }: { archive?: unknown }): boolean => Number(archive ?? 0) === 0;

type Switches = Partial<SettingFields>;

/** How much of which kinds a plan holds. */
function contentsOf(plan: CarePlan | undefined, switches?: Switches): Pick<PlanCard, 'items' | 'kinds'> {
  const lists: [TrackerKind, readonly unknown[] | undefined][] = [
    ['medication', plan?.trackers],
    ['nutrition', plan?.nutritions],
    ['fluid', plan?.fluids],
    ['activity', plan?.activities],
    ['therapy', plan?.therapies],
    ['symptom', plan?.user_symptoms?.filter(isKept)],
    ['measurement', plan?.custom_fields?.filter((field) => isShownField(field, switches))],
  ];
  return {
    items: lists.reduce((sum, [, list]) => sum + (list?.length ?? 0), 0),
    kinds: lists.flatMap(([kind, list]) => (list?.length ? kind : [])),
  };
}

/** How many reminder times each plan has that aren't over, by its id: one walk for all plans. */
function countReminders(
  records: ReadRecords,
  contents: readonly CarePlan[],
  switches: Switches,
): Map<string, number> {
  const counts = new Map<string, number>();
  const today = dayText();
  const add = (planId: unknown, times: readonly ReminderTime[] | null | undefined) => {
    const ahead = (times ?? []).filter((time) => time && hasDaysFrom(time, today));
    counts.set(String(planId), (counts.get(String(planId)) ?? 0) + ahead.length);
  };

  const reminders = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT);
  for (const row of reminders?.supp_reminders ?? []) add(row.stack_id, row.tracker_frequency);
  for (const row of reminders?.plan_reminders ?? []) {
    // Symptoms and measurements are counted by their own records.
    const { isSymptom, isMeasurement } = row;
    if (!isSymptom && !isMeasurement) add(row.stack_id, row.tracker_frequency);
  }
  for (const { id, custom_fields = [] } of contents)
    for (const field of custom_fields) if (isShownField(field, switches)) add(id, field.weekly_plan_time);
  const symptoms = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  for (const symptom of symptoms.filter(isKept)) add(symptom.stack_id, symptom.tracker_frequency);
  return counts;
}

const cardOf = (plan: CarePlanSummary): PlanCard => ({
  id: plan.id,
  name: planName(plan),
  purpose: Number(plan.type ?? 0),
  since: dayIn(plan.time),
  kinds: [],
  reminders: 0,
  isSilent: !isOn(plan),
  dependentId: Number(plan.dependent_id) || undefined,
});

/** The plans of somebody else, in the service's order. It may tell their names alone. */
export const givenCards = (plans: readonly CarePlan[]): PlanCard[] =>
  plans.map((plan) => ({ ...cardOf(plan), ...(plan.trackers && contentsOf(plan)) }));

/** The plans that are not deleted, newest first, each with what its page lists; nothing while they are not known yet. */
export function planCards(records: ReadRecords, switches: Switches): PlanCard[] | undefined {
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
  if (!plans) return undefined;
  const { stacks = [] } = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT) ?? {};
  const contentOf = new Map(stacks.map((plan) => [String(plan.id), plan]));
  const reminders = countReminders(records, stacks, switches);
  return plans
    .filter((plan) => !isDeleted(plan))
    .map((plan) => ({
      ...cardOf(plan),
      ...contentsOf(contentOf.get(String(plan.id)), switches),
      reminders: reminders.get(String(plan.id)) ?? 0,
    }))
    .sort((one, other) => other.id - one.id);
}
