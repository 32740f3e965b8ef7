import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemRow } from '../planItems/itemForms';
import type { ReadonlyRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import { createSamePersonCheck } from '../plans/persons';
import { recordName, listedItems } from '../planItems/listedItems';
import type { Id } from '../records/records';
import { sameId, sameName } from '../basics/same';
import { logKindOf, type LogKindName, type logKinds } from '../logKinds';
import type { ItemEntryRules } from '../logKinds/types';

/** Kinds whose check-in step lists the plan's items. */
export type ItemKind = {
  [Kind in LogKindName]: (typeof logKinds)[Kind] extends ItemEntryRules<any> ? Kind : never;
}[LogKindName];

/** Returns the fields in which an entry of this kind stores its start and, if the kind has one, its end. */
export function getTimeFields(kind: ItemKind, start: string, end: string): object {
  const { startField, endField, timeFields } = logKindOf(kind);
  return timeFields?.(start, end) ?? { [startField!]: start, ...(endField && { [endField]: end }) };
}

export const isItemKind = (kind: LogKindName): kind is ItemKind => logKindOf(kind).fromItem !== undefined;

/**
 * Returns the entry with the current ids of its reminder time and medication: the service may have replaced
 * local ids since.
 */
export function withCurrentIds<Entry extends object>(
  kind: LogKindName,
  entry: Entry,
  known: { currentId: (id: Id) => Id },
): Entry {
  const ids = entry as Record<string, Id>;
  const fields = ['item_id', String(logKindOf(kind).reminder)].filter((field) => ids[field]);
  return { ...entry, ...Object.fromEntries(fields.map((field) => [field, known.currentId(ids[field])])) };
}

/**
 * Returns the entry with the service's ids of its item, if it still has local ones. Finds the item by
 * its id, or else by its name. If there is none, the entry stays as it is.
 */
export function withCurrentItemId<Entry extends object>(
  records: ReadonlyRecords,
  kind: ItemKind,
  planId: Id,
  entry: Entry,
): Entry {
  const { itemIds = [], name, fromItem } = logKindOf(kind);
  const fields = entry as Record<string, unknown>;
  // Returns what stands before the id, and the id: the second value of a measurement has "custom_12".
  const splitPrefixAndId = (field: string) => /^(\D*)(\d+)$/.exec(String(fields[field])) ?? [];
  if (!itemIds.some((field) => isLocalId(Number(splitPrefixAndId(field)[2])))) return entry;
  const items = [...listedItems(records, kind, planId), ...findPersonMedications(records, kind, planId)];
  // Two children may take the same medication, so the name decides only if no item has the id.
  const item =
    items.find(({ id }) => sameId(id, fields.item_id)) ??
    items.find((item) => sameName(recordName(item), name(entry)));
  if (!item) return entry;
  const known = fromItem!(item);
  const numbers = itemIds.map((field) => {
    const [, before] = splitPrefixAndId(field);
    return [field, before ? before + known[field] : known[field]];
  });
  return { ...entry, ...Object.fromEntries(numbers) };
}

/**
 * Finds the medications in all plans for the same person, as the check-in offers them, too. None for
 * other kinds.
 */
function findPersonMedications(records: ReadonlyRecords, kind: ItemKind, planId: Id): ItemRow[] {
  if (kind !== 'medication') return [];
  const isOfOnePerson = createSamePersonCheck(records.get(apiEndpoints.GET_PLAN_LIST_STACK));
  const { supp_reminders = [] } = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT) ?? {};
  return supp_reminders.filter(({ stack_id }) => isOfOnePerson(stack_id, planId));
}
