import { dayOf } from '../basics/dates';
import type { TrackerKind } from '../catalogues/trackers';
import { formatReading } from '../logKinds/importedEntries';
import { stepAccessOf } from '../logKinds/stepAccess';
import { changedRequestFields } from '../records/changedFields';
import type {
  CreateLogRequest,
  EditedEntry,
  LogEntry,
  MeasurementValue,
  SentVitals,
  SleepRecord,
} from '../records/records';
import {
  findAllEntries,
  findEditedEntries,
  findEntriesOfKind,
  getContentKey,
  getTypedText,
  hasEntryId,
  normalizeLog,
  type EntryInLog,
} from './findEditedEntries';
import { mergeEntryLists, areOnlyTimes, type Row } from './mergeEntryLists';
import { logFromRequest, createEmptyVitals, requestFromLog } from './logs';
import { moveLog, moveEntryWithLog } from './moveLog';

/** Returns a request's mood, sleep and built-in measurements, with empty values for missing ones. */
const getVitalsOfRequest = ({ daily_vitals: sent }: Pick<CreateLogRequest, 'daily_vitals'>): SentVitals => ({
  ...createEmptyVitals(),
  ...(Array.isArray(sent) ? sent[0] : sent),
});

/**
 * Returns pairs of objects whose fields are compared to find what a request changes: the request and the
 * log, and the built-in measurements of both, so that each of these counts on its own.
 */
export function pairWithLog(
  request: CreateLogRequest,
  currentLog: LogEntry,
): [requested: object, before: object][] {
  const { daily_vitals, ...before } = requestFromLog(currentLog);
  return [
    [request, before],
    [getVitalsOfRequest(request), getVitalsOfRequest({ daily_vitals })],
  ];
}

/**
 * Returns the names of the changed fields. If sleep or a measurement is among them, adds those of sleep and of
 * all measurements: some of these are stored both in a field of their own and in a list.
 */
function withMeasurementFields(changed: readonly string[]): readonly string[] {
  const fields = Object.keys(createEmptyVitals()).filter((field) => field !== 'mood');
  const measured = [...fields, 'existing_custom_fields', 'new_custom_fields'];
  return changed.some((field) => measured.includes(field)) ? [...changed, ...measured] : changed;
}

/**
 * Returns the request with all unchanged fields taken from the current log. `changed` are the names of
 * the others.
 */
function fillUnchangedFields(
  currentLog: LogEntry,
  request: CreateLogRequest,
  changed: readonly string[],
): CreateLogRequest {
  const now = requestFromLog(currentLog);
  const changedFields = withMeasurementFields(changed);
  const daily_vitals = {
    ...getVitalsOfRequest(now),
    ...changedRequestFields(getVitalsOfRequest(request), [], changedFields),
  };
  return { ...now, ...changedRequestFields(request, 'log_id', changedFields), daily_vitals };
}

// ---------------------------------------------------------------- entry by entry

/** Groups the edits by the entry that they are about: by its key after the move (`now`) if its log has moved. */
function groupByEntry(edited: readonly EditedEntry[]): EditedEntry[][] {
  const entries = new Map<string, EditedEntry[]>();
  for (const edit of edited) {
    const name = `${edit.kind} ${edit.now ?? edit.id}`;
    entries.set(name, [...(entries.get(name) ?? []), edit]);
  }
  return [...entries.values()];
}

/**
 * Finds the group of edits that is about this entry. Ids take precedence: another entry may have the same name
 * and time.
 */
function findEditsOfEntry(
  entry: EntryInLog,
  groups: readonly EditedEntry[][],
): readonly EditedEntry[] | undefined {
  const isAboutEntry = (edits: readonly EditedEntry[]) => edits.some((edit) => hasEntryId(entry, edit));
  const groupsWithId = groups.filter(([{ id }]) => typeof id === 'number');
  return groupsWithId.find(isAboutEntry) ?? groups.find(isAboutEntry);
}

/** Returns the entry with the `contentKey` that it gets if its log is moved to another time. */
function withMovedContentKey(entryInLog: EntryInLog, formerLogTime: string, newLogTime: string): EntryInLog {
  const { kind, entry } = entryInLog;
  const moved = moveEntryWithLog(kind, entry, formerLogTime, newLogTime);
  return { ...entryInLog, contentKey: getContentKey(kind, moved) };
}

/** Returns all entries of a kind, with `merged` in the place of the first replaced one, or at the end. */
function replaceEntries(
  entries: readonly EntryInLog[],
  replaced: readonly EntryInLog[],
  merged: readonly Row[],
): Row[] {
  const others = entries.filter((entry) => !replaced.includes(entry)).map(({ entry }) => entry);
  const place = replaced.length > 0 ? entries.indexOf(replaced[0]) : others.length;
  return [...others.slice(0, place), ...merged, ...others.slice(place)];
}

