import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '../basics/same';
import type { ReadonlyRecords } from '../records/cachedRecords';
import type { AdherenceItem, LogEntry } from '../records/records';
import type { IndexedLogs } from './logIndex';
import { createEmptyRequest, logFromRequest } from './logs';
import { findMedication, getMedicines, type Medicines } from './findMedication';

/**
 * Returns a function that reduces a log to the entries of certain plans; empty if it has none. A dose
 * belongs to the plan that has its medication now, all other entries to the plan in which they were
 * logged.
 */
export function createPlanFilter(
  isIncluded: (planId: unknown) => boolean,
  medicines: Medicines,
): (log: LogEntry) => LogEntry[] {
  // Returns a function that is true for a dose of this log if an included plan has its medication now.
  const createIncludedDoseCheck = (log: LogEntry) => (dose: AdherenceItem) =>
    isIncluded(findMedication(dose, log.stack_id, medicines)?.stack_id ?? log.stack_id);
  return (log) => {
    const doses = log.adherence ?? [];
    const adherence = doses.filter(createIncludedDoseCheck(log));
    if (isIncluded(log.stack_id)) return [adherence.length < doses.length ? { ...log, adherence } : log];
    return adherence.length > 0 ? [{ ...emptyLogLike(log), adherence }] : [];
  };
}

/**
 * Returns the logs of a plan. Includes doses of its medications that were logged in another plan's
 * check-in. `daysWith` isn't limited to the plan.
 */
export function getLogsOfPlan(
  logs: IndexedLogs,
  records: Pick<ReadonlyRecords, 'get'>,
  planId: unknown,
): IndexedLogs {
  const reminders = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? { supp_reminders: [] };
  const filterLog = createPlanFilter((id) => sameId(id, planId), getMedicines(reminders));
  return {
    daysWith: (item) => logs.daysWith(item),
    entriesOn: (day) => logs.entriesOn(day).flatMap(filterLog),
  };
}

/** Returns a log without entries that has the ids and times of another one. */
const emptyLogLike = ({
  stack_id,
  log_id,
  log_date,
  cache_log_id,
  date_time,
  created_on,
}: LogEntry): LogEntry => ({
  ...logFromRequest(createEmptyRequest({ stackId: Number(stack_id), id: Number(log_id), time: date_time })),
  log_date,
  cache_log_id,
  created_on,
});
