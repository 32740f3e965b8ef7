import { apiEndpoints } from '@/config/apiEndpoints';
import { createEmptyRequest } from '@/domain/logs/logs';
import {
  addItems,
  editItem,
  removeItem,
  removeReminderTime,
  reorderItems,
} from '@/domain/changes/itemChanges';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import { findItem, itemsOf } from '@/domain/planItems/itemViews';
import { removePlan } from '@/domain/changes/removePlan';
import type { ReminderTime } from '@/domain/records/records';
import { weekdayFlags } from '@/domain/planItems/scheduleRows';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { planPageKey } from '@/domain/records/storedRecords';
import { createMemoryStorage } from '@/platform/memoryStorage';
import { Journal } from './journal/Journal';
import type { Transaction } from '@/domain/changes/transaction';
import { Sync } from './sync/Sync';

const plan = 1000001;
const page = planPageKey(plan);
const now = new Date(2024, 4, 22, 9, 41);
const daily: ReminderTime = {
  plan_time: '08:00:00',
  on_sun: 1,
  on_mon: 1,
  on_tue: 1,
  on_wed: 1,
  on_thu: 1,
  on_fri: 1,
  on_sat: 1,
};

/** The service's data before these tests add items. */
const account = (): any => {
  const other = {
    id: 1000500,
    stack_id: plan,
    type_name: 'Other',
    name: 'Other',
    type: '1',
    tracker_plan_frequency: [],
  };
  return {
    [apiEndpoints.GET_PLAN_LIST_STACK]: [{ id: plan, name: 'Digestion' }],
    [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: {
      stacks: [
        {
          id: plan,
          name: 'Digestion',
          activities: [other],
          therapies: [],
          nutritions: [],
          fluids: [],
          trackers: [],
          user_symptoms: [],
          custom_fields: [],
        },
      ],
    },
    [page]: {
      stack_meta: [{ stack_id: plan, user_id: 3, send_reminders: 0 }],
      activity: [other],
      therapy: [other],
      nutrition: [other],
      fluids: [other],
      trackers: [other],
      trackers_reminders: {},
      is_owner: true,
      total_reminders: 0,
    },
    [apiEndpoints.GET_ALL_REMINDERS_ENDPOINT]: {
      plan_reminders: [],
      stack_reminders: [],
      supp_reminders: [],
    },
    [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT]: [
      { ...other, users_med_symptoms_id: 1000501, archive: 0 },
    ],
    [apiEndpoints.GET_GOALS]: { goals: { weight: 70 }, custom_var: [[other]] },
  };
};

const entriesOf = (body: any): any[] =>
  body.plans_array ?? body.symptoms ?? body.new_custom_fields ?? body.fields ?? [body];

async function openPhone(failure: (path: string) => string | undefined = () => undefined) {
  const journal = new Journal(createMemoryStorage());
  await journal.load();
  const sent: { path: string; body: any }[] = [];
  let lastId = 1001000;
  const idOf = (id: number) => (id < 1_900_000_000 ? id : ++lastId);
  const save = (entry: any) => ({
    ...entry,
    id: idOf(entry.tracker_plan_id ?? entry.tracker_id ?? entry.id),
    symp_id: idOf(entry.symp_id),
    users_med_symptoms_id: idOf(entry.users_med_symptoms_id),
    weekly_plan_time: (entry.weekly_plan_time ?? entry.weekly_time ?? []).map((time: any) => ({
      reminder_id: idOf(time.id),
    })),
    weekly_time: undefined,
  });
  const post = async (path: string, body: any) => {
    sent.push({ path, body });
    const error = failure(path);
    if (error) throw new Error(error);
    if (path === apiEndpoints.CREATE_LOG_ENDPOINT)
      return {
        status: 200,
        data: { entry: [{ ...body, log_id: ++lastId, date_time: '2024-05-22 09:41:00' }] },
      };
    const rows = entriesOf(body).map(save);
    return { status: 200, data: path.endsWith('save_multi_symp') ? [{ msg: rows }] : { data: rows } };
  };
  const sync = new Sync({
    journal,
    client: { get: async () => ({ status: 200, data: {} }), post },
    isConnected: async () => true,
    renewSession: async () => true,
  });
  await sync.takeChanges(account());
  const tap = async <T>(recipe: (tx: Transaction) => T): Promise<T> => {
    let result!: T;
    await journal.change('local', (tx) => (result = recipe(tx)));
    return result;
  };
  return { journal, sync, sent, tap, merge: (answer = account()) => sync.takeChanges(answer) };
}

test('merges a second measurement of the same name into the first one, with the reminder times of both', async () => {
  const { journal, tap } = await openPhone();
  const add = (name: string, times: ReminderTime[]) =>
    tap((tx) => addItems(tx, 'measurement', [{ name, stack_id: plan, weekly_plan_time: times }], now));
  const [first] = await add('Waist', [daily]);
  expect((await add('waist', []))[0].id).toBe(first.id);
  const [again] = await add('Waist', [{ ...daily, plan_time: '20:00:00' }]);
  expect([again.id, (again.weekly_plan_time as object[]).length]).toEqual([first.id, 2]);
  expect(views(journal, 'Waist')).toEqual(own);
  expect(journal.queue.length).toBe(1);
});

const nameOf = (row: ItemRow) => row.type_name ?? row.name ?? row.ele_name;

/** Counts an item by name in each view: logging, plan page, reminders and its own list. */
function views(journal: Journal, name: string): number[] {
  const count = (...lists: any[]) => lists.flat(3).filter((row) => row && nameOf(row) === name).length;
  const lists = (holder: any) => Object.values(holder ?? {}).filter(Array.isArray);
  const info = journal.get(page)!;
  return [
    count(lists(journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)!.stacks[0])),
    count(lists(info), lists(info.trackers_reminders)),
    count(lists(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT))),
    count(
      journal.get(apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT),
      journal.get(apiEndpoints.GET_GOALS)!.custom_var,
    ),
  ];
}

