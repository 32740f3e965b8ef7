import { AccessibilityInfo } from 'react-native';

let isScreenReaderOn = false;

/**
 * Tells whether a screen reader is on. Then the user needs their own pace: toasts stay, and screens
 * don't move on by themselves.
 */
export const userActivity = {
  /** Begins to observe whether a screen reader is on. Call once, before the first page shows. */
  start(): void {
    const setScreenReaderOn = (isOn: boolean) => {
      isScreenReaderOn = isOn;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(setScreenReaderOn, () => undefined);
    AccessibilityInfo.addEventListener('screenReaderChanged', setScreenReaderOn);
  },
  /** True if a screen reader is on. */
  needsOwnPace: (): boolean => isScreenReaderOn,
  /** Browsers also remember earlier actions. Phones know at any time whether a screen reader is on. */
  hasNeededOwnPace: (): boolean => isScreenReaderOn,
  /** Only browsers wait before they load further screens: phones have them installed. */
  whenIdle: async (_time: number): Promise<void> => undefined,
  /** Only browsers need this: on phones, pages see every touch. */
  watch:
    (_onAction: () => void): (() => void) =>
    () =>
      undefined,
};
