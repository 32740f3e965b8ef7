import type { CustomField } from '@/domain/records/records';
import { isVital } from '@/domain/catalogues/vitals';
import { followIds } from '@/domain/records/savedIds';
import { removalPaths, savePaths } from '@/domain/records/savePaths';
import { same, type ItemForm } from './types';

export const measurement: ItemForm<CustomField> = {
  create: savePaths.newMeasurements,
  edit: savePaths.measurements,
  saves: [savePaths.newMeasurements, savePaths.measurements],
  saysPlan: true,
  id: 'id',
  times: 'weekly_plan_time',
  sentTimes: 'weekly_plan_time',
  alsoTimes: 'tracker_frequency',
  timeType: 2,
  fields: {
    ...same('name', 'stack_id', 'unit', 'value', 'goal_value', 'notes', 'icon_unicode', 'icon_type'),
    ...same(
      'item_pos',
      'user_id',
      'start_time',
      'last_updated',
      'past_times',
      'moved_on',
      'silent_before',
      'from_log',
    ),
  },
  hasGoals: true,
  isOnceByName: true,
  madeIn: 'last_updated',
  isOfOnePlan: true,

  idIn: (entry) => entry.id,
  isNew: () => false,
  made: ({ time, owner }) => ({
    unit: '',
    value: 0,
    goal_value: 0,
    user_id: owner,
    start_time: time,
    last_updated: time,
  }),
  sent: ({ id }) => ({ id, is_active: 1 }),
  shown: ({ id }) => ({ id, is_active: 1 }),
  removal: ({ id }) => ({ path: removalPaths.measurement, data: { custom_id: id } }),
  staysInPlan: isVital,
  follow(waiting, localId, savedId) {
    followIds(waiting, 'measurement', new Map([[localId, savedId]]));
    return {};
  },
};
