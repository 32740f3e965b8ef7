import { apiEndpoints } from '@/config/apiEndpoints';
import translations, { fill } from '@/i18n/translations';
import { planPageKey } from '../records/storedRecords';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { amountText, doseUnit } from '../basics/doses';
import { sameName } from '../basics/same';
import { isOver } from '../planItems/itemFacts';
import { findPlan } from '../planItems/itemViews';
import { itemName } from '../planItems/itemWords';
import { compareByPosition, recordName } from '../planItems/listedItems';
import type {
  CarePlan,
  CarePlanInfo,
  CustomField,
  PlanEffect,
  PlanInteraction,
  PlanItem,
  PlanMedication,
  UserSymptom,
} from '../records/records';
import type { SettingFields } from '../records/settings';
import type { TrackerKind } from '../catalogues/trackers';
import { findVital } from '../catalogues/vitals';
import { createSamePersonCheck } from './persons';
import { measurementsOfPlan, isDeleted, symptomsOfPlan } from './planList';

/** A care plan as its page shows it. */
export interface PlanView {
  fullResponce: CarePlanInfo | null;
  plan_id: number | '';
  plan_name: string;
  plan_desc: string;
  /** "YYYY-MM-DD" */
  plan_expiry: string;
  /** True while the plan's reminders are off. */
  send_reminders: boolean;
  trackerArray: PlanMedication[];
  symptomArray: UserSymptom[];
  measurementsArray: CustomField[];
  nutritionArray: PlanItem[];
  fluidArray: PlanItem[];
  activityArray: PlanItem[];
  therapyArray: PlanItem[];
  /** Reminder times of all items. */
  totalReminders: number;
  doseStatusArray: string[];
  effectsArray: PlanEffect[];
  entriesToshow: PlanEffect[];
  interactionArray: { title: { name: string }; data: (PlanInteraction & { showNote: boolean })[] }[];
  interactionLength: number;
}

const emptyPlanView: PlanView = {
  fullResponce: null,
  plan_id: '',
  plan_name: '',
  plan_desc: '',
  plan_expiry: '',
  send_reminders: true,
  trackerArray: [],
  symptomArray: [],
  measurementsArray: [],
  nutritionArray: [],
  fluidArray: [],
  activityArray: [],
  therapyArray: [],
  totalReminders: 0,
  doseStatusArray: [],
  effectsArray: [],
  entriesToshow: [],
  interactionArray: [],
  interactionLength: 0,
};

type Item = Record<string, any>;
type Order = (a: Item, b: Item) => number;

const compareByMeal: Order = (a, b) => Number(a.nutri_info?.weight) - Number(b.nutri_info?.weight) || 0;
const compareByStart: Order = (a, b) =>
  a.time_start && b.time_start ? String(a.time_start).localeCompare(b.time_start) : 0;

/** Sorts copies of the items by the first order that tells them apart. Each copy gets `flag`, such as `isDrug`. */
const sortItems = <Row extends object>(
  rows: readonly Row[] | undefined,
  flag: string,
  ...orders: Order[]
): Row[] =>
  (rows ?? [])
    .map((row) => ({ ...row, [flag]: true }))
    .sort((a, b) => orders.reduce((result, order) => result || order(a, b), 0));

const countTimes = (rows: readonly Item[], list: string): number =>
  rows.reduce((sum, row) => sum + (row[list]?.length ?? 0), 0);

/** Turns lists of medication names into arrays, for effects that several medications have. */
const splitEffectNames = (effects: readonly PlanEffect[]): PlanEffect[] =>
  effects.map((effect) => {
    const { supp } = effect;
    return typeof supp === 'string' && supp.includes(',') ? { ...effect, supp: supp.split(',') } : effect;
  });

/** Returns a warning for each medication whose dose is too high or too low, as the service has found (`dose_status`). */
function createDoseWarnings(medications: readonly PlanMedication[] = []): string[] {
  return medications
    .filter((medication) => /^([Oo]ver|[Uu]nder)$/.test(String(medication.dose_status)))
    .map((medication) => {
      const isOver = String(medication.dose_status).toLowerCase() === 'over';
      const dose = amountText(medication.dose_q1, doseUnit(medication.dose_u1), medication.dose_form);
      return fill(isOver ? translations.dose_over : translations.dose_under, {
        name: itemName(medication),
        dose,
      });
    });
}

/** Groups interactions by their effect: supportive, neutral, negative. */
function groupInteractions(interactions: readonly PlanInteraction[]): PlanView['interactionArray'] {
  const kinds = [
    [3, translations.supportive_interaction],
    [2, translations.neutral_interaction],
    [1, translations.negative_interaction],
  ] as const;
  return kinds
    .map(([kind, name]) => ({
      title: { name },
      data: interactions
        .filter((interaction) => Number(interaction.inter_type) === kind)
        .map((interaction) => ({ ...interaction, showNote: false })),
    }))
    .filter((group) => group.data.length > 0);
}

interface PlanParts {
  info: CarePlanInfo;
  symptoms: readonly UserSymptom[];
  fields: readonly CustomField[];
  /** All plans for the same person. They tell whether a medication of another plan still interacts. */
  personPlans?: readonly CarePlan[];
  /** The settings that hide built-in measurements. If they are missing, all are shown. */
  switches?: Partial<SettingFields>;
}

