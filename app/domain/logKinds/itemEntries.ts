import type { ReadRecords } from '../cachedRecords';
import { isLocalId } from '../localIds';
import { recordName, listedItems } from '../planItems/listedItems';
import type { Id } from '../records';
import { sameName } from '../same';
import { logKindOf, type LogEntries } from './index';
import { beginAndEnd } from './wording';

/** How the entries of a kind tell of a plan's items. */
interface ItemEntry<Entry> {
  /** The field that names the item by its number. Foods and drinks are known by their names. */
  id?: keyof Entry & string;
  /** Where some items have theirs instead. */
  otherId?: keyof Entry & string;
  /** From when to when it was; some kinds have one moment only. */
  start: keyof Entry & string;
  end?: keyof Entry & string;
  /** For entries that say their times in more than these fields. */
  times?: (start: string, end: string) => Partial<Entry>;
}

const lasting = { start: 'start_time', end: 'end_time', times: beginAndEnd } as const;

/** A row for each kind whose step lists the plan's items. */
export const itemEntries = {
  activity: lasting satisfies ItemEntry<LogEntries['activity']>,
  therapy: lasting satisfies ItemEntry<LogEntries['therapy']>,
  medication: { id: 'element_id', otherId: 'med_id', start: 'date_time' } satisfies ItemEntry<
    LogEntries['medication']
  >,
  symptom: { id: 'symp_id', start: 'symptom_start', end: 'symptom_end' } satisfies ItemEntry<
    LogEntries['symptom']
  >,
  measurement: { id: 'id', start: 'start_time' } satisfies ItemEntry<LogEntries['measurement']>,
  nutrition: { start: 'start_date' } satisfies ItemEntry<LogEntries['nutrition']>,
  fluid: { start: 'start_time' } satisfies ItemEntry<LogEntries['fluid']>,
};

export type ItemKind = keyof typeof itemEntries;
export const itemEntryOf = (kind: ItemKind): ItemEntry<any> => itemEntries[kind];

/** What an entry says that went from then to then. */
export function timesOf(kind: ItemKind, from: string, to: string): object {
  const { start, end, times } = itemEntryOf(kind);
  return times?.(from, to) ?? { [start]: from, ...(end && { [end]: to }) };
}

export const hasItemEntries = (kind: string): kind is ItemKind => kind in itemEntries;

/** The entry as it names its item by now: the service may have numbered the item since the entry was made. */
export function withItemNumber<Entry extends object>(
  records: ReadRecords,
  kind: ItemKind,
  planId: Id,
  entry: Entry,
): Entry {
  const { id, otherId = id } = itemEntryOf(kind);
  if (!id || !otherId) return entry;
  const said = entry as Record<string, unknown>;
  // A second value of a measurement says "custom_" in front of the number.
  const [, before, number] = /^(\D*)(\d+)$/.exec(String(said[id] ?? said[otherId])) ?? [];
  if (!isLocalId(Number(number))) return entry;
  const { name, ofItem } = logKindOf(kind);
  const item = listedItems(records, kind, planId).find((one) => sameName(recordName(one), name(entry)));
  if (!item) return entry;
  const known = ofItem!(item);
  if (before) return { ...entry, [id]: before + known[id] };
  return { ...entry, [id]: known[id], [otherId]: known[otherId] };
}
