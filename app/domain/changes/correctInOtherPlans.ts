import { dayOf, daysBetween } from '../basics/dates';
import { hasSameMeaning } from '../catalogues/displayName';
import { convertValue } from '../catalogues/measurementUnits';
import type { TrackerKind } from '../catalogues/trackers';
import { formatReading } from '../logKinds/importedEntries';
import { stepAccessOf } from '../logKinds/stepAccess';
import type { Row } from '../logs/mergeEntryLists';
import { isEmptyLog } from '../logs/logIndex';
import { createPersonLogs } from '../logs/createPersonLogs';
import { shiftDates, moveLog } from '../logs/moveLog';
import type { LogEntry, MeasurementValue } from '../records/records';
import { updateLog } from './logChanges';
import type { Tap } from './tap';

/** Entries that one plan can copy from another, with their fields for time and amount. */
const sharedFields = {
  measurement: ['start_time', 'value', 'unit'],
  symptom: ['symptom_start', 'scale', 'symptom_end'],
};

type EntryFilter = (one: Row) => boolean;

/** One plan may use pounds and the other kilograms. */
const convertToUnitOf = (entry: Row, { unit }: Row): Row =>
  convertValue(entry as MeasurementValue, { weight: '' }, unit);

/** Returns a function that is true if two entries have the same name, minute and amount. */
const createEntryComparison =
  ([start, amount]: readonly string[]) =>
  (one: Row, other: Row): boolean => {
    const minuteOf = (entry: Row) => String(entry[start]).slice(0, 16);
    const valueOf = (entry: Row) => formatReading({ measured: { value: entry[amount], unit: '' } });
    const isAsMuch = (entry: Row, as: Row) => valueOf(convertToUnitOf(entry, as)) === valueOf(as);
    return (
      hasSameMeaning(one.name, other.name) &&
      minuteOf(one) === minuteOf(other) &&
      (isAsMuch(one, other) || isAsMuch(other, one))
    );
  };

/**
 * Returns the other plan's log with the corrected entry. If the correction moves to another day, the log
 * moves only if it holds nothing else.
 */
function withCorrection(
  log: LogEntry,
  kind: TrackerKind,
  isMatch: EntryFilter,
  correction: Row,
  time: string,
): LogEntry {
  const { read, write } = stepAccessOf(kind);
  const correctionOnDay = shiftDates(correction, daysBetween(dayOf(time), dayOf(log.date_time)));
  const corrected = write(
    log,
    read(log).map((one) => (isMatch(one) ? { ...one, ...correctionOnDay } : one)),
  );
  const rest = read(log).filter((one) => !isMatch(one));
  return isEmptyLog(write(log, rest)) ? moveLog(corrected, time) : corrected;
}

/**
 * Corrects a value in all plans of the person. “Last time: 81.5 kg (Heart)” copies a value from one plan to
 * another; a correction of its amount or time applies to both copies.
 */
export function correctInOtherPlans(tap: Tap, before: LogEntry, after: LogEntry): void {
  const logs = createPersonLogs(tap, (day) => tap.logs.on(day), before.stack_id)(dayOf(before.date_time));
  for (const [name, fields] of Object.entries(sharedFields)) {
    const kind = name as TrackerKind;
    const { read } = stepAccessOf(kind);
    const isSame = createEntryComparison(fields);
    const missingIn = (log: LogEntry) => (entry: Row) => !read(log).some((other) => isSame(entry, other));
    for (const outdated of read(before).filter(missingIn(after))) {
      const corrected = read(after).find(
        (one) => hasSameMeaning(one.name, outdated.name) && missingIn(before)(one),
      );
      if (!corrected) continue;
      const isMatch = (entry: Row) => isSame(entry, outdated);
      const correction = Object.fromEntries(fields.map((field) => [field, corrected[field]]));
      for (const { log_id } of logs.filter((log) => read(log).some(isMatch)))
        updateLog(tap, log_id, (log) => withCorrection(log, kind, isMatch, correction, after.date_time));
    }
  }
}
