import dayjs from 'dayjs';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import type { PlanItem } from '@/domain/records/records';
import { replaceWaitingIds } from '@/domain/records/savedIds';
import { removalPaths, savePaths } from '@/domain/records/savePaths';
import { sameNames, type ItemForm } from './types';

/** Activities, therapies, foods, drinks, and the built-in trackers with reminders, such as sleep and mood. */
export const planItem: ItemForm<PlanItem> = {
  create: savePaths.planItems,
  edit: savePaths.planItems,
  saves: [savePaths.planItems],
  id: 'id',
  times: 'tracker_plan_frequency',
  sentTimes: 'weekly_plan_time',
  timeType: 2,
  fields: {
    ...sameNames('stack_id', 'type', 'type_id', 'created_on', 'notes', 'time_start', 'time_end', 'item_pos'),
    ...sameNames('past_times', 'moved_on', 'silent_before', 'from_log'),
    ...sameNames('dose_q1', 'dose_u1', 'calories', 'nutri_info', 'icon_type', 'icon_unicode', 'icon_name'),
    type_name: 'plan_name',
  },
  reminderList: 'plan_reminders',

  idIn: (entry) => entry.tracker_plan_id || entry.id,
  isNew: (entry) => !entry.tracker_plan_id,
  defaults: ({ time, itemType }) => ({
    // The service expects the type as text, but as a number for built-in trackers.
    type: trackerOfItemType(itemType)?.builtIn ? itemType : String(itemType),
    type_id: 0,
    created_on: dayjs(time).format('YYYY-MM-DD h:mm A'),
  }),
  toSent: ({ id }, isNew) => ({ id, tracker_plan_id: isNew ? null : id }),
  toCached: ({ id, tracker_plan_id }) => ({
    id: tracker_plan_id || id,
    tracker_plan_id: tracker_plan_id || id,
  }),
  removal: ({ id }) => ({ path: removalPaths.planItem, data: { exercise_id: id } }),
  replaceLocalId(waiting, localId, savedId) {
    replaceWaitingIds(waiting, 'planItem', new Map([[localId, savedId]]));
    return { tracker_plan_id: savedId };
  },
};
