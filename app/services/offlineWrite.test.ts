/*
 * Runs saves through the real drafts, journal and queue while `storage.setMany` rejects, to show
 * that a full storage costs the user no entry. A save changes the journal in memory first, so the
 * failed write leads to a warning and a resolved promise. The next successful store then has to
 * bring along both the record and its queued request. The connectivity mock and the rejected
 * `post` keep requests from being delivered, so that the queue still holds the write at the end.
 */
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { RecordDraft } from '@/components/records/RecordDraft';
import { apiEndpoints } from '@/config/apiEndpoints';
import { storage } from '@/platform/storage';
import { createPlan } from './createPlan';
import { appHooks, journal, session, sync } from './data';
import { httpClient } from './httpClient';
import { allowSending } from './sendSoon';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const plans = apiEndpoints.GET_PLAN_LIST_STACK;

function saveSymptom(): Promise<unknown> {
  const draft = new ItemDraft('symptom', { plan_id: 3 });
  draft.setName('Bloating');
  return draft.save();
}

function saveAppointment(): Promise<unknown> {
  const draft = new RecordDraft('appointment', undefined);
  draft.change({ title: 'Dentist', appt_time: '2024-06-01 10:00:00' });
  return draft.save();
}

beforeEach(async () => {
  jest.spyOn(httpClient, 'post').mockRejectedValue(new Error('Network Error'));
  jest.spyOn(session, 'storedUser').mockResolvedValue({ user_id: 7, username: 'ada' } as never);
  await journal.load();
  await journal.clear();
});

// A rejected promise would invite the user to save again, and the entry is in memory already.
test.each([
  ['symptom', apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, saveSymptom],
  ['appointment', apiEndpoints.GET_ALL_APPOINTMENTS, saveAppointment],
  ['plan', plans, () => createPlan({ purpose: 0, isNew: false })],
])('accepts a new %s when storage is full, warns the user, and stores it later', async (_, key, save) => {
  // The symptom and the appointment start with one stored plan. The plan case starts without it,
  // as its own new plan must be the only row counted below.
  if (key !== plans) await journal.change('server', (tx) => tx.set(plans, [{ id: 3, name: 'Heart' }]));
  const warn = jest.spyOn(appHooks, 'storageFailed').mockClear();
  // Storage fails only from here on, because the plan above has to be stored normally.
  const setMany = jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('full'));
  expect(await save()).toBeTruthy();
  expect(warn).toHaveBeenCalled();
  setMany.mockRestore();
  // Has no values of its own: the store carries the change that is still waiting in memory.
  await journal.store({});
  expect(journal.get(key)).toHaveLength(1);
  // Looks for the queued request by its key, since a record stored without its request would not
  // reach the service.
  expect(JSON.stringify(await storage.getAll(''))).toContain(journal.queue.all()[0].key);
});

test('sends a change at once when storage is full', async () => {
  await journal.change('server', (tx) => tx.set(plans, [{ id: 3, name: 'Heart' }]));
  const send = jest.spyOn(sync, 'sendAndRefresh').mockResolvedValue('offline');
  const setMany = jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('full'));
  allowSending(true);
  await saveSymptom();
  // The failed store makes `offlineWrite` call `sendSoon(0)`. Waiting for one timer turn lets that
  // send begin before it is checked.
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(send).toHaveBeenCalled();
  allowSending(false);
  setMany.mockRestore();
});
