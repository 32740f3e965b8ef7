import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId, sameName } from '@/domain/basics/same';
import type { Id } from '../records';
import { sent, type RecordForm, type Stored } from './form';

const fields = {
  /** The person's notes. */
  info: sent<string>('desc'),
  /** Since when, "YYYY-MM-DD". */
  med_time: sent<string>('cond_start'),
  stack_id: sent<Id>('stack_id'),
};

/** What a care plan is there to manage. */
export interface Condition extends Stored<typeof fields> {
  /** Its own number. */
  users_med_conditions_id: Id;
  /** Its number in the catalogue; nothing when the name was typed. */
  med_condition?: Id | '';
  /** By this its symptoms name it: the catalogue's number, or one that the catalogue lacks. */
  id: Id;
  name: string;
  condition?: string;
  display_name?: string;
  desc_cond?: string;
  editor_notes?: string;
  med_time_end?: string | null;
  user_id?: Id;
  count?: number;
  /** Told to caregivers where it isn't the owner's own: the plan of their baby. */
  stack_name?: string;
  archive?: number;
}

/** Pregnancy, preeclampsia and severe morning sickness, by their numbers in the catalogue. */
export const pregnancies: readonly number[] = [238, 239, 240];

/** What only comes with a pregnancy: those, and a diabetes, which asks for other things to be logged. */
export const inPregnancy: readonly number[] = [...pregnancies, 68];

/** What a new plan is there for. */
export const ofNewPlan = { path: 'api/med_conditions/save_multi_cond', list: 'conditions' };

export const condition: RecordForm<Condition> = {
  cached: apiEndpoints.GET_USER_MED_CONDITIONS,
  id: 'users_med_conditions_id',
  fields,
  create: { path: 'meds/json_save_cond' },
  createWithPlan: ofNewPlan,
  edit: { path: 'meds/json_update_cond' },
  localId: 'local_id',
  sentId: 'users_med_conditions_id',
  removal: { path: 'api/med_conditions/json_delete_user_med_condition', id: 'cond_id' },
  gone: 'archive',
  // A change names it by its number in the catalogue, where a new one has its name.
  alsoSent: ({ name, med_condition = '', med_time }, isNew) =>
    isNew
      ? { cond: name, cond_id: med_condition, cond_end: med_time }
      : { cond: med_condition, cond_end: '' },
  made: ({ cond: name, cond_id: number = '' }, { userId }) => ({
    ...(number !== '' && { id: number }),
    med_condition: number,
    name,
    condition: name,
    display_name: name,
    desc_cond: '',
    editor_notes: '',
    med_time_end: null,
    user_id: userId,
    count: 374,
  }),
  isOf: (row, entry) => sameName(row.name, entry.cond) && sameId(row.stack_id, entry.stack_id),
  isOnce: true,
  resources: ({ local_id, cond, stack_id }) => (local_id ? [`condition ${cond} in ${stack_id}`] : []),
  name: 'name',
  day: 'med_time',
};
