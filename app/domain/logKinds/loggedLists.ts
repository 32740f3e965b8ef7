import type { LogEntry } from '../records';
import { sameId, sameName } from '../same';
import type { TrackerKind } from '../trackers';
import { logKindNames, logKindOf } from './index';
import { itemKey, type IndexedLogs } from './logIndex';
import type { ReminderList } from './types';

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

export interface PastEntry {
  log_id: number;
  time: string;
  value: string;
}

const mostPastEntries = 5;

/** When an item of a plan was last logged, and with which value; newest first. */
export function pastEntries(
  logs: IndexedLogs,
  kind: TrackerKind,
  name: string,
  planId: unknown,
): PastEntry[] {
  const row = loggedLists.find((one) => one.kind === kind);
  if (!row) return [];
  const isIt = (item: LoggedRow) => sameName(item[row.name], name);
  const found: PastEntry[] = [];
  for (const day of logs.daysWith(itemKey(kind, name))) {
    for (const entry of logs.entriesOn(day)) {
      if (!sameId(entry.stack_id, planId)) continue;
      for (const item of ((entry[row.list] ?? []) as LoggedRow[]).filter(isIt)) {
        found.push({ log_id: entry.log_id, time: item[row.time], value: row.value(item) });
      }
    }
    if (found.length >= mostPastEntries) break;
  }
  return found.slice(0, mostPastEntries);
}
