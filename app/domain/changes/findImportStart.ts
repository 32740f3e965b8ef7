import { addDays, dayText } from '../basics/dates';
import type { HealthKind } from '../catalogues/healthKinds';
import type { LogEntry } from '../records/records';
import { isImportedAs } from './readings';

const maxLookBackDays = 365;
const maxDaysReadAgain = 30;

/**
 * Returns the day from which a health import continues on a phone that hasn't imported this kind before:
 * the day of the newest imported log, but at most 30 days ago. Returns today if there is no such log
 * within a year.
 */
export function findImportStart(logsOn: (day: string) => readonly LogEntry[], kind: HealthKind): string {
  const today = dayText();
  for (let days = 0; days <= maxLookBackDays; days++) {
    const isThere = logsOn(addDays(today, -days)).some((log) => isImportedAs(log, { kind }));
    if (isThere) return addDays(today, -Math.min(days, maxDaysReadAgain));
  }
  return today;
}
