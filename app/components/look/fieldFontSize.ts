import { Platform } from 'react-native';

/**
 * Returns the font size of a text field. Safari on iPhones zooms the page into fields with letters below
 * 16 pixels, so they have at least that in browsers on touch screens.
 */
export const fieldFontSize = (fontSize = 0): number =>
  Platform.OS === 'web' && matchMedia('(pointer: coarse)').matches ? Math.max(fontSize, 16) : fontSize;
