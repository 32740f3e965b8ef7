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

/** The name from which a new item is created. */
interface NewName {
  /** The catalogue's item of that name. */
  listed?: TypeaheadItem;
  /** The default item, with the fields that all kinds have. */
  usual: ItemRow;
  /** "YYYY-MM-DD HH:mm:ss" */
  now: string;
}

/** An item that was changed on its page. */
export interface ChangedItem {
  item: ItemRow;
  before: ItemRow;
  /** The parameters with which the page was opened (`toPage`). */
  told: Partial<ItemParams>;
}

/**
 * What is special about a kind of items in the check-in. Missing functions mean the default behaviour. `step`
 * is the current step.
 */
export interface ItemRules<Kind extends ItemKind = ItemKind, Step = ItemsStep<Kind>> {
  // ---------------------------------------------------------------- rows

  /** True if the user logs this item here. */
  isUsed?(item: ItemRow): boolean;
  /**
   * True if the item has ended by that day. It is then listed last, and not in the check-ins of other plans.
   */
  isPast?(item: ItemRow, day: string): boolean;
  /** Returns other plans whose items can be logged here as well. */
  plansBeside?(planId: Id | undefined): readonly Id[];
  /** True if the entry belongs to the item. Needed if two items have the same name. */
  isOfItem?(entry: CheckInEntry<Kind>, item: ItemRow): boolean;
  /** True if the logged entry is worth showing as the last one. */
  isTelling?(entry: LoggedRow): boolean;

  // ---------------------------------------------------------------- new entries

  /** Returns the default time of the item's next entry. */
  timeOfNext?(item: ItemRow, step: Step): string;
  /** Returns the new entry of an item, based on the `usual` one. */
  newEntry?(usual: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /** Reconstructs an entry as the tick created it. */
  madeLike?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /** Returns a further entry, based on `usual` and the previous `entry`. */
  repeated?(usual: CheckInEntry<Kind>, entry: CheckInEntry<Kind>, step: Step): CheckInEntry<Kind>;
  /** Returns the fields that change along with the user's changes. */
  alongWith?(place: number, changes: Partial<CheckInEntry<Kind>>, step: Step): Partial<CheckInEntry<Kind>>;
  /**
   * Returns what an entry says about its item in general, such as a new unit. `ofItem` goes into the plan,
   * and `again` into the entry.
   */
  saidForGood?(
    entry: CheckInEntry<Kind>,
    item: ItemRow,
  ): { ofItem: ItemRow; again: Partial<CheckInEntry<Kind>> } | undefined;
  /** True if the user has to answer a question before that can be stored. */
  isSaidInPart?(entry: CheckInEntry<Kind>): boolean;

  // ---------------------------------------------------------------- ticking all

  /**
   * Returns why "tick all" leaves out a row. settled: nothing is left to log. apart: the user has to tick it
   * separately.
   */
  leftOut?(line: ItemLine, step: Step): 'settled' | 'apart' | undefined;
  /** Returns further entries of an item that "tick all" has ticked. */
  further?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): readonly CheckInEntry<Kind>[];

  // ---------------------------------------------------------------- items missing from the plan

  /** Returns all known names of this kind, in the user's language. */
  catalogue(planId: Id | undefined): readonly TypeaheadItem[];
  /** Returns what the search shows of a plan's item besides its name. */
  shownInSearch?(item: ItemRow): Partial<TypeaheadItem>;
  /** Returns the new item for a chosen or typed name. */
  newItem?(chosen: SuggestedItem, name: NewName): ItemRow;
  /** Returns the fields of an entry whose item is added to the plan with it. */
  joining?(item: ItemRow): Partial<CheckInEntry<Kind>>;
  /**
   * True if "Undo" after adding an item also removes its entry: the user may only have wanted it in the plan.
   */
  isTickedByJoining?: true;

  // ---------------------------------------------------------------- the item's page

  /**
   * Returns the parameters of the item's page. `isTaken` is true if the user came from the field for the
   * amount.
   */
  toPage?(line: ItemLine, isTaken: boolean, step: Step): Partial<ItemParams>;
  /** Updates the entries after their item was changed on its page. */
  followPage?(changed: ChangedItem, step: Step): void;
}
