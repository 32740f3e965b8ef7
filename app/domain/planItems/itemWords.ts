import { plural } from '@/i18n/plural';
import { itemTitle } from '../catalogues/displayName';
import { plainText } from '../basics/richText';
import { trackerOfItemType, type TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { recordName } from './listedItems';

/** An item's name to read, whatever its kind. */
export const itemName = (item: ItemRow): string =>
  itemTitle(item.type_name ? trackerOfItemType(item.type ?? '')?.kind : undefined, recordName(item))
    .replaceAll('_', ' ')
    .trim();

/** What it is: "800 mg · With food". What its reminders ask for may stand in place of a medication's dose. */
export const factsText = (kind: TrackerKind, item: ItemRow, asked?: string): string =>
  (formOf(kind).facts?.(item, asked) ?? []).filter(Boolean).join(' · ');

export const itemNotes = (item: ItemRow): string => plainText(String(item.notes || item.info || ''));

/** "2 reminders" */
export const remindersText = (count: number): string => plural('reminder_count', count);
