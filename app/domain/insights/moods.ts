import { average, percentage } from '../basics/statistics';
import { dayOf, weekdayOf, weekdaysInOrder } from '../basics/dates';
import { logKinds } from '../logKinds';
import { moodLevel } from '../logKinds/mood';
import { firstValidTime } from '../logKinds/descriptionParts';
import type { LogEntry } from '../records/records';
import { countFactors, countNames, type NameCount } from './countNames';
import { findHighest } from './groups';

/** The factor categories of the feelings that are offered with good and with low moods. */
const feelingCategories = { good: 100, low: 101 };

/** True for "good" and "great". A six is only "fine". */
const isGood = (value: number): boolean => value > 6;

interface MoodsOfWeekday {
  /** 0 for Sunday. */
  weekday: number;
  count: number;
  good: number;
  /** The number of dates with a mood. */
  dates: number;
}

export interface MoodInsight {
  count: number;
  good: number;
  /** The number of moods for each of the five faces, the lowest first. */
  bands: readonly number[];
  /** In the order of the user's calendar. */
  weekdays: readonly MoodsOfWeekday[];
  /** The weekday with the largest share of good moods, if no other has the same. */
  happiest?: MoodsOfWeekday;
  /** The average mood of each day. */
  days: ReadonlyMap<string, number>;
  withGood: readonly NameCount[];
  withLow: readonly NameCount[];
  notes: readonly NameCount[];
}

interface Mood {
  value: number;
  day: string;
  note: string;
}

const readMoods = (log: LogEntry): Mood[] =>
  logKinds.mood.entriesIn(log).map(({ value, moodDate, moodNotes }) => ({
    value,
    day: dayOf(firstValidTime(moodDate, log.date_time)),
    note: moodNotes?.trim() ?? '',
  }));

function groupByWeekday(moods: readonly Mood[]): MoodsOfWeekday[] {
  return weekdaysInOrder().map((weekday) => {
    const ofWeekday = moods.filter(({ day }) => weekdayOf(day) === weekday);
    return {
      weekday,
      count: ofWeekday.length,
      good: ofWeekday.filter(({ value }) => isGood(value)).length,
      dates: new Set(ofWeekday.map(({ day }) => day)).size,
    };
  });
}

/** Returns the weekday with the largest share of good moods, if it stands out. */
function findHappiest(weekdays: readonly MoodsOfWeekday[]): MoodsOfWeekday | undefined {
  const place = findHighest(
    weekdays.map(({ good, count, dates }) => ({ value: percentage(good, count), dates })),
  );
  return place === undefined ? undefined : weekdays[place];
}

/** Evaluates the moods of these logs. */
export function createMoodInsight(logs: readonly LogEntry[]): MoodInsight {
  const moods = logs.flatMap(readMoods);
  const weekdays = groupByWeekday(moods);
  const days = new Map<string, number[]>();
  for (const { day, value } of moods) days.set(day, [...(days.get(day) ?? []), value]);
  return {
    count: moods.length,
    good: moods.filter(({ value }) => isGood(value)).length,
    bands: [0, 1, 2, 3, 4].map((band) => moods.filter(({ value }) => moodLevel(value) === band).length),
    weekdays,
    happiest: findHappiest(weekdays),
    days: new Map([...days].map(([day, values]) => [day, average(values)!])),
    // The feelings of good moods are offered from a six on, but a six isn't a good mood yet.
    withGood: countFactors(
      logs.filter((log) => readMoods(log).some(({ value }) => isGood(value))),
      feelingCategories.good,
    ),
    withLow: countFactors(logs, feelingCategories.low),
    notes: countNames(moods.flatMap(({ note }) => (note ? [note] : []))),
  };
}
