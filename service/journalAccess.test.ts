// Only people with access can see a journal. Everybody who might try requests all kinds of data, at every
// path of the service. Add a row for each new way to give access, with what it shows.
import { createHash } from 'node:crypto';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Row, Table } from './account';
import { JournalService } from './journalService';
import { findPicture } from './profilePictures';
import { createToken } from './providerTokens';
import { personPage } from './sitePages';
import { views } from './views';
import { writes } from './writes';

const email = 'anna.berg@example.com';
const login = { email, password: 'her own words' };
/**
 * The part of the address before the @. Since wordsIn also looks for it, an answer that reveals
 * the address counts as showing her name.
 */
const herName = 'anna.berg';
const herPhoto = 'her photo';
const [closedPlan, openPlan, planOfChild, planOfBaby] = [501, 502, 503, 504];

/**
 * Has to name all tables but the excluded ones. A new table is therefore a type error here until
 * somebody adds a row for it and decides whether it is private.
 */
type Journal = Record<Exclude<Table, 'storePlans' | 'lessons' | 'lessonMarks' | 'enrolments'>, Row[]>;

/** Texts that begin with "her" are private. Texts that begin with "open" are part of a public plan. */
const journal: Journal = {
  settings: [{ id: 'settings', pharmacy: 'her pharmacy' }],
  plans: [
    { id: closedPlan, name: 'her plan', is_public: 0 },
    { id: openPlan, name: 'open plan', desc: 'open words', is_public: 1 },
    { id: planOfChild, name: 'open plan', is_public: 1, dependent_id: 'her child' },
    { id: planOfBaby, name: 'her baby', is_public: 0, dependent_id: -1 },
  ],
  items: [
    { kind: 'medication', stack_id: closedPlan, id: 601, ele_name: 'her medication', tracker_frequency: [] },
    {
      kind: 'medication',
      stack_id: openPlan,
      id: 602,
      ele_name: 'open medication',
      instr: 5,
      instr_desc: 'open instruction',
      notes: 'her note',
      total_doses: 'her stock',
      dose_q1: 'open dose',
      tracker_frequency: [
        { id: 603, dose_time: 'open time', start_date: 'her first dose', is_taken: 'her last dose' },
      ],
    },
    {
      kind: 'measurement',
      stack_id: openPlan,
      id: 604,
      name: 'open measurement',
      weekly_plan_time: [],
      value: 'her value',
      goal_value: 'her goal',
    },
    {
      kind: 'symptom',
      stack_id: openPlan,
      users_med_symptoms_id: 605,
      id: 606,
      symp_id: 606,
      name: 'open symptom',
      info: 'her reason',
      med_time: 'her first day',
      tracker_frequency: [],
    },
    {
      kind: 'symptom',
      stack_id: openPlan,
      users_med_symptoms_id: 607,
      id: 608,
      symp_id: 608,
      name: 'her former symptom',
      archive: 1,
      tracker_frequency: [],
    },
    {
      kind: 'nutrition',
      stack_id: openPlan,
      id: 609,
      type: '3',
      type_name: 'open food',
      icon_name: 'https://example.com/her picture',
      tracker_plan_frequency: [],
    },
    {
      kind: 'medication',
      stack_id: planOfChild,
      id: 625,
      ele_name: 'open medication',
      notes: 'her child coughs',
      tracker_frequency: [{ id: 626, start_date: 'her child began' }],
    },
    {
      kind: 'medication',
      stack_id: planOfBaby,
      id: 629,
      ele_name: 'her baby drops',
      notes: 'her baby spits',
      tracker_frequency: [],
    },
  ],
  planReminders: [{ id: 610, stack_id: closedPlan, dose_time: 'her reminder' }],
  logs: [
    // A dose belongs to the plan that has the medication now.
    {
      log_id: 611,
      stack_id: closedPlan,
      date_time: '2024-05-20 08:00:00',
      msg: 'her log',
      adherence: [{ item_id: 625, name: 'her child took it' }],
    },
    {
      log_id: 627,
      stack_id: planOfChild,
      date_time: '2024-05-20 09:00:00',
      msg: 'her child slept',
      adherence: [{ item_id: 601, name: 'her dose' }],
    },
    { log_id: 631, stack_id: planOfBaby, date_time: '2024-05-20 10:00:00', msg: 'her baby slept' },
  ],
  conditions: [
    { id: 612, stack_id: openPlan, name: 'her condition' },
    { id: 628, stack_id: planOfChild, name: 'her child has asthma' },
    { id: 632, stack_id: planOfBaby, name: 'her baby colic' },
  ],
  appointments: [
    { id: 613, title: 'her appointment' },
    { id: 624, title: 'her father at his doctor', patient_id: 900, patient_name: 'her father' },
  ],
  immunizations: [{ id: 614, name: 'her immunization' }],
  labReports: [{ id: 615, name: 'her lab report' }],
  categories: [{ id: 616, name: 'her category' }],
  factors: [{ id: 617, name: 'her factor' }],
  cycles: [{ id: 618, stack_id: openPlan, notes: 'her cycle' }],
  prompts: [{ id: 619, name: 'her prompt' }],
  goals: [{ id: 'sleep', value: 'her night' }],
  caregivers: [{ id: 620, name: 'her caregiver' }],
  bookmarks: [{ id: 622, kind: 'drug', name: 'her bookmark' }],
  correlations: [{ id: 623, data: ['her insight'] }],
};

