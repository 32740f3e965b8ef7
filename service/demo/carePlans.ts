import { doseUnitCode } from '@/domain/basics/doses';
import { savePaths, type SentItem } from '@/domain/records/savePaths';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { codePoints } from '@/i18n/lists/emojiRows';
import type { Account, Row } from '../account';
import { writes } from '../writes';
import { createPlanRow } from '../writes/planWrites';

export type PlanName = 'digestion' | 'sleep' | 'migraine';

type Times = string[];

interface Medication {
  name: string;
  dose: number;
  unit: string;
  /** The app's number of the dose form, such as pill or drops. */
  form: number;
  color: string;
  isDrug?: boolean;
  notes?: string;
  stock?: number;
  times: Times;
  /** The dose is higher than recommended. */
  isOverdose?: true;
}

/**
 * An item of a plan: an emoji with a name, the reminder times, and other fields. `weekly_days` has the weekdays of the
 * times, Sunday first.
 */
type PlanEntry = [item: string, times?: Times, more?: Row];

type Measurement = [item: string, unit: string, goal?: number | string, times?: Times];

export interface PlanTemplate {
  name: string;
  desc: string;
  /** The number of the plan's purpose. */
  type: number;
  medications: Medication[];
  symptoms: PlanEntry[];
  measurements: Measurement[];
  /** Built-in measurements. If missing, the plan has the default ones. */
  builtIn?: Measurement[];
  foods: PlanEntry[];
  drinks: PlanEntry[];
  activities: PlanEntry[];
  therapies: PlanEntry[];
  /** Built-in trackers of the plan by kind, some with a reminder time. */
  trackers: Partial<Record<TrackerKind, [name: string, time?: string]>>;
  /** Interactions between the plan's medications: 1 harmful, 2 none, 3 helpful. */
  interactions?: [name1: string, name2: string, type: 1 | 2 | 3, note: string][];
  /** Effects of the plan's medications: the effect, the medications that have it, and how many they are. */
  effects?: [name: string, by: string, total: number][];
}

/**
 * Returns the field with what a food contains, in kcal and grams, and its meal: 1 is breakfast, 2 lunch,
 * 3 dinner, 4 a snack.
 */
const createNutritionInfo = (
  calories: number,
  protein: number,
  carb: number,
  fat: number,
  fiber: number,
  meal: number,
): Row => ({
  nutri_info: { calories, protein, fat, carb, fiber, weight: meal, micros: '' },
});
const createDrinkAmount = (amount: number): Row => ({ dose_q1: String(amount), dose_u1: 'ml' });

