import type { Logs } from './cachedRecords';
import type { Write } from './writeRules/types';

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

interface JournalParts {
  logs: Pick<Logs, 'find' | 'on'>;
  queue: { all(): readonly Write[] };
}

/**
 * The number of a new log. Together with its date it is how the service tells a repeated request from a new log, so
 * no other log of that day may have it either. Nor may one that waits: its answer will be looked for by the number,
 * though the log itself may go by the service's already.
 */
export function newLogId({ logs, queue }: JournalParts, day: string, random?: () => number): number {
  const used = new Set(
    [...logs.on(day), ...queue.all().map(({ data }) => data)].map((log) => log.cache_log_id),
  );
  return newLocalId((id) => used.has(id) || logs.find(id) !== undefined, random);
}
