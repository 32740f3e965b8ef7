import { deviceInfo } from '@/platform/deviceInfo';
import { storage } from '@/platform/storage';
import { mendFirstStart } from './firstStart';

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
])('%j needs %j, once', async (phone, needed) => {
  await storage.remove(await storage.keys());
  mockDone.length = 0;
  Object.assign(deviceInfo, phone);
  await mendFirstStart();
  await mendFirstStart();
  expect(mockDone).toEqual(needed);
});
