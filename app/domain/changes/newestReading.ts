import { addDays, dayText } from '../basics/dates';
import type { HealthKind } from '../catalogues/healthKinds';
import type { LogEntry } from '../records/records';
import { isOfKind } from './readings';

/** In days. Whoever has let nothing in for longer begins anew. */
const lookBack = 365;
/** Nobody wants to read more than that again. */
const readAgain = 30;

/**
 * From where on a kind is read that was read before, be it on another phone: from its newest reading in the journal, so that
 * no hole is left behind it, or from 30 days ago. From today on, when there is none.
 */
export function newestReading(logsOn: (day: string) => readonly LogEntry[], kind: HealthKind): string {
  const today = dayText();
  for (let days = 0; days <= lookBack; days++) {
    const isThere = logsOn(addDays(today, -days)).some((log) => isOfKind(log, { kind }));
    if (isThere) return addDays(today, -Math.min(days, readAgain));
  }
  return today;
}
