import { apiEndpoints } from '@/config/apiEndpoints';
import type { Row } from '../records/rows';
import { changeRecord, type CachedRecords } from '../records/cachedRecords';
import type { LogEntry } from '../records/records';
import { lessonsKey, planPageKey, suggestionsKey } from '../records/storedRecords';
import { sameId } from '../basics/same';

/**
 * The cached records with data of plans, the fields of their rows that have a plan's id, and the lists with
 * such rows, if the record isn't a list itself.
 */
const recordsWithPlanData: [key: string, names: string[], lists?: string[]][] = [
  [apiEndpoints.GET_CORRELATION, ['firstStackId', 'secondStackId']],
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, ['stack_id']],
  [apiEndpoints.GET_GOALS, ['stack_id'], ['custom_var']],
  [apiEndpoints.GET_USER_MED_CONDITIONS, ['stack_id']],
  [apiEndpoints.CYCLE_SETTINGS, ['stack_id']],
  [apiEndpoints.GET_PLAN_LIST_STACK, ['id']],
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT, ['id'], ['stacks']],
  // `stack_reminders` are the reminders of whole plans: they would ring for a deleted plan.
  [
    apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
    ['stack_id'],
    ['plan_reminders', 'supp_reminders', 'stack_reminders'],
  ],
];

/** The records that show plans and their items, by their keys or the beginning of these. */
export const planRecords = [
  apiEndpoints.GET_PLAN_LIST_STACK,
  apiEndpoints.GET_CREATE_LOG_ENDPOINT,
  apiEndpoints.GET_STACK_ALL_INFO,
  apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
  apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT,
  apiEndpoints.GET_GOALS,
] as const;

/**
 * Removes all data of a plan from the cached records and the logs. `findRest` returns what is left of a log,
 * if it also has entries of other plans.
 */
export function removePlanData(
  records: CachedRecords,
  planId: unknown,
  findRest?: (log: LogEntry) => LogEntry | undefined,
): void {
  records.logs.removePlan(planId, findRest);
  for (const [key, names, lists] of recordsWithPlanData) {
    const isOfPlan = (row: Row) => names.some((name) => sameId(row[name], planId));
    changeRecord(records, key, (value) => withoutMatches(value, isOfPlan, lists));
  }
  for (const key of [planPageKey(planId), suggestionsKey(planId), lessonsKey(planId)])
    records.set(key, undefined);
}

/** Returns the record without the matching rows. It is a list, or has several `lists`. */
function withoutMatches(record: any, isMatch: (row: Row) => boolean, lists: string[] = []): unknown {
  if (Array.isArray(record)) return removeWhere(record, isMatch);
  const remaining = lists
    .filter((list) => record[list])
    .map((list) => [list, removeWhere(record[list], isMatch)]);
  return { ...record, ...Object.fromEntries(remaining) };
}

/** Returns the rows that don't match. Rows may be in groups: an empty group is removed, too. */
function removeWhere(rows: (Row | Row[])[], isMatch: (row: Row) => boolean): (Row | Row[])[] {
  return rows.flatMap((row) => {
    if (Array.isArray(row)) {
      const remaining = removeWhere(row, isMatch);
      return remaining.length > 0 ? [remaining as Row[]] : [];
    }
    if (!Array.isArray(row.data)) return isMatch(row) ? [] : [row];
    const data = removeWhere(row.data, isMatch);
    return data.length > 0 ? [{ ...row, data }] : [];
  });
}
