import { dateText } from '@/i18n/dates';
import { commaText } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import type { CachedRecords } from '../records/cachedRecords';
import { readsAs } from '../catalogues/displayName';
import { dayIn } from '../basics/dates';
import type { IndexedLogs } from '../logs/logIndex';
import { removeRecord } from './recordChanges';
import { forgetFirstDay } from './cycleChanges';
import { findLog, takeOutOf } from './logChanges';
import { NotLogged } from '../logKinds/answering';
import type { Tap } from './tap';
import type { LogEntry } from '../records/records';
import { itemsIn } from '../logHistory/history';
import {
  historyKinds,
  isLogged,
  loggedKinds,
  type LoggedKindRow,
  type StepPlace,
} from '../logHistory/historyKinds';
import { recordKinds } from '../logHistory/recordKinds';
import type { HistoryItem, HistoryKind } from '../logHistory/types';

/** Records of their own stand in no log. */
function loggedRow(kind: HistoryKind): LoggedKindRow {
  if (!isLogged(kind)) throw new NotLogged('log');
  return loggedKinds[kind];
}

/** What two drawings of one entry have in common. */
const mark = ({ name, time, value, numbers }: HistoryItem): string =>
  JSON.stringify([name, time, numbers ?? value]);

/**
 * Where the entry is now. Others may have gone since it was drawn, on this phone or another: a place alone would name
 * the one behind it.
 */
function placeIn(log: LogEntry, item: HistoryItem): number {
  const same = itemsIn(log, item.kind, item.units).filter((other) => mark(other) === mark(item));
  const found = same.find(({ place }) => place === item.place) ?? same[0];
  if (!found) throw new NotLogged('log');
  return found.place;
}

/** The log without the entry. All else in it stays as it is. */
const withoutItem = (log: LogEntry, item: HistoryItem): LogEntry =>
  loggedRow(item.kind).takeOut(log, placeIn(log, item));

/** Deletes the entry that was pressed, and nothing else. */
export function deleteItem(tap: Tap, item: HistoryItem, logs: IndexedLogs, now: Date): void {
  const { kind, logId, logDate } = item;
  if (!isLogged(kind)) return removeRecord(tap, recordKinds[kind].record, logId);
  const ref = { log_id: logId, log_date: logDate };
  const firstDay = kind === 'cycleTracker' && dayIn(findLog(tap, ref)?.cycle_data?.start_date);
  takeOutOf(tap, ref, (log) => withoutItem(log, item));
  if (firstDay) forgetFirstDay(tap, item.planId, firstDay, logs, now);
}

/** The step of the check-in that shows the entry, and its place there. */
export function stepOfItem(log: LogEntry, item: HistoryItem): StepPlace {
  const { tracker, stepOf } = loggedRow(item.kind);
  const place = placeIn(log, item);
  return stepOf?.(log, place) ?? { tracker, place };
}

/** Whether the check-in still offers what was logged. */
export function isChangeable(
  records: Pick<CachedRecords, 'get'>,
  { kind, planId, ...item }: HistoryItem,
): boolean {
  const { offered } = historyKinds[kind];
  if (item.isFixed) return false;
  return !offered || offered(records, planId).some((name) => readsAs(name, item.name));
}

/** What the entry is called when it is to be deleted. */
function labelOf({ kind, name, isPart, isFixed }: HistoryItem): string {
  const { label, title } = historyKinds[kind];
  return label && !isPart && !isFixed ? translations[label] : name || translations[title];
}

/** "Delete “Blood Glucose 95 mg/dL”?": there may be several on a day. Of a vaccine, several days have a dose. */
export function deleteQuestion(item: HistoryItem): string {
  const said = [labelOf(item), item.value].filter(Boolean).join(' ');
  const name = isLogged(item.kind) ? said : commaText([said, dateText(item.time)]);
  return fill(translations.deletemsg, { name });
}

/** "Ramipril deleted" */
export const deletedText = (item: HistoryItem): string =>
  fill(translations.delete_1, { name: labelOf(item) });
