/*
 * Tests the service as a phone sees it: requests go in through `handle`, and the answers and the
 * next fetch of all data show what was stored. startService gives each test a new service with one
 * signed-in account and one plan, whose id 1 the request bodies rely on. The usual pattern is to
 * fetch once, remember the answer's `complete_offline_date`, write something, and fetch again
 * either everything or only the changes since then. The tests cover saving and deleting, logs,
 * reminder times, sessions, repeated requests and invalid input.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { createEmptyRequest, createEmptyVitals } from '@/domain/logs/logs';
import { JournalService } from './journalService';
import { createToken } from './providerTokens';

/**
 * Answers differ from path to path, so their fields are left untyped and the expectations check
 * them.
 */
type Answer = Record<string, any>;

const email = 'anna@example.com';
const password = 'long-enough';
const createLog = apiEndpoints.CREATE_LOG_ENDPOINT;

/** Starts a service with one account that has a plan, and signs in to it. */
async function startService() {
  const service = new JournalService({
    // The clock stands still at 09:41 on 22 May 2024, as months count from 0. Expectations can
    // therefore name exact days and times, and two fetches without a write in between are equal.
    now: () => new Date(2024, 4, 22, 9, 41),
    // Differs from the password itself, so a test can tell whether the plain password was stored.
    hashPassword: (text) => `hash of ${text}`,
    checkPassword: (text, hash) => hash === `hash of ${text}`,
  });
  const account = await service.addAccount({ email, password, name: 'anna' });
  const login = { method: 'POST', path: 'api/auth/login', body: { email, password } };
  const { newSession } = await service.handle(login);
  const sendRequest = async (method: string, address: string, body?: unknown) => {
    const [path, query = ''] = address.split('?');
    // Turns the body into what would arrive over the network. Fields that are undefined disappear,
    // which some tests use to leave out a field. A request without a body stays without one.
    const plainBody = body && JSON.parse(JSON.stringify(body));
    // A repeated write has the same key.
    const key = method === 'POST' ? JSON.stringify([path, body]) : undefined;
    const request = {
      method,
      path,
      query: Object.fromEntries(new URLSearchParams(query)),
      body: plainBody,
      key,
    };
    const { status, body: answer } = await service.handle({ ...request, session: newSession! });
    // Copied through JSON, so that an answer kept for comparison can't change along with the
    // service's data.
    return { status, answer: JSON.parse(JSON.stringify(answer)) as Answer };
  };
  // Drops the status. Tests that expect a refusal use sendRequest instead.
  const post = async (path: string, body: unknown) => (await sendRequest('POST', path, body)).answer;
  // An empty date asks for everything. With the `complete_offline_date` of an earlier answer, only
  // what has changed since then is returned.
  const fetchAll = async (since = '') =>
    (await sendRequest('GET', `api/user/all_offline_data?last_online_date=${since}`)).answer;
  // The first record of the service, which therefore gets the id 1 that createItemBody and the
  // saving cases use.
  const plan = await post('api/stacks', {
    name: 'Digestion',
    desc: '',
    img: 'image.png',
    type: '9',
    randomId: 77,
  });
  return {
    service,
    account,
    login,
    session: newSession!,
    sendRequest,
    post,
    fetchAll,
    planId: plan.id as number,
  };
}

/**
 * These paths are also the keys in the answer with all data. The one of the plan page is only a
 * beginning and needs the plan's id after it, as in `planPagePath + planId`.
 */
const {
  GET_CREATE_LOG_ENDPOINT: loggingPath,
  GET_PLAN_LIST_STACK: planListPath,
  GET_ALL_REMINDERS_ENDPOINT: remindersPath,
  GET_STACK_ALL_INFO: planPagePath,
  GET_USER_MED_SYMPTOMS_ENDPOPINT: symptomsPath,
  GET_GOALS: goalsPath,
} = apiEndpoints;

/**
 * Due on each weekday, so that tests with reminders don't depend on which day they use.
 */
const dailyPlanTime = {
  id: 5,
  plan_time: '08:00:00',
  weekly_days: [1, 1, 1, 1, 1, 1, 1],
  days_count: 0,
  start_date: null,
};
/**
 * Medications send their time as `dose_time`. The undefined `plan_time` is dropped when the body
 * is turned into JSON.
 */
const dailyDoseTime = { ...dailyPlanTime, plan_time: undefined, dose_time: '08:00:00' };
/**
 * Activities, therapies, food, drinks and stool share one path, and only `type` tells them apart.
 * Other fields come last, so a test can override the null in `tracker_plan_id`, which marks a new
 * item.
 */
const createItemBody = (type: number | string, otherFields = {}) => ({
  plans_array: [
    {
      id: 11,
      tracker_plan_id: null,
      stack_id: 1,
      plan_name: 'It',
      type,
      weekly_plan_time: [dailyPlanTime],
      ...otherFields,
    },
  ],
});
const itemInPlan = { stack_id: 1, name: 'It' };

/**
 * All kinds of things that can be saved: the request, the views that have to show it, and the request
 * that deletes it. The account's plan has the id 1.
 */
