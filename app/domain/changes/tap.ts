import type { CachedRecords } from '../records/cachedRecords';
import type { Write } from '../records/writes';

/** The writes that wait, as a change may treat them. */
interface Queue<Waiting extends Write> {
  all(): Waiting[];
  /**
   * Whether the write can still be changed, into `next`: the service can't know it, and nothing that waits rests on one of
   * them.
   */
  isOpen(write: Waiting, next?: Write): boolean;
  /** Whether the service can't know the write. */
  isUnsent(write: Waiting): boolean;
  remove(write: Waiting): void;
  upsert(path: string, isSame: (data: any) => boolean, next: (data: any) => Write): Write;
  drop(path: string, isSame: (data: any) => boolean): boolean;
}

/** What one tap may change: the cached records and the writes that wait. */
export interface Tap extends CachedRecords {
  queue: Queue<any>;
  /** The id that a plan, an item or a reminder time has by now. */
  currentId<Id>(id: Id): Id;
  /** Shows a write in the records and puts it in the queue. */
  write(write: Write): void;
  /** Shows a write in the records only. */
  show(write: Write): void;
  /** The value with its photos moved into rows of their own. */
  keepPhotos<T>(value: T): T;
}