const inPlan = [1, 1, 1, 0];
const builtIn = [0, 1, 1, 0];
const own = [1, 0, 0, 1];
const nowhere = [0, 0, 0, 0];

test.each<[TrackerKind, ItemRow, number[]]>([
  ['medication', { ele_name: 'Iron', dose_q1: 0.05, dose_u1: 1 }, inPlan],
  ['symptom', { name: 'Iron' }, own],
  ['measurement', { name: 'Iron', unit: 'mg' }, own],
  ['activity', { type_name: 'Iron' }, inPlan],
  ['therapy', { type_name: 'Iron' }, inPlan],
  ['nutrition', { type_name: 'Iron', nutri_info: { calories: 100, micros: { iron: 2 } } }, inPlan],
  ['fluid', { type_name: 'Iron', dose_u1: 'ml' }, inPlan],
  ['diary', { type_name: 'Iron' }, builtIn],
  ['factor', { type_name: 'Iron', type_id: 1000777 }, builtIn],
  ['sleep', { type_name: 'Iron' }, builtIn],
  ['stool', { type_name: 'Iron' }, builtIn],
  ['weather', { type_name: 'Iron' }, builtIn],
  ['mood', { type_name: 'Iron' }, builtIn],
  ['assessment', { type_name: 'Iron' }, builtIn],
  ['cycle', { type_name: 'Iron' }, builtIn],
])('%s: shows an item once in each of its views, and nowhere after removal', async (kind, item, expected) => {
  const { journal, sync, sent, tap, merge } = await openPhone();
  const { id: idField, times } = formOf(kind);
  const shown = () => views(journal, 'Iron');
  const time = kind === 'medication' ? { ...daily, plan_time: undefined, dose_time: '08:00:00' } : daily;

  const [added] = await tap((tx) => addItems(tx, kind, [{ ...item, stack_id: plan, [times]: [time] }], now));
  expect(shown()).toEqual(expected);
  await merge();
  expect(shown()).toEqual(expected);

  // An edit changes the queued save.
  await tap((tx) =>
    editItem(tx, kind, { [idField]: added[idField], icon_unicode: '2696', notes: 'new', info: 'new' }),
  );
  expect(journal.queue.length).toBe(1);
  await merge();
  expect(shown()).toEqual(expected);

  expect(await sync.send()).toBe('done');
  expect(sent).toHaveLength(1);
  expect(
    entriesOf(sent[0].body)[0].tracker_plan_id ?? entriesOf(sent[0].body)[0].tracker_id ?? null,
  ).toBeNull();
  const saved = await tap((tx) => itemsOf(tx, kind, plan).find((row) => nameOf(row) === 'Iron')!);
  expect(saved[idField]).toBeLessThan(1_900_000_000);
  expect(saved[times]![0].id).toBeLessThan(1_900_000_000);
  expect(shown()).toEqual(expected);

  // The next answer brings the service's own rows.
  const fromService = Object.fromEntries(Object.keys(account()).map((key) => [key, journal.get(key)]));
  await merge(fromService);
  expect(shown()).toEqual(expected);

  // Once the item is delivered, edits and deletions are separate requests.
  await tap((tx) => editItem(tx, kind, { [idField]: saved[idField], item_pos: 7 }));
  await merge(fromService);
  expect(shown()).toEqual(expected);
  expect(await tap((tx) => findItem(tx, kind, saved[idField])?.item_pos)).toBe(7);
  await tap((tx) => removeItem(tx, kind, saved));
  expect(shown()).toEqual(nowhere);
  await merge(fromService);
  expect(shown()).toEqual(nowhere);
  expect(journal.queue.length).toBe(1);
  await sync.send();
  expect(Object.values(sent[1].body)).toContain(saved[idField]);

  // Deleting an undelivered item leaves nothing to send.
  const [never] = await tap((tx) => addItems(tx, kind, [{ ...item, stack_id: plan }], now));
  await tap((tx) => removeItem(tx, kind, never));
  await merge();
  expect(shown()).toEqual(nowhere);
  expect(journal.queue.length).toBe(0);
});

