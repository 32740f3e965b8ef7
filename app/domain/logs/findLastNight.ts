import { isShortSleep } from '../basics/nights';
import { itemKey, type IndexedLogs } from './logIndex';
import type { LogEntry, SleepRecord } from '../records/records';

/** Returns the nights that have a duration. */
export const findNights = (logs: readonly LogEntry[]): SleepRecord[] =>
  logs.map(({ sleep_data }) => sleep_data).filter((night) => night?.value > 0);

/** In days with sleep. Older nights say nothing about the user's current habits. */
const maxSearchedDays = 30;

/** Finds the newest night before `until` in any plan, without naps. `logs` must be those of one person. */
export function findLastNight(logs: IndexedLogs, until?: string): SleepRecord | undefined {
  let left = maxSearchedDays;
  for (const day of logs.daysWith(itemKey('sleep'))) {
    if (until && day >= until) continue;
    if (left-- === 0) return undefined;
    const [latest] = findNights(logs.entriesOn(day))
      .filter(({ value }) => !isShortSleep(value))
      .sort((a, b) => (a.end_time < b.end_time ? 1 : -1));
    if (latest) return latest;
  }
  return undefined;
}
