import * as SplashScreen from 'expo-splash-screen';

/** The splash screen. */
export const splashScreen = {
  /** Keeps the splash screen until `hide`. Call it in the entry module. */
  keep: (): void => void SplashScreen.preventAutoHideAsync().catch(() => undefined),
  hide: (): void => SplashScreen.hide(),
};
