import { dayOf } from '../basics/dates';
import { logKindOf } from '../logKinds';
import { stepAccessOf, stepKinds } from '../logKinds/stepAccess';
import { applyChanges } from '../logs/logEdits';
import { moveLog } from '../logs/moveLog';
import { toLoggedFactor } from '../catalogues/factors/names';
import type { Factor, LogEntry } from '../records/records';
import type { TrackerKind } from '../catalogues/trackers';
import {
  blankEntry,
  entriesOf,
  withTimeKeepingHours,
  type CheckIn,
  type CheckInEntries,
  type CheckInEntry,
  type DraftFields,
} from './checkIn';
import { fitsMainLogDay, timeOfEntry } from './entryDays';
import { isSame } from '../basics/same';
import { filledEntriesOf, uniqueFactors, stepOf } from './steps';

// ---------------------------------------------------------------- opening a saved log

/**
 * Returns the log's entries by step. A log stores all factors in one list; here, each goes back to the entry
 * for which it was chosen.
 */
function readEntries(log: LogEntry): CheckInEntries {
  let remaining: Factor[] = log.factorsArray ?? [];
  const entries: Record<string, readonly CheckInEntry[]> = {};
  for (const kind of stepKinds.filter((kind) => kind !== 'factor')) {
    const stored = stepAccessOf(kind).read(log) as CheckInEntry[];
    const { factorCategories: categories = [], allowsOnlyFactors } = stepOf(kind);
    const factors = remaining.filter(({ category_id }) => categories.includes(Number(category_id)));
    const owners =
      stored.length === 0 && factors.length > 0 && allowsOnlyFactors
        ? [blankEntry(kind, log.date_time)]
        : stored;
    if (owners.length === 0) continue;
    entries[kind] = factors.length > 0 ? assignFactors(kind, owners, factors) : owners;
    remaining = remaining.filter((factor) => !factors.includes(factor));
  }
  return remaining.length > 0 ? { ...entries, factor: remaining } : entries;
}

/** Assigns each factor to the entry that has the same time, or else to the first one. */
function assignFactors(
  kind: TrackerKind,
  entries: readonly CheckInEntry[],
  factors: readonly Factor[],
): CheckInEntry[] {
  // Returns the index of the entry that has the factor's time, or else 0.
  const findOwnerPlace = ({ date_time }: Factor) =>
    Math.max(
      0,
      entries.findIndex((entry) => timeOfEntry(kind, entry) === date_time),
    );
  return entries.map((entry, place) => {
    const ofEntry = factors.filter((factor) => findOwnerPlace(factor) === place);
    return ofEntry.length > 0 ? { ...entry, factors: ofEntry } : entry;
  });
}

/** Returns a saved log as a check-in, so that the user can edit it. */
export function checkInFromLog(log: LogEntry): CheckIn {
  const { log_id, log_date, date_time: time, stack_id: planId, reminder_id, reminder_id_index } = log;
  const entries = readEntries(log);
  return {
    planId,
    time,
    hasOwnTime: true,
    entries,
    reminder: reminder_id ? { reminder_id, reminder_id_index } : null,
    opened: { log_id, log_date, time, entries },
  };
}

/**
 * Removes the factors that belong to the entry at `place`, such as the blood seen in a stool. If they
 * stayed after the entry is deleted, the next entry of its kind would show them. `category` limits this
 * to one factor category.
 */
export function withoutFactorsOf(
  log: LogEntry,
  kind: TrackerKind,
  place: number,
  category?: number,
): LogEntry {
  const factors = entriesOf(checkInFromLog(log), kind)[place]?.factors ?? [];
  // True for the entry's factors of that category, or for all of them if none is given.
  const isToRemove = (factor: Factor) =>
    factors.includes(factor) && (category === undefined || Number(factor.category_id) === category);
  return { ...log, factorsArray: log.factorsArray?.filter((factor) => !isToRemove(factor)) };
}

// ---------------------------------------------------------------- posting

/**
 * Returns the entry for another log, without the id that it has in its current one. Kinds with
 * `hasItemId` keep theirs, which is the id of the item.
 */
export const asNewEntry = (kind: TrackerKind, entry: CheckInEntry): CheckInEntry =>
  logKindOf(kind).hasItemId ? entry : ({ ...entry, id: undefined } as CheckInEntry);

/**
 * Returns an empty check-in, for entries that need a log of their own. It names the check-in's reminder,
 * unless a saved log is open, or entries of that kind name theirs themselves.
 */
function createPartFor(checkIn: CheckIn, kind: TrackerKind, time: string): CheckIn {
  const namesReminder = !checkIn.opened && !logKindOf(kind).reminder;
  const reminder = namesReminder ? checkIn.reminder : null;
  return { ...checkIn, time, entries: {}, reminder, opened: null };
}

