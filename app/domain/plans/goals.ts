import { apiEndpoints } from '@/config/apiEndpoints';
import { numberText } from '@/i18n/numbers';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { parseAmount } from '../basics/doses';
import { convertNumber, type PreferredUnits } from '../catalogues/measurementUnits';
import type { GoalRow, GoalsRecord, Id } from '../records/records';
import { sameId } from '../basics/same';
import { createPersonLookup } from './persons';

/** What value the user wants a measurement to reach. */
export interface Goal {
  id: Id;
  name: string;
  unit: string;
  icon_unicode: string;
  updated?: string | null;
  /** A number as text; empty without a goal. For blood pressure, it has both values: "120.80". */
  value: string;
}

const toGoalText = (value: unknown): string => (value ? String(value) : '');

const goalRowsOf = (record: GoalsRecord | undefined): GoalRow[] => (record?.custom_var ?? []).flat();

/** Returns the plan's measurements with their goals, and also those without one. */
export const goalsOf = (records: ReadonlyRecords, planId: unknown): Goal[] =>
  goalRowsOf(records.get(apiEndpoints.GET_GOALS))
    .filter(({ is_active, stack_id }) => Number(is_active ?? 1) !== 0 && sameId(stack_id, planId))
    .map(({ id, name, unit, icon_unicode, updated, metric_value }) => ({
      id,
      name,
      unit: unit ?? '',
      icon_unicode: icon_unicode ?? '',
      // Without a goal, `updated` is the day on which the measurement was added.
      updated: metric_value ? updated : null,
      value: toGoalText(metric_value),
    }));

/** True if the user has set any goal, in any plan. */
export function hasAnyGoal(records: ReadonlyRecords): boolean {
  const goals = records.get(apiEndpoints.GET_GOALS);
  return (
    Object.values(goals?.goals ?? {}).some(Number) ||
    goalRowsOf(goals).some((row) => toGoalText(row.metric_value))
  );
}

export interface PressureGoal {
  upper: string;
  lower: string;
}

/** No real lower value is smaller. A smaller one has lost its zeros: "120.1" was "120.100". */
const minLower = 20;

/**
 * Parses the goal for blood pressure: "120.80" is 120 over 80. It looks like a number, so zeros at its end
 * may be lost: "120.1" is 120 over 100.
 */
export function parsePressureGoal(value: string): PressureGoal {
  const [upper, lower = ''] = value.split('.');
  let lowerValue = Number(lower);
  while (lowerValue > 0 && lowerValue < minLower) lowerValue *= 10;
  return { upper: Number(upper) > 0 ? upper : '', lower: lowerValue > 0 ? String(lowerValue) : '' };
}

export const formatPressureGoal = ({ upper, lower }: PressureGoal): string =>
  lower ? `${upper}.${lower}` : upper;

/**
 * The goals that the user sets for all plans: their field, its former name, and the measurement that can have
 * the same goal.
 */
const fixedGoals = {
  weight: ['weight', 'weight', 'backend_weight'],
  sleep: ['sleep', 'sleep', ''],
  calories_consumed: ['cal_c', 'calc_c', 'backend_calories_consumed'],
  calories_burned: ['cal_b', 'calc_b', 'backend_calories_burned'],
} as const;
export type FixedGoal = keyof typeof fixedGoals;

/** Returns the goal that the user has set for all of their own plans; empty if there is none. */
function findUserGoal(record: GoalsRecord | undefined, goal: FixedGoal): string {
  const [name, formerName] = fixedGoals[goal];
  const userGoals = record?.goals ?? {};
  return toGoalText(userGoals[formerName] || userGoals[name]);
}

/** Finds the first measurement with this goal, among those for which `isIncluded` is true. */
function findMeasurementGoal(
  record: GoalsRecord | undefined,
  goal: FixedGoal,
  isIncluded: (row: GoalRow) => boolean = () => true,
): GoalRow | undefined {
  const [, , measurement] = fixedGoals[goal];
  return goalRowsOf(record).find((row) => row.name === measurement && row.metric_value && isIncluded(row));
}

type IsOwnPlan = (row: Pick<GoalRow, 'stack_id'>) => boolean;

/**
 * Returns a function that is true for the user's own plans. Plans for other persons have goals of their own.
 */
