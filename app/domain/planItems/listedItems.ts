import type { ReadonlyRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { plainAmount } from '../basics/doses';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { itemsOf } from './itemViews';

/** Compares two items for sorting: lists begin with the highest position. */
export const compareByPosition = (a: Pick<ItemRow, 'item_pos'>, b: Pick<ItemRow, 'item_pos'>): number =>
  Number(b.item_pos ?? 0) - Number(a.item_pos ?? 0);
export const sortByPosition = (items: readonly ItemRow[]): ItemRow[] => [...items].sort(compareByPosition);

/** Returns the item's name as it is stored. `displayName` translates it. */
export const recordName = ({ type_name, ele_name, med_name, name }: ItemRow): string =>
  type_name || ele_name || med_name || name || '';

/** Returns an item that has only a name, in the field in which its kind stores it. */
export function toNameField(kind: TrackerKind, name: string): ItemRow {
  const { fields } = formOf(kind);
  const field = ['type_name', 'ele_name', 'name'].find((name) => name in fields)!;
  return { [field]: name };
}

/** True if the user has archived the item. Measurements are inactive instead. */
export const isArchived = ({ archive, is_active }: ItemRow): boolean =>
  Number(archive ?? 0) === 1 || Number(is_active ?? 1) === 0;

/** Identifies a medication by its name and dose: Prednisone 20 mg and Prednisone 5 mg are two medications. */
const medicationKey = (item: ItemRow): string =>
  [recordName(item).trim().toLowerCase(), plainAmount(item.dose_q1), item.dose_u1].join(' ');

/** Returns the plan's items of a kind as lists show them: sorted, each name once, without archived ones. */
export function listedItems(records: ReadonlyRecords, kind: TrackerKind, planId: Id | undefined): ItemRow[] {
  const names = new Set<string>();
  return sortByPosition(itemsOf(records, kind, planId)).filter((item) => {
    const key = formOf(kind).hasDoses ? medicationKey(item) : recordName(item).trim().toLowerCase();
    if (isArchived(item) || names.has(key)) return false;
    names.add(key);
    return true;
  });
}
