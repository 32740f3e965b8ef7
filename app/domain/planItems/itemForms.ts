import { apiEndpoints } from '@/config/apiEndpoints';
import { doseAmount } from '../doses';
import type { Id } from '../records';
import { toCachedRow, toSentRow } from '../reminders/scheduleRows';
import { changedPart } from '../writeRules/changedFields';
import { trackerOfItemType, trackerOfKind, type TrackerKind } from '../trackers';

/** A plan's item as the phone keeps it, whatever its kind. */
export type ItemRow = Record<string, any>;
/** An item as a request carries it. */
export type Entry = Record<string, any>;

/** A request that saves items, and the field of its body that lists them; without one the body is the item. */
export interface SavePath {
  path: string;
  list?: string;
}

export const savePaths = {
  planItems: { path: apiEndpoints.ADD_OR_DELETE_PLAN_ENDPOINT, list: 'plans_array' },
  medications: { path: apiEndpoints.CREATE_EDIT_DRUG_ENDPOINTS, list: 'plans_array' },
  symptom: { path: 'api/med_symptoms/save_symp' } as SavePath,
  symptoms: { path: 'api/med_symptoms/save_multi_symp', list: 'symptoms' },
  newMeasurements: { path: 'api/logs/create_measurement', list: 'new_custom_fields' },
  measurements: { path: 'api/reminders/add_custom_field_reminders', list: 'fields' },
} satisfies Record<string, SavePath>;

export const removalPaths = {
  planItem: 'api/stacks/delete_plan',
  medication: 'api/stacks/delete_from_stack',
  symptom: 'symptoms/del_symp',
  measurement: apiEndpoints.Archive_Measurement,
  time: 'api/reminders/delete_single_reminder/',
};

/** How items are kept and sent. The lists that hold them stand in the table of trackers. */
interface ItemForm {
  /** Where new items are saved, where known ones are; a waiting save of the item may stand in any of these. */
  create: SavePath;
  edit: SavePath;
  saves: SavePath[];
  /** The field by which the cached record is known. */
  id: string;
  /** Where the cached record and the request keep the reminder times. */
  times: string;
  sentTimes: string;
  /** Cached fields and their names in the request. */
  fields: Record<string, string>;
  /** Its list in the cached reminders, when it has one. */
  reminders?: 'plan_reminders' | 'supp_reminders';
  /** The id as the request carries it. */
  idIn(entry: Entry): Id | undefined;
  /** Whether the request makes the item rather than change it. */
  isNew(entry: Entry): boolean;
  /** The ids, and what else differs from the cached record. */
  sent(row: ItemRow, isNew: boolean): Entry;
  shown(entry: Entry): ItemRow;
  removal(row: ItemRow): { path: string; data: Record<string, unknown> };
}

const same = (...fields: string[]) => Object.fromEntries(fields.map((field) => [field, field]));

const planItem: ItemForm = {
  create: savePaths.planItems,
  edit: savePaths.planItems,
  saves: [savePaths.planItems],
  id: 'id',
  times: 'tracker_plan_frequency',
  sentTimes: 'weekly_plan_time',
  fields: {
    ...same('stack_id', 'type', 'type_id', 'created_on', 'notes', 'time_start', 'time_end', 'item_pos'),
    ...same('dose_q1', 'dose_u1', 'calories', 'nutri_info', 'icon_type', 'icon_unicode', 'icon_name'),
    type_name: 'plan_name',
  },
  reminders: 'plan_reminders',
  idIn: (entry) => entry.tracker_plan_id || entry.id,
  isNew: (entry) => !entry.tracker_plan_id,
  sent: ({ id }, isNew) => ({ id, tracker_plan_id: isNew ? null : id }),
  shown: ({ id, tracker_plan_id }) => ({ id: tracker_plan_id || id, tracker_plan_id: tracker_plan_id || id }),
  removal: ({ id }) => ({ path: removalPaths.planItem, data: { exercise_id: id } }),
};

const medication: ItemForm = {
  create: savePaths.medications,
  edit: savePaths.medications,
  saves: [savePaths.medications],
  id: 'id',
  times: 'tracker_frequency',
  sentTimes: 'weekly_time',
  fields: {
    ...same(
      'stack_id',
      'created_on',
      'notes',
      'item_pos',
      'start_date',
      'end_date',
      'instr',
      'instr_desc',
      'symp_id',
    ),
    ...same('total_doses', 'refill_status', 'refill_days', 'refill_reminder_start_date'),
    ...same('med_id', 'el_id', 'med_name', 'ele_name'),
    dose_u1: 'unit',
    dose_color: 'doseColor',
    dose_form: 'doseForm',
  },
  reminders: 'supp_reminders',
  idIn: (entry) => entry.tracker_id || entry.id,
  isNew: (entry) => !entry.tracker_id,
  sent: (row, isNew) => ({
    id: row.id,
    row_id: row.id,
    tracker_id: isNew ? null : row.id,
    name: row.ele_name || row.med_name,
    dose: String(doseAmount(row.dose_q1)),
    daily_time: [],
    el_id: row.el_id === row.id ? null : row.el_id,
  }),
  shown(entry) {
    const id = entry.tracker_id || entry.id;
    const isNamed = entry.ele_name || entry.med_name;
    // Until the service names the substance, logs know a typed one by the item's own number.
    const substance = entry.med_id || entry.el_id ? {} : { med_id: null, el_id: id };
    return {
      id,
      dose_q1: doseAmount(entry.dose),
      ...(isNamed ? {} : { ele_name: entry.name }),
      ...substance,
    };
  },
  removal: ({ id, stack_id }) => ({ path: removalPaths.medication, data: { ele: id, stack_id } }),
};

