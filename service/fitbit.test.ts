/** @jest-environment node */
import fastify from 'fastify';
import { outsideServices } from '@/config/outsideServices';
import { addDays, dayOf, dayText, timeText } from '@/domain/basics/dates';
import { healthKindNames } from '@/domain/catalogues/healthKinds';
import { historyKinds } from '@/domain/logHistory/historyKinds';
import { initialSettings } from '@/domain/records/settings';
import { HealthImport } from '@/services/healthImport';
import { averagesFrom, forbiddenKinds, readFrom } from '@/services/healthReadings';
import { createPhonesWithPlan, type Phone } from './testPhone';
import type { HealthKind } from '@/platform/health.types';
import { signInWindow } from '@/platform/signInWindow';
import { fitbitLogin } from '@/services/fitbit/FitbitLogin';
import { readFitbit } from '@/services/fitbit/readings';
import { openFitbitSignIn, completeSignIn } from '@/services/fitbit/signIn';
import { secrets } from '@/services/secrets';
import { addStandInFitbit } from './fitbit';
import { parseUrlencodedForm } from './forms';

/**
 * Holds the stored secrets in memory, where tests can look at them or change them directly. The
 * prefix "mock" is needed: Jest moves the mocks above the imports and lets their factories use
 * outer variables with such names.
 */
const mockSecrets = new Map<string, string>();
/** Called before a secret is stored, to let other things happen at that moment. */
let mockBeforeStoring = async (_key: string) => undefined as void;
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => mockSecrets.get(key) ?? null,
    set: async (key: string, text: string) => {
      // Runs before the secret is written. A hook that throws therefore prevents the writing,
      // while after one that signs out, the secret is still written.
      await mockBeforeStoring(key);
      mockSecrets.set(key, text);
    },
    remove: async (key: string) => void mockSecrets.delete(key),
  },
}));
jest.mock('@/platform/signInWindow', () => ({ signInWindow: jest.fn() }));
jest.mock('@/platform/deviceInfo', () => ({ deviceInfo: { platform: 'android' } }));

const server = fastify();
// Fastify has no parser of its own for URL-encoded forms, which the sign-in page and the token
// requests send.
server.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
  done(null, parseUrlencodedForm(String(body))),
);

/**
 * Paths in the order of their arrival, without the common prefix, such as 'oauth2/token'. Calls of
 * `setUpStandIn` are recorded as well, so tests empty the list after them. They do so by its
 * length, as the hook holds this same array.
 */
const requestedPaths: string[] = [];
server.addHook(
  'onRequest',
  async ({ url }) => void requestedPaths.push(url.replace('/stand-in/fitbit/', '')),
);
addStandInFitbit(server);
let address = '';
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the address is known only once the server
  // listens.
  address = `${await server.listen({ host: '127.0.0.1', port: 0 })}/stand-in/fitbit`;
});
afterAll(() => server.close());

/**
 * Redirects aren't followed: `answerPage` needs the address in the `location` header, which
 * belongs to the app and not to a web server.
 */
const post = (url: string, body: string, type: string) =>
  fetch(url, { method: 'POST', body, headers: { 'Content-Type': type }, redirect: 'manual' });
const setUpStandIn = (body: object) => post(address, JSON.stringify(body), 'application/json');

/** Answers Fitbit's sign-in page. Resolves with the address to which it redirects. */
async function answerPage(
  question: string | Promise<string>,
  answer: 'yes' | 'no',
  without = '',
): Promise<string> {
  // Sends the fields of the question back as a form, with one more field for each scope that the
  // user allows. A scope "sleep" adds "allow sleep" with the value "on"; the scope in `without`
  // gets no such field.
  const [url, query] = (await question).split('?');
  const fields = new URLSearchParams(query);
  for (const scope of fields.get('scope')!.split(' '))
    if (scope !== without) fields.set(`allow ${scope}`, 'on');
  fields.set('answer', answer);
  const { headers } = await post(url, fields.toString(), 'application/x-www-form-urlencoded');
  return headers.get('location')!;
}

const signInPage = jest.mocked(signInWindow);
const acceptSignIn = (without?: string) =>
  signInPage.mockImplementation((address) => answerPage(address, 'yes', without));
