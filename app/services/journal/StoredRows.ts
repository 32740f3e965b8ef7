import type { KeyValueStorage } from '@/platform/storage.types';
import { isPhotoRow } from './photos';

export type RowChanges = Record<string, string | null>;

/** Reads a stored text. One that can't be read, or holds something else, is kept aside, and gives nothing. */
export type Read = <T>(key: string, text: string, isRight?: (value: T) => boolean) => T | undefined;

/**
 * Writes rows to storage in the order they were changed. What is changed while a write is under way goes
 * together with the next one, so a burst of taps costs two writes; a group of rows is never torn apart.
 */
export class StoredRows {
  private waiting: RowChanges = {};
  private running: Promise<void> | null = null;

  constructor(private readonly storage: KeyValueStorage) {}

  /** Resolves when these rows are stored. A write that fails stays and goes with the next. */
  write(rows: RowChanges): Promise<void> {
    Object.assign(this.waiting, rows);
    return this.flush();
  }

  /** A row as it was last written, also when there was no room to store it. */
  async read(key: string): Promise<string | null> {
    while (this.running) await this.running.catch(() => undefined);
    return this.waiting[key] ?? this.storage.get(key);
  }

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

  /** Where a photo finds no room, what was written may. Gives the rows that are still to be stored. */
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
