import { Appearance } from 'react-native';

/** On a phone the picture of the start covers the screen until the app is drawn. */
export const ground = {
  /** The phone's own parts, and the web pages inside the app, take the app's look. */
  set(_color: string, isDark: boolean): void {
    Appearance.setColorScheme(isDark ? 'dark' : 'light');
  },
  isKnown: (): boolean => true,
};