const symptom: ItemForm = {
  create: savePaths.symptom,
  edit: savePaths.symptom,
  saves: [savePaths.symptom, savePaths.symptoms],
  // `symp_id` names what is felt, and two plans may share it.
  id: 'users_med_symptoms_id',
  times: 'tracker_frequency',
  sentTimes: 'weekly_plan_time',
  fields: {
    ...same('stack_id', 'item_pos', 'icon_unicode', 'icon_type', 'cond_id'),
    name: 'symptom',
    med_time: 'cond_start',
    med_time_end: 'cond_end',
    info: 'desc',
  },
  idIn: (entry) => entry.users_med_symptoms_id ?? entry.local_id,
  isNew: (entry) => entry.symp_id == null,
  sent: ({ symp_id, users_med_symptoms_id }, isNew) =>
    isNew ? { local_id: users_med_symptoms_id } : { symp_id, users_med_symptoms_id },
  shown: ({ symp_id, users_med_symptoms_id, local_id }) => ({
    id: symp_id ?? local_id,
    symp_id: symp_id ?? local_id,
    users_med_symptoms_id: users_med_symptoms_id ?? local_id,
    ...(symp_id == null ? { archive: 0 } : {}),
  }),
  removal: (row) => ({ path: removalPaths.symptom, data: { symp: row.users_med_symptoms_id } }),
};

const measurement: ItemForm = {
  create: savePaths.newMeasurements,
  edit: savePaths.measurements,
  saves: [savePaths.newMeasurements, savePaths.measurements],
  id: 'id',
  times: 'weekly_plan_time',
  sentTimes: 'weekly_plan_time',
  fields: {
    ...same(
      'name',
      'stack_id',
      'unit',
      'value',
      'goal_value',
      'notes',
      'icon_unicode',
      'icon_type',
      'item_pos',
    ),
    ...same('user_id', 'start_time', 'last_updated'),
  },
  idIn: (entry) => entry.id,
  isNew: () => false,
  sent: ({ id }) => ({ id, is_active: 1 }),
  shown: ({ id }) => ({ id, is_active: 1 }),
  removal: ({ id }) => ({ path: removalPaths.measurement, data: { custom_id: id } }),
};

const forms: Record<string, ItemForm> = Object.fromEntries(
  [planItem, medication, symptom, measurement].map((form) => [form.create.path, form]),
);

export const formOf = (kind: TrackerKind): ItemForm => forms[trackerOfKind(kind).savePath];

/** The kind of an item that is saved with the plan's other items. */
export const kindOfPlanItem = (type: number | string): TrackerKind | undefined => {
  const kind = trackerOfItemType(type)?.kind;
  return kind && formOf(kind) === planItem ? kind : undefined;
};

/** The item as its request carries it. */
export function toEntry(kind: TrackerKind, row: ItemRow, isNew: boolean): Entry {
  const form = formOf(kind);
  const entry: Entry = {};
  for (const [field, sent] of Object.entries(form.fields))
    if (row[field] !== undefined) entry[sent] = row[field];
  return { ...entry, ...form.sent(row, isNew), [form.sentTimes]: (row[form.times] ?? []).map(toSentRow) };
}

/** What a request says of the cached record, or only what it changes there. */
export function toRow(kind: TrackerKind, entry: Entry, changed?: readonly string[]): ItemRow {
  const form = formOf(kind);
  const row: ItemRow = {};
  for (const [field, sent] of Object.entries(form.fields))
    if (entry[sent] !== undefined) row[field] = entry[sent];
  Object.assign(row, form.shown(entry));
  const times = (entry[form.sentTimes] ?? []).map((time: Entry) => toCachedRow(time, form.idIn(entry)));
  row[form.times] = times;
  if (kind === 'measurement') row.tracker_frequency = times;
  const timeSource = { [form.times]: form.sentTimes, tracker_frequency: form.sentTimes };
  return changedPart(
    row,
    { ...form.fields, dose_q1: form === medication ? 'dose' : 'dose_q1', ...timeSource },
    changed,
  );
}

/** The items that the body of a request holds. */
export const entriesIn = ({ list }: SavePath, data: any): Entry[] => (list ? (data?.[list] ?? []) : [data]);

export const withEntries = ({ list }: SavePath, data: any, entries: Entry[]): any =>
  list ? { ...data, [list]: entries } : entries[0];
