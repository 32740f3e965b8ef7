import type { Logs } from '@/domain/records/cachedRecords';
import { dayOf } from '@/domain/basics/dates';
import { isLocalId } from '@/domain/records/localIds';
import type { LogKindName } from '@/domain/logKinds';
import {
  mayLackUserEntries,
  hasUserEntries,
  indexDay,
  itemKey,
  monthOf,
  type DayIndex,
  type MonthIndex,
} from '@/domain/logs/logIndex';
import type { LogDay, LogEntry } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { dayKey, pastKey } from './rowKeys';
import type { Read, RowChanges } from './StoredRows';

const indexKey = 'journal/logIndex/';
/** The newest months are written day by day. */
const looseMonths = 2;

/** Newest first. Logs of one minute are told apart by their own dates; the one just made on this phone comes first. */
export function newestFirst(a: LogEntry, b: LogEntry): number {
  if (a.date_time !== b.date_time) return a.date_time < b.date_time ? 1 : -1;
  if (a.log_date !== b.log_date) return a.log_date < b.log_date ? 1 : -1;
  const [localA, localB] = [isLocalId(a.log_id), isLocalId(b.log_id)];
  return localA === localB ? b.log_id - a.log_id : localA ? -1 : 1;
}

/** A change needs logs that were not read yet: what is not here must not pass for empty. */
export class NotRead extends Error {}

/** Text as stored, or what was read from it. */
type Page<T> = { text: string } | { value: T };

const isIndex = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

interface KnownNames {
  version: number;
  /** Read from all days that were here, not only the newest. */
  isWhole: boolean;
  names: readonly string[];
}

/**
 * The logs of the journal: a stored row for each day and an index row for each month or, once the month is past, one
 * row for it all. Years of logs stay text until someone asks for their day.
 */
export class LogBook {
  /** Grows with every change: what was computed from an older version is out of date. */
  version = 0;
  private pages = new Map<string, Page<LogEntry[]>>();
  private months = new Map<string, Page<MonthIndex>>();
  private boundMonths = new Set<string>();
  /** All days are here, not only those from `firstDay` on. */
  isWhole = false;
  firstDay = '';
  private newestDays: string[] | null = null;
  private readonly dayOfId = new Map<number, string>();
  private readonly daysOfItem = new Map<string, Set<string>>();
  /** Months of which the two above don't know yet. */
  private unreadMonths: string[] = [];
  /** Months of which only the newest days are in the index. */
  private readonly partIndexes = new Set<string>();
  private readonly names = new Map<LogKindName, KnownNames>();
  private groups: { version: number; days: LogDay[] } | null = null;

  constructor(private readonly read: Read) {}

  /** The days from the first one on, and the indexes of the newest months. */
  load(firstDay: string, rows: Record<string, string>): void {
    this.clear();
    this.firstDay = firstDay;
    for (const [key, text] of Object.entries(rows)) {
      if (key.startsWith(dayKey)) this.pages.set(key.slice(dayKey.length), { text });
      else if (key.startsWith(indexKey)) this.months.set(key.slice(indexKey.length), { text });
    }
    this.unreadMonths = [...this.months.keys()];
  }

  /** The days before `firstDay`, and past months as they are bound. */
  loadPast(days: Record<string, string>, months: Record<string, string>): void {
    for (const [key, text] of Object.entries(days)) this.pages.set(key.slice(dayKey.length), { text });
    for (const [key, text] of Object.entries(months)) {
      const month = key.slice(pastKey.length);
      const [index, ...lines] = text.split('\n');
      this.boundMonths.add(month);
      this.months.set(month, { text: index });
      this.unreadMonths.push(month);
      for (const line of lines) this.pages.set(line.slice(0, 10), { text: line.slice(10) });
    }
    this.isWhole = true;
    this.newestDays = null;
    this.mendIndexes();
    this.version++;
  }

  /** A damaged index was set aside, or made anew from the newest days alone. */
  private mendIndexes(): void {
    for (const month of new Set([...this.pages.keys()].map(monthOf))) {
      if (this.months.has(month) && !this.partIndexes.has(month)) continue;
      this.months.set(month, { value: this.indexFromPages(month) });
      this.unreadMonths.push(month);
    }
    this.partIndexes.clear();
  }

