import type { KeyRange, KeyValueStorage } from './storage.types';

export interface MemoryStorage extends KeyValueStorage {
  /** What a restarted app would find. */
  readonly rows: Map<string, string>;
  /** How many writes were stored. */
  writes: number;
  /** From this many writes on nothing is stored any more and no call returns, as when the app is killed. */
  stopAfter: number;
}

const never = new Promise<never>(() => undefined);

/** Storage for tests: it lasts as long as its map. */
export function createMemoryStorage(
  initial: Map<string, string> | Record<string, string> = new Map(),
  { stopAfter = Infinity } = {},
): MemoryStorage {
  const rows = initial instanceof Map ? initial : new Map(Object.entries(initial));
  const alive = async <T>(value: () => T): Promise<T> =>
    memory.writes >= memory.stopAfter ? never : value();
  const some = (keys: string[]) => Object.fromEntries(keys.map((key) => [key, rows.get(key)!]));
  const keysWith = (prefix: string) => [...rows.keys()].filter((key) => key.startsWith(prefix));
  const memory: MemoryStorage = {
    rows,
    writes: 0,
    stopAfter,
    get: (key) => alive(() => rows.get(key) ?? null),
    getMany: (keys) => alive(() => some(keys.filter((key) => rows.has(key)))),
    getAll: (prefix) => alive(() => some(keysWith(prefix))),
    getInParts: (prefix) => memory.getAll(prefix),
    getBetween: ([from, to]: KeyRange) =>
      alive(() => some([...rows.keys()].filter((key) => from <= key && key < to))),
    setMany: (changes) =>
      alive(() => {
        memory.writes++;
        for (const [key, value] of Object.entries(changes)) {
          if (value === null) rows.delete(key);
          else rows.set(key, value);
        }
      }),
    remove: (keys) => memory.setMany(Object.fromEntries(keys.map((key) => [key, null]))),
    keys: (prefix = '') => alive(() => keysWith(prefix)),
  };
  return memory;
}
