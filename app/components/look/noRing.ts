import { Platform, type TextStyle, type ViewStyle } from 'react-native';

/** For what takes the focus without being a control, or shows it in its own way. */
export const noRing =
  Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle & ViewStyle) : undefined;
