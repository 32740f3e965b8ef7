import { transact } from './browserDatabase.web';
import type { KeyRange, KeyValueStorage } from './storage.types';

type Rows = Record<string, string>;

const lastKey = '\uffff';
const startingWith = (prefix: string): KeyRange => [prefix, prefix + lastKey];
const onlyKey = (key: string): KeyRange => [key, `${key}\0`];
const isIn = (key: string, [from, to]: KeyRange) => from <= key && key < to;
const asked = ([from, to]: KeyRange) => IDBKeyRange.bound(from, to, false, true);

/** A start has asked all its questions by then, in milliseconds. */
const startTime = 10_000;

let ahead: Promise<Rows | null> | null = null;
let rangesAhead: KeyRange[] = [];
/** Keys whose rows may have changed since they were read ahead. */
const written = new Set<string>();

/**
 * A start asks one question after the other, and each way to the browser's database takes longer than the reading: so
 * everything it may ask for is read at once, and answers for a while. `left` are the rows to leave out, in the order of
 * their keys.
 */
export function readAhead(left: KeyRange[]): void {
  const starts = ['', ...left.map(([, end]) => end)];
  const ends = [...left.map(([start]) => start), lastKey];
  rangesAhead = starts.map((start, place) => [start, ends[place]]);
  const found: Rows = {};
  const reading = transact('rows', 'readonly', (store) => {
    for (const range of rangesAhead) {
      const keys = store.getAllKeys(asked(range));
      const values = store.getAll(asked(range));
      values.onsuccess = () =>
        keys.result.forEach((key, place) => (found[String(key)] = values.result[place]));
    }
  });
  ahead = reading.then(
    () => found,
    () => null,
  );
  setTimeout(() => (ahead = null), startTime);
}

/** The rows read ahead, if all of these ranges are among them and as they were. */
async function rowsAhead(ranges: KeyRange[]): Promise<Rows | null> {
  const isThere = ([from, to]: KeyRange) => rangesAhead.some(([start, end]) => start <= from && to <= end);
  const isAsItWas = (range: KeyRange) => ![...written].some((key) => isIn(key, range));
  return ranges.every((range) => isThere(range) && isAsItWas(range)) ? ahead : null;
}

/** Texts by key in the browser's database. */
export const storage: KeyValueStorage = {
  get: async (key) => (await storage.getMany([key]))[key] ?? null,

  async getMany(keys) {
    const known = await rowsAhead(keys.map(onlyKey));
    if (known) return Object.fromEntries(keys.filter((key) => key in known).map((key) => [key, known[key]]));
    const found: Rows = {};
    await transact('rows', 'readonly', (store) => {
      for (const key of keys) {
        const request = store.get(key);
        request.onsuccess = () => {
          if (request.result !== undefined) found[key] = request.result;
        };
      }
    });
    return found;
  },

  getAll: (prefix) => storage.getBetween(startingWith(prefix)),
  // The browser's database reads beside the app.
  getInParts: (prefix) => storage.getAll(prefix),

  async getBetween(range) {
    const known = await rowsAhead([range]);
    if (known) return Object.fromEntries(Object.entries(known).filter(([key]) => isIn(key, range)));
    let keys: IDBRequest<IDBValidKey[]>;
    const values = await transact<string[]>('rows', 'readonly', (store) => {
      keys = store.getAllKeys(asked(range));
      return store.getAll(asked(range));
    });
    return Object.fromEntries(keys!.result.map((key, place) => [String(key), values[place]]));
  },

  setMany(changes) {
    if (ahead) for (const key of Object.keys(changes)) written.add(key);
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
        store.getAllKeys(asked(startingWith(prefix))),
      )
    ).map(String);
  },
};
