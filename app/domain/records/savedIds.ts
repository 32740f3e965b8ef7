import { apiEndpoints } from '@/config/apiEndpoints';
import { mapChanged } from './cachedRecords';
import { removalPaths, savePaths } from './savePaths';
import type { Id } from './records';
import type { WaitingWrites } from './writes';

const { CREATE_LOG_ENDPOINT: createLog } = apiEndpoints;
const { planItems, medications, symptom, symptoms, measurements } = savePaths;

/** What waiting writes name by its id: a plan's items, what is felt, what it comes from, and reminder times. */
type Named = 'planItem' | 'medication' | 'symptom' | 'feeling' | 'condition' | 'measurement' | 'time';

/** Where the writes of each path name it. A list on the way means each of its elements. */
const places: Record<Named, Record<string, string[]>> = {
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
      // Foods and therapies may travel as lists of their values.
      'nutritions.10',
      'therapies.4',
    ],
  },
};

type SavedIds = ReadonlyMap<unknown, Id>;

/** A second value for a field carries the field's id behind "custom_". */
function savedId(value: unknown, ids: SavedIds): unknown {
  const [, prefix, digits] = /^(custom_)?(\d+)$/.exec(String(value)) ?? [];
  const saved = ids.get(Number(digits));
  if (saved === undefined) return value;
  return prefix ? prefix + saved : saved;
}

/** The value with the id that stands at the end of the way replaced; the value itself when it names nothing new. */
function renameAt(value: any, way: string[], ids: SavedIds): any {
  if (way.length === 0) return savedId(value, ids);
  if (value === null || typeof value !== 'object') return value;
  const isListOfRecords = Array.isArray(value) && typeof value[0] === 'object';
  if (isListOfRecords) return mapChanged(value, (one) => renameAt(one, way, ids));

  const [field, ...rest] = way;
  const before = value[field];
  const after = before == null ? before : renameAt(before, rest, ids);
  if (after === before) return value;
  if (!Array.isArray(value)) return { ...value, [field]: after };
  return value.map((one, place) => (place === Number(field) ? after : one));
}

/** The service has given ids to what the phone had numbered itself: the writes that name it follow. */
export function followIds(waiting: WaitingWrites, named: Named, ids: SavedIds): void {
  if (ids.size === 0) return;
  // What is felt is no item of the plan, and neither is what it comes from: their numbers are the catalogue's.
  if (named !== 'feeling' && named !== 'condition') waiting.rename(ids);
  waiting.changeAll((data, path) =>
    (places[named][path] ?? []).reduce((changed, field) => renameAt(changed, field.split('.'), ids), data),
  );
}