  /** Whether the day's logs are here, if it has any. */
  knows(day: string): boolean {
    return this.isWhole || day >= this.firstDay;
  }

  /** A day of a bound month is changed with the whole month, which a start reads later. */
  canChange(day: string): boolean {
    if (this.isWhole) return true;
    // A month before those that are here may be bound; and when none is here, any may be.
    const [firstMonth] = [...this.months.keys()].sort();
    return this.knows(day) && firstMonth !== undefined && monthOf(day) >= firstMonth;
  }

  /** Days that have logs, newest first. */
  days(): readonly string[] {
    this.newestDays ??= [...this.pages.keys()].sort().reverse();
    return this.newestDays;
  }

  /**
   * The same without those on which the person wrote nothing that is left: the service keeps a log when its last entry is
   * deleted.
   */
  filledDays(): readonly string[] {
    const unfilled = new Set([...this.months.keys()].flatMap((month) => this.unfilledIn(month)));
    return unfilled.size > 0 ? this.days().filter((day) => !unfilled.has(day)) : this.days();
  }

  private unfilledIn(month: string): string[] {
    const page = this.months.get(month)!;
    // Most months have none, and are not read for that.
    if ('text' in page && !/"items":\[("cycle\|")?\]/.test(page.text)) return [];
    return Object.entries(this.indexOf(month))
      .filter(([day, index]) => mayLackUserEntries(index) && !this.entriesOn(day).some(hasUserEntries))
      .map(([day]) => day);
  }

  /** The day's logs, newest first. */
  entriesOn(day: string): readonly LogEntry[] {
    const page = this.pages.get(day);
    if (!page) return [];
    if ('value' in page) return page.value;
    const entries = this.read<LogEntry[]>(dayKey + day, page.text, Array.isArray) ?? [];
    this.pages.set(day, { value: entries });
    return entries;
  }

  dayOf(logId: number): string | undefined {
    this.readIndex();
    return this.dayOfId.get(logId);
  }

  find(logId: number): LogEntry | undefined {
    const day = this.dayOf(logId);
    return day === undefined ? undefined : this.entriesOn(day).find((entry) => entry.log_id === logId);
  }

  /** The days on which the item ("kind|name", see `itemKey`) was logged, newest first, as far as they are asked for. */
  *daysWith(item: string): Iterable<string> {
    this.readIndex();
    const days = this.daysOfItem.get(item);
    if (days) for (const day of this.days()) if (days.has(day)) yield day;
  }

  /**
   * The names of a kind's items that were ever logged, in small letters, in the order of their first days. That one stays
   * when older days come later: what is told apart by it, such as colours, must not change while somebody looks back.
   */
  namesOf(kind: LogKindName): readonly string[] {
    const known = this.names.get(kind);
    if (known?.version === this.version) return known.names;
    const found = this.readNamesOf(kind);
    const kept = this.isWhole && known?.isWhole ? known.names.filter((name) => found.includes(name)) : [];
    const names = [...kept, ...found.filter((name) => !kept.includes(name))];
    this.names.set(kind, { version: this.version, isWhole: this.isWhole, names });
    return names;
  }

  private readNamesOf(kind: LogKindName): string[] {
    this.readIndex();
    const head = itemKey(kind);
    const firsts = [...this.daysOfItem].flatMap(([item, days]) =>
      item.startsWith(head) && days.size > 0
        ? [
            {
              name: item.slice(head.length),
              day: [...days].reduce((one, other) => (one < other ? one : other)),
            },
          ]
        : [],
    );
    return firsts.sort((a, b) => compare(a.day, b.day) || compare(a.name, b.name)).map(({ name }) => name);
  }

  /** The whole journal by days. Reads every year: ask for days or items where that will do. */
  allDays(): LogDay[] {
    if (this.groups?.version !== this.version) {
      const days = this.days().map((day) => ({ entries: [...this.entriesOn(day)] }));
      this.groups = { version: this.version, days };
    }
    return this.groups!.days;
  }

  /** Months that have logs, newest first. */
  monthsWithLogs(): string[] {
    return [...this.months.keys()].sort().reverse();
  }

