import type { KeyValueStorage } from '@/platform/storage.types';

export type RowChanges = Record<string, string | null>;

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
      this.waiting = { ...rows, ...this.waiting };
      throw error;
    }
  }
}