const savingCases: [
  what: string,
  path: string,
  body: object,
  views: string[],
  removal?: [path: string, idField: string],
][] = [
  [
    'a plan',
    'api/stacks',
    { name: 'It', type: '9', randomId: 78 },
    [planListPath, loggingPath],
    ['api/stacks/delete_careplan', 'stack_id'],
  ],
  [
    'an activity',
    'api/stacks/add_or_edit_plan',
    createItemBody('1'),
    [loggingPath, planPagePath, remindersPath],
    ['api/stacks/delete_plan', 'exercise_id'],
  ],
  [
    'a therapy',
    'api/stacks/add_or_edit_plan/',
    createItemBody('2'),
    [loggingPath, planPagePath, remindersPath],
    ['stacks/delete_plan', 'exercise_id'],
  ],
  [
    'a food',
    'api//stacks/add_or_edit_plan',
    createItemBody('3'),
    [loggingPath, planPagePath, remindersPath],
    ['api/stacks/delete_plan', 'exercise_id'],
  ],
  [
    'a drink',
    'api/stacks/add_or_edit_plan',
    createItemBody('6'),
    [loggingPath, planPagePath, remindersPath],
    ['api/stacks/delete_plan', 'exercise_id'],
  ],
  [
    'a stool reminder',
    'api/stacks/add_or_edit_plan',
    createItemBody(10),
    [planPagePath, remindersPath],
    ['api/stacks/delete_plan', 'exercise_id'],
  ],
  [
    'a medication',
    'api/stacks/add_or_edit_supp',
    {
      plans_array: [
        {
          id: 11,
          tracker_id: null,
          stack_id: 1,
          name: 'It',
          dose: '2',
          unit: 1,
          weekly_time: [dailyDoseTime],
        },
      ],
    },
    [loggingPath, planPagePath, remindersPath],
    ['api/stacks/delete_from_stack', 'ele'],
  ],
  [
    'a symptom',
    'api/med_symptoms/save_symp',
    { local_id: 11, stack_id: 1, symptom: 'It', weekly_plan_time: [dailyPlanTime] },
    [loggingPath, symptomsPath],
    ['symptoms/del_symp', 'symp'],
  ],
  [
    'a measurement',
    'api/logs/create_measurement',
    {
      stack_id: 1,
      new_custom_fields: [{ ...itemInPlan, id: 11, unit: 'cm', weekly_plan_time: [dailyPlanTime] }],
    },
    [loggingPath, goalsPath],
    ['api/logs/archive_field', 'custom_id'],
  ],
  [
    'a condition',
    'meds/json_save_cond',
    { cond: 'It', cond_id: '', cond_start: '2024-05-01', desc: '', stack_id: 1, local_id: 11 },
    [apiEndpoints.GET_USER_MED_CONDITIONS],
    ['api/med_conditions/json_delete_user_med_condition', 'cond_id'],
  ],
  [
    'an appointment',
    apiEndpoints.CREATE_APPOINTMENT,
    { appt_title: 'It', appt_time: '2024-06-01 09:00:00', local_id: 11 },
    [apiEndpoints.GET_ALL_APPOINTMENTS],
    [apiEndpoints.ARCHIVE_APPOINTMENT, 'appt_id'],
  ],
  [
    'a lab report',
    apiEndpoints.CREATE_LABS,
    { name: 'It', date: '2024-05-01', notes: '', imagesArray: [], local_id: 11 },
    [apiEndpoints.GET_ALL_LABS],
    ['api/tbl_lab_report/archive_lab_report', 'id'],
  ],
  [
    'an immunization',
    apiEndpoints.CREATE_IMMUNIZATION,
    { immun_list: [{ i_name: 'It', i_date: '2024-05-01', local_id: 11 }] },
    [apiEndpoints.GET_ALL_IMMUNIZATION],
    [apiEndpoints.ARCHIVE_IMMUNIZATION, 'immunity_id'],
  ],
  [
    'a category',
    'api/user/categories',
    { title: 'It', id: 107, enable: 1, isDeleted: 0 },
    [apiEndpoints.GET_CATEGORY_ENDPOINT],
  ],
  [
    'a factor',
    'api/user/factors',
    { name: 'It', id: 2001, category_id: 107, archive: 0 },
    [apiEndpoints.GET_FACTOR_ENDPOINT],
  ],
  [
    'a prompt',
    apiEndpoints.CREATE_PROMPT,
    { id: 1_900_000_011, label: 'It', desc: '' },
    [apiEndpoints.GET_ALL_PROMPTS],
    ['api/modules/delete_prompt', 'id'],
  ],
  [
    'cycle settings',
    'api/user/cycle_settings',
    { stack_id: 1, cycle: 28, notes: 'It' },
    [apiEndpoints.CYCLE_SETTINGS],
  ],
  ['a setting', 'api/user/settings', { weather_loc: 'It' }, [apiEndpoints.GET_USER_SETTINGS]],
];

