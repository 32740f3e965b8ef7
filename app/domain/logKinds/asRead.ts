import type { ActivityLogItem, SleepRecord } from '../records/records';

type Read = Pick<ActivityLogItem, 'quantity'> | Pick<SleepRecord, 'value' | 'start_time' | 'end_time'>;

/** What an entry says of a reading, in one text: while it is still the one that was logged, nobody has corrected it. */
export const asRead = (entry: Read): string =>
  'quantity' in entry
    ? String(Number(entry.quantity ?? 0))
    : [Math.floor(entry.value), entry.start_time, entry.end_time].join(' ');
