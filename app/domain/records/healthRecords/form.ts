import type { TrackerColor } from '@/config/palette';
import type { TextKey } from '@/i18n/translations';
import { sameId } from '@/domain/basics/same';
import { findDependent, type CareTeam } from '../careTeam';
import type { Id } from '../records';
import type { SentItem, SavePath } from '../savePaths';

/** The name of a stored field in requests, with the type of its value. */
export type SentAs<Value> = string & { readonly holds?: Value };
export const sentAs = <Value>(name: string) => name as SentAs<Value>;

/** The stored fields of a `fields` table. Empty ones may be missing. */
export type StoredFields<Fields> = {
  [Field in keyof Fields]?: Fields[Field] extends SentAs<infer Value> ? Value : never;
};

/** Who creates or changes a record, when, and the care team to choose people from. */
export interface Author {
  userId?: Id;
  /** "YYYY-MM-DD HH:mm:ss" */
  time?: string;
  team?: CareTeam;
}

/** How the log history shows a record. */
export interface RecordDisplay<Row> {
  title: TextKey;
  color: TrackerColor;
  icon: string;
  /** True if the record's date has a time. */
  hasTime?: true;
  /** Texts such as "Appointment for myself", "Appointment for Anna" and "… with Dr. West". */
  people?: { own: TextKey; patient: TextKey; helper: TextKey };
  /** A field that is shown in a line of its own. */
  detail?: keyof Row & string;
}

/**
 * Describes one kind of health record. The app shows, sends and merges records by this description, and the
 * development service stores them by it. A new field only needs a line in `fields`.
 */
export interface RecordForm<Row = SentItem> {
  /** The key of the cached list, and the field that has the record's id. */
  listKey: string;
  id: keyof Row & string;
  /** The fields that the user fills in, with their names in requests. */
  fields: { [Field in keyof Row]?: string };
  /** Stored fields that `derive` sets, with the request field on which they depend. */
  derivedFrom?: { [Field in keyof Row]?: string };

  /** The requests that create a record, create one together with a new plan, and edit one. */
  create: SavePath;
  createWithPlan?: SavePath;
  edit: SavePath;
  /** The request fields for a local id, and for the service's id. */
  localId: string;
  sentId: string;
  removal: { path: string; id: string };
  /** The field that is 1 if the record was deleted. */
  deleted?: keyof Row & string;

  /** Returns further fields of the request, besides `fields`. */
  extraFields?(record: Partial<Row>, isNew: boolean, before?: Partial<Row>): SentItem;
  /**
   * Returns stored fields for which the request only has the differences, such as added and removed pages.
   */
  applyChange?(item: SentItem, known?: Partial<Row>): Partial<Row>;
  /** Joins the differences of two changes of one record, the later one second. */
  joinChanges?(waiting: SentItem, item: SentItem): SentItem;
  /** Returns further stored fields of a new record. */
  defaults?(item: SentItem, author: Author): Partial<Row>;
  /** Returns stored fields that follow from the request and the care team, such as a name or an avatar. */
  derive?(item: SentItem, author: Author): Partial<Row>;
  /**
   * True if the service has created this row from this item of the request. Needed if a request or a plan has
   * several.
   */
  matches?(row: SentItem, item: SentItem): boolean;
  /** True if the service never stores a matching record twice. */
  isUnique?: true;
  /** Returns further resources that the request changes. They keep writes in order. */
  resources?(item: SentItem): string[];

  /** The fields with the record's name and date. */
  name: keyof Row & string;
  day?: keyof Row & string;
  /**
   * The field with the time of the reminder, and the type of these reminders. Types below 30 belong to
   * trackers.
   */
  reminds?: {
    at: keyof Row & string;
    type: number;
    /** True if a later record has made the reminder obsolete. */
    isOver?(row: Row, all: readonly Row[]): boolean;
  };
  display?: RecordDisplay<Row>;
}

/**
 * Returns the patient's id and name for a stored record: a person whose journal the user sees or,
 * without an id, the user as "Myself". A name in the request wins over that in the care team.
 */
export function toPatient({ patient_id: id, patient_name: name }: SentItem, { userId, team }: Author) {
  if (!id || sameId(id, userId)) return { patient_id: userId, patient_name: 'Myself' };
  return { patient_id: Number(id), patient_name: String(name || (findDependent(team, id)?.user ?? '')) };
}
