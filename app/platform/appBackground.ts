import { Appearance } from 'react-native';

/** On phones, the splash screen covers everything until the app is drawn. */
export const appBackground = {
  /** Sets light or dark mode for system dialogs and for web pages inside the app. */
  set(_color: string, isDark: boolean): void {
    Appearance.setColorScheme(isDark ? 'dark' : 'light');
  },
  wasSetBefore: (): boolean => true,
};
