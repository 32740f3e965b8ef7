/*
 * Runs sign-in, sign-out, login renewal and sync against a mock service with two accounts, and
 * checks whose records end up on the phone and at the service. `startPhone` loads new instances of
 * the app's modules, so what is held in memory is lost as if the app was killed, while
 * `storage.rows` and `secrets` carry over to the next start. Tests cause trouble through
 * `service.isDown`, `service.delay`, `storage.stopAfter` and `fillPhone`. Sign-in comes before
 * `fetchRecords` in each flow, as the service answers other requests only for a signed-in account.
 */
import { reaction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import { timeText } from '@/domain/basics/dates';
import { logKinds } from '@/domain/logKinds';
import { createEmptyRequest } from '@/domain/logs/logs';
import type { DayReminder } from '@/domain/records/dayReminders';
import type { LogEntry } from '@/domain/records/records';
import { createMemoryStorage } from '@/platform/memoryStorage';

const log = apiEndpoints.CREATE_LOG_ENDPOINT;
const settings = apiEndpoints.GET_USER_SETTINGS;
const time = '2024-05-22 09:41:00';
const skippedDose = { name: 'Iron', time: timeText() } as DayReminder;
const snoozedDose = { name: 'Zinc', time: timeText() } as DayReminder;

/** A mock service with two accounts. Writes belong to the account that logged in last. */
const service = {
  users: { 'anna@example.com': 1, 'ben@example.com': 2, 'ben at Google': 2 } as Record<string, number>,
  logs: new Map<number, LogEntry[]>(),
  signedIn: null as number | null,
  isDown: false,
  logins: [] as any[],
  asked: [] as string[],
  /** Profile changes from another device. */
  changed: {},
  /** Delays the next answer. */
  delay: null as Promise<void> | null,

  // Takes the account and the delay before it waits. A held request therefore still counts for the
  // account that sent it, even if another user signs in meanwhile.
  async answer(path: string, body?: any): Promise<{ data: any; status: number }> {
    const who = this.signedIn;
    const delay = this.delay;
    // Cleared before the wait, so one request is held and the ones after it pass at once. Tests
    // can also watch this field to see that the request has arrived.
    this.delay = null;
    await delay;
    // Checked after the delay, so a held request fails too if the service goes down meanwhile. A
    // failed request isn't listed in `asked`.
    if (this.isDown) throw new Error('Network Error');
    this.asked.push(path);
    if (path === apiEndpoints.LOGIN_ENDPOINT) return { status: 200, data: this.logIn(body) };
    if (path === 'api/auth/logout') {
      // Ends whichever login exists when the answer is given, not the one that asked. A late
      // logout can thus hit the next user.
      this.signedIn = null;
      return { status: 200, data: {} };
    }
    if (who === null) throw new Error('Request failed with status code 401');
    const logs = this.logs.get(who) ?? [];
    if (path === log) {
      // A write that is sent again gets its first entry back and adds nothing, so a repeated send
      // doesn't double it here.
      const known = logs.find((entry) => entry.cache_log_id === body.cache_log_id);
      // New ids tell the accounts apart: the first log of account 1 gets 1000000 + 100 + 0 =
      // 1000100, and the second of account 2 gets 1000201.
      const entry =
        known ??
        ({
          ...body,
          log_id: 1000000 + who * 100 + logs.length,
          date_time: body.log_date,
          msg: body.desc,
        } as LogEntry);
      // Makes a new array, so the logs in an answer given earlier stay as they were.
      if (!known) this.logs.set(who, [...logs, entry]);
      return { status: 200, data: { entry: [entry] } };
    }
    // Compares only the start, as the path goes on with a query such as `last_online_date=`. Other
    // paths get a plain success.
    if (!path.startsWith(apiEndpoints.GET_ALL_SYNCED_DATA)) return { status: 200, data: { data: 1 } };
    // The account id doubles as `quote_type`, so a test can see whose settings were loaded: 2
    // means Ben's.
    return {
      status: 200,
      data: {
        [settings]: [{ quote_type: who }],
        [apiEndpoints.GET_LOG_DATA]: [{ entries: logs }],
        complete_offline_date: time,
      },
    };
  },

  // Finds the account by email or, without one, by `provider_id`, which must then be repeated as
  // the password. A refusal leaves an earlier login in place.
  logIn(body: any) {
    this.logins.push(body);
    const name = body.email ?? body.provider_id;
    const user_id = this.users[name];
    // An unknown name gives undefined. Tests also set an id to 0 to have a correct password
    // refused.
    if (!user_id || body.password !== (body.email ? 'secret' : name)) return { status: 0, error_msg: 'No' };
    this.signedIn = user_id;
    // `changed` comes last, so its `user` and `img` replace the usual ones.
    return { status: '1', user: { user: name, user_id, email: `${name}`, img: 3, ...this.changed } };
  },
};

/**
 * Lives outside the modules that are loaded again, so secrets outlast a restart.
 */
const secrets = new Map<string, string>();
let storage = createMemoryStorage();

/** Starts the app from the phone's storage. */
async function startPhone() {
  // Goes on with the rows of the last run, but in a new storage object, so a limit or a replaced
  // `setMany` from before no longer applies.
  storage = createMemoryStorage(storage.rows);
  // Without this, the imports below would return the instances of the last start, with their
  // state. The mocks must be registered before those imports.
  jest.resetModules();
  jest.doMock('@/platform/storage', () => ({ storage }));
  jest.doMock('@/platform/nativeModules', () => ({ nativeModule: () => null }));
  jest.doMock('@/platform/biometrics', () => ({ biometrics: { available: async () => true } }));
  // Follows `isDown`, so the phone knows that it is offline while requests fail.
  jest.doMock('@/platform/connectivity', () => ({ connectivity: { current: async () => !service.isDown } }));
  jest.doMock('@/platform/secureStorage', () => ({
    secureStorage: {
      get: async (key: string) => secrets.get(key) ?? null,
      set: async (key: string, text: string) => void secrets.set(key, text),
      remove: async (key: string) => void secrets.delete(key),
    },
  }));
  // Replaces only the client. The module's other exports stay real.
  jest.doMock('@/services/httpClient', () => ({
    ...jest.requireActual('@/services/httpClient'),
    httpClient: {
      get: (path: string) => service.answer(path),
      post: (path: string, body: unknown) => service.answer(path, body),
    },
  }));
  const store = (await import('./GlobalStore')).default;
  const { appHooks, journal, sync } = await import('@/services/data');
  const { offlineWrite } = await import('@/services/offlineWrite');
  // Connects the store and the journal before either loads, so the store also hears of changes
  // that are reported during the load.
  appHooks.loginFacts = () => store.loginFacts();
  journal.onChange((keys, source) => void store.followRecords(keys, source));
  await store.start();
  await journal.load();
  // The service returns `desc` as `msg`, which `shown` and `onService` read to tell the writes
  // apart.
  const write = (id: number, desc: string) =>
    offlineWrite({
      request: { path: log, data: { ...createEmptyRequest({ stackId: 1000001, id, time }), desc } },
    });
  const shown = () => journal.logs.entriesOn('2024-05-22').map((entry) => entry.msg);
  return { store, journal, sync, write, shown };
}

const anna = { email: 'anna@example.com', password: 'secret' };
const ben = { email: 'ben@example.com', password: 'secret' };
const onService = (who: number) => (service.logs.get(who) ?? []).map((entry) => entry.msg);

beforeEach(() => {
  // Timers don't fire by themselves, but these three stay real: the last test, for example, needs
  // `queueMicrotask` to run.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  storage = createMemoryStorage();
  secrets.clear();
  service.logs.clear();
  // Accounts, the service's login and the recorded calls aren't reset. A test that changes `users`
  // or `changed` has to put them back, and the latest login is read with `at(-1)`.
  service.isDown = false;
});
afterEach(() => jest.useRealTimers());

test('keeps unsent writes for their author while another user is signed in', async () => {
  let phone = await startPhone();
  await phone.store.signIn(anna);
  expect(await phone.store.fetchRecords()).toBe(true);
  service.isDown = true;
  await phone.write(7, 'of Anna');
  // A secret that isn't part of the login, to check that signing out removes those too.
  secrets.set('fitbit_token', 'of Anna');
  await phone.store.noteHealthHere({ 'apple sleep': { firstDay: '2024-05-01' } });
  // Only the dose passed with `true` is expected in `leftOut` when Anna returns. The other one is
  // not.
  await phone.store.stopRinging([skippedDose], true);
  await phone.store.stopRinging([snoozedDose]);
  phone.store.checkIn.onSelect('mood', [{ ...logKinds.mood.empty(time), value: 8 }]);
  // Sending first can't work while the service is down, so the write has to be put aside for Anna.
  await phone.store.endSession({ sendFirst: true });
  expect([phone.store.user_id, phone.shown(), [...secrets.keys()]]).toEqual(['', [], []]);

  service.isDown = false;
  await phone.store.signIn(ben);
  await phone.store.fetchRecords();
  // Uses the same id as Anna's waiting write, so the two would clash if they weren't kept apart.
  await phone.write(7, 'of Ben');
  expect([phone.shown(), phone.store.quote_type]).toEqual([['of Ben'], 2]);
  expect([phone.store.checkIn.hasEntries, phone.store.healthHere]).toEqual([false, {}]);
  expect(phone.store.leftOut).toEqual([]);
  await phone.store.endSession({ sendFirst: true });
  // Anna's write must not have gone out under Ben's login.
  expect([onService(1), onService(2)]).toEqual([[], ['of Ben']]);

  // The first fetch fails and the app is killed: an empty journal must not count as Anna's.
  await phone.store.signIn(anna);
  service.isDown = true;
  expect(await phone.store.fetchRecords()).toBe(false);
  phone = await startPhone();
  expect([phone.store.user_id, phone.store.hasRecords(), phone.shown()]).toEqual([1, false, []]);

  service.isDown = false;
  await phone.store.signIn(anna);
  expect(await phone.store.fetchRecords()).toBe(true);
  // The service has no log of Anna yet, so this entry can only come from what the phone kept for
  // her.
  expect([phone.shown(), phone.store.hasRecords()]).toEqual([['of Anna'], true]);
  expect([phone.store.checkIn.isRestored, phone.store.checkIn.entriesOf('mood')]).toMatchObject([
    true,
    [{ value: 8 }],
  ]);
  expect(phone.store.healthHere).toEqual({ 'apple sleep': { firstDay: '2024-05-01' } });
  expect(phone.store.leftOut).toMatchObject([skippedDose]);
  await phone.sync.send();
  expect([onService(1), onService(2), phone.journal.queue.length]).toEqual([['of Anna'], ['of Ben'], 0]);
  // What was put aside must be gone once it is back in use, or it could be restored twice.
  expect([...storage.rows.keys()].filter((key) => key.startsWith('backup/'))).toEqual([]);
  phone = await startPhone();
  expect(phone.store.leftOut).toMatchObject([skippedDose]);
});

test('keeps the open check-in if the user signs out after a failed sign-in or start', async () => {
  let phone = await startPhone();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  phone.store.checkIn.onSelect('mood', [{ ...logKinds.mood.empty(time), value: 8 }]);
  await phone.store.endSession();

  await phone.store.signIn(anna);
  service.isDown = true;
  expect(await phone.store.fetchRecords()).toBe(false);
  // This session never got its records, so its empty check-in must not replace the one kept at the
  // first sign-out.
  await phone.store.endSession();
  service.isDown = false;

  phone = await startPhone();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  expect(phone.store.checkIn.entriesOf('mood')).toMatchObject([{ value: 8 }]);
});

test('locks the app again after the user’s next sign-in, but not for another user', async () => {
  const { store } = await startPhone();
  const signIn = async (user: typeof anna) => {
    await store.signIn(user);
    await store.fetchRecords();
    return store.usePassword;
  };
  await signIn(anna);
  await store.updateUsePassword(true);
  await store.endSession();
  expect(await signIn(ben)).toBe(false);
  await store.endSession();
  expect(await signIn(anna)).toBe(true);
});

test('neither loses nor doubles writes if killed at any moment between sign-out and the next sign-in', async () => {
  // Each round lets one more storage write through before the app is killed: none in the first,
  // one in the second, and so on. It ends with the first round in which the whole sequence gets
  // through.
  for (let writes = 0, wasKilled = true; wasKilled; writes++) {
    storage = createMemoryStorage();
    service.logs.clear();
    service.isDown = false;
    let phone = await startPhone();
    await phone.store.signIn(anna);
    await phone.store.fetchRecords();
    await phone.write(7, 'kept');

    // Counted on top of the writes made so far: after 12 writes, the round with `writes` at 3
    // stops at 15.
    storage.stopAfter = storage.writes + writes;
    const { store, sync } = phone;
    let isBack = false;
    // Not awaited, because it may never finish once storage has stopped.
    void (async () => {
      await store.endSession();
      await store.signIn(anna);
      await store.fetchRecords();
      await sync.send();
      isBack = true;
    })();
    // Gives the sequence time without timers. The number of turns must suffice for a complete run,
    // otherwise no round would count as finished.
    for (let turn = 0; turn < 500; turn++) await Promise.resolve();
    wasKilled = !isBack;

    phone = await startPhone();
    // If the kill came before the sign-out took effect, Anna still has her records and needn't
    // sign in.
    if (!phone.store.hasRecords()) {
      await phone.store.signIn(anna);
      await phone.store.fetchRecords();
    }
    await phone.sync.send();
    // `writes` is on both sides only to show the round in a failure message.
    expect([writes, onService(1), phone.shown()]).toEqual([writes, ['kept'], ['kept']]);
  }
});

/** Makes storage full: only deletions work. Returns a function that frees it. */
function fillPhone(): () => void {
  const { setMany } = storage;
  storage.setMany = async (rows) => {
    // One text to store makes the whole call fail, including the deletions in it.
    if (Object.values(rows).some((text) => text !== null)) throw new Error('QuotaExceededError');
    await setMany(rows);
  };
  // Acts on the current `storage`, so it has to be called before the next `startPhone`.
  return () => (storage.setMany = setMany);
}

test('still sends, fetches and signs out if storage is full', async () => {
  let phone = await startPhone();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  await phone.write(6, 'stored');
  const makeRoom = fillPhone();
  // The next request is answered with a 401, so the login has to be renewed while storage is full.
  service.signedIn = null;
  await phone.write(7, 'sent');
  await phone.sync.send();
  expect([onService(1), await phone.sync.refresh()]).toEqual([['stored', 'sent'], true]);
  // Reminders still ring, and can be answered.
  await phone.store.start();
  await phone.store.notificationsStart;

  // Write 8 needs room, as it can't be sent while offline. Storage is full again before the
  // sign-out, which must manage with deletions.
  makeRoom();
  service.isDown = true;
  await phone.write(8, 'kept');
  fillPhone();
  await phone.store.endSession();

  phone = await startPhone();
  expect([phone.store.user_id, phone.store.responseArray.plan_reminders, phone.shown()]).toEqual([
    '',
    [],
    [],
  ]);
  service.isDown = false;
  await phone.store.signIn(ben);
  await phone.store.fetchRecords();
  expect(phone.shown()).toEqual([]);
  await phone.store.endSession();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  await phone.sync.send();
  expect([onService(1), onService(2)]).toEqual([['stored', 'sent', 'kept'], []]);
});

test.each(['refresh', 'send'] as const)(
  'keeps the answer to a %s from before the sign-out out of the next journal',
  async (work) => {
    const phone = await startPhone();
    await phone.store.signIn(anna);
    await phone.store.fetchRecords();
    await phone.write(7, 'of Anna');
    // For `refresh`, the write goes out beforehand, so the request held below is the refresh. For
    // `send`, it is the write itself.
    if (work === 'refresh') await phone.sync.send();
    let arrive = () => undefined as void;
    service.delay = new Promise((resolve) => (arrive = resolve));
    const done = phone.sync[work]();
    // Lets the request reach the service and take the delay. Otherwise a request of the sign-out
    // or of Ben's sign-in could be held instead.
    for (let turn = 0; turn < 50; turn++) await Promise.resolve();
    await phone.store.endSession();
    await phone.store.signIn(ben);
    await phone.store.fetchRecords();
    arrive();
    await done;
    // The service still counts the write as Anna's, but its late answer must not show up in Ben's
    // journal.
    expect([onService(1), phone.shown()]).toEqual([['of Anna'], []]);
  },
);

test('ends a renewed login that belongs to another account', async () => {
  const phone = await startPhone();
  await phone.store.signIn(anna);
  // The same credentials now lead to account 2. The renewal must end that login and leave user 1
  // on the phone.
  service.users['anna@example.com'] = 2;
  expect(await phone.store.performAutoLogin()).toBe(false);
  expect([service.signedIn, phone.store.user_id, phone.store.reLogin]).toEqual([null, 1, false]);
  service.users['anna@example.com'] = 1;
  expect(await phone.store.performAutoLogin()).toBe(true);
  expect(service.logins.at(-1)).toMatchObject({
    gaid: 'Ravelton',
    app_v: 16.2,
    metric_unit: 1,
    remember: true,
  });
});

test('asks the user to sign in only if the login can’t be renewed', async () => {
  const phone = await startPhone();
  const { appHooks, session } = await import('@/services/data');
  const told = jest.spyOn(appHooks, 'signInRequired');
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  // Pairs of the account id and the expected number of prompts. With 1 the renewal works and the
  // queue empties. With 0 it is refused, so the user is asked once and one write stays queued.
  for (const [id, times] of [
    [1, 0],
    [0, 1],
  ]) {
    service.users[anna.email] = id;
    service.signedIn = null;
    await phone.write(7 + times, 'of Anna');
    await phone.sync.send();
    expect([told.mock.calls.length, phone.journal.queue.length]).toEqual([times, times]);
    // The next start may be another user's.
    expect(session.isPasswordRefused).toBe(times > 0);
  }
  // The accounts are shared by all tests, so the change is undone.
  service.users[anna.email] = 1;
});

/** The current module instance, as each start loads its own. */
const language = async () => (await import('@/i18n/translations')).chosenLanguage();

test('keeps the user’s language after an involuntary sign-out, and not after a voluntary one', async () => {
  let phone = await startPhone();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  const { session } = await import('@/services/data');
  const { handleEndedLogin } = await import('@/navigation/signOut');
  const { questions } = await import('@/navigation/questions');
  const { navigationRef } = await import('@/navigation/navigation');
  jest.spyOn(navigationRef, 'reset').mockReturnValue(undefined);
  (await import('@/i18n/translations')).default.setLanguage('gr');
  session.isPasswordRefused = true;
  await handleEndedLogin();
  // The question may open only after `handleEndedLogin` has resolved, so this waits for it.
  while (!questions.current) await Promise.resolve();
  expect([phone.store.user_id, await language()]).toEqual(['', 'gr']);
  phone = await startPhone();
  expect(await language()).toBe('gr');

  await phone.store.signIn(anna);
  await phone.store.endSession();
  expect(await language()).toBe('en');
  await startPhone();
  expect(await language()).toBe('en');
});

test('renews the login with the credentials of the last sign-in', async () => {
  const phone = await startPhone();
  await phone.store.signIn(anna);
  const provider = {
    provider_id: 'ben at Google',
    provider_name: 'Google',
    fcm_token: 'f',
    user_profile: {},
  };
  // A refused sign-in must not touch the user who is signed in, nor the stored credentials.
  expect(await phone.store.signIn({ ...provider, provider_id: 'nobody' })).toEqual({
    outcome: 'refused',
    message: 'No',
  });
  expect([phone.store.user_id, secrets.get('passcode')]).toEqual([1, expect.stringContaining('secret')]);
  await phone.store.signIn(provider);
  expect(await phone.store.performAutoLogin()).toBe(true);
  expect(service.logins.at(-1)).toMatchObject(provider);
  // Anna's `passcode` is gone, so a later renewal can't use the credentials of the user before.
  expect([phone.store.user_id, service.signedIn, [...secrets.keys()]]).toEqual([
    2,
    2,
    ['applefacebookLogin'],
  ]);
  // Credentials belong in secure storage and must not appear in the plain rows.
  expect([...storage.rows.values()].join()).not.toMatch(/secret|provider_id/);
});

// Only an answer that clearly says no counts as a refusal. A cut-off, empty or incomplete one is
// treated as if the service wasn't reached, so the user isn't told that the password is wrong.
test.each([
  ['half an answer', '{"status":1,"us', 'unreachable'],
  ['an empty answer', {}, 'unreachable'],
  ['an answer without the user', { status: 1 }, 'unreachable'],
  ['a refusal', { status: false }, 'refused'],
])('blames the password only for a refusal: %s', async (_, answer, outcome) => {
  const phone = await startPhone();
  // Replaces one answer only. The sign-in further down gets the real one, and then the renewal
  // gets the replaced one again.
  const logIn = jest.spyOn(service, 'logIn').mockReturnValueOnce(answer as never);
  expect(await phone.store.signIn(anna)).toMatchObject({ outcome });

  const { session } = await import('@/services/data');
  await phone.store.signIn(anna);
  logIn.mockReturnValueOnce(answer as never);
  await phone.store.performAutoLogin();
  expect(session.lastRenewal).toBe(outcome);
});

test('shows a new picture at once, and keeps it when the login is renewed before it is sent', async () => {
  const phone = await startPhone();
  await phone.store.updateAvatar(5);
  // Without a user there is no account to send the picture to, so nothing is queued.
  expect(phone.journal.queue.length).toBe(0);
  await phone.store.signIn(anna);
  await phone.store.updateAvatar(5);
  // The renewed login answers with picture 3, which must not replace the unsent 5.
  await phone.store.performAutoLogin();
  expect(phone.journal.queue.all().map(({ path, data }) => [path, data])).toEqual([
    ['api/user/update_avatar_id', { avatar: 5 }],
  ]);
  expect((await startPhone()).store.userAvatar).toBe(5);
});

test('updates the profile and sends the push token when the login is renewed', async () => {
  const phone = await startPhone();
  phone.store.updateToken('first');
  await phone.store.signIn(anna);
  await phone.store.endSession();
  const provider = { provider_id: 'ben at Google', provider_name: 'Google', user_profile: {} };
  await phone.store.signIn({ ...provider, fcm_token: phone.store.token });
  expect(service.logins.at(-1).fcm_token).toBe('first');

  // The credentials were stored with the first token, so the renewal has to put in the current
  // one.
  phone.store.updateToken('second');
  service.changed = { user: 'Benno', img: 7, referral_code: 'DREAST' };
  await phone.store.performAutoLogin();
  // Reset before the checks, so a failing check doesn't leave the change to later tests.
  service.changed = {};
  expect(service.logins.at(-1).fcm_token).toBe('second');
  const { user_name, userAvatar, referral_code } = phone.store;
  expect([user_name, userAvatar, referral_code]).toEqual(['Benno', 7, 'DREAST']);
});

test('ends an offline sign-out at the service when online again, but not the login of the next user', async () => {
  const phone = await startPhone();
  const { session } = await import('@/services/data');
  await phone.store.signIn(anna);
  service.isDown = true;
  await phone.store.endSession();
  service.isDown = false;
  expect(service.signedIn).toBe(1);
  let arrive = () => undefined as void;
  service.delay = new Promise((resolve) => (arrive = resolve));
  const isLoggedOut = session.finishLogout();
  // Starts while the logout is held. If it didn't wait for that, the late logout would end Ben's
  // new login and `signedIn` would be null.
  const isSignedIn = phone.store.signIn(ben);
  for (let turn = 0; turn < 50; turn++) await Promise.resolve();
  arrive();
  await Promise.all([isLoggedOut, isSignedIn]);
  expect(service.signedIn).toBe(2);
});

test('signs out without waiting for the service, even while the login is being renewed', async () => {
  const phone = await startPhone();
  const { session } = await import('@/services/data');
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  await phone.write(7, 'kept');
  let arrive = () => undefined as void;
  service.delay = new Promise((resolve) => (arrive = resolve));
  const isRenewed = phone.store.performAutoLogin();
  // The service clears `delay` when it takes the request, so after this loop the renewal is under
  // way.
  while (service.delay) await Promise.resolve();
  // Would hang here if it waited for the renewal, as `arrive` is called only later.
  await phone.store.endSession();
  expect([phone.store.user_id, phone.shown()]).toEqual(['', []]);

  arrive();
  expect(await isRenewed).toBe(false);
  // The late answer signed Anna in at the service again, so that login has to be ended as well.
  await session.finishLogout();
  expect([service.signedIn, await session.storedUser()]).toEqual([null, null]);
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  expect(phone.shown()).toEqual(['kept']);
});

test('fetches damaged records again with the next changes', async () => {
  let phone = await startPhone();
  await phone.store.signIn(anna);
  await phone.store.fetchRecords();
  const plans = [{ id: 1000001, name: 'Gut' }];
  await phone.journal.change('server', (tx) => {
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans);
    tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans });
  });
  // Cuts off the JSON of one of the two records with the plans. The other stays readable.
  storage.rows.set(`journal/record/${apiEndpoints.GET_PLAN_LIST_STACK}`, '[{"id":');
  phone = await startPhone();
  // Until then, check-in and reports use the plans themselves.
  expect(phone.store.responses.planlist).toMatchObject([{ key: 1000001, name: 'Gut' }]);
  await phone.write(7, 'waits');
  expect(await phone.sync.refresh()).toBe(true);
  // The date is empty, so the request doesn't limit itself to changes since the last fetch.
  expect(service.asked.at(-1)).toMatch(/last_online_date=$/);
});

test('shows the login screen before the cleanup after a sign-out', async () => {
  const phone = await startPhone();
  await phone.store.signIn(anna);
  const reset = jest.fn();
  const shown: number[] = [];
  // Counts the resets in a microtask, after the synchronous code that changed the user has
  // finished. The login screen must have been requested by then.
  const look = () => queueMicrotask(() => shown.push(reset.mock.calls.length));
  reaction(() => phone.store.user_id, look);
  const state = await phone.store.performLogout({ navigation: { reset } });
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'LoginScreen' }] });
  expect(state.routes[0].name).toBe('LoginScreen');
  // One entry, as `user_id` changed once, and its value 1 shows that the reset had been called by
  // then.
  expect(shown).toEqual([1]);
});
