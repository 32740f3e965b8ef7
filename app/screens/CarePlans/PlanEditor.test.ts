/*
 * Checks the plan editor against the journal and the stores, with only the connection replaced.
 * Each test starts from a cleared journal with two plans, written both to the plan list and to the
 * stacks of the create-log data. The first test follows the hint about deletion while items are
 * added, then turns the reminders off; the second gives a plan to somebody else and watches the
 * default plan.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addLog } from '@/domain/changes/logChanges';
import { logKindOf } from '@/domain/logKinds';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { PlanEditor } from './PlanEditor';

// Keeps the tests offline, so `save()` has to succeed without an answer from the service.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const [ownPlan, storePlan] = [1_000_001, 1_000_002];
const daily = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;

/**
 * Writes one entry as a local change. The empty entry of the kind supplies the fields that a test
 * leaves out, and `more` overrides the rest.
 */
const log = (kind: 'mood' | 'sleep' | 'diary' | 'stool', planId: number, time: string, more: object) =>
  journal.change('local', (tx) => {
    const entry = { ...logKindOf(kind).empty(time), ...more };
    addLog(tx, { kind, entry, planId, time }, new Date(time));
  });

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  const plans = [
    { id: ownPlan, name: 'Me', time: '2024-01-01' },
    { id: storePlan, name: 'Eat slowly', time: '2024-03-01' },
  ];
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans as never);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans } as never);
  });
});

test('says what is deleted with a plan, and can turn its reminders off instead', async () => {
  await planItems.add('mood', [
    { stack_id: storePlan, tracker_plan_frequency: [{ plan_time: '20:00:00', ...daily }] },
  ]);
  await log('mood', storePlan, '2024-03-20 08:00:00', { value: 7 });
  await log('diary', storePlan, '2024-03-04 08:00:00', { msg: 'A long walk' });
  await log('stool', ownPlan, '2024-03-20 08:00:00', { s_type: 4 });
  const editor = new PlanEditor(storePlan);
  // Without medications, the hint gives a count, even if it is 0. Stool is missing here, as that
  // entry belongs to the other plan.
  expect(editor.deletionHint).toMatch(/0 items, 1 reminder, Journal, Mood,? and all/);
  expect(new PlanEditor(ownPlan).deletionHint).toMatch(/0 items, 0 reminders, Stool,? and all/);

  await planItems.add('medication', [{ stack_id: storePlan, ele_name: 'Melatonin', dose_q1: 1, dose_u1: 1 }]);
  expect(editor.deletionHint).toMatch(/: Melatonin, 1 reminder,/);
  await planItems.add('symptom', [{ stack_id: storePlan, name: 'Cough' }]);
  // Two items less one named medication leave "1 item". Before the symptom was added, the rest was
  // 0 and the count was left out.
  expect(editor.deletionHint).toMatch(/: Melatonin, 1 item, 1 reminder,/);

  expect([editor.hasRemindersOn, new PlanEditor(ownPlan).hasRemindersOn]).toEqual([true, false]);
  await editor.turnOffReminders();
  expect(editor.hasRemindersOn).toBe(false);
  expect(journal.logs.entriesOn('2024-03-20')).toHaveLength(2);
});

const husband = 7;
// Each case has the plan ids, of which the first is given away, then the default plan before and
// after.
test.each([
  ['a new plan, made without a connection, is replaced', [1_900_000_001, 12, 9], 1_900_000_001, 9],
  ['another plan is the default one and stays', [12, 9], 9, 9],
  ['the user’s only plan stays the default one', [12], 12, 12],
])(
  'chooses the default plan after a plan was given to another person: %s',
  async (_, ids, defaultPlan, expected) => {
    await journal.change('server', (tx) => {
      const plans = ids.map((id) => ({ id, name: `Plan ${id}`, time: '2024-03-01' }));
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans as never);
      tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans } as never);
    });
    await GlobalStore.setDefaultPlan(defaultPlan);
    const giveTo = async (dependentId: number | null) => {
      const editor = new PlanEditor(ids[0]);
      editor.change({ dependentId });
      expect(await editor.save()).toBe(true);
      return GlobalStore.user_default_plan;
    };
    expect(await giveTo(husband)).toBe(expected);
    // If the user chooses it as the default plan again, it stays so, even if it moves on to their son.
    await GlobalStore.setDefaultPlan(ids[0]);
    // The saved plan already has a dependent, so `save()` skips `replaceGivenPlan`.
    expect(await giveTo(husband + 1)).toBe(ids[0]);
  },
);