/** The edits of one entry, or of several with the same name and time, and these entries after the edits. */
interface EntryChange {
  edits: readonly EditedEntry[];
  /** Empty if the edits have deleted the entry. */
  ownEntries: readonly EntryInLog[];
  /** The time of the edited log. */
  ownTime: string;
}

/** Applies the edits of one entry to the current log. `groups` are the edits of all entries. */
function applyEntryChange(
  log: LogEntry,
  { edits, ownEntries, ownTime }: EntryChange,
  groups: readonly EditedEntry[][],
): LogEntry {
  const kind = edits[0].kind as TrackerKind;
  const entries = findEntriesOfKind(kind, log);
  // Another phone may have moved the log since, so the entry may have another key there.
  const findEdits = (entry: EntryInLog) =>
    findEditsOfEntry(entry, groups) ??
    findEditsOfEntry(withMovedContentKey(entry, log.date_time, ownTime), groups);
  const theirEntries = entries.filter((entry) => findEdits(entry) === edits);
  const canRepeat = edits.some(({ was }) => was !== undefined);
  const merged = canRepeat
    ? mergeRepeatedEntries(
        kind,
        { theirs: theirEntries, logTime: log.date_time },
        { own: ownEntries, logTime: ownTime },
        edits,
      )
    : mergeSingleEntries(theirEntries, ownEntries, edits);
  return stepAccessOf(kind).write(log, replaceEntries(entries, theirEntries, merged));
}

/**
 * Applies an edit to the current log: edited entries are taken from `edit`, all others stay, whichever phone
 * has changed them.
 */
function applyEditedEntries(log: LogEntry, edit: LogEntry, edited: readonly EditedEntry[]): LogEntry {
  const groups = groupByEntry(edited);
  const entriesOfEdit = findAllEntries(edit);
  const changes = groups.map((edits): EntryChange => ({
    edits,
    ownEntries: entriesOfEdit.filter((entry) => findEditsOfEntry(entry, groups) === edits),
    ownTime: edit.date_time,
  }));
  // Removed entries are handled first: another entry may have got their name since.
  return changes
    .sort((a, b) => a.ownEntries.length - b.ownEntries.length)
    .reduce((currentLog, change) => applyEntryChange(currentLog, change, groups), log);
}

/** True for imported entries that the user hasn't changed. */
const isUntouchedReading = ({ kind, entry, words }: EntryInLog): boolean =>
  words === '' &&
  entry.logged_as !== undefined &&
  entry.logged_as === formatReading(getReadingValue(kind, entry));

/** Returns an imported entry in the form that `formatReading` expects. */
function getReadingValue(kind: TrackerKind, entry: Row): Parameters<typeof formatReading>[0] {
  if (kind === 'measurement') return { measured: entry as MeasurementValue };
  return kind === 'fluid' ? { quantity: entry.dose_quant } : (entry as SleepRecord);
}

/**
 * Merges entries with the same name and time: those in the current log (`theirs`), and those that the
 * edit has left (`own`). `edits` have the entries as they were before.
 */
function mergeRepeatedEntries(
  kind: TrackerKind,
  { theirs: theirEntries, logTime }: { theirs: readonly EntryInLog[]; logTime: string },
  { own: ownEntries, logTime: ownTime }: { own: readonly EntryInLog[]; logTime: string },
  edits: readonly EditedEntry[],
): Row[] {
  const before = edits.flatMap(({ was }): Row[] => (was ? [was] : []));
  const remaining =
    theirEntries.length === 0 && before.length > 0
      ? ownEntries.filter((entry) => !isUntouchedReading(entry))
      : ownEntries;
  const getRows = (list: readonly EntryInLog[]) => list.map(({ entry }) => entry);
  const hasNewTypedText = (entry: Row, before: Row) =>
    !['', getTypedText(before)].includes(getTypedText(entry));
  return mergeEntryLists(
    kind,
    before,
    { entries: getRows(theirEntries), logTime },
    { entries: getRows(remaining), logTime: ownTime },
    hasNewTypedText,
  );
}

/**
 * Merges an entry in the current log (`theirEntries`) with its edited version (`ownEntries`). If the edit has
 * deleted it, it only stays if another phone has added notes. If another phone has deleted it, it only comes
 * back if the edit has changed more than its times.
 */
