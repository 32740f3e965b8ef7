// Other versions of the app may send anything. A single write must not make a journal unreadable for its
// owner or their caregivers.
import { apiEndpoints } from '@/config/apiEndpoints';
import { dayText } from '@/domain/basics/dates';
import { trackers } from '@/domain/catalogues/trackers';
import { filterHistory, collectLoggedDays } from '@/domain/logHistory/history';
import { hasActualEntries } from '@/domain/logs/logIndex';
import { createEmptyRequest } from '@/domain/logs/logs';
import { formOf, toSentItem, type ItemRow } from '@/domain/planItems/itemForms';
import { healthRecordKinds, recordForm, toSentItem as toSentRecord } from '@/domain/records/healthRecords';
import type { LogEntry } from '@/domain/records/records';
import { withSentItems } from '@/domain/records/savePaths';
import { collectReminders } from '@/domain/reminders/collectReminders';
import { daySections } from '@/domain/reminders/daySections';
import { occurrencesOn } from '@/domain/reminders/occurrences';
import { createTakenIndex } from '@/domain/reminders/takenIndex';
import { splitAppointments } from '@/screens/Appointments/splitAppointments';
import { healthRecordTables, type AccountData, type Row, type Table } from './account';
import { JournalService } from './journalService';
import { Phone } from './testPhone';
import { writes } from './writes';

/**
 * The log, its reminders and the query in readAll share this one day. With a different day in
 * either place, the history and the day's sections would be computed without the saved records,
 * and unreadable values in them would go unnoticed.
 */
const day = dayText();
/**
 * Same time of day as the reminders in `times`, so the logged dose and the planned time fall on
 * the same moment.
 */
const time = `${day} 08:00:00`;
/** The service's first id. */
const stack_id = 1;

/**
 * Due on all seven weekdays, so the reminders also fall on the day of the test run, whichever
 * weekday that is.
 */
const everyDay = { id: 5, weekly_days: [1, 1, 1, 1, 1, 1, 1], days_count: 0, start_date: null };
const times = [{ ...everyDay, plan_time: '08:00:00' }];
/**
 * The same reminder time again, but with an end in the past. It puts a nested list into the
 * bodies, whose values are then replaced one by one as well.
 */
const past_times = [{ ...times[0], until: '2024-01-01' }];
const symptom = { local_id: 11, stack_id, symptom: 'Cough', weekly_plan_time: times };
const measurement = { id: 11, stack_id, name: 'Waist', unit: 'cm', weekly_plan_time: times };
const condition = { local_id: 11, stack_id, cond: 'Asthma', cond_id: '', cond_start: day, desc: '' };
const factorsArray = [{ id: 1, name: 'Travel', category_id: 1, category_title: 'Life' }];
/**
 * Links a logged dose or measurement to a reminder, so that the code that matches logs to
 * reminders also gets invalid ids to read.
 */
const reminderFields = { reminder_id: 9, reminder_id_index: 0 };
const measured = { name: 'Pulse', value: '61', unit: 'bpm', start_time: time, ...reminderFields };

/**
 * Has an entry in many different sections of a log, because replaceEachValue can only damage
 * values that are present. A section that is left empty here is tested only as a whole. The edits
 * below reuse this log with the id of a stored one.
 */
