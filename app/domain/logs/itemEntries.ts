import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemRow } from '../planItems/itemForms';
import type { ReadRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import { arePlansOfOnePerson } from '../plans/persons';
import { recordName, listedItems } from '../planItems/listedItems';
import type { Id } from '../records/records';
import { sameId, sameName } from '../basics/same';
import { logKindOf, type LogKindName, type logKinds } from '../logKinds';
import type { OfItems } from '../logKinds/types';

/** The kinds whose step lists the plan's items. */
export type ItemKind = {
  [Kind in LogKindName]: (typeof logKinds)[Kind] extends OfItems<any> ? Kind : never;
}[LogKindName];

/** What an entry says that went from then to then. */
export function timesOf(kind: ItemKind, from: string, to: string): object {
  const { startIn, endIn, lasting } = logKindOf(kind);
  return lasting?.(from, to) ?? { [startIn!]: from, ...(endIn && { [endIn]: to }) };
}

export const isItemKind = (kind: LogKindName): kind is ItemKind => logKindOf(kind).ofItem !== undefined;

/** The entry with the numbers that its reminder and, of a dose, its medication have by now: the service may have given them since. */
export function withCurrentIds<Entry extends object>(
  kind: LogKindName,
  entry: Entry,
  known: { currentId: (id: Id) => Id },
): Entry {
  const said = entry as Record<string, Id>;
  const fields = ['item_id', String(logKindOf(kind).reminder)].filter((field) => said[field]);
  return { ...entry, ...Object.fromEntries(fields.map((field) => [field, known.currentId(said[field])])) };
}

/** The entry as it names its item by now: the service may have numbered the item since the entry was made. */
export function withItemNumber<Entry extends object>(
  records: ReadRecords,
  kind: ItemKind,
  planId: Id,
  entry: Entry,
): Entry {
  const { itemIds = [], name, ofItem } = logKindOf(kind);
  const said = entry as Record<string, unknown>;
  // A second value of a measurement says "custom_" in front of the number.
  const partsOf = (field: string) => /^(\D*)(\d+)$/.exec(String(said[field])) ?? [];
  if (!itemIds.some((field) => isLocalId(Number(partsOf(field)[2])))) return entry;
  const items = [...listedItems(records, kind, planId), ...elsewhere(records, kind, planId)];
  // Two children may take the same: only once nothing has its number, a dose is of whatever is called so.
  const item =
    items.find(({ id }) => sameId(id, said.item_id)) ??
    items.find((one) => sameName(recordName(one), name(entry)));
  if (!item) return entry;
  const known = ofItem!(item);
  const numbers = itemIds.map((field) => {
    const [, before] = partsOf(field);
    return [field, before ? before + known[field] : known[field]];
  });
  return { ...entry, ...Object.fromEntries(numbers) };
}

/** A check-in also offers what the person takes for another plan. */
function elsewhere(records: ReadRecords, kind: ItemKind, planId: Id): ItemRow[] {
  if (kind !== 'medication') return [];
  const isOfOnePerson = arePlansOfOnePerson(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const { supp_reminders = [] } = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? {};
  return supp_reminders.filter(({ stack_id }) => isOfOnePerson(stack_id, planId));
}
