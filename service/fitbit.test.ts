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
import { askAtFitbit, takeAnswer } from '@/services/fitbit/signIn';
import { secrets } from '@/services/secrets';
import { addStandInFitbit } from './fitbit';
import { parseUrlencodedForm } from './forms';

const mockSecrets = new Map<string, string>();
/** Called before a secret is stored: another phone's, or a sign-out in between. */
let mockBeforeStoring = async (_key: string) => undefined as void;
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => mockSecrets.get(key) ?? null,
    set: async (key: string, text: string) => {
      await mockBeforeStoring(key);
      mockSecrets.set(key, text);
    },
    remove: async (key: string) => void mockSecrets.delete(key),
  },
}));
jest.mock('@/platform/signInWindow', () => ({ signInWindow: jest.fn() }));
jest.mock('@/platform/deviceInfo', () => ({ deviceInfo: { platform: 'android' } }));

const server = fastify();
server.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
  done(null, parseUrlencodedForm(String(body))),
);

const requestedPaths: string[] = [];
server.addHook(
  'onRequest',
  async ({ url }) => void requestedPaths.push(url.replace('/stand-in/fitbit/', '')),
);
addStandInFitbit(server);
let address = '';
beforeAll(async () => {
  address = `${await server.listen({ host: '127.0.0.1', port: 0 })}/stand-in/fitbit`;
});
afterAll(() => server.close());

const post = (url: string, body: string, type: string) =>
  fetch(url, { method: 'POST', body, headers: { 'Content-Type': type }, redirect: 'manual' });
const setUpStandIn = (body: object) => post(address, JSON.stringify(body), 'application/json');

/** Somebody on Fitbit's page. Resolves with where it leads. */
async function answerPage(question: string, answer: 'yes' | 'no', without = ''): Promise<string> {
  const [url, query] = question.split('?');
  const fields = new URLSearchParams(query);
  for (const scope of fields.get('scope')!.split(' '))
    if (scope !== without) fields.set(`allow ${scope}`, 'on');
  fields.set('answer', answer);
  const { headers } = await post(url, fields.toString(), 'application/x-www-form-urlencoded');
  return headers.get('location')!;
}

const page = jest.mocked(signInWindow);
const agree = (without?: string) => page.mockImplementation((address) => answerPage(address, 'yes', without));
const [from, to] = [new Date(2026, 2, 4), new Date(2026, 2, 4, 23, 59)];
const weights = () => readFitbit('weight', from, to);

beforeEach(async () => {
  outsideServices.fitbit = { address, page: '', clientId: 'app' };
  mockBeforeStoring = async () => undefined;
  await fitbitLogin.end();
  await setUpStandIn({});
  agree();
  requestedPaths.length = 0;
});

test('who agrees is signed in, also when the phone had ended the app behind the page', async () => {
  expect(await askAtFitbit()).toBe(true);
  expect(fitbitLogin.token).toMatchObject({
    user_id: 'BAND01',
    scope: expect.stringContaining('OXYGEN_SATURATION'),
  });
  expect([...mockSecrets.keys()]).toEqual(['fitbit_token']);

  await fitbitLogin.end();
  let link = '';
  page.mockImplementation(async (address) => {
    link = await answerPage(address, 'yes');
    return null;
  });
  expect(await askAtFitbit()).toBe(false);
  // The phone tells of it twice, and the code works once.
  expect(await Promise.all([takeAnswer(link), takeAnswer(link)])).toEqual([true, true]);
  expect(fitbitLogin.token).not.toBeNull();
});

test('nothing comes of a no, nor of a link that nobody has asked for', async () => {
  page.mockImplementation((address) => answerPage(address, 'no'));
  expect(await askAtFitbit()).toBe(false);
  await expect(takeAnswer('tovalune://fit?code=theirs&state=theirs')).rejects.toThrow('another question');
  await fitbitLogin.end();
  expect(await takeAnswer('tovalune://fit?code=c&state=s')).toBe(false);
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
])('the band tells of %s in our units', async (kind, time, reading) => {
  await askAtFitbit();
  const found = await readFitbit(kind, from, to);
  expect(found).toMatchObject([reading]);
  expect(timeText(found[0].from)).toBe(time);
});

