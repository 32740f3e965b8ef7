import type { Logs } from './cachedRecords';

/** Ids below this were made on a phone; the service's begin above it. */
const firstServiceId = 1_000_001;
const smallIds = 10_000;

export const isLocalId = (id: number | undefined | null): boolean =>
  id != null && id > 0 && id < firstServiceId;

/**
 * A whole number from 1 to 10000 that nothing undelivered uses. When so much waits that these run out, as after
 * a large import, ids go up to 999999.
 */
export function newLocalId(isUsed: (id: number) => boolean, random: () => number = Math.random): number {
  for (let attempt = 0; attempt < 50; attempt++) {
    const id = Math.floor(random() * smallIds) + 1;
    if (!isUsed(id)) return id;
  }
  for (let id = smallIds + 1; id < 1_000_000; id++) if (!isUsed(id)) return id;
  throw new Error('Too many entries wait to be sent');
}

/**
 * The number of a new log. Together with its date it is how the service tells a repeated request from a new log, so
 * no other log of that day may have it either.
 */
export function newLogId(logs: Pick<Logs, 'find' | 'on'>, day: string, random?: () => number): number {
  const usedThatDay = new Set(logs.on(day).map((entry) => entry.cache_log_id));
  return newLocalId((id) => usedThatDay.has(id) || logs.find(id) !== undefined, random);
}
