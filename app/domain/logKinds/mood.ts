/*
 * Defines the single mood of a log, a value from 1 to 10 that is shown with one of five names and
 * a tone. Logs store it as an object or a bare number, and `readMood` turns both into one form, so
 * the entry access builds on it. A value of 0 stands for no mood throughout.
 */
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { summarizeAverage } from './summaries';
import type { LogEntry, MoodRecord } from '../records/records';
import { wellnessTone } from '../basics/severity';
import { answeredOnOwnScreen } from './answerValues';
import { createSingleEntryAccess } from './entryAccess';
import type { LogKind } from './types';
import { firstValidTime, joinFactorNames, describeNotes } from './descriptionParts';

/**
 * Must stay ordered from worst to best, because `moodLevel` returns an index into it. For 7, half
 * is 3.5, rounded up 4, minus 1 is 3: the fourth name.
 */
const moodNames = [
  'terrible',
  'factor_meh',
  'factor_fine',
  'factor_skin_good',
  'factor_digestion_great',
] as const;

/** Returns which of the five moods a value from 1 to 10 is, from 0 to 4. */
export const moodLevel = (value: number): number =>
  Math.min(Math.max(Math.ceil(Math.round(value) / 2), 1), 5) - 1;

/** "Great" for 9 and 10, "Terrible" for 1 and 2. */
export const moodName = (value: number): string => translations[moodNames[moodLevel(value)]];

/** Returns the mood of a log, or 0 if it has none. Old logs store it as a number. */
export function readMood({ mood: stored, date_time }: LogEntry): 0 | MoodRecord {
  // `typeof null` is "object" too, so a null mood ends here and becomes 0.
  if (typeof stored === 'object') return stored ?? 0;
  // A bare number has no time or notes of its own, so the log's time is used. An undefined mood
  // fails the comparison and gives 0.
  return stored > 0 ? { value: stored, moodNotes: '', moodDate: date_time } : 0;
}

export const mood: LogKind<MoodRecord> = {
  ...createSingleEntryAccess<MoodRecord>(
    (log) => {
      const entry = readMood(log);
      // `readMood` returns stored objects unchecked, so one with the value 0 is dropped here.
      return entry && entry.value > 0 && entry;
    },
    (entry) => ({ mood: entry ?? 0 }),
  ),
  name: () => '',
  value: ({ value }) => String(value),
  time: ({ moodDate }) => moodDate,
  wholeLog: { time: (log) => (log.mood ? log.mood.moodDate : null) },
  needsOwnLog: true,

  empty: (time) => ({ value: 0, moodNotes: '', moodDate: time }),
  ...answeredOnOwnScreen,

  step: {
    event: 's_mood',
    shortcut: 'Mood',
    question: 'rate_mood',
    factorCategories: [100, 101],
    hasOwnFactors: true,
    hasContent: ({ value }) => value > 0,
    hasOneEntry: true,
    // Reads only the first entry, so the list must not be empty.
    rowText: ([entry]) =>
      joinWithCommas([`${moodName(entry.value)} ${entry.value}/10`, joinFactorNames(entry.factors)]),
  },
  describe: ({ value, moodNotes, moodDate }, log) => ({
    name: '',
    value: String(value),
    tone: wellnessTone(value),
    time: firstValidTime(moodDate, log.date_time),
    details: [{ text: moodName(value) }],
    ...describeNotes(moodNotes),
  }),
  numbers: ({ value }) => ({ value }),
  history: { title: 'mood_1', label: 'mood_1', summary: summarizeAverage },
};
