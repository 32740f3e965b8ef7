import { addDays, dayText } from '@/domain/basics/dates';
import type { KeyRange } from '@/platform/storage.types';

/** All rows of the journal except the past months. */
export const journalPrefix = 'journal/';
/** One row for each unsent write. */
export const writePrefix = 'journal/write/';
/**
 * Ids of the writes that were sent, but whose answer isn't stored yet: the service may know them. If this row is
 * missing, it may know all stored writes.
 */
export const attemptedWritesKey = 'journal/attempted';
/** One row for the logs of each recent day. */
export const dayPrefix = 'journal/log/';
/** One row for each past month: its index in the first line, then a line for each day. */
export const pastMonthPrefix = 'past/';
/** One row for each photo, as a data URL. */
export const photoPrefix = 'photo/';

/** The service's date of the last merged answer. The phone sends it to fetch only later changes. */
export const lastOnlineDateKey = 'lastOnlineDate';
/** Rows that couldn't be read, kept in case a later version can. */
export const quarantinePrefix = 'aside/';

export const keysWithPrefix = (prefix: string): KeyRange => [prefix, `${prefix}\uffff`];

/** How many days of logs the first screen and the regular import of health data need. */
const recentDays = 8;

/** Returns the first day whose logs are loaded before the first screen shows. */
export const firstRecentDay = (): string => addDays(dayText(), -recentDays);

/** Returns the ranges of rows that are loaded after the first screen shows, in key order. */
export const deferredRows = (): KeyRange[] => [
  [dayPrefix, dayPrefix + firstRecentDay()],
  keysWithPrefix(pastMonthPrefix),
  keysWithPrefix(photoPrefix),
];
