import { apiEndpoints } from '@/config/apiEndpoints';
import type { PlanOccurrence } from '@/domain/records/dayReminders';
import { createPlanEntries } from '@/domain/plans/planList';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { ValueEntry } from './ValueEntry';

const [ownPlan, otherPlan, sonsPlan] = [1, 2, 3];

test('shows the last value from any plan of the same person', async () => {
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: ownPlan, name: 'Heart' },
      { id: otherPlan, name: 'Kidney' },
      { id: sonsPlan, name: 'Leo', dependent_id: 7 },
    ]),
  );
  const weigh = (value: number, planId: number, day: string) =>
    quickLog('vital', { name: 'backend_weight', value, unit: 'kg' }, { planId, time: `${day} 08:00:00` });
  await weigh(70.6, otherPlan, '2024-05-20');
  await weigh(18.4, sonsPlan, '2024-05-21');
  const lastTime = (stack_id: number, plan?: string) => {
    const entry = new ValueEntry(() => undefined);
    const weight = {
      plan_name: 'backend_weight',
      unit: 'kg',
      isMeasurement: true,
      time: '2024-05-22 08:00:00',
    };
    entry.open({ reminder_type: 'plan_reminder', stack_id, ...weight } as PlanOccurrence, plan);
    return entry.lastValueText;
  };
  expect([ownPlan, otherPlan, sonsPlan].map((plan) => /[\d.]+/.exec(lastTime(plan))?.[0])).toEqual([
    '70.6',
    '70.6',
    '18.4',
  ]);
  // If two plans ask for the value, each shows its own.
  expect(lastTime(ownPlan, 'Heart')).toBe('');
  expect(lastTime(otherPlan, 'Kidney')).toContain('70.6');
});

test('offers the day’s value from another plan, and saves it with the time when it was measured', async () => {
  await journal.load();
  await journal.clear();
  const plans = [
    { id: ownPlan, name: 'Heart' },
    { id: otherPlan, name: 'Eat slowly, move gladly' },
    { id: sonsPlan, name: 'Leo', dependent_id: 7 },
  ];
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  GlobalStore.responses.planlist = createPlanEntries(plans as never);
  const saved = jest.fn();
  const entry = new ValueEntry(saved);
  const asked = (plan_name: string, more: object, stack_id = ownPlan) =>
    ({
      reminder_type: 'plan_reminder',
      stack_id,
      plan_name,
      time: '2024-05-22 20:00:00',
      ...more,
    }) as PlanOccurrence;
  const weight = asked('backend_weight', { type: 5, unit: 'kg', isMeasurement: true });
  const pressure = asked('backend_bp', { type: 5, unit: 'mmHg', isMeasurement: true });
  const headache = asked('Headache', { type: 4, isSymptom: true });
  const at = (clock: string, planId = otherPlan, day = '2024-05-22') => ({
    planId,
    time: `${day} ${clock}:00`,
  });
  const offered = (reminder: PlanOccurrence) => {
    entry.open(reminder);
    return entry.otherPlanValue?.words.replaceAll('\u00a0', ' ');
  };

  // Not offered: a value of the day before, one of another person, and a symptom that was absent.
  await quickLog(
    'vital',
    { name: 'backend_weight', value: 70, unit: 'kg' },
    at('16:00', otherPlan, '2024-05-21'),
  );
  await quickLog('vital', { name: 'backend_weight', value: 18, unit: 'kg' }, at('16:00', sonsPlan));
  const felt = (scale: number, clock: string) =>
    quickLog('symptom', { name: 'Headache', scale, symptom_start: at(clock).time }, at(clock));
  await felt(0, '09:00');
  expect([weight, headache].map(offered)).toEqual([undefined, undefined]);

  await quickLog('vital', { name: 'backend_weight', value: 71.5, unit: 'kg' }, at('16:34'));
  await quickLog('vital', { name: 'backend_bp', value: { top: 128, bottom: 82 } }, at('16:40'));
  await felt(6, '17:05');
  const words = ['71.5 kg, 4:34 PM', '128/82 mmHg, 4:40 PM', '6, 5:05 PM'];
  expect([weight, pressure, headache].map(offered)).toEqual(
    words.map((text) => `Last time: ${text} (Eat slowly, move gladly)`),
  );
  for (const reminder of [weight, pressure, headache]) {
    entry.open(reminder);
    expect(entry.entered).toEqual({});
    entry.saveOtherPlanValue();
  }
  const minute = (clock: string) => new Date(`2024-05-22T${clock}:00`);
  expect(saved.mock.calls).toEqual([
    [weight, 71.5, minute('16:34')],
    [pressure, { top: 128, bottom: 82 }, minute('16:40')],
    [headache, 6, minute('17:05')],
  ]);

  // Not offered again once the plan has the value.
  await quickLog('vital', { name: 'backend_weight', value: 71.5, unit: 'kg' }, at('16:34', ownPlan));
  expect(offered(weight)).toBeUndefined();
});

test('saves a value with the current time, or after midnight with the time when its sheet was opened', () => {
  const [morning, noon, evening, night] = [
    new Date(2024, 4, 22, 6, 10),
    new Date(2024, 4, 22, 12, 15),
    new Date(2024, 4, 22, 23, 58),
    new Date(2024, 4, 23, 0, 2),
  ];
  jest.useFakeTimers({ now: morning });
  const saved: unknown[] = [];
  const entry = new ValueEntry((_, value, at) => saved.push([value, at]));
  const pulse = { plan_name: 'Pulse', unit: 'bpm', isMeasurement: true, time: '2024-05-22 23:00:00' };
  const ask = () =>
    entry.open({ reminder_type: 'plan_reminder', stack_id: ownPlan, ...pulse } as PlanOccurrence);
  const save = (value: string) => {
    entry.enter({ value });
    entry.save();
  };
  GlobalStore.today = '2024-05-22';
  ask();
  jest.setSystemTime(noon);
  save('64');
  jest.setSystemTime(evening);
  ask();
  expect(entry.subtitle).toBe('');
  jest.setSystemTime(night);
  GlobalStore.today = '2024-05-23';
  expect(entry.subtitle).toBe('Wednesday 22 May');
  save('72');
  expect(saved).toEqual([
    [64, noon],
    [72, evening],
  ]);
  jest.useRealTimers();
});

test('changes the unit of the plan’s item when the user picks another unit', async () => {
  await journal.load();
  await journal.clear();
  const sugar = {
    id: 9,
    stack_id: ownPlan,
    name: 'Blood Glucose',
    unit: 'mmol/L',
    goal_value: 5,
    weekly_plan_time: [],
  };
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      stacks: [{ id: ownPlan, custom_fields: [sugar] }],
    } as never),
  );
  const entry = new ValueEntry(() => undefined);
  const reminder = { id: 9, stack_id: ownPlan, plan_name: sugar.name, unit: sugar.unit, isMeasurement: true };
  entry.open({ reminder_type: 'plan_reminder', time: '2024-05-22 08:00:00', ...reminder } as PlanOccurrence);
  await entry.changeUnit('mg/dL');
  expect(entry.reminder).toMatchObject({ unit: 'mg/dL' });
  const [{ custom_fields: items }] = journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks;
  expect(items).toMatchObject([{ unit: 'mg/dL', goal_value: 90 }]);
});