describe.each(savingCases)('saving %s', (_what, path, body, views, removal) => {
  // Looks for the name including its quotation marks, so that longer texts with these letters
  // don't count. A view that is missing from the answer becomes 'null', which doesn't contain it.
  const containsItem = (answer: Answer, view: string, planId: number) =>
    JSON.stringify(answer[view === planPagePath ? planPagePath + planId : view] ?? null).includes('"It"');

  test('shows it in all views and in the next changes, only once if it is sent twice', async () => {
    const { post, fetchAll, planId } = await startService();
    // Fetched before saving, so that the later request for changes has to include the new record.
    const { complete_offline_date: before } = await fetchAll();
    const saved = await post(path, body);
    const allRecords = await fetchAll();
    // Checks the full data and the changes alike, since a phone that is up to date receives only
    // the latter.
    for (const answer of [allRecords, await fetchAll(before)]) {
      // Collects the views without the item instead of checking one by one, so a failure names all
      // of them.
      expect(views.filter((view) => !containsItem(answer, view, planId))).toEqual([]);
    }
    // The same path and body give the same key. The answer has to be the first one again, and the
    // data must stay as it was.
    expect(await post(path, body)).toEqual(saved);
    // The date of the answer is blanked on both sides, because only the records have to be equal.
    expect({ ...(await fetchAll()), complete_offline_date: '' }).toEqual({
      ...allRecords,
      complete_offline_date: '',
    });
  });

  // Categories, factors, cycle settings and settings have no request for deletion in the table, so
  // they get only the first test.
  if (!removal) return;
  test('removes it from all views when it is deleted', async () => {
    const { post, fetchAll, planId } = await startService();
    const answer = await post(path, body);
    // Some answers hold the record in `data`, as a list or alone, and others are the record
    // itself. Flattening a list around either gives the record as its first element.
    const [saved] = [answer.data ?? answer].flat();
    // Fetched after saving: this stands for a phone that already knows the item when it is
    // deleted.
    const { complete_offline_date: before } = await fetchAll();
    // The more specific ids come first. A symptom, for example, has an `id` as well, but is
    // deleted by its `users_med_symptoms_id`.
    const id = saved.users_med_symptoms_id ?? saved.users_med_conditions_id ?? saved.prompt_id ?? saved.id;
    expect(await post(removal[0], { [removal[1]]: id })).toEqual({ data: 1 });
    // A full fetch must not mention the item any more, not even as deleted.
    expect(JSON.stringify(await fetchAll())).not.toContain('"It"');
    // Phones that already have it learn of the deletion, if the view has such a flag.
    const changes = await fetchAll(before);
    const deletedFlag = /"(is_deleted|archive|is_archived)":1/;
    // Views that leave the item out of the changes are skipped. Where it still appears, it has to
    // carry a flag, or the phone would keep showing it.
    for (const view of views.filter((view) => containsItem(changes, view, planId))) {
      expect(JSON.stringify(changes[view])).toMatch(deletedFlag);
    }
  });
});

// ---------------------------------------------------------------- the journal

const time = '2024-05-22 09:00:00';
/**
 * The id 7 is the phone's own number for the log. It comes back as `cache_log_id`, next to the
 * `log_id` that the service assigns.
 */
const newLog = (stackId: number, fields: object) => ({
  ...createEmptyRequest({ stackId, id: 7, time }),
  ...fields,
});
const activity = {
  name: 'Walking',
  date: '2024-05-22',
  date_end: '2024-05-22',
  start_time: '09:00:00',
  end_time: '09:30:00',
  sets: [],
};
/**
 * A food is sent as a plain list in which the position gives the meaning, so no value may be added
 * or left out. Counting from 0, the 4711 at position 10 returns as `total_nutrients`, and the time
 * at 13 as `date_time`.
 */
const foodValues = [
  'Soup',
  '0',
  '1',
  '0',
  '1',
  '0',
  '0',
  '0',
  '',
  '',
  4711,
  null,
  '',
  time,
  '0',
  0,
  '',
  '',
  0,
];

