/** From the first key on, up to but without the second. */
export type KeyRange = [from: string, to: string];

/** Texts by key, kept on the phone. */
export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  getMany(keys: string[]): Promise<Record<string, string>>;
  /** Everything whose key begins with the text. */
  getAll(prefix: string): Promise<Record<string, string>>;
  /** The same for much that nobody waits for: a row at a time, so that a tap comes in between. */
  getInParts(prefix: string): Promise<Record<string, string>>;
  getBetween(range: KeyRange): Promise<Record<string, string>>;
  /** One stored transaction: all of the changes or none. Null removes a key. */
  setMany(changes: Record<string, string | null>): Promise<void>;
  remove(keys: string[]): Promise<void>;
  keys(prefix?: string): Promise<string[]>;
}
