import type { Id } from '@/domain/records/records';
import { createMovedItem } from '@/domain/writeRules/movedItems';
import { isUntouchedReading } from '@/domain/writeRules/sortForSending';
import { areDependent, findOnlyPlan, findResources } from '@/domain/writeRules/resources';
import type { WaitingWrites, Write } from '@/domain/records/writes';
import { attemptedWritesKey, writePrefix } from './rowKeys';
import { migrate, currentVersion } from './migrations';
import type { ParseStored, RowChanges } from './StoredRows';

export interface WaitingWrite extends Write {
  /** Time of creation as a sortable text: later writes have greater ids. */
  entryId: string;
  /** Idempotency key: the service applies the write once, however often it arrives. */
  key: string;
  /** The service's values of the fields of a refused change (see `supersededWrites`). */
  instead?: Record<string, string>;
}

/** Returns a key that no other phone of the user can have: the time of creation and random digits. */
export const newIdempotencyKey = (madeAt: string): string =>
  [madeAt, ...[0, 1].map(() => Math.random().toString(36).slice(2))].join('-');

/** A write as it is stored, with the version of its format. The oldest writes have none. */
type StoredWrite = WaitingWrite & { form?: number };

const serializeWrite = (write: WaitingWrite): string =>
  JSON.stringify({ ...write, form: currentVersion('write') });

const isFromNewerApp = ({ form = 1 }: StoredWrite): boolean => form > currentVersion('write');
const migrateWrite = ({ form, ...write }: StoredWrite): WaitingWrite => migrate('write', write, form);

/** True if a stored write is valid. One of a newer app version always counts as valid. */
function isWrite(stored: StoredWrite): boolean {
  if (isFromNewerApp(stored)) return true;
  const { path, entryId } = migrateWrite(stored);
  return Boolean(path && entryId);
}