const plans: Record<PlanName, PlanTemplate> = {
  digestion: {
    name: 'Digestive health',
    desc: 'Find out which foods my belly likes',
    type: 9,
    medications: [
      {
        name: 'Omeprazole',
        dose: 20,
        unit: 'mg',
        form: 1,
        color: '#F19CBB',
        isDrug: true,
        notes: 'Half an hour before breakfast',
        stock: 34,
        times: ['07:30'],
      },
      { name: 'Probiotic', dose: 1, unit: 'pill(s)', form: 1, color: '#FFFFFF', stock: 18, times: ['07:30'] },
      {
        name: 'Vitamin D3',
        dose: 10_000,
        unit: 'IU',
        form: 7,
        color: '#F6CE3C',
        times: ['12:45'],
        isOverdose: true,
      },
      {
        name: 'Peppermint oil',
        dose: 0.2,
        unit: 'ml',
        form: 1,
        color: '#4FB46A',
        stock: 6,
        times: ['12:45', '18:45'],
      },
    ],
    interactions: [
      [
        'Omeprazole',
        'Peppermint oil',
        1,
        'With less acid in the stomach, the capsule opens too early and may cause heartburn. Take them two hours apart.',
      ],
      ['Omeprazole', 'Vitamin D3', 2, ''],
      ['Probiotic', 'Peppermint oil', 3, 'Both calm the belly, each in its own way.'],
    ],
    effects: [
      ['Calmer digestion', 'Probiotic, Peppermint oil', 2],
      ['Less stomach acid', 'Omeprazole', 1],
    ],
    symptoms: [['🎈 Bloating', ['20:00']], ['🔥 Heartburn'], ['😖 Stomach pain'], ['🥱 Fatigue']],
    measurements: [
      ['📏 Waist Circumference', 'cm', 78, ['07:30']],
      ['📋 PHQ9 Score', 'score'],
    ],
    foods: [
      ['🥣 Porridge with blueberries', [], createNutritionInfo(320, 11, 52, 8, 8, 1)],
      ['🍞 Sourdough toast with egg', [], createNutritionInfo(340, 17, 34, 14, 4, 1)],
      ['🍲 Lentil soup', [], createNutritionInfo(380, 21, 54, 8, 14, 2)],
      ['🥗 Chicken salad', [], createNutritionInfo(430, 36, 18, 23, 6, 2)],
      ['🍛 Vegetable curry with rice', [], createNutritionInfo(560, 14, 82, 18, 9, 3)],
      ['🐟 Salmon with potatoes', [], createNutritionInfo(590, 38, 44, 27, 5, 3)],
    ],
    drinks: [
      ['💧 backend_water', ['12:45'], createDrinkAmount(300)],
      ['🍃 Peppermint tea', [], createDrinkAmount(250)],
      ['☕ Coffee with milk', [], createDrinkAmount(200)],
    ],
    activities: [['🚶 Walking', ['18:45']], ['🧘 Yoga']],
    therapies: [['🔥 Heat pack'], ['🎈 Belly breathing']],
    trackers: {
      diary: ['backend_diary'],
      mood: ['backend_mood', '20:00'],
      stool: ['backend_stool', '07:30'],
      factor: ['Spicy food'],
      weather: ['backend_weather'],
    },
  },
  sleep: {
    name: 'Sleep through the night',
    desc: 'Seven and a half hours, five nights a week',
    type: 5,
    medications: [
      { name: 'Magnesium', dose: 300, unit: 'mg', form: 18, color: '#FFFFFF', times: ['21:30'] },
      { name: 'Melatonin', dose: 0.5, unit: 'mg', form: 2, color: '#8F6BD9', stock: 41, times: ['21:30'] },
    ],
    symptoms: [['🌙 Trouble falling asleep'], ['🛏️ Waking up at night']],
    measurements: [['💓 Heart Rate Variability', 'ms', 45]],
    foods: [['🍌 Banana with almonds', [], createNutritionInfo(210, 5, 30, 9, 5, 4)]],
    drinks: [['🌼 Chamomile tea', [], createDrinkAmount(250)]],
    activities: [['🙆 Stretching']],
    therapies: [['🧘 Meditation', ['21:30']], ['👣 Body scan']],
    trackers: { sleep: ['backend_sleep', '07:30'] },
  },
  migraine: {
    name: 'Fewer migraines',
    desc: 'Know my triggers and stay ahead of them',
    type: 9,
    medications: [
      {
        name: 'Propranolol',
        dose: 40,
        unit: 'mg',
        form: 2,
        color: '#F58B3C',
        isDrug: true,
        stock: 52,
        times: ['07:30', '18:45'],
      },
      { name: 'Riboflavin', dose: 400, unit: 'mg', form: 1, color: '#F6CE3C', times: ['07:30'] },
      {
        name: 'Sumatriptan',
        dose: 50,
        unit: 'mg',
        form: 2,
        color: '#FFFFFF',
        isDrug: true,
        notes: 'At the first sign, at most twice a week',
        stock: 3,
        times: [],
      },
    ],
    symptoms: [['🤕 Headache', ['20:00']], ['💡 Sensitivity to light'], ['🤢 Nausea']],
    measurements: [['📱 Screen time', 'h', 6]],
    foods: [['🥜 Handful of almonds', [], createNutritionInfo(170, 6, 6, 15, 4, 4)]],
    drinks: [
      ['🫖 Ginger tea', [], createDrinkAmount(250)],
      ['💧 Electrolyte drink', [], createDrinkAmount(400)],
    ],
    activities: [['🚴 Bicycling']],
    therapies: [['🧊 Ice pack'], ['🙆 Neck exercises']],
    trackers: { assessment: ['Patient Health Questionnaire'] },
  },
};

