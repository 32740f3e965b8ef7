import { dayIn, timeBetween, timeOf } from '../basics/dates';
import { minutesSlept, type Night } from '../basics/nights';
import type { SleepRecord } from '../records/records';

/** A logged night in numbers. */
type NightNumbers = Readonly<Record<string, number | undefined>>;

const oneDay = 24 * 60;

/**
 * How long it was, what the person calls it, and how long it was from its beginning to its end: where the times can't be
 * right, just as long.
 */
export function nightNumbers({ value, sleep_type, start_time, end_time }: SleepRecord) {
  const hasTimes = dayIn(start_time) && dayIn(end_time);
  const lasting = hasTimes ? timeBetween(start_time, end_time) / 60_000 : 0;
  return {
    minutes: value,
    stage: Number(sleep_type ?? 0),
    lasting: lasting > oneDay ? value : Math.max(value, lasting),
  };
}

export interface NumberedNight {
  /** "YYYY-MM-DD HH:mm:ss" */
  end: string;
  numbers: NightNumbers;
}

const nightOf = ({ end, numbers: { minutes = 0, lasting = minutes } }: NumberedNight): Night => {
  const time = timeOf(end);
  return { start: new Date(time.getTime() - lasting * 60_000), end: time, minutes };
};

/** Asleep, in bed, deep, core, REM: the first that was noted of a night says how long it was. */
const stages = [0, 1, 2, 3, 4];
export const byStage = (nights: readonly NumberedNight[]): Night[][] =>
  stages.map((stage) => nights.filter(({ numbers }) => numbers.stage === stage).map(nightOf));

/** How long somebody slept, by the logs of a day: a night that was logged twice counts once. */
export const minutesLogged = (nights: readonly NumberedNight[]): number => minutesSlept(byStage(nights));
