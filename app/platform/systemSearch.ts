import { nativeModule } from './nativeModules';

export interface SearchItem {
  uniqueIdentifier: string;
  title: string;
  contentDescription: string;
  domain: string;
  /** The name of an image in the app's resources. */
  thumbnailName?: string;
  keywords?: string[];
}

/** Makes the app's sections findable in the phone's search. */
export const systemSearch = {
  /** Adds items. Each replaces the one with its identifier. */
  async index(items: SearchItem[]): Promise<void> {
    await nativeModule('SystemSearch')?.index(items);
  },
  /** Replaces all items of a domain. */
  async replace(domain: string, items: SearchItem[]): Promise<void> {
    await nativeModule('SystemSearch')?.removeDomain(domain);
    await systemSearch.index(items);
  },
  /** Removes all items, including those of earlier versions of the app. */
  async removeAll(): Promise<void> {
    await nativeModule('SystemSearch')?.removeAll();
  },
  /** Returns the id of the search result that started the app. */
  launchedBy: async (): Promise<string | null> => (await nativeModule('SystemSearch')?.launchItem()) ?? null,
  /**
   * Calls the listener for each search result that is opened while the app is running: `launchedBy` returns
   * the one that started it. Returns a function that unsubscribes.
   */
  onOpened(listener: (id: string) => void): () => void {
    const subscription = nativeModule('SystemSearch')?.addListener('opened', ({ id }) => listener(id));
    return () => subscription?.remove();
  },
};