/**
 * Returns the marked texts that occur, sorted and without duplicates, or an empty list if there
 * are none. A match ends at the first character that is no small letter or space, so `"notes":"her
 * note"` gives 'her note' and the picture's address gives 'her picture'. Texts in the journal must
 * keep to these letters.
 */
const wordsIn = (text: string): string[] => [
  ...new Set(text.match(/(her|open) [a-z ]+|anna\.berg/g)?.sort()),
];
/**
 * Includes the address and the photo, which are stored outside of the journal's tables.
 */
const allWords = wordsIn(JSON.stringify([journal, email, herPhoto]));
/**
 * Filtering keeps the sorted order, which the exact comparisons below depend on.
 */
const publicWords = allWords.filter((word) => word.startsWith('open'));

const bothSwitches = { allow_view: 1, allow_adherence: 1 };

/** Starts a service with the journal and several other users. */
async function startService() {
  // Receives the token of the password link when the service sends it, in place of a mailbox.
  let letter = '';
  const service = new JournalService({
    now: () => new Date(2024, 4, 22, 9, 41),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
    sendPasswordLink: (_, token) => (letter = token),
  });
  // Without a session, the request is one of somebody who is signed out.
  const post = (path: string, body: object, session?: string) =>
    service.handle({ method: 'POST', path, body, session });
  // Gives undefined if signing in fails, which later counts as signed out. Tests that depend on a
  // working session have to check it, as is done for `former`.
  const signIn = async (login: object) => (await post('api/auth/login', login)).newSession ?? undefined;
  const newcomer = async (name: string) => {
    const login = { email: `${name}@example.com`, password: 'long enough' };
    await post('api/user', login);
    return signIn(login);
  };

  // Somebody else signed up with her address before. She takes the account over with a password link.
  const provider_token = createToken({ aud: 'Apple', sub: '7' });
  const thief = { provider_name: 'Apple', provider_id: '7', provider_token, user_profile: { email } };
  await post('api/user', { ...thief, email });
  // Signs in through the provider and not with a password, so choosing a new password must also
  // end this way in.
  const former = await signIn(thief);
  // Without this check, a failed sign-in would make the later test pass for the wrong reason, as a
  // missing session sees nothing anyway.
  expect(former).toBeDefined();
  const friends = [await newcomer('eve'), await newcomer('kim'), await newcomer('dr.east')];
  const invite = async (username: string) =>
    ((await post(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, { username, ...bothSwitches }, former)).body as Row)
      .id;
  const requests = [await invite('eve'), await invite('kim')];
  // The place is valid for both lists: requests[0] belongs to eve and requests[1] to kim. Eve
  // accepts before the account is taken over, and kim tries only afterwards.
  const accept = (place: number) =>
    post('api/caregivers/acceptas_caregiver', { request_id: requests[place] }, friends[place]);
  expect((await accept(0)).status).toBe(200);
  await post('api/user/add_referral', { ref_code: 'dr.east' }, former);
  const { id: thiefsPlan } = (await post(apiEndpoints.CREATE_PLAN_ENDPOINT, { name: 'Pills' }, former))
    .body as Row;
  // Made public before the takeover, so that strangers could find it by its id.
  await post(apiEndpoints.UPDATE_PLAN_INFO, { stack_id: thiefsPlan, is_public: true }, former);
  // Sends the link, which fills `letter`. It has to be awaited before the token is used in the
  // next step. Everything above happened in the account of the person who signed up first, and
  // everything below belongs to the owner.
  await post('api/user/forgot_password', { email });
  await service.choosePassword(letter, 'her own words');

  const owner = service.findAccount(email)!;
  // The bytes of the picture are readable text, so wordsIn can recognize the photo in an answer.
  const picture = `data:image/png;base64,${Buffer.from(herPhoto).toString('base64')}`;
  // Signing in with the chosen password also shows that the takeover has worked, because the
  // upload needs a session.
  await post(apiEndpoints.UPLOAD_IMAGE_ENDPOINT, { avatar_image: picture }, await signIn(login));
  for (const [table, rows] of Object.entries(journal) as [Table, Row[]][]) {
    // Rows are put in directly, as the private texts wouldn't be valid in requests. A symptom has
    // two ids and is stored under the first, 605 and not 606. A log has only a log_id.
    for (const row of rows) owner.put(table, row.users_med_symptoms_id ?? row.id ?? row.log_id, row);
  }
  // Puts one of her private medications into the plan that was made public before the takeover. No
  // list for outsiders below contains 'her medication', so the old setting must not expose it.
  const pill = { ...journal.items[0], id: 630, stack_id: thiefsPlan };
  owner.put('items', pill.id, pill);
  // Expects that kim's invitation, sent before the takeover, is gone with status 410. The sessions
  // of eve, who had accepted, of kim and of dr.east are then all tested for access.
  const thiefsFriends = async () => {
    expect((await accept(1)).status).toBe(410);
    return friends;
  };
  return { service, owner, post, signIn, newcomer, thief, former, thiefsPlan, thiefsFriends };
}
type World = Awaited<ReturnType<typeof startService>>;

