import { addDays, daysBetween } from './dates';

export interface Streak {
  /** Days in a row. */
  value: number;
  /** The last day of the run. */
  date: string | null;
}

const noStreak: Streak = { value: 0, date: null };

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