// Each row has the fields as sent and the fields as returned, which often have other names or
// types: `med_name` becomes `name`, the unit 1 becomes 'mg', and the weight '68.5' becomes the
// number 68.5.
test.each<[string, object, object]>([
  [
    'a dose',
    {
      adherence: [
        {
          med_id: 3,
          med_name: 'Aspirin',
          el_id: null,
          dose: 0.5,
          unit: 1,
          doseTakenTime: time,
          reminder_id: 4711,
        },
      ],
    },
    {
      adherence: [
        {
          med_id: 3,
          element_id: null,
          name: 'Aspirin',
          dose: 0.5,
          unit: 'mg',
          is_taken: 1,
          date_time: time,
          reminder_id: 4711,
        },
      ],
    },
  ],
  [
    'a symptom',
    {
      symptoms: [
        { symptom_id: 3, symptom_value: 6, name: 'Cough', symptom_start_date: time, symptom_end_date: time },
      ],
    },
    { symptoms: [{ symp_id: 3, scale: 6, name: 'Cough', symptom_start: time, date_time: time }] },
  ],
  [
    'a measurement',
    {
      existing_custom_fields: [
        { id: 1000099, name: 'Pulse', value: '61', unit: 'bpm', start_time: time, is_active: 1 },
      ],
    },
    { custom_fields: [{ id: 1000099, name: 'Pulse', value: '61' }] },
  ],
  [
    'an activity',
    { activities: [activity] },
    { exercise_data: [{ exercise: 'Walking', timefrom: '09:00:00', end_time: '2024-05-22 09:30:00' }] },
  ],
  [
    'a therapy from the check-in',
    {
      therapies: [
        ['Massage', '09:00:00', '09:30:00', 'Neck', null, '2024-05-22', '2024-05-22', 1, '', '1F486'],
      ],
    },
    { therapy_data: [{ therapy: 'Massage', notes: 'Neck', start_time: time, icon_unicode: '1F486' }] },
  ],
  [
    'a therapy from a reminder',
    { therapies: [['Massage', time, time, '', 4711, 0]] },
    { therapy_data: [{ therapy: 'Massage', start_time: time, reminder_id: 4711 }] },
  ],
  [
    'a food from a reminder',
    { nutritions: [foodValues] },
    { nutrition_data: [{ food: 'Soup', total_nutrients: 4711, date_time: time }] },
  ],
  [
    'a drink',
    { fluids: [{ name: 'Tea', dose_quant: 250, unit: 'ml', start_time: time }] },
    { fluids_data: [{ name: 'Tea', dose_quant: 250, dose_unit: 'ml' }] },
  ],
  [
    'stool',
    { stool: [{ s_type: 5, quant: 2, color: 1, start_time: time }] },
    { stool_data: [{ s_type: 5, quant: 2 }] },
  ],
  [
    'weather',
    { weather: [{ temperature: '12.5', start_date: time }] },
    { weather_data: [{ temperature: '12.5' }] },
  ],
  [
    'vitals and mood',
    { daily_vitals: [{ ...createEmptyVitals(), energy: 6, weight: '68.5', mood: { value: 7 } }] },
    { energy: 6, weight: 68.5, bp_top: 0, mood: { value: 7 } },
  ],
  [
    'sleep',
    { sleep_data: { value: 431, start_time: time, end_time: time, sleepFactors: [], feeling: 2 } },
    { sleep_data: { value: 431, feeling: 2 } },
  ],
  ['a factor', { factorsArray: [{ id: 1, name: 'Travel' }] }, { factorsArray: [{ name: 'Travel' }] }],
  ['a cycle', { cycle_data: { cycle: 28, period: 5, track: 0 } }, { cycle_data: { cycle: 28 } }],
  [
    'a diary entry',
    { desc: 'Hello', diaryTitle: 'Day', diaryDate: time, picture_url: 'data:x' },
    { msg: 'Hello', diaryTitle: 'Day', picture_url: 'data:x' },
  ],
])('returns %s as it was logged', async (_kind, loggedFields, expected) => {
  const { post, fetchAll, planId } = await startService();
  const { complete_offline_date: before } = await fetchAll();
  const { entry } = await post(createLog, newLog(planId, loggedFields));
  expect(entry).toHaveLength(1);
  // Only the listed fields are compared, so further ones in the answer don't matter. What follows
  // the expected values is the same for all kinds.
  expect(entry[0]).toMatchObject({
    ...expected,
    cache_log_id: 7,
    log_date: '2024-05-22T09:00:00Z',
    date_time: time,
    stack_id: planId,
    name: 'Digestion',
  });
  // Ids that phones make up are far larger in these tests, such as 1_900_000_078. A small number
  // shows that the service has assigned its own.
  expect(entry[0].log_id).toBeLessThan(1_000_000);
  // The changes have to contain exactly this log, in the same form as in the answer to the write.
  expect((await fetchAll(before))[apiEndpoints.GET_LOG_DATA]).toEqual([{ entries: entry }]);
});

test('keeps one log if it is sent again, also after an edit', async () => {
  const { post, fetchAll, planId } = await startService();
  const request = newLog(planId, {
    desc: 'first',
    fluids: [{ name: 'Tea', dose_quant: 250, unit: 'ml', start_time: time }],
  });
  const [first] = (await post(createLog, request)).entry;
  // The drink as the phone knows it after the first answer, with the id that the service gave it.
  const kept = { ...request.fluids![0], id: first.fluids_data[0].id };
  // Moves the log to the day before and puts a second, identical drink in front of the first. As
  // the two differ only in their ids, neither position nor content could tell which one is the old
  // drink.
  const edit = {
    ...request,
    desc: 'edited',
    log_id: first.log_id,
    log_date: '2024-05-21T09:00:00Z',
    fluids: [{ ...kept, id: null }, kept],
  };
  const [edited] = (await post(createLog, edit)).entry;
  expect(edited).toMatchObject({ log_id: first.log_id, msg: 'edited', date_time: '2024-05-21 09:00:00' });
  expect(edited.fluids_data[1].id).toBe(first.fluids_data[0].id);
  // The drink without an id is new, so it gets a later id than the existing one, although it comes
  // first in the list.
  expect(edited.fluids_data[0].id).toBeGreaterThan(first.fluids_data[0].id);

  // A late repetition of the first request must not bring back the text 'first'. It is answered
  // with the log as it is after the edit.
  expect((await post(createLog, request)).entry).toEqual([edited]);
  // One day with one log: the entry has moved, and nothing is left on the day before.
  expect((await fetchAll())[apiEndpoints.GET_LOG_DATA]).toEqual([{ entries: [edited] }]);
});