  /** Takes the new pages of these days and tells which rows to store. */
  replace(changed: ReadonlyMap<string, LogEntry[]>): RowChanges {
    const rows: RowChanges = {};
    const months = new Map<string, MonthIndex>();
    for (const [day, entries] of changed) {
      const month = monthOf(day);
      const index = months.get(month) ?? { ...this.indexOf(month) };
      const next = entries.length > 0 ? indexDay(entries) : undefined;
      this.reindex(day, index[day], next);
      if (next) index[day] = next;
      else delete index[day];
      months.set(month, index);
      // Whoever counts days need not count them again at each log.
      if (this.pages.has(day) !== Boolean(next)) this.newestDays = null;
      if (next) this.pages.set(day, { value: entries });
      else this.pages.delete(day);
    }
    for (const [month, index] of months) {
      const isEmpty = Object.keys(index).length === 0;
      if (isEmpty) this.months.delete(month);
      else this.months.set(month, { value: index });
      // Without a stored index, the next start makes it of all days.
      rows[indexKey + month] = isEmpty || this.partIndexes.has(month) ? null : JSON.stringify(index);
    }
    if (changed.size > 0) {
      this.version++;
      Object.assign(rows, this.pageRows([...changed.keys()]));
    }
    return rows;
  }

  private pageRows(changedDays: readonly string[]): RowChanges {
    // A month that is not here whole must not be bound.
    const past = this.isWhole ? this.monthsWithLogs().slice(looseMonths) : [];
    const toBind = new Set([
      ...past.filter((month) => !this.boundMonths.has(month)),
      ...changedDays.map(monthOf).filter((month) => this.boundMonths.has(month)),
    ]);
    const rows: RowChanges = {};
    for (const day of changedDays) rows[dayKey + day] = toBind.has(monthOf(day)) ? null : this.textOn(day);
    for (const month of toBind) Object.assign(rows, this.bind(month));
    return rows;
  }

  private bind(month: string): RowChanges {
    const days = this.daysIn(month);
    const lines = days.map((day) => day + this.textOn(day));
    if (days.length > 0) this.boundMonths.add(month);
    else this.boundMonths.delete(month);
    return {
      ...Object.fromEntries(days.map((day) => [dayKey + day, null])),
      [indexKey + month]: null,
      [pastKey + month]: days.length > 0 ? [JSON.stringify(this.indexOf(month)), ...lines].join('\n') : null,
    };
  }

  /**
   * What couldn't be read was set aside by its key. In a past month it has no row of its own: the month is stored anew
   * without it, or every start would find it again.
   */
  boundAnew(key: string): RowChanges {
    const month = monthOf(key.replace(dayKey, '').replace(indexKey, ''));
    return this.boundMonths.has(month) ? this.bind(month) : {};
  }

  private textOn(day: string): string | null {
    const page = this.pages.get(day);
    if (!page) return null;
    return 'text' in page ? page.text : JSON.stringify(page.value);
  }

  clear(): RowChanges {
    const rows: RowChanges = {};
    for (const day of this.pages.keys()) rows[dayKey + day] = null;
    for (const month of this.months.keys()) rows[indexKey + month] = null;
    for (const month of this.boundMonths) rows[pastKey + month] = null;
    this.pages.clear();
    this.months.clear();
    this.boundMonths.clear();
    this.dayOfId.clear();
    this.daysOfItem.clear();
    this.names.clear();
    this.unreadMonths = [];
    this.newestDays = null;
    this.version++;
    return rows;
  }

  private indexOf(month: string): MonthIndex {
    const page = this.months.get(month);
    if (!page) return {};
    if ('value' in page) return page.value;
    let index = this.read<MonthIndex>(indexKey + month, page.text, isIndex);
    if (!index && !this.isWhole) this.partIndexes.add(month);
    index ??= this.indexFromPages(month);
    this.months.set(month, { value: index });
    return index;
  }

  private indexFromPages(month: string): MonthIndex {
    return Object.fromEntries(this.daysIn(month).map((day) => [day, indexDay(this.entriesOn(day))]));
  }

  private daysIn(month: string): string[] {
    return this.days().filter((day) => monthOf(day) === month);
  }

  private reindex(day: string, before: DayIndex | undefined, after: DayIndex | undefined): void {
    for (const id of before?.ids ?? []) if (this.dayOfId.get(id) === day) this.dayOfId.delete(id);
    for (const item of before?.items ?? []) this.daysOfItem.get(item)?.delete(day);
    if (after) this.addToIndex(day, after);
  }

