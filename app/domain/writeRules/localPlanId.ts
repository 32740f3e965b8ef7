import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged, type CachedRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { sameId } from '../basics/same';
import type { WaitingWrites } from '../records/writes';

/** Every field by which a record names its care plan. */
const planFields = new Set(['stack_id', 'user_stack_id', 'current_stack_id', 'plan_id', 'user_default_plan']);

/** The value with the plan's new id wherever it names the plan; the value itself when it does not. */
export function renamePlan<T>(value: T, local: Id, saved: Id): T {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return mapChanged(value, (one) => renamePlan(one, local, saved)) as T;
  const renamed: Record<string, unknown> = {};
  for (const [field, before] of Object.entries(value)) {
    const isPlan = planFields.has(field) && sameId(before, local);
    const after = isPlan ? saved : renamePlan(before, local, saved);
    if (after !== before) renamed[field] = after;
  }
  return Object.keys(renamed).length > 0 ? { ...value, ...renamed } : value;
}

/** Catalogues are large and name no plan. */
const catalogues: string[] = [
  apiEndpoints.GET_ALL_NUTRITION,
  apiEndpoints.GET_ALL_MEDICINE,
  apiEndpoints.GET_STORE_LIST,
];

/** A plan made offline has got its real id: everything that names it follows, on its way or cached. */
export function replacePlanId(records: CachedRecords, waiting: WaitingWrites, local: Id, saved: Id): void {
  waiting.rename(new Map([[local, saved]]));
  waiting.changeAll((data) => renamePlan(data, local, saved));

  for (const path of [apiEndpoints.GET_STACK_ALL_INFO, 'api/stacks/pathways/']) {
    const value = records.get(path + local);
    if (value === undefined) continue;
    if (records.get(path + saved) === undefined) records.set(path + saved, value);
    records.set(path + local, undefined);
  }
  for (const key of records.keys('')) {
    if (catalogues.includes(key)) continue;
    const value = records.get(key);
    const renamed = renamePlan(value, local, saved);
    if (renamed !== value) records.set(key, renamed);
  }

  const list = records.get(apiEndpoints.GET_PLAN_LIST_STACK);
  if (list) records.set(apiEndpoints.GET_PLAN_LIST_STACK, renameRow(list, local, saved));
  const forLogging = records.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT);
  if (forLogging?.stacks) {
    records.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, {
      ...forLogging,
      stacks: renameRow(forLogging.stacks, local, saved),
    });
  }
}

/** The service's own row may have come first, with the changes: then the phone's row goes. */
function renameRow<T extends { id: Id }>(plans: T[], local: Id, saved: Id): T[] {
  if (plans.some((plan) => plan.id === saved)) return plans.filter((plan) => plan.id !== local);
  return plans.map((plan) => (plan.id === local ? { ...plan, id: saved } : plan));
}
