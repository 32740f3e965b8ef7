import { apiEndpoints } from '@/config/apiEndpoints';
import translations, { fill } from '@/i18n/translations';
import { planPageKey } from '../records/storedRecords';
import type { ReadRecords } from '../records/cachedRecords';
import { amountText, doseUnit } from '../basics/doses';
import { planOf } from '../planItems/itemViews';
import { itemName } from '../planItems/itemWords';
import { highestFirst } from '../planItems/listedItems';
import type {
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
import { vitalNamed } from '../catalogues/vitals';
import { fieldsOfPlan, isDeleted, symptomsOfPlan } from './planList';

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

const byMeal: Order = (a, b) => Number(a.nutri_info?.weight) - Number(b.nutri_info?.weight) || 0;
const byStart: Order = (a, b) =>
  a.time_start && b.time_start ? String(a.time_start).localeCompare(b.time_start) : 0;

const sorted = <Row extends object>(
  rows: readonly Row[] | undefined,
  flag: string,
  ...orders: Order[]
): Row[] =>
  (rows ?? [])
    .map((row) => ({ ...row, [flag]: true }))
    .sort((a, b) => orders.reduce((result, order) => result || order(a, b), 0));

const countTimes = (rows: readonly Item[], list: string): number =>
  rows.reduce((sum, row) => sum + (row[list]?.length ?? 0), 0);

/** What the medications do together. One that several bring about names them all. */
const effectsOf = (effects: readonly PlanEffect[]): PlanEffect[] =>
  effects.map((effect) => {
    const { supp } = effect;
    return typeof supp === 'string' && supp.includes(',') ? { ...effect, supp: supp.split(',') } : effect;
  });

function doseNotes(medications: readonly PlanMedication[] = []): string[] {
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
  /** Which built-in measurements show; none are hidden without it. */
  switches?: Partial<SettingFields>;
}

/** Whether people see the measurement in their plan: it is active and, if it is a built-in one, switched on. */
export function isShownField(
  { is_active, name }: Pick<CustomField, 'is_active' | 'name'>,
  switches?: Partial<SettingFields>,
): boolean {
  const vital = vitalNamed(name);
  const isSwitchedOn = !switches || !vital || Boolean(switches[vital.shownBy]);
  return Number(is_active ?? 1) !== 0 && Boolean(name) && isSwitchedOn;
}

/** Puts a plan's page together from the cached records. Those stay as they are. */
export function planView({ info, symptoms, fields, switches }: PlanParts): PlanView {
  const meta = info.stack_meta?.[0] ?? {};
  const effects = effectsOf(info.overall_effects ?? []);
  const interactions = info.all_interactions ?? [];
  const lists = {
    trackerArray: sorted(info.trackers, 'isDrug', highestFirst),
    symptomArray: sorted(symptoms, 'isSymptom', highestFirst),
    measurementsArray: sorted(
      fields.filter((field) => isShownField(field, switches)),
      'isMeasurement',
      highestFirst,
    ),
    nutritionArray: sorted(info.nutrition, 'isNutrition', highestFirst, byMeal, byStart),
    fluidArray: sorted(info.fluids, 'isFluid', highestFirst, byStart),
    activityArray: sorted(info.activity, 'isActivity', highestFirst, byStart),
    therapyArray: sorted(info.therapy, 'isTherapy', highestFirst, byStart),
  };
  return {
    ...lists,
    fullResponce: info,
    plan_id: Number(meta.stack_id) || '',
    plan_name: String(meta.name ?? '').replace(/\r\n|\n|\r/g, ''),
    // What the plan's settings say goes before what it began with.
    plan_desc: meta.long_desc || meta.desc || '',
    plan_expiry: meta.end_date ?? '',
    send_reminders: Number(meta.send_reminders ?? 0) !== 0,
    totalReminders: countReminders(lists),
    doseStatusArray: doseNotes(info.trackers),
    effectsArray: effects,
    entriesToshow: effects,
    interactionArray: groupInteractions(interactions),
    interactionLength: interactions.length,
  };
}

/** The plan's page from all records that have a part in it; empty for a plan that is not there. */
export function planPageIn(
  records: ReadRecords,
  planId: unknown,
  switches?: Partial<SettingFields>,
): PlanView {
  const info = records.get(planPageKey(planId));
  const plan = planOf(records, planId);
  if (!info || Array.isArray(info) || (plan && isDeleted(plan))) return emptyPlanView;
  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  const felt = records.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT) ?? [];
  return planView({
    info,
    symptoms: plan ? symptomsOfPlan(felt, planId, [String(planId)]) : [],
    fields: fieldsOfPlan(forLogging?.stacks, planId),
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

function countReminders(lists: PlanLists): number {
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

/** Where a plan's page holds the items of each kind. */
const lists: Partial<Record<TrackerKind, keyof PlanLists>> = {
  medication: 'trackerArray',
  symptom: 'symptomArray',
  measurement: 'measurementsArray',
  nutrition: 'nutritionArray',
  fluid: 'fluidArray',
  activity: 'activityArray',
  therapy: 'therapyArray',
};

/** The kinds of which a plan lists items. */
export const itemKinds = Object.keys(lists) as TrackerKind[];

/** The plan's items of a kind, as its page orders them. */
export function shownItems(page: PlanView, kind: TrackerKind): Item[] {
  const list = lists[kind];
  return list ? page[list] : [];
}
