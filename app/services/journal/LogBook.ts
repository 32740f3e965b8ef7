import type { Logs } from '@/domain/records/cachedRecords';
import { dayOf } from '@/domain/basics/dates';
import { isLocalId } from '@/domain/records/localIds';
import type { LogKindName } from '@/domain/logKinds';
import {
  mayLackActualEntries,
  hasActualEntries,
  indexDay,
  itemKey,
  monthOf,
  type DayIndex,
  type MonthIndex,
} from '@/domain/logs/logIndex';
import type { LogDay, LogEntry } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { dayPrefix, pastMonthPrefix } from './rowKeys';
import type { ParseStored, RowChanges } from './StoredRows';

const indexPrefix = 'journal/logIndex/';
/** How many of the newest months are stored as a row per day. Older ones are packed into a row per month. */
const unpackedMonthCount = 2;

/**
 * Compares two logs to sort them by time, newest first. Among logs of the same time, those that the
 * service hasn't confirmed come first.
 */
export function newestFirst(a: LogEntry, b: LogEntry): number {
  if (a.date_time !== b.date_time) return a.date_time < b.date_time ? 1 : -1;
  if (a.log_date !== b.log_date) return a.log_date < b.log_date ? 1 : -1;
  const [localA, localB] = [isLocalId(a.log_id), isLocalId(b.log_id)];
  return localA === localB ? b.log_id - a.log_id : localA ? -1 : 1;
}

/** Thrown when a change needs logs that aren't loaded yet, which must not be taken for missing ones. */
export class LogsNotLoadedError extends Error {}

/** A month from a single row: the JSON of its index, and that of each day's logs. */
export interface PackedMonth {
  index: string;
  entries: [day: string, text: string][];
}

/** Splits the row of a packed month. See `packMonth`. */
export function unpackMonth(text: string): PackedMonth {
  const [index, ...lines] = text.split('\n');
  return { index, entries: lines.map((line) => [line.slice(0, 10), line.slice(10)]) };
}

/**
 * Escapes all letters of a JSON text beyond ASCII if that takes less memory. A single "é" doubles the memory of a whole
 * month: phones then keep each letter in two bytes. An escaped letter takes six, so a Russian diary stays as it is.
 */
