import { AccessibilityInfo } from 'react-native';

/** Lets the screen reader read out a text, after what it is reading, such as the new state of a checkbox. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
