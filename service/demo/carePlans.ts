import { doseUnitCode } from '@/domain/basics/doses';
import { savePaths, type Entry } from '@/domain/records/savePaths';
import { trackerOfKind, type TrackerKind } from '@/domain/catalogues/trackers';
import { codePoints } from '@/i18n/lists/emojiRows';
import type { Account, Row } from '../account';
import { writes } from '../writes';
import { newPlan } from '../writes/planWrites';

export type PlanName = 'digestion' | 'sleep' | 'migraine';

type Times = string[];

interface Medication {
  name: string;
  dose: number;
  unit: string;
  /** The code of its form. */
  form: number;
  color: string;
  isDrug?: boolean;
  notes?: string;
  left?: number;
  times: Times;
  /** The dose is more than recommended. */
  isOver?: true;
}

/** An emoji and a name, the reminder times, and what else the kind has. */
type Listed = [item: string, times?: Times, more?: Row];

type Measurement = [item: string, unit: string, goal?: number | string, times?: Times];

export interface Plan {
  name: string;
  desc: string;
  /** The plan's purpose. */
  type: number;
  medications: Medication[];
  symptoms: Listed[];
  measurements: Measurement[];
  /** The built-in measurements; without them the plan has those that everybody tracks. */
  builtIn?: Measurement[];
  foods: Listed[];
  drinks: Listed[];
  activities: Listed[];
  therapies: Listed[];
  /** Built-in trackers of the plan, by their kind, some with a reminder. */
  trackers: Partial<Record<TrackerKind, [name: string, time?: string]>>;
  /** What its medications do to each other: 1 harm, 2 nothing, 3 help. */
  interactions?: [name1: string, name2: string, type: 1 | 2 | 3, note: string][];
  /** What its medications bring about, with those that do. */
  effects?: [name: string, by: string, total: number][];
}

const food = (
  calories: number,
  protein: number,
  carb: number,
  fat: number,
  fiber: number,
  slot: number,
): Row => ({
  nutri_info: { calories, protein, fat, carb, fiber, weight: slot, micros: '' },
});
const drink = (amount: number): Row => ({ dose_q1: String(amount), dose_u1: 'ml' });

const plans: Record<PlanName, Plan> = {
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
        left: 34,
        times: ['07:30'],
      },
      { name: 'Probiotic', dose: 1, unit: 'pill(s)', form: 1, color: '#FFFFFF', left: 18, times: ['07:30'] },
      {
        name: 'Vitamin D3',
        dose: 10_000,
        unit: 'IU',
        form: 7,
        color: '#F6CE3C',
        times: ['12:45'],
        isOver: true,
      },
      {
        name: 'Peppermint oil',
        dose: 0.2,
        unit: 'ml',
        form: 1,
        color: '#4FB46A',
        left: 6,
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
      ['🥣 Porridge with blueberries', [], food(320, 11, 52, 8, 8, 1)],
      ['🍞 Sourdough toast with egg', [], food(340, 17, 34, 14, 4, 1)],
      ['🍲 Lentil soup', [], food(380, 21, 54, 8, 14, 2)],
      ['🥗 Chicken salad', [], food(430, 36, 18, 23, 6, 2)],
      ['🍛 Vegetable curry with rice', [], food(560, 14, 82, 18, 9, 3)],
      ['🐟 Salmon with potatoes', [], food(590, 38, 44, 27, 5, 3)],
    ],
    drinks: [
      ['💧 backend_water', ['12:45'], drink(300)],
      ['🍃 Peppermint tea', [], drink(250)],
      ['☕ Coffee with milk', [], drink(200)],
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
      { name: 'Melatonin', dose: 0.5, unit: 'mg', form: 2, color: '#8F6BD9', left: 41, times: ['21:30'] },
    ],
    symptoms: [['🌙 Trouble falling asleep'], ['🛏️ Waking up at night']],
    measurements: [['💓 Heart Rate Variability', 'ms', 45]],
    foods: [['🍌 Banana with almonds', [], food(210, 5, 30, 9, 5, 4)]],
    drinks: [['🌼 Chamomile tea', [], drink(250)]],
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
        left: 52,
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
        left: 3,
        times: [],
      },
    ],
    symptoms: [['🤕 Headache', ['20:00']], ['💡 Sensitivity to light'], ['🤢 Nausea']],
    measurements: [['📱 Screen time', 'h', 6]],
    foods: [['🥜 Handful of almonds', [], food(170, 6, 6, 15, 4, 4)]],
    drinks: [
      ['🫖 Ginger tea', [], drink(250)],
      ['💧 Electrolyte drink', [], drink(400)],
    ],
    activities: [['🚴 Bicycling']],
    therapies: [['🧊 Ice pack'], ['🙆 Neck exercises']],
    trackers: { assessment: ['Patient Health Questionnaire'] },
  },
};

/** Every plan has these. */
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

/** "🍃 Peppermint tea" as records carry it. */
function titled(item: string): { name: string; icon: Row } {
  const [symbol, ...words] = item.split(' ');
  const icon_unicode = codePoints(symbol.replace(/\uFE0F/g, ''));
  return { name: words.join(' '), icon: { icon_type: 1, icon_unicode, icon_name: '' } };
}

/** Sends a request of the app, without a phone. */
export const send = (account: Account, path: string, body: object): any => writes[path](account, body);

