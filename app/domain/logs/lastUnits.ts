import { nameKey } from '../catalogues/displayName';
import { logKinds } from '../logKinds';
import type { LogEntry, MeasurementValue } from '../records/records';

interface DatedLogs {
  /** Newest first. */
  days(): readonly string[];
  entriesOn(day: string): readonly LogEntry[];
}

/** The unit in which each measurement was entered last, by `nameKey`: for whom the plans' own pages aren't here. */
export function lastUnits(logs: DatedLogs): ReadonlyMap<string, string> {
  const units = new Map<string, string>();
  for (const log of logs.days().flatMap((day) => logs.entriesOn(day))) {
    for (const { name, unit } of logKinds.measurement.pastIn!(log) as MeasurementValue[]) {
      if (unit && !units.has(nameKey(name))) units.set(nameKey(name), unit);
    }
  }
  return units;
}
