import type { KeyRange, KeyValueStorage } from './storage.types';

export interface MemoryStorage extends KeyValueStorage {
  /** The stored rows. */
  readonly rows: Map<string, string>;
  /** The number of writes so far. */
  writes: number;
  /** After this many writes, nothing is stored and no call resolves, as if the system had killed the app. */
  stopAfter: number;
}

const never = new Promise<never>(() => undefined);

/**
 * In-memory storage for tests. Writes to the map that it gets, so pass it the `rows` of an earlier
 * storage to simulate a restart. `stopAfter` simulates that the system kills the app after some writes:
 * from then on, reads don't resolve either.
 */
export function createMemoryStorage(
  initial: Map<string, string> | Record<string, string> = new Map(),
  { stopAfter = Infinity } = {},
): MemoryStorage {
  const rows = initial instanceof Map ? initial : new Map(Object.entries(initial));
  const unlessKilled = async <T>(value: () => T): Promise<T> =>
    memory.writes >= memory.stopAfter ? never : value();
  const pickRows = (keys: string[]) => Object.fromEntries(keys.map((key) => [key, rows.get(key)!]));
  const keysWith = (prefix: string) => [...rows.keys()].filter((key) => key.startsWith(prefix));
  const memory: MemoryStorage = {
    rows,
    writes: 0,
    stopAfter,
    get: (key) => unlessKilled(() => rows.get(key) ?? null),
    getMany: (keys) => unlessKilled(() => pickRows(keys.filter((key) => rows.has(key)))),
    getAll: (prefix) => unlessKilled(() => pickRows(keysWith(prefix))),
    async readInBackground(prefix, onRow) {
      for (const [key, text] of Object.entries(await memory.getAll(prefix))) onRow(key, text);
    },
    getBetween: ([from, to]: KeyRange) =>
      unlessKilled(() => pickRows([...rows.keys()].filter((key) => from <= key && key < to))),
    setMany: (changes) =>
      unlessKilled(() => {
        memory.writes++;
        for (const [key, value] of Object.entries(changes)) {
          if (value === null) rows.delete(key);
          else rows.set(key, value);
        }
      }),
    remove: (keys) => memory.setMany(Object.fromEntries(keys.map((key) => [key, null]))),
    keys: (prefix = '') => unlessKilled(() => keysWith(prefix)),
  };
  return memory;
}
