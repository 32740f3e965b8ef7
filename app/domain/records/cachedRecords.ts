import type { LogEntry } from './records';
import type { StoredAt } from './storedRecords';

/** The journal's logs as a rule may read and change them. */
export interface Logs {
  /** Days that have logs ("YYYY-MM-DD"), newest first. */
  days(): readonly string[];
  /** The day's logs, newest first. */
  on(day: string): readonly LogEntry[];
  find(logId: number): LogEntry | undefined;
  /** Writes the log, in place of the one with its `log_id` or, when the log got a new id, of `replaced`. */
  put(entry: LogEntry, replaced?: LogEntry): void;
  remove(logId: number): void;
  /**
   * Takes out all logs of a plan: the newest at once, those of past months soon after. `staying` gives what is left of one of
   * the newest, in another plan; without it, those that were left earlier go, too.
   */
  removePlan(planId: unknown, staying?: (log: LogEntry) => LogEntry | undefined): void;
}

/**
 * The cached answers of the web service as a rule sees them. Values are never changed in place: a rule hands in
 * a new value, and all that one rule run changes is stored together or not at all.
 */
export interface CachedRecords {
  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  /** `undefined` forgets the key. */
  set<Key extends string>(key: Key, value: StoredAt<Key> | undefined): void;
  /** The keys that begin with the text. */
  keys(prefix: string): string[];
  logs: Logs;
}

/** The cached answers for somebody who only reads them. */
export type ReadRecords = Pick<CachedRecords, 'get' | 'keys'>;

/** Changes the cached value of a key; without one it begins with `empty`, if given. What stays the same isn't stored. */
export function change<Key extends string>(
  records: CachedRecords,
  key: Key,
  next: (value: StoredAt<Key>) => StoredAt<Key>,
  empty?: StoredAt<Key>,
): void {
  const before = records.get(key) ?? empty;
  if (before === undefined) return;
  const after = next(before);
  if (after !== before) records.set(key, after);
}

/** The list with what `next` makes of each element; the list itself when nothing changed. */
export function mapChanged<T>(list: T[], next: (one: T) => T): T[] {
  const mapped = list.map(next);
  return mapped.some((one, place) => one !== list[place]) ? mapped : list;
}

/** Puts the row in the place of the one that is the same, or first when there is none. */
export function putRow<T>(rows: readonly T[] | undefined, row: T, isSame: (other: T) => boolean): T[] {
  const list = rows ?? [];
  const place = list.findIndex(isSame);
  return place < 0 ? [row, ...list] : list.map((other, index) => (index === place ? row : other));
}
