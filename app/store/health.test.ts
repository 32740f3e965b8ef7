import { health } from '@/platform/health';
import { journal } from '@/services/data';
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

test('a source that is switched off on one phone goes on on the others, and with the same kinds when it is on again', async () => {
  await GlobalStore.connectHealth(['sleep'], { source: 'apple', group: 'sleep', firstDay: '2026-01-01' });
  const onThisPhone = GlobalStore.healthHere;
  await journal.clear();

  await GlobalStore.switchSourceOff('apple');
  expect(state()).toEqual({ reads: null, isOn: false, hasHint: false });
  expect([GlobalStore.isAppleHealthActive, journal.queue.all()]).toEqual([true, []]);
  await GlobalStore.switchSourceOn('apple');
  expect(state()).toEqual({ reads: 'apple', isOn: true, hasHint: false });
  expect(GlobalStore.healthHere).toEqual(onThisPhone);

  // As on a phone that was never asked.
  GlobalStore.healthHere = {};
  expect(state()).toEqual({ reads: null, isOn: false, hasHint: true });
});

test('a source of which nothing was chosen is switched off for good', async () => {
  GlobalStore.switchGroupOff('apple', 'sleep');
  await GlobalStore.switchSourceOn('apple');
  expect(state()).toEqual({ reads: null, isOn: true, hasHint: false });
  await GlobalStore.switchSourceOff('apple');
  expect(GlobalStore.isAppleHealthActive).toBe(false);
});