/**
 * Months count from 0, so this is 4 March 2026, from midnight to 23:59.
 */
const [from, to] = [new Date(2026, 2, 4), new Date(2026, 2, 4, 23, 59)];
const readWeights = () => readFitbit('weight', from, to);

// Login, storage hook and server outlive a test, so each test starts by resetting them. The paths
// are emptied last, to leave out the requests made here.
beforeEach(async () => {
  outsideServices.fitbit = { address, page: '', clientId: 'app' };
  mockBeforeStoring = async () => undefined;
  await fitbitLogin.signOut();
  await setUpStandIn({});
  acceptSignIn();
  requestedPaths.length = 0;
});

test('opens the sign-in window at once, as Safari blocks later ones', async () => {
  // Forgets the calls of earlier tests, which would satisfy the check below.
  signInPage.mockReset();
  acceptSignIn();
  const signIn = openFitbitSignIn();
  // Checked without awaiting the sign-in first: if it waited for anything before opening the
  // window, the call would be missing here.
  expect(signInPage).toHaveBeenCalled();
  await signIn;
});

test('signs in after the user has agreed, also if the phone has closed the app meanwhile', async () => {
  expect(await openFitbitSignIn()).toBe(true);
  expect(fitbitLogin.token).toMatchObject({
    user_id: 'BAND01',
    scope: expect.stringContaining('OXYGEN_SATURATION'),
  });
  expect([...mockSecrets.keys()]).toEqual(['fitbit_token']);

  await fitbitLogin.signOut();
  let link = '';
  // The user agrees, but the window reports nothing, as when the app was closed. The link is kept,
  // to be handed over later.
  signInPage.mockImplementation(async (address) => {
    link = await answerPage(address, 'yes');
    return null;
  });
  expect(await openFitbitSignIn()).toBe(false);
  // The phone may report the link twice, but its code works only once.
  expect(await Promise.all([completeSignIn(link), completeSignIn(link)])).toEqual([true, true]);
  expect(fitbitLogin.token).not.toBeNull();
});

test('does not sign in after a refusal or from an unexpected link', async () => {
  signInPage.mockImplementation((address) => answerPage(address, 'no'));
  expect(await openFitbitSignIn()).toBe(false);
  // While a question may still be open, a link with a foreign state is an error. After the
  // sign-out, such a link just resolves to false.
  await expect(completeSignIn('tovalune://fit?code=theirs&state=theirs')).rejects.toThrow('another question');
  await fitbitLogin.signOut();
  expect(await completeSignIn('tovalune://fit?code=c&state=s')).toBe(false);
  expect(fitbitLogin.token).toBeNull();
});

test.each<[HealthKind, string, object]>([
  ['sleep', '2026-03-03 23:10:00', { to: new Date(2026, 2, 4, 7) }],
  ['steps', '2026-03-04 00:00:00', { value: 6240 }],
  ['activeMinutes', '2026-03-04 00:00:00', { value: 32 }],
  ['water', '2026-03-04 00:00:00', { value: 750 }],
  ['weight', '2026-03-04 07:00:00', { value: expect.closeTo(72.39, 2) }],
  ['bodyFat', '2026-03-04 07:00:00', { value: 21.3 }],
  ['temperature', '2026-03-04 07:05:00', { value: expect.closeTo(36.6, 1) }],
  ['heartRate', '2026-03-04 00:00:00', { value: 58 }],
  ['heartRateVariability', '2026-03-04 00:00:00', { value: 43.1 }],
  ['breathing', '2026-03-04 00:00:00', { value: 14.2 }],
  ['oxygen', '2026-03-04 00:00:00', { value: 97.2 }],
  ['oxygenUptake', '2026-03-04 00:00:00', { value: 42 }],
])('converts %s from the band to the app’s units', async (kind, time, reading) => {
  // `from` to `to` covers 4 March, yet the sleep that began at 23:10 the evening before is
  // expected too. `closeTo` takes decimal places, so the weight has to match 72.39 within 0.005.
  await openFitbitSignIn();
  const found = await readFitbit(kind, from, to);
  expect(found).toMatchObject([reading]);
  expect(timeText(found[0].from)).toBe(time);
});

