import { outsideServices } from '@/config/outsideServices';
import { settingsAtReset, type SettingFields } from '@/domain/records/settings';
import { health } from '@/platform/health';
import type { HealthKind } from '@/platform/health.types';
import {
  canHaveReadings,
  connectHealth,
  disconnection,
  givenBy,
  readHealth,
  sourceOf,
  type HealthState,
} from './healthReadings';
import { outsideClient } from './httpClient';

type Changes = Partial<Omit<HealthState, 'toggle' | 'toggleFit'>> & {
  toggle?: object;
  toggleFit?: object;
};

function person({ toggle, toggleFit, ...others }: Changes): HealthState {
  const fields: SettingFields = settingsAtReset();
  return {
    ...{ ...fields, fitbit_token: 'secret', fitbit_user_id: 'A/1', isConnected: true, healthHere: hereAll },
    ...others,
    toggle: { ...fields.toggle, ...toggle },
    toggleFit: { ...fields.toggleFit, ...toggleFit },
  };
}

const here = { firstDay: '2026-01-01' };
const hereAll = { 'apple sleep': here, 'apple weight': here };
const apple = { isAppleHealthActive: true };
const fitbit = { isFitbitActive: true, fitbit_scopes: 'SLEEP WEIGHT' };

beforeEach(() => {
  outsideServices.healthData = { address: 'https://phone.example' };
  outsideServices.fitbit = { address: 'https://band.example/' };
});

test.each<[string, HealthKind, Changes, ReturnType<typeof sourceOf>]>([
  [
    'the person has agreed on another phone only',
    'sleep',
    { ...apple, toggle: { sleep: true }, healthHere: {} },
    null,
  ],
  ['nothing is connected', 'sleep', { toggle: { sleep: true } }, null],
  ['the phone is, without this kind', 'sleep', apple, null],
  ['the phone gives it', 'sleep', { ...apple, toggle: { sleep: true } }, 'apple'],
  ['both give it', 'sleep', { ...apple, ...fitbit, toggle: { sleep: true }, fitbitSleep: true }, 'apple'],
  ['only the band gives it', 'sleep', { ...apple, ...fitbit, fitbitSleep: true }, 'fitbit'],
  ['the switch of all body values is off', 'weight', { ...apple, toggle: { weight: true } }, null],
  ['both switches are on', 'weight', { ...apple, toggle: { weight: true, body: true } }, 'apple'],
  [
    'the sign-in at the band does not include it',
    'heartRate',
    { ...fitbit, fitbitMeasurement: true, fitbitHeartRate: true },
    null,
  ],
])('where readings come from: %s', (_, kind, changes, source) => {
  expect(sourceOf(kind, person(changes))).toBe(source);
});

test('a kind is switched on where it can be, and off again alone', async () => {
  const on = { healthBody: true, healthWeight: true, weight: true, isAppleHealthActive: true };
  const agreed = ['apple weight'];
  expect(await connectHealth(['weight'], person({}))).toEqual({ answer: 'on', changes: on, agreed });
  expect(disconnection('weight', person({ ...apple, toggle: { weight: true, body: true } }))).toEqual({
    healthWeight: false,
  });
  const asked = jest.spyOn(health, 'connect');
  const both = await connectHealth(['sleep', 'restingHeartRate', 'oxygenUptake'], person({}));
  expect([both.answer, both.changes]).toMatchObject([
    'on',
    { healthSleep: true, healthRestingHeartRate: true },
  ]);
  expect(asked.mock.calls).toEqual([[['sleep', 'restingHeartRate']]]);
  asked.mockResolvedValueOnce(false);
  expect(await connectHealth(['weight'], person({}))).toEqual({ answer: 'refused' });

  const answer = async (kind: HealthKind, changes: Changes) =>
    (await connectHealth([kind], person({ ...fitbit, ...changes }))).answer;
  expect(await answer('sleep', {})).toBe('on');
  expect(await answer('weight', {})).toBe('elsewhere');
  expect(await answer('weight', { fitbitBody: true })).toBe('on');
  expect(await answer('steps', {})).toBe('forbidden');
  expect(await answer('bloodPressure', {})).toBe('never');
});

test('who takes a group from a source leaves the others of it, and hears who gave it, be it on another phone', async () => {
  const before = person({
    isGoogleFitActive: true,
    toggleFit: { body: true, weight: true },
    toggle: { bodyFat: true },
  });
  expect(givenBy('apple', ['weight'], before)).toBe('google');
  expect(givenBy('apple', ['height'], before)).toBeUndefined();
  const { changes } = await connectHealth(['weight'], before, { source: 'apple', group: 'body' });
  expect(changes).toMatchObject({ healthWeight: true, healthBodyFat: false, googleWeight: false });
});

test('a released app in a browser has only the band', async () => {
  outsideServices.healthData = { address: '' };
  expect(canHaveReadings('sleep', person({}))).toBe(false);
  expect(canHaveReadings('sleep', person(fitbit))).toBe(true);
  expect(await health.read('sleep', new Date(0), new Date())).toEqual([]);
});

test('the band tells temperatures in °F, the app knows them in °C', async () => {
  const warmth = { tempCore: [{ dateTime: '2026-03-04T07:10:00', value: 98.6 }] };
  const get = jest.spyOn(outsideClient, 'get').mockResolvedValueOnce({ data: warmth });
  const access = { ...fitbit, fitbit_scopes: 'TEMPERATURE', fitbitBody: true, fitbitTemperature: true };
  const [from, to] = [new Date(2026, 2, 4), new Date(2026, 2, 5)];
  const found = await readHealth('temperature', from, to, person(access));
  expect(found).toMatchObject([{ value: expect.closeTo(37, 5) }]);
  get.mockRestore();
});

test('the band is asked for whole days; an answer without readings is none', async () => {
  const get = jest.spyOn(outsideClient, 'get');
  const read = (changes: Changes = {}) =>
    readHealth(
      'weight',
      new Date(2026, 2, 4, 12),
      new Date(2026, 2, 5),
      person({ ...fitbit, fitbitBody: true, fitbitWeight: true, ...changes }),
    );
  get.mockResolvedValueOnce({ data: { weight: [{ date: '2026-03-04', time: '07:10:00', weight: 160 }] } });
  const at = new Date(2026, 2, 4, 7, 10);
  expect(await read()).toEqual([{ from: at, to: at, value: expect.closeTo(72.57, 2) }]);
  const [address, options] = get.mock.calls[0];
  expect(address).toBe('https://band.example/1/user/A%2F1/body/log/weight/date/2026-03-04/2026-03-05.json');
  expect(options?.headers).toMatchObject({ Authorization: 'Bearer secret' });

  get.mockResolvedValueOnce({ data: { errors: [{ errorType: 'expired_token' }] } });
  expect(await read()).toEqual([]);
  get.mockRejectedValueOnce(new Error('Network Error'));
  expect(await read()).toBeNull();
  expect(await read({ isConnected: false })).toBeNull();
  expect(get).toHaveBeenCalledTimes(3);
});