  private addToIndex(day: string, { ids, items }: DayIndex): void {
    for (const id of ids) this.dayOfId.set(id, day);
    for (const item of items) addTo(this.daysOfItem, item, day);
  }

  /** Reads the index of one more month. False when all of it is read. */
  readNextMonth(): boolean {
    const month = this.unreadMonths.pop();
    if (month === undefined) return false;
    for (const [day, index] of Object.entries(this.indexOf(month))) this.addToIndex(day, index);
    return true;
  }

  private readIndex(): void {
    while (this.readNextMonth());
  }
}

const compare = (one: string, other: string): number => (one === other ? 0 : one < other ? -1 : 1);

function addTo(days: Map<string, Set<string>>, item: string, day: string): void {
  const known = days.get(item);
  if (known) known.add(day);
  else days.set(item, new Set([day]));
}

/** Changes to the log book that are not yet taken: all of them are, or none. */
export class LogChanges implements Logs {
  readonly changed = new Map<string, LogEntry[]>();
  /** Plans whose logs of past months are still to go. */
  readonly removedPlans: string[] = [];
  /** Where the logs of changed days are now; null for those that are gone. */
  private readonly places = new Map<number, string | null>();

  constructor(private readonly book: LogBook) {}

  days(): readonly string[] {
    if (this.changed.size === 0) return this.book.days();
    const days = new Set(this.book.days());
    for (const [day, entries] of this.changed) {
      if (entries.length > 0) days.add(day);
      else days.delete(day);
    }
    return [...days].sort().reverse();
  }

  on(day: string): readonly LogEntry[] {
    this.expect(day);
    return this.changed.get(day) ?? this.book.entriesOn(day);
  }

  find(logId: number): LogEntry | undefined {
    const known = this.places.get(logId);
    const day = known === undefined ? this.book.dayOf(logId) : known;
    // What the service has numbered may be of any year.
    if (day === undefined && !isLocalId(logId) && !this.book.isWhole) throw new NotRead();
    if (!day) return undefined;
    return this.on(day).find((entry) => entry.log_id === logId);
  }

  private expect(day: string): void {
    if (!this.book.canChange(day)) throw new NotRead();
  }

  put(log: LogEntry, replaced?: LogEntry): void {
    const { isFromHere, answered } = this.find(log.log_id) ?? replaced ?? {};
    const entry = { ...(answered && { answered }), ...log, ...(isFromHere && { isFromHere }) };
    this.remove(entry.log_id);
    if (replaced) this.remove(replaced.log_id);
    const day = dayOf(entry.date_time);
    this.expect(day);
    this.changed.set(day, [...this.on(day), entry].sort(newestFirst));
    this.places.set(entry.log_id, day);
  }

  remove(logId: number): void {
    const entry = this.find(logId);
    if (!entry) return;
    const day = dayOf(entry.date_time);
    this.changed.set(
      day,
      this.on(day).filter((other) => other.log_id !== logId),
    );
    this.places.set(logId, null);
  }

  removePlan(planId: unknown, staying?: (log: LogEntry) => LogEntry | undefined): void {
    const months = new Set(this.days().map(monthOf));
    const isLeft = ({ formerPlan }: LogEntry) => !staying && sameId(formerPlan, planId);
    for (const month of [...months].slice(0, looseMonths))
      this.replaceIn(month, (log) => sameId(log.stack_id, planId) || isLeft(log), staying);
    this.removedPlans.push(String(planId));
  }

  removePlanIn(month: string, planId: unknown): void {
    this.replaceIn(month, ({ stack_id }) => sameId(stack_id, planId));
  }

  private replaceIn(
    month: string,
    isMeant: (log: LogEntry) => boolean,
    next: (log: LogEntry) => LogEntry | undefined = () => undefined,
  ): void {
    for (const day of this.days()) {
      if (monthOf(day) !== month || !this.on(day).some(isMeant)) continue;
      const left = this.on(day).flatMap((log) => {
        const after = isMeant(log) ? next(log) : log;
        if (!after) this.places.set(log.log_id, null);
        return after ?? [];
      });
      this.changed.set(day, left);
    }
  }

  removeAll(): void {
    for (const day of this.days()) {
      for (const { log_id } of this.on(day)) this.places.set(log_id, null);
      this.changed.set(day, []);
    }
  }
}
