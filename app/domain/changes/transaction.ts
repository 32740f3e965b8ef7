import type { CachedRecords } from '../records/cachedRecords';
import type { Write } from '../records/writes';

/** The queue of waiting writes, as far as a change may use it. */
interface Queue<Waiting extends Write> {
  all(): Waiting[];
  /**
   * True if the write can still be changed into `next`: the service can't know it, and no waiting write
   * depends on either of them.
   */
  isOpen(write: Waiting, next?: Write): boolean;
  /** True if the service can't know the write. */
  isUnsent(write: Waiting): boolean;
  remove(write: Waiting): void;
  upsert(path: string, isSame: (data: any) => boolean, next: (data: any) => Write): Write;
  drop(path: string, isSame: (data: any) => boolean): boolean;
}

/**
 * The transaction of one user action: it reads and changes the cached records, and queues writes for the
 * service.
 */
export interface Transaction extends CachedRecords {
  queue: Queue<any>;
  /**
   * Returns the current id of a plan, an item or a reminder time. Local ids are replaced by those of the
   * service.
   */
  currentId<Id>(id: Id): Id;
  /** Applies a write to the records and queues it. */
  write(write: Write): void;
  /** Applies a write to the records without queuing it. */
  show(write: Write): void;
  /** Returns the value with its photos moved into rows of their own. */
  keepPhotos<T>(value: T): T;
}