test('subtracts a dose from the pills left, and links it to a reminder that the phone sent with a local id', async () => {
  const { post, fetchAll, planId } = await startService();
  // A pill has a dose of 2, and 10 pills are left. The second reminder time still has an id made
  // by the phone, which the service replaces when it saves the medication.
  const plans_array = [
    {
      id: 11,
      stack_id: planId,
      name: 'Iron',
      dose: '2',
      unit: 1,
      total_doses: 10,
      weekly_time: [dailyDoseTime, { ...dailyDoseTime, id: 1_900_000_006 }],
    },
  ];
  const { data } = await post('api/stacks/add_or_edit_supp', { plans_array });
  // Refers to the reminder by the phone's id, as a log does that was written before the phone had
  // the answer with the new one.
  const adherence = [
    {
      el_id: data[0].el_id,
      ele_name: 'Iron',
      dose: 1,
      unit: 1,
      doseTakenTime: time,
      reminder_id: 1_900_000_006,
      reminder_id_index: 1,
    },
  ];
  const log = newLog(planId, { adherence });
  const { entry } = await post(createLog, log);
  // Sent again to show that the pills are subtracted only once.
  await post(createLog, log);
  // The phone's id has been translated to the one that the service gave to the second reminder
  // time.
  expect(entry[0].adherence[0].reminder_id).toBe(data[0].tracker_frequency[1].id);
  const answer = await fetchAll();
  const shown = [
    answer[loggingPath].stacks[0].trackers,
    answer[planPagePath + planId].trackers,
    answer[remindersPath].supp_reminders,
  ];
  // A dose of 1 is half a pill of 2, so 10 − 1 / 2 = 9.5. Three views show the number and have to
  // agree.
  expect(shown.map(([medication]) => medication.total_doses)).toEqual([9.5, 9.5, 9.5]);
  expect(answer[remindersPath].supp_reminders[0].last_taken).toBe(time);

  // Editing the log so that it has less or none of the dose adds it to the pills left again.
  const { log_id } = entry[0];
  // Sends the log with its `log_id` and a smaller dose. The count starts from the 10 again and not
  // from 9.5: 10 − 0.1 / 2 = 9.95.
  await post(createLog, { ...log, log_id, adherence: [{ ...adherence[0], dose: 0.1 }] });
  expect((await fetchAll())[loggingPath].stacks[0].trackers[0].total_doses).toBe(9.95);
  await post(createLog, { ...log, log_id, adherence: [] });
  const after = await fetchAll();
  expect(after[loggingPath].stacks[0].trackers[0].total_doses).toBe(10);
  // With the dose gone from the log, the reminder has no last time either.
  expect(after[remindersPath].supp_reminders[0].last_taken).toBe('');
});

test('removes a medication’s interactions and effects from the plan when it is deleted', async () => {
  const { account, post, fetchAll, planId } = await startService();
  const effects = {
    all_interactions: [
      { name1: 'Iron', name2: 'Zinc' },
      { name1: 'Zinc', name2: 'Tea' },
    ],
    overall_effects: ['Iron', 'Zinc'].map((supp) => ({ name: 'Energy', supp, total: 1 })),
  };
  // Put into the plan directly, because no request in this file saves these fields. The rest of
  // the plan is kept.
  account.put('plans', planId, { ...account.get('plans', planId), ...effects });
  const plans_array = [
    { id: 11, stack_id: planId, name: 'Iron', dose: '2', unit: 1, weekly_time: [dailyDoseTime] },
  ];
  const { data } = await post('api/stacks/add_or_edit_supp', { plans_array });
  await post('api/stacks/delete_from_stack', { ele: data[0].id });
  // The pair of Iron and Zinc goes although Zinc is still there, since a pair needs both. Zinc and
  // Tea stays, and so does the effect of Zinc.
  expect((await fetchAll())[planPagePath + planId]).toMatchObject({
    all_interactions: [{ name1: 'Zinc' }],
    overall_effects: [{ supp: 'Zinc' }],
  });
});

test('finds interactions of medications, whichever name they were given, until one is deleted', async () => {
  const { post, fetchAll, planId } = await startService();
  // Adds a medication without reminder times, by default to the first plan, and returns its id for
  // deleting it later.
  const addMedication = async (name: string, stack_id = planId) => {
    const plans_array = [{ stack_id, name, dose: '1', unit: 1, weekly_time: [] }];
    return (await post('api/stacks/add_or_edit_supp', { plans_array })).data[0].id;
  };
  const fetchInteractions = async (since = '') =>
    (await fetchAll(since))[planPagePath + planId].all_interactions;
  await addMedication('Ramipril');
  await addMedication('Acetaminophen');
  // Taken while the plan has two medications that don't form a pair, so the interactions found
  // later must arrive as changes.
  const { complete_offline_date: before } = await fetchAll();
  expect(await fetchInteractions()).toEqual([]);
  // A German name for the substance. The next one is in small letters and has a dose and a
  // frequency in its name. Both have to be recognized.
  const aspirin = await addMedication('Acetylsalicylsäure');
  await addMedication('ibuprofen 200 mg daily');
  const pairs = (await fetchInteractions(before)).map(({ name1, name2 }: Answer) => `${name1}, ${name2}`);
  // The pairs show the names as the user typed them. Both involve ibuprofen, and neither contains
  // the acetaminophen, which is in the plan as well.
  expect(pairs).toEqual(['ibuprofen 200 mg daily, Acetylsalicylsäure', 'ibuprofen 200 mg daily, Ramipril']);
  await post('api/stacks/delete_from_stack', { ele: aspirin });
  // Deleting one of the two partners removes only its own pair.
  expect(await fetchInteractions(before)).toMatchObject([{ name2: 'Ramipril', inter_type: 1 }]);
  const { complete_offline_date: inEnglish } = await fetchAll();
  await post('api/user/settings', { user_lang: 'gr' });
  // Switching the language changes the notes, so the interactions have to be among the changes
  // even though no medication has changed.
  expect(await fetchInteractions(inEnglish)).toMatchObject([{ note: expect.stringContaining('Blutdruck') }]);

  const { complete_offline_date: beforePlans } = await fetchAll();
  // Two more plans with the same name and medication, which differ in whom they are for. Each has
  // its own `randomId`, so that the second isn't taken for a repetition of the first.
  for (const [randomId, dependent_id] of [
    [1900000001, ''],
    [1900000002, -1],
  ]) {
    const plan = await post('api/stacks', { randomId, name: 'Back', type: 8, dependent_id });
    await addMedication('Warfarin', plan.id);
  }
  // Asks what has changed on the page of the first plan, although the writes went to other plans.
  const { all_interactions, ...unchanged } = (await fetchAll(beforePlans))[planPagePath + planId];
  // The second plan is for a child.
  const ofOtherPlans = all_interactions.filter((pair: Answer) => pair.other_stack_id);
  // Warfarin was added twice, but only the one in the user's own plan counts, so there is a single
  // pair across plans.
  expect(ofOtherPlans).toMatchObject([{ name1: 'ibuprofen 200 mg daily', name2: 'Warfarin' }]);
  // Nothing but the interactions may have changed on this page.
  expect(unchanged).toEqual({});
});