function escapeLetters(json: string): string {
  const escaped = json.replace(
    /[\u0080-\uffff]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return escaped.length < 2 * json.length ? escaped : json;
}

/** JSON that is parsed when it is first read. */
type LazyJson<T> = { text: string } | { value: T };

const isIndex = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

interface KnownNames {
  version: number;
  /** True if the names come from the whole journal, not only from the days that were loaded first. */
  isWhole: boolean;
  names: readonly string[];
}

/**
 * The logs of the journal by day. The newest months are stored as a row per day and an index row per month.
 * Each older month is packed into a single row. A day's JSON is parsed when the day is first read, so years
 * of logs don't slow down the start.
 */
export class LogBook {
  /** Increases with every change. Caches compare it to find out that they are outdated. */
  version = 0;
  private entriesByDay = new Map<string, LazyJson<LogEntry[]>>();
  private indexesByMonth = new Map<string, LazyJson<MonthIndex>>();
  private packedMonths = new Set<string>();
  /** True if all days are loaded, and false if only those from `firstDay` on are. */
  hasAllDays = false;
  firstDay = '';
  private sortedDays: string[] | null = null;
  private readonly dayOfId = new Map<number, string>();
  private readonly daysOfItem = new Map<string, Set<string>>();
  /** Months that are still missing in `dayOfId` and `daysOfItem`. */
  private unindexedMonths: string[] = [];
  /** Months whose index was rebuilt from the recent days alone, as the stored index was damaged. */
  private readonly monthsWithPartialIndex = new Set<string>();
  private readonly namesByKind = new Map<LogKindName, KnownNames>();
  private allDaysCache: { version: number; days: LogDay[] } | null = null;

  constructor(private readonly parseStored: ParseStored) {}

  /** Loads the days from `firstDay` on, and the indexes of the newest months. */
  load(firstDay: string, rows: Record<string, string>): void {
    this.clear();
    this.firstDay = firstDay;
    for (const [key, text] of Object.entries(rows)) {
      if (key.startsWith(dayPrefix)) this.entriesByDay.set(key.slice(dayPrefix.length), { text });
      else if (key.startsWith(indexPrefix)) this.indexesByMonth.set(key.slice(indexPrefix.length), { text });
    }
    this.unindexedMonths = [...this.indexesByMonth.keys()];
  }

  /** Loads the days before `firstDay`, and the packed months by their names ("2026-11"). */
  loadPast(days: Record<string, string>, months: Record<string, PackedMonth>): void {
    for (const [key, text] of Object.entries(days))
      this.entriesByDay.set(key.slice(dayPrefix.length), { text });
    for (const [month, { index, entries }] of Object.entries(months)) {
      this.packedMonths.add(month);
      this.indexesByMonth.set(month, { text: index });
      this.unindexedMonths.push(month);
      for (const [day, text] of entries) this.entriesByDay.set(day, { text });
    }
    this.hasAllDays = true;
    this.sortedDays = null;
    this.rebuildMissingIndexes();
    this.version++;
  }

  /**
   * Builds the indexes that are missing or were damaged, from all days. Only in memory: `replace` stores
   * the index of a month when one of its days changes.
   */
  private rebuildMissingIndexes(): void {
    for (const month of new Set([...this.entriesByDay.keys()].map(monthOf))) {
      if (this.indexesByMonth.has(month) && !this.monthsWithPartialIndex.has(month)) continue;
      this.indexesByMonth.set(month, { value: this.buildIndex(month) });
      this.unindexedMonths.push(month);
    }
    this.monthsWithPartialIndex.clear();
  }

  hasLoaded(day: string): boolean {
    return this.hasAllDays || day >= this.firstDay;
  }

  /**
   * True if the day can be changed. A day of a packed month can't until all days are loaded, as the month is
   * one row.
   */
  canChange(day: string): boolean {
    if (this.hasAllDays) return true;
    // Packed months have no index row of their own: a month before the first index row may be packed.
    const [firstMonth] = [...this.indexesByMonth.keys()].sort();
    return this.hasLoaded(day) && firstMonth !== undefined && monthOf(day) >= firstMonth;
  }

  /** Returns the days that have logs, newest first. Until `hasAllDays`, only those from `firstDay` on. */
  days(): readonly string[] {
    this.sortedDays ??= [...this.entriesByDay.keys()].sort().reverse();
    return this.sortedDays;
  }

  /**
   * Returns the days that have entries, newest first. The service keeps a log when its last entry is deleted.
   */
  filledDays(): readonly string[] {
    const unfilled = new Set([...this.indexesByMonth.keys()].flatMap((month) => this.unfilledDaysIn(month)));
    return unfilled.size > 0 ? this.days().filter((day) => !unfilled.has(day)) : this.days();
  }

  /** Returns the days of a month on which no log has an entry left. */
  private unfilledDaysIn(month: string): string[] {
    const page = this.indexesByMonth.get(month)!;
    // Most months have no such day. Searching the text is much faster than parsing it.
    if ('text' in page && !/"items":\[("cycle\|")?\]/.test(page.text)) return [];
    return Object.entries(this.indexOfMonth(month))
      .filter(([day, index]) => mayLackActualEntries(index) && !this.entriesOn(day).some(hasActualEntries))
      .map(([day]) => day);
  }

  /** Returns the logs of a day, newest first. A day that isn't loaded yet (`hasLoaded`) has none. */
  entriesOn(day: string): readonly LogEntry[] {
    const page = this.entriesByDay.get(day);
    if (!page) return [];
    if ('value' in page) return page.value;
    const entries = this.parseStored<LogEntry[]>(dayPrefix + day, page.text, Array.isArray) ?? [];
    this.entriesByDay.set(day, { value: entries });
    return entries;
  }

  /** Returns the day of a log, or undefined if the log doesn't exist or isn't loaded yet. */
  dayOf(logId: number): string | undefined {
    this.indexAllMonths();
    return this.dayOfId.get(logId);
  }

  /** Returns a log, or undefined if it doesn't exist or isn't loaded yet. */
  find(logId: number): LogEntry | undefined {
    const day = this.dayOf(logId);
    return day === undefined ? undefined : this.entriesOn(day).find((entry) => entry.log_id === logId);
  }

  /** Yields the days on which an item ("kind|name", see `itemKey`) was logged, newest first. */
  *daysWith(item: string): Iterable<string> {
    this.indexAllMonths();
    const days = this.daysOfItem.get(item);
    if (days) for (const day of this.days()) if (days.has(day)) yield day;
  }

  /**
   * Returns the lower-case names of all logged items of a kind, by the day of their first log. The order
   * stays when older logs are loaded later, because charts assign their colours by it.
   */
  namesOf(kind: LogKindName): readonly string[] {
    const known = this.namesByKind.get(kind);
    if (known?.version === this.version) return known.names;
    const found = this.findNamesOf(kind);
    const kept = this.hasAllDays && known?.isWhole ? known.names.filter((name) => found.includes(name)) : [];
    const names = [...kept, ...found.filter((name) => !kept.includes(name))];
    this.namesByKind.set(kind, { version: this.version, isWhole: this.hasAllDays, names });
    return names;
  }

  /** Returns the names of all logged items of a kind, by the day of their first log. */
  private findNamesOf(kind: LogKindName): string[] {
    this.indexAllMonths();
    const prefix = itemKey(kind);
    const firsts = [...this.daysOfItem].flatMap(([item, days]) =>
      item.startsWith(prefix) && days.size > 0
        ? [
            {
              name: item.slice(prefix.length),
              day: [...days].reduce((first, second) => (first < second ? first : second)),
            },
          ]
        : [],
    );
    return firsts.sort((a, b) => compare(a.day, b.day) || compare(a.name, b.name)).map(({ name }) => name);
  }

  /**
   * Returns the whole journal by day. Slow after years of use, as it parses every day: prefer `entriesOn` or
   * `daysWith`.
   */
  allDays(): LogDay[] {
    if (this.allDaysCache?.version !== this.version) {
      const days = this.days().map((day) => ({ entries: [...this.entriesOn(day)] }));
      this.allDaysCache = { version: this.version, days };
    }
    return this.allDaysCache!.days;
  }

  /** Returns the months that have logs, newest first. */
  monthsWithLogs(): string[] {
    return [...this.indexesByMonth.keys()].sort().reverse();
  }

  /** Replaces the logs of these days, and returns the rows to store. A day with an empty list is removed. */
  replace(changed: ReadonlyMap<string, LogEntry[]>): RowChanges {
    const rows: RowChanges = {};
    const months = new Map<string, MonthIndex>();
    for (const [day, entries] of changed) {
      const month = monthOf(day);
      const index = months.get(month) ?? { ...this.indexOfMonth(month) };
      const next = entries.length > 0 ? indexDay(entries) : undefined;
      this.reindex(day, index[day], next);
      if (next) index[day] = next;
      else delete index[day];
      months.set(month, index);
      // Keep the sorted days unless a day was added or removed.
      if (this.entriesByDay.has(day) !== Boolean(next)) this.sortedDays = null;
      if (next) this.entriesByDay.set(day, { value: entries });
      else this.entriesByDay.delete(day);
    }
    for (const [month, index] of months) {
      const isEmpty = Object.keys(index).length === 0;
      if (isEmpty) this.indexesByMonth.delete(month);
      else this.indexesByMonth.set(month, { value: index });
      // Don't store a partial index: the next start rebuilds a missing one from all days.
      rows[indexPrefix + month] =
        isEmpty || this.monthsWithPartialIndex.has(month) ? null : JSON.stringify(index);
    }
    if (changed.size > 0) {
      this.version++;
      Object.assign(rows, this.rowsForDays([...changed.keys()]));
    }
    return rows;
  }

  /**
   * Returns the rows that store changed days. Also packs months that no longer belong to the newest
   * ones.
   */
  private rowsForDays(changedDays: readonly string[]): RowChanges {
    // Packing a month before all its days are loaded would lose the others.
    const past = this.hasAllDays ? this.monthsWithLogs().slice(unpackedMonthCount) : [];
    const toPack = new Set([
      ...past.filter((month) => !this.packedMonths.has(month)),
      ...changedDays.map(monthOf).filter((month) => this.packedMonths.has(month)),
    ]);
    const rows: RowChanges = {};
    for (const day of changedDays)
      rows[dayPrefix + day] = toPack.has(monthOf(day)) ? null : this.entriesTextOn(day);
    for (const month of toPack) Object.assign(rows, this.packMonth(month));
    return rows;
  }

  /** Returns the rows that store a month in a single row. */
  private packMonth(month: string): RowChanges {
    const days = this.daysIn(month);
    const lines = days.map((day) => day + this.entriesTextOn(day));
    if (days.length > 0) this.packedMonths.add(month);
    else this.packedMonths.delete(month);
    return {
      ...Object.fromEntries(days.map((day) => [dayPrefix + day, null])),
      [indexPrefix + month]: null,
      [pastMonthPrefix + month]:
        days.length > 0
          ? escapeLetters([JSON.stringify(this.indexOfMonth(month)), ...lines].join('\n'))
          : null,
    };
  }

  /**
   * Returns the rows that remove an unreadable day or index from its packed month; none if the month
   * isn't packed. Otherwise each start would find it again. `key` is the key that a row of its own would
   * have.
   */
  repackMonthOf(key: string): RowChanges {
    const month = monthOf(key.replace(dayPrefix, '').replace(indexPrefix, ''));
    return this.packedMonths.has(month) ? this.packMonth(month) : {};
  }

  /** Returns the logs of a day as JSON, or null if there are none. */
  private entriesTextOn(day: string): string | null {
    const page = this.entriesByDay.get(day);
    if (!page) return null;
    return 'text' in page ? page.text : JSON.stringify(page.value);
  }

  /** Removes all logs from memory, and returns the changes that delete their rows. */
  clear(): RowChanges {
    const rows: RowChanges = {};
    for (const day of this.entriesByDay.keys()) rows[dayPrefix + day] = null;
    for (const month of this.indexesByMonth.keys()) rows[indexPrefix + month] = null;
    for (const month of this.packedMonths) rows[pastMonthPrefix + month] = null;
    this.entriesByDay.clear();
    this.indexesByMonth.clear();
    this.packedMonths.clear();
    this.dayOfId.clear();
    this.daysOfItem.clear();
    this.namesByKind.clear();
    this.unindexedMonths = [];
    this.sortedDays = null;
    this.version++;
    return rows;
  }

  /** Returns the index of a month. Rebuilds a damaged one from the days that are loaded. */
  private indexOfMonth(month: string): MonthIndex {
    const page = this.indexesByMonth.get(month);
    if (!page) return {};
    if ('value' in page) return page.value;
    let index = this.parseStored<MonthIndex>(indexPrefix + month, page.text, isIndex);
    if (!index && !this.hasAllDays) this.monthsWithPartialIndex.add(month);
    index ??= this.buildIndex(month);
    this.indexesByMonth.set(month, { value: index });
    return index;
  }

  private buildIndex(month: string): MonthIndex {
    return Object.fromEntries(this.daysIn(month).map((day) => [day, indexDay(this.entriesOn(day))]));
  }

  private daysIn(month: string): string[] {
    return this.days().filter((day) => monthOf(day) === month);
  }

  /** Updates the lookups by id and by item after the index of a day has changed. */
  private reindex(day: string, before: DayIndex | undefined, after: DayIndex | undefined): void {
    for (const id of before?.ids ?? []) if (this.dayOfId.get(id) === day) this.dayOfId.delete(id);
    for (const item of before?.items ?? []) this.daysOfItem.get(item)?.delete(day);
    if (after) this.addToIndex(day, after);
  }

  private addToIndex(day: string, { ids, items }: DayIndex): void {
    for (const id of ids) this.dayOfId.set(id, day);
    for (const item of items) addDayOfItem(this.daysOfItem, item, day);
  }

  /** Adds one more month to the index of the whole journal. Returns false if there is none left. */
  indexNextMonth(): boolean {
    const month = this.unindexedMonths.pop();
    if (month === undefined) return false;
    for (const [day, index] of Object.entries(this.indexOfMonth(month))) this.addToIndex(day, index);
    return true;
  }

  private indexAllMonths(): void {
    while (this.indexNextMonth());
  }
}

const compare = (a: string, b: string): number => (a === b ? 0 : a < b ? -1 : 1);

function addDayOfItem(days: Map<string, Set<string>>, item: string, day: string): void {
  const known = days.get(item);
  if (known) known.add(day);
  else days.set(item, new Set([day]));
}

/** Returns what stays of a deleted plan's log, or undefined if nothing does. */
export type GetRemaining = (log: LogEntry) => LogEntry | undefined;

/** The changes of one transaction to the logs. */
export class LogChanges implements Logs {
  readonly changed = new Map<string, LogEntry[]>();
  /** Deleted plans, whose logs of past months `Journal` deletes later, and what stays of these logs. */
  readonly removedPlans = new Map<string, GetRemaining | undefined>();
  /** The new days of changed logs by log id, and null for deleted logs. */
  private readonly newDayOfId = new Map<number, string | null>();

  constructor(private readonly book: LogBook) {}

  /** Returns the days that have logs, newest first, with the changes of this transaction. */
  days(): readonly string[] {
    if (this.changed.size === 0) return this.book.days();
    const days = new Set(this.book.days());
    for (const [day, entries] of this.changed) {
      if (entries.length > 0) days.add(day);
      else days.delete(day);
    }
    return [...days].sort().reverse();
  }

  /**
   * Returns the logs of a day with the changes of this transaction, newest first. Throws if they aren't
   * loaded.
   */
  on(day: string): readonly LogEntry[] {
    this.requireLoaded(day);
    return this.changed.get(day) ?? this.book.entriesOn(day);
  }

  /**
   * Finds a log with the changes of this transaction. Throws if it may be in a month that isn't loaded
   * yet.
   */
  find(logId: number): LogEntry | undefined {
    const known = this.newDayOfId.get(logId);
    const day = known === undefined ? this.book.dayOf(logId) : known;
    // A log with an id of the service may be in a month that isn't loaded yet.
    if (day === undefined && !isLocalId(logId) && !this.book.hasAllDays) throw new LogsNotLoadedError();
    if (!day) return undefined;
    return this.on(day).find((entry) => entry.log_id === logId);
  }

  /** Throws if the day can't be changed yet, see `canChange`. */
  private requireLoaded(day: string): void {
    if (!this.book.canChange(day)) throw new LogsNotLoadedError();
  }

  /**
   * Saves a log. It replaces the log with the same id and, if its id has changed, `replaced`. Takes over
   * the fields that only this phone has (`isFromHere`, `answered`).
   */
  put(log: LogEntry, replaced?: LogEntry): void {
    const { isFromHere, answered } = this.find(log.log_id) ?? replaced ?? {};
    const entry = { ...(answered && { answered }), ...log, ...(isFromHere && { isFromHere }) };
    this.remove(entry.log_id);
    if (replaced) this.remove(replaced.log_id);
    const day = dayOf(entry.date_time);
    this.requireLoaded(day);
    this.changed.set(day, [...this.on(day), entry].sort(newestFirst));
    this.newDayOfId.set(entry.log_id, day);
  }

  /** Removes a log, if there is one with this id. */
  remove(logId: number): void {
    const entry = this.find(logId);
    if (!entry) return;
    const day = dayOf(entry.date_time);
    this.changed.set(
      day,
      this.on(day).filter((other) => other.log_id !== logId),
    );
    this.newDayOfId.set(logId, null);
  }

  /**
   * Removes a plan's logs of the newest months; `Journal` removes the older ones later. `getRemaining`
   * returns what stays of a log, in another plan. Without it, logs that this phone has moved out of the
   * plan go, too.
   */
  removePlan(planId: unknown, getRemaining?: GetRemaining): void {
    const months = new Set(this.days().map(monthOf));
    for (const month of [...months].slice(0, unpackedMonthCount))
      this.removePlanIn(month, planId, getRemaining);
    this.removedPlans.set(String(planId), getRemaining);
  }

  /** Removes a plan's logs of one month, as `removePlan` does. */
  removePlanIn(month: string, planId: unknown, getRemaining?: GetRemaining): void {
    const wasMovedOutOfPlan = ({ formerPlan }: LogEntry) => !getRemaining && sameId(formerPlan, planId);
    this.replaceIn(month, (log) => sameId(log.stack_id, planId) || wasMovedOutOfPlan(log), getRemaining);
  }

  /** Replaces logs of a month by the result of `next`, or removes them if that is undefined. */
  private replaceIn(
    month: string,
    shouldReplace: (log: LogEntry) => boolean,
    next: GetRemaining = () => undefined,
  ): void {
    for (const day of this.days()) {
      if (monthOf(day) !== month || !this.on(day).some(shouldReplace)) continue;
      const left = this.on(day).flatMap((log) => {
        const after = shouldReplace(log) ? next(log) : log;
        if (!after) this.newDayOfId.set(log.log_id, null);
        return after ?? [];
      });
      this.changed.set(day, left);
    }
  }

  removeAll(): void {
    for (const day of this.days()) {
      for (const { log_id } of this.on(day)) this.newDayOfId.set(log_id, null);
      this.changed.set(day, []);
    }
  }
}
