import { removePlan } from '@/domain/changes/removePlan';
import type { Id } from '@/domain/records/records';
import { monitoring } from '@/platform/monitoring';
import { offlineWrite } from './offlineWrite';

export const carePlans = {
  /** Deletes a plan with its items, reminders and logs. The caller has to choose another plan to show. */
  remove(planId: Id): Promise<void> {
    monitoring.log('careplan_delete', `plan ${planId}`);
    return offlineWrite({ patches: (tx) => removePlan(tx, planId) });
  },
};
