import { daysIn, type DateRange } from '../basics/dateRange';
import { addDays, dayText } from '../basics/dates';
import { nightsByStage, type SleepSegment } from '../basics/nights';
import { average, standardDeviation } from '../basics/statistics';
import { hasNotSlept } from '../logKinds/sleep';
import type { LogEntry } from '../records/records';
import { summarizeNight, type NightTimes } from './summarizeNight';

interface HeartReading {
  to: Date;
  value: number;
}

/** The readings from a phone or watch. */
export interface SleepReadings {
  sleep: readonly SleepSegment[];
  /** In beats per minute. */
  restingHeartRate: readonly HeartReading[];
  /** In milliseconds. */
  heartRateVariability: readonly HeartReading[];
}

interface SleepQuery extends DateRange {
  entriesOn(day: string): readonly LogEntry[];
  readings: SleepReadings;
  /**
   * How many hours the person wants to sleep. Null if it isn't known, as for someone else: then no need is
   * computed. Undefined if no goal is set.
   */
  goal?: number | null;
}

/** The figures of the night that ends on a day. Times are in hours, shares in percent. */
export interface NightFigures extends NightTimes {
  need?: number;
  /** The hours that were missing to the need. */
  debt?: number;
  /** The share of the need that was slept, at most 100. */
  performance?: number;
  /** How little the heart has recovered, from pulse and variability. */
  strain?: number;
  /** How similar the bedtimes and wake times of the last two weeks were. */
  consistency?: number;
}

export type SleepFigure = keyof NightFigures;

export interface SleepInsight {
  /** The oldest day first. */
  days: readonly string[];
  /** The figures for each of `days`. */
  nights: readonly NightFigures[];
  /** The days for which the user has logged that they didn't sleep. */
  sleepless: readonly string[];
  /** The number of days with a night. */
  count: number;
  /** The average of each figure, over the nights that have it. */
  average: NightFigures;
  /** The standard deviation of bedtimes and wake times. */
  spread: Pick<NightFigures, 'bed' | 'up'>;
}

/**
 * The need and the consistency of a night depend on this many days before it. They are always read as well,
 * so that its figures don't change with the shown range.
 */
export const historyDays = 14;

/** Evaluates the nights of a range, from logs and from readings of a phone or watch. */
export function createSleepInsight({ from, to, entriesOn, readings, goal }: SleepQuery): SleepInsight {
  const days = daysIn({ from: addDays(from, -historyDays), to }).reverse();
  const recordedOn = groupByDay(nightsByStage(readings.sleep), ({ end }) => end);
  const pulses = groupByDay(readings.restingHeartRate, ({ to: time }) => time);
  const variabilities = groupByDay(readings.heartRateVariability, ({ to: time }) => time);
  const allNights = days.map((day): NightFigures => ({
    ...summarizeNight(day, entriesOn(day), recordedOn(day)),
    ...computeStrain(pulses(day), variabilities(day)),
  }));
  const nights = allNights.slice(historyDays).map((night, place) => {
    const recentNights = allNights.slice(place, place + historyDays + 1);
    return {
      ...night,
      ...(goal !== null && computeNeed(recentNights, goal || defaultNeed)),
      ...computeConsistency(recentNights.slice(1)),
    };
  });
  const spreads = summarizeFigures(standardDeviation, nights);
  const shown = days.slice(historyDays);
  return {
    days: shown,
    nights,
    sleepless: shown.filter((day) => entriesOn(day).some(hasNotSlept)),
    count: valuesOf(nights, 'slept').length,
    average: withoutIrregularTimes(summarizeFigures(average, nights), spreads),
    spread: spreads,
  };
}

/** Returns the past days without a logged night, after the first one that has a night. */
export function findMissingNights(
  { days, nights, sleepless }: Pick<SleepInsight, 'days' | 'nights' | 'sleepless'>,
  today: string,
): string[] {
  const isLogged = nights.map(({ slept }, place) => slept !== undefined || sleepless.includes(days[place]));
  return days.filter((day, place) => !isLogged[place] && place > isLogged.indexOf(true) && day < today);
}

/** Groups the items by day, and returns a function that finds those of a day. */
function groupByDay<Item>(
  all: readonly Item[],
  timeOf: (item: Item) => Date,
): (day: string) => readonly Item[] {
  const days = new Map<string, Item[]>();
  for (const item of all) {
    const day = dayText(timeOf(item));
    days.set(day, [...(days.get(day) ?? []), item]);
  }
  return (day) => days.get(day) ?? [];
}

/** Applies `summarize` to the values of each figure. */
function summarizeFigures(summarize: typeof average, nights: readonly NightFigures[]): NightFigures {
  const names = new Set(nights.flatMap((night) => Object.keys(night) as SleepFigure[]));
  return Object.fromEntries([...names].map((name) => [name, summarize(valuesOf(nights, name))]));
}

/** If bedtimes have a larger standard deviation than this, in hours, their average means nothing. */
const maxSpread = 3;

/**
 * Removes irregular bedtimes and wake times: in shift work, the average is a time at which the person never
 * goes to bed.
 */
function withoutIrregularTimes({ bed, up, ...others }: NightFigures, spreads: NightFigures): NightFigures {
  const isRegular = (figure: 'bed' | 'up') => (spreads[figure] ?? 0) <= maxSpread;
  return { ...others, ...(isRegular('bed') && { bed }), ...(isRegular('up') && { up }) };
}

const valuesOf = (nights: readonly NightFigures[], name: SleepFigure): number[] =>
  nights.flatMap((night) => night[name] ?? []);

// ---------------------------------------------------------------- strain, need and consistency

/**
 * Computes the strain from the resting pulse and its variability. A fast pulse that hardly varies shows that
 * the heart hasn't recovered.
 */
function computeStrain(
  ...measured: [pulses: readonly HeartReading[], variabilities: readonly HeartReading[]]
): NightFigures {
  const [pulse, variability] = measured.map((readings) => average(readings.map(({ value }) => value)));
  return pulse && variability ? { strain: Math.max(0, 10 * (pulse / variability) ** 1.5 - 4) } : {};
}

/** In hours, if no goal is set. */
const defaultNeed = 7;
const maxNeedForStrain = 1;
const maxNeedForDebt = 2;

/**
 * Computes how much sleep was needed in the last of these nights, how much was missing, and which share
 * of the need was slept. More is needed after a day of high strain, and after nights that were too
 * short.
 */
function computeNeed(nights: readonly NightFigures[], goal: number): NightFigures {
  const { slept } = nights.at(-1)!;
  if (slept === undefined) return {};
  let [need, debt] = [goal, 0];
  for (const night of nights) {
    if (night.slept === undefined) continue;
    const forStrain = Math.min(maxNeedForStrain, 0.08 * (night.strain ?? 0));
    need = goal + forStrain + Math.min(maxNeedForDebt, 0.58 * debt);
    debt = Math.max(0, need - night.slept);
  }
  return { need, debt, performance: Math.min(100, (100 * slept) / need) };
}

/** Computes how regular bedtimes and wake times were. This needs at least two nights. */
function computeConsistency(nights: readonly NightFigures[]): NightFigures {
  const [beds, ups] = [valuesOf(nights, 'bed'), valuesOf(nights, 'up')];
  if (nights.at(-1)!.bed === undefined || beds.length < 2) return {};
  return { consistency: Math.max(0, 100 * (1 - (standardDeviation(beds)! + standardDeviation(ups)!) / 24)) };
}
