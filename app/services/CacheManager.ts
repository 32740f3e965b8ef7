import { apiEndpoints } from '@/config/apiEndpoints';
import { buildConstants } from '@/config/buildConstants';
import type { OfflineData, StoredAt } from '@/domain/records/storedRecords';
import { addressOf } from '@/domain/writeRules';
import { journal, sync } from './data';
import type { WaitingWrite } from './journal/WriteQueue';
import { offlineWrite } from './offlineWrite';

/** A queued write in the form that screens use. */
interface QueuedRequest {
  url: string;
  method: 'post';
  data: any;
}

/** Returns the cache key. All searches of the medication catalogue share one cached answer. */
const keyOf = (key: string): string =>
  key.includes(apiEndpoints.GET_ALL_MEDICINE) ? apiEndpoints.GET_ALL_MEDICINE : key;

/**
 * Returns the cached value, or an empty list if there is none. The value is shared: never change it in place.
 */
function getFromCache<Key extends string>(key: Key): StoredAt<Key> | never[];
function getFromCache(key: string): unknown {
  return journal.get(keyOf(key)) ?? [];
}

/** Returns the path without the service's address. */
const pathOf = (url: string): string =>
  url.startsWith(buildConstants.BASE_API_URL) ? url.slice(buildConstants.BASE_API_URL.length) : url;

const asRequest = (write: WaitingWrite): QueuedRequest => ({
  url: buildConstants.BASE_API_URL + write.path,
  method: 'post',
  data: write.data,
});

/**
 * The cached answers of the service and the queued writes, for screens. To change them, call `offlineWrite`.
 */
export const CacheManager = {
  getFromCache,

  /** Caches an answer on this phone, without sending anything. Resolves when it is stored. */
  addToCache<Key extends string>(key: Key, value: StoredAt<Key>): Promise<void> {
    return journal.change('local', (tx) => tx.set(keyOf(key), value));
  },

  /** Resolves when all earlier changes are stored. Rejects if storage is full. */
  offlineCacheUpdate: (): Promise<void> => journal.store({}),

  /** Queues a request with this data, applies it to the cached records, and sends it soon. */
  addToPostCache(url: string, entry: Pick<QueuedRequest, 'data'>): Promise<void> {
    return offlineWrite({ request: { path: pathOf(url), data: entry.data } });
  },

  /** Returns the queued writes of an address, oldest first. */
  getFromPostCache(url: string): QueuedRequest[] {
    const address = addressOf(pathOf(url));
    return journal.queue
      .all()
      .filter((write) => addressOf(write.path) === address)
      .map(asRequest);
  },

  checkLenghtPostCache: (): number => journal.queue.length,

  /**
   * Sends the queued writes, then fetches changes: not at sign-out or with `noRefresh`, and after a
   * failure only with `fetchChanges`. `reloadAll` fetches all records instead. The result, which
   * `onDone` gets, too, is true if all writes were tried and, with `reloadAll`, all records came.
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

  /** Merges an answer with changes into the records. */
  updateSyncData: (answer: OfflineData): Promise<void> => sync.takeChanges(answer),
};