const log = {
  ...createEmptyRequest({ stackId: stack_id, id: 7, time }),
  daily_vitals: [{ energy: 6, weight: '68.5', mood: { value: 7 } }],
  adherence: [
    { item_id: 3, med_id: 3, med_name: 'Iron', dose: 1, unit: 1, doseTakenTime: time, ...reminderFields },
  ],
  symptoms: [{ symptom_id: 3, symptom_value: 6, name: 'Cough', symptom_start_date: time }],
  existing_custom_fields: [{ id: 99, ...measured }],
  new_custom_fields: [{ id: 98, ...measured, name: 'Waist' }],
  activities: [
    { name: 'Walking', date: day, start_time: '09:00:00', end_time: '09:30:00', sets: [{ val_1: '1' }] },
  ],
  therapies: [['Massage', '09:00:00', '09:30:00', 'Neck', null, day, day, 1, '', '1F486']],
  nutritions: [['Soup', '0', '1', '0', '1', '0', '0', '0', '', '', 9, null, '', time, '0', 0, '', '', 0]],
  fluids: [{ name: 'Tea', dose_quant: 250, unit: 'ml', start_time: time }],
  stool: [{ s_type: 5, quant: 2, color: 1, start_time: time }],
  weather: [{ temperature: '12.5', start_date: time }],
  sleep_data: { value: 431, start_time: time, end_time: time, sleepFactors: factorsArray, feeling: 2 },
  cycle_data: { cycle: 28, period: 5, track: 0 },
  desc: 'Hello',
  diaryTitle: 'Day',
  factorsArray,
};

/** Requests that save something, in the order in which a user would send them. */
const saves: Record<string, Row> = {
  'api/stacks': { name: 'Digestion', desc: '', img: 'image.png', type: '9', randomId: 77 },
  'api/user/settings': { weather_loc: 'Bonn', user_lang: 'gr', user_default_plan: 1 },
  'api/user/update_avatar_id': { avatar: 3 },
  'api/user/do_upload': { avatar_image: 'data:image/png;base64,AAAA' },
  'api/stacks/update_careplan_info': {
    stack_id,
    new_name: 'Gut',
    desc: '',
    start_date: day,
    is_public: true,
  },
  'api/stacks/add_or_edit_plan': {
    plans_array: [{ id: 11, stack_id, plan_name: 'Walking', type: '1', weekly_plan_time: times, past_times }],
  },
  'api/stacks/add_or_edit_supp': {
    plans_array: [
      {
        id: 11,
        stack_id,
        name: 'Iron',
        dose: '2',
        unit: 1,
        total_doses: 10,
        past_times,
        weekly_time: [{ ...everyDay, dose_time: '08:00:00', dose_q: 1 }],
      },
    ],
  },
  'api/med_symptoms/save_symp': symptom,
  'api/med_symptoms/save_multi_symp': { symptoms: [{ ...symptom, symptom: 'Fever' }] },
  'api/logs/create_measurement': { new_custom_fields: [measurement] },
  'api/reminders/add_custom_field_reminders': { fields: [measurement] },
  'api/goals/save_goals': { goals: [{ name: 'weight', id: null, value: '70' }] },
  'api_v2/logs/create_log': log,
  'api/logs/mark_stack_as_taken': { stack_id, log_date: `${day}T08:00:00`, taken_at: time },
  'api/reminders/toggle_all_reminders': { stack_id, toggle_value: 1, date: day },
  'api/modules/appt_update_or_create': {
    local_id: 11,
    appt_title: 'Dentist',
    appt_time: time,
    patient_id: '',
  },
  'api/tbl_lab_report/save_lab_report': {
    local_id: 11,
    name: 'Blood',
    date: day,
    notes: '',
    imagesArray: ['data:x'],
    pages: { added: ['data:y'], removed: ['1'] },
  },
  'api/modules/immunity_multiple_update_or_create': {
    immun_list: [
      { local_id: 11, i_name: 'Flu', i_date: day, date_time: time, patient_id: 1, caregiver_id: 1 },
    ],
  },
  'meds/json_save_cond': condition,
  'api/med_conditions/save_multi_cond': { conditions: [{ ...condition, cond: 'Gout' }] },
  'api/modules/save_custom_prompt': { id: 1_900_000_011, label: 'What was good?', desc: '' },
  'api/user/categories': { id: 107, title: 'Mine', enable: 1, isDeleted: 0 },
  'api/user/factors': { id: 2001, name: 'Party', category_id: 107, archive: 0 },
  'api/user/cycle_settings': { stack_id, cycle: 28, period: 5, notes: '' },
  'api/supplements/add_to_fav': { supp_id: 10_000_001, type: 1, notes: '', is_saved: 1 },
  'caregivers/ajax_create_caregiver': { username: 'ben', fullname: 'Ben', avatar: 1, allow_view: 1 },
};

