import { apiEndpoints } from '@/config/apiEndpoints';
import { changeRecord } from '@/domain/records/cachedRecords';
import { dayOf } from '@/domain/basics/dates';
import type { UserSymptom } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import { replaceWaitingIds } from '@/domain/records/savedIds';
import { removalPaths, savePaths } from '@/domain/records/savePaths';
import { sameNames, type ItemForm } from './types';

export const symptom: ItemForm<UserSymptom> = {
  create: savePaths.symptom,
  edit: savePaths.symptom,
  saves: [savePaths.symptom, savePaths.symptoms],
  createSeveral: savePaths.symptoms,
  // `symp_id` is the id of the symptom itself, which two plans may share.
  id: 'users_med_symptoms_id',
  times: 'tracker_frequency',
  sentTimes: 'weekly_plan_time',
  timeType: 2,
  notesField: 'info',
  fields: {
    ...sameNames(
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
  hasPlanName: true,
  hasUniqueNames: true,
  newestBy: 'updated_on',

  idIn: (entry) => entry.users_med_symptoms_id ?? entry.local_id,
  isNew: (entry) => entry.symp_id == null,
  defaults: ({ time }) => ({ med_time: dayOf(time), med_time_end: dayOf(time), info: '' }),
  toSent: ({ symp_id, users_med_symptoms_id }, isNew) =>
    isNew ? { local_id: users_med_symptoms_id } : { symp_id, users_med_symptoms_id },
  toCached: ({ symp_id, users_med_symptoms_id, local_id }) => ({
    id: symp_id ?? local_id,
    symp_id: symp_id ?? local_id,
    users_med_symptoms_id: users_med_symptoms_id ?? local_id,
    ...(symp_id == null ? { archive: 0 } : {}),
  }),
  removal: (row) => ({ path: removalPaths.symptom, data: { symp: row.users_med_symptoms_id } }),
  /** The service may also list a symptom's reminders in `plan_reminders`. */
  removeRelated(records, { users_med_symptoms_id: id }) {
    changeRecord(records, apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, (payload) => {
      const others = payload.plan_reminders.filter((row) => !sameId(row.users_med_symptoms_id, id));
      return others.length < payload.plan_reminders.length ? { ...payload, plan_reminders: others } : payload;
    });
  },
  replaceLocalId(waiting, localId, savedId, saved) {
    const feeling = Number(saved.symp_id ?? savedId);
    replaceWaitingIds(waiting, 'symptom', new Map([[localId, savedId]]));
    replaceWaitingIds(waiting, 'feeling', new Map([[localId, feeling]]));
    return { id: feeling, symp_id: feeling };
  },
};
