import { apiEndpoints } from '@/config/apiEndpoints';
import type { Transaction } from '@/domain/changes/transaction';
import { findLogOfRequest } from '@/domain/logs/logs';
import type { LogEntry } from '@/domain/records/records';
import type { StoredValues } from '@/domain/records/storedKeys';
import type { StoredAt } from '@/domain/records/storedRecords';
import type { Write } from '@/domain/records/writes';
import { countDosesOfNewLog } from '@/domain/writeRules/logWrites';
import { findChangedFields, writeRule } from '@/domain/writeRules';
import type { Journal } from './Journal';
import { dropFieldsChangedElsewhere } from './supersededWrites';
import { LogChanges } from './LogBook';
import { extractPhotos } from './photos';
import { QueueChanges } from './WriteQueue';

/** Collects what one call of `journal.change` changes in records, logs and queue. */
export class JournalTransaction implements Transaction {
  readonly changed = new Map<string, unknown>();
  readonly logs: LogChanges;
  readonly queue: QueueChanges;
  /** Further rows to store in the same transaction. */
  readonly rows: StoredValues = {};

  constructor(private readonly journal: Journal) {
    this.logs = new LogChanges(journal.logs);
    this.queue = new QueueChanges(journal.queue, (data) => journal.withSavedIds(data));
  }

  /** Returns a record with the changes of this transaction. */
  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  get(key: string): unknown {
    return this.changed.has(key) ? this.changed.get(key) : this.journal.get(key);
  }

  set<Key extends string>(key: Key, value: StoredAt<Key> | undefined): void {
    this.changed.set(key, value);
  }

  /** Returns the keys of all records that begin with `prefix`. */
  keys(prefix: string): string[] {
    const keys = new Set([...this.journal.keys(), ...this.changed.keys()]);
    return [...keys].filter((key) => key.startsWith(prefix) && this.get(key) !== undefined);
  }

  currentId<Id>(id: Id): Id {
    return this.journal.currentId(id);
  }

  /**
   * Applies a write to the cached records (optimistic update) and queues it. Does nothing if the records
   * already have all of its values.
   */
  write(write: Write): void {
    const light = this.keepPhotos(write);
    const changed = write.changed ?? findChangedFields(this, light);
    if (changed?.length === 0) return;
    this.show(this.queue.add(changed ? { ...light, changed } : light));
  }

  /** Applies a write to the cached records without queuing it. */
  show(write: Write): void {
    writeRule(write.path).apply?.(this, this.keepPhotos(write));
  }

  /**
   * Applies an answer of the service, and then the queued writes again, which are newer (a rebase). The
   * doses of unsent logs go back into stock first, so that they are subtracted from the service's pill
   * count.
   */
  reapplyWaitingWritesAfter(applyAnswer: () => void): void {
    // The service's pill count may already include the doses of a write that was sent.
    const counted = new Set(
      this.queue.all().flatMap((write) => (this.queue.isUnsent(write) ? write.key : [])),
    );
    const logs = new Map(this.queue.all().map((write) => [write.key, this.findLogOfWrite(write)]));
    for (const write of this.queue.all()) if (counted.has(write.key)) countDosesOfNewLog(this, write, true);
    applyAnswer();
    for (const write of this.queue.all()) dropFieldsChangedElsewhere(this, write);
    // True if the answer didn't change the write's log, which still has its entries: applying the write
    // again would add a drink twice.
    const isStillApplied = (write: Write & { key: string }) => {
      const log = logs.get(write.key);
      return log !== undefined && log === this.findLogOfWrite(write);
    };
    const stillApplied = new Set(this.queue.all().filter(isStillApplied));
    for (const write of this.queue.all()) {
      if (!stillApplied.has(write)) this.show(write);
      if (counted.has(write.key)) countDosesOfNewLog(this, write);
    }
  }

  /** Returns the cached log that the write creates or edits; undefined for other writes. */
  private findLogOfWrite({ path, data }: Write): LogEntry | undefined {
    return path === apiEndpoints.CREATE_LOG_ENDPOINT ? findLogOfRequest(this, data) : undefined;
  }

  /**
   * Returns the value with names instead of its photos, which this transaction stores in rows of their own.
   */
  keepPhotos<T>(value: T): T {
    const light = extractPhotos(value);
    Object.assign(this.rows, light.rows);
    return light.value;
  }
}
