import { nativeModule } from './nativeModules';

export interface SearchItem {
  uniqueIdentifier: string;
  title: string;
  contentDescription: string;
  domain: string;
  /** A picture among the app's resources. */
  thumbnailName?: string;
  keywords?: string[];
}

/** The phone's own search, where the app's areas can be found. */
export const systemSearch = {
  async index(items: SearchItem[]): Promise<void> {
    await nativeModule('SystemSearch')?.index(items);
  },
  /** Also what was found once and has left the journal since. */
  async removeAll(): Promise<void> {
    await nativeModule('SystemSearch')?.removeAll();
  },
  /** The item whose press started the app. */
  launchedBy: async (): Promise<string | null> => (await nativeModule('SystemSearch')?.launchItem()) ?? null,
  onOpened(listener: (id: string) => void): () => void {
    const subscription = nativeModule('SystemSearch')?.addListener('opened', ({ id }) => listener(id));
    return () => subscription?.remove();
  },
};