/** Creates an import of all kinds from a day on. */
function createImport(phone: Phone, planId: number, day: string): HealthImport {
  const fields = initialSettings();
  // Turns on every setting with this prefix. The token's name has the prefix too, so the state
  // sets it after the switches; otherwise it could end up as `true`.
  const switches = Object.keys(fields).filter((key) => key.startsWith('fitbit'));
  // What has been imported for each kind, under keys such as "fitbit weight". `saveImportedKind`
  // replaces the object and `state` reads the current one, so a second start continues from what
  // the first has saved.
  let healthHere = Object.fromEntries(healthKindNames.map((kind) => [`fitbit ${kind}`, { firstDay: day }]));
  return new HealthImport({
    state: () => ({
      health: {
        ...fields,
        ...Object.fromEntries(switches.map((key) => [key, true])),
        isFitbitActive: true,
        fitbit_token: fitbitLogin.token,
        isConnected: true,
        healthHere,
      },
      planId,
      userId: 7,
      weightUnit: 'kg',
      isCelsius: true,
    }),
    records: phone.journal,
    read: readFrom,
    averages: averagesFrom,
    change: (recipe) => phone.journal.change('local', recipe),
    saveImportedKind: async (of, kind, here) =>
      void (healthHere = { ...healthHere, [`${of} ${kind}`]: here }),
  });
}

/**
 * Describes the entries of a day as the history shows them. Characters 11 to 16 of a time give
 * "07:00"; an entry without a time of day gets "day" instead. Missing parts are left out, and
 * sorting makes the result independent of the order of the logs.
 */
const describeEntries = (phone: Phone, day: string): string[] =>
  phone
    .logs()
    .filter(({ date_time }) => dayOf(date_time) === day)
    .flatMap((log) =>
      Object.values(historyKinds).flatMap((kind) =>
        'read' in kind ? kind.read(log, { isCelsius: true, weight: 'kg' }) : [],
      ),
    )
    .flatMap((description) => description ?? [])
    .map(({ time, name, value, details }) =>
      [time.slice(11, 16) || 'day', name, value, details?.[0]?.value ?? details?.[0]?.text]
        .filter(Boolean)
        .join(' '),
    )
    .sort();

test('imports a weight without a time as one without a time', async () => {
  await openFitbitSignIn();
  const { phones, planId } = await createPhonesWithPlan(1);
  const day = addDays(dayText(), -1);
  // Here 23:59:59 stands for a missing time, so the entries have to read "day" and not "23:59".
  const withoutTime = { date: day, source: 'API', time: '23:59:59' };
  // The band's weights are in pounds: 159.6 becomes 72.4 kg and 160.9 becomes 73 kg. Both share
  // date and time, so neither may replace the other.
  const weight = [
    { ...withoutTime, logId: 1, weight: 159.6 },
    { ...withoutTime, logId: 2, weight: 160.9 },
  ];
  const lists = { sleep: [], 'activities-steps': [], 'foods-log-water': [] };
  await setUpStandIn({ lists: { ...lists, weight } });
  const health = createImport(phones[0], planId, day);
  expect([await health.start(), await health.start()]).toEqual([true, true]);
  expect(describeEntries(phones[0], day).filter((entry) => entry.endsWith(' kg'))).toEqual([
    'day 72.4 kg',
    'day 73 kg',
  ]);
});

test('creates one entry for each reading of the band', async () => {
  await openFitbitSignIn();
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const day = addDays(dayText(), -1);
  const health = createImport(phone, planId, day);
  // The second start finds the same readings again. If it added them once more, the list below
  // would have duplicates.
  expect([await health.start(), await health.start()]).toEqual([true, true]);
  expect(describeEntries(phone, day)).toEqual([
    '07:00 72.4 kg',
    '07:00 Body Fat 21%',
    '07:05 Body Temperature 36.6 °C',
    '23:10 Time in bed 7h\u00a050m',
    'day Active Zone Minutes 32 min',
    'day Heart Rate 58 bpm',
    'day Heart Rate Variability 43 ms',
    'day Oxygen Saturation 97%',
    'day Respiratory Rate 14 RPM',
    'day VO2 Max 42 mL/kg/min',
    'day Walking 6240 steps',
    'day Water 750 ml',
  ]);
});

