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

/** What a new item is created from. */
interface NewItemContext {
  /** The catalogue's item with the chosen name. Missing if the catalogue doesn't have it. */
  catalogueItem?: TypeaheadItem;
  /** The new item with the fields that all kinds have. */
  defaultItem: ItemRow;
  /** "YYYY-MM-DD HH:mm:ss" */
  now: string;
}

/** An item that was changed on its page. */
export interface ChangedItem {
  item: ItemRow;
  itemBefore: ItemRow;
  /** The parameters with which the page was opened, from `ItemRules.pageParams`. */
  pageParams: Partial<ItemParams>;
}

/**
 * What is special about a kind of items in the check-in. Missing functions mean the default behaviour. `step`
 * is the current step.
 */
export interface ItemRules<Kind extends ItemKind = ItemKind, Step = ItemsStep<Kind>> {
  // ---------------------------------------------------------------- rows

  /** True if the step lists the item. */
  isUsed?(item: ItemRow): boolean;
  /**
   * True if the item has ended by `day` ("YYYY-MM-DD"). The step then lists it last, and the steps of other
   * plans don't list it.
   */
  hasEnded?(item: ItemRow, day: string): boolean;
  /** Returns the ids of other plans whose items this step lists, too. */
  otherPlanIds?(planId: Id | undefined): readonly Id[];
  /** True if the entry belongs to the item. Needed where two items can have the same name. */
  isOfItem?(entry: CheckInEntry<Kind>, item: ItemRow): boolean;
  /** True if an unticked row may show the logged entry as "last time …". */
  isShownAsLastTime?(entry: LoggedRow): boolean;

  // ---------------------------------------------------------------- new entries

  /** Returns the default time of the item's next entry. */
  nextEntryTime?(item: ItemRow, step: Step): string;
  /** Returns the entry that ticking the item creates. `base` has the fields that all kinds have. */
  createEntry?(base: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /**
   * Returns an entry as the tick created it, without the user's changes. Used for entries from before a
   * restart.
   */
  restoreOriginal?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): CheckInEntry<Kind>;
  /**
   * Returns the entry that logs the item once more. `base` is a copy of the previous `entry` with the current
   * time and without notes.
   */
  createRepeat?(base: CheckInEntry<Kind>, entry: CheckInEntry<Kind>, step: Step): CheckInEntry<Kind>;
  /** Returns the other fields that have to change with the user's `changes`. */
  dependentChanges?(
    place: number,
    changes: Partial<CheckInEntry<Kind>>,
    step: Step,
  ): Partial<CheckInEntry<Kind>>;
  /**
   * Returns what an entry changes about its item in the plan, such as a new unit. `changedItem` is stored in
   * the plan, and `entryChanges` are applied to the entry.
   */
  findItemChange?(
    entry: CheckInEntry<Kind>,
    item: ItemRow,
  ): { changedItem: ItemRow; entryChanges: Partial<CheckInEntry<Kind>> } | undefined;
  /** True if `findItemChange` has to wait, because the user has to answer a question first. */
  needsAnswer?(entry: CheckInEntry<Kind>): boolean;

  // ---------------------------------------------------------------- ticking all

  /**
   * Returns why "tick all" leaves out a row. settled: nothing is left to log. apart: the user has to tick the
   * row separately.
   */
  tickAllExclusion?(line: ItemLine, step: Step): 'settled' | 'apart' | undefined;
  /** Returns further entries that "tick all" adds for an item, besides the given one. */
  furtherEntries?(entry: CheckInEntry<Kind>, item: ItemRow, step: Step): readonly CheckInEntry<Kind>[];

  // ---------------------------------------------------------------- items missing from the plan

  /** Returns all known names of this kind, in the user's language. */
  catalogue(planId: Id | undefined): readonly TypeaheadItem[];
  /** Returns the fields of a plan's item that the search shows besides its name. */
  searchFields?(item: ItemRow): Partial<TypeaheadItem>;
  /** Returns the item that is added to the plan for a chosen or typed name. */
  newItem?(chosen: SuggestedItem, name: NewItemContext): ItemRow;
  /** Returns the fields that the amount typed with a name changes in its entry; undefined if none was typed. */
  findTypedFields?(
    chosen: SuggestedItem,
    row: { line: ItemLine; entry: CheckInEntry<Kind> },
    step: Step,
  ): Partial<CheckInEntry<Kind>> | undefined;
  /** True if typed fields correct the row's entry. Otherwise, typing the name of a ticked item logs it once more. */
  isCorrection?(entry: CheckInEntry<Kind>, typed: Partial<CheckInEntry<Kind>>, step: Step): boolean;
  /** Returns additional fields for the entry of an item that was just added to the plan. */
  addedItemFields?(item: ItemRow): Partial<CheckInEntry<Kind>>;

  // ---------------------------------------------------------------- the item's page

  /**
   * Returns the parameters for the item's page. `isFromAmount` is true if the user opened it from the field
   * for the amount.
   */
  pageParams?(line: ItemLine, isFromAmount: boolean, step: Step): Partial<ItemParams>;
  /** Updates the entries after their item was changed on its page. */
  updateFromPage?(changed: ChangedItem, step: Step): void;
}
