import { waitFor } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import { dueOn } from '@/domain/reminders/dueOn';
import { journal } from '@/services/data';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { showToast } from '../sheets/Toast';
import { ItemDraft } from '../planItem/ItemDraft';
import { showLastDoseToast } from './showLastDoseToast';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));
jest.mock('../sheets/Toast', () => ({ ...jest.requireActual('../sheets/Toast'), showToast: jest.fn() }));
const stopFollowing = journal.onChange((keys, source) => void GlobalStore.followRecords(keys, source));
afterAll(stopFollowing);
afterEach(() => jest.useRealTimers());

const turnTo = (day: number) =>
  jest.useFakeTimers({ now: new Date(2024, 4, day, 14, 30), doNotFake: ['nextTick', 'queueMicrotask'] });

test('tells that tonight’s dose is still to come if today becomes the last day, and “No dose” cancels it', async () => {
  turnTo(20);
  await journal.load();
  await journal.clear();
  const plan = { id: 1, name: 'Treatment' };
  await journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [plan]);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: [{ ...plan, trackers: [] }] } as any);
    const none = { stack_reminders: [], supp_reminders: [], plan_reminders: [] };
    tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, none);
  });
  const evening = { ...weekdayFlags(() => true), dose_time: '20:00:00', start_date: '2024-05-20' };
  const medication = { stack_id: 1, ele_name: 'Follitropin', dose_q1: 225, dose_u1: 8 };
  const [{ id }] = await planItems.add('medication', [{ ...medication, tracker_frequency: [evening] }]);
  turnTo(22);
  await GlobalStore.reloadReminders();

  const draft = new ItemDraft('medication', { plan_id: 1, tracker_id: Number(id) });
  const before = draft.saved!;
  draft.change({ end_date: '2024-05-22' });
  await draft.save();
  showLastDoseToast(before, draft.saved!);
  const [text, options] = jest.mocked(showToast).mock.lastCall!;
  expect(text).toBe('Today is its last day. Next dose: 8:00 PM');
  const countDue = () => dueOn('2024-05-22', GlobalStore.responseArray).length;
  expect(countDue()).toBe(1);
  options!.action!.onPress();
  await waitFor(() =>
    expect(showToast).toHaveBeenLastCalledWith('No more doses from now on.', expect.anything()),
  );
  await GlobalStore.reloadReminders();
  expect(countDue()).toBe(0);
  jest.mocked(showToast).mock.lastCall![1]!.action!.onPress();
  await GlobalStore.reloadReminders();
  expect(countDue()).toBe(1);
});
