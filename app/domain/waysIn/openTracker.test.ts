import { trackerRoute } from './openTracker';

const plans = [{ id: 1 }, { id: 2 }, { id: 3, is_deleted: 1 }];

test.each([
  ['the plan that was asked for', '1', 2, 1],
  ['the default plan when that one is gone', 3, 2, 2],
  ['the first plan when the default one is gone, too', undefined, 3, 1],
])('opens a tracker for %s', (_, planId, defaultPlanId, expected) => {
  const reminder = { reminder_id: 8, reminder_id_index: 9 };
  expect(trackerRoute('mood', { planId, reminder }, { plans, defaultPlanId })).toEqual({
    name: 'MoodTracker',
    params: { plan_id: expected, address_plan: expected, pending: false, ...reminder },
  });
});

test('opens no tracker without a plan', () => {
  expect(trackerRoute('mood', {}, { plans: [plans[2]], defaultPlanId: 3 })).toBeUndefined();
});
