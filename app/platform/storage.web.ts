import { transact } from './browserDatabase.web';
import type { KeyRange, KeyValueStorage } from './storage.types';

type Rows = Record<string, string>;

const lastKey = '\uffff';
const startingWith = (prefix: string): KeyRange => [prefix, prefix + lastKey];
const onlyKey = (key: string): KeyRange => [key, `${key}\0`];
const isIn = (key: string, [from, to]: KeyRange) => from <= key && key < to;
const toIdbRange = ([from, to]: KeyRange) => IDBKeyRange.bound(from, to, false, true);

/** By then, the app has started and made its reads. In milliseconds. */
const preloadLifetime = 10_000;

let preloadedRows: Promise<Rows | null> | null = null;
let preloadedRanges: KeyRange[] = [];
/** Keys that were written after the preload: their preloaded rows are outdated. */
const changedKeys = new Set<string>();

/**
 * Preloads all rows outside of `skippedRanges`, which have to be in ascending order. Each IndexedDB
 * transaction takes longer than the reading itself, so one transaction for all rows makes the start much
 * faster.
 */
export function preloadRows(skippedRanges: KeyRange[]): void {
  const starts = ['', ...skippedRanges.map(([, end]) => end)];
  const ends = [...skippedRanges.map(([start]) => start), lastKey];
  preloadedRanges = starts.map((start, place) => [start, ends[place]]);
  const found: Rows = {};
  const reading = transact('rows', 'readonly', (store) => {
    const requests = preloadedRanges.map((range) => {
      const keys = store.getAllKeys(toIdbRange(range));
      const values = store.getAll(toIdbRange(range));
      values.onsuccess = () =>
        keys.result.forEach((key, place) => (found[String(key)] = values.result[place]));
      return values;
    });
    return requests.at(-1);
  });
  preloadedRows = reading.then(
    () => found,
    () => null,
  );
  setTimeout(() => (preloadedRows = null), preloadLifetime);
}

/** Returns the preloaded rows if they cover all given ranges and none of these rows has changed since. */
async function findPreloadedRows(ranges: KeyRange[]): Promise<Rows | null> {
  const isPreloaded = ([from, to]: KeyRange) =>
    preloadedRanges.some(([start, end]) => start <= from && to <= end);
  const isUnchanged = (range: KeyRange) => ![...changedKeys].some((key) => isIn(key, range));
  return ranges.every((range) => isPreloaded(range) && isUnchanged(range)) ? preloadedRows : null;
}

/** True if the browser has lost a file: Chrome keeps each value of more than 64 kB in one. */
const isFileLost = (error: unknown): boolean => (error as DOMException | null)?.name === 'NotReadableError';

/**
 * Stores texts by key in IndexedDB. A row whose file is lost has an empty text: the journal takes it for damaged, and
 * fetches its records again.
 */
export const storage: KeyValueStorage = {
  get: async (key) => (await storage.getMany([key]))[key] ?? null,

  async getMany(keys) {
    const preloaded = await findPreloadedRows(keys.map(onlyKey));
    if (preloaded)
      return Object.fromEntries(keys.filter((key) => key in preloaded).map((key) => [key, preloaded[key]]));
    const found: Rows = {};
    const reading = transact('rows', 'readonly', (store) => {
      const requests = keys.map((key) => {
        const request = store.get(key);
        request.onsuccess = () => {
          if (request.result !== undefined) found[key] = request.result;
        };
        return request;
      });
      return requests.at(-1);
    });
    try {
      await reading;
    } catch (error) {
      if (!isFileLost(error)) throw error;
      if (keys.length === 1) return { [keys[0]]: '' };
      return Object.assign({}, ...(await Promise.all(keys.map((key) => storage.getMany([key])))));
    }
    return found;
  },

  getAll: (prefix) => storage.getBetween(startingWith(prefix)),
  // IndexedDB reads on another thread.
  async readInBackground(prefix, onRow) {
    for (const [key, text] of Object.entries(await storage.getAll(prefix))) onRow(key, text);
  },

  async getBetween(range) {
    const preloaded = await findPreloadedRows([range]);
    if (preloaded) return Object.fromEntries(Object.entries(preloaded).filter(([key]) => isIn(key, range)));
    let keys: IDBRequest<IDBValidKey[]>;
    const reading = transact<string[]>('rows', 'readonly', (store) => {
      keys = store.getAllKeys(toIdbRange(range));
      return store.getAll(toIdbRange(range));
    });
    try {
      const values = await reading;
      return Object.fromEntries(keys!.result.map((key, place) => [String(key), values[place]]));
    } catch (error) {
      if (!isFileLost(error)) throw error;
      return storage.getMany(keys!.result.map(String));
    }
  },

  setMany(changes) {
    if (preloadedRows) for (const key of Object.keys(changes)) changedKeys.add(key);
    return transact('rows', 'readwrite', (store) => {
      for (const [key, value] of Object.entries(changes)) {
        if (value === null) store.delete(key);
        else store.put(value, key);
      }
    });
  },

  remove: (keys) => storage.setMany(Object.fromEntries(keys.map((key) => [key, null]))),

  async keys(prefix = '') {
    return (
      await transact<IDBValidKey[]>('rows', 'readonly', (store) =>
        store.getAllKeys(toIdbRange(startingWith(prefix))),
      )
    ).map(String);
  },
};
