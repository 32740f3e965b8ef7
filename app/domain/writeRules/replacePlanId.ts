import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged, type CachedRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import type { WaitingWrites } from '../records/writes';

/** All fields in which records refer to a plan. */
const planFields = new Set(['stack_id', 'user_stack_id', 'current_stack_id', 'plan_id', 'user_default_plan']);

/**
 * Replaces a plan's id in all fields of a value that refer to the plan. Returns the value itself if
 * there are none.
 */
export function replacePlanIdIn<T>(value: T, planId: Id, newId: Id): T {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return mapChanged(value, (item) => replacePlanIdIn(item, planId, newId)) as T;
  const renamed: Record<string, unknown> = {};
  for (const [field, before] of Object.entries(value)) {
    const isPlan = planFields.has(field) && sameId(before, planId);
    const after = isPlan ? newId : replacePlanIdIn(before, planId, newId);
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
export function replacePlanId(
  records: CachedRecords,
  waiting: WaitingWrites,
  localId: Id,
  savedId: Id,
): void {
  waiting.noteIds(new Map([[localId, savedId]]));
  waiting.changeAll((data) => replacePlanIdIn(data, localId, savedId));

  for (const path of [apiEndpoints.GET_STACK_ALL_INFO, 'api/stacks/pathways/']) {
    const value = records.get(path + localId);
    if (value === undefined) continue;
    if (records.get(path + savedId) === undefined) records.set(path + savedId, value);
    records.set(path + localId, undefined);
  }
  for (const key of records.keys('')) {
    if (catalogues.includes(key)) continue;
    const value = records.get(key);
    const renamed = replacePlanIdIn(value, localId, savedId);
    if (renamed !== value) records.set(key, renamed);
  }

  const list = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
  if (list) records.set(apiEndpoints.GET_PLAN_LIST_STACK, replaceRowId(list, localId, savedId));
  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  if (forLogging?.stacks) {
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      ...forLogging,
      stacks: replaceRowId(forLogging.stacks, localId, savedId),
    });
  }
}

/** Replaces the id of the plan's row, or removes the phone's row if the service's has arrived already. */
function replaceRowId<T extends { id: Id }>(plans: T[], localId: Id, savedId: Id): T[] {
  if (plans.some((plan) => plan.id === savedId)) return plans.filter((plan) => plan.id !== localId);
  return plans.map((plan) => (plan.id === localId ? { ...plan, id: savedId } : plan));
}
