import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { GoalsEditor } from './GoalsEditor';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const planId = 1_000_001;

test('in an account whose plan nobody has opened yet, weight and blood pressure can have a goal', async () => {
  await journal.load();
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: planId, name: 'Heart' }]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: planId, name: 'Heart' }] });
  });
  GlobalStore.changeSettings({ weight: true, systolic: true });
  GlobalStore.user_default_plan = planId;
  const editor = new GoalsEditor();
  await editor.open();
  const names = editor.goals.map(({ name }) => name);
  expect(names).toEqual(expect.arrayContaining(['backend_weight', 'backend_bp']));

  editor.change(editor.goals.find(({ name }) => name === 'backend_weight')!.id, '70');
  await editor.save();
  expect(editor.goals.find(({ name }) => name === 'backend_weight')!.value).toBe('70');
});
