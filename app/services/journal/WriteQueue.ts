import type { Id } from '@/domain/records/records';
import { createMovedItem } from '@/domain/writeRules/movedItems';
import { isUntouchedReading } from '@/domain/writeRules/sortForSending';
import { areDependent, findOnlyPlan, findResources } from '@/domain/writeRules/resources';
import type { WaitingWrites, Write } from '@/domain/records/writes';
import { attemptedKey, writeKey } from './rowKeys';
import { broughtUp, presentForm } from './storedForms';
import type { Read, RowChanges } from './StoredRows';

export interface WaitingWrite extends Write {
  /** Sorts in the order of making. */
  entryId: string;
  /** The service applies a key once, however often the write reaches it. */
  key: string;
  /** What the service has in place of a change that it refused, by its fields. */
  instead?: Record<string, string>;
}

/** Random, and with the time of making: no other phone of the person ever has the same. */
export const newKey = (madeAt: string): string =>
  [madeAt, ...[0, 1].map(() => Math.random().toString(36).slice(2))].join('-');

/** A write as it is stored. Those from before there were numbers have none. */
type StoredWrite = WaitingWrite & { form?: number };

const textOf = (write: WaitingWrite): string => JSON.stringify({ ...write, form: presentForm('write') });

const isNewer = ({ form = 1 }: StoredWrite): boolean => form > presentForm('write');
const presentWrite = ({ form, ...write }: StoredWrite): WaitingWrite => broughtUp('write', write, form);

function isWrite(stored: StoredWrite): boolean {
  if (isNewer(stored)) return true;
  const { path, entryId } = presentWrite(stored);
  return Boolean(path && entryId);
}

