// Times finding the last values of thirty measurements, some of them years old.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/basics/dates';
import { findLastEntry } from '@/domain/logs/loggedLists';
import { getLogsOfPlan } from '@/domain/logs/logsOfPlan';
import { createEmptyRequest } from '@/domain/logs/logs';
import type { Journal } from '@/services/journal/Journal';

const planId = 1_000_001;
const names = Array.from({ length: 30 }, (_, place) => `measurement ${place}`);

/** Logs one value of each measurement: half of them yesterday, the others spread over all days. */
export async function addMeasurements(journal: Journal, days: number): Promise<void> {
  await journal.change('server', (tx) => {
    names.forEach((name, place) => {
      const day = addDays(dayText(), place % 2 ? -1 : -Math.floor((days * place) / names.length) - 1);
      const time = `${day} 07:00:0${place % 10}`;
      const value = { id: place + 1, name, value: '5', unit: 'mg', is_active: 1, start_time: time };
      const data = {
        ...createEmptyRequest({ stackId: planId, id: 9_500 + place, time }),
        existing_custom_fields: [value],
      };
      tx.write({ path: apiEndpoints.CREATE_LOG_ENDPOINT, data });
    });
  });
  await journal.store({});
}

/** Returns the milliseconds until all last values are found, right after the app's start. */
export function timeLastValues(journal: Journal): number {
  const start = performance.now();
  const logs = getLogsOfPlan(journal.logs, journal, planId);
  const found = names.filter((name) => findLastEntry(logs, 'measurement', name));
  const duration = performance.now() - start;
  if (found.length !== names.length)
    throw new Error(`${found.length} last values instead of ${names.length}`);
  return duration;
}
