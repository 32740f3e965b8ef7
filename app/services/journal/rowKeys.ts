import { addDays, dayText } from '@/domain/basics/dates';
import type { KeyRange } from '@/platform/storage.types';

/** All rows of the journal but its past months. */
export const journalRows = 'journal/';
/** A day's logs. */
export const dayKey = 'journal/log/';
/** A past month is bound in one row: its index, then a line for each day. */
export const pastKey = 'past/';
/** Photos travel as long texts. Each is kept in a row of its own. */
export const photoKey = 'photo/';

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
