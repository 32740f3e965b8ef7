import { apiEndpoints } from '@/config/apiEndpoints';
import {
  applyGoalChanges,
  findChartGoals,
  goalsOf,
  createGoalsRequest,
  parsePressureGoal,
  formatPressureGoal,
} from './goals';

test.each([
  ['120.80', '120', '80'],
  ['120.8', '120', '80'],
  ['120.75', '120', '75'],
  ['120.100', '120', '100'],
  ['120.1', '120', '100'],
  ['135.11', '135', '110'],
  ['120', '120', ''],
  ['.80', '', '80'],
  ['', '', ''],
])(
  'parses the blood pressure goal %j as %j over %j, also if zeros at its end are lost',
  (text, upper, lower) => {
    expect(parsePressureGoal(text)).toEqual({ upper, lower });
    expect(parsePressureGoal(formatPressureGoal({ upper, lower }))).toEqual({ upper, lower });
  },
);

test('uses the goal of the first plan that has one, in the user’s weight unit', () => {
  const row = (stack_id: number, metric_value: number | string, unit = 'kg') => ({
    id: stack_id,
    name: 'backend_weight',
    stack_id,
    is_active: 1,
    metric_value,
    unit,
  });
  const record = { custom_var: [[row(5, 64)], [row(6, '')], [row(7, 150, 'lbs')]] };
  const get = (key: string) => (key === apiEndpoints.GET_GOALS ? record : undefined);
  const records = { get } as unknown as Parameters<typeof findChartGoals>[0];
  const line = (...planIds: number[]) => findChartGoals(records, { weight: 'kg' }, planIds).weight.toFixed(1);
  expect([line(5, 6, 7), line(7, 5), line(6, 5), line(6)]).toEqual(['64.0', '68.0', '64.0', '0.0']);
});

test('sends the goals of all plans, because the service deletes missing ones', () => {
  const row = (id: number, name: string, stack_id: number, metric_value: unknown, is_active = 1) => ({
    id,
    name,
    stack_id,
    metric_value,
    is_active,
    unit: name === 'backend_weight' ? 'kg' : '',
  });
  const record = {
    goals: { sleep: 8, cal_c: 1800, calc_c: 2000 },
    custom_var: [
      [row(1, 'backend_weight', 5, 70), row(2, 'backend_bp', 5, ''), row(3, 'Old', 5, '4', 0)],
      [row(4, 'Pulse', 6, '60')],
    ],
  };
  const records = {
    get: <T>(key: string) => (key === apiEndpoints.GET_GOALS ? record : undefined) as T,
    keys: () => [apiEndpoints.GET_GOALS],
  };
  expect(goalsOf(records, '5').map(({ name, value }) => [name, value])).toEqual([
    ['backend_weight', '70'],
    ['backend_bp', ''],
  ]);
  expect(findChartGoals(records, { weight: 'kg' }, [6, 5])).toEqual({
    weight: 70,
    sleep: 8,
    calories_consumed: 2000,
    calories_burned: 0,
  });
  expect(findChartGoals(records, { weight: 'kg' }, [6]).weight).toBe(0);
  expect(findChartGoals(records, { weight: 'lbs' }, [5]).weight).toBeCloseTo(154.3, 1);
  const edits = new Map([
    [1, '72.5'],
    [2, '120.100'],
  ]);
  expect(createGoalsRequest(records, edits).goals.map(({ name, value }) => [name, value])).toEqual([
    ['weight', '72.5'],
    ['sleep', '8'],
    ['cal_c', '2000'],
    ['cal_b', ''],
    ['backend_weight', '72.5'],
    ['backend_bp', '120.100'],
    ['Old', '4'],
    ['Pulse', '60'],
  ]);
});

test('keeps the user’s goals apart from those of plans for other persons', () => {
  const row = (id: number, stack_id: number, metric_value: number | '') => ({
    id,
    name: 'backend_weight',
    stack_id,
    is_active: 1,
    metric_value,
    unit: 'kg',
  });
  const known: Record<string, unknown> = {
    [apiEndpoints.GET_GOALS]: {
      goals: { weight: 64, sleep: 8 },
      custom_var: [[row(1, 5, '')], [row(2, 6, '')]],
    },
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: 5 }, { id: 6, dependent_id: 7 }],
  };
  const records = { get: (key: string) => known[key], keys: () => [] } as unknown as Parameters<
    typeof createGoalsRequest
  >[0];
  const lines = (planId: number) => {
    const { weight, sleep } = findChartGoals(records, { weight: 'kg' }, [planId]);
    return [weight, sleep];
  };
  expect([lines(5), lines(6)]).toEqual([
    [64, 8],
    [0, 0],
  ]);
  const saved = (id: number) => createGoalsRequest(records, new Map([[id, '20']])).goals[0].value;
  expect([saved(2), saved(1)]).toEqual(['64', '20']);
});

test('keeps the user’s goal for sleep if a measurement named “sleep” gets another one', () => {
  const goals = [
    { name: 'sleep', id: null, value: '8' },
    { name: 'sleep', id: 3, value: '40' },
  ];
  expect(applyGoalChanges({}, goals)).toEqual({ sleep: '8' });
  expect(applyGoalChanges({ sleep: 8 }, goals, ['1'])).toEqual({ sleep: 8 });
});
