import { apiEndpoints } from '@/config/apiEndpoints';
import type { ItemRow } from '../planItems/itemForms';
import type { ReadRecords } from '../records/cachedRecords';
import { isLocalId } from '../records/localIds';
import { recordName, listedItems } from '../planItems/listedItems';
import type { Id } from '../records/records';
import { sameName } from '../basics/same';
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

/** The entry as it names its item by now: the service may have numbered the item since the entry was made. */
export function withItemNumber<Entry extends object>(
  records: ReadRecords,
  kind: ItemKind,
  planId: Id,
  entry: Entry,
): Entry {
  const { itemId: id, otherItemId: otherId = id, name, ofItem } = logKindOf(kind);
  if (!id || !otherId) return entry;
  const said = entry as Record<string, unknown>;
  // A second value of a measurement says "custom_" in front of the number.
  const [, before, number] = /^(\D*)(\d+)$/.exec(String(said[id] ?? said[otherId])) ?? [];
  if (!isLocalId(Number(number))) return entry;
  const isIt = (one: ItemRow) => sameName(recordName(one), name(entry));
  // A medication may be another plan's.
  const elsewhere = records.get(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT)?.supp_reminders;
  const item =
    listedItems(records, kind, planId).find(isIt) ??
    (kind === 'medication' ? elsewhere?.find((one) => isIt(one)) : undefined);
  if (!item) return entry;
  const known = ofItem!(item);
  if (before) return { ...entry, [id]: before + known[id] };
  return { ...entry, [id]: known[id], [otherId]: known[otherId] };
}
