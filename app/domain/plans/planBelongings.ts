import { apiEndpoints } from '@/config/apiEndpoints';
import type { Row } from '../records/rows';
import { change, type CachedRecords } from '../records/cachedRecords';
import type { LogEntry } from '../records/records';
import { lessonsKey, planPageKey, suggestionsKey } from '../records/storedRecords';
import { sameId } from '../basics/same';

/** Where cached records hold what belongs to a plan, and the fields of a row that name the plan. */
const belongings: [key: string, names: string[], lists?: string[]][] = [
  [apiEndpoints.GET_CORRELATION, ['firstStackId', 'secondStackId']],
  [apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT, ['stack_id']],
  [apiEndpoints.GET_GOALS, ['stack_id'], ['custom_var']],
  [apiEndpoints.GET_USER_MED_CONDITIONS, ['stack_id']],
  [apiEndpoints.CYCLE_SETTINGS, ['stack_id']],
  [apiEndpoints.GET_PLAN_LIST_STACK, ['id']],
  [apiEndpoints.GET_CREATE_LOG_ENDPOINT, ['id'], ['stacks']],
  // The reminders of the whole plan too: they would ring for a plan that is gone.
  [
    apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
    ['stack_id'],
    ['plan_reminders', 'supp_reminders', 'stack_reminders'],
  ],
];

/** The records that show plans and their items, by their keys or how these begin. */
export const planRecords = [
  apiEndpoints.GET_PLAN_LIST_STACK,
  apiEndpoints.GET_CREATE_LOG_ENDPOINT,
  apiEndpoints.GET_STACK_ALL_INFO,
  apiEndpoints.GET_ALL_REMINDERS_ENDPOINT,
  apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT,
  apiEndpoints.GET_GOALS,
] as const;

/** Takes all that belongs to a plan out of the cached records and the logs. `staying` gives what is left of a log. */
export function removeBelongings(
  records: CachedRecords,
  planId: unknown,
  staying?: (log: LogEntry) => LogEntry | undefined,
): void {
  records.logs.removePlan(planId, staying);
  for (const [key, names, lists] of belongings) {
    const isOfPlan = (row: Row) => names.some((name) => sameId(row[name], planId));
    change(records, key, (value) => without(value, isOfPlan, lists));
  }
  for (const key of [planPageKey(planId), suggestionsKey(planId), lessonsKey(planId)])
    records.set(key, undefined);
}

/** The record, a list or one that holds several, without the rows that are meant. */
function without(record: any, isIt: (row: Row) => boolean, lists: string[] = []): unknown {
  if (Array.isArray(record)) return removeWhere(record, isIt);
  const left = lists.filter((list) => record[list]).map((list) => [list, removeWhere(record[list], isIt)]);
  return { ...record, ...Object.fromEntries(left) };
}

/** The rows that are not meant. Some lists hold groups of rows: a group left empty goes too. */
function removeWhere(rows: (Row | Row[])[], isIt: (row: Row) => boolean): (Row | Row[])[] {
  return rows.flatMap((row) => {
    if (Array.isArray(row)) {
      const left = removeWhere(row, isIt);
      return left.length > 0 ? [left as Row[]] : [];
    }
    if (!Array.isArray(row.data)) return isIt(row) ? [] : [row];
    const data = removeWhere(row.data, isIt);
    return data.length > 0 ? [{ ...row, data }] : [];
  });
}
