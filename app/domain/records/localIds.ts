import type { Logs } from './cachedRecords';
import type { Write } from './writes';

/**
 * The phone's own numbers. A service counts from 1 and does not get this far, and they are whole numbers that fit
 * everywhere: nobody can mistake one for the other.
 */
export const firstLocalId = 1_900_000_000;
const lastLocalId = 2_147_483_647;

/** From here on, numbers belong to readings of health sources. */
const firstReading = 1_950_000_000;
/** More than there are kinds of readings. */
const kindsOfReadings = 32;

export const isLocalId = (id: number | undefined | null): boolean =>
  id != null && id >= firstLocalId && id <= lastLocalId;

/** A random number for something made on this phone, that nothing else here uses. */
export function newLocalId(isUsed: (id: number) => boolean, random: () => number = Math.random): number {
  let id = firstLocalId + Math.floor(random() * (firstReading - firstLocalId));
  while (isUsed(id)) id = id === firstReading - 1 ? firstLocalId : id + 1;
  return id;
}

/**
 * The number of a reading's log, the same on every phone. `moment` is whatever tells it from the others of its kind. The
 * numbers come round again: of seconds after ten weeks, of days and nights not in a lifetime.
 */
export const readingId = (kind: number, moment: number): number =>
  firstReading + ((moment * kindsOfReadings + kind) % (lastLocalId - firstReading + 1));

/** The kind in a reading's number: all of them fit a whole number of times between the first and the last. */
export const kindInReadingId = (id: number): number => (id - firstReading) % kindsOfReadings;

/** Whether the log came from a health source by itself. */
export const isReadingId = (id: number | undefined | null): boolean => isLocalId(id) && id! >= firstReading;

/** What stands in a list and has no number yet is known by its place. */
export const idAtPlace = (place: number): number => firstLocalId + place;

/** The phone's own numbers that a text names. */
export const localIdsIn = (text: string): string[] =>
  (text.match(/\d{10,}/g) ?? []).filter((digits) => digits.length === 10 && isLocalId(Number(digits)));

interface JournalParts {
  logs: Pick<Logs, 'find' | 'on'>;
  queue: { all(): readonly Write[] };
}

/**
 * The number of a new log. It stays with the log as its `cache_log_id`, and the answer to a log that waits is looked
 * for by it.
 */
export function newLogId({ logs, queue }: JournalParts, day: string, random?: () => number): number {
  const used = new Set(
    [...logs.on(day), ...queue.all().map(({ data }) => data)].map((log) => log.cache_log_id),
  );
  return newLocalId((id) => used.has(id) || logs.find(id) !== undefined, random);
}
