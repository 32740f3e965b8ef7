/*
 * Runs the request helpers, `sync` and the retry list on one shared journal, while spies on
 * `httpClient` decide what the service answers. Results are read from return values, the journal
 * and recorded calls. Several tests hold an answer back, or change the journal or the revision
 * inside a mocked request, to force an order of events. The journal and the `get` spy are emptied
 * before each test; other spies are cleared where calls are counted.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import { appHooks, journal, session, sync } from './data';
import { httpClient } from './httpClient';
import { retryFailedReads, requestHelpers } from './requestHelpers';
import { loadRetries } from './retryStack';

jest.mock('@/platform/secureStorage', () => ({ secureStorage: {} }));
jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => false } }));

const get = jest.spyOn(httpClient, 'get');
const settings = apiEndpoints.GET_USER_SETTINGS;
const offline = new Error('Network Error');

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  // Drops the recorded calls and also unused one-time answers, which could otherwise reach the
  // next test.
  get.mockReset();
});

test('caches an answer, and applies queued writes on top', async () => {
  await journal.change('server', (tx) => tx.set(settings, [{ isDark: false }]));
  // This write stays queued, so caching the answer below has to apply it again: `isDark` false
  // becomes true, while `user_lang` comes from the answer.
  await journal.change('local', (tx) => tx.write({ path: 'api/user/settings', data: { isDark: true } }));
  get.mockResolvedValue({ data: [{ isDark: false, user_lang: 'fr' }], status: 200 });
  await requestHelpers.get(settings);
  expect(journal.get(settings)).toEqual([{ isDark: true, user_lang: 'fr' }]);

  get.mockRejectedValue(offline);
  expect(await requestHelpers.get(settings)).toEqual({
    data: [{ isDark: true, user_lang: 'fr' }],
    isNetworkError: true,
  });
  expect(await requestHelpers.get(apiEndpoints.GET_ALL_SYNCED_DATA, undefined, false)).toBe(false);
});

test('does not cache an answer that a write has outdated, and repeats an outdated refresh', async () => {
  get.mockImplementationOnce(async () => {
    // Acts as a write delivered while the read is under way: the revision differs from the one
    // noted before the request, so the answer isn't cached.
    sync.sender.revision++;
    return { data: [{ isDark: false }], status: 200 };
  });
  await requestHelpers.get(settings);
  expect(journal.get(settings)).toBeUndefined();

  jest.spyOn(httpClient, 'post').mockResolvedValueOnce({ data: { id: 7 }, status: 200 });
  let answerFirst = () => undefined as void;
  get.mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => (answerFirst = resolve));
    return { data: { [settings]: [{ isDark: false }] }, status: 200 };
  });
  get.mockResolvedValue({ data: { [settings]: [{ isDark: true }] }, status: 200 });
  const refreshed = sync.refresh();
  // Gives the refresh time to call `get`, which sets `answerFirst`. Called earlier, `answerFirst`
  // would do nothing and the first answer would never come.
  await new Promise((resolve) => setTimeout(resolve));
  const posted = requestHelpers.post('api/stacks');
  // Lets the post finish and raise the revision while the first answer is still held back. That
  // answer, with `isDark` false, is then outdated, so the second one has to be fetched.
  await new Promise((resolve) => setTimeout(resolve));
  answerFirst();
  await Promise.all([refreshed, posted]);
  expect(journal.get(settings)).toEqual([{ isDark: true }]);
});

test.each(['refresh', 'poll'] as const)(
  'fetches with a %s what changed before it, at whatever step another refresh is',
  async (call) => {
    let defaultPlan = 0;
    // Reads `defaultPlan` when the request is made, so a fetch begun before the increment below
    // gives the old number.
    get.mockImplementation(async () => ({
      data: { [settings]: [{ user_default_plan: defaultPlan }] },
      status: 200,
    }));
    // Each round lets the first refresh advance one promise step further before the second call: 0
    // steps, then 1, then 2. The loop ends after the first round in which that refresh was already
    // done.
    for (let steps = 0, wasRunning = true; wasRunning; steps++) {
      let isRunning = true;
      const refreshed = sync.refresh().then(() => (isRunning = false));
      for (let step = 0; step < steps; step++) await null;
      wasRunning = isRunning;
      defaultPlan++;
      expect(await sync[call]()).toBe(true);
      expect(journal.get(settings)).toEqual([{ user_default_plan: defaultPlan }]);
      await refreshed;
    }
    expect(defaultPlan).toBeGreaterThan(10);
  },
);

test('fetches changes at once when the user presses, even if a poll hangs', async () => {
  const answer = (isDark: boolean) => ({ data: { [settings]: [{ isDark }] }, status: 200 });
  let answerLook = () => undefined as void;
  get.mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => (answerLook = resolve));
    return answer(false);
  });
  get.mockResolvedValue(answer(true));
  const look = sync.poll();
  await new Promise((resolve) => setTimeout(resolve));
  // Has to resolve while the poll still waits for `answerLook`. The poll's late answer, false,
  // must then not replace true.
  expect(await sync.refresh()).toBe(true);
  answerLook();
  await look;
  expect(journal.get(settings)).toEqual([{ isDark: true }]);
});

test.each([
  [offline, 0],
  [new Error('Request failed with status code 500'), 1],
])('reports a failed poll unless the phone is offline: %s', async (error, reports) => {
  const report = jest.spyOn(appHooks, 'debugReport').mockClear();
  get.mockRejectedValue(error);
  expect(await sync.poll()).toBe(false);
  expect(report).toHaveBeenCalledTimes(reports);
});

test('drops the answer to a request from before a sign-out', async () => {
  jest.spyOn(httpClient, 'post').mockImplementationOnce(async () => {
    // Signs out while the request is under way: `post` sees another `timesCleared` and throws,
    // which `tryPost` turns into undefined.
    await journal.clear();
    return { data: { id: 7 }, status: 200 };
  });
  expect(await requestHelpers.postWithoutUpdatedData('api/stacks')).toBeUndefined();
});

test('fetches nothing for a refresh that waited for another one until the user signed out', async () => {
  get.mockResolvedValue({ data: { [settings]: [{ isDark: true }] }, status: 200 });
  // Both start in the same turn, so the second has to wait for the first. A single `get` call
  // shows that it fetched nothing after the clear.
  const refreshes = [sync.refresh(), sync.refresh()];
  await journal.clear();
  expect(await Promise.all(refreshes)).toEqual([false, false]);
  expect([get.mock.calls.length, journal.get(settings)]).toEqual([1, undefined]);
});

test('retries reads that failed offline, newest first, also after a restart', async () => {
  get.mockRejectedValue(offline);
  for (const path of ['api/one', 'api/gone', 'api/two'])
    await expect(requestHelpers.get(path, undefined, false)).rejects.toThrow('Network Error');
  await journal.store({});
  await loadRetries();
  jest.spyOn(session, 'renew').mockResolvedValue(true);
  // Still offline: `api/two` fails first, which ends the run and leaves all three reads in the
  // list.
  await retryFailedReads();
  get.mockReset();
  get.mockImplementation(async (path) => {
    if (path === 'api/gone') throw new Error('Request failed with status code 404');
    return { data: path, status: 200 };
  });
  await retryFailedReads();
  expect(get.mock.calls.map(([path]) => path)).toEqual(['api/two', 'api/gone', 'api/one']);
  await retryFailedReads();
  expect(get).toHaveBeenCalledTimes(3);
});

test('keeps search texts out of crash reports', async () => {
  const line = jest.spyOn(appHooks, 'logForCrashReport');
  get.mockRejectedValue(offline);
  await requestHelpers.get(`${apiEndpoints.GET_ALL_MEDICINE}/valium`);
  expect(line).toHaveBeenCalledWith('get_api_issue', `Network Error ${apiEndpoints.GET_ALL_MEDICINE}`);
});

test('reuses the idempotency key until an answer came, however often the user presses', async () => {
  const post = jest.spyOn(httpClient, 'post').mockReset();
  const lost = [offline, new Error('timeout of 15000ms exceeded'), failed(503)];
  for (const error of lost) post.mockRejectedValueOnce(error);
  post.mockResolvedValue({ data: { id: 7 }, status: 200 });
  const press = (id: number) => requestHelpers.ask('api/start', { id }, { makes: true });
  for (const _ of [...lost, 'answered', 'again']) await press(1);
  await press(2);
  const keys = post.mock.calls.map(([, , headers]) => headers!['Idempotency-Key']);
  // Replaces each key by the position of its first use. The three lost requests and the answered
  // fourth share key 0. The answer settles that key, so the fifth press gets a new one, and the
  // other body of `press(2)` gets its own.
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 0, 0, 4, 5]);
});

/**
 * Has to stand above the next table, which calls it while the file loads.
 */
