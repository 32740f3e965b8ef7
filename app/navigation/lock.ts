import { biometrics } from '@/platform/biometrics';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';
import { AppLock } from './AppLock';

export const appLock = new AppLock({
  biometrics,
  isWanted: async () => GlobalStore.user_id !== '' && (await readStored('usePassword')) === true,
  now: Date.now,
  uptime: () => performance.now(),
});
