/*
 * Runs changes through a real `Journal` and `Sync`, with storage in memory and a client that only
 * notes what is posted. A change goes through `tap` into the journal, which shows it in the cached
 * lists and queues the save; `sync.send` posts the queue, and `sync.takeChanges` takes an answer
 * of the service into the cache. The tests follow a record from its local id to its saved one, and
 * check that queued changes outlast an answer that doesn't contain them.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { addRecords, editRecord, removeRecord } from '@/domain/changes/recordChanges';
import type { HealthRecordKind } from '@/domain/records/healthRecords';
import { listAt } from '@/domain/records/rows';
import type { SentItem } from '@/domain/records/savePaths';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from './journal/Journal';
import type { Transaction } from '@/domain/changes/transaction';
import { Sync } from './sync/Sync';

const plan = 1000001;
const local = { userId: 3, time: '2024-05-22 09:00:00' };

/**
 * Each post is noted in `sent` before it gets status 200 and the data from `answer`, so a test can
 * check both the number of requests and their bodies.
 */
async function openPhone(answer: (path: string, body: any) => any) {
  const journal = new Journal(createMemoryStorage());
  await journal.load();
  const sent: { path: string; body: any }[] = [];
  const post = async (path: string, body: any) => {
    sent.push({ path, body });
    return { status: 200, data: answer(path, body) };
  };
  const sync = new Sync({
    journal,
    client: { get: async () => ({ status: 200, data: {} }), post },
    isConnected: async () => true,
    renewSession: async () => true,
  });
  // Catches the recipe's result in a variable while `change` runs it; this is how a test gets the
  // local ids from `addRecords`.
  const tap = async <T>(recipe: (tx: Transaction) => T): Promise<T> => {
    let result!: T;
    await journal.change('local', (tx) => (result = recipe(tx)));
    return result;
  };
  return { journal, sync, sent, tap };
}

const dose = { immun_name: 'Tetanus', date_admin: '2024-05-01', patient_id: 3, date_time: null };

test.each<[HealthRecordKind, string, SentItem, SentItem, SentItem, SentItem]>([
  // kind, cached list, what is added, what changes, what the service answers, what the row shows after the
  // change
  [
    'appointment',
    apiEndpoints.GET_ALL_APPOINTMENTS,
    { title: 'Dentist', appt_time: '2024-06-01 10:00:00', patient_id: 3 },
    { title: 'Surgeon' },
    { id: 1000900, title: 'Surgeon', is_archived: 0 },
    { title: 'Surgeon' },
  ],
  [
    'labReport',
    apiEndpoints.GET_ALL_LABS,
    { name: 'Blood', date: '2024-05-01', notes: '', images: [] },
    { date: '2024-05-02', notes: 'fine' },
    { id: 1000900, name: 'Blood' },
    { notes: 'fine', date: '2024-05-02' },
  ],
  [
    'dose',
    apiEndpoints.GET_ALL_IMMUNIZATION,
    dose,
    { date_admin: '2024-05-02' },
    { id: 1000900, immun_name: 'Tetanus', patient_id: 3, date_admin: '2024-05-02' },
    { date_admin: '2024-05-02' },
  ],
  [
    'condition',
    apiEndpoints.GET_USER_MED_CONDITIONS,
    { name: 'IBS', med_condition: 1000077, med_time: '2024-05-01', info: '', stack_id: plan },
    { med_time: '2024-05-02', info: 'mild' },
    { users_med_conditions_id: 1000900, id: 1000077, name: 'IBS', stack_id: plan },
    { name: 'IBS', info: 'mild', med_time: '2024-05-02' },
  ],
  [
    'prompt',
    apiEndpoints.GET_ALL_PROMPTS,
    { label: 'Today', desc: 'a' },
    { label: 'Today', desc: 'b' },
    { id: 1000900, prompt_id: 1000900, label: 'Today', desc: 'b' },
    { desc: 'b' },
  ],
])(
  '%s: merges edits into the queued save, uses the saved id afterwards, and sends nothing if deleted before',
  async (...row) => {
    const [kind, key, entry, edit, saved, shown] = row;
    const { journal, sync, sent, tap } = await openPhone(() => ({ data: [saved] }));
    // A row with `is_archived` 1 counts as removed, so a kind passes whether its row is dropped or
    // only archived.
    const rows = () => listAt(journal, key).filter((one) => one.is_archived !== 1);

    const [localId] = await tap((tx) => addRecords(tx, kind, [entry], local));
    await tap((tx) => editRecord(tx, kind, localId, edit));
    expect(rows()).toEqual([expect.objectContaining(shown)]);
    expect(journal.queue.length).toBe(1);

    await sync.send();
    expect(sent).toHaveLength(1);
    // Fields of the answer win, but those it leaves out have to survive: the lab report's answer
    // has only `id` and `name`, yet `notes` and `date` stay as edited.
    expect(rows()).toEqual([expect.objectContaining({ ...shown, ...saved })]);

    // The row is now found by the id from the answer, not by `localId`. For a condition that is
    // `users_med_conditions_id`, while its `id` is the 1000077 given as `med_condition`.
    await tap((tx) => removeRecord(tx, kind, 1000900));
    expect(rows()).toEqual([]);
    await sync.send();
    expect(Object.values(sent[1].body)).toEqual([1000900]);

    const [never] = await tap((tx) => addRecords(tx, kind, [entry], local));
    // The add is still queued, so the removal takes it out of the queue instead of adding a second
    // request.
    await tap((tx) => removeRecord(tx, kind, never));
    expect(rows()).toEqual([]);
    expect(journal.queue.length).toBe(0);
  },
);

