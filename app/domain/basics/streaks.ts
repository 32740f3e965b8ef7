import { addDays, daysBetween } from './dates';

export interface Streak {
  /** The number of days in a row. */
  value: number;
  /** The last of these days. */
  date: string | null;
}

const noStreak: Streak = { value: 0, date: null };

/**
 * Returns the streak that ends today or, while today has no log yet, yesterday. `logged` has the newest day
 * first.
 */
export function currentStreak(logged: readonly string[], today: string): Streak {
  // A dose can be ticked before its day.
  const days = logged.filter((day) => day <= today);
  const anchor = [today, addDays(today, -1)].find((day) => days.includes(day));
  if (!anchor) return noStreak;
  return { value: runLength(days, 0), date: anchor };
}

/** Returns the longest streak, of equal ones the newest. `days` has the newest day first. */
export function bestStreak(days: readonly string[]): Streak {
  let best = noStreak;
  for (let start = 0; start < days.length;) {
    const length = runLength(days, start);
    if (length > best.value) best = { value: length, date: days[start] };
    start += length;
  }
  return best;
}

/** Returns how many days in a row the list has from an index on. */
function runLength(days: readonly string[], start: number): number {
  let end = start + 1;
  while (end < days.length && daysBetween(days[end], days[end - 1]) === 1) end++;
  return end - start;
}
