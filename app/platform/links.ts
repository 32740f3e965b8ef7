import { Linking } from 'react-native';
import { unlessHandled, markHandled } from './restart';

/** Links that open the app. */
export const links = {
  /** Browsers only: the path in the address bar. */
  address: (): string | null => null,
  /** Returns the link that started the app, or null. */
  launchedBy: async (): Promise<string | null> => unlessHandled(await Linking.getInitialURL()),
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      markHandled(url);
      listener(url);
    });
    return () => subscription.remove();
  },
};
