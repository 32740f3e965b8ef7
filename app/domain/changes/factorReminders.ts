import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { editItem, removeItem } from './itemChanges';
import type { Transaction } from './transaction';
import type { PlanReminder } from '../records/records';
import { trackerOfKind } from '../catalogues/trackers';
import { findFactor, type FactorCategory, type CatalogueFactor } from '../catalogues/factors/catalogue';

type Subject = Pick<FactorCategory, 'data'> | CatalogueFactor;

/** Finds the reminders of a factor, or of all factors in a category, in all plans. */
export function findFactorReminders(records: Pick<ReadonlyRecords, 'get'>, subject: Subject): PlanReminder[] {
  const group = 'category_id' in subject ? { data: [subject] } : subject;
  const { plan_reminders: all = [] } = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? {};
  const { itemType } = trackerOfKind('factor');
  return all.filter(
    ({ type, type_id, type_name }) =>
      Number(type) === itemType && findFactor([group], { type_id, plan_name: type_name }),
  );
}

/**
 * Renames the reminders of a renamed factor, and removes those of a deleted factor or category, in all
 * plans. Does nothing after other changes. `subject` is the factor or category before the change.
 */
export function updateFactorReminders(
  tx: Transaction,
  subject: Subject,
  { name, isDeleted }: Partial<CatalogueFactor>,
): void {
  if (!name && !isDeleted) return;
  for (const reminder of findFactorReminders(tx, subject)) {
    if (isDeleted) removeItem(tx, 'factor', reminder);
    else editItem(tx, 'factor', { id: reminder.id, type_name: name });
  }
}
