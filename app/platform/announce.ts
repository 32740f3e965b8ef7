import { AccessibilityInfo } from 'react-native';

/** Lets the screen reader read out a text that isn't on the screen. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
