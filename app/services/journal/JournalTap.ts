import { apiEndpoints } from '@/config/apiEndpoints';
import type { Tap } from '@/domain/changes/tap';
import { findLogOfRequest } from '@/domain/logs/logs';
import type { LogEntry } from '@/domain/records/records';
import type { StoredAt } from '@/domain/records/storedRecords';
import type { Write } from '@/domain/records/writes';
import { countDosesOfNewLog } from '@/domain/writeRules/logWrites';
import { findChangedFields, writeRule } from '@/domain/writeRules';
import type { Journal } from './Journal';
import { giveWay } from './overtaken';
import { LogChanges } from './LogBook';
import { setPhotosAside } from './photos';
import type { RowChanges } from './StoredRows';
import { QueueChanges } from './WriteQueue';

/** What one call of `journal.change` changes in records, logs and queue. */
export class JournalTap implements Tap {
  readonly changed = new Map<string, unknown>();
  readonly logs: LogChanges;
  readonly queue: QueueChanges;
  /** Other rows that must be stored in the same transaction. */
  readonly rows: RowChanges = {};

  constructor(private readonly journal: Journal) {
    this.logs = new LogChanges(journal.logs);
    this.queue = new QueueChanges(journal.queue, (data) => journal.upToDate(data));
  }

  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  get(key: string): unknown {
    return this.changed.has(key) ? this.changed.get(key) : this.journal.get(key);
  }

  set<Key extends string>(key: Key, value: StoredAt<Key> | undefined): void {
    this.changed.set(key, value);
  }

  keys(prefix: string): string[] {
    const keys = new Set([...this.journal.keys(), ...this.changed.keys()]);
    return [...keys].filter((key) => key.startsWith(prefix) && this.get(key) !== undefined);
  }

  /** The id that a plan, an item or a reminder time has by now. */
  currentId<Id>(id: Id): Id {
    return this.journal.currentId(id);
  }

  /** Shows a write in the records and puts it in the queue, with what it changes there. One that changes nothing goes nowhere. */
  write(write: Write): void {
    const light = this.keepPhotos(write);
    const changed = write.changed ?? findChangedFields(this, light);
    if (changed?.length === 0) return;
    this.show(this.queue.add(changed ? { ...light, changed } : light));
  }

  /** Shows a write in the records, without queuing it. */
  show(write: Write): void {
    writeRule(write.path).apply?.(this, this.keepPhotos(write));
  }

  /**
   * Takes in what the service says. What waits is newer, and shows again on top of it. What it took out of the boxes is put
   * back before, and taken out again of what is left in them by then.
   */
  underWaiting(takeIn: () => void): void {
    // Of one that was sent, the service may have counted the doses already.
    const counted = new Set(
      this.queue.all().flatMap((write) => (this.queue.isUnsent(write) ? write.key : [])),
    );
    const logs = new Map(this.queue.all().map((write) => [write.key, this.logOf(write)]));
    for (const write of this.queue.all()) if (counted.has(write.key)) countDosesOfNewLog(this, write, true);
    takeIn();
    for (const write of this.queue.all()) giveWay(this, write);
    // A log of which the service said nothing shows them already: a drink that was added would stand there twice.
    const isShown = (write: Write & { key: string }) => {
      const log = logs.get(write.key);
      return log !== undefined && log === this.logOf(write);
    };
    const shown = new Set(this.queue.all().filter(isShown));
    for (const write of this.queue.all()) {
      if (!shown.has(write)) this.show(write);
      if (counted.has(write.key)) countDosesOfNewLog(this, write);
    }
  }

  private logOf({ path, data }: Write): LogEntry | undefined {
    return path === apiEndpoints.CREATE_LOG_ENDPOINT ? findLogOfRequest(this, data) : undefined;
  }

  /** The value with its photos moved into rows of their own. */
  keepPhotos<T>(value: T): T {
    const light = setPhotosAside(value);
    Object.assign(this.rows, light.rows);
    return light.value;
  }
}
