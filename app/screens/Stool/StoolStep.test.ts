import { apiEndpoints } from '@/config/apiEndpoints';
import { noMovement } from '@/domain/logKinds/stool';
import { journal } from '@/services/data';
import { quickLog } from '@/services/quickLog';
import GlobalStore from '@/store/GlobalStore';
import { StoolStep } from './StoolStep';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;
const minute = 60_000;
const passTime = (milliseconds: number) => jest.setSystemTime(Date.now() + milliseconds);

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 22, 9, 32), doNotFake: ['nextTick', 'queueMicrotask'] });
  await journal.load();
  await journal.clear();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Gut' }]),
  );
  GlobalStore.checkIn.discard();
});
afterEach(() => jest.useRealTimers());

/** Restarts the app. The last second of changes isn't saved yet. */
async function restartApp(): Promise<StoolStep> {
  GlobalStore.checkIn.discard();
  const step = new StoolStep();
  await step.resumeStopwatch();
  return step;
}

test('keeps timing while the app is closed', async () => {
  const first = new StoolStep();
  passTime(5 * minute);
  first.startStopwatch(0);
  await jest.advanceTimersByTimeAsync(0);
  passTime(6 * minute + 30_000);

  const step = await restartApp();
  expect(step.timedPlace).toBe(0);
  const times = { start_time: '2024-05-22 09:37:00', end_time: '2024-05-22 09:43:00' };
  expect(step.entries).toEqual([expect.objectContaining(times)]);
  step.chooseForm(0, 5);
  await step.stopwatch.stop();
  expect((await restartApp()).timedPlace).toBe(-1);

  // Posting the entry stops the stopwatch.
  step.startStopwatch(0);
  const { start_time } = step.entries[0];
  await quickLog('stool', { s_type: 5, start_time, end_time: start_time }, { planId, time: start_time });
  expect((await restartApp()).timedPlace).toBe(-1);
});

test('removes the stool type and its factors if it is chosen again, and keeps the urine', () => {
  const step = new StoolStep();
  const [gas, burning] = [24, 104].map((category_id) => ({ id: category_id, category_id, name: '' }));
  step.chooseForm(0, 4);
  step.change(0, { urine_quant: '200' });
  step.toggleFactor(0, gas);
  step.toggleFactor(0, burning);
  step.chooseForm(0, 4);
  expect(step.entries[0]).toMatchObject({ s_type: noMovement, urine_quant: '200', factors: [{ id: 104 }] });
  step.setUrine(0, '');
  expect([step.entries[0].s_type, step.hasContent]).toEqual([0, false]);
});

test('stores urine alone as "No movement"', () => {
  const step = new StoolStep();
  step.setUrine(0, '300');
  expect([step.entries[0].s_type, step.canPost]).toEqual([noMovement, true]);
  step.chooseForm(0, 4);
  step.setUrine(0, '250');
  expect(step.entries[0]).toMatchObject({ s_type: 4, urine_quant: '250' });
  step.chooseForm(0, noMovement);
  step.setUrine(0, '');
  expect(step.entries[0].s_type).toBe(noMovement);

  // "No movement" was chosen before the page was opened, so it stays.
  const again = new StoolStep();
  again.setUrine(0, '300');
  again.setUrine(0, '');
  expect(again.entries[0].s_type).toBe(noMovement);
  // For a new entry, it wasn't chosen.
  again.clear();
  again.setUrine(0, '300');
  again.setUrine(0, '');
  expect(again.entries[0].s_type).toBe(0);
});

test('offers no stopwatch for an entry with a duration', () => {
  const step = new StoolStep();
  expect(step.canStartStopwatch(0)).toBe(true);
  step.startStopwatch(0);
  passTime(4 * minute);
  step.stopStopwatch();
  expect([step.entries[0].end_time, step.canStartStopwatch(0)]).toEqual(['2024-05-22 09:36:00', false]);
});

test('uses the current time if a removed type is chosen again', () => {
  const morning = new StoolStep();
  morning.chooseForm(0, 4);
  morning.chooseForm(0, 4);
  passTime(600 * minute);
  const evening = new StoolStep();
  evening.chooseForm(0, 5);
  expect(evening.entries[0].start_time).toBe('2024-05-22 19:32:00');
});

test('finds the movement that ended last, in this plan and within a month', async () => {
  const log = (day: string, end: string, s_type = 4, plan = planId) =>
    quickLog(
      'stool',
      { s_type, start_time: `${day} 06:00:00`, end_time: `${day} ${end}` },
      { planId: plan, time: `${day} 06:00:00` },
    );
  const last = () => new StoolStep().lastMovement;
  await log('2024-04-21', '07:00:00');
  expect(last()).toBeUndefined();
  await log('2024-04-22', '07:00:00');
  expect(last()).toEqual(new Date(2024, 3, 22, 7));
  await log('2024-05-20', '08:10:00');
  await log('2024-05-20', '06:10:00');
  await log('2024-05-21', '09:00:00', 1);
  await log('2024-05-21', '09:00:00', 4, 5);
  expect(last()).toEqual(new Date(2024, 4, 20, 8, 10));
});
