import { nameKey } from '../catalogues/displayName';
import { logKinds } from '../logKinds';
import type { LogEntry, MeasurementValue } from '../records/records';

interface DatedLogs {
  /** Newest first. */
  days(): readonly string[];
  entriesOn(day: string): readonly LogEntry[];
}

/** Finds the last unit of each measurement, by `nameKey`. Used where the plans' own pages aren't cached. */
export function findLastUnits(logs: DatedLogs): ReadonlyMap<string, string> {
  const units = new Map<string, string>();
  for (const log of logs.days().flatMap((day) => logs.entriesOn(day))) {
    for (const { name, unit } of logKinds.measurement.pastEntries!(log) as MeasurementValue[]) {
      if (unit && !units.has(nameKey(name))) units.set(nameKey(name), unit);
    }
  }
  return units;
}
