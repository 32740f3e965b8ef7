import { addDays, dayText } from '../basics/dates';
import type { HealthKind } from '../catalogues/healthKinds';
import type { LogEntry } from '../records/records';
import { isOfKind } from './readings';

/** Nobody wants to read more than that again, in days. */
const lookBack = 30;

/**
 * The day of the newest reading of the kind in the journal: whoever reads it from now on leaves no hole behind it. Today,
 * when there is none of the last weeks.
 */
export function newestReading(logsOn: (day: string) => readonly LogEntry[], kind: HealthKind): string {
  const today = dayText();
  for (let days = 0; days <= lookBack; days++) {
    const day = addDays(today, -days);
    if (logsOn(day).some((log) => isOfKind(log, { kind }))) return day;
  }
  return today;
}
