import type { LogEntry } from '../records/records';
import { recordedNames } from '../catalogues/displayName';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { firstValidTime } from '../logKinds/descriptionParts';

/** What the index knows of a day, so that its logs needn't be read. */
export interface DayIndex {
  ids: number[];
  /** "kind|name" of all entries of the day. */
  items: string[];
}

/** The index of a month, by day. */
export type MonthIndex = Record<string, DayIndex>;

/** Logs that can be searched by item. */
export interface IndexedLogs {
  /** Days with the item, newest first. See `itemKey`. */
  daysWith(item: string): Iterable<string>;
  /** The logs of a day, newest first. */
  entriesOn(day: string): readonly LogEntry[];
}

export const monthOf = (day: string): string => day.slice(0, 7);

/** Returns the item's key in the index. Only some kinds are indexed by name. */
export function itemKey(kind: LogKindName, name?: string): string {
  const { indexedAs = kind, isNamed } = logKindOf(kind);
  // Old logs may hold a name that isn't a text. It must not break the journal.
  return `${indexedAs}|${isNamed ? String(name ?? '').toLowerCase() : ''}`;
}

/** Finds the days on which an item was logged under any of its names, newest first. */
export function findDaysWithItem(
  logs: Pick<IndexedLogs, 'daysWith'>,
  kind: LogKindName,
  name: string,
): Iterable<string> {
  const keys = [...new Set(recordedNames(name).map((recordedName) => itemKey(kind, recordedName)))];
  if (keys.length === 1) return logs.daysWith(keys[0]);
  return [...new Set(keys.flatMap((key) => [...logs.daysWith(key)]))].sort().reverse();
}

/** Returns the keys of all entries in a log. */
export const getItemKeys = (log: LogEntry): string[] =>
  logKindNames.flatMap((kind) => {
    const { entriesIn, name } = logKindOf(kind);
    return entriesIn(log).map((entry) => itemKey(kind, name(entry)));
  });

/**
 * Returns when the entries with these keys (`itemKey`) were taken, done or measured, which may differ
 * from the log's time.
 */
export const findTimesOfItems = (log: LogEntry, keys: readonly string[]): string[] =>
  logKindNames.flatMap((kind) => {
    const { entriesIn, name, time } = logKindOf(kind);
    return entriesIn(log)
      .filter((entry) => keys.includes(itemKey(kind, name(entry))))
      .map((entry) => firstValidTime(time(entry), log.date_time));
  });

/** True if nothing was logged, or all of it was deleted. A measurement of 0 counts as an entry. */
export const isEmptyLog = (log: LogEntry): boolean =>
  getItemKeys(log).length === 0 && log.custom_fields.length === 0;

/** True if the log has entries other than a predicted first day of a period. Imported readings count. */
export const hasActualEntries = (log: LogEntry): boolean =>
  !isEmptyLog(log) && !(log.cycle_data?.is_expected && getItemKeys(log).length === 1);

/** True if the day may have no entries other than a predicted first day. Only its logs can tell. */
export const mayLackActualEntries = ({ items }: DayIndex): boolean =>
  items.length === 0 || (items.length === 1 && items[0] === itemKey('cycle'));

/** Creates the index of a day from all of its logs. */
export function indexDay(logs: readonly LogEntry[]): DayIndex {
  return { ids: logs.map((entry) => entry.log_id), items: [...new Set(logs.flatMap(getItemKeys))] };
}