/** Parses a write that was stored outside the journal. Returns undefined if this app can't read it. */
export function parseStoredWrite(text: string): WaitingWrite | undefined {
  try {
    const stored = JSON.parse(text) as StoredWrite;
    return isWrite(stored) && !isFromNewerApp(stored) ? migrateWrite(stored) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * The writes that the service hasn't confirmed yet, oldest first. A write that was sent once ("attempted") is
 * never edited, because the service may know it already: a later edit becomes a write of its own.
 */
export class WriteQueue {
  private writes = new Map<string, WaitingWrite>();
  private attempted = new Set<string>();
  /**
   * The stored text of writes that only a newer version of the app can read. They stay until it is installed
   * again.
   */
  private writesOfNewerApp = new Map<string, string>();
  private lastNumber = 0;
  /** The newest write since the start that the user made, and not an import of health data. */
  lastUserEntryId = '';

  constructor(private readonly parseStored: ParseStored) {}

  /**
   * Replaces the queue by the stored writes, and migrates older ones. Those of a newer app version are
   * only kept, and neither listed nor sent. Without a list of attempted writes, all count as attempted.
   */
  load(rows: Record<string, string>): void {
    this.writes.clear();
    this.writesOfNewerApp.clear();
    for (const key of Object.keys(rows).sort()) {
      if (!key.startsWith(writePrefix)) continue;
      const entryId = key.slice(writePrefix.length);
      const stored = this.parseStored<StoredWrite>(key, rows[key], isWrite);
      if (!stored) continue;
      if (isFromNewerApp(stored)) this.writesOfNewerApp.set(entryId, rows[key]);
      else this.writes.set(entryId, migrateWrite(stored));
      this.lastNumber = Math.max(this.lastNumber, Number(entryId));
    }
    const list = rows[attemptedWritesKey];
    const attempted = list && this.parseStored<string[]>(attemptedWritesKey, list, Array.isArray);
    this.attempted = new Set(attempted || [...this.writes.keys(), ...this.writesOfNewerApp.keys()]);
  }

  get hasWritesOfNewerApp(): boolean {
    return this.writesOfNewerApp.size > 0;
  }

  /** Returns all writes as they are stored, including those of a newer app version. */
  serializedWrites(): [entryId: string, text: string][] {
    return [
      ...this.writesOfNewerApp,
      ...this.all().map((write): [string, string] => [write.entryId, serializeWrite(write)]),
    ];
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

  /** True if these rows of the storage hold the write, but not that it was attempted. */
  isStoredAsUnsent(entryId: string, rows: Record<string, string>): boolean {
    const attempted = rows[attemptedWritesKey];
    return writePrefix + entryId in rows && attempted !== undefined && !attempted.includes(`"${entryId}"`);
  }

  rowKeysOf = (entryId: string): string[] => [writePrefix + entryId, attemptedWritesKey];

  /** Marks writes that are about to be sent. Store the returned rows before sending them. */
  markAttempted(entryIds: string[]): RowChanges {
    const isInQueue = (entryId: string) => this.writes.has(entryId) || this.writesOfNewerApp.has(entryId);
    this.attempted = new Set([...this.attempted, ...entryIds].filter(isInQueue));
    return { [attemptedWritesKey]: JSON.stringify([...this.attempted]) };
  }

  /** Unmarks a write that wasn't sent, or that the service refused, so that it can be edited again. */
  unmarkAttempted(entryId: string): RowChanges {
    this.attempted.delete(entryId);
    return { [attemptedWritesKey]: JSON.stringify([...this.attempted]) };
  }

  /** Returns an id that sorts after all earlier ones. */
  nextEntryId(): string {
    this.lastNumber = Math.max(this.lastNumber + 1, Date.now());
    return String(this.lastNumber).padStart(15, '0');
  }

  /**
   * Replaces or removes (null) these writes, and returns the rows to store. The service may know the
   * `restored` ones, so they count as attempted.
   */
  replace(changed: ReadonlyMap<string, WaitingWrite | null>, restored: string[] = []): RowChanges {
    const rows: RowChanges = {};
    for (const [entryId, write] of changed) {
      if (write) this.writes.set(entryId, write);
      else this.writes.delete(entryId);
      if (write && entryId > this.lastUserEntryId && !isUntouchedReading(write))
        this.lastUserEntryId = entryId;
      rows[writePrefix + entryId] = write ? serializeWrite(write) : null;
    }
    // Stored writes need the list of attempted ones beside them, even if it is empty: see `load`.
    if ([...changed.values()].some(Boolean)) Object.assign(rows, this.markAttempted(restored));
    return rows;
  }

  /** Removes all writes from memory, and returns the changes that delete their rows. */
  clear(): RowChanges {
    const rows: RowChanges = { [attemptedWritesKey]: null };
    for (const map of [this.writes, this.writesOfNewerApp]) {
      for (const entryId of map.keys()) rows[writePrefix + entryId] = null;
      map.clear();
    }
    this.attempted.clear();
    return rows;
  }
}

/**
 * True if a write that was made after `entryId` is about the same things, and so has to arrive after this
 * one.
 */
const hasDependents = (write: Write, entryId: string, writes: readonly WaitingWrite[]): boolean =>
  writes.some((other) => other.entryId > entryId && areDependent(findResources(write), findResources(other)));

/** Replaces the local ids in the names of changed rows, as in "weekly_time/7". */
const renameRowIds = (changed: readonly string[], ids: ReadonlyMap<unknown, Id>): string[] =>
  changed.map((name) => name.replace(/\/(\d+)/, (_, id) => `/${ids.get(Number(id)) ?? id}`));

/** The changes of one transaction to the queue. */
export class QueueChanges implements WaitingWrites {
  readonly changed = new Map<string, WaitingWrite | null>();
  readonly restored: string[] = [];
  /** The service's ids by the local ids that they replace. */
  readonly savedIds = new Map<number, Id>();

  /** `withSavedIds` replaces the local ids of saved plans: an open screen may still hold them. */
  constructor(
    private readonly queue: WriteQueue,
    private readonly withSavedIds: <T>(data: T) => T,
  ) {}

  /** Returns the queue with the changes of this transaction, oldest first. */
  all(): WaitingWrite[] {
    const { changed } = this;
    if (changed.size === 0) return this.queue.all();
    const all: WaitingWrite[] = [];
    for (const write of this.queue.all()) {
      const next = changed.has(write.entryId) ? changed.get(write.entryId) : write;
      if (next) all.push(next);
    }
    for (const write of changed.values()) if (write && !this.queue.get(write.entryId)) all.push(write);
    return all;
  }

  /** False once the write was attempted: the service may know it then. */
  isUnsent({ entryId }: WaitingWrite): boolean {
    return !this.queue.wasAttempted(entryId);
  }

  /**
   * True if the write can still be edited into `next`: the service can't know it, and no later write
   * depends on it. Otherwise a corrected pill count would arrive before the doses that were taken in
   * between. Later writes don't matter if the write was refused.
   */
  isOpen(write: WaitingWrite, next: Write = write): boolean {
    const hasNoDependents = () =>
      ![write, next].some((version) => hasDependents(version, write.entryId, this.all()));
    return this.isUnsent(write) && (write.isRefused === true || hasNoDependents());
  }

  /** Queues a write, with an id and an idempotency key. */
  add(write: Write): WaitingWrite {
    const data = this.withSavedIds(write.data);
    const entryId = this.queue.nextEntryId();
    const waiting: WaitingWrite = { ...write, data, key: write.key ?? newIdempotencyKey(entryId), entryId };
    this.changed.set(waiting.entryId, waiting);
    return waiting;
  }

  /** Adds a write that was left unsent at sign-out. The service may know it, so it counts as attempted. */
  restore(write: WaitingWrite): void {
    const waiting = { ...write, entryId: this.queue.nextEntryId() };
    this.changed.set(waiting.entryId, waiting);
    this.restored.push(waiting.entryId);
  }

  /**
   * Edits the last queued write about the same thing if it `isOpen`, or else adds a new one. In both
   * cases, `next` gets the data of that last write, if any.
   */
  upsert(path: string, isSame: (data: any) => boolean, next: (data: any | undefined) => Write): WaitingWrite {
    const last = this.all().findLast((write) => write.path === path && isSame(write.data));
    const write = next(last?.data);
    if (!last || !this.isOpen(last, write)) return this.add(write);
    const edited = { ...last, ...write, isRefused: undefined, instead: undefined };
    this.changed.set(last.entryId, edited);
    return edited;
  }

  /**
   * Removes the queued writes about a thing. Returns false, and keeps them all, if there are none or if one
   * has to be sent: because the service may know it, or because other writes depend on it.
   */
  drop(path: string, isSame: (data: any) => boolean): boolean {
    const all = this.all();
    const same = all.filter((write) => write.path === path && isSame(write.data));
    const others = all.filter((write) => !same.includes(write));
    const canBeDropped = (write: WaitingWrite) =>
      this.isUnsent(write) && (write.isRefused === true || !hasDependents(write, write.entryId, others));
    if (same.length === 0 || !same.every(canBeDropped)) return false;
    for (const write of same) this.remove(write);
    return true;
  }

  /**
   * Removes and returns the writes about a plan that another phone has deleted. Keeps writes for which
   * `isKept` is true. Items that were moved to another plan are created there anew, as the service deleted
   * them with the plan.
   */
  forgetPlan(planId: Id | string, isKept: (write: WaitingWrite) => boolean): WaitingWrite[] {
    const forgotten = this.all().filter((write) => findOnlyPlan(write) === String(planId) && !isKept(write));
    for (const write of forgotten) this.remove(write);
    for (const { entryId, ...move } of this.all()) {
      const making = createMovedItem(move, forgotten);
      if (making) this.changed.set(entryId, { ...making, entryId, key: newIdempotencyKey(entryId) });
    }
    return forgotten;
  }

  remove({ entryId }: WaitingWrite): void {
    this.changed.set(entryId, null);
  }

  /** Replaces the data of all queued writes to a path by what `next` returns. */
  change(path: string, next: (data: any) => any): void {
    this.changeAll((data, otherPath) => (otherPath === path ? next(data) : data));
  }

  /** Notes which ids the service gave to local ones, and uses them in the `changed` of queued writes. */
  noteIds(ids: ReadonlyMap<unknown, Id>): void {
    for (const [localId, savedId] of ids) this.savedIds.set(Number(localId), savedId);
    for (const write of this.all()) {
      const changed = write.changed && renameRowIds(write.changed, ids);
      if (changed?.some((name, place) => name !== write.changed![place]))
        this.changed.set(write.entryId, { ...write, changed });
    }
  }

  /** Replaces the data of all queued writes by what `next` returns. */
  changeAll(next: (data: any, path: string) => any): void {
    for (const write of this.all()) {
      const data = next(write.data, write.path);
      if (data !== write.data) this.changed.set(write.entryId, { ...write, data });
    }
  }
}
