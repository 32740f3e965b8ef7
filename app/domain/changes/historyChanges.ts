import { dateText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import type { CachedRecords } from '../records/cachedRecords';
import { hasSameMeaning } from '../catalogues/displayName';
import { dayIn } from '../basics/dates';
import type { IndexedLogs } from '../logs/logIndex';
import { removeRecord } from './recordChanges';
import { fallBackToPreviousPeriod } from './cycleChanges';
import { findLog, removeFromLog } from './logChanges';
import { NotLogged } from '../logKinds/answerValues';
import type { Transaction } from './transaction';
import type { LogEntry } from '../records/records';
import { findItems } from '../logHistory/history';
import {
  historyKinds,
  isLoggedKind,
  loggedKinds,
  type LoggedKind,
  type StepPlace,
} from '../logHistory/historyKinds';
import { recordKinds } from '../logHistory/recordKinds';
import type { HistoryItem, HistoryKind } from '../logHistory/types';

/** Returns the rules of a kind of log entry. Throws for health records, which aren't part of a log. */
function getLoggedKind(kind: HistoryKind): LoggedKind {
  if (!isLoggedKind(kind)) throw new NotLogged('log');
  return loggedKinds[kind];
}

/** Identifies an entry by its content. */
const contentKeyOf = ({ name, time, value, numbers }: HistoryItem): string =>
  JSON.stringify([name, time, numbers ?? value]);

/**
 * Finds the entry's current index in its log. The index on the screen may be outdated if other entries
 * were deleted since. Throws if the entry itself is gone.
 */
function findPlaceInLog(log: LogEntry, item: HistoryItem): number {
  const same = findItems(log, item.kind, item.units).filter(
    (other) => contentKeyOf(other) === contentKeyOf(item),
  );
  const found = same.find(({ place }) => place === item.place) ?? same[0];
  if (!found) throw new NotLogged('log');
  return found.place;
}

/** Returns the log without this entry. Throws if the entry is gone, or if it is a health record. */
const withoutItem = (log: LogEntry, item: HistoryItem): LogEntry =>
  getLoggedKind(item.kind).remove(log, findPlaceInLog(log, item));

/**
 * Deletes an entry that the log history shows, or the health record that it stands for. Deleting the first
 * day of a period also updates the cycle settings; for that, `logs` must be those of the whole journal.
 * Throws if the entry is gone.
 */
export function removeHistoryItem(tx: Transaction, item: HistoryItem, logs: IndexedLogs, now: Date): void {
  const { kind, logId, logDate } = item;
  if (!isLoggedKind(kind)) return removeRecord(tx, recordKinds[kind].record, logId);
  const ref = { log_id: logId, log_date: logDate };
  const firstDay = kind === 'cycleTracker' && dayIn(findLog(tx, ref)?.cycle_data?.start_date);
  removeFromLog(tx, ref, (log) => withoutItem(log, item));
  if (firstDay) fallBackToPreviousPeriod(tx, item.planId, firstDay, logs, now);
}

/**
 * Returns the check-in step that shows the entry, and the entry's index in it. Throws if the entry is
 * gone.
 */
export function findStepOfItem(log: LogEntry, item: HistoryItem): StepPlace {
  const { tracker, findStep } = getLoggedKind(item.kind);
  const place = findPlaceInLog(log, item);
  return findStep?.(log, place) ?? { tracker, place };
}

/**
 * False for what the user can delete, but not edit: the first day of a period (`isFixed`), and values of a
 * measurement that the plan no longer has.
 */
export function canEditHistoryItem(
  records: Pick<CachedRecords, 'get'>,
  { kind, planId, ...item }: HistoryItem,
): boolean {
  const { offeredNames } = historyKinds[kind];
  if (item.isFixed) return false;
  return !offeredNames || offeredNames(records, planId).some((name) => hasSameMeaning(name, item.name));
}

/**
 * Returns what the deletion dialog and its toast call the entry. Entries without names of their own, such as
 * a mood, get the name of their kind.
 */
function labelOf({ kind, name, isPart, isFixed }: HistoryItem): string {
  const { label, title } = historyKinds[kind];
  return label && !isPart && !isFixed ? translations[label] : name || translations[title];
}

/**
 * "Delete “Blood Glucose 95 mg/dL”?". Includes the value, as a day may have several entries of a name, and
 * for a vaccine the date.
 */
export function deleteQuestion(item: HistoryItem): string {
  const label = [labelOf(item), item.value].filter(Boolean).join(' ');
  const name = isLoggedKind(item.kind) ? label : joinWithCommas([label, dateText(item.time)]);
  return fill(translations.deletemsg, { name });
}

/** "Ramipril deleted" */
export const deletedText = (item: HistoryItem): string =>
  fill(translations.delete_1, { name: labelOf(item) });
