import { addDays, timeOf, timeText, weekdayOf } from '@/domain/basics/dates';
import type { Chance } from './chance';

/** What a day was like. All that is logged on it follows from this, so that charts show what belongs together. */
export interface Day {
  date: string;
  chance: Chance;
  isWeekend: boolean;
  /** 0 to 1 */
  stress: number;
  /** Minutes. */
  sleep: number;
  bedTime: string;
  wakeTime: string;
  isSpicy: boolean;
  coffees: number;
  /** 0 to 10 */
  headache: number;
  bloating: number;
  energy: number;
  mood: number;
  celsius: number;
  inches: number;
  humidity: number;
  sky: string;
  kilograms: number;
  screenHours: number;
  isPeriodStart: boolean;
}

const cycleLength = 28;
const clamp = (value: number, low = 0, high = 10) => Math.min(high, Math.max(low, Math.round(value)));
const two = (part: number) => String(part).padStart(2, '0');

/** "23:10:00" for 1390 and for -50 minutes after midnight. */
export const clockAt = (minutes: number): string => {
  const inDay = ((Math.round(minutes) % 1440) + 1440) % 1440;
  return `${two(Math.floor(inDay / 60))}:${two(inDay % 60)}:00`;
};

const isLow = (inches: number): boolean => inches < 29.75;

function skyUnder(inches: number, chance: Chance): string {
  if (inches > 30.05) return chance.pick(['Clear', 'Mostly clear']);
  return isLow(inches) ? chance.pick(['Rain', 'Drizzle']) : 'Cloudy';
}

/** `ago` days before the last one; what changes slowly goes by it. */
export function makeDay(date: string, ago: number, chance: Chance): Day {
  const [, month, dayOfMonth] = date.split('-').map(Number);
  const isWeekend = [0, 6].includes(weekdayOf(date));
  const season = Math.cos(((month - 7 + dayOfMonth / 30) / 12) * 2 * Math.PI);
  const inches = chance.around(29.95, 0.45);

  const stress = Math.min(
    1,
    Math.max(0, chance.around(isWeekend ? 0.25 : 0.5, 0.35) + 0.12 * Math.sin(ago / 17)),
  );
  const bedAt = Math.round(chance.around(isWeekend ? 30 : -35, 45));
  const sleep = clamp(chance.around(465 - stress * 90, 60), 240, 600);
  const bedTime = `${bedAt < 0 ? addDays(date, -1) : date} ${clockAt(bedAt)}`;
  const isSpicy = chance.falls(isWeekend ? 0.35 : 0.18);
  const coffees = chance.whole(0, stress > 0.55 ? 3 : 2);
  const isShort = sleep < 390;

  const headache = clamp(
    chance.around(1.2 + stress * 3 + (isShort ? 2 : 0) + (isLow(inches) ? 2 : 0) - 2.2, 2),
  );
  // Over the year the belly gets better.
  const bloating = clamp(chance.around(1.6 + (isSpicy ? 3.5 : 0) + coffees * 0.5 + ago / 160, 1.8));
  const energy = clamp(chance.around(7.2 - stress * 2.5 - (isShort ? 2 : 0) - headache * 0.25, 1.5), 1);
  return {
    date,
    chance,
    isWeekend,
    stress,
    sleep,
    bedTime,
    // In the night in which clocks go forward, they show an hour more.
    wakeTime: timeText(new Date(timeOf(bedTime).getTime() + (sleep + chance.whole(5, 25)) * 60_000)),
    isSpicy,
    coffees,
    headache,
    bloating,
    energy,
    mood: clamp(chance.around(energy * 0.6 + 3.2 - bloating * 0.15, 1.5), 1),
    celsius: Math.round((11 + season * 10 + chance.around(0, 6)) * 10) / 10,
    inches: Math.round(inches * 100) / 100,
    humidity: clamp(chance.around(68 - season * 8, 22), 25, 100),
    sky: skyUnder(inches, chance),
    kilograms: Math.round((65.4 + ago / 130 + chance.around(0, 0.5)) * 10) / 10,
    screenHours: Math.round(chance.around(isWeekend ? 4 : 7.5, 2) * 2) / 2,
    isPeriodStart: ago % cycleLength === 11,
  };
}
