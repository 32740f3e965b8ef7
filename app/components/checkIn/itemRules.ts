import type { ItemParams } from '@/domain/catalogues/route';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import type { CheckInEntry } from '@/domain/checkIn/checkIn';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { ItemKind } from '@/domain/logs/itemEntries';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';
import type { ItemsStep } from './ItemsStep';

/** A name that was chosen or typed. */
interface NewName {
  /** What can be chosen by that name. */
  listed?: TypeaheadItem;
  /** What a plan gets for a name of any kind. */
  usual: ItemRow;
  /** "YYYY-MM-DD HH:mm:ss" */
  now: string;
}

/** An item that was changed on its page. */
export interface ChangedItem {
  item: ItemRow;
  before: ItemRow;
  /** What that page was told when it was opened (`toPage`). */
  told: Partial<ItemParams>;
}

/**
 * What is special about a kind, in a step that lists the plan's items of it. What it leaves out is as for all kinds. `step` is the
 * step as it stands.
 */
export interface ItemRules<Kind extends ItemKind = ItemKind, Step = ItemsStep<Kind>> {
  // ---------------------------------------------------------------- which rows there are

  /** Whether the person logs it here. */
  isUsed?(item: ItemRow): boolean;
  /** Whether it has ended by that day: it goes last, and isn't listed in the check-in of another plan. */
  isPast?(item: ItemRow, day: string): boolean;
  /** Other plans whose items can be logged here as well. */
  plansBeside?(planId: Id | undefined): readonly Id[];
  /** Of two items of one name, an entry says which it is of. */
  isOfItem?(entry: CheckInEntry<Kind>, item: ItemRow): boolean;
  /** Whether an entry of the log is worth to be told the next time. */
  isTelling?(entry: LoggedRow): boolean;

  // ---------------------------------------------------------------- what a tick enters

  /** When the item's next entry was, unless the person says so. */
  timeOfNext?(item: ItemRow, step: Step): string;
  /** An item's new entry. */
  newEntry?(usual: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /** An entry as its tick would have made it. */
  madeLike?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /** One more of the same: what it takes over from the `entry` before. */
  repeated?(usual: CheckInEntry<Kind>, entry: CheckInEntry<Kind>, step: Step): CheckInEntry<Kind>;
  /** What changes along with what the person changes. */
  alongWith?(place: number, changes: Partial<CheckInEntry<Kind>>, step: Step): Partial<CheckInEntry<Kind>>;
  /**
   * What an entry has said of its item for good, also when its tick is taken back or the person goes to the item's page; and what the
   * entry says from then on.
   */
  saidForGood?(
    entry: CheckInEntry<Kind>,
    item: ItemRow,
  ): { ofItem: ItemRow; again: Partial<CheckInEntry<Kind>> } | undefined;
  /** Whether the person has to be asked something before that can be told. */
  isSaidInPart?(entry: CheckInEntry<Kind>): boolean;

  // ---------------------------------------------------------------- ticking all

  /** Why one isn't ticked with the others: it is settled for now, or for a touch of its own. */
  leftOut?(line: ItemLine, step: Step): 'settled' | 'apart' | undefined;
  /** Further entries of an item that was ticked with the others. */
  further?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): readonly CheckInEntry<Kind>[];

  // ---------------------------------------------------------------- what the plan lacks

  /** All that has a name of this kind, in the person's language. */
  catalogue(planId: Id | undefined): readonly TypeaheadItem[];
  /** What the search shows of a plan's item, besides its name. */
  shownInSearch?(item: ItemRow): Partial<TypeaheadItem>;
  /** What the plan gets for a name that was chosen or typed. */
  newItem?(chosen: SuggestedItem, name: NewName): ItemRow;
  /** What an entry notes when its item joins the plan with it. */
  joining?(item: ItemRow): Partial<CheckInEntry<Kind>>;
  /** Whoever adds it may only want it in the plan: if they take that back at once, they haven't taken or done it. */
  isTickedByJoining?: true;

  // ---------------------------------------------------------------- the item's page

  /** What the page is to know of what was entered here; `isTaken` says that the person comes from its amount. */
  toPage?(line: ItemLine, isTaken: boolean, step: Step): Partial<ItemParams>;
  /** What is ticked of an item follows when that was changed on its page. */
  followPage?(changed: ChangedItem, step: Step): void;
}
