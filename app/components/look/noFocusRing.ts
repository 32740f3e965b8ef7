import { Platform, type TextStyle, type ViewStyle } from 'react-native';

/** Hides the browser's focus ring: for elements that aren't controls, or that draw their own. */
export const noFocusRing =
  Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle & ViewStyle) : undefined;
