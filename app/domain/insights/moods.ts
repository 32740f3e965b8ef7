import { average, percentOf } from '../basics/statistics';
import { dayOf, weekdayOf, weekdaysInOrder } from '../basics/dates';
import { logKinds } from '../logKinds';
import { moodBand } from '../logKinds/mood';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records/records';
import { countFactors, countNames, type Counted } from './counted';
import { highestOf } from './groups';

/** Feelings that were chosen with a mood: those of good ones, and those of low ones. */
const feelings = { good: 100, low: 101 };

/** Good or great, as the faces call it. A six is fine. */
const isGood = (value: number): boolean => value > 6;

interface MoodsOfWeekday {
  /** 0 for Sunday. */
  weekday: number;
  count: number;
  good: number;
  /** On how many dates there was one. */
  dates: number;
}

export interface MoodInsight {
  count: number;
  good: number;
  /** How often each of the five came, the lowest first. */
  bands: readonly number[];
  /** Monday first. */
  weekdays: readonly MoodsOfWeekday[];
  /** The one with the largest share of good moods, if it stands alone at the top. */
  happiest?: MoodsOfWeekday;
  /** What the moods of each day come to, by the day. */
  days: ReadonlyMap<string, number>;
  withGood: readonly Counted[];
  withLow: readonly Counted[];
  notes: readonly Counted[];
}

interface Mood {
  value: number;
  day: string;
  note: string;
}

const moodsIn = (log: LogEntry): Mood[] =>
  logKinds.mood.entriesIn(log).map(({ value, moodDate, moodNotes }) => ({
    value,
    day: dayOf(firstTime(moodDate, log.date_time)),
    note: moodNotes?.trim() ?? '',
  }));

function weekdaysOf(moods: readonly Mood[]): MoodsOfWeekday[] {
  return weekdaysInOrder().map((weekday) => {
    const own = moods.filter(({ day }) => weekdayOf(day) === weekday);
    return {
      weekday,
      count: own.length,
      good: own.filter(({ value }) => isGood(value)).length,
      dates: new Set(own.map(({ day }) => day)).size,
    };
  });
}

function happiestOf(weekdays: readonly MoodsOfWeekday[]): MoodsOfWeekday | undefined {
  const place = highestOf(
    weekdays.map(({ good, count, dates }) => ({ value: percentOf(good, count), dates })),
  );
  return place === undefined ? undefined : weekdays[place];
}

/** What the moods of these logs tell. */
export function moodInsight(logs: readonly LogEntry[]): MoodInsight {
  const moods = logs.flatMap(moodsIn);
  const weekdays = weekdaysOf(moods);
  const days = new Map<string, number[]>();
  for (const { day, value } of moods) days.set(day, [...(days.get(day) ?? []), value]);
  return {
    count: moods.length,
    good: moods.filter(({ value }) => isGood(value)).length,
    bands: [0, 1, 2, 3, 4].map((band) => moods.filter(({ value }) => moodBand(value) === band).length),
    weekdays,
    happiest: happiestOf(weekdays),
    days: new Map([...days].map(([day, values]) => [day, average(values)!])),
    // They are offered from a six on, and a six is no good mood yet.
    withGood: countFactors(
      logs.filter((log) => moodsIn(log).some(({ value }) => isGood(value))),
      feelings.good,
    ),
    withLow: countFactors(logs, feelings.low),
    notes: countNames(moods.flatMap(({ note }) => (note ? [note] : []))),
  };
}
