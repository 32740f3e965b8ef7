import * as SplashScreen from 'expo-splash-screen';

/** The picture that the phone shows from the tap on the icon. */
export const startPicture = {
  /** Lets it stay until `hide`, however long that takes. To be called while the entry module loads. */
  keep: (): void => void SplashScreen.preventAutoHideAsync().catch(() => undefined),
  hide: (): void => SplashScreen.hide(),
};
