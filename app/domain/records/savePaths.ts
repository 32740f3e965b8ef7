import { apiEndpoints } from '@/config/apiEndpoints';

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

/** The items that the body of a request holds. */
export const entriesIn = ({ list }: SavePath, data: any): Entry[] => (list ? (data?.[list] ?? []) : [data]);

export const withEntries = ({ list }: SavePath, data: any, entries: Entry[]): any =>
  list ? { ...data, [list]: entries } : entries[0];
