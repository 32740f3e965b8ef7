import { apiEndpoints } from '@/config/apiEndpoints';
import { knownDaysKey, type StoredAt } from '@/domain/records/storedRecords';
import { planOf } from '@/domain/planItems/itemViews';
import { localIdsIn } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { renamePlan } from '@/domain/writeRules/localPlanId';
import type { KeyValueStorage } from '@/platform/storage.types';
import { JournalTap } from './JournalTap';
import { LogBook, NotRead } from './LogBook';
import { setPhotosAside, withPhotos } from './photos';
import { Records } from './Records';
import { dayKey, firstRecentDay, journalRows, lastOnlineDateKey, pastKey, withPrefix } from './rowKeys';
import { asideKey, formIn, formKey, presentForm, storeInPresentForm } from './storedForms';
import { StoredRows, type RowChanges } from './StoredRows';
import { WriteQueue } from './WriteQueue';

/** Deleted plans of which the journal still has old logs. */
export const removedPlanKey = 'removedPlan/';

/** Lets a waiting tap go first. */
export const pause = () => new Promise((resolve) => setTimeout(resolve));

/** What this app couldn't read of its storage: what a newer app has left, or what is damaged. */
export type Unreadable = 'newer' | 'damaged';

/** Where a change of the records came from. */
export type ChangeSource = 'load' | 'server' | 'local';
type Listener = (keys: Set<string>, source: ChangeSource) => void;

/**
 * Everything the phone knows of the person: the service's answers by path, the logs, and the writes that still
 * wait. Reads are immediate once it is loaded. `change` is the only way to change any of it: what one call changes
 * is in memory when it returns and is stored together, so the app can be killed at any moment.
 */
export class Journal {
  readonly logs = new LogBook((...stored) => this.read(...stored));
  readonly queue = new WriteQueue((...stored) => this.read(...stored));
  private readonly records = new Records((...stored) => this.read(...stored));
  private readonly rows: StoredRows;
  private readonly listeners = new Set<Listener>();
  private loadingRecent: Promise<void> | null = null;
  private loading: Promise<void> | null = null;
  private isLoaded = false;
  /** The number of its form is stored with it. */
  private isNumbered = false;
  /** Some of it could not be read, and must come from the service again. */
  private isDamaged = false;
  /** How often the journal was emptied. An answer to a request from before is another person's. */
  timesCleared = 0;
  /** The service's ids by those that the phone had given, since the start. */
  private readonly newIds = new Map<number, Id>();

  /** What was told since the start: once is enough. */
  private readonly told = new Set<Unreadable>();

  constructor(
    readonly storage: KeyValueStorage,
    private readonly tell: (what: Unreadable) => void = () => undefined,
  ) {
    this.rows = new StoredRows(storage);
  }

  /** Everything else waits for this: nothing is read, written, sent or shown before the journal is here. */
  load(): Promise<void> {
    this.loading ??= this.readPast().catch((error) => {
      this.loading = null;
      throw error;
    });
    return this.loading;
  }

  /**
   * All but the logs of earlier days: enough for the first screen, however old the journal is. `load` is to follow as
   * soon as that shows.
   */
  loadRecent(): Promise<void> {
    this.loadingRecent ??= this.readRecent().catch((error) => {
      this.loadingRecent = null;
      throw error;
    });
    return this.loadingRecent;
  }

  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  get(key: string): unknown {
    return key === apiEndpoints.GET_LOG_DATA ? this.logs.allDays() : this.records.get(key);
  }

  /** The id that a plan, an item, a reminder time or a log has by now. An open screen may hold the one that the phone had given it. */
  currentId<Id>(id: Id): Id {
    return (this.newIds.get(Number(id)) as Id | undefined) ?? id;
  }

  /** The data with the plans' numbers as they are by now. */
  upToDate<T>(data: T): T {
    if (this.newIds.size === 0) return data;
    return localIdsIn(JSON.stringify(data) ?? '').reduce((renamed, digits) => {
      const saved = this.newIds.get(Number(digits));
      return saved === undefined ? renamed : renamePlan(renamed, Number(digits), saved);
    }, data);
  }

