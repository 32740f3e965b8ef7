import { addDays, daysBetween } from './dates';

export interface Streak {
  /** Days in a row. */
  value: number;
  /** The last day of the run. */
  date: string | null;
}

export const noStreak: Streak = { value: 0, date: null };

/** Days in a row up to today, or up to yesterday while today has no log yet. Days come newest first. */
export function currentStreak(days: readonly string[], today: string): Streak {
  const anchor = [today, addDays(today, -1)].find((day) => days.includes(day));
  if (!anchor) return noStreak;
  // A log dated in the future stands before the anchor and ends the count at once.
  if (days[0] !== anchor) return { value: 1, date: anchor };
  return { value: runLength(days, 0), date: anchor };
}

/** The longest run of days ever; of equal ones the newest. Days come newest first. */
export function bestStreak(days: readonly string[]): Streak {
  let best = noStreak;
  for (let start = 0; start < days.length;) {
    const length = runLength(days, start);
    if (length > best.value) best = { value: length, date: days[start] };
    start += length;
  }
  return best;
}

function runLength(days: readonly string[], start: number): number {
  let end = start + 1;
  while (end < days.length && daysBetween(days[end], days[end - 1]) === 1) end++;
  return end - start;
}

/** "2d 5m": the time since then, without the parts that are 0; "+1m" for less than a minute. */
export function elapsedTime(since: Date, now: Date): string {
  const seconds = Math.floor((now.getTime() - since.getTime()) / 1000);
  const minutes = Math.floor(seconds / 60);
  if (minutes < 1) return seconds > 0 ? '+1m' : '';
  const parts = [
    [Math.floor(minutes / 1440), 'd'],
    [Math.floor(minutes / 60) % 24, 'h'],
    [minutes % 60, 'm'],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map(([count, unit]) => count + unit)
    .join(' ');
}
