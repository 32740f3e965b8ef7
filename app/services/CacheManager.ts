import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { OfflineData, StoredAt } from '@/domain/records/storedRecords';
import { addressOf } from '@/domain/writeRules';
import { journal, sync } from './data';
import type { WaitingWrite } from './journal/WriteQueue';
import { offlineWrite } from './offlineWrite';

/** A waiting write as screens know it. */
interface QueuedRequest {
  url: string;
  method: 'post';
  data: any;
}

/** Every type-ahead search of the medication catalogue shares one cached answer. */
const keyOf = (key: string): string =>
  key.includes(apiEndpoints.GET_ALL_MEDICINE) ? apiEndpoints.GET_ALL_MEDICINE : key;

/** The cached value, or an empty list when there is none. It is shared: change a copy. */
function getFromCache<Key extends string>(key: Key): StoredAt<Key> | never[];
function getFromCache(key: string): unknown {
  return journal.get(keyOf(key)) ?? [];
}

const pathOf = (url: string): string =>
  url.startsWith(buildConstants.BASE_API_URL) ? url.slice(buildConstants.BASE_API_URL.length) : url;

const asRequest = (write: WaitingWrite): QueuedRequest => ({
  url: buildConstants.BASE_API_URL + write.path,
  method: 'post',
  data: write.data,
});

/**
 * The cached answers of the web service and the writes that wait, as screens use them. To change anything, call
 * `offlineWrite`.
 */
export const CacheManager = {
  getFromCache,

  /** Keeps an answer. Resolves when it is stored. */
  addToCache<Key extends string>(key: Key, value: StoredAt<Key>): Promise<void> {
    return journal.change('local', (changes) => changes.set(keyOf(key), value));
  },

  /** Resolves when everything changed so far is stored. */
  offlineCacheUpdate: (): Promise<void> => journal.store({}),

  addToPostCache(url: string, entry: Pick<QueuedRequest, 'data'>): Promise<void> {
    return offlineWrite({ request: { path: pathOf(url), data: entry.data } });
  },

  /** The waiting writes of one address, oldest first. */
  getFromPostCache(url: string): QueuedRequest[] {
    const address = addressOf(pathOf(url));
    return journal.queue
      .all()
      .filter((write) => addressOf(write.path) === address)
      .map(asRequest);
  },

  checkLenghtPostCache: (): number => journal.queue.length,

  /**
   * Sends what waits. Resolves with true when every write was tried; `onDone` is told the same, also when the
   * phone is offline.
   */
  async asyncLooping(
    isSignOut = false,
    _unused?: unknown,
    fetchChanges = false,
    onDone: (succeeded: boolean) => void = () => undefined,
    reloadAll = false,
    noRefresh = false,
  ): Promise<boolean> {
    const outcome = await sync.send();
    let succeeded = outcome === 'done';
    if (reloadAll && succeeded) succeeded = await sync.fetchAll();
    else if (!isSignOut && !noRefresh && (succeeded || fetchChanges)) await sync.refresh();
    onDone(succeeded);
    return succeeded;
  },

  /** Takes an answer with changes into the records. */
  updateSyncData: (answer: OfflineData): Promise<void> => sync.takeChanges(answer),
};
