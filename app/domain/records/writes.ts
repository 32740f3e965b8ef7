import type { CachedRecords, ReadonlyRecords } from './cachedRecords';
import type { Id } from './records';

/** A write that waits to be sent, as the write rules see it. */
export interface Write<Data = any> {
  path: string;
  data: Data;
  /** What the phone needs to apply the write, but doesn't send. */
  local?: Record<string, any>;
  /**
   * The fields of the request that the user has changed in a known record. Without it, all fields are new.
   */
  changed?: string[];
  /** The `Idempotency-Key`, if other phones may send the same write. Otherwise, it gets a random one. */
  key?: string;
  /** True if the service has refused the write, and the user was told. */
  isRefused?: boolean;
}

/** The waiting writes, which an answer may change. */
export interface WaitingWrites {
  change(path: string, next: (data: any) => any): void;
  /** Changes the data of all waiting writes. */
  changeAll(next: (data: any, path: string) => any): void;
  /** Remembers which ids of the service replace local ones, for screens that still use the local ones. */
  noteIds(ids: ReadonlyMap<unknown, Id>): void;
}

/**
 * The rule of one kind of write. A write without a rule is sent last, leaves the queue after any answer, and
 * changes no cached record.
 */
export interface WriteRule<Data = any> {
  /** The order of sending: 1 deletions, 2 new items, 3 logs, 4 all others. */
  level?: 1 | 2 | 3 | 4;
  /** True if a refused write stays on the phone and is retried. Others are dropped. */
  kept?: boolean;
  /** True if the answer means that the write has arrived. Without this function, every answer does. */
  delivered?(answer: any, data: Data): boolean;
  /**
   * Returns the resources that the write creates, changes or deletes. Writes with a common resource are sent
   * in order. Without this function, all writes of the path have the same one.
   */
  touches?(data: Data, changed?: string[]): string[];
  /**
   * Returns the resources that must exist before the write is sent. Plans and local ids in its data are found
   * without this function.
   */
  needs?(data: Data, local?: Write['local']): string[];
  /**
   * Pairs each record of the request with the cached one, in the form of a request. Comparing both shows what
   * the user has changed. New records have no cached one.
   */
  pairWithCached?(records: CachedRecords, data: Data): [request: object, cached: object | undefined][];
  /**
   * Applies the write to the cached records: when it is created, and again each time newer rows of the
   * service replace them while it waits. Must be idempotent.
   */
  apply?(records: CachedRecords, write: Write<Data>): void;
  /** The keys, or their prefixes, of the records that `apply` changes. */
  shownIn?: readonly string[];
  /**
   * True if the service may have created this row from the write, whose answer is missing. False for rows that
   * the phone already has. Needed if `shownIn` is set.
   */
  mayHaveCreated?(records: ReadonlyRecords, data: Data, row: Record<string, any>): boolean;
  /** Applies the service's answer: replaces local ids, and takes over its rows. */
  follow?(records: CachedRecords, write: Write<Data>, answer: any, waiting: WaitingWrites): void;
}
