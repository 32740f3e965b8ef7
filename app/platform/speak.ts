import { AccessibilityInfo } from 'react-native';

/** Said by a screen reader, and by nothing else. */
export const speak = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
