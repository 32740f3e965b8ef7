import { AccessibilityInfo } from 'react-native';

let isHeard = false;

/** Whether the person sets the pace: with a screen reader, only they know when a page has been heard. */
export const pace = {
  /** To be called once, before the first page shows. */
  start(): void {
    const follow = (isOn: boolean) => {
      isHeard = isOn;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(follow, () => undefined);
    AccessibilityInfo.addEventListener('screenReaderChanged', follow);
  },
  isOwn: (): boolean => isHeard,
  wasOwn: (): boolean => isHeard,
  /** All screens come with the app: nothing waits for a quiet moment. */
  quiet: async (_time: number): Promise<void> => undefined,
  /** On a phone, every touch is seen by the page itself. */
  watch:
    (_onAction: () => void): (() => void) =>
    () =>
      undefined,
};
