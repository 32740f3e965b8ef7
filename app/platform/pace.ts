import { AccessibilityInfo } from 'react-native';

/** Whether the person sets the pace: with a screen reader, only they know when a page has been heard. */
export const pace = {
  isOwn: (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled(),
  /** On a phone, every touch is seen by the page itself. */
  watch:
    (_onAction: () => void): (() => void) =>
    () =>
      undefined,
};
