import type { TypeaheadItem } from '@/domain/catalogues/typeahead';
import type { ItemRow } from '@/domain/planItems/itemForms';
import type { SuggestedItem } from '@/domain/records/catalogueRecords';
import type { Id } from '@/domain/records/records';

interface NewItem {
  /** What can be chosen by that name. */
  listed?: TypeaheadItem;
  /** What a plan gets for a name of any kind. */
  usual: ItemRow;
  /** "YYYY-MM-DD HH:mm:ss" */
  now: string;
}

/** What is special about a kind, in a step that lists the plan's items of it. What it leaves out is as for all. */
export interface ItemRules {
  /** All that has a name of this kind, in the person's language. */
  catalogue: (planId: Id | undefined) => readonly TypeaheadItem[];
  /** What the search shows of a plan's item, besides its name. */
  shownInSearch?: (item: ItemRow) => Partial<TypeaheadItem>;
  /** What the plan gets for a name that was chosen or typed. */
  newItem?: (chosen: SuggestedItem, about: NewItem) => ItemRow;
}