test('keeps changes of a plan, its reminders and goals, and its deletion, when an older answer arrives', async () => {
  const field = { id: 1000300, name: 'Pulse', stack_id: plan };
  // Gives the same old state each time. Taken first, it fills the cache; taken again after the
  // writes, which this test never sends, it plays the late answer.
  const answer = (): any => ({
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: plan, name: 'Old' }],
    [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks: [{ id: plan, name: 'Old', custom_fields: [field] }] },
    [apiEndpoints.GET_STACK_ALL_INFO + plan]: {
      stack_meta: [{ stack_id: plan, name: 'Old', send_reminders: 0 }],
    },
    [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: {
      plan_reminders: [{ id: 1000400, stack_id: plan, send_reminders: 0, tracker_frequency: [] }],
    },
    [apiEndpoints.GET_GOALS]: { goals: {}, custom_var: [[field]] },
  });
  const { journal, sync, tap } = await openPhone(() => ({ data: 1 }));
  await sync.takeChanges(answer());
  await tap((tx) => {
    tx.write({
      path: apiEndpoints.UPDATE_PLAN_INFO,
      data: { stack_id: plan, new_name: 'New', is_public: true },
    });
    tx.write({
      path: 'api/reminders/toggle_all_reminders',
      data: { stack_id: plan, toggle_value: false },
    });
    tx.write({
      path: 'api/goals/save_goals',
      data: { goals: [{ name: 'Pulse', id: 1000300, value: '60' }] },
    });
  });
  await sync.takeChanges(answer());
  // Searching the text of all cached answers finds an old value wherever a copy is left; the
  // plan's name alone is in three of them.
  const all = () => JSON.stringify(journal.keys().map((key) => journal.get(key)));
  expect(all()).not.toMatch(/"Old"|"send_reminders":0/);
  // One saved goal has to appear under two names: `metric_value` in the goals and `goal_value` in
  // the plan's fields.
  expect(journal.get(apiEndpoints.GET_GOALS)!.custom_var![0][0].metric_value).toBe('60');
  expect(journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0].custom_fields![0].goal_value).toBe(
    '60',
  );

  await tap((tx) => tx.write({ path: 'api/stacks/delete_careplan', data: { stack_id: plan } }));
  await sync.takeChanges(answer());
  // The ids are needed besides the name, because the cached goals and reminders don't contain the
  // plan's name.
  expect(all()).not.toMatch(/"New"|1000300|1000400/);
});
