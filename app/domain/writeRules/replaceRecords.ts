import { apiEndpoints } from '@/config/apiEndpoints';
import { dayOf } from '../basics/dates';
import { sameId } from '../basics/same';
import { isDeleted } from '../plans/planList';
import { removePlanData } from '../plans/removePlanData';
import type { CachedRecords } from '../records/cachedRecords';
import { markDaysKnownSince } from '../records/knownDays';
import { isLocalId } from '../records/localIds';
import type { Id, LogDay } from '../records/records';
import { knownDaysKey, type OfflineData } from '../records/storedRecords';
import type { Write } from '../records/writes';
import { mergeLogs, type MergeResult } from './merge';

/** In days with logs. */
const maxDaysChecked = 30;

/**
 * Replaces the cached records with a full answer, which the service sends if the phone can't say since when
 * it needs changes. Rows that a list lacks are deleted; a list that is missing changes nothing. Logs cover
 * the newest weeks only: older ones stay unless their plan is gone. Afterwards the caller applies the waiting
 * writes again.
 */
export function replaceRecords(
  records: CachedRecords,
  answer: OfflineData,
  sent: readonly Write[],
): MergeResult {
  const deletedPlans = findMissingPlans(records, answer);
  const { [apiEndpoints.GET_LOG_DATA]: days, complete_offline_date: _, ...lists } = answer;
  for (const [key, value] of Object.entries(lists)) if (value != null) records.set(key, value);
  for (const id of deletedPlans) removePlanData(records, id);
  return { deletedPlans, arrived: Array.isArray(days) ? replaceLogs(records, days, sent) : [] };
}

/** Finds plans that the answer lacks. Plans with a local id are still to be sent. */
function findMissingPlans(records: CachedRecords, answer: OfflineData): Id[] {
  const plans = answer[apiEndpoints.GET_PLAN_LIST_STACK];
  if (!plans) return [];
  const isThere = (id: Id) => plans.some((plan) => sameId(plan.id, id) && !isDeleted(plan));
  const known = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  return known.flatMap(({ id }) => (isLocalId(id) || isThere(id) ? [] : [id]));
}

/**
 * Merges the logs of a full answer, and returns those that are new. Removes cached ones that the answer
 * lacks: all since its first day, and recent ones of deleted plans. Logs with local ids stay.
 */
function replaceLogs(records: CachedRecords, days: LogDay[], sent: readonly Write[]) {
  const arrived = mergeLogs(records, days, sent);
  const entries = days.flatMap((day) => day.entries ?? []);
  const ids = new Set(entries.map(({ log_id }) => log_id));
  const firstDay = entries.map(({ date_time }) => dayOf(date_time)).sort()[0];
  const plans = records.get(apiEndpoints.GET_PLAN_LIST_STACK) ?? [];
  for (const [place, day] of records.logs.days().entries()) {
    const isInAnswer = firstDay !== undefined && day >= firstDay;
    // Logs that were being sent when their plan was deleted may be from earlier days.
    if (!isInAnswer && place >= maxDaysChecked) break;
    for (const { log_id, stack_id } of records.logs.on(day)) {
      const isGone = isInAnswer || !plans.some(({ id }) => sameId(id, stack_id));
      if (isGone && !ids.has(log_id) && !isLocalId(log_id)) records.logs.remove(log_id);
    }
  }
  // The answer doesn't say what has changed on earlier days, so they must be loaded again.
  records.set(knownDaysKey, undefined);
  markDaysKnownSince(records, firstDay, plans.length > 0);
  return arrived;
}