/** The body of all other requests: ids and days under all names that they use. */
// prettier-ignore
const otherRequest: Row = {
  stack_id, current_stack_id: 1, user_stack_id: 1, id: 1, ele: 1, exercise_id: 1, custom_id: 1, symp: 1,
  reminder_id: 1, appt_id: 1, immunity_id: 1, cond_id: 1, i_title: 'Flu', patient_id: 1, lesson_id: 1,
  store_item_id: 1, condition: [1], stack_type: 9, completed_date: day, type: 1, food: 'apple', image: '',
  ref_code: 'ben', request_id: 1, caregiver_id: 1, dependent: 100_002, dependent_id: 100_002,
  from_date: day, to_date: '',
};

/**
 * Passwords are kept as they are, which costs no time. That matters because findFailures starts a
 * new service for each invalid value, and readAll signs in again on a new phone.
 */
const dependencies = {
  now: () => new Date(),
  hashPassword: (text: string) => text,
  checkPassword: (text: string, hash: string) => text === hash,
};
const bothSwitches = { allow_view: 1, allow_adherence: 1 };
/**
 * Copies the account and its map of tables, but not the tables themselves, which all copies share.
 * A write that changed a table in place, instead of putting a new one into the map, would
 * therefore leak into the runs that follow.
 */
const copyOf = (data: AccountData): AccountData => ({ ...data, tables: { ...data.tables } });

/**
 * Filled once in beforeAll and then used as the starting point of every later service. It is still
 * unset while the tests are being declared, so code that runs at that time can't read it.
 */
let accounts: AccountData[];
/**
 * Anna's session is at 0 and Ben's at 1, the same order as in `accounts`. They stay in use with
 * the services that findFailures builds from the copied accounts.
 */
let sessions: string[];
/** Anna and Ben are each other's caregivers, and Anna has a record of each kind. */
beforeAll(async () => {
  const service = new JournalService(dependencies);
  sessions = [];
  for (const name of ['anna', 'ben']) {
    const login = { email: `${name}@example.com`, password: name };
    await service.addAccount({ ...login, name });
    const { newSession } = await service.handle({ method: 'POST', path: 'api/auth/login', body: login });
    sessions.push(newSession!);
  }
  const post = async (path: string, body: object, session: string): Promise<Row> => {
    // The path is compared together with the status, so that a failed setup names the request that
    // was refused.
    const answer = await service.handle({ method: 'POST', path, body: asSent(body), session });
    expect([path, answer.status]).toEqual([path, 200]);
    return answer.body as Row;
  };
  // Sent one after the other, since later bodies refer to the plan with the id 1, which the first
  // request creates.
  for (const [path, body] of Object.entries(saves)) await post(path, body, sessions[0]);
  // At place 0 Anna invites Ben, and at place 1 Ben invites Anna. The invitation goes out with the
  // session at `place`, and the other person accepts it with the one at `1 - place`.
  for (const [place, username] of ['ben', 'anna'].entries()) {
    const { caregivers } = service.allAccounts()[place].data.tables;
    // Anna already has a caregiver from the last entry of `saves`, so her invitation carries its
    // key. Without such a table the value is undefined, which asSent drops from the body.
    const caregiver_id = caregivers?.[0].key;
    const invitation = { username, caregiver_id, ...bothSwitches };
    const { id: request_id } = await post('caregivers/ajax_create_caregiver', invitation, sessions[place]);
    await post('api/caregivers/acceptas_caregiver', { request_id }, sessions[1 - place]);
  }
  accounts = service.allAccounts().map(({ data }) => data);
});

/**
 * Goes through JSON as a real request does: undefined fields disappear, and the service gets
 * objects of its own instead of the constants that the other tests share.
 */
const asSent = (body: unknown): unknown => JSON.parse(JSON.stringify(body));

