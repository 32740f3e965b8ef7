import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { logKinds } from '@/domain/logKinds';
import { createLog } from '@/domain/changes/logChanges';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { TrackerStep } from './TrackerStep';

const [ownPlan, bensPlan] = [1_000_001, 1_000_002];

test('shows the plan’s name if it is unclear', async () => {
  await journal.load();
  const time = '2026-05-20 08:00:00';
  let logId = 0;
  const setPlans = (...plans: { id: number; name: string }[]) =>
    journal.change('server', (tx) => tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  await setPlans({ id: ownPlan, name: 'My plan' }, { id: bensPlan, name: 'Ben' });

  const alone = { plan_id: bensPlan };
  expect(new TrackerStep('symptom', alone).planLabel).toBe('Ben');
  expect(new TrackerStep('symptom', { inCheckIn: true }).planLabel).toBeUndefined();

  // The reports open a saved log directly.
  await journal.change('server', (tx) => {
    const mood = { ...logKinds.mood.empty(time), value: 8 };
    logId = Number(createLog(tx, { planId: bensPlan, time }, (log) => ({ ...log, mood }), new Date()));
  });
  GlobalStore.editLog(logId);
  expect(new TrackerStep('mood', { inCheckIn: true }).planLabel).toBe('Ben');
  GlobalStore.resetCheckIn();

  await setPlans({ id: bensPlan, name: 'Ben' });
  expect(new TrackerStep('symptom', alone).planLabel).toBeUndefined();
});

test.each<[TrackerKind, firstDay: object, secondDay: object]>([
  ['mood', { value: 7 }, { value: 2 }],
  ['sleep', { value: 420 }, { value: 300 }],
  ['stool', { s_type: 4 }, { s_type: 6 }],
  ['weather', { temperature: '21' }, { temperature: '9' }],
])('keeps one %s entry for each day if a check-in covers two days', async (kind, firstDay, secondDay) => {
  await journal.load();
  GlobalStore.resetCheckIn();
  const { checkIn } = GlobalStore;
  const open = () => new TrackerStep(kind, { inCheckIn: true });
  for (const fields of [firstDay, secondDay]) {
    checkIn.moveDay(-1);
    expect([open().count, open().entries.length]).toEqual([0, 1]);
    open().change(0, fields as object);
  }
  expect(open().entries).toMatchObject([secondDay]);
  checkIn.moveDay(1);
  expect(open().entries).toMatchObject([firstDay]);
  expect(checkIn.entriesOf(kind)).toHaveLength(2);
  GlobalStore.resetCheckIn();
});

test.each([
  ['an empty step', () => undefined],
  ['a step whose value was removed again', (step: TrackerStep<'stool'>) => step.change(0, { s_type: 0 })],
])('moves %s that stayed open overnight to the morning', async (_, touch) => {
  jest.useFakeTimers({ now: new Date('2024-05-22T21:40:00'), doNotFake: ['nextTick'] });
  GlobalStore.resetCheckIn();
  const step = new TrackerStep('stool', { inCheckIn: true });
  touch(step);
  const time = '2024-05-23 07:10:00';
  jest.setSystemTime(new Date(time));
  await GlobalStore.keepCheckIn('foreground');
  step.followClock();
  expect(step.entries).toMatchObject([{ start_time: time }]);
  step.change(0, { s_type: 4 });
  expect(step.entries).toMatchObject([{ start_time: time }]);
  GlobalStore.resetCheckIn();
  jest.useRealTimers();
});
