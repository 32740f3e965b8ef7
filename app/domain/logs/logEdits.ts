import { sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { asRead } from '../logKinds/asRead';
import { inLogOf, stepKinds } from '../logKinds/inLog';
import { onlyChanged } from '../records/changedFields';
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
import { changedFields, joinedList, saidIn, saysOnlyTimes, type Row } from './entryLists';
import { logFromRequest, noVitals, requestFromLog } from './logs';
import { movedTo, typedFields } from './movedLog';

const vitalsIn = ({ daily_vitals: sent }: Pick<CreateLogRequest, 'daily_vitals'>): SentVitals => ({
  ...noVitals(),
  ...(Array.isArray(sent) ? sent[0] : sent),
});

/** What an edit says beside what the log said before it. Each built-in measurement counts by itself. */
export function saidOfLog(request: CreateLogRequest, known: LogEntry): [said: object, before: object][] {
  const { daily_vitals, ...before } = requestFromLog(known);
  return [
    [request, before],
    [vitalsIn(request), vitalsIn({ daily_vitals })],
  ];
}

/** Measurements stand in fields of their own and in a list: what is said of one is said in both. */
function withMeasured(changed: readonly string[]): readonly string[] {
  const fields = Object.keys(noVitals()).filter((field) => field !== 'mood');
  const measured = [...fields, 'existing_custom_fields', 'new_custom_fields'];
  return changed.some((field) => measured.includes(field)) ? [...changed, ...measured] : changed;
}

/** The request of an edit, with all fields that it didn't change as the log has them now. */
function withEdit(known: LogEntry, request: CreateLogRequest, changed: readonly string[]): CreateLogRequest {
  const now = requestFromLog(known);
  const own = withMeasured(changed);
  const daily_vitals = { ...vitalsIn(now), ...onlyChanged(vitalsIn(request), [], own) };
  return { ...now, ...onlyChanged(request, 'log_id', own), daily_vitals };
}

// ---------------------------------------------------------------- entry by entry

interface Held {
  kind: TrackerKind;
  /** The service's number of the entry, if it has one. */
  number: Id | null;
  /** What the entry is known by without one. */
  mark: string;
  words: string;
  entry: Row;
}

/** Whether a log may hold several entries of one name and time. */
const isRepeated = (kind: string): boolean => {
  const { isSingle, isNumberedElsewhere } = logKindOf(kind as TrackerKind);
  return !isSingle && !isNumberedElsewhere;
};

const wordsOf = (entry: Row): string =>
  typedFields
    .map((field) => String(entry[field] ?? '').trim())
    .join(' ')
    .trim();

function heldOf(kind: TrackerKind, log: LogEntry): Held[] {
  const { isSingle, isNumberedElsewhere, isNeverNumbered, name, time } = logKindOf(kind);
  const isByName = isNumberedElsewhere || isNeverNumbered;
  return inLogOf(kind)
    .read(log)
    .map((entry: Row) => ({
      kind,
      number: isSingle || isByName || !entry.id || isLocalId(entry.id) ? null : entry.id,
      // The time of day: the day may change with the log.
      mark: isSingle ? '' : isByName ? name(entry) : `${name(entry)} ${time(entry).slice(11)}`,
      words: wordsOf(entry),
      entry,
    }));
}

const heldIn = (log: LogEntry): Held[] => stepKinds.flatMap((kind) => heldOf(kind, log));

const isSame =
  ({ kind, id }: Pick<EditedEntry, 'kind' | 'id'>) =>
  (held: Held): boolean =>
    held.kind === kind && (held.mark === id || (held.number !== null && sameId(held.number, id)));

/** A log in the one form that it has after its way to the service. */
const asSent = (log: LogEntry): LogEntry => logFromRequest(requestFromLog(log));

/** What an edit changes of the log's entries. That the log moves to another day changes none of them. */
export function editedIn(before: LogEntry, after: LogEntry): EditedEntry[] {
  const [were, are] = [heldIn(asSent(movedTo(before, after.date_time))), heldIn(asSent(after))];
  const all = [...were, ...are];
  const ids = all.map(({ kind, number, mark }) => {
    // Not every screen keeps the numbers of what it changes.
    const isNumbered = all.every((held) => held.number !== null || !isSame({ kind, id: mark })(held));
    return { kind, id: isNumbered ? number : mark };
  });
  return distinct(ids).flatMap(({ kind, id }): EditedEntry[] => {
    const [own, now] = [were.filter(isSame({ kind, id })), are.filter(isSame({ kind, id }))];
    const changes = own.map(({ entry }, place) => now[place] && changedFields(kind, entry, now[place].entry));
    if (own.length === now.length && changes.every((fields) => fields.length === 0)) return [];
    if (isRepeated(kind) && typeof id === 'string') {
      const seen = own.map(({ entry, words }) => ({ kind, id, words, was: saidIn(entry, after.date_time) }));
      return seen.length > 0 ? seen : [{ kind, id, words: '', was: null }];
    }
    const fields = own.length === 0 ? firstFields(now, after.date_time) : changes[0];
    const isOne = own.length <= 1 && now.length === 1;
    const seen = own.length > 0 ? own.map(({ words }) => words) : [''];
    return seen.map((words) => ({ kind, id, words, ...(isOne && fields && { fields }) }));
  });
}

/** What a first entry says: another phone may have begun the same one. What a health source has told came as a whole. */
function firstFields([{ kind, entry }]: readonly Held[], time: string): string[] | undefined {
  if (entry.logged_as !== undefined) return undefined;
  return changedFields(kind, logKindOf(kind).empty(time), entry);
}

function distinct<Named extends Pick<EditedEntry, 'kind' | 'id'>>(list: readonly Named[]): Named[] {
  const byName = new Map(list.map((one) => [`${one.kind} ${one.id}`, one]));
  return [...byName.values()];
}

/** The log with what an edit changed, taken from `edit`. All else is as the log has it now, whoever changed it. */
function withEdited(log: LogEntry, edit: LogEntry, edited: readonly EditedEntry[]): LogEntry {
  const left = heldIn(edit);
  const changes = distinct(edited).map((one) => ({ one, own: left.filter(isSame(one)) }));
  // What was taken out goes first: something else may have its name by now.
  changes.sort((a, b) => a.own.length - b.own.length);
  return changes.reduce((known, { one, own }) => {
    const kind = one.kind as TrackerKind;
    const held = heldOf(kind, known);
    const theirs = held.filter(isSame(one));
    const first = held.findIndex(isSame(one));
    const others = held.filter((other) => !theirs.includes(other)).map(({ entry }) => entry);
    const place = first < 0 ? others.length : first;
    const edits = edited.filter((other) => other.kind === one.kind && other.id === one.id);
    const joined = edits.some(({ was }) => was !== undefined)
      ? joinedRepeated(kind, { theirs, logTime: known.date_time }, { own, logTime: edit.date_time }, edits)
      : joinedEntries(theirs, own, edits);
    return inLogOf(kind).write(known, [...others.slice(0, place), ...joined, ...others.slice(place)]);
  }, log);
}

/** Whether nobody has touched what a health source had told. */
const isOfSource = ({ kind, entry, words }: Held): boolean =>
  words === '' && entry.logged_as !== undefined && entry.logged_as === asRead(readAs(kind, entry));

function readAs(kind: TrackerKind, entry: Row): Parameters<typeof asRead>[0] {
  if (kind === 'measurement') return { measured: entry as MeasurementValue };
  return kind === 'fluid' ? { quantity: entry.dose_quant } : (entry as SleepRecord);
}

/** The entries of one name and time, where there may be several. */
function joinedRepeated(
  kind: TrackerKind,
  { theirs, logTime }: { theirs: readonly Held[]; logTime: string },
  { own, logTime: ownTime }: { own: readonly Held[]; logTime: string },
  edits: readonly EditedEntry[],
): Row[] {
  const before = edits.flatMap(({ was }): Row[] => (was ? [was] : []));
  const told = theirs.length === 0 && before.length > 0 ? own.filter((held) => !isOfSource(held)) : own;
  const entries = (list: readonly Held[]) => list.map(({ entry }) => entry);
  const isNewlyWorded = (entry: Row, said: Row) => !['', wordsOf(said)].includes(wordsOf(entry));
  return joinedList(
    kind,
    before,
    { entries: entries(theirs), logTime },
    { entries: entries(told), logTime: ownTime },
    isNewlyWorded,
  );
}

/** The entries of one name, after an edit that left `own` of them. */
function joinedEntries(theirs: readonly Held[], own: readonly Held[], edits: readonly EditedEntry[]): Row[] {
  if (own.length === 0) {
    // Nobody takes out words that they have never seen: an entry that got others meanwhile stays.
    const seen = edits.map(({ words }) => words);
    return theirs.filter(({ words }) => words !== '' && !seen.includes(words)).map(({ entry }) => entry);
  }
  // Neither another time nor a health source that has told more since brings back what the person has deleted.
  const isNothingNew = (held: Held) =>
    isOfSource(held) || edits.every(({ fields }) => saysOnlyTimes(fields!, held.entry));
  if (theirs.length === 0 && edits.every(({ fields }) => fields) && own.every(isNothingNew)) return [];
  if (theirs.length !== 1 || own.length !== 1) return own.map(({ entry }) => entry);
  const [[{ entry: known, number }], [{ entry }]] = [theirs, own];
  if (edits.some(({ fields }) => !fields)) return [number === null ? entry : { ...entry, id: number }];
  const changes = edits.flatMap(({ fields }) => fields!).map((field) => [field, entry[field]]);
  return [{ ...known, ...Object.fromEntries(changes) }];
}

/** What somebody changed in a log while it was open, in the log as it is now. */
export const withChanges = (log: LogEntry, before: LogEntry, after: LogEntry): LogEntry =>
  withEdited(log, asSent(after), editedIn(before, after));

/** Of a request, what says something of the log and not of its entries. */
const ownFields = ['stack_id', 'cache_log_id', 'log_date', 'date_time', 'reminder_id', 'reminder_id_index'];

/**
 * An edit of a log that another phone may have changed since this one saw it: what each of them did holds. Without
 * `changed`, all that the request says is new.
 */
export function joinedEdit(
  known: LogEntry,
  request: CreateLogRequest,
  changed: readonly string[] | undefined,
): CreateLogRequest {
  if (!changed) return request;
  const isOwn = (field: string) => ownFields.includes(field);
  const own = onlyChanged(request, 'log_id', changed.filter(isOwn));
  const moved = movedTo(known, own.date_time ?? known.date_time);
  const log = logFromRequest({ ...requestFromLog(moved), ...own });
  const edit = movedTo(logFromRequest(request), log.date_time);
  const { edited, touched = [] } = request;
  return requestFromLog(edited ? withEdited(log, edit, edited) : withOldEdit(log, edit, changed, touched));
}

/** An edit that waited while the app was updated names fewer entries. Those that it only carried along have a number. */
function withOldEdit(
  log: LogEntry,
  said: LogEntry,
  changed: readonly string[],
  touched: readonly EditedEntry[],
): LogEntry {
  const edit = logFromRequest(withEdit(log, requestFromLog(said), changed));
  const left = heldIn(edit);
  const touchedAs = (one: EditedEntry) =>
    touched.find(({ kind, id }) => kind === one.kind && (id ?? '') === one.id);
  const isCarried = (one: EditedEntry) =>
    one.kind === 'measurement'
      ? touched.some(({ kind }) => kind === one.kind)
      : typeof one.id === 'number' && left.some(isSame(one));
  const edited = editedIn(log, edit)
    .filter((one) => touchedAs(one) || !isCarried(one))
    .map(({ kind, id, words }) => {
      const seen = kind === 'measurement' ? undefined : touchedAs({ kind, id, words })?.words;
      return { kind, id, words: seen ?? words };
    });
  return withEdited(log, edit, edited);
}