/**
 * True if the entry doesn't fit into the log of `part`, and needs another one. A log has only one value
 * of each built-in measurement, and names each factor once. Factors are found by the time of their
 * entry, so two entries with factors can't have the same time. Entries that the opened log already had
 * always fit.
 */
function needsOtherLog(part: CheckIn, kind: TrackerKind, entry: CheckInEntry): boolean {
  const { name, step } = logKindOf(kind);
  const isKnown = part.opened && entriesOf(part.opened, kind).some((other) => isSame(other, entry));
  if (isKnown) return false;
  const others = entriesOf(part, kind);
  // True if another entry of the kind in this log already has the factor.
  const isFactorUsed = ({ id }: Factor) =>
    others.some(({ factors }) => factors?.some((factor) => factor.id === id));
  const hasFactors = ({ factors = [] }: CheckInEntry) => factors.length > 0;
  // True if reading the log couldn't tell which of the two entries the factors belong to.
  const wouldMixFactors = (other: CheckInEntry) =>
    timeOfEntry(kind, other) === timeOfEntry(kind, entry) && (hasFactors(other) || hasFactors(entry));
  return (
    (step!.isUniqueInLog?.(entry) && others.some((other) => name(other) === name(entry))) ||
    (entry.factors ?? []).some(isFactorUsed) ||
    others.some(wouldMixFactors)
  );
}

/**
 * Splits a check-in into one part for each log that saving creates or changes. The first part has the
 * entries of the check-in's own day, and may be empty. The others have the entries for other days and
 * reminders, those that belong to saved logs, and those that don't fit into the first (`needsOtherLog`).
 */
export function splitIntoLogs(checkIn: CheckIn): CheckIn[] {
  const mainPart: CheckIn = { ...checkIn, entries: {} };
  const partsOfOtherLogs: CheckIn[] = [];
  const partsOfOtherReminders: CheckIn[] = [];
  const partsOfSavedLogs: CheckIn[] = [];
  // Returns the part for the reminder that the entry itself names, on its day. Creates it if it is missing.
  const getPartForReminder = (kind: TrackerKind, entry: CheckInEntry): CheckIn => {
    const time = timeOfEntry(kind, entry) || checkIn.time;
    // True if the part is for the entry's reminder and day.
    const hasSameReminderAndDay = (partWithReminder: CheckIn) =>
      isSame(partWithReminder.reminder, entry.answers) && dayOf(partWithReminder.time) === dayOf(time);
    const existingPart = partsOfOtherReminders.find(hasSameReminderAndDay);
    if (existingPart) return existingPart;
    const newPart = { ...createPartFor(checkIn, kind, time), reminder: entry.answers! };
    partsOfOtherReminders.push(newPart);
    return newPart;
  };
  // Returns the part whose log gets the entry. Creates one if none fits.
  const getPartForEntry = (kind: TrackerKind, entry: CheckInEntry): CheckIn => {
    const { ofLog } = entry;
    if (ofLog) {
      partsOfSavedLogs.push({ ...createPartFor(checkIn, kind, ofLog.time!), opened: ofLog });
      return partsOfSavedLogs.at(-1)!;
    }
    if (entry.answers) return getPartForReminder(kind, entry);
    if (fitsMainLogDay(checkIn, kind, entry) && !needsOtherLog(mainPart, kind, entry)) return mainPart;
    const time = timeOfEntry(kind, entry);
    const partsOfDay = [mainPart, ...partsOfOtherLogs].filter((other) => dayOf(other.time) === dayOf(time));
    const isOtherLogWithRoom = (part: CheckIn) => part !== mainPart && !needsOtherLog(part, kind, entry);
    const existingPart = partsOfDay.find(isOtherLogWithRoom);
    if (existingPart && !logKindOf(kind).needsOwnLog) return existingPart;
    const newPart = createPartFor(checkIn, kind, time);
    // Only one log of the day answers the reminder.
    if (partsOfDay.some((other) => entriesOf(other, kind).length > 0)) newPart.reminder = null;
    partsOfOtherLogs.push(newPart);
    return newPart;
  };
  for (const kind of stepKinds) {
    for (const entry of filledEntriesOf(checkIn, kind)) {
      const part = getPartForEntry(kind, entry);
      const savedEntry = part === mainPart || entry.ofLog ? entry : asNewEntry(kind, entry);
      part.entries = { ...part.entries, [kind]: [...entriesOf(part, kind), savedEntry] };
    }
  }
  return [mainPart, ...partsOfOtherLogs, ...partsOfOtherReminders, ...partsOfSavedLogs];
}