test('logs all items of a plan that are due at the ticked time, only once', async () => {
  const { post, fetchAll, planId } = await startService();
  const pill = (name: string, dose_time: string, more: object = {}) => ({
    stack_id: planId,
    name,
    dose: '2',
    unit: 1,
    weekly_time: [{ ...dailyDoseTime, dose_time, ...more }],
  });
  // Set at 09:30, after the 08:00 that is ticked. The reminder of this pill wasn't there yet at
  // that time, so it isn't due on the first day.
  const addedSince = { timed_on: '2024-05-22 09:30:00' };
  await post('api/stacks/add_or_edit_supp', {
    plans_array: [
      pill('Iron', '08:00:00'),
      pill('Zinc', '20:00:00'),
      pill('Amoxicillin', '08:00:00', addedSince),
    ],
  });
  const mark = apiEndpoints.MARK_STACK_AS_TAKEN_ENDPOINT;
  await post(mark, { stack_id: planId, log_date: '2024-05-22T08:00:00' });
  // Another phone ticks the plan, too.
  await post(mark, { stack_id: String(planId), log_date: '2024-05-22T08:00:00' });
  // Selects by the time of the reminder and not by when the dose was taken. A dose that is taken
  // the evening before belongs to the next day's plan.
  const dosesOn = async (day: string) => {
    const days = (await fetchAll())[apiEndpoints.GET_LOG_DATA] as { entries: { adherence: Answer[] }[] }[];
    const doses = days.flatMap(({ entries }) => entries.flatMap(({ adherence }) => adherence));
    return doses.filter(({ reminder_time }) => reminder_time.startsWith(day));
  };
  const iron = { name: 'Iron', dose: 2 };
  // Zinc is due at 20:00 and Amoxicillin has been there only since 09:30, so one dose remains. The
  // tick came twice, the second time with the plan's id as text. That makes a different key, so
  // the service has to notice by itself that the dose is logged already. Without `taken_at`, the
  // dose gets the ticked time.
  expect(await dosesOn('2024-05-22')).toMatchObject([{ ...iron, date_time: '2024-05-22 08:00:00' }]);

  // Tick tomorrow's plan this evening. Another phone has just turned off the plan's reminders.
  await post('api/reminders/toggle_all_reminders', { stack_id: planId, toggle_value: 0, date: '2024-05-22' });
  const ahead = { stack_id: planId, log_date: '2024-05-23T08:00:00', taken_at: '2024-05-22 21:00:00' };
  // Ticked twice again, this time as an exact repetition.
  await post(mark, ahead);
  await post(mark, ahead);
  const taken = { date_time: '2024-05-22 21:00:00' };
  // On the next day, Amoxicillin is due at 08:00 as well. The doses are logged although the
  // reminders are off, with the evening before as the time of taking. Zinc is still left out.
  expect(await dosesOn('2024-05-23')).toMatchObject([
    { name: 'Amoxicillin', ...taken },
    { ...iron, ...taken },
  ]);
});

// ---------------------------------------------------------------- reminder times

test('keeps the ids of reminder times whose values stay the same', async () => {
  const { post, planId } = await startService();
  // The id is optional. Without it, the service can recognize a time only by its values.
  const at = (plan_time: string, id?: number) => ({ ...dailyPlanTime, id, plan_time });
  const plan = { stack_id: planId, plan_name: 'Walking', type: '1' };
  const save = async (more: object) =>
    (await post('api/stacks/add_or_edit_plan', { plans_array: [{ ...plan, ...more }] })).data[0];
  const created = await save({ id: 11, weekly_plan_time: [at('08:00:00', 5), at('12:00:00', 6)] });
  const [eight, twelve] = created.tracker_plan_frequency.map(({ id }: Answer) => id);
  // With `tracker_plan_id` the request is a change of the existing activity, not a new one.
  const known = { id: created.id, tracker_plan_id: created.id };
  // Covers three cases: 12:00 without an id but with known values, 18:00 as a new time, and the
  // former 08:00 moved to 08:30 with its id.
  const edited = await save({
    ...known,
    weekly_plan_time: [at('12:00:00'), at('18:00:00'), at('08:30:00', eight)],
  });
  const ids = edited.tracker_plan_frequency.map(({ id }: Answer) => id);
  // The known values and the known id keep their ids, in the order that was sent. Only 18:00 gets
  // a new one, which is later than the others.
  expect(ids).toEqual([twelve, expect.any(Number), eight]);
  expect(ids[1]).toBeGreaterThan(twelve);
  await post('api/reminders/delete_single_reminder/', { reminder_id: twelve, reminder_type: 2 });
  // The undefined times are dropped from the body. A change that doesn't mention them must leave
  // them as they are, and must not bring back the deleted one either.
  const left = await save({ ...known, notes: 'says nothing about times', weekly_plan_time: undefined });
  expect(left.tracker_plan_frequency.map(({ id }: Answer) => id)).toEqual(ids.slice(1));
});

