import { average, percentOf } from '../basics/statistics';
import { dayOf, weekdayOf } from '../basics/dates';
import { logKinds } from '../logKinds';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records/records';
import { countNames, type Counted } from './counted';

/** Feelings that were chosen with a mood: those of good ones, and those of low ones. */
const feelings = { good: 100, low: 101 };

/** Good or great, as the faces call it. A six is fine. */
const isGood = (value: number): boolean => value > 6;

/** Terrible, meh, fine, good, great: two values each. */
const bandOf = (value: number): number => Math.min(Math.ceil(value / 2), 5) - 1;

/** A weekday is named when it has moods of so many dates. */
const fewestDates = 3;

export interface MoodsOfWeekday {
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

const feelingsIn = (logs: readonly LogEntry[], category: number): Counted[] =>
  countNames(
    logs.flatMap(({ factorsArray = [] }) =>
      factorsArray.filter(({ category_id }) => Number(category_id) === category).map(({ name }) => name),
    ),
  );

const mondayFirst = [1, 2, 3, 4, 5, 6, 0];

function weekdaysOf(moods: readonly Mood[]): MoodsOfWeekday[] {
  return mondayFirst.map((weekday) => {
    const own = moods.filter(({ day }) => weekdayOf(day) === weekday);
    return {
      weekday,
      count: own.length,
      good: own.filter(({ value }) => isGood(value)).length,
      dates: new Set(own.map(({ day }) => day)).size,
    };
  });
}

/** The happiest of those that were seen often enough. None where two are alike, or none was good. */
function happiestOf(weekdays: readonly MoodsOfWeekday[]): MoodsOfWeekday | undefined {
  const shareOf = ({ good, count }: MoodsOfWeekday) => percentOf(good, count) ?? 0;
  const [first, second] = weekdays
    .filter(({ dates }) => dates >= fewestDates)
    .sort((one, other) => shareOf(other) - shareOf(one));
  if (!first || !second || first.good === 0) return undefined;
  return shareOf(first) > shareOf(second) ? first : undefined;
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
    bands: [0, 1, 2, 3, 4].map((band) => moods.filter(({ value }) => bandOf(value) === band).length),
    weekdays,
    happiest: happiestOf(weekdays),
    days: new Map([...days].map(([day, values]) => [day, average(values)!])),
    withGood: feelingsIn(logs, feelings.good),
    withLow: feelingsIn(logs, feelings.low),
    notes: countNames(moods.flatMap(({ note }) => (note ? [note] : []))),
  };
}
