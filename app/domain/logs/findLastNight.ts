import { parseTime } from '../basics/dates';
import { isAfternoonSleep, isShortSleep } from '../basics/nights';
import { itemKey, type IndexedLogs } from './logIndex';
import type { LogEntry, SleepRecord } from '../records/records';

/** Returns the nights and naps of these logs that have a duration. */
export const findSleepEntries = (logs: readonly LogEntry[]): SleepRecord[] =>
  logs.map(({ sleep_data }) => sleep_data).filter((night) => night?.value > 0);

/** In days with sleep. Older nights say nothing about the user's current habits. */
const maxSearchedDays = 30;

const isNight = ({ start_time, end_time, value }: SleepRecord): boolean =>
  !isShortSleep(value) &&
  !isAfternoonSleep({ start: parseTime(start_time), end: parseTime(end_time), minutes: value });

/**
 * Finds the newest night before `beforeDay`, in any plan: the longest sleep of its day. Skips naps, and
 * searches only the last 30 days with sleep. `logs` must be those of one person.
 */
export function findLastNight(logs: IndexedLogs, beforeDay?: string): SleepRecord | undefined {
  let daysLeft = maxSearchedDays;
  for (const day of logs.daysWith(itemKey('sleep'))) {
    if (beforeDay && day >= beforeDay) continue;
    if (daysLeft-- === 0) return undefined;
    const [longest] = findSleepEntries(logs.entriesOn(day))
      .filter(isNight)
      .sort((a, b) => b.value - a.value);
    if (longest) return longest;
  }
  return undefined;
}
