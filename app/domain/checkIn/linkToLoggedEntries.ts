import { dayOf } from '../basics/dates';
import { isSame, sameId } from '../basics/same';
import type { TrackerKind } from '../catalogues/trackers';
import { logKindOf } from '../logKinds';
import { stepKinds } from '../logKinds/stepAccess';
import { findDifferences, type Row } from '../logs/mergeEntryLists';
import { isReadingId } from '../records/localIds';
import type { Id, LogEntry } from '../records/records';
import { entriesOf, type CheckIn, type CheckInEntry, type OpenedLog } from './checkIn';
import { timeOfEntry } from './entryDays';
import { checkInFromLog } from './logs';
import { filledEntriesOf, uniqueFactors } from './steps';
import { mergeNotes } from './duplicateDoses';

type Entry = CheckInEntry & { notes?: string | null };

/**
 * Completes a merged entry: adds the notes and factors of both, and the values that only the entered one
 * has. `linkedFields`, such as an amount and its unit, stay as `merge` has chosen them.
 */
function completeMergedEntry(kind: TrackerKind, logged: Entry, entered: Entry, merged: Entry): Entry {
  const linkedFields = (logKindOf(kind).linkedFields ?? []).flat() as string[];
  const isOnlyEntered = (field: string) => {
    const [value, enteredValue] = [merged, entered].map((entry) => (entry as Row)[field]);
    return !linkedFields.includes(field) && (!value || isSame(value, [])) && (enteredValue ?? '') !== '';
  };
  const added = findDifferences(merged, entered).filter(isOnlyEntered);
  const factors = uniqueFactors([...(logged.factors ?? []), ...(entered.factors ?? [])]);
  const { notes } = mergeNotes(logged, entered);
  return {
    ...merged,
    ...Object.fromEntries(added.map((field) => [field, (entered as Row)[field]])),
    ...(notes && { notes }),
    ...(factors.length > 0 && { factors }),
  };
}

/**
 * True if the log may have an entry of this kind that is the same as an entered one. There is one night
 * a day, whichever plan has it. Of other kinds, only readings from a health source in the same plan can
 * be the same: if the user enters something twice, they mean two.
 */
const mayHoldSameEntry = (kind: TrackerKind, planId: Id, { stack_id, cache_log_id }: LogEntry): boolean =>
  logKindOf(kind).isDaily || (sameId(stack_id, planId) && isReadingId(cache_log_id));

/**
 * Moves an activity or therapy without times to the end of the day if the user chose only a past day: it
 * may have been at any hour. It then matches any activity that a watch recorded on that day.
 */
function withOpenTime(kind: TrackerKind, entered: CheckInEntry, { hasOnlyDay, time }: CheckIn): CheckInEntry {
  if (!hasOnlyDay || (kind !== 'activity' && kind !== 'therapy')) return entered;
  const { start_time, end_time } = entered as CheckInEntry<'activity'>;
  if (start_time !== time || end_time !== time) return entered;
  const atEnd = `${dayOf(time)} 23:59:59`;
  return { ...entered, start_time: atEnd, end_time: atEnd } as CheckInEntry;
}

/** An entry in the journal, with its log. */
interface LoggedEntry {
  logged: Entry;
  opened: OpenedLog;
  key: string;
}

/** True if the entry has different start and end times. */
const hasDuration = ({ logged }: LoggedEntry): boolean => {
  const { start_time, end_time } = logged as { start_time?: string; end_time?: string };
  return start_time !== end_time;
};

/**
 * Returns the entries of the logs. Those with a duration come first, as a night without hours matches any
 * other.
 */
function findLoggedEntries(kind: TrackerKind, logs: readonly LogEntry[]): LoggedEntry[] {
  const all = logs.flatMap((log) => {
    const opened = checkInFromLog(log).opened!;
    return entriesOf(opened, kind).map((logged, place) => ({
      logged,
      opened,
      key: `${log.log_id} ${place}`,
    }));
  });
  return [...all.filter(hasDuration), ...all.filter((entry) => !hasDuration(entry))];
}

/**
 * Links entries that are already in the journal to their logs (`ofLog`), so that saving merges both: a
 * night that was logged on Today meanwhile, or a weight that also came from a scale. Each logged entry
 * is linked once: if a watch recorded two runs as one, the second run is saved as another. An opened log
 * stays as it is. `logsOn` returns the logs of the plan's person.
 */
export function linkToLoggedEntries(
  checkIn: CheckIn,
  planId: Id,
  logsOn: (day: string) => readonly LogEntry[],
): CheckIn {
  if (checkIn.opened) return checkIn;
  // Returns the kind's entries with content. Those that match a logged entry are merged with it and linked.
  const linkEntries = (kind: TrackerKind): CheckInEntry[] => {
    const { merge } = logKindOf(kind).step!;
    const linked = new Set<string>();
    return filledEntriesOf(checkIn, kind).map((entered) => {
      if (entered.ofLog) return entered;
      const day = dayOf(timeOfEntry(kind, entered) || checkIn.time);
      const logs = logsOn(day).filter((log) => mayHoldSameEntry(kind, planId, log));
      const { beside } = entered;
      const toCompare = withOpenTime(kind, entered, checkIn);
      // True if no other entry is linked to the logged one, and it isn't the night beside which a nap was
      // added.
      const canLink = ({ key, logged }: LoggedEntry) =>
        !linked.has(key) && !(beside && merge!(logged, beside as Entry));
      const match = findLoggedEntries(kind, logs).find(
        (candidate) => canLink(candidate) && merge!(candidate.logged, toCompare),
      );
      if (!match) return entered;
      linked.add(match.key);
      const { logged, opened } = match;
      const merged = merge!(logged, toCompare)!;
      return {
        ...completeMergedEntry(kind, logged, entered, merged),
        ofLog: { ...opened, entries: { [kind]: [logged] } },
      };
    });
  };
  const kinds = stepKinds.filter((kind) => logKindOf(kind).step!.merge);
  const entries = Object.fromEntries(kinds.map((kind) => [kind, linkEntries(kind)]));
  return { ...checkIn, entries: { ...checkIn.entries, ...entries } };
}