/**
 * Returns the day of each log that saving the check-in creates or changes, the earliest first. Two logs
 * may have the same day.
 */
export const daysOfLogs = (checkIn: CheckIn): string[] =>
  splitIntoLogs(checkIn)
    .filter(({ entries }) => Object.keys(entries).length > 0)
    .map(({ time }) => dayOf(time))
    .sort();

/** True if the journal has all logs that the check-in becomes. `logsOn` returns the logs of a day. */
export function isSaved(checkIn: CheckIn, logsOn: (day: string) => readonly LogEntry[]): boolean {
  const { logId, opened } = checkIn;
  if (logId === undefined || opened) return false;
  const days = daysOfLogs(checkIn);
  const ids = new Set(days.flatMap(logsOn).map(({ cache_log_id }) => cache_log_id));
  return days.length > 0 && days.every((_, place) => ids.has(logId + place));
}

const draftFields: Record<keyof DraftFields, true> = {
  factors: true,
  answers: true,
  ofLog: true,
  beside: true,
  toldFor: true,
  hasOwnTime: true,
  isTimed: true,
  hasOnlyLength: true,
  prompted: true,
  byItself: true,
  joined: true,
  isAsAsked: true,
  hasChosenReminder: true,
  size: true,
  inPlaceOf: true,
  isFromNowOn: true,
  typed: true,
  hasUnit: true,
};

/** Returns the fields of the entry that its log stores. */
const withoutDraftFields = (entry: CheckInEntry): object =>
  Object.fromEntries(Object.entries(entry).filter(([field]) => !(field in draftFields)));

/**
 * Returns all factors, each once, with the time of the entry for which it was chosen. If that has none,
 * they get `time`.
 */
function collectFactors({ entries }: Pick<CheckIn, 'entries'>, time: string): Factor[] {
  const withEntryTime = (factor: Factor, at: string): Factor => ({
    ...toLoggedFactor(factor),
    date_time: at,
    date: dayOf(at),
  });
  const chosen = stepKinds.flatMap((kind) =>
    filledEntriesOf({ entries }, kind).flatMap((entry) =>
      (entry.factors ?? []).map((factor) => withEntryTime(factor, timeOfEntry(kind, entry) || time)),
    ),
  );
  const loose = entriesOf({ entries }, 'factor').map((factor) =>
    withEntryTime(withoutDraftFields(factor) as Factor, factor.date_time || time),
  );
  return uniqueFactors([...loose, ...chosen]);
}

/** Replaces the log's entries. Kinds of which `other` has the same entries stay as they are in the log. */
function writeEntries(
  log: LogEntry,
  { entries }: Pick<CheckIn, 'entries'>,
  other: Pick<CheckIn, 'entries'>,
): LogEntry {
  // Returns the fields that a log stores of the kind's entries, without the empty ones.
  const loggedFieldsOf = (part: Pick<CheckIn, 'entries'>, kind: TrackerKind) =>
    filledEntriesOf(part, kind).map(withoutDraftFields);
  let written = log;
  for (const kind of stepKinds.filter((kind) => kind !== 'factor')) {
    const entriesToWrite = loggedFieldsOf({ entries }, kind);
    if (isSame(entriesToWrite, loggedFieldsOf(other, kind))) continue;
    const { isLogged = () => true } = logKindOf(kind).step!;
    written = stepAccessOf(kind).write(written, entriesToWrite.filter(isLogged));
  }
  const factors = collectFactors({ entries }, log.date_time);
  return isSame(factors, collectFactors(other, log.date_time))
    ? written
    : { ...written, factorsArray: factors };
}

/**
 * Returns the log with the entries of the check-in. Of a saved log, only the user's changes are applied, so
 * that changes from other phones stay.
 */
export function withCheckIn(log: LogEntry, checkIn: CheckIn): LogEntry {
  const { opened, time } = checkIn;
  if (!opened) return writeEntries(log, checkIn, { entries: {} });
  const isMoved = opened.time !== time;
  const moved = isMoved ? moveLog(log, time) : log;
  // Another phone may have moved the log meanwhile.
  const { entries, opened: former } = withTimeKeepingHours(checkIn, moved.date_time);
  // Returns the log at the hour of `time`: the former and the new entries are compared in logs with their
  // own hours.
  const atHourOf = (time: string) => ({ ...moved, date_time: dayOf(moved.date_time) + time.slice(10) });
  const whenOpened = writeEntries(atHourOf(opened.time ?? time), former!, { entries });
  const changed = writeEntries(atHourOf(time), { entries }, former!);
  return { ...applyChanges(atHourOf(log.date_time), whenOpened, changed), date_time: moved.date_time };
}
