import { Linking } from 'react-native';
import { takeUnhandled, markHandled } from './restart';

/** Links that open the app. */
export const links = {
  /** Browsers only: the path in the address bar. */
  address: (): string | null => null,
  /** Returns the link that started the app. Null if there is none, or if it was already returned. */
  takeLaunchLink: async (): Promise<string | null> => takeUnhandled(await Linking.getInitialURL()),
  /**
   * Calls the listener for each link that is opened while the app is running: `takeLaunchLink` returns
   * the one that started it. Returns a function that unsubscribes.
   */
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      markHandled(url);
      listener(url);
    });
    return () => subscription.remove();
  },
};