function createOwnPlanCheck(records: Pick<ReadonlyRecords, 'get'>): IsOwnPlan {
  const personOf = createPersonLookup(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  return ({ stack_id }) => personOf(stack_id) === '';
}

/** Returns the user's goal for all of their own plans, or else that of a measurement in one of these. */
const findFixedGoal = (record: GoalsRecord | undefined, goal: FixedGoal, isOwn: IsOwnPlan): string =>
  findUserGoal(record, goal) || toGoalText(findMeasurementGoal(record, goal, isOwn)?.metric_value);

/**
 * Returns the goals that the charts of these plans show, in the charts' units: sleep in hours. 0 means
 * no goal. The first plan with a goal counts, or else the user's goal for all of their own plans.
 */
export function findChartGoals(
  records: Pick<ReadonlyRecords, 'get'>,
  units: PreferredUnits,
  planIds: readonly Id[],
): Record<FixedGoal, number> {
  const record = records.get(apiEndpoints.GET_GOALS);
  const isOwn = createOwnPlanCheck(records);
  const areAllOwn = planIds.every((stack_id) => isOwn({ stack_id }));
  const goalOf = (goal: FixedGoal): number => {
    const [measured] = planIds.flatMap(
      (id) => findMeasurementGoal(record, goal, ({ stack_id }) => sameId(id, stack_id)) ?? [],
    );
    const common = areAllOwn ? findUserGoal(record, goal) : '';
    const value = parseAmount(measured ? measured.metric_value : common);
    const [, , name] = fixedGoals[goal];
    return convertNumber(value, { name, unit: measured?.unit }, units).number;
  };
  return Object.fromEntries(
    (Object.keys(fixedGoals) as FixedGoal[]).map((goal) => [goal, goalOf(goal)]),
  ) as Record<FixedGoal, number>;
}

/**
 * Returns the text of the goal for one measurement of the plan: "68", "120/80". Empty without a goal.
 * `format` isn't used for blood pressure.
 */
export function goalTextOf(
  records: ReadonlyRecords,
  planId: unknown,
  name: string,
  format = ({ value }: Goal): string => numberText(value),
): string {
  const goal = goalsOf(records, planId).find((goal) => goal.name === name && goal.value);
  if (!goal) return '';
  if (name !== 'backend_bp') return format(goal);
  const { upper, lower } = parsePressureGoal(goal.value);
  return [upper, lower].filter(Boolean).join('/');
}

export interface SentGoal {
  name: string;
  /** The id of the measurement; null for a fixed goal. */
  id: Id | null;
  value: string;
}

/**
 * Returns the request that saves the goals of all plans: the service deletes missing ones. `edits` has
 * the changed goals, by the id of their measurement.
 */
export function createGoalsRequest(records: ReadonlyRecords, edits: ReadonlyMap<Id, string> = new Map()) {
  const record = records.get(apiEndpoints.GET_GOALS);
  const rows = goalRowsOf(record);
  const isOwn = createOwnPlanCheck(records);
  const fixed = (Object.keys(fixedGoals) as FixedGoal[]).map((goal): SentGoal => {
    const [name, , measurement] = fixedGoals[goal];
    // The fixed goal changes together with that of its measurement. Otherwise charts would still show a
    // deleted goal.
    const edited = rows.find((row) => row.name === measurement && edits.has(row.id) && isOwn(row));
    const value = edited ? edits.get(edited.id)! : findFixedGoal(record, goal, isOwn);
    return { name, id: null, value };
  });
  const measured = rows.map(({ id, name, metric_value }): SentGoal => ({
    name,
    id,
    value: edits.get(id) ?? toGoalText(metric_value),
  }));
  return { goals: [...fixed, ...measured] };
}

/** Returns the goals of a request that the user has changed. Without `changedIndexes`, all have changed. */
export const pickChangedGoals = (
  goals: readonly SentGoal[],
  changedIndexes?: readonly string[],
): SentGoal[] => goals.filter((_, place) => changedIndexes?.includes(String(place)) ?? true);

/** True for a measurement of the user's own with the name of a fixed goal, such as "sleep". */
const hasNameOfFixedGoal = ({ name, id }: SentGoal): boolean =>
  id != null && Object.values(fixedGoals).some(([fixedName]) => fixedName === name);

/**
 * Returns all goals by their names, as they are after the request. Removes empty ones. A fixed goal wins over
 * that of a measurement with the same name, which is saved in the measurement.
 */
export function applyGoalChanges(
  savedGoals: Readonly<Record<string, number | string>>,
  goals: readonly SentGoal[],
  changedIndexes?: readonly string[],
): Record<string, number | string> {
  const changed = pickChangedGoals(goals, changedIndexes).filter((goal) => !hasNameOfFixedGoal(goal));
  const others = Object.entries(changedIndexes ? savedGoals : {}).filter(
    ([name]) => !changed.some((goal) => goal.name === name),
  );
  const set = changed
    .filter(({ value }) => value != null && value !== '')
    .map(({ name, value }) => [name, value]);
  return Object.fromEntries([...others, ...set]);
}
