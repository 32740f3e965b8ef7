import type { CachedRecords } from './cachedRecords';
import type { Id } from './records';

/** A write that waits to reach the service, as rules see it. */
export interface Write<Data = any> {
  path: string;
  data: Data;
  /** What the phone must know to show the write, and the service need not. */
  local?: Record<string, any>;
  /** The request's fields that the person changed in a known record. Without it, all that the request says is new. */
  changed?: string[];
  /** Its `Idempotency-Key`, where other phones may make the same write. Else it gets a random one. */
  key?: string;
  /** The service has said no, and the person has read so. */
  isRefused?: boolean;
}

/** What an answer may change besides the cached records: the data of writes that still wait. */
export interface WaitingWrites {
  change(path: string, next: (data: any) => any): void;
  /** Every waiting write, whatever its path. */
  changeAll(next: (data: any, path: string) => any): void;
  /** Notes the service's ids of plans, items and times, for screens that still hold the phone's. */
  rename(ids: ReadonlyMap<unknown, Id>): void;
}

/**
 * Everything there is to know about one kind of write. A path without a rule of its own is a plain write: it is
 * sent last, leaves the queue on any answer, and changes no cached record.
 */
export interface WriteRule<Data = any> {
  /** The order of a send run: 1 deletions, 2 saves of new items, 3 logs, 4 all else. */
  level?: 1 | 2 | 3 | 4;
  /** Kept on the phone when the service refuses it, and tried again; a plain write is given up then. */
  kept?: boolean;
  /** Whether the answer's body says that the write arrived. Any answer does, without this. */
  delivered?(answer: any, data: Data): boolean;
  /**
   * Names of the things that the write makes, changes or deletes: whatever else speaks of one of them keeps its order.
   * Without it, all writes of the path are about one thing.
   */
  touches?(data: Data, changed?: string[]): string[];
  /** What it rests on, besides plans and what has a number of the phone's own: those are found in its data. */
  needs?(data: Data, local?: Write['local']): string[];
  /**
   * Each record of the request with what the phone would say of it now, in the request's words: so it is known what the
   * person changes. A new record has no such word.
   */
  saidBefore?(records: CachedRecords, data: Data): [said: object, before: object | undefined][];
  /**
   * Shows the write in the cached records: when it is made, and again whenever newer rows of the service came
   * over them while it waits. Doing it twice must do no harm.
   */
  apply?(records: CachedRecords, write: Write<Data>): void;
  /** The keys of the records, or how they begin, that show what it makes. */
  shownIn?: readonly string[];
  /** Takes the service's ids and rows from the answer. */
  follow?(records: CachedRecords, write: Write<Data>, answer: any, waiting: WaitingWrites): void;
}
