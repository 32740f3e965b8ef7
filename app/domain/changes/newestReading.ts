import { addDays, dayText } from '../basics/dates';
import { healthKinds, type HealthKind } from '../catalogues/healthKinds';
import { isReadingId, kindInReadingId } from '../records/localIds';
import type { LogEntry } from '../records/records';

/** Nobody wants to read more than that again, in days. */
const lookBack = 30;

/**
 * The day of the newest reading of the kind in the journal: whoever reads it from now on leaves no hole behind it. Today,
 * when there is none of the last weeks.
 */
export function newestReading(logsOn: (day: string) => readonly LogEntry[], kind: HealthKind): string {
  const { number, clockNumber } = healthKinds[kind];
  const isOfKind = ({ cache_log_id: id }: LogEntry) =>
    isReadingId(id) && [number, clockNumber].includes(kindInReadingId(id!));
  const today = dayText();
  for (let days = 0; days <= lookBack; days++) {
    const day = addDays(today, -days);
    if (logsOn(day).some(isOfKind)) return day;
  }
  return today;
}
