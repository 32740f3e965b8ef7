import { apiEndpoints } from '@/config/apiEndpoints';
import type { ReadRecords } from '../records/cachedRecords';
import { editItem, removeItem } from './itemChanges';
import type { Tap } from './tap';
import type { PlanReminder } from '../records/records';
import { trackerOfKind } from '../catalogues/trackers';
import { findFactor, type FactorCategory, type KnownFactor } from '../catalogues/factors/catalogue';

type Subject = Pick<FactorCategory, 'data'> | KnownFactor;

/** What asks about a factor, or about one of a category, in all plans. */
export function remindersAbout(records: Pick<ReadRecords, 'get'>, subject: Subject): PlanReminder[] {
  const group = 'category_id' in subject ? { data: [subject] } : subject;
  const { plan_reminders: all = [] } = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? {};
  const { itemType } = trackerOfKind('factor');
  return all.filter(
    ({ type, type_id, type_name }) =>
      Number(type) === itemType && findFactor([group], { type_id, plan_name: type_name }),
  );
}

/** Reminders call a factor by its new name, and nobody is asked about what they have removed. */
export function followInReminders(
  tap: Tap,
  subject: Subject,
  { name, isDeleted }: Partial<KnownFactor>,
): void {
  if (!name && !isDeleted) return;
  for (const reminder of remindersAbout(tap, subject)) {
    if (isDeleted) removeItem(tap, 'factor', reminder);
    else editItem(tap, 'factor', { id: reminder.id, type_name: name });
  }
}
