import { AccessibilityInfo } from 'react-native';

let isScreenReaderOn = false;

/**
 * Whether the user needs their own pace, because a screen reader is on. Screens then don't move on by
 * themselves.
 */
export const userActivity = {
  /** Call once, before the first page shows. */
  start(): void {
    const follow = (isOn: boolean) => {
      isScreenReaderOn = isOn;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(follow, () => undefined);
    AccessibilityInfo.addEventListener('screenReaderChanged', follow);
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
