/*
 * Checks from which source this phone reads a kind while sources are connected, switched off and
 * on, or disconnected. Two states decide that together: the settings, which all of the user's
 * phones share, and `healthHere`, which belongs to this phone. Emptying `healthHere` therefore
 * turns the same store into another phone of the user.
 */
import { outsideServices } from '@/config/outsideServices';
import { health } from '@/platform/health';
import { journal } from '@/services/data';
import { fitbitLogin } from '@/services/fitbit/FitbitLogin';
import GlobalStore from './GlobalStore';

beforeEach(async () => {
  await journal.load();
  await journal.clear();
  jest.spyOn(health, 'store', 'get').mockReturnValue('apple');
  jest.spyOn(health, 'connect').mockResolvedValue(true);
  GlobalStore.healthHere = {};
});

const state = () => ({
  reads: GlobalStore.healthSource('sleep'),
  isOn: GlobalStore.isSourceOnHere('apple'),
  hasHint: GlobalStore.isSourceElsewhere('apple'),
});

test('switches a source off on one phone only, and on again with the same kinds', async () => {
  await GlobalStore.connectHealth(['sleep'], { source: 'apple', group: 'sleep', firstDay: '2026-01-01' });
  // `noteHealthHere` replaces this object instead of changing it, so the constant keeps the notes
  // from before the switch.
  const onThisPhone = GlobalStore.healthHere;
  // Drops the changes that connecting has queued. The empty queue below then proves that switching
  // off on one phone changes no shared data.
  await journal.clear();

  await GlobalStore.switchSourceOff('apple');
  expect(state()).toEqual({ reads: null, isOn: false, hasHint: false });
  expect([GlobalStore.isAppleHealthActive, journal.queue.all()]).toEqual([true, []]);
  await GlobalStore.switchSourceOn('apple');
  expect(state()).toEqual({ reads: 'apple', isOn: true, hasHint: false });
  expect(GlobalStore.healthHere).toEqual(onThisPhone);

  // A phone on which the source was never switched on or off.
  GlobalStore.healthHere = {};
  // The setting is still on, but no note says that the source was switched off here, so the hint
  // appears.
  expect(state()).toEqual({ reads: null, isOn: false, hasHint: true });
});

test('switches a source without chosen kinds off on all phones', async () => {
  // Without a wanted kind there is nothing to note per phone, so `switchSourceOff` has to change
  // the shared setting instead.
  GlobalStore.switchGroupOff('apple', 'sleep');
  await GlobalStore.switchSourceOn('apple');
  expect(state()).toEqual({ reads: null, isOn: true, hasHint: false });
  await GlobalStore.switchSourceOff('apple');
  expect(GlobalStore.isAppleHealthActive).toBe(false);
});

test('reads steps from the phone again after Fitbit is disconnected, but no kinds that it wasn’t allowed', async () => {
  outsideServices.fitbit.address = 'https://band.example';
  GlobalStore.fitbit_token = { scope: 'ACTIVITY SLEEP' } as typeof GlobalStore.fitbit_token;
  const sources = () => [GlobalStore.healthSource('steps'), GlobalStore.healthSource('sleep')];
  await GlobalStore.connectHealth(['steps'], { source: 'apple', group: 'activity' });
  expect(sources()).toEqual(['apple', null]);
  jest.spyOn(fitbitLogin, 'signOut').mockResolvedValue();
  GlobalStore.changeSettings({ isFitbitActive: true });
  await GlobalStore.connectHealth(['steps'], { source: 'fitbit', group: 'activity' });
  await GlobalStore.connectHealth(['sleep'], { source: 'fitbit', group: 'sleep' });
  expect(sources()).toEqual(['fitbit', 'fitbit']);
  await GlobalStore.disconnectFitbit();
  // Steps were read from the phone before Fitbit took over, so they go back to it. Sleep was only
  // ever allowed for Fitbit, so it ends up without a source.
  expect(sources()).toEqual(['apple', null]);
});