/** The ids of her records, under every field name that a request may use. */
const requestFields = {
  stack_id: openPlan,
  current_stack_id: openPlan,
  user_stack_id: closedPlan,
  stack: closedPlan,
  id: 602,
  row_id: 602,
  ele: 602,
  exercise_id: 609,
  custom_id: 604,
  symp: 605,
  reminder_id: 603,
  type: 1,
  from_date: '2024-01-01',
  to_date: '',
  appt_id: 613,
  immunity_id: 614,
  cond_id: 612,
  users_med_conditions_id: 612,
  immun_list: [{ i_id: 614 }],
  log_id: 611,
  lesson_id: 1,
  store_item_id: 1,
  condition: 612,
  food: 'food',
};

/** Returns everything that a session can read, including plans that it can copy. */
async function readAll({ service, owner, post, thiefsPlan }: World, session?: string): Promise<string> {
  const answers: unknown[] = [];
  // Collects only the body and ignores the status, because an error message could reveal
  // something, too.
  const get = async (path: string, query = {}) =>
    answers.push((await service.handle({ method: 'GET', path, query, session })).body);
  // The address of her photo can be computed by anybody.
  const address = createHash('md5').update(`${owner.userId}${herName}`).digest('hex');
  // Read as text, in which the photo shows up as 'her photo'. No picture adds an empty text, which
  // contains no words.
  answers.push(String(findPicture(service, `${address}.png`, session)?.body ?? ''));
  // The query is cut off, since `path` and `query` are separate parts of a request.
  for (const path of Object.keys(views)) await get(path.split('?')[0]);
  for (const plan of [closedPlan, openPlan, thiefsPlan]) {
    await get(`api/stacks/stack_all_info/${plan}`);
    // The answer isn't collected. What a copied plan contains shows up in the reader's own data,
    // which is fetched at the end.
    await post('api/stacks/replicate_stack_by_id', { current_stack_id: plan }, session);
  }
  await get('api/logs/log_data', { start_date: '2024-01-01' });
  for (const path of Object.keys(writes)) {
    // Left out so that the session can still send the remaining requests.
    if (path === 'api/user/disable_user') continue;
    // For lab reports, `id` is the id of a report.
    const report = path.includes('lab_report') && { id: 615 };
    // Sent as a number and as text, because a check that compares only one of the two types would
    // treat the other differently.
    for (const dependent of [owner.userId, String(owner.userId)]) {
      answers.push((await post(path, { ...requestFields, ...report, dependent }, session)).body);
    }
  }
  await get('api/caregivers/user_log_data', { user_id: String(owner.userId) });
  // The loop above asks only for the open plan, so the closed one and those of the child and the
  // baby are requested here.
  for (const stack_id of [closedPlan, planOfChild, planOfBaby]) {
    const herPlan = { dependent: owner.userId, stack_id };
    answers.push((await post('api/caregivers/get_dependent_careplan_trackers', herPlan, session)).body);
  }
  // Comes last, so that it includes what the copies and writes before it have left in the reader's
  // own account.
  await get('api/user/all_offline_data');
  return JSON.stringify(answers);
}

