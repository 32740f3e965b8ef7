import { sameId } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import { formOf, type ItemRow } from '@/domain/planItems/itemForms';
import type { ItemOrder } from '@/domain/planItems/itemOrders';
import type { Id } from '@/domain/records/records';
import { journal } from '@/services/data';
import { readStored, writeStored } from '@/store/stored';

/** The order that was made by hand, and the one that was chosen in its place. */
interface KeptOrders {
  own: Id[];
  chosen: Id[];
}

const keyOf = (planId: unknown, kind: TrackerKind) => `ownOrder ${planId} ${kind}`;
const idsOf = (kind: TrackerKind, items: readonly ItemRow[]) => items.map((item) => item[formOf(kind).id]!);

async function keptFor(planId: unknown, kind: TrackerKind): Promise<KeptOrders> {
  const { own = [], chosen = [] } = (await readStored<KeptOrders>(keyOf(planId, kind))) ?? {};
  const now = (ids: Id[]) => ids.map((id) => journal.currentId(id));
  return { own: now(own), chosen: now(chosen) };
}

/** What came or went since makes no order of one's own. */
function isAlike(one: readonly Id[], other: readonly Id[]): boolean {
  const [a, b] = [one.filter((id) => other.includes(id)), other.filter((id) => one.includes(id))];
  return a.length > 0 && a.every((id, place) => sameId(id, b[place]));
}

/** The items in a chosen order. The one in which they stand is kept for the way back, unless it was chosen as well. */
export async function inChosenOrder(
  planId: unknown,
  kind: TrackerKind,
  items: readonly ItemRow[],
  { compare }: ItemOrder,
): Promise<ItemRow[]> {
  const next = [...items].sort(compare);
  const [kept, now] = [await keptFor(planId, kind), idsOf(kind, items)];
  const own = isAlike(now, kept.chosen) ? kept.own : now;
  await writeStored(keyOf(planId, kind), { own, chosen: idsOf(kind, next) } satisfies KeptOrders);
  return next;
}

/** As the person had put them. What is new since stands first, as it does in the plan. */
export async function inOwnOrder(
  planId: unknown,
  kind: TrackerKind,
  items: readonly ItemRow[],
): Promise<ItemRow[]> {
  const { own, chosen } = await keptFor(planId, kind);
  if (!isAlike(idsOf(kind, items), chosen)) return [...items];
  const placeOf = (item: ItemRow) => own.indexOf(item[formOf(kind).id]!);
  return [...items].sort((one, other) => placeOf(one) - placeOf(other));
}
