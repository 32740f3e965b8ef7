import { average, sum } from '../basics/statistics';
import { msBetween } from '../basics/dates';
import { stoolColors } from '../basics/sharedConstants';
import { logKinds } from '../logKinds';
import { isAboutStool, noMovement, stoolFactorCategory } from '../logKinds/stool';
import { firstValidTime } from '../logKinds/descriptionParts';
import type { LogEntry, StoolItem } from '../records/records';
import { countFactors, type NameCount } from './countNames';
import { countDates, minDates, createGroups, momentOf, type Moment } from './groups';

/** The stored values of `s_type`: no movement, then the seven forms. */
export const stoolValues = [1, 2, 3, 4, 5, 6, 7, 8] as const;
const colors = stoolColors.map((_, place) => place + 1);
const sizes = [1, 2, 3];

/** Groups of durations, by their longest minute. The fourth group has all longer movements. */
const durationLimits = [2, 5, 10];

/** The hours in which most movements were: from the start of `from` to that of `to`. */
export interface UsualHours {
  from: number;
  to: number;
  count: number;
}

export interface StoolInsight {
  /** The number of entries for each value of `stoolValues`. */
  forms: readonly number[];
  /** The number of movements, without entries that say there was none. */
  movements: number;
  /** The average number of movements a day. */
  perDay?: number;
  colors: readonly number[];
  sizes: readonly number[];
  /**
   * For each of the seven forms, the average number of movements on each weekday, in the order of the
   * user's calendar.
   */
  weekdays: readonly (readonly (number | undefined)[])[];
  /** For each of the seven forms, the number of movements in each hour of the day. */
  hours: readonly (readonly number[])[];
  usualHours?: UsualHours;
  /** The movements whose duration was logged. */
  timed: {
    count: number;
    minutes: number;
    average?: number;
    /** The number of movements of up to 2, 5 and 10 minutes, and of longer ones. */
    lengths: readonly number[];
  };
  factors: readonly NameCount[];
}

interface Movement extends Moment, Pick<StoolItem, 's_type' | 'color' | 'quant'> {
  /** The duration; 0 if it wasn't logged. */
  minutes: number;
}

const durationInMinutes = (start: string, end: string): number =>
  Math.max(0, msBetween(start, end) / 60_000) || 0;

/** Returns the stool entries of a log, also those that say there was no movement, but none of urine alone. */
const readStoolEntries = (log: LogEntry): Movement[] =>
  logKinds.stool
    .entriesIn(log)
    .filter((entry) => isAboutStool(entry))
    .map(({ s_type, color, quant, start_time, end_time }) => ({
      s_type: Number(s_type),
      color: Number(color),
      quant: Number(quant),
      minutes: durationInMinutes(start_time, end_time),
      ...momentOf(firstValidTime(start_time, log.date_time), log),
    }));

/** Counts how often each of `values` is in `found`. */
const countValues = (values: readonly number[], found: readonly number[]): number[] =>
  values.map((value) => found.filter((other) => other === value).length);

/**
 * Finds the shortest period of up to three hours with more than half of the movements, if no other
 * period has as many. Movements on fewer than three dates have none.
 */
function findUsualHours(movements: readonly Movement[]): UsualHours | undefined {
  if (countDates(movements) < minDates) return undefined;
  const byHour = createGroups('hour', []).map(({ has }) => movements.filter(has).length);
  for (const length of [1, 2, 3]) {
    const [first, second] = byHour
      .slice(length - 1)
      .map((_, from) => ({ from, to: from + length, count: sum(byHour.slice(from, from + length)) }))
      .sort((a, b) => b.count - a.count);
    if (first.count > movements.length / 2 && first.count > second.count) return first;
  }
  return undefined;
}

/**
 * Evaluates the movements of these logs. Frequencies are computed from `days` alone: see `findCountedDays`.
 */
export function createStoolInsight(logs: readonly LogEntry[], days: readonly string[]): StoolInsight {
  const isOnCountedDay = ({ day }: Moment) => days.includes(day);
  const all = logs.flatMap(readStoolEntries);
  const movements = all.filter(({ s_type }) => s_type !== noMovement);
  const forms = stoolValues.slice(1).map((value) => movements.filter(({ s_type }) => s_type === value));
  const hours = createGroups('hour', days);
  const minutes = movements.flatMap((movement) => (movement.minutes > 0 ? [movement.minutes] : []));
  const durationGroupOf = (minutesTaken: number) =>
    durationLimits.filter((limit) => minutesTaken > limit).length;
  return {
    forms: countValues(
      stoolValues,
      all.map(({ s_type }) => s_type),
    ),
    movements: movements.length,
    perDay: days.length > 0 ? movements.filter(isOnCountedDay).length / days.length : undefined,
    colors: countValues(
      colors,
      movements.map(({ color }) => color),
    ),
    sizes: countValues(
      sizes,
      movements.map(({ quant }) => quant),
    ),
    weekdays: forms.map((ofForm) =>
      createGroups('weekday', days).map((group) =>
        group.days > 0 ? ofForm.filter(isOnCountedDay).filter(group.has).length / group.days : undefined,
      ),
    ),
    hours: forms.map((ofForm) => hours.map(({ has }) => ofForm.filter(has).length)),
    usualHours: findUsualHours(movements),
    timed: {
      count: minutes.length,
      minutes: sum(minutes),
      average: average(minutes),
      lengths: countValues([0, 1, 2, 3], minutes.map(durationGroupOf)),
    },
    factors: countFactors(logs, stoolFactorCategory),
  };
}
