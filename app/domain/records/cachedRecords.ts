import type { LogEntry } from './records';
import type { StoredAt } from './storedRecords';

/** The logs of the journal, as write rules read and change them. */
export interface Logs {
  /** The days with logs, "YYYY-MM-DD", newest first. */
  days(): readonly string[];
  /** The logs of a day, newest first. */
  on(day: string): readonly LogEntry[];
  find(logId: number): LogEntry | undefined;
  /** Saves a log. It replaces the log with the same `log_id` or, if its id has changed, `replaced`. */
  put(entry: LogEntry, replaced?: LogEntry): void;
  remove(logId: number): void;
  /**
   * Removes all logs of a plan: the newest at once, those of past months soon after. `getRemaining` returns
   * what stays of one of the newest logs, in another plan. Without it, logs that were kept earlier are
   * removed, too.
   */
  removePlan(planId: unknown, getRemaining?: (log: LogEntry) => LogEntry | undefined): void;
}

/**
 * The cached answers of the service, as write rules see them. Values are never mutated: a rule sets a new
 * one. All changes of one run are stored together or not at all.
 */
export interface CachedRecords {
  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  /** `undefined` removes the key. */
  set<Key extends string>(key: Key, value: StoredAt<Key> | undefined): void;
  /** Returns the keys that begin with the prefix. */
  keys(prefix: string): string[];
  logs: Logs;
}

/** The cached answers, for reading only. */
export type ReadonlyRecords = Pick<CachedRecords, 'get' | 'keys'>;

/**
 * Updates the cached value of a key. If there is none, begins with `empty` or, without it, does nothing.
 * Doesn't store the value if `next` returns the same one.
 */
export function changeRecord<Key extends string>(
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

/** Maps a list. Returns the same list if no item has changed. */
export function mapChanged<T>(list: T[], next: (item: T) => T): T[] {
  const mapped = list.map(next);
  return mapped.some((item, index) => item !== list[index]) ? mapped : list;
}

/**
 * Returns the list with its first row that `isSame` accepts replaced, or with the new row at the
 * beginning.
 */
export function replaceOrPrepend<T>(
  rows: readonly T[] | undefined,
  row: T,
  isSame: (other: T) => boolean,
): T[] {
  const list = rows ?? [];
  const place = list.findIndex(isSame);
  return place < 0 ? [row, ...list] : list.map((other, index) => (index === place ? row : other));
}
