import type { Logs } from './cachedRecords';
import type { Write } from './writes';

/**
 * Ids that the phone gives until the service replaces them. The service's ids never get this high, and the
 * numbers fit into 32 bits.
 */
export const firstLocalId = 1_900_000_000;
const lastLocalId = 2_147_483_647;

/** The ids from here on belong to readings of health sources. */
const firstReadingId = 1_950_000_000;
/** There may be up to this many kinds of readings. */
const maxReadingKinds = 32;

export const isLocalId = (id: number | undefined | null): boolean =>
  id != null && id >= firstLocalId && id <= lastLocalId;

const randomLocalId = (random: () => number): number =>
  firstLocalId + Math.floor(random() * (firstReadingId - firstLocalId));

/** Creates a random local id that isn't in use on this phone. Returns the `preferred` one if it is free. */
export function createLocalId(
  isUsed: (id: number) => boolean,
  random: () => number = Math.random,
  preferred = randomLocalId(random),
): number {
  let id = preferred;
  while (isUsed(id)) id = id === firstReadingId - 1 ? firstLocalId : id + 1;
  return id;
}

/**
 * Returns the id of a reading's log, which is the same on every phone. `moment` distinguishes the readings of
 * one kind. The ids repeat: for seconds after ten weeks, for days and nights never in a lifetime.
 */
export const readingId = (kind: number, moment: number): number =>
  firstReadingId + ((moment * maxReadingKinds + kind) % (lastLocalId - firstReadingId + 1));

/**
 * Returns the number of the kind in a reading's id. The range of ids is a multiple of the number of kinds.
 */
export const kindOfReadingId = (id: number): number => (id - firstReadingId) % maxReadingKinds;

/** True if the log was imported from a health source. */
export const isReadingId = (id: number | undefined | null): boolean => isLocalId(id) && id! >= firstReadingId;

/** Returns a local id for a list item that has none, from its index. */
export const localIdAt = (index: number): number => firstLocalId + index;

/** Finds all local ids in a text, such as a request as JSON. */
export const findLocalIds = (text: string): string[] =>
  (text.match(/\d{10,}/g) ?? []).filter((digits) => digits.length === 10 && isLocalId(Number(digits)));

interface JournalParts {
  logs: Pick<Logs, 'find' | 'on'>;
  queue: { all(): readonly Write[] };
}

/**
 * Creates the id of a new log. The log keeps it as its `cache_log_id`, which connects it with its waiting
 * write. Returns the `preferred` id or, if that is in use, the next free one.
 */
export function createLogId(
  { logs, queue }: JournalParts,
  day: string,
  random?: () => number,
  preferred?: number,
): number {
  const used = new Set(
    [...logs.on(day), ...queue.all().map(({ data }) => data)].map((log) => log.cache_log_id),
  );
  return createLocalId((id) => used.has(id) || logs.find(id) !== undefined, random, preferred);
}
