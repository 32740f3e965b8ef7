import { plural } from '@/i18n/plural';
import { displayName } from '../catalogues/displayName';
import { plainText } from '../basics/richText';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';

/** An item's name to read, whatever its kind. */
export const itemName = (item: ItemRow): string =>
  displayName(item.type_name || item.name || item.ele_name || item.med_name)
    .replaceAll('_', ' ')
    .trim();

/** The lines below an item's name: what it is, then what was noted. */
export function itemLines(kind: TrackerKind, item: ItemRow): string {
  const notes = plainText(String(item.notes || item.info || ''));
  return [formOf(kind).facts?.(item).filter(Boolean).join(' · '), notes].filter(Boolean).join('\n');
}

/** How many reminder times the item has. */
export const reminderCount = (kind: TrackerKind, item: ItemRow): number =>
  item[formOf(kind).times]?.length ?? 0;

/** "2 reminders" */
export const remindersText = (count: number): string => plural('reminder_count', count);