test('replaces local ids of an item and its reminder times in queued logs, edits and deletions', async () => {
  const { sync, sent, tap } = await openPhone();
  await tap((tx) => {
    const [pain] = addItems(
      tx,
      'symptom',
      [{ name: 'Pain', stack_id: plan, tracker_frequency: [daily] }],
      now,
    );
    const [pulse] = addItems(
      tx,
      'measurement',
      [{ name: 'Pulse', stack_id: plan, weekly_plan_time: [daily] }],
      now,
    );
    const [walk] = addItems(
      tx,
      'activity',
      [{ type_name: 'Walk', stack_id: plan, tracker_plan_frequency: [daily] }],
      now,
    );
    addItems(
      tx,
      'medication',
      [{ ele_name: 'Iron', stack_id: plan, symp_id: pain.users_med_symptoms_id }],
      now,
    );
    const log: any = createEmptyRequest({ stackId: plan, id: 1_900_009_999, time: '2024-05-22 09:41:00' });
    log.symptoms = [{ symptom_id: pain.symp_id, name: 'Pain', reminder_id: pain.tracker_frequency![0].id }];
    log.existing_custom_fields = [
      { id: pulse.id, name: 'Pulse' },
      { id: `custom_${pulse.id}`, name: 'Pulse' },
    ];
    log.therapies = [
      ['Walk', '2024-05-22 09:41:00', '2024-05-22 09:41:00', '', walk.tracker_plan_frequency![0].id, 0],
    ];
    const { id: reminder_id } = pain.tracker_frequency![0];
    const drink = { name: 'Tea', dose_quant: 200, unit: 'ml', start_time: '2024-05-22 09:41:00' };
    log.fluids = [{ ...drink, reminder_id }];
    log.factorsArray = [{ id: 700, name: 'Gas', reminder_id }];
    tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data: log });
  });
  await sync.send();
  const log = sent.at(-1)!;
  expect(log.path).toBe(apiEndpoints.CREATE_LOG_ENDPOINT);
  const { symptoms, existing_custom_fields: fields, therapies, fluids, factorsArray } = log.body;
  const drug = sent.find(({ path }) => path === apiEndpoints.CREATE_EDIT_DRUG_ENDPOINTS)!.body.plans_array[0];
  const named = [
    symptoms[0].symptom_id,
    symptoms[0].reminder_id,
    fields[0].id,
    therapies[0][4],
    fluids[0].reminder_id,
    factorsArray[0].reminder_id,
    drug.symp_id,
  ];
  for (const id of named) expect(id).toBeLessThan(1_900_000_000);
  expect(fields[1].id).toBe(`custom_${fields[0].id}`);
});