/** A write that was stored apart from the journal. Nothing of one that this app can't read. */
export function writeIn(text: string): WaitingWrite | undefined {
  try {
    const stored = JSON.parse(text) as StoredWrite;
    return isWrite(stored) && !isNewer(stored) ? presentWrite(stored) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * The writes that have not reached the service, in the order they were made. Once a run has begun to send a
 * write the service may know it, so its contents stay as they are: a later edit becomes a write of its own.
 */
export class WriteQueue {
  private writes = new Map<string, WaitingWrite>();
  private attempted = new Set<string>();
  /** Those of a newer app, as they are stored: they wait until that is back. */
  private newer = new Map<string, string>();
  private lastNumber = 0;
  /** The last one that the person wrote since the start, by its `entryId`. */
  newestOwn = '';

  constructor(private readonly read: Read) {}

  load(rows: Record<string, string>): void {
    this.writes.clear();
    this.newer.clear();
    this.attempted = new Set(this.read<string[]>(attemptedKey, rows[attemptedKey] ?? '[]', Array.isArray));
    for (const key of Object.keys(rows).sort()) {
      if (!key.startsWith(writeKey)) continue;
      const entryId = key.slice(writeKey.length);
      const stored = this.read<StoredWrite>(key, rows[key], isWrite);
      if (!stored) continue;
      if (isNewer(stored)) this.newer.set(entryId, rows[key]);
      else this.writes.set(entryId, presentWrite(stored));
      this.lastNumber = Math.max(this.lastNumber, Number(entryId));
    }
  }

  get hasNewer(): boolean {
    return this.newer.size > 0;
  }

  /** All that waits as it is stored, by its number. */
  texts(): [entryId: string, text: string][] {
    return [...this.newer, ...this.all().map((write): [string, string] => [write.entryId, textOf(write)])];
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

  /** Whether these rows, as they were read from storage, hold the write but no word that it went out. */
  isForgottenIn(entryId: string, rows: Record<string, string>): boolean {
    return writeKey + entryId in rows && !(rows[attemptedKey] ?? '').includes(`"${entryId}"`);
  }

  rowsOf = (entryId: string): string[] => [writeKey + entryId, attemptedKey];

  /** Notes the writes that are about to be sent; the note is stored before they go. */
  beginSending(entryIds: string[]): RowChanges {
    const isWaiting = (entryId: string) => this.writes.has(entryId) || this.newer.has(entryId);
    this.attempted = new Set([...this.attempted, ...entryIds].filter(isWaiting));
    return { [attemptedKey]: JSON.stringify([...this.attempted]) };
  }

  /** Takes the note back from a write that did not go, or that the service has refused: it can't know it. */
  endSending(entryId: string): RowChanges {
    this.attempted.delete(entryId);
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
      if (write && entryId > this.newestOwn && !isUntouchedReading(write)) this.newestOwn = entryId;
      rows[writeKey + entryId] = write ? textOf(write) : null;
    }
    if (returned.length > 0) Object.assign(rows, this.beginSending(returned));
    return rows;
  }

  clear(): RowChanges {
    const rows: RowChanges = { [attemptedKey]: null };
    for (const map of [this.writes, this.newer]) {
      for (const entryId of map.keys()) rows[writeKey + entryId] = null;
      map.clear();
    }
    this.attempted.clear();
    return rows;
  }
}

/** Whether one of the writes that were made after `entryId` rests on this one. */
const isNeeded = (write: Write, entryId: string, writes: readonly WaitingWrite[]): boolean =>
  writes.some((other) => other.entryId > entryId && areDependent(findResources(write), findResources(other)));

/** Of a list of rows, each changed one is named with its number: "weekly_time/7". */
const renamedRows = (changed: readonly string[], ids: ReadonlyMap<unknown, Id>): string[] =>
  changed.map((name) => name.replace(/\/(\d+)/, (_, id) => `/${ids.get(Number(id)) ?? id}`));

/** Changes to the queue that are not yet taken: all of them are, or none. */
export class QueueChanges implements WaitingWrites {
  readonly changed = new Map<string, WaitingWrite | null>();
  readonly returned: string[] = [];
  /** The service's ids by those that the phone had given. */
  readonly newIds = new Map<number, Id>();

  /** `upToDate` gives data under the numbers that plans have by now: an open screen may hold the phone's own. */
  constructor(
    private readonly queue: WriteQueue,
    private readonly upToDate: <T>(data: T) => T,
  ) {}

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

  /** Once a run has begun to send a write, the service may know it. */
  isUnsent({ entryId }: WaitingWrite): boolean {
    return !this.queue.wasAttempted(entryId);
  }

  /**
   * Whether the write can still be changed, into `next`. One that others rest on can't: a new count of pills would go
   * before the doses that were taken earlier. What was refused can always be put right.
   */
  isOpen(write: WaitingWrite, next: Write = write): boolean {
    const isFree = () => ![write, next].some((one) => isNeeded(one, write.entryId, this.all()));
    return this.isUnsent(write) && (write.isRefused === true || isFree());
  }

  add(write: Write): WaitingWrite {
    const data = this.upToDate(write.data);
    const entryId = this.queue.nextEntryId();
    const waiting: WaitingWrite = { ...write, data, key: write.key ?? newKey(entryId), entryId };
    this.changed.set(waiting.entryId, waiting);
    return waiting;
  }

  /** Adds a write of an earlier sign-in. It may have reached the service then, so an edit becomes a write of its own. */
  addReturned(write: WaitingWrite): void {
    const waiting = { ...write, entryId: this.queue.nextEntryId() };
    this.changed.set(waiting.entryId, waiting);
    this.returned.push(waiting.entryId);
  }

  /**
   * Changes the waiting write that is about the same thing, or adds one. `next` gets the data that the last such
   * write carries, if there is one.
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
   * Takes back the waiting writes about a thing. False when there are none, or when one of them has to go: then all stay,
   * for the service may have it already, or something else rests on it.
   */
  drop(path: string, isSame: (data: any) => boolean): boolean {
    const all = this.all();
    const same = all.filter((write) => write.path === path && isSame(write.data));
    const others = all.filter((write) => !same.includes(write));
    const isFree = (write: WaitingWrite) =>
      this.isUnsent(write) && (write.isRefused === true || !isNeeded(write, write.entryId, others));
    if (same.length === 0 || !same.every(isFree)) return false;
    for (const write of same) this.remove(write);
    return true;
  }

  /**
   * The plan was deleted elsewhere, with all it holds. Gives what waited for it. What had been moved out of it stays, and what
   * `isKept` tells.
   */
  forgetPlan(planId: Id | string, isKept: (write: WaitingWrite) => boolean): WaitingWrite[] {
    const forgotten = this.all().filter((write) => findOnlyPlan(write) === String(planId) && !isKept(write));
    for (const write of forgotten) this.remove(write);
    for (const { entryId, ...move } of this.all()) {
      const making = createMovedItem(move, forgotten);
      if (making) this.changed.set(entryId, { ...making, entryId, key: newKey(entryId) });
    }
    return forgotten;
  }

  remove({ entryId }: WaitingWrite): void {
    this.changed.set(entryId, null);
  }

  change(path: string, next: (data: any) => any): void {
    this.changeAll((data, otherPath) => (otherPath === path ? next(data) : data));
  }

  rename(ids: ReadonlyMap<unknown, Id>): void {
    for (const [localId, savedId] of ids) this.newIds.set(Number(localId), savedId);
    for (const write of this.all()) {
      const changed = write.changed && renamedRows(write.changed, ids);
      if (changed?.some((name, place) => name !== write.changed![place]))
        this.changed.set(write.entryId, { ...write, changed });
    }
  }

  changeAll(next: (data: any, path: string) => any): void {
    for (const write of this.all()) {
      const data = next(write.data, write.path);
      if (data !== write.data) this.changed.set(write.entryId, { ...write, data });
    }
  }
}