/**
 * One value of each JSON type that tends to break reading code. The text 'constructor' is also the
 * name of a member that plain objects inherit, so a lookup by it finds a function where an unknown
 * name would give undefined.
 */
const oddValues = [null, 7, 'constructor', ['text']];

/** Yields copies of the body, each with one of its values replaced by an invalid one. */
function* replaceEachValue(body: unknown, place = 'body'): Generator<[place: string, body: unknown]> {
  // Leaves out 7 where the value is a number already, since it might be valid there. The value
  // wrapped in a list is added to the others, so a number gets four replacements and anything else
  // five.
  const others = oddValues.filter((value) => typeof value !== 'number' || typeof body !== 'number');
  for (const value of [...others, [body]]) yield [`${place}: ${JSON.stringify(value)}`, value];
  if (typeof body !== 'object' || body === null) return;
  for (const [name, value] of Object.entries(body)) {
    for (const [inside, replaced] of replaceEachValue(value, `${place}.${name}`)) {
      // Copies only the levels on the way to the replaced value, and shares the rest with the
      // original. For `{ a: [1] }` this gives 5 bodies for the whole, 5 for `a` and 4 for the 1
      // inside it, 14 in total.
      const changed = Array.isArray(body) ? [...body] : { ...body };
      // Object.assign works for lists too, because the names from Object.entries are then the
      // indexes.
      yield [inside, Object.assign(changed, { [name]: replaced })];
    }
  }
}

/** Reads everything as Ben's phone does as a caregiver, and as a new phone of Anna does. */
async function readAll(service: JournalService): Promise<void> {
  const [anna] = service.allAccounts();
  // The result doesn't matter. The call is here because it throws if a stored log can't be read,
  // and the same holds for the unused results below.
  anna.rows<LogEntry>('logs').forEach(hasActualEntries);
  const ofBen = { session: sessions[1], body: { dependent: anna.userId, from_date: '2024-01-01', stack_id } };
  await service.handle({ method: 'GET', path: 'api/user/all_offline_data', ...ofBen });
  // Taken from the list of writes, so a new path for a caregiver's view is read here without a
  // change to this test.
  for (const path of Object.keys(writes).filter((value) => value.includes('get_dependent'))) {
    await service.handle({ method: 'POST', path, ...ofBen });
  }

  // A phone that starts with nothing has to load and interpret the whole journal, and can't hide a
  // bad record behind data that it already had.
  const phone = await new Phone(service).start();
  await phone.signIn('anna@example.com', 'anna');
  const { journal } = phone;
  await journal.load();
  const { logs } = journal;
  const reminders = collectReminders(journal.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT), journal);
  // Goes from reminders to their occurrences on the day and on to the sections, as each step reads
  // other fields of the stored rows.
  daySections(occurrencesOn(day, { reminders, taken: createTakenIndex((value) => logs.entriesOn(value)) }));
  const units = { isCelsius: true, weight: 'kg' } as const;
  // No kinds and no search text are given, and the range is the one day on which the log was
  // saved.
  const query = { from: day, to: day, kinds: [], search: '', order: trackers, records: journal, units };
  filterHistory(collectLoggedDays(logs, query), query);
  splitAppointments(journal.get(apiEndpoints.GET_ALL_APPOINTMENTS) ?? [], time);
}

