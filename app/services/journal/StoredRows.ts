import type { KeyValueStorage } from '@/platform/storage.types';
import { isPhotoRow } from './photos';

export type RowChanges = Record<string, string | null>;

/** Parses a stored row. Returns undefined for a damaged or invalid row, and quarantines it. */
export type ParseStored = <T>(key: string, text: string, isValid?: (value: T) => boolean) => T | undefined;

/**
 * Writes rows to storage in the order of their changes. Changes during a write are batched into the next one,
 * so a burst of taps costs two writes. Rows that were passed together are stored together.
 */
export class StoredRows {
  private waiting: RowChanges = {};
  private running: Promise<void> | null = null;

  constructor(private readonly storage: KeyValueStorage) {}

  /**
   * Resolves when the rows are stored. If that fails, rejects, and retries these rows with the next
   * write.
   */
  write(rows: RowChanges): Promise<void> {
    Object.assign(this.waiting, rows);
    return this.flush();
  }

  /** Returns the last written value of a row, even if storage was too full to take it. */
  async read(key: string): Promise<string | null> {
    while (this.running) await this.running.catch(() => undefined);
    return key in this.waiting ? this.waiting[key] : this.storage.get(key);
  }

  /** Stores the waiting rows, if any, as soon as the running write has ended. */
  async flush(): Promise<void> {
    while (this.running) await this.running.catch(() => undefined);
    if (Object.keys(this.waiting).length === 0) return;
    this.running = this.storeWaiting();
    try {
      await this.running;
    } finally {
      this.running = null;
    }
  }

  /**
   * Stores the waiting rows at once. If that fails, rejects, and the rows that aren't stored wait for
   * the next write.
   */
  private async storeWaiting(): Promise<void> {
    const rows = this.waiting;
    this.waiting = {};
    try {
      await this.storage.setMany(rows);
    } catch (error) {
      const left = await this.storeWithoutPhotos(rows);
      this.waiting = { ...left, ...this.waiting };
      throw error;
    }
  }

  /**
   * Retries without the photos, for which storage may be too full. Returns the rows that are still
   * unsaved: the photos, or all rows if that fails, too.
   */
  private async storeWithoutPhotos(rows: RowChanges): Promise<RowChanges> {
    const photos = Object.entries(rows).filter(([key]) => isPhotoRow(key));
    if (photos.length === 0) return rows;
    const others = Object.entries(rows).filter(([key]) => !isPhotoRow(key));
    return this.storage.setMany(Object.fromEntries(others)).then(
      () => Object.fromEntries(photos),
      () => rows,
    );
  }
}
