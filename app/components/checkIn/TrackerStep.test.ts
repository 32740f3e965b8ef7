import { apiEndpoints } from '@/config/apiEndpoints';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { logKinds } from '@/domain/logKinds';
import { createLog } from '@/domain/changes/logChanges';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { TrackerStep } from './TrackerStep';

const [own, ben] = [1_000_001, 1_000_002];

test('shows the plan’s name if it is unclear', async () => {
  await journal.load();
  const time = '2026-05-20 08:00:00';
  let logId = 0;
  const plansAre = (...plans: { id: number; name: string }[]) =>
    journal.change('server', (changes) => changes.set(apiEndpoints.GET_PLAN_LIST_STACK, plans));
  await plansAre({ id: own, name: 'My plan' }, { id: ben, name: 'Ben' });

  const alone = { plan_id: ben };
  expect(new TrackerStep('symptom', alone).planLabel).toBe('Ben');
  expect(new TrackerStep('symptom', { inCheckIn: true }).planLabel).toBeUndefined();

  // The reports open a saved log directly.
  await journal.change('server', (changes) => {
    const mood = { ...logKinds.mood.empty(time), value: 8 };
    logId = Number(createLog(changes, { planId: ben, time }, (log) => ({ ...log, mood }), new Date()));
  });
  GlobalStore.editLog(logId);
  expect(new TrackerStep('mood', { inCheckIn: true }).planLabel).toBe('Ben');
  GlobalStore.forgetCheckIn();

  await plansAre({ id: ben, name: 'Ben' });
  expect(new TrackerStep('symptom', alone).planLabel).toBeUndefined();
});

test.each<[TrackerKind, one: object, other: object]>([
  ['mood', { value: 7 }, { value: 2 }],
  ['sleep', { value: 420 }, { value: 300 }],
  ['stool', { s_type: 4 }, { s_type: 6 }],
  ['weather', { temperature: '21' }, { temperature: '9' }],
])('of %s, two forgotten days in one check-in have one each', async (kind, one, other) => {
  await journal.load();
  GlobalStore.forgetCheckIn();
  const { checkIn } = GlobalStore;
  const open = () => new TrackerStep(kind, { inCheckIn: true });
  for (const fields of [one, other]) {
    checkIn.moveDay(-1);
    expect([open().count, open().entries.length]).toEqual([0, 1]);
    open().change(0, fields as object);
  }
  expect(open().entries).toMatchObject([other]);
  checkIn.moveDay(1);
  expect(open().entries).toMatchObject([one]);
  expect(checkIn.entriesOf(kind)).toHaveLength(2);
  GlobalStore.forgetCheckIn();
});

test.each([
  ['an empty step', () => undefined],
  ['one in which all was taken back', (step: TrackerStep<'stool'>) => step.change(0, { s_type: 0 })],
])(
  '%s that stayed open overnight is of the morning, whoever looked at the clock before it',
  async (_, touch) => {
    jest.useFakeTimers({ now: new Date('2024-05-22T21:40:00'), doNotFake: ['nextTick'] });
    GlobalStore.forgetCheckIn();
    const step = new TrackerStep('stool', { inCheckIn: true });
    touch(step);
    const time = '2024-05-23 07:10:00';
    jest.setSystemTime(new Date(time));
    await GlobalStore.keepCheckIn('foreground');
    step.followClock();
    expect(step.entries).toMatchObject([{ start_time: time }]);
    step.change(0, { s_type: 4 });
    expect(step.entries).toMatchObject([{ start_time: time }]);
    GlobalStore.forgetCheckIn();
    jest.useRealTimers();
  },
);
