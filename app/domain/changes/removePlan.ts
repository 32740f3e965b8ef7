import { apiEndpoints } from '@/config/apiEndpoints';
import { findPlan } from '../planItems/itemViews';
import { isLocalId } from '../records/localIds';
import type { Transaction } from './transaction';
import type { Id } from '../records/records';
import { settingsPath } from '../records/settings';
import { sameId } from '../basics/same';
import { replacePlanIdIn } from '../writeRules/replacePlanId';
import { findMovableItems, hasMovedItems } from '../writeRules/movedLogs';
import { deletePlanPath } from '../writeRules/planWrites';
import type { Write } from '../records/writes';

/**
 * Deletes a plan with all it holds. If the service can't know the plan yet, drops its waiting writes instead,
 * unless they hold logs of items that have moved to another plan.
 */
export function removePlan(tx: Transaction, planId: Id): void {
  const dependent_id = findPlan(tx, planId)?.dependent_id;
  const removal = {
    path: deletePlanPath,
    data: { stack_id: planId },
    local: { dependent_id, items: findMovableItems(tx, planId) },
  };
  const createsPlan = ({ path, data }: Write) =>
    path === apiEndpoints.CREATE_PLAN_ENDPOINT && sameId(data.randomId, planId);
  const isAboutPlan = (write: Write) =>
    createsPlan(write) || replacePlanIdIn(write.data, planId, 0) !== write.data;

  const waiting = tx.queue.all();
  const creation = waiting.find(createsPlan);
  const holdsMovedItems = (write: Write) => isAboutPlan(write) && hasMovedItems(tx, write);
  if (!isLocalId(planId) || (creation && !tx.queue.isUnsent(creation)) || waiting.some(holdsMovedItems)) {
    tx.write(removal);
    return;
  }
  for (const write of waiting) {
    // Settings hold more than the plan.
    if (isAboutPlan(write) && write.path !== settingsPath) tx.queue.remove(write);
  }
  tx.show(removal);
}