test('imports late readings of past days after a flight', async () => {
  await openFitbitSignIn();
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const day = addDays(dayText(), -2);
  const health = createImport(phone, planId, day);
  // Changes the time zone for code that asks `Intl` for it. `Date` itself keeps the zone of the
  // test run.
  const clocks = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const importIn = async (timeZone: string, value: string) => {
    clocks.mockReturnValue({ timeZone } as Intl.ResolvedDateTimeFormatOptions);
    await setUpStandIn({ lists: { 'activities-steps': [{ dateTime: day, value }] } });
    expect(await health.start()).toBe(true);
  };
  // The day first has 0 steps, and 5000 once the band has caught up after the flight. It has to be
  // read again although it was imported before, and must end up with a single walking entry.
  await importIn('America/New_York', '0');
  await importIn('Europe/Berlin', '5000');
  clocks.mockRestore();
  const activities = phone.logs().flatMap(({ exercise_data }) => exercise_data);
  expect(activities.filter(({ exercise }) => exercise === 'Walking')).toMatchObject([{ quantity: 5000 }]);
});

test('skips days without a value, and requests long periods in parts', async () => {
  await openFitbitSignIn();
  // A day whose value holds no heart rate must give no reading at all, rather than one of 0.
  await setUpStandIn({ lists: { 'activities-heart': [{ dateTime: '2026-03-04', value: {} }] } });
  expect(await readFitbit('heartRate', from, to)).toEqual([]);
  await setUpStandIn({});
  requestedPaths.length = 0;
  // January has 31 days, February 28 and March adds 4, which makes 63. The requests split them
  // into 30, 30 and 3 days, without gaps or overlaps.
  expect(await readFitbit('steps', new Date(2026, 0, 1), to)).toHaveLength(63);
  expect(requestedPaths.map((path) => path.split('/date/')[1])).toEqual([
    ...['2026-01-01/2026-01-30.json', '2026-01-31/2026-03-01.json', '2026-03-02/2026-03-04.json'],
  ]);
});

test('renews an expired token once for all requests, and stores the new one before using it', async () => {
  await openFitbitSignIn();
  // Ends the access token but not the refresh token, so a renewal still works.
  await setUpStandIn({ end: 'access' });
  requestedPaths.length = 0;
  const usedWhileStoring: unknown[] = [];
  const before = fitbitLogin.token;
  // Notes which token is in use while the new one is being stored. It has to be the old one: a
  // token used before it is stored could be lost if the app closed at that moment.
  mockBeforeStoring = async () => void usedWhileStoring.push(fitbitLogin.token);
  expect(await Promise.all([readWeights(), readWeights(), readWeights()])).toHaveLength(3);
  expect(requestedPaths.filter((path) => path === 'oauth2/token')).toHaveLength(1);
  expect(usedWhileStoring).toEqual([before]);
  expect(JSON.parse((await secrets.get('fitbit_token'))!)).toEqual(fitbitLogin.token);
});

test('uses the token that another window has renewed at the same time', async () => {
  await openFitbitSignIn();
  await setUpStandIn({ end: 'access' });
  const { refresh_token } = fitbitLogin.token!;
  const form = new URLSearchParams({ grant_type: 'refresh_token', refresh_token }).toString();
  // Plays the other window: it renews with the same refresh token, but its result reaches the
  // storage 300 ms later. The reading has to end up with that token instead of failing because its
  // own renewal came second.
  const first = await post(`${address}/oauth2/token`, form, 'application/x-www-form-urlencoded');
  // The fields of the answer replace the old ones, apart from the scope, which stays as it was at
  // the sign-in.
  const token = { ...fitbitLogin.token, ...(await first.json()), scope: fitbitLogin.token!.scope };
  setTimeout(() => mockSecrets.set('fitbit_token', JSON.stringify(token)), 300);
  expect(await readWeights()).toHaveLength(1);
  expect(fitbitLogin.token?.access_token).toBe(token.access_token);
});

test('does not connect if the token can’t be stored', async () => {
  // Fails for the token alone, so anything else that the sign-in may store doesn't decide the
  // result.
  mockBeforeStoring = async (key) => {
    if (key === 'fitbit_token') throw new Error('No room');
  };
  await expect(openFitbitSignIn()).rejects.toThrow('not kept');
  expect(fitbitLogin.token).toBeNull();
});

