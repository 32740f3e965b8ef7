import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged } from './cachedRecords';
import { removalPaths, savePaths } from './savePaths';
import type { Id } from './records';
import type { WaitingWrites } from './writes';

const { CREATE_LOG_ENDPOINT: createLog } = apiEndpoints;
const { planItems, medications, symptom, symptoms, measurements } = savePaths;

/**
 * What waiting writes refer to by id: items of plans, reminder times, and two things of the catalogue.
 * `feeling` is a symptom there, `condition` its cause.
 */
type IdKind = 'planItem' | 'medication' | 'symptom' | 'feeling' | 'condition' | 'measurement' | 'time';

/** The fields with such an id, by path. If a field on the way is a list, all of its items are meant. */
const idPaths: Record<IdKind, Record<string, string[]>> = {
  planItem: {
    [planItems.path]: ['plans_array.id', 'plans_array.tracker_plan_id'],
    [removalPaths.planItem]: ['exercise_id'],
  },
  medication: {
    [medications.path]: ['plans_array.id', 'plans_array.tracker_id', 'plans_array.row_id'],
    [removalPaths.medication]: ['ele'],
    [createLog]: ['adherence.item_id'],
  },
  symptom: {
    [symptom.path]: ['users_med_symptoms_id'],
    [removalPaths.symptom]: ['symp'],
    [medications.path]: ['plans_array.symp_id'],
  },
  feeling: {
    [symptom.path]: ['symp_id'],
    [createLog]: ['symptoms.symptom_id'],
  },
  condition: {
    [symptom.path]: ['cond_id'],
    [symptoms.path]: ['symptoms.cond_id'],
  },
  measurement: {
    [measurements.path]: ['fields.id'],
    [removalPaths.measurement]: ['custom_id'],
    'api/goals/save_goals': ['goals.id'],
    [createLog]: ['existing_custom_fields.id'],
  },
  time: {
    [removalPaths.time]: ['reminder_id'],
    [planItems.path]: ['plans_array.weekly_plan_time.id', 'plans_array.past_times.id'],
    [medications.path]: ['plans_array.weekly_time.id', 'plans_array.past_times.id'],
    [symptom.path]: ['weekly_plan_time.id', 'past_times.id'],
    [symptoms.path]: ['symptoms.weekly_plan_time.id', 'symptoms.past_times.id'],
    [measurements.path]: ['fields.weekly_plan_time.id', 'fields.past_times.id'],
    [createLog]: [
      'reminder_id',
      'adherence.reminder_id',
      'symptoms.reminder_id',
      'activities.reminder_id',
      'fluids.reminder_id',
      'factorsArray.reminder_id',
      'existing_custom_fields.reminder_id',
      'nutritions.total_nutrients',
      // Foods and therapies may be sent as lists of values.
      'nutritions.10',
      'therapies.4',
    ],
  },
};

type SavedIds = ReadonlyMap<unknown, Id>;

/**
 * Returns the service's id for a local one, and any other value as it is. The id of a second value of a
 * measurement begins with "custom_".
 */
function savedId(value: unknown, ids: SavedIds): unknown {
  const [, prefix, digits] = /^(custom_)?(\d+)$/.exec(String(value)) ?? [];
  const saved = ids.get(Number(digits));
  if (saved === undefined) return value;
  return prefix ? prefix + saved : saved;
}

/**
 * Replaces the id at the end of the path, in each item if there is a list on the way. Returns the same
 * value if nothing has changed.
 */
function replaceIdAt(value: any, path: string[], ids: SavedIds): any {
  if (path.length === 0) return savedId(value, ids);
  if (value === null || typeof value !== 'object') return value;
  const isListOfRecords = Array.isArray(value) && typeof value[0] === 'object';
  if (isListOfRecords) return mapChanged(value, (item) => replaceIdAt(item, path, ids));

  const [field, ...rest] = path;
  const before = value[field];
  const after = before == null ? before : replaceIdAt(before, rest, ids);
  if (after === before) return value;
  if (!Array.isArray(value)) return { ...value, [field]: after };
  return value.map((item, index) => (index === Number(field) ? after : item));
}

/**
 * Replaces local ids of one kind in all waiting writes, after the service has given its own. Also tells
 * screens that still use them, unless the ids belong to the catalogue.
 */
export function replaceWaitingIds(waiting: WaitingWrites, kind: IdKind, ids: SavedIds): void {
  if (ids.size === 0) return;
  if (kind !== 'feeling' && kind !== 'condition') waiting.noteIds(ids);
  waiting.changeAll((data, path) =>
    (idPaths[kind][path] ?? []).reduce((changed, field) => replaceIdAt(changed, field.split('.'), ids), data),
  );
}