const failed = (status: number, data?: object) =>
  Object.assign(new Error(`Request failed with status code ${status}`), { response: { status, data } });

// Each row lists the answers to successive posts: an `Error` is rejected, anything else resolved.
// With two 401s the renewal succeeds, but the repeated request may not renew again, so the outcome
// is `expired`.
test.each<[string, unknown[], object]>([
  ['an answer', [{ data: 7 }], { outcome: 'answered', data: 7 }],
  ['a login that had run out', [failed(401), { data: 7 }], { outcome: 'answered', data: 7 }],
  ['a login that only the person can renew', [failed(401), failed(401)], { outcome: 'expired' }],
  ['a refusal', [failed(403, { message: 'No.' })], { outcome: 'refused', status: 403, message: 'No.' }],
  ['no connection', [offline], { outcome: 'offline' }],
  ['no answer in time', [new Error('timeout of 15000ms exceeded')], { outcome: 'offline' }],
  ['a service in trouble', [failed(503)], { outcome: 'failed' }],
])('returns the outcome of %s', async (_, answers, asked) => {
  const post = jest.spyOn(httpClient, 'post');
  for (const answer of answers) {
    if (answer instanceof Error) post.mockRejectedValueOnce(answer);
    else post.mockResolvedValueOnce(answer as { data: unknown; status: number });
  }
  jest.spyOn(session, 'renew').mockResolvedValueOnce(true);
  const ended = jest.spyOn(appHooks, 'signInRequired').mockClear();
  expect(await requestHelpers.ask('api/anything')).toEqual(asked);
  expect(ended).toHaveBeenCalledTimes('outcome' in asked && asked.outcome === 'expired' ? 1 : 0);
});
