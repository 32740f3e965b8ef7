import { apiEndpoints } from '@/config/apiEndpoints';
import { change } from '@/domain/records/cachedRecords';
import { dayOf } from '@/domain/basics/dates';
import type { UserSymptom } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { followIds } from '@/domain/records/savedIds';
import { removalPaths, savePaths } from '@/domain/records/savePaths';
import { same, type ItemForm } from './types';

export const symptom: ItemForm<UserSymptom> = {
  create: savePaths.symptom,
  edit: savePaths.symptom,
  saves: [savePaths.symptom, savePaths.symptoms],
  createSeveral: savePaths.symptoms,
  // `symp_id` names what is felt, and two plans may share it.
  id: 'users_med_symptoms_id',
  times: 'tracker_frequency',
  sentTimes: 'weekly_plan_time',
  timeType: 2,
  notesIn: 'info',
  fields: {
    ...same(
      'stack_id',
      'item_pos',
      'icon_unicode',
      'icon_type',
      'cond_id',
      'past_times',
      'moved_on',
      'silent_before',
      'from_log',
    ),
    name: 'symptom',
    med_time: 'cond_start',
    med_time_end: 'cond_end',
    info: 'desc',
  },
  ownList: apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT,
  namesPlan: true,
  isOnceByName: true,
  madeIn: 'updated_on',

  idIn: (entry) => entry.users_med_symptoms_id ?? entry.local_id,
  isNew: (entry) => entry.symp_id == null,
  made: ({ time }) => ({ med_time: dayOf(time), med_time_end: dayOf(time), info: '' }),
  sent: ({ symp_id, users_med_symptoms_id }, isNew) =>
    isNew ? { local_id: users_med_symptoms_id } : { symp_id, users_med_symptoms_id },
  shown: ({ symp_id, users_med_symptoms_id, local_id }) => ({
    id: symp_id ?? local_id,
    symp_id: symp_id ?? local_id,
    users_med_symptoms_id: users_med_symptoms_id ?? local_id,
    ...(symp_id == null ? { archive: 0 } : {}),
  }),
  removal: (row) => ({ path: removalPaths.symptom, data: { symp: row.users_med_symptoms_id } }),
  /** The service may list its reminders with those of the plan's other items. */
  forget(records, { users_med_symptoms_id: id }) {
    change(records, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, (payload) => {
      const others = payload.plan_reminders.filter((row) => !sameId(row.users_med_symptoms_id, id));
      return others.length < payload.plan_reminders.length ? { ...payload, plan_reminders: others } : payload;
    });
  },
  follow(waiting, localId, savedId, saved) {
    const feeling = Number(saved.symp_id ?? savedId);
    followIds(waiting, 'symptom', new Map([[localId, savedId]]));
    followIds(waiting, 'feeling', new Map([[localId, feeling]]));
    return { id: feeling, symp_id: feeling };
  },
};
