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
import type { Transaction } from './transaction';

/** Entries that one plan can copy from another, with their fields for time and amount. */
const sharedFields = {
  measurement: ['start_time', 'value', 'unit'],
  symptom: ['symptom_start', 'scale', 'symptom_end'],
};

type EntryFilter = (entry: Row) => boolean;

/**
 * Returns the entry in the unit of the other one: one plan may use pounds and the other kilograms. An entry
 * that can't be converted keeps its value.
 */
const convertToUnitOf = (entry: Row, { unit }: Row): Row =>
  convertValue(entry as MeasurementValue, { weight: '' }, unit);

/**
 * Returns a function that is true if two entries have the same name, minute and amount, even in different
 * units. Takes the names of the fields with the time and the amount.
 */
const createEntryComparison =
  ([startField, amountField]: readonly string[]) =>
  (entry: Row, other: Row): boolean => {
    const minuteOf = (entry: Row) => String(entry[startField]).slice(0, 16);
    const amountTextOf = (entry: Row) => formatReading({ measured: { value: entry[amountField], unit: '' } });
    const hasAmountOf = (entry: Row, target: Row) =>
      amountTextOf(convertToUnitOf(entry, target)) === amountTextOf(target);
    return (
      hasSameMeaning(entry.name, other.name) &&
      minuteOf(entry) === minuteOf(other) &&
      (hasAmountOf(entry, other) || hasAmountOf(other, entry))
    );
  };

/**
 * Returns the other plan's log with its copies (`isCopy`) corrected. If the log holds nothing else, it moves
 * to the time of the log that the user has corrected. Otherwise, it keeps its time, and the copies stay on
 * its day.
 */
function withCorrection(
  log: LogEntry,
  kind: TrackerKind,
  isCopy: EntryFilter,
  correction: Row,
  correctedLogTime: string,
): LogEntry {
  const { read, write } = stepAccessOf(kind);
  const correctionOnDay = shiftDates(correction, daysBetween(dayOf(correctedLogTime), dayOf(log.date_time)));
  const corrected = write(
    log,
    read(log).map((entry) => (isCopy(entry) ? { ...entry, ...correctionOnDay } : entry)),
  );
  const rest = read(log).filter((entry) => !isCopy(entry));
  return isEmptyLog(write(log, rest)) ? moveLog(corrected, correctedLogTime) : corrected;
}

/**
 * After the user has corrected a measurement or symptom, corrects its copies in the person's other logs of
 * that day: entries with the same name, minute and amount. The check-in makes such copies when it offers the
 * value of another plan: “Last time: 81.5 kg (Heart)”. If the user has deleted the value, its copies stay.
 */
export function correctInOtherPlans(tx: Transaction, before: LogEntry, after: LogEntry): void {
  const logs = createPersonLogs(tx, (day) => tx.logs.on(day), before.stack_id)(dayOf(before.date_time));
  for (const [name, fields] of Object.entries(sharedFields)) {
    const kind = name as TrackerKind;
    const { read } = stepAccessOf(kind);
    const isSame = createEntryComparison(fields);
    /** Returns a filter for the entries that the log doesn't have. */
    const isEntryMissingIn = (log: LogEntry) => (entry: Row) =>
      !read(log).some((other) => isSame(entry, other));
    for (const outdated of read(before).filter(isEntryMissingIn(after))) {
      const corrected = read(after).find(
        (entry) => hasSameMeaning(entry.name, outdated.name) && isEntryMissingIn(before)(entry),
      );
      if (!corrected) continue;
      const isCopy = (entry: Row) => isSame(entry, outdated);
      const correction = Object.fromEntries(fields.map((field) => [field, corrected[field]]));
      for (const { log_id } of logs.filter((log) => read(log).some(isCopy)))
        updateLog(tx, log_id, (log) => withCorrection(log, kind, isCopy, correction, after.date_time));
    }
  }
}
