import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId, sameName } from '@/domain/basics/same';
import type { Id } from '../records';
import { sentAs, type RecordForm, type StoredFields } from './form';

const fields = {
  /** The user's notes. */
  info: sentAs<string>('desc'),
  /** When the condition began, "YYYY-MM-DD". */
  med_time: sentAs<string>('cond_start'),
  stack_id: sentAs<Id>('stack_id'),
};

/** A condition that a care plan manages. */
export interface Condition extends StoredFields<typeof fields> {
  /** The id of the record. */
  users_med_conditions_id: Id;
  /** The id in the catalogue. Missing if the name was typed. */
  med_condition?: Id | '';
  /**
   * The id by which symptoms refer to the condition: that of the catalogue, or another one if the name was
   * typed.
   */
  id: Id;
  name: string;
  condition?: string;
  display_name?: string;
  desc_cond?: string;
  editor_notes?: string;
  med_time_end?: string | null;
  user_id?: Id;
  count?: number;
  /** The name of the plan, for caregivers, if the condition isn't the owner's own but that of their baby. */
  stack_name?: string;
  archive?: number;
}

/** The catalogue ids of pregnancy, preeclampsia and severe morning sickness. */
export const pregnancyConditions: readonly number[] = [238, 239, 240];

/**
 * The catalogue ids of all conditions that only occur in a pregnancy. The last one is gestational diabetes,
 * for which other things are logged.
 */
export const pregnancyRelated: readonly number[] = [...pregnancyConditions, 68];

/** The request that saves the conditions of a new plan. */
export const newPlanConditions = { path: 'api/med_conditions/save_multi_cond', list: 'conditions' };

export const condition: RecordForm<Condition> = {
  listKey: apiEndpoints.GET_USER_MED_CONDITIONS,
  id: 'users_med_conditions_id',
  fields,
  create: { path: 'meds/json_save_cond' },
  createWithPlan: newPlanConditions,
  edit: { path: 'meds/json_update_cond' },
  localId: 'local_id',
  sentId: 'users_med_conditions_id',
  removal: { path: 'api/med_conditions/json_delete_user_med_condition', id: 'cond_id' },
  deleted: 'archive',
  // `cond` is the name in a new record, but the catalogue's id in an edit.
  extraFields: ({ name, med_condition = '', med_time }, isNew) =>
    isNew
      ? { cond: name, cond_id: med_condition, cond_end: med_time }
      : { cond: med_condition, cond_end: '' },
  defaults: ({ cond: name, cond_id: catalogueId = '' }, { userId }) => ({
    ...(catalogueId !== '' && { id: catalogueId }),
    med_condition: catalogueId,
    name,
    condition: name,
    display_name: name,
    desc_cond: '',
    editor_notes: '',
    med_time_end: null,
    user_id: userId,
    count: 374,
  }),
  matches: (row, entry) => sameName(row.name, entry.cond) && sameId(row.stack_id, entry.stack_id),
  isUnique: true,
  resources: ({ local_id, cond, stack_id }) => (local_id ? [`condition ${cond} in ${stack_id}`] : []),
  name: 'name',
  day: 'med_time',
};