test('merges items of the same name from two phones, with the reminder times of both', async () => {
  const { post, fetchAll, planId } = await startService();
  // The local id 11 belongs to the first phone. The second one below sends 12, another spelling
  // and another time, so only the name in any case connects the two.
  const symptom = { stack_id: planId, symptom: 'Cough', local_id: 11, weekly_plan_time: [dailyPlanTime] };
  await post('api/med_symptoms/save_symp', symptom);
  const evening = { ...dailyPlanTime, id: 9, plan_time: '20:00:00' };
  await post('api/med_symptoms/save_symp', {
    ...symptom,
    symptom: 'cough',
    local_id: 12,
    weekly_plan_time: [evening],
  });
  const [only, ...others] = (await fetchAll())[symptomsPath];
  expect(others).toEqual([]);
  // Sorted before comparing, as the order of the merged times isn't part of the rule.
  expect(only.tracker_frequency.map((time: Answer) => time.plan_time).sort()).toEqual([
    '08:00:00',
    '20:00:00',
  ]);
});

// ---------------------------------------------------------------- sessions, unknown requests, faults

test('refuses requests without a valid session', async () => {
  const { service, login, session, sendRequest } = await startService();
  expect((await service.handle({ method: 'GET', path: 'api/user/all_offline_data' })).status).toBe(401);
  expect(
    (await service.handle({ method: 'POST', path: createLog, body: {}, session: 'guessed' })).status,
  ).toBe(401);
  // A wrong password is reported by a status of 0 inside the body. It must not come with a
  // session.
  const wrong = await service.handle({ ...login, body: { email, password: 'wrong' } });
  expect(wrong).toMatchObject({ body: { status: 0 } });
  expect(wrong.newSession).toBeUndefined();
  // Searches for the password between quotation marks. The hash in this test ends with the same
  // letters, 'hash of long-enough', and would otherwise be found.
  expect(JSON.stringify(service.findAccount(email)!.data)).not.toContain(`"${password}"`);

  const out = await service.handle({ method: 'GET', path: 'api/auth/logout', session });
  // Here null tells the caller to drop its session, unlike the undefined above, which says that
  // there is no new one.
  expect(out).toMatchObject({ status: 200, newSession: null });
  // Uses the session from before signing out, which must have ended on the server too and not just
  // on the phone.
  expect((await sendRequest('GET', 'api/user/settings')).status).toBe(401);
});

test('creates separate accounts for users who hide their email address', async () => {
  const { service } = await startService();
  // The address is empty, so the provider's id is all that tells these users apart.
  const signUp = async (provider_id: string) => {
    const provider_token = createToken({ aud: 'Apple', sub: provider_id });
    const provider = { provider_name: 'Apple', provider_id, provider_token };
    const body = { email: '', ...provider, gender: '1', age: '1990-01-01' };
    return (await service.handle({ method: 'POST', path: 'api/user', body })).body;
  };
  // Two users with an empty address don't count as having the same address.
  expect([await signUp('a'), await signUp('b')]).toMatchObject([{ status: true }, { status: true }]);
  // The same provider id a second time is refused, because that user has an account already.
  expect(await signUp('a')).toMatchObject({ status: false });
});

// The status 425 means "too early" in HTTP: the request refers to something that another request
// has yet to bring. It is kept apart from 404 for a path that doesn't exist and 400 for a body
// that can't become valid by waiting.
test.each([
  ['an unknown path', 'api/stacks/nowhere', {}, 404],
  ['a log of a plan that has not arrived yet', createLog, newLog(1_900_000_078, {}), 425],
  ['a log without a day', createLog, {}, 400],
  [
    'a change of an item that has not arrived yet',
    'api/stacks/add_or_edit_plan',
    createItemBody('1', { tracker_plan_id: 1_900_000_011 }),
    425,
  ],
])('changes nothing for %s', async (_what, path, body, status) => {
  const { sendRequest, fetchAll } = await startService();
  const before = await fetchAll();
  expect((await sendRequest('POST', path, body)).status).toBe(status);
  // Compares the whole answer including its date, so a refused request must not even leave a trace
  // in the changes.
  expect(await fetchAll()).toEqual(before);
});

