import type { ActivityLogItem, FromSource, MeasurementValue, SleepRecord } from '../records/records';

type ReadingEntry =
  | Pick<ActivityLogItem, 'quantity'>
  | Pick<SleepRecord, 'value' | 'start_time' | 'end_time'>
  | { measured: Pick<MeasurementValue, 'value' | 'unit'> };

/**
 * Formats an entry's value as `logged_as` stores it when it is imported. As long as both are equal, the user
 * hasn't corrected the entry.
 */
export function formatReading(entry: ReadingEntry): string {
  if ('quantity' in entry) return String(Number(entry.quantity ?? 0));
  if ('end_time' in entry) return [Math.floor(entry.value), entry.start_time, entry.end_time].join(' ');
  const { value, unit } = entry.measured;
  return [typeof value === 'object' ? `${value.top}/${value.bottom}` : Number(value), unit ?? ''].join(' ');
}

/**
 * Returns the imported start and end of a night, even if the user has changed them since. Returns
 * undefined for a night that wasn't imported.
 */
export function getImportedNightTimes({
  logged_as,
}: FromSource): Pick<SleepRecord, 'start_time' | 'end_time'> | undefined {
  const [, start_time, end_time] = /^\d+ (.{19}) (.{19})$/.exec(logged_as ?? '') ?? [];
  return end_time ? { start_time, end_time } : undefined;
}

/**
 * True for an imported total or average of a whole day. It has midnight as its time, until the user gives it
 * another one.
 */
export const isWholeDayReading = ({ source_total }: FromSource, time: string): boolean =>
  source_total !== undefined && time.endsWith('00:00:00');
