/** Includes the first key and excludes the last one. */
export type KeyRange = [from: string, to: string];

/** Persistent key-value storage for texts. */
export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  getMany(keys: string[]): Promise<Record<string, string>>;
  /** Returns all rows whose key starts with the prefix. */
  getAll(prefix: string): Promise<Record<string, string>>;
  /**
   * Calls `onRow` with all rows whose key starts with the prefix. Reads row by row in the background, so that
   * the app stays responsive.
   */
  readInBackground(prefix: string, onRow: (key: string, text: string) => void): Promise<void>;
  getBetween(range: KeyRange): Promise<Record<string, string>>;
  /** Writes all changes in one transaction. A null value removes the key. */
  setMany(changes: Record<string, string | null>): Promise<void>;
  remove(keys: string[]): Promise<void>;
  keys(prefix?: string): Promise<string[]>;
}
