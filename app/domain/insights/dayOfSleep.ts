import { dayText, daysBetween } from '../basics/dates';
import {
  byNight,
  isNap,
  minutesBetween,
  minutesOfAll,
  minutesSlept,
  withoutShortSleeps,
  type Night,
  type WatchedNight,
} from '../basics/nights';
import { sum } from '../basics/statistics';
import { logKinds } from '../logKinds';
import { byStage, nightNumbers } from '../logKinds/nightNumbers';
import { firstTime } from '../logKinds/wording';
import type { LogEntry } from '../records/records';

/** The night that ends on a day, in hours; nothing of what was neither logged nor read. */
export interface NightOfDay {
  /** To bed and up again, counted from the day's first midnight: -1.5 for half past ten the evening before. */
  bed?: number;
  up?: number;
  /** From one to the other, awake or asleep, and with the naps: nobody sleeps longer than they lie. */
  inBed?: number;
  /** With the naps of the day, as the chart of the time asleep has it. */
  slept?: number;
  /** How much of the time in bed was slept, of a hundred. */
  efficiency?: number;
  deep?: number;
  rem?: number;
  /** REM and deep sleep. */
  restorative?: number;
}

const loggedOn = (logs: readonly LogEntry[]): Night[][] =>
  byStage(
    logs.flatMap((log) =>
      logKinds.sleep
        .entriesIn(log)
        .filter(({ value }) => value > 0)
        .map((night) => ({ end: firstTime(night.end_time, log.date_time), numbers: nightNumbers(night) })),
    ),
  );

/** What tells of a night, and how: the first way holds where several tell of the same time. */
interface Told {
  from: Date;
  to: Date;
  night: Night;
  way: number;
}
const ways = { loggedAsleep: 0, watchedAsleep: 1, loggedInBed: 2, watchedInBed: 3 };

/** From when to when, with what lies between: but who was up between two times in bed was not in bed. */
const inBedFor = ({ from, to, night, way }: Told): Night =>
  way === ways.loggedInBed || way === ways.watchedInBed
    ? night
    : { ...night, minutes: minutesBetween(from, to) };

const minutesInBed = (told: readonly Told[]): number => minutesOfAll(told.map(inBedFor));

const asleepIn = (told: readonly Told[]): number =>
  minutesSlept(
    [ways.loggedAsleep, ways.watchedAsleep].map((wanted) =>
      told.filter(({ way }) => way === wanted).map(({ night }) => night),
    ),
  );

const hoursOn = (day: string, time: Date): number =>
  24 * daysBetween(day, dayText(time)) + time.getHours() + time.getMinutes() / 60;

const latest = (told: readonly Told[]): Date => new Date(Math.max(...told.map(({ to }) => to.getTime())));

const hoursOf = (...sources: (readonly Night[])[]): number | undefined => {
  const told = sources.find(({ length }) => length > 0);
  return told && minutesOfAll(told) / 60;
};

/** By the logs of the day, and by what a phone or a watch has noticed of the nights that end on it. */
export function nightOfDay(
  day: string,
  logs: readonly LogEntry[],
  watched: readonly WatchedNight[],
): NightOfDay {
  const [asleep, inBed, deepLogs, core, remLogs] = loggedOn(logs);
  const noticed = (part: 'asleep' | 'inBed' | 'deep' | 'rem') =>
    watched.flatMap((night) => night[part] ?? []);
  // Whoever has put right from when to when they slept has not slept as the watch tells it.
  const watchedAsleep = noticed('asleep').filter(
    ({ start, end }) => !asleep.some((one) => one.start < end && start < one.end),
  );
  const groups = [asleep, watchedAsleep, inBed, noticed('inBed'), deepLogs, core, remLogs];
  const told = groups.flatMap((nights, way) =>
    nights.map((night) => ({ from: night.start, to: night.end, night, way })),
  );
  const rests = byNight(told);
  const [longest] = rests
    .filter((one) => !isNap({ start: one[0].from, end: latest(one), minutes: minutesInBed(one) }))
    .sort((one, other) => minutesInBed(other) - minutesInBed(one));
  // Of somebody who has only logged a nap, nobody knows how long they slept that day.
  if (!longest) return {};
  const [minutes, minutesAsleep] = [minutesInBed(longest), asleepIn(longest)];
  const main = withoutShortSleeps(longest, minutesInBed);
  const [deep, rem] = [hoursOf(deepLogs, noticed('deep')), hoursOf(remLogs, noticed('rem'))];
  return {
    bed: hoursOn(day, main[0].from),
    up: hoursOn(day, latest(main)),
    inBed: sum(rests.map(minutesInBed)) / 60,
    slept: minutesSlept(groups) / 60,
    // Where both are the same, only one of them was told.
    ...(minutesAsleep > 0 && minutesAsleep < minutes && { efficiency: (100 * minutesAsleep) / minutes }),
    deep,
    rem,
    ...((deep || rem) && { restorative: (deep ?? 0) + (rem ?? 0) }),
  };
}
