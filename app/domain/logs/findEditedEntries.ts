// Finds what an edit of a log has changed, entry by entry. The service and the other phones merge it with
// their own changes (`logEdits`).
import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { stepAccessOf, stepKinds } from '../logKinds/stepAccess';
import { isLocalId } from '../records/localIds';
import type { EditedEntry, Id, LogEntry } from '../records/records';
import { logFromRequest, requestFromLog } from './logs';
import {
  referenceDay,
  findDifferences,
  getComparableContent,
  withDependentFields,
  type Row,
} from './mergeEntryLists';
import { moveEntryWithLog, moveLog, typedFields } from './moveLog';

export interface EntryInLog {
  kind: TrackerKind;
  /** The service's id of the entry, if it has one. */
  serviceId: Id | null;
  /** Identifies the entry if it has no id. */
  contentKey: string;
  words: string;
  entry: Row;
}

/** True if a log may hold several entries with the same name and time. */
const canRepeat = (kind: string): boolean => {
  const { isSingle, hasItemId } = logKindOf(kind as TrackerKind);
  return !isSingle && !hasItemId;
};

/** Returns all that the user has written in an entry: its notes, diary text and picture captions. */
export const getTypedText = (entry: Row): string =>
  typedFields
    .map((field) => String(entry[field] ?? '').trim())
    .join(' ')
    .trim();

/**
 * Returns what identifies an entry of its kind in a log if it has no id: its name, and for most kinds
 * its time of day. Empty for kinds with a single entry.
 */
export function getContentKey(kind: TrackerKind, entry: Row): string {
  const { isSingle, hasItemId, hasNoId, name, time } = logKindOf(kind);
  if (isSingle) return '';
  // Uses the time of day only, as the day may change with the log.
  return hasItemId || hasNoId ? name(entry) : `${name(entry)} ${String(time(entry) ?? '').slice(11)}`;
}

/** Returns the log's entries of a kind, with what identifies each of them. */
export function findEntriesOfKind(kind: TrackerKind, log: LogEntry): EntryInLog[] {
  const { isSingle, hasItemId, hasNoId } = logKindOf(kind);
  const isUnnumbered = isSingle || hasItemId || hasNoId;
  return stepAccessOf(kind)
    .read(log)
    .map((entry: Row) => ({
      kind,
      serviceId: isUnnumbered || !entry.id || isLocalId(entry.id) ? null : entry.id,
      contentKey: getContentKey(kind, entry),
      words: getTypedText(entry),
      entry,
    }));
}

export const findAllEntries = (log: LogEntry): EntryInLog[] =>
  stepKinds.flatMap((kind) => findEntriesOfKind(kind, log));

type EntryId = Pick<EditedEntry, 'kind' | 'id'>;

/** True if the entry has this `id`: the service's, or its content key. */
export const hasEntryId = (entry: EntryInLog, { kind, id }: EntryId): boolean =>
  entry.kind === kind &&
  (entry.contentKey === id || (entry.serviceId !== null && sameId(entry.serviceId, id)));

/**
 * Returns the ids of these entries, each once: the service's, or the content key if one of the entries with
 * that key has no other id. Not every screen keeps the ids of the entries that it changes.
 */
function listEntryIds(entries: readonly EntryInLog[]): EntryId[] {
  const ids = entries.map(({ kind, serviceId, contentKey }): EntryId => {
    const namesakes = entries.filter((entry) => hasEntryId(entry, { kind, id: contentKey }));
    const isNumbered = namesakes.every((entry) => entry.serviceId !== null);
    return { kind, id: isNumbered ? serviceId : contentKey };
  });
  return [...new Map(ids.map((entryId) => [`${entryId.kind} ${entryId.id}`, entryId])).values()];
}

/** Returns the log in the form that it has after it was sent, so that two logs can be compared. */
export const normalizeLog = (log: LogEntry): LogEntry => logFromRequest(requestFromLog(log));

/**
 * Returns the names of a new entry's fields that aren't empty, as another phone may have created the
 * same entry. Returns undefined for imported entries, which are always taken whole.
 */
function findFilledFields({ kind, entry }: EntryInLog, time: string): string[] | undefined {
  if (entry.logged_as !== undefined) return undefined;
  return findDifferences(logKindOf(kind).empty(time), entry);
}

/**
 * Returns the names of an entry's changed fields. Returns undefined if it was deleted, or if several entries
 * have its id: it is then taken whole.
 */
function findChangedFields(
  before: readonly EntryInLog[],
  after: readonly EntryInLog[],
  logTime: string,
): string[] | undefined {
  if (before.length > 1 || after.length !== 1) return undefined;
  return before.length === 0
    ? findFilledFields(after[0], logTime)
    : findDifferences(before[0].entry, after[0].entry);
}

/**
 * Describes what an edit has done to the entries with this id. Returns an empty list if they are unchanged,
 * else an edit for each entry from before, or a single one if there was none.
 */
function describeEdits(
  { kind, id }: EntryId,
  before: readonly EntryInLog[],
  after: readonly EntryInLog[],
  logTime: string,
): EditedEntry[] {
  const isUnchanged =
    before.length === after.length &&
    before.every(({ entry }, place) => findDifferences(entry, after[place].entry).length === 0);
  if (isUnchanged) return [];
  if (canRepeat(kind) && typeof id === 'string') {
    if (before.length === 0) return [{ kind, id, words: '', was: null }];
    return before.map(({ entry, words }) => ({ kind, id, words, was: getComparableContent(entry, logTime) }));
  }
  const said = findChangedFields(before, after, logTime);
  const changedFields = said && { said, fields: withDependentFields(kind as TrackerKind, said) };
  const seenWords = before.length === 0 ? [''] : before.map(({ words }) => words);
  return seenWords.map((words) => ({ kind, id, words, ...changedFields }));
}

/**
 * Returns the `contentKey` that an entry has after its log has moved to another hour. Returns undefined
 * without `was`, as for new entries.
 */
function getMovedContentKey(
  { kind, was }: EditedEntry,
  formerLogTime: string,
  newLogTime: string,
): string | undefined {
  if (!was) return undefined;
  const [from, to] = [formerLogTime, newLogTime].map((time) => referenceDay + time.slice(10));
  return getContentKey(kind as TrackerKind, moveEntryWithLog(kind as TrackerKind, was, from, to));
}

/**
 * Finds the entries that an edit has changed, added or removed. If only the log's day has changed, there
 * are none.
 */
export function findEditedEntries(before: LogEntry, after: LogEntry): EditedEntry[] {
  const [entriesBefore, entriesAfter] = [moveLog(before, after.date_time), after].map((log) =>
    findAllEntries(normalizeLog(log)),
  );
  const edited = listEntryIds([...entriesBefore, ...entriesAfter]).flatMap((entryId) => {
    const [former, current] = [entriesBefore, entriesAfter].map((entries) =>
      entries.filter((entry) => hasEntryId(entry, entryId)),
    );
    return describeEdits(entryId, former, current, after.date_time);
  });
  // An entry that moved with its log to another hour looks like one removed and one new entry. `now` links
  // the two.
  return edited.map((edit) => {
    const isGone = !entriesAfter.some((entry) => hasEntryId(entry, edit));
    const now = isGone && getMovedContentKey(edit, before.date_time, after.date_time);
    return now && edited.some(({ kind, id }) => kind === edit.kind && id === now) ? { ...edit, now } : edit;
  });
}
