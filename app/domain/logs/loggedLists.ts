import type { LogEntry } from '../records/records';
import { dayIn, dayOf } from '../basics/dates';
import { plain, sameId } from '../basics/same';
import { nameKey, recordedNames } from '../catalogues/displayName';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindNames, logKindOf } from '../logKinds';
import { daysWithItem, type IndexedLogs } from './logIndex';
import type { ReminderList } from '../logKinds/types';

export type LoggedRow = Record<string, any>;

/** A list of a log whose items may each answer a reminder. */
interface LoggedList extends ReminderList {
  kind: TrackerKind;
  list: keyof LogEntry;
  /** What was logged, to read. */
  value(item: LoggedRow): string;
}

export const loggedLists: readonly LoggedList[] = logKindNames.flatMap((kind) => {
  const { listed, value } = logKindOf(kind);
  return listed ? [{ kind: kind as TrackerKind, value, ...listed }] : [];
});

/** The day of the reminder that an entry answers: that of its time, unless it names another one. */
export const answeredDay = ({ reminder_time, reminder_day }: LoggedRow, time: string): string =>
  dayIn(reminder_time) ?? dayIn(reminder_day) ?? dayOf(time);

/**
 * The reminders that a log answers, as "answer to Tea 0 on 2024-05-20": by the place of the time, as its number may still
 * change.
 */
export const answersIn = (log: LogEntry): string[] =>
  loggedLists.flatMap(({ list, name, reminder }) =>
    ((log[list] ?? []) as LoggedRow[]).flatMap((item) => {
      const time = item.reminder_id_index ?? item[reminder];
      return item[reminder] ? [`answer to ${item[name]} ${time} on ${answeredDay(item, log.date_time)}`] : [];
    }),
  );

/** What was logged of a kind in a plan on one of these days, the newest first. Each name once. */
export function loggedNames(
  logs: IndexedLogs,
  kind: TrackerKind,
  planId: unknown,
  days: readonly string[],
): LoggedRow[] {
  const { list, name } = loggedLists.find((one) => one.kind === kind)!;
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

const mostPastEntries = 5;

interface LoggedEntry {
  log: LogEntry;
  item: LoggedRow;
  time: string;
  row: LoggedList;
}

const itemsOf = (log: LogEntry, { kind, list }: LoggedList): LoggedRow[] =>
  logKindOf(kind).pastIn?.(log) ?? ((log[list] ?? []) as LoggedRow[]);

/** What was logged of an item, the newest first: a value of this morning may be typed in the evening. */
function* loggedOf(logs: IndexedLogs, kind: TrackerKind, name: string): Generator<LoggedEntry> {
  const row = loggedLists.find((one) => one.kind === kind);
  if (!row) return;
  const names = recordedNames(name);
  // What came again stands behind the first time.
  const entriesIn = (log: LogEntry): LoggedEntry[] =>
    [...itemsOf(log, row)]
      .reverse()
      .filter((item) => names.includes(plain(item[row.name])))
      .map((item) => ({ log, item, time: (item[row.time] as string) ?? log.date_time, row }));
  for (const day of daysWithItem(logs, kind, name)) {
    yield* logs
      .entriesOn(day)
      .flatMap(entriesIn)
      .sort((one, other) => Number(one.time < other.time) - Number(one.time > other.time));
  }
}

/** The newest entries of an item, as the logs hold them. */
export function newestEntries(logs: IndexedLogs, kind: TrackerKind, name: string): LoggedEntry[] {
  const found: LoggedEntry[] = [];
  for (const entry of loggedOf(logs, kind, name)) {
    found.push(entry);
    if (found.length === mostPastEntries) break;
  }
  return found;
}

/** When an item was last logged, and with which value; newest first. */
export const pastEntries = (logs: IndexedLogs, kind: TrackerKind, name: string): PastEntry[] =>
  newestEntries(logs, kind, name).map(({ log, item, time, row }) => ({
    log_id: log.log_id,
    time,
    value: row.value(item),
  }));

/** An item that was logged without a value for years must not cost a walk through all of them. */
const mostLookedAt = 30;

/** The newest entry of an item that says what is wanted. */
export function lastEntry(
  logs: IndexedLogs,
  kind: TrackerKind,
  name: string,
  isWanted: (item: LoggedRow) => boolean = () => true,
): LoggedRow | undefined {
  let looked = 0;
  for (const { item } of loggedOf(logs, kind, name)) {
    if (isWanted(item)) return item;
    if (++looked === mostLookedAt) break;
  }
  return undefined;
}
