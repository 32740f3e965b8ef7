import type { ActivityLogItem, FromSource, MeasurementValue, SleepRecord } from '../records/records';

type Read =
  | Pick<ActivityLogItem, 'quantity'>
  | Pick<SleepRecord, 'value' | 'start_time' | 'end_time'>
  | { measured: Pick<MeasurementValue, 'value' | 'unit'> };

/** What an entry says of a reading, in one text: while it is still the one that was logged, nobody has corrected it. */
export function asRead(entry: Read): string {
  if ('quantity' in entry) return String(Number(entry.quantity ?? 0));
  if ('end_time' in entry) return [Math.floor(entry.value), entry.start_time, entry.end_time].join(' ');
  const { value, unit } = entry.measured;
  return [typeof value === 'object' ? `${value.top}/${value.bottom}` : Number(value), unit ?? ''].join(' ');
}

/** From when to when the source had told a night, whatever the person has made of it since. */
export function nightAsTold({
  logged_as,
}: FromSource): Pick<SleepRecord, 'start_time' | 'end_time'> | undefined {
  const [, start_time, end_time] = /^\d+ (.{19}) (.{19})$/.exec(logged_as ?? '') ?? [];
  return end_time ? { start_time, end_time } : undefined;
}

/**
 * A day's total or average that came in by itself has no time of day, only the day's midnight. Whoever gives it one has
 * made it theirs.
 */
export const isOfWholeDay = ({ source_total }: FromSource, time: string): boolean =>
  source_total !== undefined && time.endsWith('00:00:00');
