import { average, sum } from '../basics/statistics';
import { timeBetween } from '../basics/dates';
import { stoolColors } from '../basics/sharedConstants';
import { logKinds } from '../logKinds';
import { hasStool, noMovement, stoolFactors } from '../logKinds/stool';
import { firstTime } from '../logKinds/wording';
import type { LogEntry, StoolItem } from '../records/records';
import { countFactors, type Counted } from './counted';
import { datesOf, fewestDates, groupsBy, momentOf, type Moment } from './groups';

/** As entries keep them: no movement, then the seven forms. */
export const stoolValues = [1, 2, 3, 4, 5, 6, 7, 8] as const;
const colors = stoolColors.map((_, place) => place + 1);
const sizes = [1, 2, 3];

/** Minutes up to which a movement belongs to each of the first three; the fourth holds all others. */
const limits = [2, 5, 10];

/** More of them than not were in these hours. */
export interface UsualHours {
  from: number;
  to: number;
  count: number;
}

export interface StoolInsight {
  /** How often each came: no movement, then the seven forms. */
  forms: readonly number[];
  /** Of all forms. */
  movements: number;
  /** How many of them on one day. */
  aDay?: number;
  colors: readonly number[];
  sizes: readonly number[];
  /** For each of the seven forms, how often it came on one such weekday, Monday first. */
  weekdays: readonly (readonly (number | undefined)[])[];
  /** For each of the seven forms, how often it came in each hour. */
  hours: readonly (readonly number[])[];
  usualHours?: UsualHours;
  /** Of movements of which somebody noted how long they took. */
  timed: {
    count: number;
    minutes: number;
    average?: number;
    /** Up to 2, 5 and 10 minutes, and longer. */
    lengths: readonly number[];
  };
  factors: readonly Counted[];
}

interface Movement extends Moment, Pick<StoolItem, 's_type' | 'color' | 'quant'> {
  /** 0 where nobody noted an end. */
  minutes: number;
}

const minutesBetween = (start: string, end: string): number =>
  Math.max(0, timeBetween(start, end) / 60_000) || 0;

const movementsIn = (log: LogEntry): Movement[] =>
  logKinds.stool
    .entriesIn(log)
    .filter((entry) => hasStool(entry))
    .map(({ s_type, color, quant, start_time, end_time }) => ({
      s_type: Number(s_type),
      color: Number(color),
      quant: Number(quant),
      minutes: minutesBetween(start_time, end_time),
      ...momentOf(firstTime(start_time, log.date_time), log),
    }));

const countEach = (values: readonly number[], found: readonly number[]): number[] =>
  values.map((value) => found.filter((one) => one === value).length);

/** The shortest time of up to three hours in which more than half of them were, if no other is like it. */
function usualHoursOf(movements: readonly Movement[]): UsualHours | undefined {
  if (datesOf(movements) < fewestDates) return undefined;
  const byHour = groupsBy('hour', []).map(({ has }) => movements.filter(has).length);
  for (const length of [1, 2, 3]) {
    const [first, second] = byHour
      .slice(length - 1)
      .map((_, from) => ({ from, to: from + length, count: sum(byHour.slice(from, from + length)) }))
      .sort((one, other) => other.count - one.count);
    if (first.count > movements.length / 2 && first.count > second.count) return first;
  }
  return undefined;
}

/** What the movements of these logs tell. `days`: those that tell how often there was one. */
export function stoolInsight(logs: readonly LogEntry[], days: readonly string[]): StoolInsight {
  const isCounted = ({ day }: Moment) => days.includes(day);
  const all = logs.flatMap(movementsIn);
  const movements = all.filter(({ s_type }) => s_type !== noMovement);
  const forms = stoolValues.slice(1).map((value) => movements.filter(({ s_type }) => s_type === value));
  const hours = groupsBy('hour', days);
  const minutes = movements.flatMap((one) => (one.minutes > 0 ? [one.minutes] : []));
  const lengthOf = (taken: number) => limits.filter((limit) => taken > limit).length;
  return {
    forms: countEach(
      stoolValues,
      all.map(({ s_type }) => s_type),
    ),
    movements: movements.length,
    aDay: days.length > 0 ? movements.filter(isCounted).length / days.length : undefined,
    colors: countEach(
      colors,
      movements.map(({ color }) => color),
    ),
    sizes: countEach(
      sizes,
      movements.map(({ quant }) => quant),
    ),
    weekdays: forms.map((ofForm) =>
      groupsBy('weekday', days).map((group) =>
        group.days > 0 ? ofForm.filter(isCounted).filter(group.has).length / group.days : undefined,
      ),
    ),
    hours: forms.map((ofForm) => hours.map(({ has }) => ofForm.filter(has).length)),
    usualHours: usualHoursOf(movements),
    timed: {
      count: minutes.length,
      minutes: sum(minutes),
      average: average(minutes),
      lengths: countEach([0, 1, 2, 3], minutes.map(lengthOf)),
    },
    factors: countFactors(logs, stoolFactors),
  };
}
