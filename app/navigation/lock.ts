/*
 * Creates the one lock that the app shares. It gets functions rather than values, so login,
 * setting and app state are read when it asks.
 */
import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';
import { taskSwitcher } from '@/platform/taskSwitcher';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { readStored } from '@/store/stored';
import { AppLock } from './AppLock';

export const appLock = new AppLock({
  biometrics,
  isSignedIn: () => GlobalStore.user_id !== '',
  // A setting that was never stored counts as off.
  isSwitchedOn: async () => (await readStored('usePassword')) === true,
  isForeground: () => appState.current() === 'foreground',
  hideInSwitcher: (isHidden) => void taskSwitcher.setHidden(isHidden).catch(reportError),
  now: Date.now,
  // Unlike `Date.now`, this doesn't jump when the phone's clock is changed.
  uptime: () => performance.now(),
});
