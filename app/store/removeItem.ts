import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { findVital } from '@/domain/catalogues/vitals';
import { planItems } from '@/services/planItems';
import GlobalStore from './GlobalStore';

/**
 * Removes an item from its plan. A built-in measurement, which each plan has, is switched off instead, and
 * loses its reminders.
 */
export async function removeFromPlan(kind: TrackerKind, item: ItemRow): Promise<void> {
  const vital = formOf(kind).isInEveryPlan?.(item) && findVital(item.name);
  if (vital) GlobalStore.changeSettings({ [vital.settingKey]: false });
  await planItems.remove(kind, item);
}
