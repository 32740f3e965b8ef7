import { daysIn, type DateRange } from '../basics/dateRange';
import { addDays, dayText } from '../basics/dates';
import { watchedNights, type SleepPiece } from '../basics/nights';
import { average, spread } from '../basics/statistics';
import { hasNotSlept } from '../logKinds/sleep';
import type { LogEntry } from '../records/records';
import { nightOfDay, type NightOfDay } from './dayOfSleep';

interface Measured {
  to: Date;
  value: number;
}

/** What phone and watch tell besides the logs. */
export interface SleepReadings {
  sleep: readonly SleepPiece[];
  /** Beats in a minute. */
  restingHeartRate: readonly Measured[];
  /** In milliseconds. */
  heartRateVariability: readonly Measured[];
}

interface SleepQuery extends DateRange {
  entriesOn(day: string): readonly LogEntry[];
  readings: SleepReadings;
  /** How long the person wishes to sleep, in hours; null where nobody here knows. What they need isn't known either, then. */
  goal?: number | null;
}

/** All that a day says of sleep; times in hours, shares of a hundred. */
export interface DayOfSleep extends NightOfDay {
  need?: number;
  /** What was missing to that. */
  debt?: number;
  /** How much of it was slept: more than all is all. */
  performance?: number;
  /** How much the day asked of the heart. */
  strain?: number;
  /** How alike bedtimes and wake times were lately. */
  consistency?: number;
}

export type SleepFigure = keyof DayOfSleep;

export interface SleepInsight {
  /** The first one first. */
  days: readonly string[];
  /** Each of them. */
  nights: readonly DayOfSleep[];
  /** The days before which the person didn't sleep, as they have said. */
  sleepless: readonly string[];
  /** How many have one. */
  count: number;
  /** Over the nights that there are. */
  average: DayOfSleep;
  /** How far bedtimes and wake times usually lie from that. */
  spread: Pick<DayOfSleep, 'bed' | 'up'>;
}

/** A night is seen with the two weeks before it, whichever days are shown: its figures stay the same. */
export const daysBefore = 14;

export function sleepInsight({ from, to, entriesOn, readings, goal }: SleepQuery): SleepInsight {
  const days = daysIn({ from: addDays(from, -daysBefore), to }).reverse();
  const watched = byDay(watchedNights(readings.sleep), ({ end }) => end);
  const pulses = byDay(readings.restingHeartRate, ({ to: time }) => time);
  const variabilities = byDay(readings.heartRateVariability, ({ to: time }) => time);
  const told = days.map((day): DayOfSleep => ({
    ...nightOfDay(day, entriesOn(day), watched(day)),
    ...strainOf(pulses(day), variabilities(day)),
  }));
  const nights = told.slice(daysBefore).map((night, place) => {
    const lately = told.slice(place, place + daysBefore + 1);
    return {
      ...night,
      ...(goal !== null && needOf(lately, goal || usualNeed)),
      ...consistencyOf(lately.slice(1)),
    };
  });
  const spreads = ofEach(spread, nights);
  const shown = days.slice(daysBefore);
  return {
    days: shown,
    nights,
    sleepless: shown.filter((day) => entriesOn(day).some(hasNotSlept)),
    count: valuesOf(nights, 'slept').length,
    average: withoutChance(ofEach(average, nights), spreads),
    spread: spreads,
  };
}

/** The days since the first night that nobody has logged one for. That of today may still come. */
export function missingNights(
  { days, nights, sleepless }: Pick<SleepInsight, 'days' | 'nights' | 'sleepless'>,
  today: string,
): string[] {
  const isTold = nights.map(({ slept }, place) => slept !== undefined || sleepless.includes(days[place]));
  return days.filter((day, place) => !isTold[place] && place > isTold.indexOf(true) && day < today);
}

/** Finds what is of a day. */
function byDay<One>(all: readonly One[], timeOf: (one: One) => Date): (day: string) => readonly One[] {
  const days = new Map<string, One[]>();
  for (const one of all) {
    const day = dayText(timeOf(one));
    days.set(day, [...(days.get(day) ?? []), one]);
  }
  return (day) => days.get(day) ?? [];
}

/** Of each figure what its nights come to. */
function ofEach(join: typeof average, nights: readonly DayOfSleep[]): DayOfSleep {
  const names = new Set(nights.flatMap((night) => Object.keys(night) as SleepFigure[]));
  return Object.fromEntries([...names].map((name) => [name, join(valuesOf(nights, name))]));
}

/** In hours. Times that lie further apart have no middle that somebody goes by. */
const widestSpread = 3;

/** Who sleeps by day in one week and at night in the next never goes to bed at the time between. */
function withoutChance({ bed, up, ...others }: DayOfSleep, spreads: DayOfSleep): DayOfSleep {
  const isUsual = (figure: 'bed' | 'up') => (spreads[figure] ?? 0) <= widestSpread;
  return { ...others, ...(isUsual('bed') && { bed }), ...(isUsual('up') && { up }) };
}

const valuesOf = (nights: readonly DayOfSleep[], name: SleepFigure): number[] =>
  nights.flatMap((night) => night[name] ?? []);

// ---------------------------------------------------------------- what a day asks for

/** A fast pulse that hardly varies says that the heart has not recovered. Neither tells it alone. */
function strainOf(
  ...measured: [pulses: readonly Measured[], variabilities: readonly Measured[]]
): DayOfSleep {
  const [pulse, variability] = measured.map((readings) => average(readings.map(({ value }) => value)));
  return pulse && variability ? { strain: Math.max(0, 10 * (pulse / variability) ** 1.5 - 4) } : {};
}

/** In hours, for somebody who has set no goal. */
const usualNeed = 7;
const mostForStrain = 1;
const mostForDebt = 2;

/** What the last of these nights had to bring: more after a hard day, and after nights that were too short. */
function needOf(nights: readonly DayOfSleep[], goal: number): DayOfSleep {
  const { slept } = nights.at(-1)!;
  if (slept === undefined) return {};
  let [need, debt] = [goal, 0];
  for (const night of nights) {
    if (night.slept === undefined) continue;
    const forStrain = Math.min(mostForStrain, 0.08 * (night.strain ?? 0));
    need = goal + forStrain + Math.min(mostForDebt, 0.58 * debt);
    debt = Math.max(0, need - night.slept);
  }
  return { need, debt, performance: Math.min(100, (100 * slept) / need) };
}

/** One night is like no other: it takes two. */
function consistencyOf(nights: readonly DayOfSleep[]): DayOfSleep {
  const [beds, ups] = [valuesOf(nights, 'bed'), valuesOf(nights, 'up')];
  if (nights.at(-1)!.bed === undefined || beds.length < 2) return {};
  return { consistency: Math.max(0, 100 * (1 - (spread(beds)! + spread(ups)!) / 24)) };
}
