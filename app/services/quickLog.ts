import {
  addLog,
  answerReminder,
  updateLog,
  removeEntries,
  undoAnswer,
  type LogRef,
  type NewLog,
} from '@/domain/changes/logChanges';
import { deleteItem } from '@/domain/changes/historyChanges';
import type { HistoryItem } from '@/domain/logHistory/types';
import type { LogEntries, LogKindName } from '@/domain/logKinds';
import type { Id, LogEntry } from '@/domain/records/records';
import type { DayReminder } from '@/domain/records/dayReminders';
import { above, journal } from './data';
import { offlineWrite } from './offlineWrite';

export { NotLogged } from '@/domain/logKinds/answering';

/** Logs of whatever kinds, each with its own type of entry. */
type AnyNewLog = { [Kind in LogKindName]: NewLog<Kind> }[LogKindName];

/*
 * Every entry made, changed or taken back outside the check-in. It shows when the call returns; the promise resolves
 * when it is stored, and fails with `NotLogged` when there is nothing that could be logged.
 */

/** Logs one entry and resolves with its log's number. */
export async function quickLog<Kind extends LogKindName>(
  kind: Kind,
  entry: Partial<LogEntries[Kind]>,
  options: Omit<NewLog, 'kind' | 'entry'>,
): Promise<Id> {
  const [id] = await quickLogs([{ kind, entry, ...options } as AnyNewLog]);
  return id;
}

/** Logs several entries at once, each in a log of its own. */
export async function quickLogs(logs: readonly AnyNewLog[]): Promise<Id[]> {
  let ids: Id[] = [];
  const now = new Date();
  await offlineWrite({ patches: (changes) => (ids = logs.map((log) => addLog(changes, log, now))) });
  return ids;
}

/** Changes a log: `change` gets it as it stands now and hands back the new one, whole. */
export async function changeLog(log: LogRef, change: (log: LogEntry) => LogEntry): Promise<void> {
  await offlineWrite({ patches: (changes) => updateLog(changes, log, change) });
}

/** Takes entries of one kind out of a log; all else in it stays. `place` is the entry's among those of its kind. */
export async function removeFromLog<Kind extends LogKindName>(
  log: LogRef,
  kind: Kind,
  isIt: (entry: LogEntries[Kind], place: number) => boolean,
): Promise<void> {
  await offlineWrite({ patches: (changes) => removeEntries(changes, log, kind, isIt) });
}

/** Deletes an entry of the log history. A reminder that it answered is open again. */
export async function deleteHistoryItem(item: HistoryItem): Promise<void> {
  await offlineWrite({ patches: (changes) => deleteItem(changes, item, journal.logs, new Date()) });
}

/**
 * Logs what answers a reminder. Medications, foods, drinks, activities, therapies, factors and whole plans need no
 * value; measurements and symptoms take a number ({top, bottom} for the blood pressure), the other trackers an entry.
 * `isLate` says that a dose of an earlier day is taken only now. Resolves with the logs that were made.
 */
export async function takeReminder(
  reminder: DayReminder,
  value?: unknown,
  { now = new Date(), isLate = false } = {},
): Promise<LogRef[]> {
  const how = { weightUnit: above.units().weight, isLate };
  let made: LogRef[] = [];
  await offlineWrite({
    patches: (changes) => (made = answerReminder(changes, reminder, value, now, how)),
  });
  return made;
}

/** The same for what a notification has announced: last evening's pill that is marked in the morning is taken only now. */
export const takeAnnounced = (reminder: DayReminder, value?: unknown): Promise<LogRef[]> =>
  takeReminder(reminder, value, { isLate: true });

/** Takes the answer to a reminder back; with `own`, the dose that stands in these logs. */
export async function untakeReminder(reminder: DayReminder, own?: readonly LogRef[]): Promise<void> {
  await offlineWrite({ patches: (changes) => undoAnswer(changes, reminder, own) });
}
