import { apiEndpoints } from '@/config/apiEndpoints';
import type { StoredValues } from '@/domain/records/storedKeys';
import { knownDaysKey, type StoredAt } from '@/domain/records/storedRecords';
import { findPlan } from '@/domain/planItems/itemViews';
import { sameId } from '@/domain/basics/same';
import { findLocalIds } from '@/domain/records/localIds';
import type { Id } from '@/domain/records/records';
import { deletePlanPath } from '@/domain/writeRules/planWrites';
import { replacePlanIdIn } from '@/domain/writeRules/replacePlanId';
import type { KeyValueStorage } from '@/platform/storage.types';
import { JournalTransaction } from './JournalTransaction';
import { LogBook, LogsNotLoadedError, unpackMonth, type GetRemaining, type PackedMonth } from './LogBook';
import { extractPhotos, restorePhotos } from './photos';
import { Records } from './Records';
import {
  attemptedWritesKey,
  dayPrefix,
  firstRecentDay,
  journalPrefix,
  lastOnlineDateKey,
  pastMonthPrefix,
  keysWithPrefix,
} from './rowKeys';
import {
  quarantineKey,
  journalVersionIn,
  journalVersionKey,
  currentVersion,
  migrateStoredJournal,
} from './migrations';
import { StoredRows, type RowChanges } from './StoredRows';
import { WriteQueue } from './WriteQueue';

/** One row for each deleted plan whose logs of past months are still stored. */
export const removedPlanPrefix = 'removedPlan/';

/** Lets the app handle pending taps before a long task goes on. */
export const yieldToEventLoop = () => new Promise((resolve) => setTimeout(resolve));

/** Why stored data can't be read: a newer version of the app wrote it, or it is damaged. */
export type StorageProblem = 'newer' | 'damaged';

export type ChangeSource = 'load' | 'server' | 'local';
type ChangeListener = (keys: Set<string>, source: ChangeSource) => void;

/**
 * The user's data on this phone: cached answers of the service by path, the logs, and the queue of unsent
 * writes. Reads are synchronous once the journal is loaded. `change` is the only way to change the data. It
 * is transactional: memory has the new state when it returns, and storage gets all of it or nothing, so the
 * app can be killed at any moment.
 */
export class Journal {
  readonly logs = new LogBook((...stored) => this.parseStored(...stored));
  readonly queue = new WriteQueue((...stored) => this.parseStored(...stored));
  private readonly records = new Records((...stored) => this.parseStored(...stored));
  private readonly rows: StoredRows;
  private readonly listeners = new Set<ChangeListener>();
  private loadingRecent: Promise<void> | null = null;
  private loading: Promise<void> | null = null;
  private isLoaded = false;
  /** True if the journal's schema version is in storage. */
  private hasStoredVersion = false;
  /** True after a stored row couldn't be read: the service has to send everything again. */
  private needsFullRefresh = false;
  /** Counts sign-outs. An answer whose request began before the last sign-out belongs to another account. */
  timesCleared = 0;
  /** The service's ids by the local ids that they replaced since the app started. */
  private readonly savedIds = new Map<number, Id>();

  private readonly reportedProblems = new Set<StorageProblem>();

  constructor(
    readonly storage: KeyValueStorage,
    private readonly onStorageProblem: (what: StorageProblem) => void = () => undefined,
  ) {
    this.rows = new StoredRows(storage);
  }

  /** Loads the whole journal. */
  load(): Promise<void> {
    this.loading ??= this.readPastLogs().catch((error) => {
      this.loading = null;
      throw error;
    });
    return this.loading;
  }

  /**
   * Loads everything except for the logs of more than eight days ago. This is enough for the first
   * screen, and takes no longer after years of use. Call `load` as soon as that screen shows.
   */
  loadRecent(): Promise<void> {
    this.loadingRecent ??= this.readRecent().catch((error) => {
      this.loadingRecent = null;
      throw error;
    });
    return this.loadingRecent;
  }

