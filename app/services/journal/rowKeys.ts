import { addDays, dayText } from '@/domain/basics/dates';
import type { KeyRange } from '@/platform/storage.types';

/** All rows of the journal but its past months. */
export const journalRows = 'journal/';
/** A write that waits for a connection. */
export const writeKey = 'journal/write/';
/** The writes that a run has begun to send: what came of them is unknown until their answer was stored. */
export const attemptedKey = 'journal/attempted';
/** A day's logs. */
export const dayKey = 'journal/log/';
/** A past month is bound in one row: its index, then a line for each day. */
export const pastKey = 'past/';
/** Photos travel as long texts. Each is kept in a row of its own. */
export const photoKey = 'photo/';

/** The service's date of the last answer that was merged, sent back to ask for what changed since. */
export const lastOnlineDateKey = 'lastOnlineDate';
/** Stored texts that this app can't read. */
export const asideRows = 'aside/';

/** All keys that begin with the text. */
export const withPrefix = (prefix: string): KeyRange => [prefix, `${prefix}\uffff`];

/** The first screen shows nothing older, and the watch tells nothing older, in days. */
const recentDays = 8;

/** The first day whose logs a start waits for. */
export const firstRecentDay = (): string => addDays(dayText(), -recentDays);

/** The rows that no start waits for, in the order of their keys. */
export const laterRows = (): KeyRange[] => [
  [dayKey, dayKey + firstRecentDay()],
  withPrefix(pastKey),
  withPrefix(photoKey),
];
