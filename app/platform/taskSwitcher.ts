import { nativeModule } from './nativeModules';

/**
 * Hides the journal in Android's list of recent apps. The system takes its screenshot before JavaScript can
 * cover the screen, so native code has to do this: `scripts/androidStart`, from Android 13. iPhones wait
 * until the app has drawn a cover.
 */
export const taskSwitcher = {
  /** Blanks the app's screenshot in Android's list of recent apps, or shows it again. */
  async setHidden(isHidden: boolean): Promise<void> {
    await nativeModule('TaskSwitcher')?.hide(isHidden);
  },
};
