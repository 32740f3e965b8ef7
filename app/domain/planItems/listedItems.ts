import type { ReadRecords } from '../records/cachedRecords';
import type { Id } from '../records/records';
import { doseText } from '../basics/doses';
import type { TrackerKind } from '../catalogues/trackers';
import { formOf, type ItemRow } from './itemForms';
import { itemsOf } from './itemViews';

/** Lists show the highest position first. */
export const highestFirst = (a: Pick<ItemRow, 'item_pos'>, b: Pick<ItemRow, 'item_pos'>): number =>
  Number(b.item_pos ?? 0) - Number(a.item_pos ?? 0);
export const byPosition = (items: readonly ItemRow[]): ItemRow[] => [...items].sort(highestFirst);

/** What the item is called in records; `displayName` makes it readable. */
export const recordName = ({ type_name, ele_name, med_name, name }: ItemRow): string =>
  type_name || ele_name || med_name || name || '';

/** A new item's name, in the field in which its kind keeps it. */
export function withName(kind: TrackerKind, name: string): ItemRow {
  const { fields } = formOf(kind);
  const field = ['type_name', 'ele_name', 'name'].find((one) => one in fields)!;
  return { [field]: name };
}

/** Measurements are no longer active, the others archived. */
export const isPutAway = ({ archive, is_active }: ItemRow): boolean =>
  Number(archive ?? 0) === 1 || Number(is_active ?? 1) === 0;

/** Prednisone of 20 mg and of 5 mg are two medications. */
const signOf = (item: ItemRow): string =>
  [recordName(item).trim().toLowerCase(), doseText(item.dose_q1), item.dose_u1].join(' ');

/** The plan's items of a kind as lists show them: in their order, each name once, none that was put away. */
export function listedItems(records: ReadRecords, kind: TrackerKind, planId: Id | undefined): ItemRow[] {
  const names = new Set<string>();
  return byPosition(itemsOf(records, kind, planId)).filter((item) => {
    const name = formOf(kind).hasDoses ? signOf(item) : recordName(item).trim().toLowerCase();
    if (isPutAway(item) || names.has(name)) return false;
    names.add(name);
    return true;
  });
}