/** The import of all kinds, from this day on. */
function createImport(phone: Phone, planId: number, day: string): HealthImport {
  const fields = initialSettings();
  const switches = Object.keys(fields).filter((key) => key.startsWith('fitbit'));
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
    note: async (of, kind, here) => void (healthHere = { ...healthHere, [`${of} ${kind}`]: here }),
  });
}

const describeEntries = (phone: Phone, day: string): string[] =>
  phone
    .logs()
    .filter(({ date_time }) => dayOf(date_time) === day)
    .flatMap((log) =>
      Object.values(historyKinds).flatMap((kind) =>
        'read' in kind ? kind.read(log, { isCelsius: true, weight: 'kg' }) : [],
      ),
    )
    .flatMap((said) => said ?? [])
    .map(({ time, name, value, details }) =>
      [time.slice(11, 16) || 'day', name, value, details?.[0]?.value ?? details?.[0]?.text]
        .filter(Boolean)
        .join(' '),
    )
    .sort();

test('a weight that was typed without a time has none here either', async () => {
  await askAtFitbit();
  const { phones, planId } = await createPhonesWithPlan(1);
  const day = addDays(dayText(), -1);
  const typed = { date: day, source: 'API', time: '23:59:59' };
  const weight = [
    { ...typed, logId: 1, weight: 159.6 },
    { ...typed, logId: 2, weight: 160.9 },
  ];
  const lists = { sleep: [], 'activities-steps': [], 'foods-log-water': [] };
  await setUpStandIn({ lists: { ...lists, weight } });
  const health = createImport(phones[0], planId, day);
  expect([await health.start(), await health.start()]).toEqual([true, true]);
  expect(describeEntries(phones[0], day).filter((said) => said.endsWith(' kg'))).toEqual([
    'day 72.4 kg',
    'day 73 kg',
  ]);
});

