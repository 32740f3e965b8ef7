import type { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords, ReadonlyRecords } from '@/domain/records/cachedRecords';
import type { CustomField, Id, PlanItem, PlanMedication, UserSymptom } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { WaitingWrites, Write } from '@/domain/records/writes';
import type { SentItem, SavePath } from '@/domain/records/savePaths';

/**
 * A plan's item as it is cached, of any kind: it may have the fields of all kinds. If the kind is known, use
 * `ItemOf`.
 */
export interface ItemRow
  extends Partial<PlanMedication>, Partial<PlanItem>, Partial<UserSymptom>, Partial<CustomField> {
  /** Only in the list of reminders. */
  last_taken?: string | null;
  send_reminders?: 0 | 1;
}

interface SpecialRecords {
  medication: PlanMedication;
  symptom: UserSymptom;
  measurement: CustomField;
}

/** The cached record of an item of this kind. It is an `ItemRow` if the kind is only known at runtime. */
export type ItemOf<Kind extends TrackerKind, Kinds = Kind> = Kind extends unknown
  ? [Kinds] extends [Kind]
    ? Kind extends keyof SpecialRecords
      ? SpecialRecords[Kind]
      : PlanItem
    : ItemRow
  : never;

/** What the default values of a new item depend on. */
export interface NewItemContext {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** The kind's `itemType` in the table of trackers. */
  itemType: number;
  /** The user to whom the plan belongs. */
  owner: Id | undefined;
}

/** The cached fields that can hold reminder times. */
type TimesField = 'tracker_frequency' | 'tracker_plan_frequency' | 'weekly_plan_time';

/**
 * How items of one kind are cached, sent and described. The records that list them stand in the table of
 * trackers (`catalogues/trackers`).
 */
export interface ItemForm<Item = ItemRow> {
  /** The request that saves a new item. */
  create: SavePath;
  /** The request that changes an item. */
  edit: SavePath;
  /** All requests in which changes of an item may wait to be sent. */
  saves: SavePath[];
  /** The request that saves several new items, if it is another one. */
  createSeveral?: SavePath;
  /** The request for new items has the plan's id beside the items, too. */
  sendsPlanId?: true;
  /** The cached field with the item's id. */
  id: 'id' | 'users_med_symptoms_id';
  /** The cached field with the reminder times. */
  times: TimesField;
  /** The request's field with the reminder times. */
  sentTimes: string;
  /** True only for medications: their reminder times have amounts, steps and overrides. */
  hasDoses?: true;
  /**
   * The user can delete a single reminder time in the list of reminders. Items of other kinds have their own
   * screens for that.
   */
  canDeleteTimes?: true;
  /** The app computes the reminder times. The user can't change them. */
  hasComputedTimes?: true;
  /** The field with the notes, if it isn't `notes`. */
  notesField?: 'info';
  /** A second cached field that holds the same reminder times. */
  timesCopy?: TimesField;
  /** The code for the kind in the request that deletes a single reminder time. */
  timeType: 0 | 2;
  /** The fields that are sent as they are cached, with their names in the request. */
  fields: Partial<Record<keyof Item & string, string>>;
  /** Cached fields that `toCached` computes, each with the request's field from which it does. */
  computedFrom?: Partial<Record<keyof Item & string, string>>;

  /** The list of the cached reminders that has these items. */
  reminderList?: 'plan_reminders' | 'supp_reminders';
  /** The record that lists the items of all plans, if the kind has one. */
  ownList?: typeof apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT;
  /** The items are also cached in the list of goals. */
  hasGoals?: true;
  /** The cached record also has the plan's name and its owner. */
  hasPlanName?: true;
  /** A plan has at most one item of the kind, which holds all reminder times. */
  isOnceInPlan?: true;
  /**
   * A plan has at most one item of each name. If another phone adds a second one, the service merges both.
   */
  hasUniqueNames?: true;
  /** An item has at most one reminder time: a new one replaces it. */
  hasOneTime?: true;
  /** An item can't move to another plan. */
  hasFixedPlan?: true;
  /** Items can be sorted by the meal that they belong to. */
  hasMeals?: true;
  /** The field by which the newest item is found, if it isn't `created_on`. */
  newestBy?: 'last_updated' | 'updated_on';
  /** After a deletion, the plan's other items are renumbered (`item_pos`). */
  hasNoGaps?: true;

  /**
   * Returns short texts that describe the item: "800 mg", "With food". For a medication, `doseText`
   * replaces the text of its dose.
   */
  describe?(item: ItemRow, doseText?: string): string[];
  /** Returns the item's id in a request. */
  idIn(entry: SentItem): Id | undefined;
  /** True if the request creates the item, false if it changes one. */
  isNew(entry: SentItem): boolean;
  /** Returns the default values of a new item. */
  defaults(context: NewItemContext): Partial<Item>;
  /** Returns the request's fields that aren't sent as they are cached, as the ids. */
  toSent(row: Item, isNew: boolean): SentItem;
  /** Returns the cached fields that don't come from `fields`. */
  toCached(entry: SentItem): Partial<Item>;
  /** Returns the request that deletes the item. */
  removal(row: Item): { path: string; data: Record<string, unknown> };
  /** True if every plan has the item: the user can hide it, but not delete it. */
  isInEveryPlan?(row: Item): boolean;
  /**
   * Returns the changed item, with the fields that follow from `changes`. `row` already has these changes.
   */
  withDerived?(row: Item, changes: Partial<Item>, before: Item | undefined, today: string): Item;
  /**
   * Returns the item with its reminder times between its first and last day. `before` is the item as it was
   * when the times were entered.
   */
  alignTimes?(row: Item, before: Item | undefined, today: string): Item;
  /** Returns the write that changes the item's plan as well, if one is needed. */
  createPlanWrite?(records: ReadonlyRecords, row: Item, changes: Partial<Item>): Write | undefined;
  /** Removes what else was cached for an item that was deleted or has moved to another plan. */
  removeRelated?(records: CachedRecords, row: Item): void;
  /** Returns the keys of other resources that the request changes, as the stock of a medication. */
  otherResources?(entry: SentItem, changed?: string[]): string[];
  /**
   * Replaces the item's local id with the service's in waiting writes. Returns the fields of the cached item
   * that change as well.
   */
  replaceLocalId(
    waiting: WaitingWrites,
    localId: Id | undefined,
    savedId: Id,
    saved: SentItem,
  ): Partial<Item>;
}

/** Returns `fields` for those that requests call by the same names. */
export const sameNames = <Field extends string>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, field])) as Record<Field, Field>;
