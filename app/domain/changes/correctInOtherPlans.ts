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

type EntryFilter = (entry: Row) => boolean;

/**
 * Returns the entry in the unit of the other one, if it can be converted: one plan may use pounds and
 * the other kilograms.
 */
const convertToUnitOf = (entry: Row, { unit }: Row): Row =>
  convertValue(entry as MeasurementValue, { weight: '' }, unit);

/**
 * Returns a function that is true if two entries have the same name, minute and amount, even in
 * different units.
 */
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
 * Returns the other plan's log with the corrected entry. If it holds nothing else, it moves to the time
 * of the log that was corrected. Otherwise, the entry stays on its day.
 */
function withCorrection(
  log: LogEntry,
  kind: TrackerKind,
  isMatch: EntryFilter,
  correction: Row,
  correctedLogTime: string,
): LogEntry {
  const { read, write } = stepAccessOf(kind);
  const correctionOnDay = shiftDates(correction, daysBetween(dayOf(correctedLogTime), dayOf(log.date_time)));
  const corrected = write(
    log,
    read(log).map((entry) => (isMatch(entry) ? { ...entry, ...correctionOnDay } : entry)),
  );
  const rest = read(log).filter((entry) => !isMatch(entry));
  return isEmptyLog(write(log, rest)) ? moveLog(corrected, correctedLogTime) : corrected;
}

/**
 * Applies the correction of a measurement or symptom to its copies in the person's other logs of that
 * day. “Last time: 81.5 kg (Heart)” copies a value from one plan to another; a new amount or time is
 * meant for both. Deleted values stay in the other logs.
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
        (entry) => hasSameMeaning(entry.name, outdated.name) && missingIn(before)(entry),
      );
      if (!corrected) continue;
      const isMatch = (entry: Row) => isSame(entry, outdated);
      const correction = Object.fromEntries(fields.map((field) => [field, corrected[field]]));
      for (const { log_id } of logs.filter((log) => read(log).some(isMatch)))
        updateLog(tap, log_id, (log) => withCorrection(log, kind, isMatch, correction, after.date_time));
    }
  }
}