test.each([
  ['lost on its way', 'Network Error', 'stopped'],
  ['refused', 'Request failed with status code 500', 'done'],
])('removes an item by its saved id after its save was %s', async (_name, error, outcome) => {
  let isFailing = true;
  const savePath = apiEndpoints.ADD_OR_DELETE_PLAN_ENDPOINT;
  const { journal, sync, sent, tap, merge } = await openPhone((path) =>
    isFailing && path === savePath ? error : undefined,
  );
  const [walk] = await tap((tx) => addItems(tx, 'activity', [{ type_name: 'Walk', stack_id: plan }], now));
  expect(await sync.send()).toBe(outcome);
  await tap((tx) => removeItem(tx, 'activity', walk));
  await sync.send();
  isFailing = false;
  await sync.send();
  expect(sent.slice(-2).map(({ path }) => path)).toEqual([savePath, 'api/stacks/delete_plan']);
  expect(sent.at(-1)!.body.exercise_id).toBeLessThan(1_900_000_000);
  await merge();
  expect(views(journal, 'Walk')).toEqual(nowhere);
  expect(journal.queue.length).toBe(0);
});

test('keeps the saves, times and order of two items with the same name apart', async () => {
  const { journal, tap } = await openPhone();
  const stool = {
    type_name: 'backend_stool',
    stack_id: plan,
    tracker_plan_frequency: [daily, { ...daily, plan_time: '20:00:00' }],
  };
  const items = await tap((tx) => addItems(tx, 'stool', [stool, stool], now));
  await tap((tx) => removeReminderTime(tx, 'stool', items[0], items[0].tracker_plan_frequency![0].id!));
  await tap((tx) => reorderItems(tx, 'stool', items));
  const rows = await tap((tx) => itemsOf(tx, 'stool', plan));
  expect(rows.map((row) => [row.id, row.item_pos, row.tracker_plan_frequency!.length])).toEqual([
    [items[0].id, 1, 1],
    [items[1].id, 0, 2],
  ]);
  await tap((tx) => removeItem(tx, 'stool', items[0]));
  expect(
    journal.queue.all().flatMap((write) => write.data.plans_array.map((entry: any) => entry.id)),
  ).toEqual([items[1].id]);
});

test('removes the effects of a deleted or moved medication, and renumbers a plan’s drinks', async () => {
  const { journal, tap } = await openPhone();
  const effects = {
    all_interactions: [
      { name1: 'Iron', name2: 'Zinc' },
      { name1: 'Zinc', name2: 'Tea' },
    ],
    overall_effects: ['Iron', 'Zinc'].map((name) => ({ name: 'Energy', supp: [name], total: 1 })),
  };
  await tap((tx) => tx.set(page, { ...tx.get(page)!, ...effects }));
  const [iron] = await tap((tx) => addItems(tx, 'medication', [{ ele_name: 'Iron', stack_id: plan }], now));
  await tap((tx) => removeItem(tx, 'medication', iron));
  expect(journal.get(page)).toMatchObject({
    all_interactions: [{ name1: 'Zinc' }],
    overall_effects: [{ supp: ['Zinc'] }],
  });
  const zinc = { id: 7, ele_name: 'Zinc', stack_id: plan };
  await tap((tx) => tx.set(page, { ...tx.get(page)!, trackers: [zinc] }));
  await tap((tx) => editItem(tx, 'medication', { ...zinc, dose_q1: 2 }, now));
  expect(journal.get(page)!.all_interactions).toHaveLength(1);
  await tap((tx) => editItem(tx, 'medication', { ...zinc, stack_id: 1000002 }, now));
  expect(journal.get(page)).toMatchObject({ all_interactions: [], overall_effects: [] });

  const names = ['Tea', 'Milk', 'Juice'];
  const drinks = await tap((tx) =>
    addItems(
      tx,
      'fluid',
      names.map((type_name) => ({ type_name, stack_id: plan })),
      now,
    ),
  );
  await tap((tx) => removeItem(tx, 'fluid', drinks[1]));
  const left = await tap((tx) => itemsOf(tx, 'fluid', plan));
  expect(left.map(({ item_pos }) => item_pos).sort()).toEqual(left.map((_, place) => place));
});

