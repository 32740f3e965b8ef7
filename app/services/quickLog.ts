import {
  addLog,
  answerReminder,
  updateLog,
  removeEntries,
  undoAnswer,
  type LogRef,
  type NewLog,
} from '@/domain/changes/logChanges';
import { removeHistoryItem } from '@/domain/changes/historyChanges';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { LogEntries, LogKindName } from '@/domain/logKinds';
import type { Id, LogEntry } from '@/domain/records/records';
import type { DayReminder } from '@/domain/records/dayReminders';
import { appHooks, journal } from './data';
import { offlineWrite } from './offlineWrite';

export { NotLogged } from '@/domain/logKinds/answerValues';

/** A new log of any kind, with the entry type of that kind. */
type AnyNewLog = { [Kind in LogKindName]: NewLog<Kind> }[LogKindName];

// Functions that log, change or delete entries outside the check-in. Screens show the change when the call
// returns. The promise resolves when it is stored, and rejects with `NotLogged` if there is nothing to log.

/** Logs one entry, and resolves with the id of its log. */
export async function quickLog<Kind extends LogKindName>(
  kind: Kind,
  entry: Partial<LogEntries[Kind]>,
  options: Omit<NewLog, 'kind' | 'entry'>,
): Promise<Id> {
  const [id] = await quickLogs([{ kind, entry, ...options } as AnyNewLog]);
  return id;
}

/**
 * Logs several entries in one transaction, each in a log of its own. Resolves with the ids of these
 * logs.
 */
export async function quickLogs(logs: readonly AnyNewLog[]): Promise<Id[]> {
  let ids: Id[] = [];
  const now = new Date();
  await offlineWrite({ patches: (tx) => (ids = logs.map((log) => addLog(tx, log, now))) });
  return ids;
}

/**
 * Replaces a log by what `change` returns for its current state. Rejects with `NotLogged` if the log was
 * deleted.
 */
export async function changeLog(log: LogRef, change: (log: LogEntry) => LogEntry): Promise<void> {
  await offlineWrite({ patches: (tx) => updateLog(tx, log, change) });
}

/**
 * Removes the entries of one kind for which `isMatch` is true. `place` is the entry's index among those
 * of its kind.
 */
export async function removeFromLog<Kind extends LogKindName>(
  log: LogRef,
  kind: Kind,
  isMatch: (entry: LogEntries[Kind], place: number) => boolean,
): Promise<void> {
  await offlineWrite({ patches: (tx) => removeEntries(tx, log, kind, isMatch) });
}

/** Deletes an entry of the log history, which reopens the reminder that it answered. */
export async function deleteHistoryItem(item: HistoryItem): Promise<void> {
  await offlineWrite({ patches: (tx) => removeHistoryItem(tx, item, journal.logs, new Date()) });
}

/**
 * Logs what answers a reminder. Medications, foods, drinks, activities, therapies, factors and whole plans
 * need no value; measurements and symptoms take a number ({top, bottom} for the blood pressure), the other
 * trackers an entry. `isLate` says that a dose of an earlier day is taken only now. Resolves with the logs
 * that were made.
 */
export async function takeReminder(
  reminder: DayReminder,
  value?: unknown,
  { now = new Date(), isLate = false } = {},
): Promise<LogRef[]> {
  const options = { weightUnit: appHooks.units().weight, isLate };
  let logs: LogRef[] = [];
  await offlineWrite({
    patches: (tx) => (logs = answerReminder(tx, reminder, value, now, options)),
  });
  return logs;
}

/**
 * Logs a reminder that was marked on its notification. A dose of last evening that is marked in the morning
 * is taken now.
 */
export const takeFromNotification = (reminder: DayReminder, value?: unknown): Promise<LogRef[]> =>
  takeReminder(reminder, value, { isLate: true });

/**
 * Takes back the answer to a reminder; the rest of its log stays. If `onlyIn` is given, takes back only
 * the dose in these logs.
 */
export async function untakeReminder(reminder: DayReminder, onlyIn?: readonly LogRef[]): Promise<void> {
  await offlineWrite({ patches: (tx) => undoAnswer(tx, reminder, onlyIn) });
}