  keys(): string[] {
    return this.records.keys();
  }

  /**
   * Changes records, logs and queue as one. When `recipe` throws, nothing is changed. Resolves when all is stored. In
   * the first moments after a start, what concerns earlier days waits for their logs, and `recipe` runs again.
   */
  change(source: ChangeSource, recipe: (tap: JournalTap) => void): Promise<void> {
    if (!this.isLoaded) throw new Error('The journal is not loaded yet');
    const changeLater = () => this.load().then(() => this.change(source, recipe));
    // What the service says may be about any year.
    if (source === 'server' && !this.logs.isWhole) return changeLater();
    const tap = new JournalTap(this);
    try {
      recipe(tap);
    } catch (error) {
      if (error instanceof NotRead) return changeLater();
      throw error;
    }
    return this.take(tap, source);
  }

  onChange(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Writes rows that belong to no record, after all that was changed before. */
  store(rows: RowChanges): Promise<void> {
    return this.rows.write(rows);
  }

  /**
   * Notes that a write goes out. False when there is no room for the note: the next start would take it for unsent, and
   * merge a later edit into what the service has. What is nowhere but in memory goes all the same: the service is the
   * one place that can still keep it.
   */
  async noteSending(entryId: string): Promise<boolean> {
    const { queue } = this;
    if (queue.wasAttempted(entryId)) return true;
    try {
      await this.store(queue.beginSending([entryId]));
      return true;
    } catch {
      const rows = await this.storage.getMany(queue.rowsOf(entryId));
      if (!queue.isForgottenIn(entryId, rows)) return true;
      void this.store(queue.endSending(entryId)).catch(() => undefined);
      return false;
    }
  }

  /** Stores a photo that no record holds yet, and gives what an entry says in its place. */
  async keepPhoto(picture: string): Promise<string> {
    const { value, rows } = setPhotosAside(picture);
    await this.store(rows);
    return value;
  }

  /** The record as it travels, with its photos in place. */
  withPhotos<T>(record: T): Promise<T> {
    return withPhotos(record, (key) => this.rows.read(key));
  }

  /** Forgets the person's records and their waiting writes, on the phone only. `rows` are stored with it. */
  async clear(rows: RowChanges = {}): Promise<void> {
    if (!this.logs.isWhole) await this.load();
    this.timesCleared++;
    const keys = new Set(this.keys());
    const gone: RowChanges = {
      ...this.logs.clear(),
      ...this.queue.clear(),
      ...this.records.clear(),
      [formKey]: null,
    };
    this.isNumbered = false;
    this.newIds.clear();
    this.spread(new Set([...keys, apiEndpoints.GET_LOG_DATA]), 'local');
    return this.rows.write({ ...gone, ...rows });
  }

  private take(tap: JournalTap, source: ChangeSource): Promise<void> {
    const rows: RowChanges = { ...tap.rows };
    const keys = new Set(tap.changed.keys());
    for (const [key, value] of tap.changed) Object.assign(rows, this.records.set(key, value));
    if (tap.logs.changed.size > 0) keys.add(apiEndpoints.GET_LOG_DATA);
    Object.assign(
      rows,
      this.logs.replace(tap.logs.changed),
      this.queue.replace(tap.queue.changed, tap.queue.returned),
    );
    for (const [localId, savedId] of tap.queue.newIds) this.newIds.set(localId, savedId);
    for (const planId of tap.logs.removedPlans) rows[removedPlanKey + planId] = planId;
    if (Object.keys(rows).length === 0) return Promise.resolve();
    if (!this.isNumbered) rows[formKey] = String(presentForm('journal'));
    this.isNumbered = true;
    if (this.isDamaged && lastOnlineDateKey in rows) {
      // The answer that brings this date was asked for before the damage showed.
      rows[lastOnlineDateKey] = null;
      this.isDamaged = false;
    }
    // Stored first: nothing that somebody makes of it may come between.
    const stored = this.rows.write(rows);
    this.spread(keys, source);
    for (const planId of tap.logs.removedPlans) void this.removePastLogs(planId);
    return stored;
  }

  /**
   * The logs of a deleted plan go month by month, between the person's taps: years of them at once would hold up a
   * phone for seconds. What a killed app has left of it, the next start does.
   */
  private async removePastLogs(planId: string): Promise<void> {
    const { timesCleared } = this;
    try {
      await this.load();
      for (const month of this.logs.monthsWithLogs()) {
        await pause();
        // The service may have refused to delete it: then the plan is back.
        if (timesCleared !== this.timesCleared || planOf(this, planId)) break;
        await this.change('local', ({ logs }) => logs.removePlanIn(month, planId));
      }
      await this.store({ [removedPlanKey + planId]: null });
    } catch {
      // Storage is full or gone for the moment: it goes on at the next start.
    }
  }

  private spread(keys: Set<string>, source: ChangeSource): void {
    for (const listener of this.listeners) listener(keys, source);
  }

  private async readPast(): Promise<void> {
    await this.loadRecent();
    const removedPlans = await this.storage.getAll(removedPlanKey);
    const days = await this.storage.getBetween([dayKey, dayKey + this.logs.firstDay]);
    this.logs.loadPast(days, await this.storage.getAllInBackground(pastKey));
    this.spread(new Set([apiEndpoints.GET_LOG_DATA]), 'load');
    void this.readIndex();
    for (const planId of Object.values(removedPlans)) void this.removePastLogs(planId);
  }

  /** Month by month, between the person's taps: the first of them would else wait for years of it. */
  private async readIndex(): Promise<void> {
    while (this.logs.readNextMonth()) await pause();
  }

  private async readRecent(): Promise<void> {
    const firstDay = firstRecentDay();
    const rows = await this.presentRows(firstDay);
    this.records.load(rows);
    this.logs.load(firstDay, rows);
    this.queue.load(rows);
    if (this.queue.hasNewer) this.tellOnce('newer');
    this.isLoaded = true;
    this.spread(new Set([...this.keys(), apiEndpoints.GET_LOG_DATA]), 'load');
  }

  /** What a start needs, in the form that this app knows. */
  private async presentRows(firstDay: string): Promise<Record<string, string>> {
    const [start, end] = withPrefix(journalRows);
    const read = async () => ({
      ...(await this.storage.getBetween([start, dayKey])),
      ...(await this.storage.getBetween([dayKey + firstDay, end])),
    });
    const rows = await read();
    const form = formIn(rows);
    const present = presentForm('journal');
    this.isNumbered = formKey in rows || form !== present;
    if (form === present) return rows;
    await storeInPresentForm(this.storage, form);
    if (form > present) this.tellOnce('newer');
    return read();
  }

  private tellOnce(what: Unreadable): void {
    if (this.told.has(what)) return;
    this.told.add(what);
    this.tell(what);
  }

  private read<T>(key: string, text: string, isRight: (value: T) => boolean = () => true): T | undefined {
    try {
      const value = JSON.parse(text) as T;
      if (isRight(value)) return value;
    } catch {
      // Not even a text of ours.
    }
    this.keepAside(key, text);
    return undefined;
  }

  /**
   * A stored text that cannot be read moves to another key, so that nothing overwrites it, and the next refresh asks
   * the service for everything again.
   */
  private keepAside(key: string, text: string): void {
    this.isDamaged = true;
    void this.rows
      .write({
        [asideKey(key)]: text,
        [key]: null,
        [lastOnlineDateKey]: null,
        ...this.records.set(knownDaysKey, undefined),
      })
      .catch(() => undefined)
      .then(() => {
        this.tellOnce('damaged');
        return this.rows.write(this.logs.boundAnew(key));
      })
      .catch(() => undefined);
  }
}