test('injects as many faults as requested', async () => {
  const { service, sendRequest, fetchAll } = await startService();
  const setting = { weather_loc: 'Bonn' };
  // The path is only a part of the one requested, and the fault is used up after two matching
  // requests.
  service.injectFault({ fail: 500, count: 2, path: 'user/settings' });
  service.injectFault({ loseSession: true, path: 'goals' });
  const statuses: number[] = [];
  for (let tries = 0; tries < 3; tries++)
    statuses.push((await sendRequest('POST', 'api/user/settings', setting)).status);
  // The three requests have the same key. The third one succeeds, so a failed attempt isn't
  // remembered as done.
  expect(statuses).toEqual([500, 500, 200]);
  expect((await fetchAll())['/api/user/settings'][0]).toMatchObject(setting);
  // The session is lost only at the matching path. The requests to the settings before it were not
  // affected.
  expect((await sendRequest('GET', 'api/goals')).status).toBe(401);
});

/**
 * A list with an empty entry, a list with a text as its entry, and a text in place of the list.
 */
const oddValues = [[null], ['text'], 'text'];
// Each function puts the odd value into one field of an otherwise usable body. The parameter's
// name is also the name of that field.
test.each<[path: string, body: (odd: unknown) => object]>([
  [createLog, (factorsArray) => ({ log_date: '2024-05-22 08:00:00', factorsArray })],
  [createLog, (adherence) => ({ log_date: '2024-05-22 08:00:00', adherence })],
  ['api/logs/update_factors_in_log', (factorsArray) => ({ update_list: [{ log_id: 1, factorsArray }] })],
  ['api/logs/create_measurement', (new_custom_fields) => ({ new_custom_fields })],
  ['api/goals/save_goals', (goals) => ({ goals })],
  [apiEndpoints.CREATE_FACTOR_ENDPOINT, (data) => ({ multi: true, data })],
  [apiEndpoints.CREATE_LABS, (pages) => ({ name: 'Blood', pages })],
  [apiEndpoints.CREATE_LABS, (added) => ({ name: 'Blood', pages: { added: [[added]], removed: [] } })],
  ['api/med_symptoms/save_symp', (past_times) => ({ symptom: 'Cough', past_times })],
])('refuses invalid list entries at %s, which could make a journal unreadable (%#)', async (path, body) => {
  const { sendRequest, fetchAll, planId } = await startService();
  for (const oddValue of oddValues) {
    const { status } = await sendRequest('POST', path, { stack_id: planId, ...body(oddValue) });
    expect(status).toBe(400);
  }
  // Reading everything afterwards must still work, which it wouldn't if one of the entries had
  // been stored.
  expect(await fetchAll()).toHaveProperty('complete_offline_date');
});

test('requires a date for an appointment, and keeps it if a change leaves it out', async () => {
  const { sendRequest, fetchAll } = await startService();
  const save = (body: object) => sendRequest('POST', apiEndpoints.CREATE_APPOINTMENT, body);
  const visit = { local_id: 1_900_000_011, appt_title: 'Dentist', appt_time: time };
  // Missing, empty, of the wrong type, and a text that has the form of a time but names no real
  // day.
  for (const appt_time of [undefined, '', 7, '0000-00-00 00:00:00']) {
    expect(await save({ ...visit, appt_time })).toMatchObject({ status: 400 });
  }
  const [{ id: appt_id }] = (await save(visit)).answer.data;
  // An empty time in a change is refused like in a new appointment. A change without the field is
  // accepted below and keeps the stored time.
  expect(await save({ appt_id, appt_time: '' })).toMatchObject({ status: 400 });
  expect(await save({ appt_id, appt_notes: 'Bring the card' })).toMatchObject({ status: 200 });
  expect((await fetchAll())[apiEndpoints.GET_ALL_APPOINTMENTS]).toMatchObject([
    { appt_time: time, notes: 'Bring the card' },
  ]);
});

test.each([
  ['api/logs/search_nutrition', 'food'],
  [apiEndpoints.CREATE_CAREGIVER_ENDPOINT, 'username'],
])('answers a text of ten million letters at %s without delay', async (path, field) => {
  const { service, session } = await startService();
  // More accounts make the search for a user name more expensive, since a slow comparison would be
  // repeated for each of them.
  for (let place = 0; place < 20; place++) await service.addAccount({ email: `${place}@example.com` });
  // Two letters repeated five million times. The alternating @ is hard on patterns for addresses,
  // which may start over at each of them.
  const body = { [field]: '@a'.repeat(5_000_000) };
  const began = performance.now();
  expect(await service.handle({ method: 'POST', path, body, session })).toMatchObject({ status: 200 });
  // Wide enough for a slow computer, but far too short for work that grows with the square of the
  // length.
  expect(performance.now() - began).toBeLessThan(10_000);
});

// Plain objects inherit members with these names. If the service looked up finished writes in such
// an object, it could take a new key for one that it has already seen.
test.each(['constructor', '__proto__'])('does a write with the key %s only once', async (key) => {
  const { service, session, fetchAll, planId } = await startService();
  const body = newLog(planId, { desc: 'Hello' });
  // Passed to the service directly, because sendRequest would make up a key from the path and the
  // body.
  const request = { method: 'POST', path: createLog, body, session, key };
  const first = await service.handle(request);
  // The first request has to be carried out and return the new log, rather than count as a
  // repetition.
  expect(first).toMatchObject({ status: 200, body: { entry: [{ msg: 'Hello' }] } });
  expect(await service.handle(request)).toEqual(first);
  expect((await fetchAll())[apiEndpoints.GET_LOG_DATA]).toHaveLength(1);
});
