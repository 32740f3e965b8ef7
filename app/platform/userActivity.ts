import { AccessibilityInfo } from 'react-native';

let isScreenReaderOn = false;

/**
 * Tells whether a screen reader is on. Then the user needs their own pace: toasts stay, and screens
 * don't move on by themselves.
 */
export const userActivity = {
  /** Call once, before the first page shows. */
  start(): void {
    const setScreenReaderOn = (isOn: boolean) => {
      isScreenReaderOn = isOn;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(setScreenReaderOn, () => undefined);
    AccessibilityInfo.addEventListener('screenReaderChanged', setScreenReaderOn);
  },
  needsOwnPace: (): boolean => isScreenReaderOn,
  neededOwnPace: (): boolean => isScreenReaderOn,
  /** Only browsers wait before they load further screens: phones have them installed. */
  whenIdle: async (_time: number): Promise<void> => undefined,
  /** Only browsers need this: on phones, pages see every touch. */
  watch:
    (_onAction: () => void): (() => void) =>
    () =>
      undefined,
};
