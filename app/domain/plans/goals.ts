import { apiEndpoints } from '@/config/apiEndpoints';
import { numberText } from '@/i18n/numbers';
import type { ReadRecords } from '../records/cachedRecords';
import { doseAmount } from '../basics/doses';
import { numberIn, type MeasuredUnits } from '../catalogues/measuredUnits';
import type { GoalRow, GoalsRecord, Id } from '../records/records';
import { sameId } from '../basics/same';
import { personsOf } from './persons';

/** What a person wants a measurement to reach. */
export interface Goal {
  id: Id;
  name: string;
  unit: string;
  icon_unicode: string;
  updated?: string | null;
  /** A number as text; '' without a goal. For blood pressure both values: "120.80". */
  value: string;
}

const goalText = (value: unknown): string => (value ? String(value) : '');

const rowsOf = (record: GoalsRecord | undefined): GoalRow[] => (record?.custom_var ?? []).flat();

/** The goals of a plan's measurements, also those that are still open. */
export const goalsOf = (records: ReadRecords, planId: unknown): Goal[] =>
  rowsOf(records.get(apiEndpoints.GET_GOALS))
    .filter(({ is_active, stack_id }) => Number(is_active ?? 1) !== 0 && sameId(stack_id, planId))
    .map(({ id, name, unit, icon_unicode, updated, metric_value }) => ({
      id,
      name,
      unit: unit ?? '',
      icon_unicode: icon_unicode ?? '',
      // Without a goal it is the day on which the measurement came into the plan.
      updated: metric_value ? updated : null,
      value: goalText(metric_value),
    }));

/** Whether the person wants to reach anything, in whatever plan. */
export function hasGoals(records: ReadRecords): boolean {
  const goals = records.get(apiEndpoints.GET_GOALS);
  return (
    Object.values(goals?.goals ?? {}).some(Number) || rowsOf(goals).some((row) => goalText(row.metric_value))
  );
}

export interface PressureGoal {
  upper: string;
  lower: string;
}

/** Nobody's lower value is smaller: one that seems to be has lost its zeros. */
const smallestLower = 20;

/** Reads "120.80". Whoever takes that for a number makes 120.8 of it, and 120.1 of 120 over 100. */
export function pressureGoal(value: string): PressureGoal {
  const [upper, lower = ''] = value.split('.');
  let whole = Number(lower);
  while (whole > 0 && whole < smallestLower) whole *= 10;
  return { upper: Number(upper) > 0 ? upper : '', lower: whole > 0 ? String(whole) : '' };
}

export const pressureText = ({ upper, lower }: PressureGoal): string => (lower ? `${upper}.${lower}` : upper);

/** The goals that belong to no measurement, under their present and their former names. */
const fixedGoals = {
  weight: ['weight', 'weight', 'backend_weight'],
  sleep: ['sleep', 'sleep', ''],
  calories_consumed: ['cal_c', 'calc_c', 'backend_calories_consumed'],
  calories_burned: ['cal_b', 'calc_b', 'backend_calories_burned'],
} as const;
export type FixedGoal = keyof typeof fixedGoals;

/** Of all the person's own plans. */
function commonGoalIn(record: GoalsRecord | undefined, goal: FixedGoal): string {
  const [name, formerName] = fixedGoals[goal];
  const known = record?.goals ?? {};
  return goalText(known[formerName] || known[name]);
}

/** The same, where a plan has it with its measurement. */
function measuredGoal(
  record: GoalsRecord | undefined,
  goal: FixedGoal,
  isIn: (row: GoalRow) => boolean = () => true,
): GoalRow | undefined {
  const [, , measurement] = fixedGoals[goal];
  return rowsOf(record).find((row) => row.name === measurement && row.metric_value && isIn(row));
}

type IsOwn = (row: Pick<GoalRow, 'stack_id'>) => boolean;

