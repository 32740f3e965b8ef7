import { dayText, daysBetween } from '../basics/dates';
import {
  groupByNight,
  isNap,
  minutesBetween,
  totalMinutes,
  minutesSlept,
  withoutShortSleeps,
  type Night,
  type NightByStage,
} from '../basics/nights';
import { sum } from '../basics/statistics';
import { logKinds } from '../logKinds';
import { groupByStage, getNightNumbers } from '../logKinds/nightNumbers';
import { firstValidTime } from '../logKinds/descriptionParts';
import type { LogEntry } from '../records/records';

/** The night that ends on a day, in hours. Undefined if it was neither logged nor recorded. */
export interface NightTimes {
  /**
   * Bedtime and wake time, counted from midnight at the beginning of the day: -1.5 for 10:30 PM the evening
   * before.
   */
  bed?: number;
  up?: number;
  /** The time in bed, awake or asleep, with naps. */
  inBed?: number;
  /** The time asleep, with naps, as in the chart. */
  slept?: number;
  /** The share of the time in bed that was slept, in percent. */
  efficiency?: number;
  deep?: number;
  rem?: number;
  /** REM and deep sleep together. */
  restorative?: number;
}

/** Returns the logged nights, grouped by stage: asleep, in bed, deep, core, REM. */
const readLoggedNights = (logs: readonly LogEntry[]): Night[][] =>
  groupByStage(
    logs.flatMap((log) =>
      logKinds.sleep
        .entriesIn(log)
        .filter(({ value }) => value > 0)
        .map((night) => ({
          end: firstValidTime(night.end_time, log.date_time),
          numbers: getNightNumbers(night),
        })),
    ),
  );

/** A part of a night, and its source. If sources overlap, the one with the lowest number counts. */
interface SleepSpan {
  from: Date;
  to: Date;
  night: Night;
  source: number;
}
const sources = { loggedAsleep: 0, watchedAsleep: 1, loggedInBed: 2, watchedInBed: 3 };

/**
 * Returns the night with its minutes in bed. For times asleep, that is the whole time from start to end;
 * times in bed have their own minutes, without those when the person was up.
 */
const withTimeInBed = ({ from, to, night, source }: SleepSpan): Night =>
  source === sources.loggedInBed || source === sources.watchedInBed
    ? night
    : { ...night, minutes: minutesBetween(from, to) };

const minutesInBed = (spans: readonly SleepSpan[]): number => totalMinutes(spans.map(withTimeInBed));

/** Counts the minutes asleep. Logged and recorded sleep at the same time counts once. */
const countMinutesAsleep = (spans: readonly SleepSpan[]): number =>
  minutesSlept(
    [sources.loggedAsleep, sources.watchedAsleep].map((asleepSource) =>
      spans.filter(({ source }) => source === asleepSource).map(({ night }) => night),
    ),
  );

/** Returns the hours from the beginning of the day to a time; negative for the evening before. */
const hoursSinceMidnight = (day: string, time: Date): number =>
  24 * daysBetween(day, dayText(time)) + time.getHours() + time.getMinutes() / 60;

const endOf = (spans: readonly SleepSpan[]): Date =>
  new Date(Math.max(...spans.map(({ to }) => to.getTime())));

/** Returns the hours of the first source that has any nights. */
const totalHours = (...sources: (readonly Night[])[]): number | undefined => {
  const nights = sources.find(({ length }) => length > 0);
  return nights && totalMinutes(nights) / 60;
};

/** Combines the logs of the day with what a phone or a watch has recorded of the nights that end on it. */
export function summarizeNight(
  day: string,
  logs: readonly LogEntry[],
  watched: readonly NightByStage[],
): NightTimes {
  const [asleep, inBed, deepLogs, core, remLogs] = readLoggedNights(logs);
  const recorded = (part: 'asleep' | 'inBed' | 'deep' | 'rem') =>
    watched.flatMap((night) => night[part] ?? []);
  // Logged sleep replaces recorded sleep at the same time: the user has corrected it.
  const recordedAsleep = recorded('asleep').filter(
    ({ start, end }) => !asleep.some((other) => other.start < end && start < other.end),
  );
  const groups = [asleep, recordedAsleep, inBed, recorded('inBed'), deepLogs, core, remLogs];
  const spans = groups.flatMap((nights, source) =>
    nights.map((night) => ({ from: night.start, to: night.end, night, source })),
  );
  const sleeps = groupByNight(spans);
  const [longest] = sleeps
    .filter((sleep) => !isNap({ start: sleep[0].from, end: endOf(sleep), minutes: minutesInBed(sleep) }))
    .sort((a, b) => minutesInBed(b) - minutesInBed(a));
  // If only a nap was logged, the length of the night isn't known.
  if (!longest) return {};
  const [minutes, minutesAsleep] = [minutesInBed(longest), countMinutesAsleep(longest)];
  const main = withoutShortSleeps(longest, minutesInBed);
  const [deep, rem] = [totalHours(deepLogs, recorded('deep')), totalHours(remLogs, recorded('rem'))];
  return {
    bed: hoursSinceMidnight(day, main[0].from),
    up: hoursSinceMidnight(day, endOf(main)),
    inBed: sum(sleeps.map(minutesInBed)) / 60,
    slept: minutesSlept(groups) / 60,
    // If both are equal, only one of them was logged.
    ...(minutesAsleep > 0 && minutesAsleep < minutes && { efficiency: (100 * minutesAsleep) / minutes }),
    deep,
    rem,
    ...((deep || rem) && { restorative: (deep ?? 0) + (rem ?? 0) }),
  };
}