test('revokes the token later if the user signs out offline', async () => {
  await openFitbitSignIn();
  // Nothing is expected to listen on port 1, so requests fail as they would offline.
  outsideServices.fitbit.address = 'http://127.0.0.1:1';
  await fitbitLogin.signOut();
  // Gives the failing attempt time to end. With the address restored too early, it might still
  // reach the server, and the retry would not be what is tested.
  await new Promise((resolve) => setTimeout(resolve, 100));
  outsideServices.fitbit.address = address;
  requestedPaths.length = 0;
  fitbitLogin.retryRevocations();
  // `retryRevocations` isn't awaited, so this waits until its request arrives.
  while (requestedPaths.length === 0) await new Promise(setImmediate);
  expect(requestedPaths).toEqual(['oauth2/revoke']);
});

test('keeps the token without an answer, and removes it after a refusal', async () => {
  await openFitbitSignIn();
  // Ends the refresh token as well. The first reading gets no answer, which says nothing about the
  // token, so it stays. The second is refused, which removes it from memory and storage.
  await setUpStandIn({ end: 'all' });
  outsideServices.fitbit.address = 'http://127.0.0.1:1';
  await expect(readWeights()).rejects.toThrow();
  expect(fitbitLogin.token).not.toBeNull();
  outsideServices.fitbit.address = address;
  await expect(readWeights()).rejects.toThrow();
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
});

test('uses an early token from the settings until Fitbit refuses it', async () => {
  await openFitbitSignIn();
  const legacyToken = { ...fitbitLogin.token!, refresh_token: '', user_id: '' };
  // Clears memory and storage directly. `signOut` would also revoke the access token, which the
  // early token shares.
  mockSecrets.clear();
  fitbitLogin.token = null;
  await fitbitLogin.adoptLegacyToken(legacyToken);
  expect(await readWeights()).toHaveLength(1);
  await setUpStandIn({ end: 'all' });
  await expect(readWeights()).rejects.toThrow();
  // Offers the refused token a second time, as settings that still contain it would. It must not
  // come back.
  await fitbitLogin.adoptLegacyToken(legacyToken);
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
});

test('drops and revokes a token that was renewed during the sign-out', async () => {
  await openFitbitSignIn();
  await setUpStandIn({ end: 'access' });
  // Signs out after the server has renewed the token but before it is written. The write still
  // follows, so the login has to remove the secret again, which the size of 0 shows.
  mockBeforeStoring = () => fitbitLogin.signOut();
  await expect(readWeights()).rejects.toThrow('Signed out meanwhile');
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
  // The renewed token is revoked.
  while (requestedPaths.at(-1) !== 'oauth2/revoke') await new Promise(setImmediate);
});

test('pauses requests as long as Fitbit says, and remembers kinds that are no longer allowed', async () => {
  await openFitbitSignIn();
  await setUpStandIn({ refuse: 'busy' });
  await expect(readWeights()).rejects.toThrow('429');
  requestedPaths.length = 0;
  // Fails without a request, as the pause is still on.
  await expect(readWeights()).rejects.toThrow();
  expect(requestedPaths).toEqual([]);
  // Sets the clock 61 seconds ahead, past the pause. It stands still there until it is restored
  // below, after the refusal of the scope.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
  expect(await readWeights()).toHaveLength(1);

  await setUpStandIn({ refuse: 'scope' });
  await expect(readWeights()).rejects.toThrow('403');
  jest.mocked(Date.now).mockRestore();
  expect(fitbitLogin.token?.scope).not.toContain('WEIGHT');
  // The settings show it until the kind is allowed again.
  const enabledKinds = { fitbitBody: true, fitbitWeight: true, fitbitSleep: true, isFitbitActive: true };
  const state = {
    ...initialSettings(),
    ...enabledKinds,
    fitbit_token: fitbitLogin.token,
    isConnected: true,
    healthHere: {},
  };
  // Sleep is switched on too, but its scope is still in the token, so it isn't listed.
  expect(forbiddenKinds(state)).toEqual(['weight']);
});
