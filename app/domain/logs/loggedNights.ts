import { isShortSleep } from '../basics/nights';
import { itemKey, type IndexedLogs } from './logIndex';
import type { LogEntry, SleepRecord } from '../records/records';

/** The nights that say how long they were. */
export const nightsIn = (logs: readonly LogEntry[]): SleepRecord[] =>
  logs.map(({ sleep_data }) => sleep_data).filter((night) => night?.value > 0);

/** A night from longer ago is none that the person goes by, in days with sleep. */
const searched = 30;

/** The newest one that was no nap, of a day before `until`, whichever plan has it. The logs are those of one person. */
export function lastLoggedNight(logs: IndexedLogs, until?: string): SleepRecord | undefined {
  let left = searched;
  for (const day of logs.daysWith(itemKey('sleep'))) {
    if (until && day >= until) continue;
    if (left-- === 0) return undefined;
    const [latest] = nightsIn(logs.entriesOn(day))
      .filter(({ value }) => !isShortSleep(value))
      .sort((one, other) => (one.end_time < other.end_time ? 1 : -1));
    if (latest) return latest;
  }
  return undefined;
}
