import type { LogEntry } from '../records/records';
import { dayIn, dayOf } from '../basics/dates';
import { takenAmount } from '../basics/doses';
import { normalizeName, sameId } from '../basics/same';
import { nameKey, recordedNames } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindNames, logKindOf } from '../logKinds';
import { findDaysWithItem, type IndexedLogs } from './logIndex';
import type { AnswerList } from '../logKinds/types';

export type LoggedRow = Record<string, any>;

/** A list in a log whose entries can answer reminders. */
interface LoggedList extends AnswerList {
  kind: TrackerKind;
  list: keyof LogEntry;
  /** Returns the entry's value as text. */
  value(item: LoggedRow): string;
}

export const loggedLists: readonly LoggedList[] = logKindNames.flatMap((kind) => {
  const { answerList, value } = logKindOf(kind);
  return answerList ? [{ kind: kind as TrackerKind, value, ...answerList }] : [];
});

/** Returns the day of the reminder that an entry answers. Defaults to the day of the entry. */
export const getAnsweredDay = ({ reminder_time, reminder_day }: LoggedRow, entryTime: string): string =>
  dayIn(reminder_time) ?? dayIn(reminder_day) ?? dayOf(entryTime);

/**
 * Returns keys for the reminders that a log answers: "answer to Tea 0 on 2024-05-20". Uses the index of the
 * reminder time, as its id may still change.
 */
export const getAnswerKeys = (log: LogEntry): string[] =>
  loggedLists.flatMap(({ list, name, reminder }) =>
    ((log[list] ?? []) as LoggedRow[]).flatMap((item) => {
      const time = item.reminder_id_index ?? item[reminder];
      return item[reminder]
        ? [`answer to ${item[name]} ${time} on ${getAnsweredDay(item, log.date_time)}`]
        : [];
    }),
  );

/**
 * Finds the newest entry of each name that was logged in a plan on these days. `days` must begin with
 * the newest.
 */
export function findNewestPerName(
  logs: IndexedLogs,
  kind: TrackerKind,
  planId: unknown,
  days: readonly string[],
): LoggedRow[] {
  const { list, name } = loggedLists.find((loggedList) => loggedList.kind === kind)!;
  const found = new Map<string, LoggedRow>();
  for (const log of days.flatMap((day) => logs.entriesOn(day))) {
    if (!sameId(log.stack_id, planId)) continue;
    for (const item of (log[list] ?? []) as LoggedRow[]) {
      const key = nameKey(item[name]);
      if (key && !found.has(key)) found.set(key, item);
    }
  }
  return [...found.values()];
}

export interface PastEntry {
  log_id: number;
  time: string;
  value: string;
}

const maxPastEntries = 5;

interface LoggedEntry {
  log: LogEntry;
  item: LoggedRow;
  time: string;
  row: LoggedList;
}

/**
 * Returns the log's entries of a kind, for lists of past values. Measurements include built-in ones, and
 * leave out those without a value.
 */
const getPastEntriesOfKind = (log: LogEntry, { kind, list }: LoggedList): LoggedRow[] =>
  logKindOf(kind).pastEntries?.(log) ?? ((log[list] ?? []) as LoggedRow[]);

/**
 * Iterates over the entries of an item in all of these logs, newest day first. The entries in the logs
 * of one day are sorted by their own times: a value of this morning may have been logged in the evening.
 */
function* iterateEntriesOfItem(logs: IndexedLogs, kind: TrackerKind, name: string): Generator<LoggedEntry> {
  const row = loggedLists.find((loggedList) => loggedList.kind === kind);
  if (!row) return;
  const names = recordedNames(name);
  // Returns the item's entries in a log, newest first: the log has the newest one last.
  const findEntriesOfItem = (log: LogEntry): LoggedEntry[] =>
    [...getPastEntriesOfKind(log, row)]
      .reverse()
      .filter((item) => names.includes(normalizeName(item[row.name])))
      .map((item) => ({ log, item, time: (item[row.time] as string) ?? log.date_time, row }));
  for (const day of findDaysWithItem(logs, kind, name)) {
    yield* logs
      .entriesOn(day)
      .flatMap(findEntriesOfItem)
      .sort((a, b) => Number(a.time < b.time) - Number(a.time > b.time));
  }
}

/** Finds the last five entries of an item in these logs, whichever plan they are in, newest first. */
export function findNewestEntries(logs: IndexedLogs, kind: TrackerKind, name: string): LoggedEntry[] {
  const found: LoggedEntry[] = [];
  for (const entry of iterateEntriesOfItem(logs, kind, name)) {
    found.push(entry);
    if (found.length === maxPastEntries) break;
  }
  return found;
}

/** Finds the last five times and values of an item for the watch, newest first. */
export const findPastEntries = (logs: IndexedLogs, kind: TrackerKind, name: string): PastEntry[] =>
  findNewestEntries(logs, kind, name).map(({ log, item, time, row }) => ({
    log_id: log.log_id,
    time,
    value: kind === 'medication' ? takenAmount(item) : row.value(item),
  }));

/** Limits the search for items that have been logged without a value for years. */
const maxEntriesChecked = 30;

/** Finds the newest entry of an item that fulfils a condition, among its last 30 entries. */
export function findLastEntry(
  logs: IndexedLogs,
  kind: TrackerKind,
  name: string,
  isWanted: (item: LoggedRow, log: LogEntry) => boolean = () => true,
): LoggedRow | undefined {
  let checkedEntries = 0;
  for (const { item, log } of iterateEntriesOfItem(logs, kind, name)) {
    if (isWanted(item, log)) return item;
    if (++checkedEntries === maxEntriesChecked) break;
  }
  return undefined;
}
