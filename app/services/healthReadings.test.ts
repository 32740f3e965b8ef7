/*
 * Checks how the switches, the kinds agreed on this phone and the Fitbit sign-in together decide
 * where readings come from, and which settings change when a kind or group is switched. The cases
 * build a state with `person`, from the initial settings and the few fields that matter.
 * `outsideServices` is shared and one test changes it, so its addresses are set again before each
 * test.
 */
import { healthKindNames, healthKinds } from '@/domain/catalogues/healthKinds';
import { outsideServices } from '@/config/outsideServices';
import { initialSettings, type SettingFields } from '@/domain/records/settings';
import { health } from '@/platform/health';
import type { HealthKind } from '@/platform/health.types';
import {
  canHaveReadings,
  connectHealth,
  kindOffChanges,
  groupOffChanges,
  otherSourceOf,
  sourceOf,
  type HealthState,
} from './healthReadings';

type Changes = Partial<Omit<HealthState, 'toggle' | 'toggleFit'>> & {
  toggle?: object;
  toggleFit?: object;
};

/**
 * The two toggle objects are merged key by key, after `others`. Spread like the rest, they would
 * replace the whole object and lose the switches that a case doesn't name.
 */
function person({ toggle, toggleFit, ...others }: Changes): HealthState {
  const fields: SettingFields = initialSettings();
  return {
    ...fields,
    fitbit_token: null,
    isConnected: true,
    healthHere: hereAll,
    ...others,
    toggle: { ...fields.toggle, ...toggle },
    toggleFit: { ...fields.toggleFit, ...toggleFit },
  };
}

const here = { firstDay: '2026-01-01' };
/**
 * The default for `healthHere`, keyed by source and kind; a case about another phone has to empty
 * it.
 */
const hereAll = { 'apple sleep': here, 'apple weight': here };
const apple = { isAppleHealthActive: true };
const tokenFor = (scope: string) => ({ access_token: 'a', refresh_token: 'r', user_id: 'A/1', scope });
const fitbit = { isFitbitActive: true, fitbit_token: tokenFor('SLEEP WEIGHT') };

beforeEach(() => {
  outsideServices.healthData = { address: 'https://phone.example' };
  outsideServices.fitbit.address = 'https://band.example/';
});

// With both sources ready, the phone wins, because `availableSources` lists it before Fitbit. For
// weight, `toggle.weight` alone gives null, as the switch of its group, `body`, has to be on too.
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
    'the person has signed in at the band on another phone only',
    'sleep',
    { ...fitbit, fitbit_token: null, fitbitSleep: true },
    null,
  ],
  [
    'the sign-in at the band does not include it',
    'heartRate',
    { ...fitbit, fitbitMeasurement: true, fitbitHeartRate: true },
    null,
  ],
])('chooses the source of readings: %s', (_, kind, changes, source) => {
  expect(sourceOf(kind, person(changes))).toBe(source);
});

test('switches a kind on at its possible source, and off without the others', async () => {
  const on = { healthBody: true, healthWeight: true, weight: true, isAppleHealthActive: true };
  const agreed = ['apple weight'];
  expect(await connectHealth(['weight'], person({}))).toEqual({ answer: 'on', changes: on, agreed });
  // Only the kind's own switch goes off. `healthBody` and the source stay on for other kinds.
  expect(kindOffChanges('weight', person({ ...apple, toggle: { weight: true, body: true } }))).toEqual({
    healthWeight: false,
  });
  const asked = jest.spyOn(health, 'connect');
  // `oxygenUptake` has no switch for this source, so it is dropped before the phone is asked, and
  // the other two are still switched on.
  const both = await connectHealth(['sleep', 'restingHeartRate', 'oxygenUptake'], person({}));
  expect([both.answer, both.changes]).toMatchObject([
    'on',
    { healthSleep: true, healthRestingHeartRate: true },
  ]);
  expect(asked.mock.calls).toEqual([[['sleep', 'restingHeartRate']]]);
  asked.mockResolvedValueOnce(false);
  expect(await connectHealth(['weight'], person({}))).toEqual({ answer: 'refused' });

  // With Fitbit on and Apple Health off, the default source is Fitbit. `weight` is in the scope,
  // but its group switch is off, hence "elsewhere" until `fitbitBody` is true. `steps` has a
  // switch, but isn't in the scope; `bloodPressure` has no Fitbit switch at all.
  const answer = async (kind: HealthKind, changes: Changes) =>
    (await connectHealth([kind], person({ ...fitbit, ...changes }))).answer;
  expect(await answer('sleep', {})).toBe('on');
  expect(await answer('weight', {})).toBe('elsewhere');
  expect(await answer('weight', { fitbitBody: true })).toBe('on');
  expect(await answer('steps', {})).toBe('forbidden');
  expect(await answer('bloodPressure', {})).toBe('never');
});

test('switches one group over to a source, keeps its other groups, and names the former source', async () => {
  const before = person({
    isGoogleFitActive: true,
    toggleFit: { body: true, weight: true },
    toggle: { bodyFat: true },
  });
  expect(otherSourceOf('apple', ['weight'], before)).toBe('google');
  expect(otherSourceOf('apple', ['height'], before)).toBeUndefined();
  // Later spreads in `connectHealth` win: the whole group is set to false first, then weight alone
  // is set to true again. So body fat, on before, ends as false.
  const { changes } = await connectHealth(['weight'], before, { source: 'apple', group: 'body' });
  expect(changes).toMatchObject({ healthWeight: true, healthBodyFat: false, googleWeight: false });
});

test('offers only Fitbit in a browser', async () => {
  outsideServices.healthData = { address: '' };
  expect(canHaveReadings('sleep', person({}))).toBe(false);
  expect(canHaveReadings('sleep', person(fitbit))).toBe(true);
  expect(await health.read('sleep', new Date(0), new Date())).toEqual([]);
});

test.each(['apple', 'google', 'fitbit'] as const)(
  '%s: switches off one group, and keeps the others on',
  (source) => {
    const groups = [...new Set(healthKindNames.map((kind) => healthKinds[kind].group))];
    // A key is repeated here if two groups share a first switch; switching off one group would
    // then switch off the other too.
    const switches = groups.flatMap((group) => Object.keys(groupOffChanges(source, group)));
    expect(switches).toHaveLength(new Set(switches).size);
  },
);