/** Measurements that every plan has by default. */
const builtInMeasurements: Measurement[] = [
  ['⚖️ backend_weight', 'kg', 64],
  ['💓 backend_bp', 'mmhg', '120.8'],
  ['⚡ backend_energy', 'scale'],
  ['😣 backend_pain', 'scale'],
  ['👀 backend_attention', 'scale'],
  ['🧠 backend_memory', 'scale'],
  ['🍎 backend_calories_consumed', 'kcal', 1900],
  ['🔥 backend_calories_burned', 'kcal', 450],
];

/** Splits "🍃 Peppermint tea" into the name and the fields of the icon. */
function splitEmoji(item: string): { name: string; icon: Row } {
  const [symbol, ...words] = item.split(' ');
  const icon_unicode = codePoints(symbol.replace(/\uFE0F/g, ''));
  return { name: words.join(' '), icon: { icon_type: 1, icon_unicode, icon_name: '' } };
}

/** Applies a request to the account, as if the app had sent it. */
export const sendRequest = (account: Account, path: string, body: object): any => writes[path](account, body);

/**
 * Adds positions to items, so that the app lists them in this order. The first item gets the highest
 * position.
 */
const withPositions = <T extends object>(rows: T[]): (T & { item_pos: number })[] =>
  rows.map((row, place) => ({ ...row, item_pos: rows.length - 1 - place }));

/** The plan to which items are added, and its first day. */
interface PlanContext {
  account: Account;
  planId: number;
  firstDay: string;
}

const createdAt = (firstDay: string): string => `${firstDay} 08:12:00`;

const everyDay = [1, 1, 1, 1, 1, 1, 1];

/** Creates reminder times that come on these weekdays. */
const createTimes = (times: Times, firstDay: string, weekly_days = everyDay): SentItem[] =>
  times.map((time) => ({
    plan_time: `${time}:00`,
    weekly_days,
    days_count: 0,
    start_date: firstDay,
    end_date: null,
    reminder_date: null,
  }));

/** Creates the entries by which a request adds items of one kind. */
function createItems(kind: TrackerKind, items: PlanEntry[], { planId, firstDay }: PlanContext): SentItem[] {
  const entries = items.map(([item, times = [], { weekly_days, ...more } = {}]) => {
    const { name, icon } = splitEmoji(item);
    return {
      ...icon,
      type: String(trackerOfKind(kind).itemType),
      type_id: 0,
      stack_id: planId,
      plan_name: name,
      created_on: createdAt(firstDay),
      notes: '',
      time_start: '08:00:00',
      time_end: '08:30:00',
      dose_q1: '',
      dose_u1: '',
      calories: '',
      weekly_plan_time: createTimes(times, firstDay, weekly_days),
      ...more,
    };
  });
  return withPositions(entries);
}

/** Creates the entries by which a request adds the plan's built-in trackers, such as sleep. */
function createBuiltInTrackers({ trackers }: PlanTemplate, { planId, firstDay }: PlanContext): SentItem[] {
  const trackerEntries = Object.entries(trackers) as [TrackerKind, [name: string, time?: string]][];
  return trackerEntries.map(([kind, [plan_name, time]]) => ({
    type: trackerOfKind(kind).itemType,
    type_id: 0,
    stack_id: planId,
    plan_name,
    created_on: createdAt(firstDay),
    weekly_plan_time: createTimes(time ? [time] : [], firstDay),
  }));
}

/** Creates the entry by which a request adds a medication. */
function createMedication(
  { name, isDrug, stock, times, ...item }: Medication,
  { account, planId, firstDay }: PlanContext,
): SentItem {
  const id = account.newId();
  const substance = isDrug ? { med_name: name, med_id: id } : { ele_name: name, el_id: id };
  return {
    ...substance,
    name,
    stack_id: planId,
    created_on: createdAt(firstDay),
    start_date: firstDay,
    end_date: null,
    notes: item.notes ?? '',
    dose: String(item.dose),
    unit: doseUnitCode(item.unit),
    doseForm: item.form,
    doseColor: item.color,
    total_doses: stock ?? '',
    refill_status: stock !== undefined,
    instr: null,
    instr_desc: '',
    weekly_time: createTimes(times, firstDay).map(({ plan_time, ...time }) => ({
      ...time,
      dose_time: plan_time,
      dose_q: 1,
    })),
  };
}

