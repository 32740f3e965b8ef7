/*
 * Plays a wake-up by the phone without rendering a screen. The test stores a signed-in user and
 * one daily pill, takes the handler that is registered with `onWakeUp`, calls it and counts the
 * pending reminders.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { notifications } from '@/platform/notifications';
import { onWakeUp } from '@/platform/wakeUps';
import { storage } from '@/platform/storage';
import { journal } from '@/services/data';
import { workInBackground } from './background';

// Keeps the handler in the mock's calls, so that the test can run it at a moment of its choice.
jest.mock('@/platform/wakeUps', () => ({ onWakeUp: jest.fn() }));
// Reports no connection, so the reminders have to come from the records stored below.
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));

test('an app that nobody opens plans its reminders when the phone wakes it', async () => {
  Object.assign(globalThis, { Notification: { permission: 'granted' } });
  await storage.setMany({ userDetail: '{"user_id":7,"username":"ada"}', isLogin: 'true' });
  await journal.load();
  const stack_id = 1_000_001;
  const everyDay = { on_sun: 1, on_mon: 1, on_tue: 1, on_wed: 1, on_thu: 1, on_fri: 1, on_sat: 1 } as const;
  // The same `stack_id` ties the pill to the plan in the lists below.
  const pill = { id: 5, med_id: 4, med_name: 'Ramipril', stack_id };
  await journal.change('server', (records) => {
    records.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: stack_id, name: 'Heart' }]);
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ id: stack_id, name: 'Heart' }] });
    records.set(apiEndpoints.GET_USER_SETTINGS, [{}]);
    records.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [{ ...pill, tracker_frequency: [{ id: 6, dose_time: '20:00', ...everyDay }] }],
    });
  });
  workInBackground();
  const [[wake]] = jest.mocked(onWakeUp).mock.calls;
  await wake();
  // Clears what the first wake-up scheduled, so the count shows that a second one in the same
  // process schedules everything again.
  await notifications.cancelAll();
  await wake();
  const rings = (await notifications.pending()).filter(({ data }) => data.type === 'schedule');
  // With a single dose a day at 20:00, the count must exceed the seven days of a week.
  expect(rings.length).toBeGreaterThan(7);
});
