// The rows of a step that lists the plan's items: each item with what is entered of it.
import { plain, sameName } from '../basics/same';
import { readsAs } from '../catalogues/displayName';
import { logKindOf } from '../logKinds';
import type { ItemKind } from '../logs/itemEntries';
import { formOf, type ItemRow } from '../planItems/itemForms';
import { recordName } from '../planItems/listedItems';
import type { Id } from '../records/records';
import type { CheckInEntry } from './checkIn';

/** An item of the plan with one of its entries, or none. */
export interface ItemLine {
  /** The item's name, and which of its entries it is. */
  key: string;
  name: string;
  /** Nothing when it was taken out of the plan since. */
  item?: ItemRow;
  /** The entry's among those of the step; -1 while the item is not ticked. */
  place: number;
  /** It came again: the item has a line before this one. */
  isMore: boolean;
  /** The plan that has the item, when it is not that of the check-in. */
  elsewhere?: Id;
}

interface Listed<Kind extends ItemKind> {
  kind: Kind;
  entries: readonly CheckInEntry<Kind>[];
  /** The plan's items, in their order. */
  items: readonly ItemRow[];
  /** What other plans have. */
  itemsElsewhere: readonly ItemRow[];
  /** Names that the plan lacks, and whose rows stay in sight. */
  dropped: Iterable<string>;
  /** Of two items of one name, an entry says which it is of. */
  isOfItem: (entry: CheckInEntry<Kind>, item: ItemRow) => boolean;
  /** Whether an entry is of the day for which the person is entering something. */
  isOfDay: (entry: CheckInEntry<Kind>) => boolean;
}

type Row = Pick<ItemLine, 'name' | 'item' | 'elsewhere'>;

/** What no plan has any more comes first: it has been entered. Then the plan's items, in their order, then others'. */
export function itemLines<Kind extends ItemKind>(listed: Listed<Kind>): ItemLine[] {
  const { kind, entries, items, itemsElsewhere, dropped, isOfDay } = listed;
  const { name: nameOf } = logKindOf(kind);
  const planned: Row[] = [
    ...items.map((item) => ({ name: recordName(item), item })),
    ...itemsElsewhere.map((item) => ({ name: recordName(item), item, elsewhere: item.stack_id })),
  ];
  const owners = entries.map((entry) => ownerOf(entry, listed));
  const entered = entries.filter((_, place) => !owners[place]).map(nameOf);
  const empty = [...dropped].filter((name) => !planned.some((row) => sameName(row.name, name)));
  const rows = [...namesOnce([...entered, ...empty]).map((name) => ({ name, item: undefined })), ...planned];

  const isOfRow = ({ name, item }: Row, place: number) =>
    owners[place] === item && (item !== undefined || sameName(nameOf(entries[place]), name));
  return rows.flatMap((row) => {
    const places = [...entries.keys()].filter((place) => isOfRow(row, place));
    // What was entered for other days alone is open on this one.
    const isOpen = row.item ? !places.some((place) => isOfDay(entries[place])) : places.length === 0;
    return linesOf(row, signOf(row, rows, kind), isOpen ? [...places, -1] : places);
  });
}

/**
 * The item that an entry is of: one of its name, else one that means the same. What another plan has is only meant where the
 * entry says so.
 */
function ownerOf<Kind extends ItemKind>(
  entry: CheckInEntry<Kind>,
  { kind, items, itemsElsewhere, isOfItem }: Listed<Kind>,
): ItemRow | undefined {
  const name = logKindOf(kind).name(entry);
  const ownerAmong = (isCalled: (item: ItemRow) => boolean) => {
    const own = items.filter(isCalled);
    return [...own, ...itemsElsewhere.filter(isCalled)].find((item) => isOfItem(entry, item)) ?? own[0];
  };
  return (
    ownerAmong((item) => sameName(recordName(item), name)) ??
    ownerAmong((item) => readsAs(recordName(item), name))
  );
}

/** Each plan may have an item of that name, and two strengths of a medication have one name. */
function signOf(row: Row, rows: readonly Row[], kind: ItemKind): string {
  const first = rows.find((one) => one.elsewhere === row.elsewhere && sameName(one.name, row.name));
  const number = first === row ? undefined : row.item?.[formOf(kind).id];
  return [plain(row.name), row.elsewhere, number].filter(Boolean).join(' ');
}

const linesOf = (row: Row, sign: string, places: readonly number[]): ItemLine[] =>
  places.map((place, count) => ({
    ...row,
    key: `${sign}/${count}`,
    place,
    isMore: count > 0,
  }));

const namesOnce = (names: readonly string[]): string[] =>
  names.filter((name, place) => names.findIndex((one) => sameName(one, name)) === place);
