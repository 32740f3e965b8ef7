import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { vitalNamed } from '@/domain/catalogues/vitals';
import { planItems } from '@/services/planItems';
import GlobalStore from './GlobalStore';

/** Takes an item out of its plan. A built-in measurement belongs to every plan: it loses its reminders and is switched off. */
export async function removeFromPlan(kind: TrackerKind, item: ItemRow): Promise<void> {
  const vital = formOf(kind).staysInPlan?.(item) && vitalNamed(item.name);
  if (vital) GlobalStore.changeSettings({ [vital.settingKey]: false });
  await planItems.remove(kind, item);
}
