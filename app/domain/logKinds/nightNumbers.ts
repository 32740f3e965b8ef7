import { dayIn, msBetween, parseTime } from '../basics/dates';
import { minutesSlept, type Night } from '../basics/nights';
import type { SleepRecord } from '../records/records';

/** The numbers of a night by name, see `getNightNumbers`. */
type NightNumbers = Readonly<Record<string, number | undefined>>;

const minutesPerDay = 24 * 60;

/**
 * Returns the minutes slept, the sleep stage, and `span`, the minutes from start to end. If the times are
 * invalid, `span` is the minutes slept.
 */
export function getNightNumbers({ value, sleep_type, start_time, end_time }: SleepRecord) {
  const hasTimes = dayIn(start_time) && dayIn(end_time);
  const span = hasTimes ? msBetween(start_time, end_time) / 60_000 : 0;
  return {
    minutes: value,
    stage: Number(sleep_type ?? 0),
    span: span > minutesPerDay ? value : Math.max(value, span),
  };
}

export interface LoggedNight {
  /** "YYYY-MM-DD HH:mm:ss" */
  end: string;
  numbers: NightNumbers;
}

const toNight = ({ end, numbers: { minutes = 0, span = minutes } }: LoggedNight): Night => {
  const time = parseTime(end);
  return { start: new Date(time.getTime() - span * 60_000), end: time, minutes };
};

/** Asleep, in bed, deep, core, REM. */
const stages = [0, 1, 2, 3, 4];
/**
 * Returns a list of nights for each of the five stages, in the order that `minutesSlept` needs: if a night has
 * several stages, the first of them gives its length.
 */
export const groupByStage = (nights: readonly LoggedNight[]): Night[][] =>
  stages.map((stage) => nights.filter(({ numbers }) => numbers.stage === stage).map(toNight));

/** Returns the minutes slept in these nights. A night that was logged twice counts once. */
export const countMinutesAsleep = (nights: readonly LoggedNight[]): number =>
  minutesSlept(groupByStage(nights));