  /** Returns a record, or undefined if there is none. GET_LOG_DATA stands for all logs, which is slow. */
  get<Key extends string>(key: Key): StoredAt<Key> | undefined;
  get(key: string): unknown {
    return key === apiEndpoints.GET_LOG_DATA ? this.logs.allDays() : this.records.get(key);
  }

  /**
   * Returns the service's id for a local id that an open screen may still hold, or else the id itself.
   * Former local ids are forgotten when the app restarts.
   */
  currentId<Id>(id: Id): Id {
    return (this.savedIds.get(Number(id)) as Id | undefined) ?? id;
  }

  /**
   * Returns the data with the local ids of plans replaced by the service's, if the service has given
   * them any.
   */
  withSavedIds<T>(data: T): T {
    if (this.savedIds.size === 0) return data;
    return findLocalIds(JSON.stringify(data) ?? '').reduce((renamed, digits) => {
      const saved = this.savedIds.get(Number(digits));
      return saved === undefined ? renamed : replacePlanIdIn(renamed, Number(digits), saved);
    }, data);
  }

  keys(): string[] {
    return this.records.keys();
  }

  /**
   * Changes records, logs and queue in one transaction: at once in memory, and resolves when it is
   * stored. If storage is full, rejects for the source 'local', and resolves for 'server'. If `recipe`
   * throws, nothing changes, and the error is thrown on. If past logs are needed and
   * still loading, the change waits for them, and `recipe` may run twice.
   */
  change(source: ChangeSource, recipe: (tx: JournalTransaction) => void): Promise<void> {
    if (!this.isLoaded) throw new Error('The journal is not loaded yet');
    const retryWhenLoaded = () => this.load().then(() => this.change(source, recipe));
    // An answer of the service may change logs of any year.
    if (source === 'server' && !this.logs.hasAllDays) return retryWhenLoaded();
    const tx = new JournalTransaction(this);
    try {
      recipe(tx);
    } catch (error) {
      if (error instanceof LogsNotLoadedError) return retryWhenLoaded();
      throw error;
    }
    return this.commit(tx, source);
  }

