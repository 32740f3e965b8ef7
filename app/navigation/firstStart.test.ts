/*
 * Checks that each clean-up of `prepareFirstStart` runs once per installation. The mocks write
 * what happened into one shared list, so a test sees both the effects and their order, while the
 * flags that prevent a repeat go through `storage`.
 */
import { deviceInfo } from '@/platform/deviceInfo';
import { storage } from '@/platform/storage';
import { session } from '@/services/data';
import { prepareFirstStart } from './firstStart';

const mockDone: string[] = [];
jest.mock('@/platform/deviceInfo', () => ({ deviceInfo: {} }));
jest.mock('@/platform/restart', () => ({ restart: async () => void mockDone.push('restarted') }));
jest.mock('@/platform/notifications', () => ({
  notifications: { cancelAll: async () => void mockDone.push('cleared') },
}));

test.each([
  [{ platform: 'android', apiLevel: 34, brand: 'samsung' }, ['cleared', 'restarted']],
  [{ platform: 'android', apiLevel: 32, brand: 'samsung' }, ['restarted']],
  [{ platform: 'android', apiLevel: 33, brand: 'google' }, ['cleared']],
  [{ platform: 'ios', apiLevel: 0, brand: 'Apple' }, []],
])('prepares %j once: %j', async (phone, needed) => {
  // Without the stored flags, the phone counts as newly installed again.
  await storage.remove(await storage.keys());
  mockDone.length = 0;
  Object.assign(deviceInfo, phone);
  await prepareFirstStart();
  // The second start must add nothing: the first one has stored `first13Run` and `firstRun` where
  // they apply.
  await prepareFirstStart();
  expect(mockDone).toEqual(needed);
});

test('removes the secrets of a deleted app only if the iPhone has no journal', async () => {
  Object.assign(deviceInfo, { platform: 'ios' });
  await storage.remove(await storage.keys());
  const forget = jest.spyOn(session, 'removeSecrets').mockResolvedValue();
  await prepareFirstStart();
  // An unreadable journal was put aside. The user stays signed in.
  await storage.setMany({ 'aside/1/userDetail': '{' });
  await prepareFirstStart();
  // Storage that can't be read must not count as empty. The error leaves `prepareFirstStart`
  // before `removeSecrets`, so the count stays at 1.
  jest.spyOn(storage, 'keys').mockRejectedValueOnce(new Error('The database is locked'));
  await expect(prepareFirstStart()).rejects.toThrow();
  expect(forget).toHaveBeenCalledTimes(1);
});
