import { sameId } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { ItemOrder } from '@/domain/planItems/itemOrders';
import type { Id } from '@/domain/records/records';
import { journal } from '@/services/data';
import { readStored, writeStored } from '@/store/stored';

/** The ids in the user's manual order, and in the sort order that has replaced it. */
interface StoredOrders {
  own: Id[];
  chosen: Id[];
}

const storageKey = (planId: unknown, kind: TrackerKind) => `ownOrder ${planId} ${kind}` as const;
const itemIds = (kind: TrackerKind, items: readonly ItemRow[]) => items.map((item) => item[formOf(kind).id]!);

async function readOrders(planId: unknown, kind: TrackerKind): Promise<StoredOrders> {
  const { own = [], chosen = [] } = (await readStored<StoredOrders>(storageKey(planId, kind))) ?? {};
  const toCurrentIds = (ids: Id[]) => ids.map((id) => journal.currentId(id));
  return { own: toCurrentIds(own), chosen: toCurrentIds(chosen) };
}

/** True if the common items of both lists have the same order. Added and deleted items don't count. */
function hasSameOrder(firstIds: readonly Id[], secondIds: readonly Id[]): boolean {
  const [a, b] = [
    firstIds.filter((id) => secondIds.includes(id)),
    secondIds.filter((id) => firstIds.includes(id)),
  ];
  return a.length > 0 && a.every((id, place) => sameId(id, b[place]));
}

/** Sorts the items. Stores their current order as the manual one, unless it comes from a sort order, too. */
export async function applySortOrder(
  planId: unknown,
  kind: TrackerKind,
  items: readonly ItemRow[],
  { compare }: ItemOrder,
): Promise<ItemRow[]> {
  const next = [...items].sort(compare);
  const [stored, currentIds] = [await readOrders(planId, kind), itemIds(kind, items)];
  const own = hasSameOrder(currentIds, stored.chosen) ? stored.own : currentIds;
  await writeStored(storageKey(planId, kind), { own, chosen: itemIds(kind, next) } satisfies StoredOrders);
  return next;
}

/** Returns the items in the manual order, with new ones first, as in the plan. */
export async function restoreCustomOrder(
  planId: unknown,
  kind: TrackerKind,
  items: readonly ItemRow[],
): Promise<ItemRow[]> {
  const { own, chosen } = await readOrders(planId, kind);
  if (!hasSameOrder(itemIds(kind, items), chosen)) return [...items];
  const findPosition = (item: ItemRow) => own.indexOf(item[formOf(kind).id]!);
  return [...items].sort((a, b) => findPosition(a) - findPosition(b));
}
