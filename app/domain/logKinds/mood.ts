import { commaText } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { average } from './summaries';
import type { LogEntry, MoodRecord } from '../records/records';
import { wellnessTone } from '../basics/severity';
import { ownScreen } from './answering';
import { once } from './holding';
import type { LogKind } from './types';
import { firstTime, namesOf, notesOf } from './wording';

const moods = [
  'terrible',
  'factor_meh',
  'factor_fine',
  'factor_skin_good',
  'factor_digestion_great',
] as const;

/** Which of the five it is, from 0 to 4: two values each, and what the moods of a day come to belongs to the nearest. */
export const moodBand = (value: number): number =>
  Math.min(Math.max(Math.ceil(Math.round(value) / 2), 1), 5) - 1;

/** "Great" for 9 and 10, "Terrible" for 1 and 2. */
export const moodWord = (value: number): string => translations[moods[moodBand(value)]];

/** Logs of long ago hold the mood as a number. */
export function moodOf({ mood: kept, date_time }: LogEntry): 0 | MoodRecord {
  if (typeof kept === 'object') return kept ?? 0;
  return kept > 0 ? { value: kept, moodNotes: '', moodDate: date_time } : 0;
}

export const mood: LogKind<MoodRecord> = {
  ...once<MoodRecord>(
    (log) => {
      const entry = moodOf(log);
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
  ...ownScreen,

  step: {
    event: 's_mood',
    shortcut: 'Mood',
    question: 'rate_mood',
    factors: [100, 101],
    keepsFactors: true,
    hasContent: ({ value }) => value > 0,
    holdsOne: true,
    line: ([entry]) => commaText([`${moodWord(entry.value)} ${entry.value}/10`, namesOf(entry.factors)]),
  },
  words: ({ value, moodNotes, moodDate }, log) => ({
    name: '',
    value: String(value),
    tone: wellnessTone(value),
    time: firstTime(moodDate, log.date_time),
    details: [{ text: moodWord(value) }],
    ...notesOf(moodNotes),
  }),
  numbers: ({ value }) => ({ value }),
  history: { title: 'mood_1', label: 'mood_1', summary: average },
};
