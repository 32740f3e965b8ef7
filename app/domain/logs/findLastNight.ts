import { isShortSleep } from '../basics/nights';
import { itemKey, type IndexedLogs } from './logIndex';
import type { LogEntry, SleepRecord } from '../records/records';

/** Returns the nights and naps of these logs that have a duration. */
export const findSleepEntries = (logs: readonly LogEntry[]): SleepRecord[] =>
  logs.map(({ sleep_data }) => sleep_data).filter((night) => night?.value > 0);

/** In days with sleep. Older nights say nothing about the user's current habits. */
const maxSearchedDays = 30;

/**
 * Finds the newest night before `beforeDay`, in any plan. Skips naps, and searches only the last 30 days
 * with sleep. `logs` must be those of one person.
 */
export function findLastNight(logs: IndexedLogs, beforeDay?: string): SleepRecord | undefined {
  let daysLeft = maxSearchedDays;
  for (const day of logs.daysWith(itemKey('sleep'))) {
    if (beforeDay && day >= beforeDay) continue;
    if (daysLeft-- === 0) return undefined;
    const [latest] = findSleepEntries(logs.entriesOn(day))
      .filter(({ value }) => !isShortSleep(value))
      .sort((a, b) => (a.end_time < b.end_time ? 1 : -1));
    if (latest) return latest;
  }
  return undefined;
}