test('leaves no data and no writes of a plan that was created and deleted offline', async () => {
  const { journal, tap } = await openPhone();
  const data = {
    name: 'Sleep',
    desc: '',
    img: 'image.png',
    type: '5',
    conditions: [],
    randomId: 1_900_000_042,
  };
  await tap((tx) => {
    tx.write({
      path: apiEndpoints.CREATE_PLAN_ENDPOINT,
      data,
      local: { time: '2024-05-22 09:00:00', userId: 3 },
    });
    addItems(tx, 'symptom', [{ name: 'Awake', stack_id: 1_900_000_042 }], now);
    tx.write({
      path: apiEndpoints.CREATE_LOG_ENDPOINT,
      data: createEmptyRequest({ stackId: 1_900_000_042, id: 7, time: '2024-05-22 09:41:00' }),
    });
  });
  await tap((tx) => removePlan(tx, 1_900_000_042));
  expect(journal.queue.length).toBe(0);
  expect(journal.logs.days()).toEqual([]);
  expect(JSON.stringify(journal.keys().map((key) => journal.get(key)))).not.toMatch(/Awake|Sleep/);
});

test('ends reminders with their medication, unless they have a last day of their own', async () => {
  const { journal, tap } = await openPhone();
  const info = journal.get(page)!;
  await tap((tx) => tx.set(page, { ...info, stack_meta: [{ id: plan, end_date: '2024-07-01' }] }));
  const time = (end_date: string | null, more = {}) => ({
    ...daily,
    dose_time: '08:00:00',
    end_date,
    ...more,
  });
  const once = { ...weekdayFlags(() => false), days_count: 0, start_date: '2024-06-30' };
  const tracker_frequency = [time(null), time('2024-06-10'), time('2024-06-30', once)];
  const [{ id }] = await tap((tx) =>
    addItems(
      tx,
      'medication',
      [{ ele_name: 'Iron', stack_id: plan, end_date: '2024-06-30', tracker_frequency }],
      now,
    ),
  );
  const ends = async (end_date?: string | null) => {
    const item = await tap((tx) =>
      end_date === undefined ? findItem(tx, 'medication', id)! : editItem(tx, 'medication', { id, end_date }),
    );
    return item.tracker_frequency!.map((one) => one.end_date);
  };
  expect(await ends()).toEqual(['2024-06-30', '2024-06-10', '2024-06-30']);
  expect(await ends('2024-07-01')).toEqual(['2024-07-01', '2024-06-10', '2024-06-30']);
  const planWrites = () => journal.queue.all().filter(({ path }) => path === apiEndpoints.UPDATE_PLAN_INFO);
  expect(planWrites()).toEqual([]);
  await ends('2024-08-15');
  // The other items of the plan stay.
  expect(planWrites().map(({ data }) => data)).toEqual([{ stack_id: plan, end_date: '2024-08-15' }]);
  expect(await ends(null)).toEqual([null, '2024-06-10', '2024-06-30']);
  expect(planWrites()).toHaveLength(1);
});

test('keeps the name and id of a medication that is edited', async () => {
  const { sent, sync, tap } = await openPhone();
  const [{ id }] = await tap((tx) =>
    addItems(tx, 'medication', [{ med_name: 'Ramipril', med_id: 7, stack_id: plan }], now),
  );
  const changed = await tap((tx) => editItem(tx, 'medication', { id, dose_q1: 2.5 }));
  expect(changed).toMatchObject({ med_name: 'Ramipril', med_id: 7 });
  expect([changed.ele_name ?? null, changed.el_id ?? null]).toEqual([null, null]);
  await sync.send();
  const [entry] = sent[0].body.plans_array;
  expect([entry.med_name, entry.ele_name ?? null, entry.dose]).toEqual(['Ramipril', null, '2.5']);
});