test('all that the band tells of becomes a log, once', async () => {
  await askAtFitbit();
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const day = addDays(dayText(), -1);
  const health = createImport(phone, planId, day);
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

test('after a flight, days that the band hands in late still come', async () => {
  await askAtFitbit();
  const { phones, planId } = await createPhonesWithPlan(1);
  const [phone] = phones;
  const day = addDays(dayText(), -2);
  const health = createImport(phone, planId, day);
  const clocks = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  const importIn = async (timeZone: string, value: string) => {
    clocks.mockReturnValue({ timeZone } as Intl.ResolvedDateTimeFormatOptions);
    await setUpStandIn({ lists: { 'activities-steps': [{ dateTime: day, value }] } });
    expect(await health.start()).toBe(true);
  };
  await importIn('America/New_York', '0');
  await importIn('Europe/Berlin', '5000');
  clocks.mockRestore();
  const walked = phone.logs().flatMap(({ exercise_data }) => exercise_data);
  expect(walked.filter(({ exercise }) => exercise === 'Walking')).toMatchObject([{ quantity: 5000 }]);
});

test('a day without a value is none, and many days are asked for in parts', async () => {
  await askAtFitbit();
  await setUpStandIn({ lists: { 'activities-heart': [{ dateTime: '2026-03-04', value: {} }] } });
  expect(await readFitbit('heartRate', from, to)).toEqual([]);
  await setUpStandIn({});
  requestedPaths.length = 0;
  expect(await readFitbit('steps', new Date(2026, 0, 1), to)).toHaveLength(63);
  expect(requestedPaths.map((path) => path.split('/date/')[1])).toEqual([
    ...['2026-01-01/2026-01-30.json', '2026-01-31/2026-03-01.json', '2026-03-02/2026-03-04.json'],
  ]);
});

test('a token that has run out is renewed once for all who ask, and the new pair is stored first', async () => {
  await askAtFitbit();
  await setUpStandIn({ end: 'access' });
  requestedPaths.length = 0;
  const usedWhileStoring: unknown[] = [];
  const before = fitbitLogin.token;
  mockBeforeStoring = async () => void usedWhileStoring.push(fitbitLogin.token);
  expect(await Promise.all([weights(), weights(), weights()])).toHaveLength(3);
  expect(requestedPaths.filter((path) => path === 'oauth2/token')).toHaveLength(1);
  expect(usedWhileStoring).toEqual([before]);
  expect(JSON.parse((await secrets.get('fitbit_token'))!)).toEqual(fitbitLogin.token);
});

test('of two windows that renew at once, the later one goes on with what the first one got', async () => {
  await askAtFitbit();
  await setUpStandIn({ end: 'access' });
  const { refresh_token } = fitbitLogin.token!;
  const form = new URLSearchParams({ grant_type: 'refresh_token', refresh_token }).toString();
  const first = await post(`${address}/oauth2/token`, form, 'application/x-www-form-urlencoded');
  const token = { ...fitbitLogin.token, ...(await first.json()), scope: fitbitLogin.token!.scope };
  setTimeout(() => mockSecrets.set('fitbit_token', JSON.stringify(token)), 300);
  expect(await weights()).toHaveLength(1);
  expect(fitbitLogin.token?.access_token).toBe(token.access_token);
});

test('a phone that keeps no secret is not connected', async () => {
  mockBeforeStoring = async (key) => {
    if (key === 'fitbit_token') throw new Error('No room');
  };
  await expect(askAtFitbit()).rejects.toThrow('not kept');
  expect(fitbitLogin.token).toBeNull();
});

test('who signs out without a connection is signed out at Fitbit when it is back', async () => {
  await askAtFitbit();
  outsideServices.fitbit.address = 'http://127.0.0.1:1';
  await fitbitLogin.end();
  await new Promise((resolve) => setTimeout(resolve, 100));
  outsideServices.fitbit.address = address;
  requestedPaths.length = 0;
  fitbitLogin.retryRevocations();
  while (requestedPaths.length === 0) await new Promise(setImmediate);
  expect(requestedPaths).toEqual(['oauth2/revoke']);
});

test('without an answer the sign-in stays; refused, only the person can renew it', async () => {
  await askAtFitbit();
  await setUpStandIn({ end: 'all' });
  outsideServices.fitbit.address = 'http://127.0.0.1:1';
  await expect(weights()).rejects.toThrow();
  expect(fitbitLogin.token).not.toBeNull();
  outsideServices.fitbit.address = address;
  await expect(weights()).rejects.toThrow();
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
});

test('an early token from the settings is used until Fitbit refuses it, and does not come back', async () => {
  await askAtFitbit();
  const early = { ...fitbitLogin.token!, refresh_token: '', user_id: '' };
  mockSecrets.clear();
  fitbitLogin.token = null;
  await fitbitLogin.adoptLegacyToken(early);
  expect(await weights()).toHaveLength(1);
  await setUpStandIn({ end: 'all' });
  await expect(weights()).rejects.toThrow();
  await fitbitLogin.adoptLegacyToken(early);
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
});

test('who signs out while the token is renewed leaves none behind', async () => {
  await askAtFitbit();
  await setUpStandIn({ end: 'access' });
  mockBeforeStoring = () => fitbitLogin.end();
  await expect(weights()).rejects.toThrow('Signed out meanwhile');
  expect([fitbitLogin.token, mockSecrets.size]).toEqual([null, 0]);
  // Nobody can ask with what the renewal brought.
  while (requestedPaths.at(-1) !== 'oauth2/revoke') await new Promise(setImmediate);
});

test('refusals: left alone as long as Fitbit says; a kind that is not allowed any more is known to be', async () => {
  await askAtFitbit();
  await setUpStandIn({ refuse: 'busy' });
  await expect(weights()).rejects.toThrow('429');
  requestedPaths.length = 0;
  await expect(weights()).rejects.toThrow();
  expect(requestedPaths).toEqual([]);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
  expect(await weights()).toHaveLength(1);

  await setUpStandIn({ refuse: 'scope' });
  await expect(weights()).rejects.toThrow('403');
  jest.mocked(Date.now).mockRestore();
  expect(fitbitLogin.token?.scope).not.toContain('WEIGHT');
  // It is told as long as that holds.
  const on = { fitbitBody: true, fitbitWeight: true, fitbitSleep: true, isFitbitActive: true };
  const state = {
    ...initialSettings(),
    ...on,
    fitbit_token: fitbitLogin.token,
    isConnected: true,
    healthHere: {},
  };
  expect(forbiddenKinds(state)).toEqual(['weight']);
});
