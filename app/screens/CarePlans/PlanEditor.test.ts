import { apiEndpoints } from '@/config/apiEndpoints';
import { addLog } from '@/domain/changes/logChanges';
import { logKindOf } from '@/domain/logKinds';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { PlanEditor } from './PlanEditor';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const [own, week] = [1_000_001, 1_000_002];
const daily = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;

const log = (kind: 'mood' | 'sleep' | 'diary' | 'stool', planId: number, time: string, more: object) =>
  journal.change('local', (tap) => {
    const entry = { ...logKindOf(kind).empty(time), ...more };
    addLog(tap, { kind, entry, planId, time }, new Date(time));
  });

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  const plans = [
    { id: own, name: 'Me', time: '2024-01-01' },
    { id: week, name: 'Eat slowly', time: '2024-03-01' },
  ];
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, plans as never);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans } as never);
  });
});

test('whoever deletes a plan reads what was written there since, and can turn its reminders off instead', async () => {
  await planItems.add('mood', [
    { stack_id: week, tracker_plan_frequency: [{ plan_time: '20:00:00', ...daily }] },
  ]);
  await log('mood', week, '2024-03-20 08:00:00', { value: 7 });
  await log('diary', week, '2024-03-04 08:00:00', { msg: 'A long walk' });
  await log('stool', own, '2024-03-20 08:00:00', { s_type: 4 });
  const editor = new PlanEditor(week);
  expect(editor.contents).toMatch(/0 items, 1 reminder, Journal, Mood,? and all/);
  expect(new PlanEditor(own).contents).toMatch(/0 items, 0 reminders, Stool,? and all/);

  await planItems.add('medication', [{ stack_id: week, ele_name: 'Melatonin', dose_q1: 1, dose_u1: 1 }]);
  expect(editor.contents).toMatch(/: Melatonin, 1 reminder,/);
  await planItems.add('symptom', [{ stack_id: week, name: 'Cough' }]);
  expect(editor.contents).toMatch(/: Melatonin, 1 item, 1 reminder,/);

  expect([editor.canBeQuiet, new PlanEditor(own).canBeQuiet]).toEqual([true, false]);
  await editor.turnOffReminders();
  expect(editor.canBeQuiet).toBe(false);
  expect(journal.logs.entriesOn('2024-03-20')).toHaveLength(2);
});

const husband = 7;
test.each([
  ['made new, without a connection', [1_900_000_001, 12, 9], 1_900_000_001, 9],
  ['that isn’t the current one', [12, 9], 9, 9],
  ['though none of her own is left', [12], 12, 12],
])('a plan that is given to somebody else is the current one no more: %s', async (_, ids, current, after) => {
  await journal.change('server', (records) => {
    const plans = ids.map((id) => ({ id, name: `Plan ${id}`, time: '2024-03-01' }));
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, plans as never);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans } as never);
  });
  await GlobalStore.setDefaultPlan(current);
  const give = async (dependentId: number | null) => {
    const editor = new PlanEditor(ids[0]);
    editor.change({ dependentId });
    expect(await editor.save()).toBe(true);
    return GlobalStore.user_default_plan;
  };
  expect(await give(husband)).toBe(after);
  // Chosen by hand, it stays, also when it turns out to be for their son.
  await GlobalStore.setDefaultPlan(ids[0]);
  expect(await give(husband + 1)).toBe(ids[0]);
});
