import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { formatReading } from '../logKinds/importedEntries';
import { stepAccessOf, stepKinds } from '../logKinds/stepAccess';
import { changedRequestFields } from '../records/changedFields';
import { isLocalId } from '../records/localIds';
import type {
  CreateLogRequest,
  EditedEntry,
  Id,
  LogEntry,
  MeasurementValue,
  SentVitals,
  SleepRecord,
} from '../records/records';
import {
  referenceDay,
  findDifferences,
  mergeEntryLists,
  getComparableContent,
  areOnlyTimes,
  withDependentFields,
  type Row,
} from './mergeEntryLists';
import { logFromRequest, createEmptyVitals, requestFromLog } from './logs';
import { moveLog, typedFields, moveEntryWithLog } from './moveLog';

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

interface EntryInLog {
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
const getTypedText = (entry: Row): string =>
  typedFields
    .map((field) => String(entry[field] ?? '').trim())
    .join(' ')
    .trim();

/**
 * Returns what identifies an entry of its kind in a log if it has no id: its name, and for most kinds
 * its time of day. Empty for kinds with a single entry.
 */
function getContentKey(kind: TrackerKind, entry: Row): string {
  const { isSingle, hasItemId, hasNoId, name, time } = logKindOf(kind);
  if (isSingle) return '';
  // Uses the time of day only, as the day may change with the log.
  return hasItemId || hasNoId ? name(entry) : `${name(entry)} ${String(time(entry) ?? '').slice(11)}`;
}

/** Returns the log's entries of a kind, with what identifies each of them. */
function findEntriesOfKind(kind: TrackerKind, log: LogEntry): EntryInLog[] {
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

const findAllEntries = (log: LogEntry): EntryInLog[] =>
  stepKinds.flatMap((kind) => findEntriesOfKind(kind, log));

/** Returns a function that is true for an entry with this `id`: the service's, or its content key. */
const createEntryMatcher =
  ({ kind, id }: Pick<EditedEntry, 'kind' | 'id'>) =>
  (entry: EntryInLog): boolean =>
    entry.kind === kind &&
    (entry.contentKey === id || (entry.serviceId !== null && sameId(entry.serviceId, id)));

/** Returns the log in the form that it has after it was sent, so that two logs can be compared. */
const normalizeLog = (log: LogEntry): LogEntry => logFromRequest(requestFromLog(log));

/**
 * Finds the entries that an edit has changed, added or removed. If only the log's day has changed, there
 * are none.
 */
export function findEditedEntries(before: LogEntry, after: LogEntry): EditedEntry[] {
  const [entriesBefore, entriesAfter] = [
    findAllEntries(normalizeLog(moveLog(before, after.date_time))),
    findAllEntries(normalizeLog(after)),
  ];
  const all = [...entriesBefore, ...entriesAfter];
  const ids = all.map(({ kind, serviceId, contentKey }) => {
    // Not every screen keeps the ids of the entries that it changes.
    const isNumbered = all.every(
      (entry) => entry.serviceId !== null || !createEntryMatcher({ kind, id: contentKey })(entry),
    );
    return { kind, id: isNumbered ? serviceId : contentKey };
  });
  const edited = distinctEntryIds(ids).flatMap(({ kind, id }): EditedEntry[] => {
    const [formerEntries, currentEntries] = [
      entriesBefore.filter(createEntryMatcher({ kind, id })),
      entriesAfter.filter(createEntryMatcher({ kind, id })),
    ];
    const changes = formerEntries.map(
      ({ entry }, place) => currentEntries[place] && findDifferences(entry, currentEntries[place].entry),
    );
    if (formerEntries.length === currentEntries.length && changes.every((fields) => fields.length === 0))
      return [];
    if (canRepeat(kind) && typeof id === 'string') {
      const seen = formerEntries.map(({ entry, words }) => ({
        kind,
        id,
        words,
        was: getComparableContent(entry, after.date_time),
      }));
      return seen.length > 0 ? seen : [{ kind, id, words: '', was: null }];
    }
    const said = formerEntries.length === 0 ? findFilledFields(currentEntries, after.date_time) : changes[0];
    const isOne = formerEntries.length <= 1 && currentEntries.length === 1;
    const seen = formerEntries.length > 0 ? formerEntries.map(({ words }) => words) : [''];
    return seen.map((words) => ({
      kind,
      id,
      words,
      ...(isOne && said && { said, fields: withDependentFields(kind, said) }),
    }));
  });
  // An entry that moved with its log to another hour looks like one removed and one new entry. `now` links
  // the two.
  return edited.map((edit) => {
    const now =
      !entriesAfter.some(createEntryMatcher(edit)) &&
      getMovedContentKey(edit, before.date_time, after.date_time);
    return now && edited.some(({ kind, id }) => kind === edit.kind && id === now) ? { ...edit, now } : edit;
  });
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
 * Returns the names of a new entry's fields that aren't empty, as another phone may have created the
 * same entry. Returns undefined for imported entries, which are always taken whole.
 */
function findFilledFields([{ kind, entry }]: readonly EntryInLog[], time: string): string[] | undefined {
  if (entry.logged_as !== undefined) return undefined;
  return findDifferences(logKindOf(kind).empty(time), entry);
}

/** Removes entries that are listed twice, with the same kind and id. */
function distinctEntryIds<Named extends Pick<EditedEntry, 'kind' | 'id'>>(list: readonly Named[]): Named[] {
  const byName = new Map(list.map((edit) => [`${edit.kind} ${edit.id}`, edit]));
  return [...byName.values()];
}

/** Groups the edits by the entry that they are about: by its key after the move (`now`) if its log has moved. */
function groupByEntry(edited: readonly EditedEntry[]): EditedEntry[][] {
  const entries = new Map<string, EditedEntry[]>();
  for (const edit of edited) {
    const name = `${edit.kind} ${edit.now ?? edit.id}`;
    entries.set(name, [...(entries.get(name) ?? []), edit]);
  }
  return [...entries.values()];
}

/** Returns a function that is true for a group of edits if one of them is about this entry. */
const createEditsMatcher =
  (entry: EntryInLog) =>
  (edits: readonly EditedEntry[]): boolean =>
    edits.some((edit) => createEntryMatcher(edit)(entry));

/**
 * Applies an edit to the current log: edited entries are taken from `edit`, all others stay, whichever phone
 * has changed them.
 */
function applyEditedEntries(log: LogEntry, edit: LogEntry, edited: readonly EditedEntry[]): LogEntry {
  const changes = groupByEntry(edited);
  // Ids take precedence: another entry may have the same name and time.
  const numbered = changes.filter(([{ id }]) => typeof id === 'number');
  const findEditsOfEntry = (entry: EntryInLog) =>
    numbered.find(createEditsMatcher(entry)) ?? changes.find(createEditsMatcher(entry));
  // Returns the current entry with the `contentKey` that it has in the edit: another phone may have moved the
  // log since.
  const withContentKeyInEdit = (held: EntryInLog): EntryInLog => {
    const entry = moveEntryWithLog(held.kind, held.entry, log.date_time, edit.date_time);
    return { ...held, contentKey: getContentKey(held.kind, entry) };
  };
  const entriesOfEdit = findAllEntries(edit);
  // Returns the entries as these edits have left them; none if they have deleted them.
  const findEntriesAfterEdits = (edits: EditedEntry[]) =>
    entriesOfEdit.filter((entry) => findEditsOfEntry(entry) === edits);
  // Removed entries are handled first: another entry may have got their name since.
  const inOrder = [...changes].sort(
    (a, b) => findEntriesAfterEdits(a).length - findEntriesAfterEdits(b).length,
  );
  return inOrder.reduce((currentLog, edits) => {
    const kind = edits[0].kind as TrackerKind;
    const ownEntries = findEntriesAfterEdits(edits);
    const currentEntries = findEntriesOfKind(kind, currentLog);
    const theirEntries = currentEntries.filter(
      (entry) => (findEditsOfEntry(entry) ?? findEditsOfEntry(withContentKeyInEdit(entry))) === edits,
    );
    const first = currentEntries.findIndex((entry) => theirEntries.includes(entry));
    const others = currentEntries.filter((other) => !theirEntries.includes(other)).map(({ entry }) => entry);
    const place = first < 0 ? others.length : first;
    const merged = edits.some(({ was }) => was !== undefined)
      ? mergeRepeatedEntries(
          kind,
          { theirs: theirEntries, logTime: currentLog.date_time },
          { own: ownEntries, logTime: edit.date_time },
          edits,
        )
      : mergeSingleEntries(theirEntries, ownEntries, edits);
    return stepAccessOf(kind).write(currentLog, [
      ...others.slice(0, place),
      ...merged,
      ...others.slice(place),
    ]);
  }, log);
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
 * Merges an edit from before an app update, which lists fewer entries in `touched`. Entries with an id that
 * it doesn't list were only sent along.
 */
function mergeOldEdit(
  log: LogEntry,
  sentLog: LogEntry,
  changed: readonly string[],
  touched: readonly EditedEntry[],
): LogEntry {
  const edit = logFromRequest(fillUnchangedFields(log, requestFromLog(sentLog), changed));
  const entriesOfEdit = findAllEntries(edit);
  // Returns what `touched` says about the entry of an edit.
  const findListedEntry = (edit: EditedEntry) =>
    touched.find(({ kind, id }) => kind === edit.kind && (id ?? '') === edit.id);
  // True if `touched` would list the entry if the user had edited it: any measurement once one of them is
  // listed, and all entries that have an id and aren't deleted.
  const wouldBeListedIfEdited = (edit: EditedEntry) =>
    edit.kind === 'measurement'
      ? touched.some(({ kind }) => kind === edit.kind)
      : typeof edit.id === 'number' && entriesOfEdit.some(createEntryMatcher(edit));
  const edited = findEditedEntries(log, edit)
    .filter((edit) => findListedEntry(edit) || !wouldBeListedIfEdited(edit))
    .map(({ kind, id, words }) => {
      const seen = kind === 'measurement' ? undefined : findListedEntry({ kind, id, words })?.words;
      return { kind, id, words: seen ?? words };
    });
  return applyEditedEntries(log, edit, edited);
}