/**
 * `enter` prepares the access and returns the sessions to try. `sees` is the complete sorted list
 * of words for each of them: a word too many fails just like a missing one.
 */
type Reader = [who: string, enter: (world: World) => Promise<(string | undefined)[]>, sees: string[]];

/** Invites Ben as a caregiver. `answer` is what he does with the invitation. */
const inviteBen =
  (switches: object, answer?: string) =>
  async ({ post, signIn, newcomer }: World) => {
    const ben = await newcomer('ben');
    // The given switches come last and override the defaults, so `{ allow_view: 0 }` leaves only
    // the reports.
    const invitation = { username: 'ben', ...bothSwitches, ...switches };
    const { body } = await post(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, invitation, await signIn(login));
    const request_id = (body as Row).id;
    // Without an answer the invitation stays open, which is a case of its own among the readers.
    if (answer) expect((await post(`api/caregivers/${answer}`, { request_id }, ben)).status).toBe(200);
    return [ben];
  };

const inviteAndRemove = async (world: World) => {
  const sessions = await inviteBen({}, 'acceptas_caregiver')(world);
  // The journal already has the caregiver 620. The invitation adds a row after it, so the last one
  // is Ben's.
  const { id: caregiver_id } = world.owner.rows('caregivers').at(-1)!;
  await world.post('caregivers/ajax_remove_caregiver', { caregiver_id }, await world.signIn(login));
  // Ben's session from before the removal is returned, as it must lose its access without signing
  // in again.
  return sessions;
};

/**
 * Words in her care plans, conditions, appointments and saved medications. Her baby's plan is included, as a
 * baby has no account and can't invite anybody.
 */
// prettier-ignore
const carePlanWords = [
  'her baby', 'her baby colic', 'her baby drops', 'her baby spits',
  'her appointment', 'her bookmark', 'her condition', 'her first day', 'her first dose',
  'her former symptom', 'her goal', 'her last dose', 'her medication', 'her note', 'her picture', 'her plan',
  'her reason', 'her stock', 'her value',
];
/** Words in her logs, and in the medication data that is needed for counting doses. */
// prettier-ignore
const reportWords = [
  'her baby', 'her baby drops', 'her baby slept',
  'her dose', 'her first dose', 'her last dose', 'her log', 'her medication', 'her plan',
];