  /** Calls the listener after each change. Returns a function that removes it. */
  onChange(listener: ChangeListener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Stores rows that belong to no record, after all earlier changes. */
  store(rows: StoredValues): Promise<void> {
    return this.rows.write(rows);
  }

  /** Returns the last value of a row that belongs to no record, even if storage was too full to take it. */
  readRow(key: string): Promise<string | null> {
    return this.rows.read(key);
  }

  /**
   * Stores that the service may know a write from now on. Returns false if that is impossible: the write must
   * not be sent then, as the next start would take it for unsent and merge later edits into it. A write that
   * isn't stored either may be sent, because the service is the only place that can still save it.
   */
  async markAsAttempted(entryId: string): Promise<boolean> {
    const { queue } = this;
    if (queue.wasAttempted(entryId)) return true;
    try {
      await this.store(queue.markAttempted([entryId]));
      return true;
    } catch {
      // Deletions work on most full phones. Without the list, all stored writes count as attempted.
      await this.storage.remove([attemptedWritesKey]).catch(() => undefined);
      const rows = await this.storage.getMany(queue.rowKeysOf(entryId));
      if (!queue.isStoredAsUnsent(entryId, rows)) return true;
      void this.store(queue.unmarkAttempted(entryId)).catch(() => undefined);
      return false;
    }
  }

  /**
   * Stores a photo, and returns the short name that a log entry holds instead of it. Returns a very
   * small photo itself, and stores nothing.
   */
  async storePhoto(picture: string): Promise<string> {
    const { value, rows } = extractPhotos(picture);
    await this.store(rows);
    return value;
  }

  /** Returns the record as the service expects it, with the photos in place of their names. */
  withPhotos<T>(record: T): Promise<T> {
    return restorePhotos(record, (key) => this.rows.read(key));
  }

  /**
   * Deletes the user's records, logs and unsent writes from this phone, and stores `rows` in the same
   * transaction. Photos stay.
   */
  async clear(rows: StoredValues = {}): Promise<void> {
    if (!this.logs.hasAllDays) await this.load();
    this.timesCleared++;
    const keys = new Set(this.keys());
    const deletedRows: RowChanges = {
      ...this.logs.clear(),
      ...this.queue.clear(),
      ...this.records.clear(),
      [journalVersionKey]: null,
    };
    this.hasStoredVersion = false;
    this.savedIds.clear();
    this.notifyListeners(new Set([...keys, apiEndpoints.GET_LOG_DATA]), 'local');
    return this.rows.write({ ...deletedRows, ...rows });
  }

  /**
   * Applies a transaction to the data in memory, notifies the listeners, and stores the changed rows. If
   * it has deleted plans, their past logs are removed later (`removePastLogs`).
   */
  private commit(tx: JournalTransaction, source: ChangeSource): Promise<void> {
    const rows: RowChanges = { ...tx.rows };
    const keys = new Set(tx.changed.keys());
    for (const [key, value] of tx.changed) Object.assign(rows, this.records.set(key, value));
    if (tx.logs.changed.size > 0) keys.add(apiEndpoints.GET_LOG_DATA);
    Object.assign(
      rows,
      this.logs.replace(tx.logs.changed),
      this.queue.replace(tx.queue.changed, tx.queue.restored),
    );
    for (const [localId, savedId] of tx.queue.savedIds) this.savedIds.set(localId, savedId);
    for (const planId of tx.logs.removedPlans.keys()) rows[removedPlanPrefix + planId] = planId;
    if (Object.keys(rows).length === 0) return Promise.resolve();
    if (!this.hasStoredVersion) rows[journalVersionKey] = String(currentVersion('journal'));
    this.hasStoredVersion = true;
    if (this.needsFullRefresh && lastOnlineDateKey in rows) {
      // This answer was requested before the damage was found, so it lacks the data that has to come again.
      rows[lastOnlineDateKey] = null;
      this.needsFullRefresh = false;
    }
    // Queue the rows before the listeners run: rows that a listener stores must come later.
    const stored = this.rows.write(rows);
    this.notifyListeners(keys, source);
    for (const [planId, getRemaining] of tx.logs.removedPlans) void this.removePastLogs(planId, getRemaining);
    // What the service sends is usable without being stored.
    return source === 'server' ? stored.catch(() => undefined) : stored;
  }

  /**
   * Deletes the past logs of a deleted plan month by month: years of logs at once would block the app
   * for seconds. If the app is killed meanwhile, the next start continues. Stops if the plan is back.
   */
  private async removePastLogs(planId: string, getRemaining?: GetRemaining): Promise<void> {
    const { timesCleared } = this;
    try {
      await this.load();
      for (const month of this.logs.monthsWithLogs()) {
        await yieldToEventLoop();
        // The plan is back if the service refused to delete it.
        if (timesCleared !== this.timesCleared || findPlan(this, planId)) break;
        await this.change('local', ({ logs }) => logs.removePlanIn(month, planId, getRemaining));
      }
      await this.store({ [removedPlanPrefix + planId]: null });
    } catch {
      // Storage is full or unavailable: the next start continues.
    }
  }

  /**
   * Continues the deletion of a plan's logs after a restart. A deletion that isn't sent yet is applied again, as it
   * knows which doses have moved to another plan.
   */
  private continueRemoval(planId: string): Promise<void> {
    const deletion = this.queue
      .all()
      .find(({ path, data }) => path === deletePlanPath && sameId(data.stack_id, planId));
    if (!deletion) return this.removePastLogs(planId);
    return this.change('local', (tx) => tx.show(deletion)).catch(() => undefined);
  }

  private notifyListeners(keys: Set<string>, source: ChangeSource): void {
    for (const listener of this.listeners) listener(keys, source);
  }

  /** Loads the logs that `readRecent` leaves out, and continues deletions that a restart has interrupted. */
  private async readPastLogs(): Promise<void> {
    await this.loadRecent();
    const removedPlans = await this.storage.getAll(removedPlanPrefix);
    const days = await this.storage.getBetween([dayPrefix, dayPrefix + this.logs.firstDay]);
    const months: Record<string, PackedMonth> = {};
    // Unpacking years of logs at once would block phones for a third of a second.
    await this.storage.readInBackground(pastMonthPrefix, (key, text) => {
      months[key.slice(pastMonthPrefix.length)] = unpackMonth(text);
    });
    this.logs.loadPast(days, months);
    this.notifyListeners(new Set([apiEndpoints.GET_LOG_DATA]), 'load');
    void this.indexPastMonths();
    for (const planId of Object.values(removedPlans)) void this.continueRemoval(planId);
  }

  /**
   * Indexes the months in the background, so that the first lookup of a log doesn't have to index all years.
   */
  private async indexPastMonths(): Promise<void> {
    while (this.logs.indexNextMonth()) await yieldToEventLoop();
  }

  /** Loads the records, the queue, and the logs of the last days. */
  private async readRecent(): Promise<void> {
    const firstDay = firstRecentDay();
    const rows = await this.readRowsForStart(firstDay);
    this.records.load(rows);
    this.logs.load(firstDay, rows);
    this.queue.load(rows);
    if (this.queue.hasWritesOfNewerApp) this.reportStorageProblemOnce('newer');
    this.isLoaded = true;
    this.notifyListeners(new Set([...this.keys(), apiEndpoints.GET_LOG_DATA]), 'load');
  }

  /**
   * Reads the rows for the first screen. If they were stored in another version of the format, migrates
   * the whole journal first.
   */
  private async readRowsForStart(firstDay: string): Promise<Record<string, string>> {
    const [start, end] = keysWithPrefix(journalPrefix);
    const readAllButPastDays = async () => ({
      ...(await this.storage.getBetween([start, dayPrefix])),
      ...(await this.storage.getBetween([dayPrefix + firstDay, end])),
    });
    const rows = await readAllButPastDays();
    const storedVersion = journalVersionIn(rows);
    const supportedVersion = currentVersion('journal');
    this.hasStoredVersion = journalVersionKey in rows || storedVersion !== supportedVersion;
    if (storedVersion === supportedVersion) return rows;
    await migrateStoredJournal(this.storage, storedVersion);
    if (storedVersion > supportedVersion) this.reportStorageProblemOnce('newer');
    return readAllButPastDays();
  }

  private reportStorageProblemOnce(what: StorageProblem): void {
    if (this.reportedProblems.has(what)) return;
    this.reportedProblems.add(what);
    this.onStorageProblem(what);
  }

  /** Parses a stored row. Returns undefined for a damaged or invalid one, and quarantines it. */
  private parseStored<T>(
    key: string,
    text: string,
    isValid: (value: T) => boolean = () => true,
  ): T | undefined {
    try {
      const value = JSON.parse(text) as T;
      if (isValid(value)) return value;
    } catch {
      // Invalid JSON is damaged, too.
    }
    this.quarantine(key, text);
    return undefined;
  }

  /**
   * Moves an unreadable row to another key, where nothing overwrites it, and makes the next refresh fetch
   * everything.
   */
  private quarantine(key: string, text: string): void {
    this.needsFullRefresh = true;
    void this.rows
      .write({
        [quarantineKey(key)]: text,
        [key]: null,
        [lastOnlineDateKey]: null,
        ...this.records.set(knownDaysKey, undefined),
      })
      .catch(() => undefined)
      .then(() => {
        this.reportStorageProblemOnce('damaged');
        return this.rows.write(this.logs.repackMonthOf(key));
      })
      .catch(() => undefined);
  }
}
