import { apiEndpoints } from '@/config/apiEndpoints';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { journal } from '@/services/data';
import { planPageKey } from '@/domain/records/storedRecords';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { keyOfItem, PlanPage } from './PlanPage';

test('adds an item to the plan below the sheet, even if another phone has changed the default plan', async () => {
  const [otherPlan, shownPlan] = [1_000_001, 1_000_002];
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: otherPlan, name: 'Anna' },
      { id: shownPlan, name: 'Leo' },
    ]),
  );
  GlobalStore.user_default_plan = shownPlan;
  const navigate = jest.fn();
  const navigation = { navigate, reset: jest.fn(), addListener: () => () => undefined };
  const page = new PlanPage({}, navigation, { current: null });
  const stop = page.startReactions();
  page.setAdding(true);
  GlobalStore.user_default_plan = otherPlan;
  page.addFromSheet(trackerOfKind('medication'));
  expect(navigate).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ plan_id: shownPlan }));
  // Once no sheet is open, the page shows the new default plan.
  expect(page.planId).toBe(otherPlan);
  stop();
});

test('scrolls to an item that was added from the page', async () => {
  await journal.load();
  const plan_id = 1_000_003;
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: plan_id, name: 'Anna' }]);
    tx.set(planPageKey(plan_id), { trackers: [] });
  });
  const listeners = new Set<() => void>();
  const addListener = (_: string, listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const list = { toEnd: jest.fn(), reveal: jest.fn() };
  const navigation = { navigate: jest.fn(), reset: jest.fn(), addListener };
  const page = new PlanPage({ plan_id }, navigation, { current: list });
  await planItems.add('medication', [{ stack_id: plan_id, ele_name: 'Ibuprofen' }]);
  page.openNewItem(trackerOfKind('medication'));
  await planItems.add('medication', [{ stack_id: plan_id, ele_name: 'Sumatriptan' }]);
  const added = page.itemsOf('medication').find(({ ele_name }) => ele_name === 'Sumatriptan')!;
  jest.useFakeTimers();
  listeners.forEach((listener) => listener());
  jest.runAllTimers();
  jest.useRealTimers();
  expect([list.reveal.mock.calls, listeners.size]).toEqual([
    [[keyOfItem({ kind: 'medication', item: added })]],
    0,
  ]);
});
