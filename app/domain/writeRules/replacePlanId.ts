import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged, type CachedRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import type { WaitingWrites } from '../records/writes';

/** All fields in which records refer to a plan. */
const planFields = new Set(['stack_id', 'user_stack_id', 'current_stack_id', 'plan_id', 'user_default_plan']);

/**
 * Replaces the plan's id in all fields of a value. Returns the value itself if it doesn't refer to the plan.
 */
export function replacePlanIdIn<T>(value: T, local: Id, saved: Id): T {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return mapChanged(value, (one) => replacePlanIdIn(one, local, saved)) as T;
  const renamed: Record<string, unknown> = {};
  for (const [field, before] of Object.entries(value)) {
    const isPlan = planFields.has(field) && sameId(before, local);
    const after = isPlan ? saved : replacePlanIdIn(before, local, saved);
    if (after !== before) renamed[field] = after;
  }
  return Object.keys(renamed).length > 0 ? { ...value, ...renamed } : value;
}

/** Skipped because they are large and refer to no plan. */
const catalogues: string[] = [
  apiEndpoints.GET_ALL_NUTRITION,
  apiEndpoints.GET_ALL_MEDICINE,
  apiEndpoints.GET_STORE_LIST,
];

/** Replaces the local id of a plan with the service's in all records and waiting writes. */
export function replacePlanId(records: CachedRecords, waiting: WaitingWrites, local: Id, saved: Id): void {
  waiting.noteIds(new Map([[local, saved]]));
  waiting.changeAll((data) => replacePlanIdIn(data, local, saved));

  for (const path of [apiEndpoints.GET_STACK_ALL_INFO, 'api/stacks/pathways/']) {
    const value = records.get(path + local);
    if (value === undefined) continue;
    if (records.get(path + saved) === undefined) records.set(path + saved, value);
    records.set(path + local, undefined);
  }
  for (const key of records.keys('')) {
    if (catalogues.includes(key)) continue;
    const value = records.get(key);
    const renamed = replacePlanIdIn(value, local, saved);
    if (renamed !== value) records.set(key, renamed);
  }

  const list = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
  if (list) records.set(apiEndpoints.GET_PLAN_LIST_STACK, replaceRowId(list, local, saved));
  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  if (forLogging?.stacks) {
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      ...forLogging,
      stacks: replaceRowId(forLogging.stacks, local, saved),
    });
  }
}

/** Replaces the id of the plan's row, or removes the phone's row if the service's has arrived already. */
function replaceRowId<T extends { id: Id }>(plans: T[], local: Id, saved: Id): T[] {
  if (plans.some((plan) => plan.id === saved)) return plans.filter((plan) => plan.id !== local);
  return plans.map((plan) => (plan.id === local ? { ...plan, id: saved } : plan));
}