/**
 * Lists made of several groups need sort(), because wordsIn returns its words sorted. The short
 * ones are in order as written: 'anna.berg', then 'her photo', then the texts that begin with
 * 'open'. An empty list means that not even public plans are shown, which requires a valid
 * session.
 */
const readers: Reader[] = [
  ['somebody signed out', async () => [undefined, 'a guess'], []],
  ['a stranger', async ({ newcomer }) => [await newcomer('tom')], publicWords],
  [
    'the sender of a link',
    async ({ post, signIn, newcomer }) => {
      // Has the owner copy a plan that names its sender. The copy must not give the sender any
      // access in return.
      const sender = await newcomer('dr.west');
      const { id } = (await post(apiEndpoints.CREATE_PLAN_ENDPOINT, { name: 'Sent' }, sender)).body as Row;
      await post(apiEndpoints.UPDATE_PLAN_INFO, { stack_id: id, is_public: true }, sender);
      const copy = { current_stack_id: id, provider_name: 'dr.west' };
      const { status } = await post('api/stacks/replicate_stack_by_id', copy, await signIn(login));
      expect(status).toBe(200);
      return [sender];
    },
    publicWords,
  ],
  ['somebody whom she has invited', inviteBen({}), [herName, herPhoto, ...publicWords]],
  ['somebody who has declined', inviteBen({}, 'removeas_caregiver'), [herName, ...publicWords]],
  [
    'a caregiver with both switches off',
    inviteBen({ allow_view: 0, allow_adherence: 0 }, 'acceptas_caregiver'),
    [herName, herPhoto, ...publicWords],
  ],
  [
    'a caregiver who may see her care plans',
    inviteBen({ allow_adherence: 0 }, 'acceptas_caregiver'),
    [herName, herPhoto, ...carePlanWords, ...publicWords].sort(),
  ],
  [
    'a caregiver who may see her reports',
    inviteBen({ allow_view: 0 }, 'acceptas_caregiver'),
    [herName, herPhoto, ...reportWords, ...publicWords].sort(),
  ],
  ['a caregiver whom she has removed', inviteAndRemove, publicWords],
  [
    'somebody who had signed up with her address',
    async ({ former, signIn, thief }) => [former, await signIn(thief)],
    [],
  ],
  ['somebody whom that person had invited', async ({ thiefsFriends }) => thiefsFriends(), publicWords],
];

test('shows the whole journal to its owner', async () => {
  const world = await startService();
  // Only requires that no word is missing. The tests for other people compare the lists exactly.
  expect(wordsIn(await readAll(world, await world.signIn(login)))).toEqual(expect.arrayContaining(allWords));
});

test.each(readers)(
  'shows %s only what they may see, and lets them change nothing',
  async (_, enter, sees) => {
    // A world of its own for each reader, since an invitation in one case would change what the
    // next person sees.
    const world = await startService();
    const sessions = await enter(world);
    // Taken after `enter`, because inviting and removing somebody do change her tables. From then
    // on, all requests come from other people.
    const before = JSON.stringify(world.owner.data.tables);
    for (const session of sessions) expect(wordsIn(await readAll(world, session))).toEqual(sees);
    // readAll has sent nearly all writes with the ids of her records by now, so a single accepted
    // one would show up as a difference.
    expect(JSON.stringify(world.owner.data.tables)).toBe(before);
  },
);

test('shows only her name and her public plans on her public page', async () => {
  const { service } = await startService();
  // Her name is found although it is written with capitals. Of the open plan only name and
  // description appear, not the items in it.
  expect(wordsIn(personPage(service, 'Anna.Berg')!)).toEqual(['anna.berg', 'open plan', 'open words']);
  // An empty name must find nobody, rather than an account that has no name.
  expect(personPage(service, '')).toBeUndefined();
});
