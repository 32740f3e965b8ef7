import { dayOf } from '../basics/dates';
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
import { anyDay, differing, joinedList, saidIn, saysOnlyTimes, withTogether, type Row } from './entryLists';
import { logFromRequest, noVitals, requestFromLog } from './logs';
import { movedTo, typedFields, withClockOf } from './movedLog';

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

/** What an entry is known by in its log, without a number. */
function markOf(kind: TrackerKind, entry: Row): string {
  const { isSingle, isNumberedElsewhere, isNeverNumbered, name, time } = logKindOf(kind);
  if (isSingle) return '';
  // The time of day: the day may change with the log.
  return isNumberedElsewhere || isNeverNumbered
    ? name(entry)
    : `${name(entry)} ${String(time(entry) ?? '').slice(11)}`;
}

function heldOf(kind: TrackerKind, log: LogEntry): Held[] {
  const { isSingle, isNumberedElsewhere, isNeverNumbered } = logKindOf(kind);
  const isUnnumbered = isSingle || isNumberedElsewhere || isNeverNumbered;
  return inLogOf(kind)
    .read(log)
    .map((entry: Row) => ({
      kind,
      number: isUnnumbered || !entry.id || isLocalId(entry.id) ? null : entry.id,
      mark: markOf(kind, entry),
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
  const edited = distinct(ids).flatMap(({ kind, id }): EditedEntry[] => {
    const [own, now] = [were.filter(isSame({ kind, id })), are.filter(isSame({ kind, id }))];
    const changes = own.map(({ entry }, place) => now[place] && differing(entry, now[place].entry));
    if (own.length === now.length && changes.every((fields) => fields.length === 0)) return [];
    if (isRepeated(kind) && typeof id === 'string') {
      const seen = own.map(({ entry, words }) => ({ kind, id, words, was: saidIn(entry, after.date_time) }));
      return seen.length > 0 ? seen : [{ kind, id, words: '', was: null }];
    }
    const said = own.length === 0 ? firstFields(now, after.date_time) : changes[0];
    const isOne = own.length <= 1 && now.length === 1;
    const seen = own.length > 0 ? own.map(({ words }) => words) : [''];
    return seen.map((words) => ({
      kind,
      id,
      words,
      ...(isOne && said && { said, fields: withTogether(kind, said) }),
    }));
  });
  // What went along with its log to another hour is gone from the one and new at the other: that it is the same is said.
  return edited.map((one) => {
    const now = !are.some(isSame(one)) && markSince(one, before.date_time, after.date_time);
    return now && edited.some(({ kind, id }) => kind === one.kind && id === now) ? { ...one, now } : one;
  });
}

/** What an entry is known by when its log has got another hour. */
function markSince({ kind, was }: EditedEntry, before: string, after: string): string | undefined {
  if (!was) return undefined;
  const [from, to] = [before, after].map((time) => anyDay + time.slice(10));
  return markOf(kind as TrackerKind, withClockOf(kind as TrackerKind, was, from, to));
}

/** What a first entry says: another phone may have begun the same one. What a health source has told came as a whole. */
function firstFields([{ kind, entry }]: readonly Held[], time: string): string[] | undefined {
  if (entry.logged_as !== undefined) return undefined;
  return differing(logKindOf(kind).empty(time), entry);
}

function distinct<Named extends Pick<EditedEntry, 'kind' | 'id'>>(list: readonly Named[]): Named[] {
  const byName = new Map(list.map((one) => [`${one.kind} ${one.id}`, one]));
  return [...byName.values()];
}

/** What an edit says, entry by entry. */
function byEntry(edited: readonly EditedEntry[]): EditedEntry[][] {
  const entries = new Map<string, EditedEntry[]>();
  for (const one of edited) {
    const name = `${one.kind} ${one.now ?? one.id}`;
    entries.set(name, [...(entries.get(name) ?? []), one]);
  }
  return [...entries.values()];
}

/** The log with what an edit changed, taken from `edit`. All else is as the log has it now, whoever changed it. */
function withEdited(log: LogEntry, edit: LogEntry, edited: readonly EditedEntry[]): LogEntry {
  const changes = byEntry(edited);
  const isIn = (held: Held) => (edits: EditedEntry[]) => edits.some((one) => isSame(one)(held));
  // Something else may have its name and hour, but not its number.
  const numbered = changes.filter(([{ id }]) => typeof id === 'number');
  const changeOf = (held: Held) => numbered.find(isIn(held)) ?? changes.find(isIn(held));
  // Another phone may have given the log another hour.
  const asInEdit = (held: Held): Held => {
    const entry = withClockOf(held.kind, held.entry, log.date_time, edit.date_time);
    return { ...held, mark: markOf(held.kind, entry) };
  };
  const left = heldIn(edit);
  const ownOf = (edits: EditedEntry[]) => left.filter((held) => changeOf(held) === edits);
  // What was taken out goes first: something else may have its name by now.
  const inOrder = [...changes].sort((a, b) => ownOf(a).length - ownOf(b).length);
  return inOrder.reduce((known, edits) => {
    const kind = edits[0].kind as TrackerKind;
    const own = ownOf(edits);
    const held = heldOf(kind, known);
    const theirs = held.filter((one) => (changeOf(one) ?? changeOf(asInEdit(one))) === edits);
    const first = held.findIndex((one) => theirs.includes(one));
    const others = held.filter((other) => !theirs.includes(other)).map(({ entry }) => entry);
    const place = first < 0 ? others.length : first;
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
    isOfSource(held) || edits.every(({ fields, said = fields }) => saysOnlyTimes(said!, held.entry));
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
const ownFields = [
  'stack_id',
  'cache_log_id',
  'log_date',
  'date_time',
  'reminder_id',
  'reminder_id_index',
] as const;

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
  const ownChanged = ownFields.filter((field) => changed.includes(field));
  const own: Partial<LogEntry> = Object.fromEntries(ownChanged.map((field) => [field, request[field]]));
  const day = dayOf(own.date_time ?? known.date_time);
  // Each at its own hour.
  const onDay = (log: LogEntry) => movedTo(log, day + log.date_time.slice(10));
  const [log, edit] = [onDay(asSent(known)), onDay(logFromRequest(request))];
  const { edited, touched = [] } = request;
  const joined = edited ? withEdited(log, edit, edited) : withOldEdit(log, edit, changed, touched);
  return requestFromLog({ ...joined, ...own });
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
