import { transact } from './browserDatabase.web';
import type { KeyValueStorage } from './storage.types';

type Rows = Record<string, string>;

const startingWith = (prefix: string) => (prefix ? IDBKeyRange.bound(prefix, `${prefix}\uffff`) : undefined);

/** All rows but the long ones that no start waits for: the logs of past months, and photos. */
const shortRows = () => [
  IDBKeyRange.upperBound('past/', true),
  IDBKeyRange.bound('past/\uffff', 'photo/', true, true),
  IDBKeyRange.lowerBound('photo/\uffff'),
];

/** A start has asked all its questions by then, in milliseconds. */
const startTime = 10_000;

let ahead: Promise<Rows | null> | null = null;
/** Keys whose rows may have changed since they were read ahead. */
const written = new Set<string>();

/**
 * A start asks one question after the other, and each way to the browser's database takes longer than the reading: so
 * everything it may ask for is read at once, and answers for a while.
 */
export function readAhead(): void {
  const found: Rows = {};
  const reading = transact('rows', 'readonly', (store) => {
    for (const range of shortRows()) {
      const keys = store.getAllKeys(range);
      const values = store.getAll(range);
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

/** The rows read ahead, if all that is asked for is among them and as it was. */
async function rowsAhead(asked: IDBKeyRange[]): Promise<Rows | null> {
  const isThere = ({ lower, upper }: IDBKeyRange) =>
    shortRows().some((range) => range.includes(lower) && range.includes(upper));
  const isAsItWas = (range: IDBKeyRange) => ![...written].some((key) => range.includes(key));
  return asked.every((range) => isThere(range) && isAsItWas(range)) ? ahead : null;
}

/** Texts by key in the browser's database. */
export const storage: KeyValueStorage = {
  get: async (key) => (await storage.getMany([key]))[key] ?? null,

  async getMany(keys) {
    const known = await rowsAhead(keys.map((key) => IDBKeyRange.only(key)));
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

  async getAll(prefix) {
    const range = startingWith(prefix);
    const known = range && (await rowsAhead([range]));
    if (known) return Object.fromEntries(Object.entries(known).filter(([key]) => key.startsWith(prefix)));
    let keys: IDBRequest<IDBValidKey[]>;
    const values = await transact<string[]>('rows', 'readonly', (store) => {
      keys = store.getAllKeys(range);
      return store.getAll(range);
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
      await transact<IDBValidKey[]>('rows', 'readonly', (store) => store.getAllKeys(startingWith(prefix)))
    ).map(String);
  },
};