/** Lists show the highest position first. */
const placed = <T extends object>(rows: T[]): (T & { item_pos: number })[] =>
  rows.map((row, place) => ({ ...row, item_pos: rows.length - 1 - place }));

/** A plan that is being made, and the day on which it began. */
interface PlanInMaking {
  account: Account;
  planId: number;
  from: string;
}

const madeAt = (from: string): string => `${from} 08:12:00`;

const daily = (times: Times, from: string): Entry[] =>
  times.map((time) => ({
    plan_time: `${time}:00`,
    weekly_days: [1, 1, 1, 1, 1, 1, 1],
    days_count: 0,
    start_date: from,
    end_date: null,
    reminder_date: null,
  }));

function listed(kind: TrackerKind, items: Listed[], { planId, from }: PlanInMaking): Entry[] {
  const entries = items.map(([item, times = [], more]) => {
    const { name, icon } = titled(item);
    return {
      ...icon,
      type: String(trackerOfKind(kind).itemType),
      type_id: 0,
      stack_id: planId,
      plan_name: name,
      created_on: madeAt(from),
      notes: '',
      time_start: '08:00:00',
      time_end: '08:30:00',
      dose_q1: '',
      dose_u1: '',
      calories: '',
      weekly_plan_time: daily(times, from),
      ...more,
    };
  });
  return placed(entries);
}

function builtInTrackers({ trackers }: Plan, { planId, from }: PlanInMaking): Entry[] {
  const named = Object.entries(trackers) as [TrackerKind, [name: string, time?: string]][];
  return named.map(([kind, [plan_name, time]]) => ({
    type: trackerOfKind(kind).itemType,
    type_id: 0,
    stack_id: planId,
    plan_name,
    created_on: madeAt(from),
    weekly_plan_time: daily(time ? [time] : [], from),
  }));
}

function medication(
  { name, isDrug, left, times, ...one }: Medication,
  { account, planId, from }: PlanInMaking,
): Entry {
  const id = account.newId();
  const substance = isDrug ? { med_name: name, med_id: id } : { ele_name: name, el_id: id };
  return {
    ...substance,
    name,
    stack_id: planId,
    created_on: madeAt(from),
    start_date: from,
    end_date: null,
    notes: one.notes ?? '',
    dose: String(one.dose),
    unit: doseUnitCode(one.unit),
    doseForm: one.form,
    doseColor: one.color,
    total_doses: left ?? '',
    refill_status: left !== undefined,
    instr: null,
    instr_desc: '',
    weekly_time: daily(times, from).map(({ plan_time, ...time }) => ({
      ...time,
      dose_time: plan_time,
      dose_q: 1,
    })),
  };
}

function symptom([item, times = []]: Listed, { planId, from }: PlanInMaking): Entry {
  const { name, icon } = titled(item);
  return {
    ...icon,
    symptom: name,
    stack_id: planId,
    desc: '',
    cond_start: from,
    cond_end: from,
    weekly_plan_time: daily(times, from),
  };
}

function measurement(
  [item, unit, goal = 0, times = []]: Measurement,
  { account, planId, from }: PlanInMaking,
): Entry {
  const { name, icon } = titled(item);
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
    start_time: madeAt(from),
    last_updated: madeAt(from),
    weekly_plan_time: daily(times, from),
  };
}

/** Makes the plan with all it holds, as the app would, and gives its id. */
export function addPlan(account: Account, plan: Plan, from: string, until: string): number {
  const time = madeAt(from);
  const row = newPlan(account, {
    name: plan.name,
    desc: plan.desc,
    type: plan.type,
    time,
    made_on: time,
    start_date: from,
    end_date: until,
    time_end: until,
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

  const made: PlanInMaking = { account, planId: row.id, from };
  send(account, savePaths.planItems.path, {
    plans_array: [
      ...listed('activity', plan.activities, made),
      ...listed('therapy', plan.therapies, made),
      ...listed('nutrition', plan.foods, made),
      ...listed('fluid', plan.drinks, made),
      ...builtInTrackers(plan, made),
    ],
  });
  send(account, savePaths.medications.path, {
    plans_array: placed(plan.medications.map((one) => medication(one, made))),
  });
  const tooMuch = plan.medications.filter(({ isOver }) => isOver).map(({ name }) => name);
  for (const item of account.rows<Row>('items')) {
    if (item.stack_id === row.id && tooMuch.includes(item.ele_name))
      account.put('items', item.id, { ...item, dose_status: 'Over' });
  }
  send(account, savePaths.symptoms.path, {
    symptoms: placed(plan.symptoms.map((one) => symptom(one, made))),
  });
  const measurements = [...plan.measurements, ...(plan.builtIn ?? builtInMeasurements)];
  send(account, savePaths.newMeasurements.path, {
    stack_id: row.id,
    new_custom_fields: placed(measurements.map((one) => measurement(one, made))),
  });
  return row.id;
}

/** Makes the three plans and gives their ids. They began on the day `from`. */
export function addCarePlans(account: Account, from: string, until: string): Record<PlanName, number> {
  // New plans stand first, and the first one is the one used most.
  const migraine = addPlan(account, plans.migraine, from, until);
  const sleep = addPlan(account, plans.sleep, from, until);
  const digestion = addPlan(account, plans.digestion, from, until);
  return { digestion, sleep, migraine };
}