/**
 * True if the plan shows the measurement: it is active, and if it is built in, the user has switched it on.
 */
export function isShownMeasurement(
  { is_active, name }: Pick<CustomField, 'is_active' | 'name'>,
  switches?: Partial<SettingFields>,
): boolean {
  const vital = findVital(name);
  const isSwitchedOn = !switches || !vital || Boolean(switches[vital.shownBy]);
  return Number(is_active ?? 1) !== 0 && Boolean(name) && isSwitchedOn;
}

/** Creates the data of a plan's page. Doesn't change the records. */
export function createPlanView({ info, symptoms, fields, personPlans, switches }: PlanParts): PlanView {
  const meta = info.stack_meta?.[0] ?? {};
  const effects = splitEffectNames(info.overall_effects ?? []);
  // The service sends no new list when a medication ends.
  const hasEnded = (name: string) => {
    const named = (info.trackers ?? []).filter((item) => sameName(recordName(item), name));
    return named.length > 0 && named.every((item) => isOver(item));
  };
  // In any plan: the medication may have moved since.
  const isTaken = (name: string) =>
    personPlans?.some(({ trackers }) =>
      trackers?.some((item) => sameName(recordName(item), name) && !isOver(item)),
    );
  const interactions = (info.all_interactions ?? []).filter(
    ({ name1, name2, other_stack_id }) =>
      !hasEnded(name1) && (other_stack_id ? isTaken(name2) : !hasEnded(name2)),
  );
  const lists = {
    trackerArray: sortItems(info.trackers, 'isDrug', compareByPosition),
    symptomArray: sortItems(symptoms, 'isSymptom', compareByPosition),
    measurementsArray: sortItems(
      fields.filter((field) => isShownMeasurement(field, switches)),
      'isMeasurement',
      compareByPosition,
    ),
    nutritionArray: sortItems(
      info.nutrition,
      'isNutrition',
      compareByPosition,
      compareByMeal,
      compareByStart,
    ),
    fluidArray: sortItems(info.fluids, 'isFluid', compareByPosition, compareByStart),
    activityArray: sortItems(info.activity, 'isActivity', compareByPosition, compareByStart),
    therapyArray: sortItems(info.therapy, 'isTherapy', compareByPosition, compareByStart),
  };
  return {
    ...lists,
    fullResponce: info,
    plan_id: Number(meta.stack_id) || '',
    plan_name: String(meta.name ?? '').replace(/\r\n|\n|\r/g, ''),
    // The description from the plan's settings replaces the first one.
    plan_desc: meta.long_desc || meta.desc || '',
    plan_expiry: meta.end_date ?? '',
    send_reminders: Number(meta.send_reminders ?? 0) !== 0,
    totalReminders: countReminderTimes(lists),
    doseStatusArray: createDoseWarnings(info.trackers),
    effectsArray: effects,
    entriesToshow: effects,
    interactionArray: groupInteractions(interactions),
    interactionLength: interactions.length,
  };
}

/**
 * Creates the data of a plan's page from the cached records; empty data if the plan is deleted, or if
 * its page isn't cached.
 */
export function createPlanViewOf(
  records: ReadonlyRecords,
  planId: unknown,
  switches?: Partial<SettingFields>,
): PlanView {
  const info = records.get(planPageKey(planId));
  const plan = findPlan(records, planId);
  if (!info || Array.isArray(info) || (plan && isDeleted(plan))) return emptyPlanView;
  const plans = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  const symptoms = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  const isForSamePerson = createSamePersonCheck(plans?.stacks);
  return createPlanView({
    info,
    symptoms: plan ? symptomsOfPlan(symptoms, planId, [String(planId)]) : [],
    fields: measurementsOfPlan(plans?.stacks, planId),
    personPlans: plans?.stacks?.filter(({ id }) => isForSamePerson(id, planId)),
    switches,
  });
}

type PlanLists = Pick<
  PlanView,
  | 'trackerArray'
  | 'symptomArray'
  | 'measurementsArray'
  | 'nutritionArray'
  | 'fluidArray'
  | 'activityArray'
  | 'therapyArray'
>;

/** Counts the reminder times of all items on the page, also those that have ended. */
function countReminderTimes(lists: PlanLists): number {
  const planItems = [
    ...lists.nutritionArray,
    ...lists.fluidArray,
    ...lists.activityArray,
    ...lists.therapyArray,
  ];
  return (
    countTimes([...lists.trackerArray, ...lists.symptomArray], 'tracker_frequency') +
    countTimes(lists.measurementsArray, 'weekly_plan_time') +
    countTimes(planItems, 'tracker_plan_frequency')
  );
}

/** The field of `PlanView` with the items of each kind. */
const lists: Partial<Record<TrackerKind, keyof PlanLists>> = {
  medication: 'trackerArray',
  symptom: 'symptomArray',
  measurement: 'measurementsArray',
  nutrition: 'nutritionArray',
  fluid: 'fluidArray',
  activity: 'activityArray',
  therapy: 'therapyArray',
};

/** The kinds of items that a plan's page lists. */
export const listedKinds = Object.keys(lists) as TrackerKind[];

/** Returns the items of a kind in the order of the plan's page. */
export function itemsOnPage(page: PlanView, kind: TrackerKind): Item[] {
  const list = lists[kind];
  return list ? page[list] : [];
}
