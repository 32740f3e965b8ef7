import { plural } from '@/i18n/plural';
import { itemTitle } from '../catalogues/displayName';
import { plainText } from '../basics/richText';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { recordName } from './listedItems';

/** Returns the item's name in the user's language. */
export const itemName = (item: ItemRow): string =>
  itemTitle(item.type_name ? trackerOfItemType(item.type ?? '')?.kind : undefined, recordName(item))
    .replaceAll('_', ' ')
    .trim();

/**
 * Describes the item in a few words: "800 mg · With food". For a medication, `doseText` replaces the
 * text of its dose.
 */
export const describeItem = (kind: TrackerKind, item: ItemRow, doseText?: string): string =>
  (formOf(kind).describe?.(item, doseText) ?? []).filter(Boolean).join(' · ');

export const itemNotes = (item: ItemRow): string => plainText(String(item.notes || item.info || ''));

export const reminderCountText = (count: number): string => plural('reminder_count', count);
