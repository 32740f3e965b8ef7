// What opening the measurements costs: the last value of each of thirty, some of them not measured for years.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfItems } from '@/domain/logs/logsOfPlan';
import { createEmptyRequest } from '@/domain/logs/logs';
import type { Journal } from '@/services/journal/Journal';

const planId = 1_000_001;
const names = Array.from({ length: 30 }, (_, place) => `measurement ${place}`);

/** Logs one value of each: half of them yesterday, the others spread over all the days. */
export async function addMeasurements(journal: Journal, days: number): Promise<void> {
  await journal.change('server', (records) => {
    names.forEach((name, place) => {
      const day = addDays(dayText(), place % 2 ? -1 : -Math.floor((days * place) / names.length) - 1);
      const time = `${day} 07:00:0${place % 10}`;
      const value = { id: place + 1, name, value: '5', unit: 'mg', is_active: 1, start_time: time };
      const data = {
        ...createEmptyRequest({ stackId: planId, id: 9_500 + place, time }),
        existing_custom_fields: [value],
      };
      records.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data });
    });
  });
  await journal.store({});
}

/** Milliseconds until all last values are known, on a phone that has just started. */
export function timeLastValues(journal: Journal): number {
  const start = performance.now();
  const logs = getLogsOfItems(journal.logs, journal, planId);
  const found = names.filter((name) => findLastEntry(logs, 'measurement', name));
  const taken = performance.now() - start;
  if (found.length !== names.length)
    throw new Error(`${found.length} last values instead of ${names.length}`);
  return taken;
}
