import { apiEndpoints } from '@/config/apiEndpoints';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { PlanPage } from './PlanPage';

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
  const page = new PlanPage({}, { navigate, reset: jest.fn(), addListener: () => () => undefined });
  const stop = page.startReactions();
  page.setAdding(true);
  GlobalStore.user_default_plan = otherPlan;
  page.addFromSheet(trackerOfKind('medication'));
  expect(navigate).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ plan_id: shownPlan }));
  // Once no sheet is open, the page shows the new default plan.
  expect(page.planId).toBe(otherPlan);
  stop();
});
