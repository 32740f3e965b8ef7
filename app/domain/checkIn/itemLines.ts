// The rows of a step that lists the plan's items. An item has a row for each of its entries.
import { normalizeName, sameName } from '../basics/same';
import { hasSameMeaning } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import type { ItemKind } from '../logs/itemEntries';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { recordName } from '../planItems/listedItems';
import type { Id } from '../records/records';
import type { CheckInEntry } from './checkIn';

/** A row of the step: an item with one of its entries, or with none. */
export interface ItemLine {
  /** Identifies the row: the item's name, and the number of its entry. */
  key: string;
  name: string;
  /** Undefined if the item was removed from the plan since. */
  item?: ItemRow;
  /** The index of the entry in the step; -1 if the item isn't ticked. */
  place: number;
  /** True if the item has another row before this one. */
  isRepeat: boolean;
  /** The plan that has the item, if it isn't the check-in's. */
  otherPlan?: Id;
}

interface ListedItems<Kind extends ItemKind> {
  kind: Kind;
  entries: readonly CheckInEntry<Kind>[];
  /** The plan's items, in their order. */
  items: readonly ItemRow[];
  /** The items of other plans. */
  itemsOfOtherPlans: readonly ItemRow[];
  /** Names of removed items whose rows stay visible. */
  removedNames: Iterable<string>;
  /** True if the entry belongs to the item. Two items may have the same name. */
  isOfItem: (entry: CheckInEntry<Kind>, item: ItemRow) => boolean;
  /** True if the entry is for the day that the user is entering. */
  isOfDay: (entry: CheckInEntry<Kind>) => boolean;
}

type Row = Pick<ItemLine, 'name' | 'item' | 'otherPlan'>;

/**
 * Creates the rows of a step. Entries whose item was removed come first, then the plan's items in their
 * order, then those of other plans. An item without an entry for the day (`isOfDay`) also gets an empty
 * row to tick.
 */
export function createItemLines<Kind extends ItemKind>(listed: ListedItems<Kind>): ItemLine[] {
  const { kind, entries, items, itemsOfOtherPlans, removedNames, isOfDay } = listed;
  const { name: nameOf } = logKindOf(kind);
  const planRows: Row[] = [
    ...items.map((item) => ({ name: recordName(item), item })),
    ...itemsOfOtherPlans.map((item) => ({ name: recordName(item), item, otherPlan: item.stack_id })),
  ];
  const itemOfEntry = entries.map((entry) => findItemOfEntry(entry, listed));
  const unlistedNames = entries.filter((_, place) => !itemOfEntry[place]).map(nameOf);
  const removed = [...removedNames].filter((name) => !planRows.some((row) => sameName(row.name, name)));
  const rows = [
    ...uniqueNames([...unlistedNames, ...removed]).map((name) => ({ name, item: undefined })),
    ...planRows,
  ];

  // True if the entry belongs to the row's item or, if both have none, has the row's name.
  const isEntryOfRow = ({ name, item }: Row, entryPlace: number) =>
    itemOfEntry[entryPlace] === item && (item !== undefined || sameName(nameOf(entries[entryPlace]), name));
  return rows.flatMap((row) => {
    const places = [...entries.keys()].filter((place) => isEntryOfRow(row, place));
    // An item that was only entered for other days can still be ticked for this one.
    const needsEmptyLine = row.item ? !places.some((place) => isOfDay(entries[place])) : places.length === 0;
    return createLines(row, createKey(row, rows, kind), needsEmptyLine ? [...places, -1] : places);
  });
}

/**
 * Finds the item of an entry by its name, or else by a name with the same meaning. Of several such
 * items, returns the one to which the entry belongs (`isOfItem`), or else the plan's first.
 */
function findItemOfEntry<Kind extends ItemKind>(
  entry: CheckInEntry<Kind>,
  { kind, items, itemsOfOtherPlans, isOfItem }: ListedItems<Kind>,
): ItemRow | undefined {
  const name = logKindOf(kind).name(entry);
  // Returns the entry's item among those that match, or else the first match of this plan.
  const findItemWhere = (isMatch: (item: ItemRow) => boolean) => {
    const planMatches = items.filter(isMatch);
    return (
      [...planMatches, ...itemsOfOtherPlans.filter(isMatch)].find((item) => isOfItem(entry, item)) ??
      planMatches[0]
    );
  };
  return (
    findItemWhere((item) => sameName(recordName(item), name)) ??
    findItemWhere((item) => hasSameMeaning(recordName(item), name))
  );
}

/**
 * Returns a unique key for the row. Two plans may have an item with the same name, and so may one plan, for
 * two strengths of a medication.
 */
function createKey(row: Row, rows: readonly Row[], kind: ItemKind): string {
  const firstOfName = rows.find(
    (other) => other.otherPlan === row.otherPlan && sameName(other.name, row.name),
  );
  const itemId = firstOfName === row ? undefined : row.item?.[formOf(kind).id];
  return [normalizeName(row.name), row.otherPlan, itemId].filter(Boolean).join(' ');
}

/**
 * Creates one row of the step for each entry of an item. An index of -1 stands for a row without an entry.
 */
const createLines = (row: Row, key: string, places: readonly number[]): ItemLine[] =>
  places.map((place, count) => ({
    ...row,
    key: `${key}/${count}`,
    place,
    isRepeat: count > 0,
  }));

const uniqueNames = (names: readonly string[]): string[] =>
  names.filter((name, place) => names.findIndex((other) => sameName(other, name)) === place);
