import { apiEndpoints } from '@/config/apiEndpoints';
import { planStoreKey } from '@/domain/records/storedRecords';
import { noAccountId } from '@/domain/plans/persons';
import { appHooks, journal, session } from '@/services/data';
import { httpClient } from '@/services/httpClient';
import store from './GlobalStore';
import { copyReferredPlan, startOfferedPlan } from './offeredPlans';

// Jest moves these two calls above the imports, so the modules loaded there already get the
// replacements. The connection always reports online: an "offline" outcome below comes from a
// failing request or login.
jest.mock('@/platform/secureStorage', () => ({ secureStorage: { get: async () => null } }));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => true } }));

const plans = apiEndpoints.GET_PLAN_LIST_STACK;
const offer = { planId: '42', provider: 'DRWEST' };

/**
 * The path and body of each POST, in the order sent. A request whose answer is an error is
 * recorded, too.
 */
let sent: [string, any][];
/**
 * The POST answers by path. An `Error` is thrown instead of returned.
 */
let answers: Record<string, unknown>;
let asked: string[];
let told: string[];
/**
 * The body that the request for the plan's details gets, or an `Error` to make that request fail.
 */
let plan: unknown;
/** The linked provider at the service. */
let linked: string | null;
/** The user's answer to "Who is it for?" */
let whom: number | null | undefined;

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  store.updateUserId(42);
  Object.assign(store, { user_default_plan: null, loadConfetti: false, referral_code: null });
  [sent, asked, told] = [[], [], []];
  answers = {
    'api/user/add_referral': { status: true },
    'api/stacks/replicate_stack_by_id': { success: true, id: 1000009 },
  };
  jest.spyOn(session, 'renew').mockResolvedValue(true);
  [plan, linked, whom] = [{ stack_meta: [{ id: 42 }] }, null, null];
  const user = { user_id: 42, username: 'anna', email: '', age: 40, user_lang: 'en' };
  // Reads `linked` at each call, so a provider linked during a test is seen by the next look at
  // the user.
  jest.spyOn(session, 'storedUser').mockImplementation(async () => ({ ...user, referral_code: linked }));
  jest.spyOn(httpClient, 'get').mockImplementation(async (path) => {
    if (!path.includes('stack_all_info') || plan instanceof Error) throw plan;
    return { data: plan, status: 200 };
  });
  jest.spyOn(httpClient, 'post').mockImplementation(async (path, body) => {
    sent.push([path, body]);
    // Linking takes effect even if the answer set for this path is a refusal or an error.
    if (path === 'api/user/add_referral') linked = (body as Record<string, string>).ref_code;
    if (answers[path] instanceof Error) throw answers[path];
    return { data: answers[path], status: 200 };
  });
  // `push` returns the new length, so this records the question and then answers no. Tests that
  // need a yes replace it.
  appHooks.ask = async (question) => asked.push(question) > 0 && false;
  appHooks.askPlanPerson = async () => whom;
  appHooks.askPersonName = async () => 'Leo';
  appHooks.tell = async (message) => void told.push(message);
});

test('copies a provider’s plan, and makes it the default one', async () => {
  linked = 'DRWEST';
  expect(await copyReferredPlan(offer)).toBe('copied');
  // The order matters: access for the provider is sent before the copy, even though this provider
  // is linked already. The offer's id "42" goes out as a number.
  expect(sent).toEqual([
    ['api/user/add_referral', { ref_code: 'DRWEST' }],
    ['api/stacks/replicate_stack_by_id', { current_stack_id: 42, provider_name: 'DRWEST' }],
  ]);
  expect([store.user_default_plan, store.loadConfetti, asked, told]).toEqual([1000009, true, [], []]);
});

// Only the broken connection stays without a notice. A `status` of 1 is a refusal, unlike the
// `true` of the default answer.
test.each([
  ['the provider says no', 'api/user/add_referral', { status: 1 }, 'refused', 1],
  ['the copy fails', 'api/stacks/replicate_stack_by_id', {}, 'failed', 1],
  ['the connection breaks', 'api/user/add_referral', new Error('Network Error'), 'offline', 0],
])('leaves the plans unchanged when %s', async (_name, path, answer, outcome, notices) => {
  answers[path] = answer;
  linked = 'DRWEST';
  expect(await copyReferredPlan(offer)).toBe(outcome);
  expect([told.length, store.user_default_plan, store.appSpinner]).toEqual([notices, null, false]);
});

// The rows hold functions because the table is built before the setup runs, which would overwrite
// a `plan` set here.
test.each<[string, () => void, string, number]>([
  ['the plan isn’t there for them', () => (plan = { message: 'No' }), 'failed', 1],
  ['no answer comes', () => (plan = new Error('Network Error')), 'offline', 0],
  ['the login can’t be renewed', () => jest.mocked(session.renew).mockResolvedValue(false), 'offline', 0],
])('does not ask for access to the journal when %s', async (_, happen, outcome, notices) => {
  happen();
  expect(await copyReferredPlan(offer)).toBe(outcome);
  expect([asked, sent, told.length, store.appSpinner]).toEqual([[], [], notices, false]);
});

test('asks again for a provider whose access was ended on another device', async () => {
  // The store still names the provider, but the stored user has none. The stored user decides, so
  // the question comes.
  store.referral_code = 'DRWEST';
  expect(await copyReferredPlan(offer)).toBe('declined');
  expect([sent, asked]).toEqual([[], [expect.stringContaining('DRWEST')]]);
});