/** What somebody else is to weigh is no goal of the person's. */
function isOwnIn(records: Pick<ReadRecords, 'get'>): IsOwn {
  const whose = personsOf(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  return ({ stack_id }) => whose(stack_id) === '';
}

const fixedGoalIn = (record: GoalsRecord | undefined, goal: FixedGoal, isOwn: IsOwn): string =>
  commonGoalIn(record, goal) || goalText(measuredGoal(record, goal, isOwn)?.metric_value);

/**
 * What charts of these plans draw as lines, in the units in which they stand there, sleep in hours; 0 for none. Each plan may
 * have its own: the first one's counts.
 */
export function chartGoals(
  records: Pick<ReadRecords, 'get'>,
  units: MeasuredUnits,
  planIds: readonly Id[],
): Record<FixedGoal, number> {
  const record = records.get(apiEndpoints.GET_GOALS);
  const isOwn = isOwnIn(records);
  const hasCommon = planIds.every((stack_id) => isOwn({ stack_id }));
  const goalOf = (goal: FixedGoal): number => {
    const [measured] = planIds.flatMap(
      (id) => measuredGoal(record, goal, ({ stack_id }) => sameId(id, stack_id)) ?? [],
    );
    const common = hasCommon ? commonGoalIn(record, goal) : '';
    const value = doseAmount(measured ? measured.metric_value : common);
    const [, , name] = fixedGoals[goal];
    return numberIn(value, { name, unit: measured?.unit }, units).number;
  };
  return Object.fromEntries(
    (Object.keys(fixedGoals) as FixedGoal[]).map((goal) => [goal, goalOf(goal)]),
  ) as Record<FixedGoal, number>;
}

/** What one measurement of the plan is to reach, to read: "68", "120/80"; '' without a goal. */
export function shownGoal(
  records: ReadRecords,
  planId: unknown,
  name: string,
  say = ({ value }: Goal): string => numberText(value),
): string {
  const goal = goalsOf(records, planId).find((one) => one.name === name && one.value);
  if (!goal) return '';
  if (name !== 'backend_bp') return say(goal);
  const { upper, lower } = pressureGoal(goal.value);
  return [upper, lower].filter(Boolean).join('/');
}

/** A goal as it is sent. */
export interface SentGoal {
  name: string;
  /** The measurement's; the fixed goals have none. */
  id: Id | null;
  value: string;
}

/** All goals as they are sent, of all plans: one that is left out is taken back. `edits` go by the measurement's id. */
export function goalsRequest(records: ReadRecords, edits: ReadonlyMap<Id, string> = new Map()) {
  const record = records.get(apiEndpoints.GET_GOALS);
  const rows = rowsOf(record);
  const isOwn = isOwnIn(records);
  const fixed = (Object.keys(fixedGoals) as FixedGoal[]).map((goal): SentGoal => {
    const [name, , measurement] = fixedGoals[goal];
    // It goes with the measurement's, or charts would still draw one that was taken back.
    const edited = rows.find((row) => row.name === measurement && edits.has(row.id) && isOwn(row));
    const value = edited ? edits.get(edited.id)! : fixedGoalIn(record, goal, isOwn);
    return { name, id: null, value };
  });
  const measured = rows.map(({ id, name, metric_value }): SentGoal => ({
    name,
    id,
    value: edits.get(id) ?? goalText(metric_value),
  }));
  return { goals: [...fixed, ...measured] };
}

/** Those of a save that the person changed, by their places in it. Without places all are meant. */
export const changedGoals = (goals: readonly SentGoal[], places?: readonly string[]): SentGoal[] =>
  goals.filter((_, place) => places?.includes(String(place)) ?? true);

/** All goals by their names after a save. */
export function goalsAfter(
  known: Readonly<Record<string, number | string>>,
  goals: readonly SentGoal[],
  places?: readonly string[],
): Record<string, number | string> {
  const changed = changedGoals(goals, places);
  const others = Object.entries(places ? known : {}).filter(
    ([name]) => !changed.some((goal) => goal.name === name),
  );
  const set = changed
    .filter(({ value }) => value != null && value !== '')
    .map(({ name, value }) => [name, value]);
  return Object.fromEntries([...others, ...set]);
}
