import type { LogEntry } from '../records/records';
import { recordedNames } from '../catalogues/displayName';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { firstTime } from '../logKinds/wording';

/** What can be asked of a day without reading its logs. */
export interface DayIndex {
  ids: number[];
  /** "kind|name" of everything logged that day. */
  items: string[];
}

/** The index of a month, by day. */
export type MonthIndex = Record<string, DayIndex>;

/** The logs as they are looked up. */
export interface IndexedLogs {
  /** Days that have the item, as `itemKey` writes it, newest first. */
  daysWith(item: string): Iterable<string>;
  /** The day's logs, newest first. */
  entriesOn(day: string): readonly LogEntry[];
}

export const monthOf = (day: string): string => day.slice(0, 7);

/** Only some kinds have names to look for. */
export function itemKey(kind: LogKindName, name?: string): string {
  const { foundAs = kind, isNamed } = logKindOf(kind);
  // Whatever was kept once is read: one log must not shut the journal.
  return `${foundAs}|${isNamed ? String(name ?? '').toLowerCase() : ''}`;
}

/** The days on which an item was logged, under any of its names, newest first. */
export function daysWithItem(
  logs: Pick<IndexedLogs, 'daysWith'>,
  kind: LogKindName,
  name: string,
): Iterable<string> {
  const keys = [...new Set(recordedNames(name).map((one) => itemKey(kind, one)))];
  if (keys.length === 1) return logs.daysWith(keys[0]);
  return [...new Set(keys.flatMap((key) => [...logs.daysWith(key)]))].sort().reverse();
}

/** Everything a log holds, as "kind|name". */
export const itemsIn = (log: LogEntry): string[] =>
  logKindNames.flatMap((kind) => {
    const { entriesIn, name } = logKindOf(kind);
    return entriesIn(log).map((entry) => itemKey(kind, name(entry)));
  });

/** When the items of these keys were taken, done or measured: not always when they were logged. */
export const timesIn = (log: LogEntry, keys: readonly string[]): string[] =>
  logKindNames.flatMap((kind) => {
    const { entriesIn, name, time } = logKindOf(kind);
    return entriesIn(log)
      .filter((entry) => keys.includes(itemKey(kind, name(entry))))
      .map((entry) => firstTime(time(entry), log.date_time));
  });

/** Nothing was logged, or all of it was deleted. A 0 that was meant stands among the measurements only. */
export const holdsNothing = (log: LogEntry): boolean =>
  itemsIn(log).length === 0 && log.custom_fields.length === 0;

/** Whether somebody has logged something that is left. A first day that was only expected was written by the app. */
export const isFilled = (log: LogEntry): boolean =>
  !holdsNothing(log) && !(log.cycle_data?.is_expected && itemsIn(log).length === 1);

/** Whether its logs may hold nothing that the person wrote. Only they can tell. */
export const isInDoubt = ({ items }: DayIndex): boolean =>
  items.length === 0 || (items.length === 1 && items[0] === itemKey('cycle'));

export function indexDay(entries: readonly LogEntry[]): DayIndex {
  return { ids: entries.map((entry) => entry.log_id), items: [...new Set(entries.flatMap(itemsIn))] };
}