function mergeSingleEntries(
  theirEntries: readonly EntryInLog[],
  ownEntries: readonly EntryInLog[],
  edits: readonly EditedEntry[],
): Row[] {
  if (ownEntries.length === 0) {
    // Keep entries that got notes on another phone: the user who deleted them hasn't seen these.
    const seen = edits.map(({ words }) => words);
    return theirEntries
      .filter(({ words }) => words !== '' && !seen.includes(words))
      .map(({ entry }) => entry);
  }
  // Neither another time nor a new import restores an entry that was deleted on another phone.
  const isImportedOrOnlyMoved = (entry: EntryInLog) =>
    isUntouchedReading(entry) || edits.every(({ fields, said = fields }) => areOnlyTimes(said!, entry.entry));
  if (
    theirEntries.length === 0 &&
    edits.every(({ fields }) => fields) &&
    ownEntries.every(isImportedOrOnlyMoved)
  )
    return [];
  if (theirEntries.length !== 1 || ownEntries.length !== 1) return ownEntries.map(({ entry }) => entry);
  const [[{ entry: known, serviceId }], [{ entry }]] = [theirEntries, ownEntries];
  if (edits.some(({ fields }) => !fields)) return [serviceId === null ? entry : { ...entry, id: serviceId }];
  const changes = edits.flatMap(({ fields }) => fields!).map((field) => [field, entry[field]]);
  return [{ ...known, ...Object.fromEntries(changes) }];
}

/** Applies the user's changes, from `openedLog` to `editedLog`, to the log as it is now. */
export const applyChanges = (currentLog: LogEntry, openedLog: LogEntry, editedLog: LogEntry): LogEntry =>
  applyEditedEntries(currentLog, normalizeLog(editedLog), findEditedEntries(openedLog, editedLog));

/** Fields of a request that belong to the log itself and not to its entries. */
const logFields = [
  'stack_id',
  'cache_log_id',
  'log_date',
  'date_time',
  'reminder_id',
  'reminder_id_index',
] as const;

/**
 * Merges an edit into a log that another phone may have changed meanwhile, so that both changes are
 * kept. Without `changed`, returns the request as it is.
 */
export function mergeEdit(
  currentLog: LogEntry,
  request: CreateLogRequest,
  changed: readonly string[] | undefined,
): CreateLogRequest {
  if (!changed) return request;
  const changedLogFields = logFields.filter((field) => changed.includes(field));
  const logFieldsOfEdit: Partial<LogEntry> = Object.fromEntries(
    changedLogFields.map((field) => [field, request[field]]),
  );
  const day = dayOf(logFieldsOfEdit.date_time ?? currentLog.date_time);
  // Entries are compared on the same day, but at their own hours.
  const moveToDayOfEdit = (log: LogEntry) => moveLog(log, day + log.date_time.slice(10));
  const [log, edit] = [moveToDayOfEdit(normalizeLog(currentLog)), moveToDayOfEdit(logFromRequest(request))];
  const { edited, touched = [] } = request;
  const merged = edited ? applyEditedEntries(log, edit, edited) : mergeOldEdit(log, edit, changed, touched);
  return requestFromLog({ ...merged, ...logFieldsOfEdit });
}

/**
 * True if `touched`, the list of an edit from before an app update, would have the entry if the user had edited
 * it. It has any measurement once one of them is listed, and all entries that have an id and aren't deleted.
 */
const wouldBeListed = (
  edit: EditedEntry,
  touched: readonly EditedEntry[],
  entriesOfEdit: readonly EntryInLog[],
): boolean =>
  edit.kind === 'measurement'
    ? touched.some(({ kind }) => kind === edit.kind)
    : typeof edit.id === 'number' && entriesOfEdit.some((entry) => hasEntryId(entry, edit));

/**
 * Merges an edit from before an app update, which lists fewer entries in `touched`. Entries that it would list,
 * but doesn't, were only sent along: they stay as they are in the log.
 */
function mergeOldEdit(
  log: LogEntry,
  sentLog: LogEntry,
  changed: readonly string[],
  touched: readonly EditedEntry[],
): LogEntry {
  const edit = logFromRequest(fillUnchangedFields(log, requestFromLog(sentLog), changed));
  const entriesOfEdit = findAllEntries(edit);
  const edited = findEditedEntries(log, edit).flatMap((entry): EditedEntry[] => {
    const { kind, id, words } = entry;
    const listed = touched.find((other) => other.kind === kind && (other.id ?? '') === id);
    if (!listed && wouldBeListed(entry, touched, entriesOfEdit)) return [];
    return [{ kind, id, words: kind === 'measurement' ? words : (listed?.words ?? words) }];
  });
  return applyEditedEntries(log, edit, edited);
}
