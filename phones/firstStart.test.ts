import { Platform } from 'react-native';
import { startApp } from '@/navigation/startApp';
import { secureStorage } from '@/platform/secureStorage';
import GlobalStore from '@/store/GlobalStore';

test('a new installation takes over no password that an iPhone has kept of a deleted one', async () => {
  await secureStorage.set('passcode', 'of somebody else');
  await startApp();
  await GlobalStore.notificationsStart;
  expect(await secureStorage.get('passcode')).toBe(Platform.OS === 'ios' ? null : 'of somebody else');
});