test('sends nothing if the user has the plan, or keeps their provider', async () => {
  linked = 'DREAST';
  expect(await copyReferredPlan(offer)).toBe('declined');
  expect(asked).toEqual([
    'This care plan comes from DRWEST, who can then follow what you log. DREAST no longer can.',
  ]);
  // The list now has a copy of plan 42, known by `parent_stack_id`. That ends the attempt as
  // "held" before a second question.
  await journal.change('server', (tx) => tx.set(plans, [{ id: 1000001, name: 'Gut', parent_stack_id: 42 }]));
  expect(await copyReferredPlan(offer)).toBe('held');
  expect([sent, asked.length]).toEqual([[], 1]);
});

test.each([null, ''])('links a provider only if the user allows it (linked to %j)', async (code) => {
  linked = code;
  store.set_referral_link('', '', '', '42', '', 'DRWEST');
  expect(await copyReferredPlan(offer)).toBe('declined');
  expect([sent, asked]).toEqual([[], [expect.stringContaining('DRWEST')]]);
  // The offer is deleted, so that the app doesn't ask again.
  expect([store.referral_careplan_id, store.provider_name]).toEqual(['', '']);
});

test('asks for access once, even if the copy has to be repeated', async () => {
  appHooks.ask = async (question) => asked.push(question) > 0;
  // The first attempt links the provider, then fails at the copy. The second finds the link and
  // needs no new question.
  answers['api/stacks/replicate_stack_by_id'] = {};
  expect(await copyReferredPlan(offer)).toBe('failed');
  answers['api/stacks/replicate_stack_by_id'] = { success: true, id: 1000009 };
  expect(await copyReferredPlan(offer)).toBe('copied');
  expect(asked).toHaveLength(1);
});

test('copies a provider’s plan for a child without changing the father’s default plan', async () => {
  // With `undefined`, the question of whom the plan is for stays unanswered. That declines the
  // offer before anything is sent, even with a linked provider.
  [linked, whom] = ['DRWEST', undefined];
  expect(await copyReferredPlan(offer)).toBe('declined');
  expect(sent).toEqual([]);
  whom = noAccountId;
  // The list already holds 1000009, the id that the copy request returns, because the simulated
  // service doesn't add the plan itself.
  await journal.change('server', (tx) =>
    tx.set(plans, [
      { id: 1000001, name: 'Mine' },
      { id: 1000009, name: 'Fever' },
    ]),
  );
  await store.setDefaultPlan(1000001);
  expect(await copyReferredPlan(offer)).toBe('copied');
  expect([store.user_default_plan, store.isOwnPlan(1000009)]).toEqual([1000001, false]);
});

test('starts a store plan for a child although the user has a copy', async () => {
  whom = noAccountId;
  const own = { id: 1000001, name: 'Sleep', parent_stack_id: 42 };
  await journal.change('server', (tx) => {
    tx.set(planStoreKey, [{ id: 7, stack_id: 42, name: 'Sleep' }] as any);
    // The copy has no `parent_stack_id` here, so only the id in the purchase's answer can identify
    // it.
    tx.set(plans, [own, { ...own, id: 1000009, parent_stack_id: null }] as any);
  });
  answers[apiEndpoints.PURCHASE_STORE_ITEM] = { id: 1000009 };
  expect(await startOfferedPlan(7)).toBe(true);
  expect([1000001, 1000009].map((id) => store.isOwnPlan(id))).toEqual([true, false]);
  // The copy's name has the person's name.
  expect(store.responses.planlist.map(({ name }) => name)).toEqual(['Sleep', 'Leo: Sleep']);
});

test('gives a second copy of a plan its own name', async () => {
  linked = 'DRWEST';
  plan = { stack_meta: [{ id: 42, name: 'Fever' }] };
  await journal.change('server', (tx) =>
    tx.set(plans, [
      { id: 1000001, name: 'Fever', parent_stack_id: 42 },
      { id: 1000009, name: 'Fever', parent_stack_id: 42 },
    ]),
  );
  // Without `isAnother`, the copy 1000001 would make the outcome "held". The new copy, 1000009,
  // arrives with the same name and becomes "Fever 2".
  expect(await copyReferredPlan({ ...offer, isAnother: true })).toBe('copied');
  expect(store.responses.planlist.map(({ name }) => name)).toEqual(['Fever', 'Fever 2']);
});

test.each([
  ['is taken already keeps its days', false, { is_taken: 1 }],
  ['begins today has days of its own', true, {}],
])('copies a provider’s course that %s', async (_, begins, days) => {
  linked = 'DRWEST';
  plan = { stack_meta: [{ id: 42, name: 'Fever' }], has_days: true };
  // Records the title instead of the question. The provider is linked, so the only question is
  // about the start.
  appHooks.ask = async (_question, { title }) => asked.push(title!) > 0 && begins;
  expect(await copyReferredPlan(offer)).toBe('copied');
  // The first request is the link, the second the copy. Answering no adds `is_taken: 1`; answering
  // yes adds nothing.
  expect(sent[1][1]).toEqual({ current_stack_id: 42, provider_name: 'DRWEST', ...days });
  expect(asked).toEqual(['Does it start today?']);
});
