import { apiEndpoints } from '@/config/apiEndpoints';

/** An item in a request. */
export type SentItem = Record<string, any>;

/**
 * A request that saves items. `list` is the field of its body that has them. Without it, the body is a single
 * item.
 */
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

/** Returns the items in the body of a request. */
export const sentItemsIn = ({ list }: SavePath, data: any): SentItem[] =>
  list ? (data?.[list] ?? []) : [data];

/** Returns the body of a request with these items. Without `list`, that is the first item alone. */
export const withSentItems = ({ list }: SavePath, data: any, entries: SentItem[]): any =>
  list ? { ...data, [list]: entries } : entries[0];
