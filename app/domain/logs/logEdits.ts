import { isLocalId } from '../records/localIds';
import type { CreateLogRequest, Id, LogEntry, SentVitals, TouchedEntry } from '../records/records';
import { sameId } from '../basics/same';
import { onlyChanged } from '../records/changedFields';
import { logKindNames, logKindOf, type LogKindName } from '../logKinds';
import { logFromRequest, noVitals, requestFromLog } from './logs';
import { measurement } from '../logKinds/measurement';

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

interface Held extends TouchedEntry {
  kind: LogKindName;
  id: Id | null;
  entry: any;
}

/** Of these, a log may hold several under one number; therapies travel without any. */
const notKnownAgain: readonly LogKindName[] = ['factor', 'measurement', 'assessment', 'vital', 'therapy'];
const typedFields = ['diaryTitle', 'msg', 'notes', 'moodNotes'];

const heldIn = (log: LogEntry): Held[] =>
  logKindNames
    .filter((kind) => !notKnownAgain.includes(kind))
    .flatMap((kind) =>
      logKindOf(kind)
        .entriesIn(log)
        .map((entry: any) => {
          const words = typedFields.map((field) => String(entry[field] ?? '').trim()).join(' ');
          return { kind, id: entry.id ?? null, words: words.trim(), entry };
        }),
    );

const isSame = (one: TouchedEntry) => (other: TouchedEntry) =>
  one.kind === other.kind && (one.id === other.id || sameId(one.id, other.id));

/** The entries that an edit is about, with the words that the person saw in them before it. */
export function touchedIn(before: LogEntry, after: LogEntry): TouchedEntry[] {
  const [were, are] = [heldIn(before), heldIn(after)];
  const isIn = (list: Held[], held: Held) =>
    list.some((one) => isSame(held)(one) && JSON.stringify(one.entry) === JSON.stringify(held.entry));
  const added = are.filter((held) => !were.some(isSame(held))).map((held) => ({ ...held, words: '' }));
  const entries = [...were.filter((held) => !isIn(are, held)), ...added].map(({ kind, id, words }) => ({
    kind,
    id,
    words,
  }));
  return [...entries, ...touchedMeasurements(before, after)];
}

const measurementsOf = measurement.step!.inLog!;

const measuredAs = (log: LogEntry, name: string) =>
  measurementsOf.read(log).filter((value) => value.name === name);

const measuredNames = (...logs: LogEntry[]): string[] => [
  ...new Set(logs.flatMap(measurementsOf.read).map(({ name }) => name)),
];

/** What the person sees of a measurement in a log. */
const shownOf = (log: LogEntry, name: string): string =>
  JSON.stringify(
    measuredAs(log, name).map(({ value, unit, start_time, notes }) => [value, unit, start_time, notes || '']),
  );

/** A log may hold several values of one measurement: they change together, and are known by its name. */
const touchedMeasurements = (before: LogEntry, after: LogEntry): TouchedEntry[] =>
  measuredNames(before, after)
    .filter((name) => shownOf(before, name) !== shownOf(after, name))
    .map((name) => ({ kind: 'measurement', id: name, words: '' }));

/** The blood pressure that one phone corrects and the weight that the other does are both right. */
function withOthersMeasurements(log: LogEntry, known: LogEntry, touched: readonly TouchedEntry[]): LogEntry {
  const own = touched.filter(({ kind }) => kind === 'measurement').map(({ id }) => id);
  if (own.length === 0) return log;
  const values = measuredNames(log, known).flatMap((name) =>
    measuredAs(own.includes(name) ? log : known, name),
  );
  return measurementsOf.write(log, values);
}

/** Entries that an edit only carried along are as the log has them now: changed by another phone, or gone. */
function withOthersEdits(log: LogEntry, known: LogEntry, touched: readonly TouchedEntry[]): LogEntry {
  const now = heldIn(known);
  const carried = new Map<unknown, unknown[]>();
  for (const held of heldIn(log)) {
    if (!held.id || isLocalId(held.id) || touched.some(isSame(held))) continue;
    carried.set(
      held.entry,
      now.filter(isSame(held)).map(({ entry }) => entry),
    );
  }
  const fields = Object.entries(log).map(([field, value]) => [
    field,
    Array.isArray(value) ? value.flatMap((row) => carried.get(row) ?? [row]) : value,
  ]);
  return Object.fromEntries(fields) as LogEntry;
}

/** Nobody takes out words that they have never seen: an entry that got others meanwhile stays. */
function withUnseenWords(log: LogEntry, known: LogEntry, touched: readonly TouchedEntry[]): LogEntry {
  const left = heldIn(log);
  const isUnseen = (held: Held) => {
    const seen = touched.filter(isSame(held)).map(({ words }) => words);
    return held.words !== '' && seen.length > 0 && !seen.includes(held.words);
  };
  return heldIn(known)
    .filter((held) => isUnseen(held) && !left.some(isSame(held)))
    .reduce((whole, { kind, entry }) => logKindOf(kind).add(whole, entry), log);
}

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
  const { touched = [] } = request;
  const log = withOthersEdits(logFromRequest(withEdit(known, request, changed)), known, touched);
  return requestFromLog(withOthersMeasurements(withUnseenWords(log, known, touched), known, touched));
}
