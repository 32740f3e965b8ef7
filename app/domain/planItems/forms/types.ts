import type { apiEndpoints } from '@/config/apiEndpoints';
import type { CachedRecords, ReadRecords } from '@/domain/records/cachedRecords';
import type { CustomField, Id, PlanItem, PlanMedication, UserSymptom } from '@/domain/records/records';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import type { WaitingWrites, Write } from '@/domain/records/writes';
import type { Entry, SavePath } from '@/domain/records/savePaths';

/**
 * A plan's item as the phone keeps it, whatever its kind: it may have any field that one of them has. Who knows the kind
 * takes `ItemOf`.
 */
export interface ItemRow
  extends Partial<PlanMedication>, Partial<PlanItem>, Partial<UserSymptom>, Partial<CustomField> {
  /** Where lists show it with its reminders. */
  last_taken?: string | null;
  send_reminders?: 0 | 1;
}

interface OwnItems {
  medication: PlanMedication;
  symptom: UserSymptom;
  measurement: CustomField;
}

/** A plan's item of the kind, as the phone keeps it. Where the kind is known only when running, it is an `ItemRow`. */
export type ItemOf<Kind extends TrackerKind, Kinds = Kind> = Kind extends unknown
  ? [Kinds] extends [Kind]
    ? Kind extends keyof OwnItems
      ? OwnItems[Kind]
      : PlanItem
    : ItemRow
  : never;

/** What a new item is made with. */
export interface Making {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  /** The item's type, as the table of trackers numbers it. */
  itemType: number;
  /** Whose the plan is. */
  owner: Id | undefined;
}

/** Where items keep their reminder times. */
type TimesField = 'tracker_frequency' | 'tracker_plan_frequency' | 'weekly_plan_time';

/** All that distinguishes the items of one kind. The lists that hold them stand in the table of trackers. */
export interface ItemForm<Item = ItemRow> {
  /** Where new items are saved, where known ones are; a waiting save of the item may stand in any of these. */
  create: SavePath;
  edit: SavePath;
  saves: SavePath[];
  /** Where several new ones are saved, if not where one is. */
  createSeveral?: SavePath;
  /** The request of new items names their plan as well. */
  saysPlan?: true;
  /** The field by which the cached record is known. */
  id: 'id' | 'users_med_symptoms_id';
  /** Where the cached record and the request keep the reminder times. */
  times: TimesField;
  sentTimes: string;
  /** Its reminders are of doses, which have times and rules of their own. */
  hasDoses?: true;
  /** Single times of it are deleted from a list of reminders. The others have screens of their own for it. */
  losesTimes?: true;
  /** The app works its times out: nobody sets them. */
  hasNoOwnTimes?: true;
  /** Where its notes stand, if not in `notes`. */
  notesIn?: 'info';
  /** A second field with the same times. */
  alsoTimes?: TimesField;
  /** What a removal of a single time calls the kind. */
  timeType: 0 | 2;
  /** Cached fields and their names in the request. */
  fields: Partial<Record<keyof Item & string, string>>;
  /** Cached fields that `shown` makes from the request's field of another name. */
  madeFrom?: Partial<Record<keyof Item & string, string>>;

  /** Its list in the cached reminders, when it has one. */
  reminders?: 'plan_reminders' | 'supp_reminders';
  /** A cached list of its own, with the items of all plans. */
  ownList?: typeof apiEndpoints.GET_USER_MED_SYMPTOMS_ENDPOPINT;
  /** Its items are listed among the goals too. */
  hasGoals?: true;
  /** The cached record also says whose it is and what its plan is called. */
  namesPlan?: true;
  /** A plan holds one item of the kind, with all of its reminder times. */
  isOnceInPlan?: true;
  /** A plan holds one of a name: a second one is the first, until that is deleted. */
  isOnceByName?: true;
  /** It has one reminder time: that of a second one takes its place. */
  hasOneTime?: true;
  /** It can't move to another plan. */
  isOfOnePlan?: true;
  /** It belongs to a meal of the day. */
  hasMeals?: true;
  /** Where it keeps when it was made or last changed, if not in `created_on`. */
  madeIn?: 'last_updated' | 'updated_on';
  /** The places of a plan's items have no gaps. */
  hasNoGaps?: true;

  /** What distinguishes an item, to read, in short parts. Of a medication, `asked` may stand in place of its dose. */
  facts?(item: ItemRow, asked?: string): string[];
  /** The id as the request carries it. */
  idIn(entry: Entry): Id | undefined;
  /** Whether the request makes the item rather than change it. */
  isNew(entry: Entry): boolean;
  /** What a new item holds unless its screen says otherwise. */
  made(making: Making): Partial<Item>;
  /** The ids, and what else differs from the cached record. */
  sent(row: Item, isNew: boolean): Entry;
  shown(entry: Entry): Partial<Item>;
  removal(row: Item): { path: string; data: Record<string, unknown> };
  /** It belongs to every plan: it can be switched off, not removed. */
  staysInPlan?(row: Item): boolean;
  /** What else changes in an item with the fields that do. */
  withRest?(row: Item, changes: Partial<Item>, before: Item | undefined, today: string): Item;
  /** The item with its times between its first and its last day; `before` had the days by which they went. */
  withinDays?(row: Item, before: Item | undefined, today: string): Item;
  /** What else an item's change asks of its plan. */
  changePlan?(records: ReadRecords, row: Item, changes: Partial<Item>): Write | undefined;
  /** What else goes with an item that is removed. */
  forget?(records: CachedRecords, row: Item): void;
  /** What else of it other writes rest on. */
  things?(entry: Entry, changed?: string[]): string[];
  /** Waiting writes that name the item get its new id. Gives what else changes in the cached item with it. */
  follow(waiting: WaitingWrites, localId: Id | undefined, savedId: Id, saved: Entry): Partial<Item>;
}

export const same = <Field extends string>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, field])) as Record<Field, Field>;
