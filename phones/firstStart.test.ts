import { Platform } from 'react-native';
import { startApp } from '@/navigation/startApp';
import { secureStorage } from '@/platform/secureStorage';
import GlobalStore from '@/store/GlobalStore';

test('deletes passwords of an earlier installation, which iPhones keep', async () => {
  await secureStorage.set('passcode', 'of somebody else');
  await startApp();
  await GlobalStore.notificationsStart;
  expect(await secureStorage.get('passcode')).toBe(Platform.OS === 'ios' ? null : 'of somebody else');
});
