import { Linking } from 'react-native';
import { firstTime, noteTakenUp } from './restart';

/** Links that lead into the app. */
export const links = {
  /** What a browser's address line says; a phone has none. */
  address: (): string | null => null,
  /** The one that started the app. */
  launchedBy: async (): Promise<string | null> => firstTime(await Linking.getInitialURL()),
  onOpened(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      noteTakenUp(url);
      listener(url);
    });
    return () => subscription.remove();
  },
};
