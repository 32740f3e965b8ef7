import { nativeModule } from './nativeModules';

/**
 * Android takes the picture for its task switcher before the app can cover what it shows: only the phone's shell can
 * keep the journal out of it. From Android 13 on it does (`scripts/androidStart`). An iPhone waits for the cover.
 */
export const taskSwitcher = {
  async hide(isHidden: boolean): Promise<void> {
    await nativeModule('TaskSwitcher')?.hide(isHidden);
  },
};
