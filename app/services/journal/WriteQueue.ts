import type { Id } from '@/domain/records';
import type { WaitingWrites, Write } from '@/domain/writeRules/types';
import type { RowChanges } from './StoredRows';

const writeKey = 'journal/write/';
/** The writes that a run has begun to send: what came of them is unknown until their answer was stored. */
const attemptedKey = 'journal/attempted';

export interface WaitingWrite extends Write {
  /** Sorts in the order of making. */
  entryId: string;
}

/**
 * The writes that have not reached the service, in the order they were made. Once a run has begun to send a
 * write the service may know it, so its contents stay as they are: a later edit becomes a write of its own.
 */
export class WriteQueue {
  private writes = new Map<string, WaitingWrite>();
  private attempted = new Set<string>();
  private lastNumber = 0;

  constructor(private readonly read: <T>(key: string, text: string) => T | undefined) {}

  load(rows: Record<string, string>): void {
    this.writes.clear();
    this.attempted = new Set(this.read<string[]>(attemptedKey, rows[attemptedKey] ?? '[]'));
    for (const key of Object.keys(rows).sort()) {
      if (!key.startsWith(writeKey)) continue;
      const write = this.read<WaitingWrite>(key, rows[key]);
      if (!write) continue;
      this.writes.set(write.entryId, write);
      this.lastNumber = Math.max(this.lastNumber, Number(write.entryId));
    }
  }

  get length(): number {
    return this.writes.size;
  }

  all(): WaitingWrite[] {
    return [...this.writes.values()];
  }

  get(entryId: string): WaitingWrite | undefined {
    return this.writes.get(entryId);
  }

  wasAttempted(entryId: string): boolean {
    return this.attempted.has(entryId);
  }

  /** Notes the writes that are about to be sent; the note is stored before the first of them goes. */
  beginSending(entryIds: string[]): RowChanges {
    this.attempted = new Set([...this.attempted, ...entryIds].filter((entryId) => this.writes.has(entryId)));
    return { [attemptedKey]: JSON.stringify([...this.attempted]) };
  }

  /** Takes the note back from writes whose turn never came: the service can't know them. */
  endSending(notSent: string[]): RowChanges {
    for (const entryId of notSent) this.attempted.delete(entryId);
    return { [attemptedKey]: JSON.stringify([...this.attempted]) };
  }

  nextEntryId(): string {
    this.lastNumber = Math.max(this.lastNumber + 1, Date.now());
    return String(this.lastNumber).padStart(15, '0');
  }

  /** Takes the new state of these writes and tells which rows to store. The service may know those that `returned`. */
  replace(changed: ReadonlyMap<string, WaitingWrite | null>, returned: string[] = []): RowChanges {
    const rows: RowChanges = {};
    for (const [entryId, write] of changed) {
      if (write) this.writes.set(entryId, write);
      else this.writes.delete(entryId);
      rows[writeKey + entryId] = write ? JSON.stringify(write) : null;
    }
    if (returned.length > 0) Object.assign(rows, this.beginSending(returned));
    return rows;
  }

  clear(): RowChanges {
    const rows: RowChanges = { [attemptedKey]: null };
    for (const entryId of this.writes.keys()) rows[writeKey + entryId] = null;
    this.writes.clear();
    this.attempted.clear();
    return rows;
  }
}

/** Changes to the queue that are not yet taken: all of them are, or none. */
export class QueueChanges implements WaitingWrites {
  readonly changed = new Map<string, WaitingWrite | null>();
  readonly returned: string[] = [];
  /** The service's ids by those that the phone had given. */
  readonly newIds = new Map<number, Id>();

  constructor(private readonly queue: WriteQueue) {}

  all(): WaitingWrite[] {
    const known = this.queue.all().map((write) => this.changed.get(write.entryId) ?? write);
    const added = [...this.changed.values()].filter((write) => write && !this.queue.get(write.entryId));
    return [...known, ...(added as WaitingWrite[])].filter(
      (write) => this.changed.get(write.entryId) !== null,
    );
  }

  /** Whether the write can still be changed: once a run has begun to send it, the service may know it. */
  isOpen(write: WaitingWrite): boolean {
    return !this.queue.wasAttempted(write.entryId);
  }

  add(write: Write): WaitingWrite {
    const waiting = { ...write, entryId: this.queue.nextEntryId() };
    this.changed.set(waiting.entryId, waiting);
    return waiting;
  }

  /** Adds a write of an earlier sign-in. It may have reached the service then, so an edit becomes a write of its own. */
  addReturned(write: Write): void {
    this.returned.push(this.add(write).entryId);
  }

  /**
   * Changes the waiting write that is about the same thing, or adds one. `next` gets the data that the last such
   * write carries, if there is one.
   */
  upsert(path: string, isSame: (data: any) => boolean, next: (data: any | undefined) => Write): WaitingWrite {
    const last = this.all().findLast((write) => write.path === path && isSame(write.data));
    const write = next(last?.data);
    if (!last || this.queue.wasAttempted(last.entryId)) return this.add(write);
    const edited = { ...last, ...write };
    this.changed.set(last.entryId, edited);
    return edited;
  }

  /**
   * Takes back the waiting writes about a thing. True when none of them can have reached the service, so that
   * there is nothing to undo there.
   */
  drop(path: string, isSame: (data: any) => boolean): boolean {
    const same = this.all().filter((write) => write.path === path && isSame(write.data));
    const unsent = same.filter((write) => !this.queue.wasAttempted(write.entryId));
    for (const write of unsent) this.changed.set(write.entryId, null);
    return same.length > 0 && unsent.length === same.length;
  }

  remove(entryId: string): void {
    this.changed.set(entryId, null);
  }

  change(path: string, next: (data: any) => any): void {
    this.changeAll((data, otherPath) => (otherPath === path ? next(data) : data));
  }

  rename(ids: ReadonlyMap<unknown, Id>): void {
    for (const [localId, savedId] of ids) this.newIds.set(Number(localId), savedId);
  }

  changeAll(next: (data: any, path: string) => any): void {
    for (const write of this.all()) {
      const data = next(write.data, write.path);
      if (data !== write.data) this.changed.set(write.entryId, { ...write, data });
    }
  }
}
