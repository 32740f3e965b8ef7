import { transact } from './browserDatabase.web';
import type { KeyValueStorage } from './storage.types';

const startingWith = (prefix: string) => (prefix ? IDBKeyRange.bound(prefix, `${prefix}\uffff`) : undefined);

/** Texts by key in the browser's database. */
export const storage: KeyValueStorage = {
  async get(key) {
    return (await transact<string | undefined>('rows', 'readonly', (store) => store.get(key))) ?? null;
  },

  async getMany(keys) {
    const found: Record<string, string> = {};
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
    let keys: IDBRequest<IDBValidKey[]>;
    const values = await transact<string[]>('rows', 'readonly', (store) => {
      keys = store.getAllKeys(startingWith(prefix));
      return store.getAll(startingWith(prefix));
    });
    return Object.fromEntries(keys!.result.map((key, place) => [String(key), values[place]]));
  },

  setMany: (changes) =>
    transact('rows', 'readwrite', (store) => {
      for (const [key, value] of Object.entries(changes)) {
        if (value === null) store.delete(key);
        else store.put(value, key);
      }
    }),

  remove: (keys) => storage.setMany(Object.fromEntries(keys.map((key) => [key, null]))),

  async keys(prefix = '') {
    return (
      await transact<IDBValidKey[]>('rows', 'readonly', (store) => store.getAllKeys(startingWith(prefix)))
    ).map(String);
  },
};