/** Creates the entry by which a request adds a symptom. */
function createSymptom([item, times = []]: PlanEntry, { planId, firstDay }: PlanContext): SentItem {
  const { name, icon } = splitEmoji(item);
  return {
    ...icon,
    symptom: name,
    stack_id: planId,
    desc: '',
    cond_start: firstDay,
    cond_end: firstDay,
    weekly_plan_time: createTimes(times, firstDay),
  };
}

/** Creates the entry by which a request adds a measurement. */
function createMeasurement(
  [item, unit, goal = 0, times = []]: Measurement,
  { account, planId, firstDay }: PlanContext,
): SentItem {
  const { name, icon } = splitEmoji(item);
  return {
    ...icon,
    name,
    unit,
    goal_value: goal,
    value: 0,
    stack_id: planId,
    is_active: 1,
    notes: '',
    user_id: account.userId,
    start_time: createdAt(firstDay),
    last_updated: createdAt(firstDay),
    weekly_plan_time: createTimes(times, firstDay),
  };
}

/** Adds a plan with all its items, as the app would, and returns its id. */
export function addPlan(account: Account, plan: PlanTemplate, firstDay: string, lastDay: string): number {
  const time = createdAt(firstDay);
  const row = createPlanRow(account, {
    name: plan.name,
    desc: plan.desc,
    type: plan.type,
    time,
    made_on: time,
    start_date: firstDay,
    end_date: lastDay,
    time_end: lastDay,
    updated: time,
    all_interactions: (plan.interactions ?? []).map(([name1, name2, inter_type, note]) => ({
      name1,
      name2,
      inter_type,
      note,
    })),
    overall_effects: (plan.effects ?? []).map(([name, supp, total]) => ({ name, supp, total })),
  });
  account.put('plans', row.id, row);

  const context: PlanContext = { account, planId: row.id, firstDay };
  sendRequest(account, savePaths.planItems.path, {
    plans_array: [
      ...createItems('activity', plan.activities, context),
      ...createItems('therapy', plan.therapies, context),
      ...createItems('nutrition', plan.foods, context),
      ...createItems('fluid', plan.drinks, context),
      ...createBuiltInTrackers(plan, context),
    ],
  });
  sendRequest(account, savePaths.medications.path, {
    plans_array: withPositions(plan.medications.map((item) => createMedication(item, context))),
  });
  const overdosed = plan.medications.filter(({ isOverdose }) => isOverdose).map(({ name }) => name);
  for (const item of account.rows<Row>('items')) {
    if (item.stack_id === row.id && overdosed.includes(item.ele_name))
      account.put('items', item.id, { ...item, dose_status: 'Over' });
  }
  sendRequest(account, savePaths.symptoms.path, {
    symptoms: withPositions(plan.symptoms.map((item) => createSymptom(item, context))),
  });
  const measurements = [...plan.measurements, ...(plan.builtIn ?? builtInMeasurements)];
  sendRequest(account, savePaths.newMeasurements.path, {
    stack_id: row.id,
    new_custom_fields: withPositions(measurements.map((item) => createMeasurement(item, context))),
  });
  return row.id;
}

/** Adds the demo account's three plans, which began on `firstDay`, and returns their ids. */
export function addCarePlans(account: Account, firstDay: string, lastDay: string): Record<PlanName, number> {
  // Newer plans are listed first, so the most used one is added last.
  const migraine = addPlan(account, plans.migraine, firstDay, lastDay);
  const sleep = addPlan(account, plans.sleep, firstDay, lastDay);
  const digestion = addPlan(account, plans.digestion, firstDay, lastDay);
  return { digestion, sleep, migraine };
}
