import { addDays, parseTime, timeText, weekdayOf } from '@/domain/basics/dates';
import type { SeededRandom } from './seededRandom';

/**
 * What a simulated day was like. All logs of the day are derived from it, so that the charts show
 * connections.
 */
export interface Day {
  date: string;
  random: SeededRandom;
  isWeekend: boolean;
  /** 0 to 1 */
  stress: number;
  /** In minutes. */
  sleep: number;
  bedTime: string;
  wakeTime: string;
  /** True if the user has eaten spicy food. */
  isSpicy: boolean;
  coffees: number;
  /** 0 to 10 */
  headache: number;
  bloating: number;
  energy: number;
  mood: number;
  celsius: number;
  /** Air pressure in inches of mercury. */
  pressure: number;
  humidity: number;
  sky: string;
  kilograms: number;
  screenHours: number;
  isPeriodStart: boolean;
}

const cycleLength = 28;
const roundWithin = (value: number, low = 0, high = 10) => Math.min(high, Math.max(low, Math.round(value)));
const padTwo = (part: number) => String(part).padStart(2, '0');

/** Returns a time of day: "23:10:00" for 1390 minutes after midnight, and for -50. */
export const clockAt = (minutes: number): string => {
  const inDay = ((Math.round(minutes) % 1440) + 1440) % 1440;
  return `${padTwo(Math.floor(inDay / 60))}:${padTwo(inDay % 60)}:00`;
};

const isLowPressure = (pressure: number): boolean => pressure < 29.75;

/** Returns the weather that fits the air pressure, in inches of mercury: "Rain" or "Drizzle" if it is low. */
function chooseSky(pressure: number, random: SeededRandom): string {
  if (pressure > 30.05) return random.pick(['Clear', 'Mostly clear']);
  return isLowPressure(pressure) ? random.pick(['Rain', 'Drizzle']) : 'Cloudy';
}

/** Simulates a day. Slow changes, such as of the weight, follow from `daysAgo`. */
export function createDay(date: string, daysAgo: number, random: SeededRandom): Day {
  const [, month, dayOfMonth] = date.split('-').map(Number);
  const isWeekend = [0, 6].includes(weekdayOf(date));
  const season = Math.cos(((month - 7 + dayOfMonth / 30) / 12) * 2 * Math.PI);
  const pressure = random.around(29.95, 0.45);

  const stress = Math.min(
    1,
    Math.max(0, random.around(isWeekend ? 0.25 : 0.5, 0.35) + 0.12 * Math.sin(daysAgo / 17)),
  );
  const bedMinutes = Math.round(random.around(isWeekend ? 30 : -35, 45));
  const sleep = roundWithin(random.around(465 - stress * 90, 60), 240, 600);
  const bedTime = `${bedMinutes < 0 ? addDays(date, -1) : date} ${clockAt(bedMinutes)}`;
  const isSpicy = random.isTrue(isWeekend ? 0.35 : 0.18);
  const coffees = random.integer(0, stress > 0.55 ? 3 : 2);
  const isShortNight = sleep < 390;

  const headache = roundWithin(
    random.around(1.2 + stress * 3 + (isShortNight ? 2 : 0) + (isLowPressure(pressure) ? 2 : 0) - 2.2, 2),
  );
  // Bloating gets less over the year.
  const bloating = roundWithin(random.around(1.6 + (isSpicy ? 3.5 : 0) + coffees * 0.5 + daysAgo / 160, 1.8));
  const energy = roundWithin(
    random.around(7.2 - stress * 2.5 - (isShortNight ? 2 : 0) - headache * 0.25, 1.5),
    1,
  );
  return {
    date,
    random,
    isWeekend,
    stress,
    sleep,
    bedTime,
    // Calculate with real time, as in the night before daylight saving time begins, clocks skip an hour.
    wakeTime: timeText(new Date(parseTime(bedTime).getTime() + (sleep + random.integer(5, 25)) * 60_000)),
    isSpicy,
    coffees,
    headache,
    bloating,
    energy,
    mood: roundWithin(random.around(energy * 0.6 + 3.2 - bloating * 0.15, 1.5), 1),
    celsius: Math.round((11 + season * 10 + random.around(0, 6)) * 10) / 10,
    pressure: Math.round(pressure * 100) / 100,
    humidity: roundWithin(random.around(68 - season * 8, 22), 25, 100),
    sky: chooseSky(pressure, random),
    kilograms: Math.round((65.4 + daysAgo / 130 + random.around(0, 0.5)) * 10) / 10,
    screenHours: Math.round(random.around(isWeekend ? 4 : 7.5, 2) * 2) / 2,
    isPeriodStart: daysAgo % cycleLength === 11,
  };
}