/** Returns the invalid values at which the service fails, or which it stores although reading them fails. */
async function findFailures(path: string, body: Row, changedFields?: string[]): Promise<string[]> {
  const failed: string[] = [];
  // The unchanged body comes first. If that fails, the request itself is the problem and not the
  // invalid value.
  for (const [place, invalidBody] of [['the app’s own', body], ...replaceEachValue(body)] as const) {
    // Starts from the prepared accounts again, so that a value that was stored in one round can't
    // cause the failure of the next.
    const service = new JournalService({ ...dependencies, accounts: accounts.map(copyOf) });
    // The versions of both accounts joined to one text, because a request by Anna may also change
    // Ben's account.
    const versions = () => service.allAccounts().map(({ data }) => data.version);
    const before = versions().join();
    const request = { method: 'POST', path, body: asSent(invalidBody), session: sessions[0], changedFields };
    try {
      const { status } = await service.handle(request);
      // Reading is slow, so it is done only if the request succeeded and a version changed. A
      // refusal is a good result here. Disabling the user is left out because readAll has to sign
      // in to Anna's account afterwards.
      if (status < 300 && versions().join() !== before && path !== 'api/user/disable_user')
        await readAll(service);
    } catch (error) {
      // Catches errors of the request as well as of reading, and goes on, so that one run lists
      // all the values that fail.
      failed.push(`${place}: ${error}`);
    }
  }
  return failed;
}

// Runs over the service's own list of writes, so a new path is included at once. It is sent
// otherRequest until it has a body in `saves`. The long timeout is needed because a body with many
// values means as many services.
test.each(Object.keys(writes))(
  'stores nothing unreadable from %s',
  async (path) => {
    expect(await findFailures(path, saves[path] ?? otherRequest)).toEqual([]);
  },
  30_000,
);

/** Requests that the app sends to change existing records. */
const edits: [what: string, edit: () => [path: string, body: Row]][] = [
  ...(['activity', 'medication', 'symptom', 'measurement'] as const).map((kind): (typeof edits)[number] => [
    kind,
    () => {
      const { edit } = formOf(kind);
      // Looked up when the test runs. The list of edits is built while the file loads, before
      // beforeAll has stored any item, which is why each edit is a function.
      const item = rowsOf('items').find((row) => row.kind === kind) as ItemRow;
      return [edit.path, withSentItems(edit, {}, [toSentItem(kind, item, false)])];
    },
  ]),
  ...healthRecordKinds.map((kind): (typeof edits)[number] => [
    kind,
    () => {
      const form = recordForm(kind);
      const [row] = rowsOf(healthRecordTables[kind]);
      // The id is set last, under the name that requests use for it, so that the service takes the
      // entry for a change and not for a new record.
      const entry = { ...toSentRecord(form, row, false), [form.sentId]: row[form.id] };
      return [form.edit.path, withSentItems(form.edit, {}, [entry])];
    },
  ]),
  ['log', () => [apiEndpoints.CREATE_LOG_ENDPOINT, { ...log, ...existingLogId() }]],
  [
    'log’s factors',
    () => ['api/logs/update_factors_in_log', { update_list: [{ ...existingLogId(), factorsArray }] }],
  ],
];
/**
 * Used further up, but only inside functions that are called later, when both this constant and
 * the accounts exist.
 */
const existingLogId = () => ({ log_id: rowsOf('logs')[0].log_id });
const rowsOf = (table: Table): Row[] => accounts[0].tables[table]!.map(({ row }) => row);

test.each(edits)(
  'stores nothing unreadable from a change of an existing %s',
  async (_, edit) => {
    const [path, body] = edit();
    // Takes the first entry in the body that has a stack_id, or else the body itself. For the
    // log's factors, the list holds only an entry without stack_id, so the changed fields are
    // those of the body: `update_list`.
    const [entry = body] = Object.values(body)
      .flat()
      .filter((row) => typeof row === 'object' && row?.stack_id);
    expect(await findFailures(path, body, Object.keys(entry))).toEqual([]);
  },
  30_000,
);

test.each(['toString', '__proto__'])('refuses records with a field named %s', async (name) => {
  const service = new JournalService({ ...dependencies, accounts: accounts.map(copyOf) });
  // Parsed from text on purpose. In an object literal, a `__proto__` key would set the prototype,
  // while JSON.parse creates a field with that name, as it would arrive in a request.
  const body = JSON.parse(`{ "weather_loc": [{ "${name}": 1 }] }`) as unknown;
  const request = { method: 'POST', path: 'api/user/settings', body, session: sessions[0] };
  expect(await service.handle(request)).toMatchObject({ status: 400 });
});
