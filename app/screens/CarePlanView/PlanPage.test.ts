import { apiEndpoints } from '@/config/apiEndpoints';
import { trackerOfKind } from '@/domain/catalogues/trackers';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { PlanPage } from './PlanPage';

test('what is added goes into the plan below the sheet, though another phone chooses another one', async () => {
  const [hers, his] = [1_000_001, 1_000_002];
  await journal.load();
  await journal.change('server', (records) =>
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: hers, name: 'Anna' },
      { id: his, name: 'Leo' },
    ]),
  );
  GlobalStore.user_default_plan = his;
  const navigate = jest.fn();
  const page = new PlanPage({}, { navigate, reset: jest.fn(), addListener: () => () => undefined });
  const stop = page.follow();
  page.setAdding(true);
  GlobalStore.user_default_plan = hers;
  page.chooseToAdd(trackerOfKind('medication'));
  expect(navigate).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ plan_id: his }));
  // The page itself follows once nothing lies over it.
  expect(page.planId).toBe(hers);
  stop();
});
