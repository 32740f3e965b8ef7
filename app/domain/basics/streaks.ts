import { addDays, daysBetween } from './dates';

export interface Streak {
  /** Days in a row. */
  value: number;
  /** The last day of the run. */
  date: string | null;
}

const noStreak: Streak = { value: 0, date: null };

/** Days in a row up to today, or up to yesterday while today has no log yet. Days come newest first. */
export function currentStreak(logged: readonly string[], today: string): Streak {
  // A dose may be ticked ahead of its day.
  const days = logged.filter((day) => day <= today);
  const anchor = [today, addDays(today, -1)].find((day) => days.includes(day));
  if (!anchor) return noStreak;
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
