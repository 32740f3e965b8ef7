import type { CustomField } from '@/domain/records/records';
import { isVital } from '@/domain/catalogues/vitals';
import { replaceWaitingIds } from '@/domain/records/savedIds';
import { removalPaths, savePaths } from '@/domain/records/savePaths';
import { sameNames, type ItemForm } from './types';

export const measurement: ItemForm<CustomField> = {
  create: savePaths.newMeasurements,
  edit: savePaths.measurements,
  saves: [savePaths.newMeasurements, savePaths.measurements],
  sendsPlanId: true,
  id: 'id',
  times: 'weekly_plan_time',
  sentTimes: 'weekly_plan_time',
  timesCopy: 'tracker_frequency',
  timeType: 2,
  fields: {
    ...sameNames('name', 'stack_id', 'unit', 'value', 'goal_value', 'notes', 'icon_unicode', 'icon_type'),
    ...sameNames(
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
  hasUniqueNames: true,
  newestBy: 'last_updated',
  hasFixedPlan: true,

  idIn: (entry) => entry.id,
  isNew: () => false,
  defaults: ({ time, owner }) => ({
    unit: '',
    value: 0,
    goal_value: 0,
    user_id: owner,
    start_time: time,
    last_updated: time,
  }),
  toSent: ({ id }) => ({ id, is_active: 1 }),
  toCached: ({ id }) => ({ id, is_active: 1 }),
  removal: ({ id }) => ({ path: removalPaths.measurement, data: { custom_id: id } }),
  isInEveryPlan: isVital,
  replaceLocalId(waiting, localId, savedId) {
    replaceWaitingIds(waiting, 'measurement', new Map([[localId, savedId]]));
    return {};
  },
};
